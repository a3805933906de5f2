namespace Ferrowind.Engine.Interface;

/// Sends one kind of pointer event to all components of an object that take it.
internal sealed class PointerCall
{
    public static readonly PointerCall Enter = new((r, p) => r.OnPointerEnter(p)), Exit = new((r, p) => r.OnPointerExit(p), reachesAll: true),
        Down = new((r, p) => r.OnPointerDown(p)), Drag = new((r, p) => r.OnPointerDrag(p)), Up = new((r, p) => r.OnPointerUp(p), reachesAll: true),
        Click = new((r, p) => r.OnPointerClick(p)), Outside = new((r, p) => r.OnPointerOutside(p));

    readonly Action<IPointerEvents, Pointer> call;
    readonly bool reachesAll; // also what was hidden or switched off meanwhile, so that nothing stays pressed

    PointerCall(Action<IPointerEvents, Pointer> call, bool reachesAll = false) => (this.call, this.reachesAll) = (call, reachesAll);

    public void Send(SceneObject to, in Pointer pointer)
    {
        if (to.IsDestroyed) return;
        foreach (var part in to.Components)
        {
            if (part is not IPointerEvents receiver || part.IsDestroyed || !reachesAll && !part.IsRunning) continue;
            try
            {
                call(receiver, pointer);
            }
            catch (Exception e)
            {
                to.World.Log.Exception(e, part);
            }
        }
    }
}

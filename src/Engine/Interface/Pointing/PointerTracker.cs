using Ferrowind.Engine.Physics;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Interface;

/// Follows the mouse pointer over the elements and tells them what it does.
internal sealed class PointerTracker(World world)
{
    const int Mouse = 0;
    const float DragToScroll = 10; // a press that moves so far inside a list scrolls it and is no click any more

    readonly ClickAim aim = new(world.Time);
    SceneObject? hovered, pressed, under;
    Vector2 position, pressedAt;
    bool wasDown;

    public void Follow(bool isFree, Vector2 point, bool isPlaced, bool isDown, float wheel)
    {
        var moved = point - position;
        position = point;
        aim.Follow(isFree, point, isPlaced);
        double shownSince = 0;
        var target = isFree ? Find(point, out shownSince) : null;
        Hover(aim.HasCome(shownSince) ? target : null, moved);
        if (pressed != null)
        {
            if (!isFree) Release(null);
            else if (moved != Vector2.Zero) Drag(moved);
        }
        if (isDown && !wasDown && aim.IsMeant(shownSince) && isFree) Press(target);
        if (isDown) aim.Hold();
        // The button went up since the last frame: a quick hand is on its way again by now.
        if (isFree && !isDown && wasDown) Release(ReferenceEquals(under, pressed) ? pressed : target);
        if (isFree && wheel != 0) ScrollerOver(point)?.Roll(wheel);
        (wasDown, under) = (isDown, target);
    }

    /// Ends a press without a click.
    public void Reset() => Release(null);

    /// What answers to a touch at this point: an element, or an object with a collider where no element lies.
    SceneObject? Find(Vector2 point, out double shownSince)
    {
        var hits = world.Screen.HitsAt(point);
        shownSince = hits.Count > 0 ? hits[0].Get<Graphic>()!.ShownSince : 0;
        if (hits.Count > 0) return Reach.IsBlocked(hits[0]) ? null : Receiver(hits[0]);
        if (Camera.Main is not { } camera) return null;
        var ray = camera.ScreenRay(point);
        return world.Physics.CastRay(ray.Origin, ray.Direction, camera.Far, camera.Mask, out Hit hit) && hit.Object != null ? Receiver(hit.Object) : null;
    }

    static SceneObject? Receiver(SceneObject hit) => (hit.GetAbove<IPointerEvents>() as Component)?.Object;

    ScrollView? ScrollerOver(Vector2 point)
    {
        var hits = world.Screen.HitsAt(point);
        return hits.Count > 0 && !Reach.IsBlocked(hits[0]) ? hits[0].GetAbove<ScrollView>() : null;
    }

    void Hover(SceneObject? target, Vector2 moved)
    {
        if (ReferenceEquals(target, hovered)) return;
        var former = hovered;
        hovered = target;
        var pointer = new Pointer(position, moved, Mouse, pressed);
        for (var t = former?.Transform; t is not null; t = t.Parent)
            if (target == null || !target.Transform.IsWithin(t)) PointerCall.Exit.Send(t.Object, pointer);
        for (var t = target?.Transform; t is not null; t = t.Parent)
            if (former == null || !former.Transform.IsWithin(t)) PointerCall.Enter.Send(t.Object, pointer);
    }

    void Press(SceneObject? target)
    {
        pressed = target != null && Reach.IsInteractable(target) ? target : null;
        pressedAt = position;
        var pointer = new Pointer(position, Vector2.Zero, Mouse, pressed);
        foreach (var element in world.Screen.Canvases.Touchable())
            if (target == null || !target.Transform.IsWithin(element.Transform)) PointerCall.Outside.Send(element, pointer);
        if (pressed != null) PointerCall.Down.Send(pressed, pointer);
    }

    void Drag(Vector2 moved)
    {
        if ((position - pressedAt).Length() > DragToScroll && ListAround(pressed!) is { } list)
        {
            Release(null);
            pressed = list;
            PointerCall.Down.Send(list, new(position, moved, Mouse, list));
        }
        if (pressed is { } target) PointerCall.Drag.Send(target, new(position, moved, Mouse, target)); // a receiver may have let go of all
    }

    /// The list that takes over a drag from one of its rows.
    static SceneObject? ListAround(SceneObject pressed) =>
        pressed.Get<ScrollView>() != null || pressed.Get<Widget>() is { KeepsDrag: true } ? null : pressed.GetAbove<ScrollView>()?.Object;

    void Release(SceneObject? over)
    {
        if (pressed is not { } target) return;
        pressed = null;
        var pointer = new Pointer(position, Vector2.Zero, Mouse, target);
        PointerCall.Up.Send(target, pointer);
        if (ReferenceEquals(over, target) && Reach.IsUsable(target)) PointerCall.Click.Send(target, pointer);
    }
}

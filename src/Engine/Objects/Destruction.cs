namespace Ferrowind.Engine;

/// Takes objects and components out of the world.
internal sealed class Destruction(World world)
{
    const int UnloadRounds = 3; // the later ones take what callbacks of the leaving objects made

    readonly List<EngineObject> doomed = [];
    readonly List<(SceneObject Object, double Time)> doomedLater = [];

    /// Marked by Destroy, itself or an object above it: it goes on until the end of the frame but begins nothing new.
    public static bool IsDoomed(Component component)
    {
        if (component.IsDoomed) return true;
        for (var t = component.Transform; t is not null; t = t.Parent)
            if (t.Object.IsDoomed) return true;
        return false;
    }

    public void Doom(Component component)
    {
        if (component.IsDoomed || component.IsDestroyed || component is Transform) return;
        component.IsDoomed = true;
        doomed.Add(component);
    }

    public void Doom(SceneObject o, float delay)
    {
        if (o.IsDoomed || o.IsDestroyed) return;
        if (delay > 0)
        {
            doomedLater.Add((o, world.Time.Now + delay - Clock.Tolerance));
            return;
        }
        o.IsDoomed = true;
        doomed.Add(o);
    }

    /// The end of a frame.
    public void RemoveDoomed()
    {
        for (int i = 0; i < doomedLater.Count; i++)
        {
            if (doomedLater[i].Time > world.Time.Now) continue;
            Doom(doomedLater[i].Object, 0);
            doomedLater.RemoveAt(i--);
        }
        for (int i = 0; i < doomed.Count; i++)
        {
            if (doomed[i] is Component component) Remove(component);
            else Remove((SceneObject)doomed[i]);
        }
        doomed.Clear();
        world.Activation.ResumePutOff();
        world.Objects.ForgetDestroyed();
    }

    public void Remove(Component component)
    {
        if (component.IsLeaving || component.IsDestroyed || component is Transform) return;
        component.IsLeaving = true;
        world.Activation.Settle(component);
        if (component.IsCreated) component.Run(Callback.Destroy);
        component.Object.Drop(component);
        component.IsDestroyed = true;
    }

    public void Remove(SceneObject top)
    {
        if (Hide(top)) Unmake(top);
    }

    /// Everybody is still there while the objects of the scene are disabled.
    public void RemoveScene(bool keptToo, Action? whenDisabled = null)
    {
        for (int round = 0; round < UnloadRounds; round++)
        {
            var leaving = world.Objects.Roots.ConvertAll(r => r.Object).FindAll(o => keptToo || !o.IsKept && !o.IsTemplate);
            leaving.RemoveAll(o => !Hide(o));
            if (round == 0) whenDisabled?.Invoke();
            foreach (var o in leaving) Unmake(o);
        }
        world.Objects.ForgetDestroyed();
    }

    bool Hide(SceneObject top)
    {
        if (top.IsLeaving || top.IsDestroyed) return false;
        top.IsLeaving = true;
        world.Activation.Refresh(top);
        return true;
    }

    void Unmake(SceneObject top)
    {
        var tree = new List<SceneObject>();
        Gather(top.Transform, tree);
        foreach (var o in tree) // those that were still waiting for their OnDisable, when another one's led here
            foreach (var component in o.Components) world.Activation.Settle(component);
        foreach (var o in tree)
        {
            if (o.IsDestroyed || !o.Transform.IsWithin(top.Transform)) continue; // a callback took it out: it lives on
            o.IsLeaving = true;
            foreach (var component in o.Components)
            {
                if (component.IsLeaving) continue;
                component.IsLeaving = true;
                if (component.IsCreated) component.Run(Callback.Destroy);
            }
        }
        top.Transform.Leave();
        MarkDestroyed(top.Transform);
        world.Objects.NoteDestroyed();
    }

    static void Gather(Transform top, List<SceneObject> tree)
    {
        tree.Add(top.Object);
        for (int i = 0; i < top.Count; i++) Gather(top[i], tree);
    }

    static void MarkDestroyed(Transform top)
    {
        top.KeepPose();
        foreach (var component in top.Object.Components) component.IsDestroyed = true;
        top.Object.IsDestroyed = true;
        for (int i = 0; i < top.Count; i++) MarkDestroyed(top[i]);
    }
}

/*
 * Keeps the objects of a world and leads their components through create, enable, start, steps,
 * disable and destroy. New components run at once, or together when the outermost builder returns.
 * Settle alone decides whether a component runs, and moves it in or out of the line-ups that the
 * frame steps go through. Doom only marks; RemoveDoomed later takes the marked ones away, while
 * Remove and RemoveScene do so directly. Callbacks may call back into this class at nearly any
 * point, so flags are set before callbacks run.
 */
namespace Ferrowind.Engine;

/// All objects of a world: who exists, who runs, who is to go.
internal sealed class ObjectSet(World world)
{
    const int UnloadRounds = 3; // the later ones take what callbacks of the leaving objects made

    /// <summary>
    /// An enabled component stands in waiting until its start, and from then on in the line-ups of
    /// the steps it has.
    /// </summary>
    readonly Lineup waiting = new(Callback.Start), physics = new(Callback.PhysicsStep), frame = new(Callback.Frame), late = new(Callback.LateFrame);
    readonly List<SceneObject> all = []; // in order of creation, destroyed ones included until the end of the frame
    readonly List<SceneObject> walk = []; // objects being activated, deactivated or destroyed; each call works on its own end of the list
    readonly List<Component> made = []; // by builders that still run
    readonly List<EngineObject> doomed = [];
    readonly List<(SceneObject Object, double Time)> doomedLater = [];
    int lastId, builders;
    bool hasDestroyed;

    public List<Transform> Roots { get; } = [];

    public int NextId() => ++lastId;

    // ---- Frame steps

    public void StartWaiting() => waiting.Empty(Start);
    public void RunPhysicsSteps() => physics.Run();
    public void RunFrames() => frame.Run();
    public void RunLateFrames() => late.Run();

    public void Pause(bool paused)
    {
        // Works on a copy, since a callback may make objects and so change the list.
        foreach (var o in all.ToArray()) o.Tell(Component.Pause, paused);
    }

    // ---- Look-ups: active objects in order of creation

    public SceneObject? Find(Func<SceneObject, string> key, string value)
    {
        foreach (var o in all)
            if (o.ActiveInHierarchy && key(o) == value) return o;
        return null;
    }

    public T? First<T>() where T : class
    {
        foreach (var o in all)
            if (o.ActiveInHierarchy && o.Get<T>() is { } found) return found;
        return null;
    }

    public bool HasRoot(string name) => Roots.Exists(r => !r.Object.IsTemplate && r.Name == name);

    // ---- Making

    public void Enter(SceneObject o) => all.Add(o);

    public void Enter(Component component)
    {
        // Held components are skipped by Create, so they can't be enabled either. ActivateMade
        // releases them.
        if (builders > 0)
        {
            component.IsHeld = true;
            made.Add(component);
        }
        else if (component.Object.ActiveInHierarchy)
        {
            Create(component);
            Settle(component);
        }
    }

    /// Lets nothing run that is made until the outermost builder has returned.
    public T Build<T>(Func<T> make)
    {
        builders++;
        try { return make(); }
        finally
        {
            // Runs when make throws, too: what was made until then is activated.
            if (--builders == 0) ActivateMade();
        }
    }

    void ActivateMade()
    {
        // Calls nest, so each remembers where its own end of the list begins and removes just
        // that.
        int first = walk.Count;
        foreach (var component in made)
        {
            if (!component.Object.ActiveInHierarchy) continue;
            if (component is not Transform transform)
            {
                // An object with two new parts is added twice. That does no harm, as Create and
                // Settle do nothing the second time.
                if (!component.Transform.IsHeld) walk.Add(component.Object); // a new part of an older object
            }
            else if (transform.Parent is not { IsHeld: true }) AddShown(transform);
        }
        // Only now, because the loop above asks whether a parent is held to find the tops of new
        // trees. It must also come before Activate, which creates nothing that is held. The list
        // is emptied first as well, so that a callback can build again.
        foreach (var component in made) component.IsHeld = false;
        made.Clear();
        Activate(first);
    }

    void AddShown(Transform top)
    {
        walk.Add(top.Object);
        for (int i = 0; i < top.Count; i++)
            if (top[i].Object.ActiveInHierarchy) AddShown(top[i]);
    }

    // ---- Showing and hiding

    /// Brings a tree to the state that its flags and its parent ask for.
    public void Refresh(SceneObject top)
    {
        bool shown = top.ShouldShow;
        if (shown == top.ActiveInHierarchy) return;
        int first = walk.Count;
        // The whole tree gets its new flags before the first callback, which therefore never sees
        // it half turned.
        Turn(top, shown);
        if (shown) Activate(first);
        else Deactivate(first);
    }

    void Turn(SceneObject o, bool shown)
    {
        o.ActiveInHierarchy = shown;
        walk.Add(o);
        var transform = o.Transform;
        // Only children whose state changes are followed: one that is switched off itself stays
        // hidden when its parent is shown, and its branch is left alone.
        for (int i = 0; i < transform.Count; i++)
            if (transform[i].Object.ActiveInHierarchy != transform[i].Object.ShouldShow) Turn(transform[i].Object, shown);
    }

    // First every OnCreate, then every OnEnable: who is hidden by another's OnCreate still gets its own.
    void Activate(int first)
    {
        // The end is fixed here. Callbacks that show or hide others add behind it and take theirs
        // away again before they return.
        int end = walk.Count;
        for (int i = first; i < end; i++)
            foreach (var component in walk[i].Components) Create(component);
        for (int i = first; i < end; i++)
            foreach (var component in walk[i].Components) Settle(component);
        walk.RemoveRange(first, end - first);
    }

    void Deactivate(int first)
    {
        int end = walk.Count;
        for (int i = first; i < end; i++)
        {
            foreach (var component in walk[i].Components) Settle(component);
            // A callback may have shown the object again in the meantime; its routines then go on.
            if (!walk[i].ActiveInHierarchy) world.Routines.ObjectHidden(walk[i]);
        }
        walk.RemoveRange(first, end - first);
    }

    static void Create(Component component)
    {
        if (component.IsCreated || component.IsHeld || component.IsDestroyed) return;
        component.IsCreated = true;
        component.Run(Callback.Create);
    }

    /// Enables or disables a component when its switch, its object and its parents ask for it.
    public void Settle(Component component)
    {
        bool on = component.IsCreated && component.Enabled && !component.IsLeaving && component.Object.ActiveInHierarchy;
        // Who is doomed, or lies below a doomed object, isn't enabled any more, but one that runs
        // keeps running until it is removed.
        if (on == component.IsRunning || on && IsDoomed(component)) return;
        // Set before the callback, so that a Settle from within it sees the new state and doesn't
        // run the same callback twice.
        component.IsRunning = on;
        // Who is disabled before its start leaves the waiting line and never starts unless enabled
        // again. Start comes once; later changes touch only the step line-ups.
        if (component.IsStarted) LineUp(component, on);
        else if (on) waiting.Add(component);
        else waiting.Remove(component);
        component.Run(on ? Callback.Enable : Callback.Disable);
    }

    void Start(Component component)
    {
        if (IsDoomed(component)) return;
        // Set before the callback: when that disables the component, Settle must take it out of
        // the step line-ups and not out of waiting.
        component.IsStarted = true;
        LineUp(component, true);
        component.Run(Callback.Start);
    }

    void LineUp(Component component, bool on)
    {
        if (!component.Kind.HasSteps) return;
        LineUp(physics, Callback.PhysicsStep, component, on);
        LineUp(frame, Callback.Frame, component, on);
        LineUp(late, Callback.LateFrame, component, on);
    }

    static void LineUp(Lineup line, Callback callback, Component component, bool on)
    {
        if (!component.Kind.Has(callback)) return;
        if (on) line.Add(component);
        else line.Remove(component);
    }

    // ---- Destroying

    public void Doom(Component component)
    {
        // A Transform can't go alone, only with its object.
        if (component.IsDoomed || component.IsDestroyed || component is Transform) return;
        component.IsDoomed = true;
        doomed.Add(component);
    }

    public void Doom(SceneObject o, float delay)
    {
        if (o.IsDoomed || o.IsDestroyed) return;
        if (delay > 0)
        {
            // Not marked yet, so the object runs on and can still be doomed sooner. With a delay
            // of 2 at time 10, it goes at the first RemoveDoomed from time 12 on.
            doomedLater.Add((o, world.Time.Now + delay));
            return;
        }
        o.IsDoomed = true;
        doomed.Add(o);
    }

    static bool IsDoomed(Component component)
    {
        if (component.IsDoomed) return true;
        // The marks are set on the top object only, so the parents have to be asked.
        for (var t = component.Transform; t is not null; t = t.Parent)
            if (t.Object.IsDoomed) return true;
        return false;
    }

    public void RemoveDoomed()
    {
        for (int i = 0; i < doomedLater.Count; i++)
        {
            if (doomedLater[i].Time > world.Time.Now) continue;
            Doom(doomedLater[i].Object, 0);
            // The next entry moves into this place, so the index steps back to meet it.
            doomedLater.RemoveAt(i--);
        }
        // The count is read anew each round: what callbacks doom meanwhile is removed in this same
        // pass.
        for (int i = 0; i < doomed.Count; i++)
        {
            if (doomed[i] is Component component) Remove(component);
            else Remove((SceneObject)doomed[i]);
        }
        doomed.Clear();
        if (hasDestroyed) all.RemoveAll(static o => o.IsDestroyed);
        hasDestroyed = false;
    }

    public void Remove(Component component)
    {
        if (component.IsLeaving || component.IsDestroyed || component is Transform) return;
        // Makes Settle switch the component off, so OnDisable comes before OnDestroy. It also
        // stops a second Remove from within those callbacks.
        component.IsLeaving = true;
        Settle(component);
        // Who was never created hears nothing of its end.
        if (component.IsCreated) component.Run(Callback.Destroy);
        component.Object.Drop(component);
        component.IsDestroyed = true;
    }

    public void Remove(SceneObject top)
    {
        if (!Hide(top)) return;
        Unmake(top);
    }

    /// Unloads a scene: everybody is still there while the objects are disabled.
    public void RemoveScene(bool keptToo)
    {
        for (int round = 0; round < UnloadRounds; round++)
        {
            // A list of its own, because the roots change while objects leave.
            var leaving = Roots.ConvertAll(r => r.Object).FindAll(o => keptToo || !o.IsKept && !o.IsTemplate);
            // Everybody is hidden before anybody is unmade, so callbacks that disable one object
            // can still reach the others. Who is leaving already drops out here.
            leaving.RemoveAll(o => !Hide(o));
            foreach (var o in leaving) Unmake(o);
        }
    }

    bool Hide(SceneObject top)
    {
        if (top.IsLeaving || top.IsDestroyed) return false;
        top.IsLeaving = true;
        Refresh(top);
        return true;
    }

    void Unmake(SceneObject top)
    {
        int first = walk.Count;
        // Takes hidden children too, unlike AddShown, since they are destroyed along with the top.
        AddAll(top.Transform);
        int end = walk.Count;
        for (int i = first; i < end; i++)
        {
            var o = walk[i];
            if (o.IsDestroyed || !o.Transform.IsWithin(top.Transform)) continue; // a callback took it out: it lives on
            o.IsLeaving = true;
            foreach (var component in o.Components)
            {
                // Skips parts that are being removed already; they get their OnDestroy there.
                if (component.IsLeaving) continue;
                component.IsLeaving = true;
                if (component.IsCreated) component.Run(Callback.Destroy);
            }
        }
        walk.RemoveRange(first, end - first);
        // Detached only after the callbacks, which can still see the parent. Whatever is below the
        // top now is marked as destroyed.
        top.Transform.Leave();
        MarkDestroyed(top.Transform);
        // The list of all objects is cleaned at the end of RemoveDoomed, so loops over it don't
        // lose entries here.
        hasDestroyed = true;
    }

    void AddAll(Transform top)
    {
        walk.Add(top.Object);
        for (int i = 0; i < top.Count; i++) AddAll(top[i]);
    }

    static void MarkDestroyed(Transform top)
    {
        top.KeepPose();
        foreach (var component in top.Object.Components) component.IsDestroyed = true;
        top.Object.IsDestroyed = true;
        for (int i = 0; i < top.Count; i++) MarkDestroyed(top[i]);
    }
}

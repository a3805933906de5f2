namespace Ferrowind.Engine;

/// Lets components begin and end their work as their objects are made, shown and hidden.
internal sealed class Activation(FrameSteps steps, Scheduler routines)
{
    readonly List<SceneObject> walk = []; // what is being shown or hidden; a call inside another one works on its own end of the list
    readonly List<Component> made = [];   // by builders that still run; a Transform stands for its object
    int builders;

    // ---- Making

    /// Lets nothing run that is made until the outermost builder has returned. When that fails, nothing of it stays.
    public T Build<T>(Func<T> make)
    {
        bool isWhole = false;
        builders++;
        try
        {
            var result = make();
            isWhole = true;
            return result;
        }
        finally
        {
            if (--builders == 0)
            {
                if (isWhole) ActivateMade();
                else DropMade();
            }
        }
    }

    public void Add(Component component)
    {
        component.IsHeld = builders > 0;
        if (component.IsHeld) made.Add(component);
        else if (component.Object.ActiveInHierarchy)
        {
            Create(component);
            Settle(component);
        }
    }

    void ActivateMade()
    {
        int first = walk.Count;
        foreach (var component in made)
        {
            if (!component.Object.ActiveInHierarchy) continue;
            if (component is not Transform transform)
            {
                if (!component.Transform.IsHeld) walk.Add(component.Object); // a new part of an older object
            }
            else if (transform.Parent is not { IsHeld: true }) AddShown(transform);
        }
        foreach (var component in made) component.IsHeld = false;
        made.Clear();
        Activate(first);
    }

    void DropMade()
    {
        var dropped = made.ToArray();
        made.Clear();
        foreach (var component in dropped)
        {
            if (component is Transform) component.Object.DestroyNow();
            else component.DestroyNow();
        }
    }

    void AddShown(Transform top)
    {
        walk.Add(top.Object);
        for (int i = 0; i < top.Count; i++)
            if (top[i].Object.ActiveInHierarchy) AddShown(top[i]);
    }

    // ---- Showing and hiding

    /// Brings a tree to the state that its switches and its parent ask for.
    public void Refresh(SceneObject top)
    {
        bool shown = top.ShouldShow;
        if (shown == top.ActiveInHierarchy) return;
        int first = walk.Count;
        Turn(top, shown);
        if (shown) Activate(first);
        else Deactivate(first);
    }

    /// Enables or disables a component when its switch, its object and its parents ask for it.
    public void Settle(Component component)
    {
        bool on = component.IsCreated && component.Enabled && !component.IsLeaving && component.Object.ActiveInHierarchy;
        if (on == component.IsRunning) return;
        if (on && Destruction.IsDoomed(component))
        {
            steps.PutOff.Add(component);
            return;
        }
        component.IsRunning = on;
        if (on) steps.Join(component);
        else steps.Leave(component);
        component.Run(on ? Callback.Enable : Callback.Disable);
    }

    /// Who was taken out of a tree before that was destroyed may begin after all.
    public void ResumePutOff()
    {
        if (steps.PutOff.Count == 0) return;
        var saved = steps.PutOff.Where(c => !c.IsDestroyed).ToArray();
        steps.PutOff.Clear();
        foreach (var component in saved)
        {
            if (component.IsRunning) steps.Join(component);
            else Settle(component);
        }
    }

    void Turn(SceneObject o, bool shown)
    {
        o.ActiveInHierarchy = shown;
        walk.Add(o);
        for (int i = 0; i < o.Transform.Count; i++)
        {
            var child = o.Transform[i].Object;
            if (child.ActiveInHierarchy != child.ShouldShow) Turn(child, shown);
        }
    }

    // Every OnCreate comes before the first OnEnable, and who is hidden by another's OnCreate still gets its own.
    void Activate(int first)
    {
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
            if (!walk[i].ActiveInHierarchy) routines.ObjectHidden(walk[i]);
        }
        walk.RemoveRange(first, end - first);
    }

    static void Create(Component component)
    {
        if (component.IsCreated || component.IsHeld || component.IsDestroyed) return;
        component.IsCreated = true;
        component.Run(Callback.Create);
    }
}

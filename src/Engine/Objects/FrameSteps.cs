namespace Ferrowind.Engine;

/// Who gets which step of a frame.
internal sealed class FrameSteps
{
    readonly Lineup waiting = new(Callback.Start), physics = new(Callback.PhysicsStep), frame = new(Callback.Frame), late = new(Callback.LateFrame);
    readonly Action<Component> start;

    public FrameSteps() => start = Start;

    /// Who may not begin because it is about to be destroyed.
    public HashSet<Component> PutOff { get; } = [];

    /// OnStart of all that wait for it, those included who are made meanwhile.
    public void StartWaiting() => waiting.Empty(start);

    public void RunPhysicsSteps() => physics.Run();
    public void RunFrames() => frame.Run();
    public void RunLateFrames() => late.Run();

    /// A component that has not started waits for that; until then it gets no steps.
    public void Join(Component component)
    {
        if (PutOff.Count > 0) PutOff.Remove(component);
        if (!component.Callbacks.HasSteps) return;
        if (!component.IsStarted) waiting.Add(component);
        else LineUp(component, static (line, c) => line.Add(c));
    }

    public void Leave(Component component)
    {
        if (!component.Callbacks.HasSteps) return;
        if (!component.IsStarted) waiting.Remove(component);
        else LineUp(component, static (line, c) => line.Remove(c));
    }

    void Start(Component component)
    {
        if (Destruction.IsDoomed(component))
        {
            PutOff.Add(component);
            return;
        }
        component.IsStarted = true;
        Join(component);
        component.Run(Callback.Start);
    }

    void LineUp(Component component, Action<Lineup, Component> change)
    {
        if (component.Callbacks.Has(Callback.PhysicsStep)) change(physics, component);
        if (component.Callbacks.Has(Callback.Frame)) change(frame, component);
        if (component.Callbacks.Has(Callback.LateFrame)) change(late, component);
    }
}

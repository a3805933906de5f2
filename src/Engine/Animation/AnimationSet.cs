namespace Ferrowind.Engine.Animation;

/// Everything in a world that moves by clips, and the aim solvers that correct it afterwards.
internal sealed class AnimationSet(World world)
{
    readonly List<IAnimated> players = [], animators = [], solvers = [];

    public void Add(ClipPlayer player) => players.Add(player);
    public void Add(Animator animator) => animators.Add(animator);
    public void Add(AimSolver solver) => solvers.Add(solver);

    public void Pass()
    {
        Run(players);
        Run(animators);
        Run(solvers);
    }

    /// Who joins meanwhile waits for the next frame.
    void Run(List<IAnimated> all)
    {
        all.RemoveAll(static one => one.IsDestroyed);
        for (int i = 0, end = all.Count; i < end; i++)
        {
            if (!all[i].IsDestroyed) all[i].Advance(world.Time.Delta);
        }
    }
}

namespace Ferrowind.Tests;

public sealed class SchedulerTests
{
    readonly Frames frames = new();
    readonly List<string> said = [];

    Action Say(string word) => () => said.Add(word);
    Scheduler Routines => frames.Routines;

    static IEnumerator<Wait> Do(params (Wait Before, Action Then)[] steps)
    {
        foreach (var (before, then) in steps)
        {
            yield return before;
            then();
        }
    }

    static IEnumerator<Wait> Count(Wait between, Action then)
    {
        while (true)
        {
            then();
            yield return between;
        }
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(-1, true)]
    [InlineData(0.01f, false)]
    public void An_action_without_delay_has_run_when_the_call_returns(float delay, bool hasRun)
    {
        Routines.After(delay, Say("done"));
        Assert.Equal(hasRun, said.Count == 1);
    }

    [Fact]
    public void Inside_a_step_the_first_step_of_another_comes_with_the_next_pass()
    {
        Routines.After(0, () =>
        {
            Routines.Run(Count(Wait.NextFrame, Say("inner")));
            said.Add("outer");
        });
        Assert.Equal(["outer"], said);
        frames.Step();
        Assert.Equal(["outer", "inner"], said);
    }

    [Fact]
    public void Waits_end_in_the_first_pass_that_they_allow()
    {
        int frame = 0;
        void Note(string what, Wait wait) => Routines.Run(Do((wait, () => said.Add($"{what} {frame}"))));
        Note("next", Wait.NextFrame);
        Note("third", Wait.Frames(3));
        Note("seconds", Wait.Seconds(0.4f));
        Note("no time", Wait.Seconds(0));
        Note("end", Wait.EndOfFrame);
        frames.Step(5, () => frame++);
        Assert.Equal(["next 1", "no time 1", "end 1", "third 3", "seconds 4"], said);
    }

    /// Else all that takes many short steps would be slower on a slow computer.
    [Fact]
    public void Short_waits_in_a_row_take_as_long_as_one()
    {
        Routines.Run(Count(Wait.Seconds(0.14f), Say("step")));
        frames.Step(14);
        Assert.Equal(11, said.Count);
    }

    [Fact]
    public void One_that_waits_for_another_goes_on_in_the_pass_after_its_end()
    {
        int frame = 0;
        var slow = Routines.After(0.2f, Say("slow"));
        Routines.Run(Do((Wait.For(slow), () => said.Add($"after it {frame}"))));
        Routines.Run(Do((Wait.For(default(RoutineHandle)), () => said.Add($"after nothing {frame}"))));
        frames.Step(4, () => frame++);
        Assert.Equal(["after nothing 1", "slow", "after it 3"], said);
    }

    [Fact]
    public void Phases_keep_their_order_and_routines_that_of_their_start()
    {
        Routines.Run(Do((Wait.EndOfFrame, Say("end 1")), (Wait.EndOfFrame, Say("next end"))));
        Routines.Run(Do((Wait.NextFrame, Say("late"))), phase: Phase.Late);
        Routines.Run(Do((Wait.NextFrame, Say("a")), (Wait.EndOfFrame, Say("end 2"))));
        Routines.Run(Do((Wait.NextFrame, Say("b"))));
        frames.Step();
        Assert.Equal(["a", "b", "late", "end 1", "end 2"], said);
        frames.Step();
        Assert.Equal("next end", said[^1]);
    }

    [Fact]
    public void Stopping_ends_a_routine_from_anywhere_and_runs_its_finally()
    {
        RoutineHandle self = default;
        IEnumerator<Wait> StopsItself()
        {
            try
            {
                yield return Wait.NextFrame;
                Routines.Stop(self);
                said.Add("rest of the step");
                yield return Wait.NextFrame;
                said.Add("never");
            }
            finally
            {
                said.Add("cleared");
            }
        }
        self = Routines.Run(StopsItself());
        var tagged = Routines.Run(Count(Wait.NextFrame, () => { }), tag: "blink");
        Assert.True(Routines.IsRunning(self) && Routines.IsRunning(tagged));
        Routines.StopTag("blink");
        frames.Step(3);
        Assert.False(Routines.IsRunning(self) || Routines.IsRunning(tagged));
        Assert.Equal(["rest of the step", "cleared"], said);
        Routines.Stop(self);
        Routines.Stop(default);
    }

    [Fact]
    public void A_routine_that_throws_ends_alone_and_is_named()
    {
        Routines.After(0.1f, () => throw new InvalidOperationException("broken"));
        Routines.After(0.1f, Say("fine"));
        frames.Step(2);
        Assert.Equal(["fine"], said);
        var error = Assert.Single(frames.Errors);
        Assert.Equal(("broken", nameof(SchedulerTests)), (error.Text, error.About));
    }

    [Fact]
    public void Waiting_routines_and_tweens_cost_no_memory()
    {
        for (int i = 0; i < 3000; i++)
        {
            Routines.Run(Count(Wait.Seconds(1000), () => { }));
            frames.Tweens.Value(null, 0, 1, 1, _ => { }).Delay(1000);
        }
        frames.Step(5);
        Assert.Equal(0, Garbage.Of(() => frames.Step(50)));
    }
}

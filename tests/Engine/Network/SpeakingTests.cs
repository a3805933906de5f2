using Ferrowind.Engine.Network;

namespace Ferrowind.Tests;

public sealed class SpeakingTests
{
    /// Who says something on the first guest's player, and which copies hear it: 0 is the host, 1 the owner, 2 somebody else.
    [Fact]
    public void Only_who_may_speak_is_heard_and_only_by_those_who_take_it()
    {
        int names = 0;
        (string What, Action<Speaker> Say, string[] HeardBy)[] table =
        [
            ("crouch True", s => s.Crouch(true), ["", "02", ""]),
            ("hello", s => s.Shout("hello"), ["012", "012", ""]),
            ("kills 3", s => s.Count(3), ["", "02", ""]),
            ("name", s => s.Christen($"Bob {names++}"), ["012", "012", ""]),
            ("asked", s => s.Ask(), ["0", "0", ""]),
            ("announced 60", s => s.Announce(60), ["012", "", ""]),
            ("moved 5", s => s.Move(Vector3.One, 5), ["", "02", ""]),
            ("moved 6", s => s.Move(new(1e30f), 6), ["", "", ""]),
        ];
        using var party = new Party(guests: 2).Play();
        var copies = party.All.Select(w => Party.Speakers(w)[1]).ToArray();
        foreach (var (what, say, heardBy) in table)
            for (int sender = 0; sender < copies.Length; sender++)
            {
                foreach (var copy in copies) copy.Heard.Clear();
                Party.Do(copies[sender].World, () => say(copies[sender]));
                party.Run(0.2f);
                Assert.Equal($"{what} from {sender}: {heardBy[sender]}",
                    $"{what} from {sender}: {string.Concat(Enumerable.Range(0, 3).Where(i => copies[i].Heard.Exists(h => h.StartsWith(what))))}");
            }
    }

    [Fact]
    public void Of_a_kept_value_only_the_latest_travels_and_only_when_it_differs()
    {
        using var party = new Party(guests: 2).Play();
        party.Run(0.3f);
        var (owner, other) = (Party.Speakers(party.All[1])[1], Party.Speakers(party.All[2])[1]);
        foreach (int kills in new[] { 1, 2, 3, 3 }) Party.Do(owner.World, () => owner.Count(kills));
        party.Run(0.3f);
        Party.Do(owner.World, () => owner.Count(3));
        party.Run(0.3f);
        Assert.Equal(["kills 3"], other.Heard.Where(h => h.StartsWith("kills")));
    }

    /// Who was named before he had loaded would see nobody for the whole match.
    [Fact]
    public void Who_loads_late_learns_what_the_others_know_and_they_hear_it_again()
    {
        using var party = new Party(guests: 2);
        party.GetReady();
        var late = party.All[2];
        party.Run(1, without: late);
        var host = Party.Own(party.Host);
        Party.Do(party.Host, () => host.Christen("Ann"));
        party.Run(2, without: late);
        party.Run(0.5f);
        Assert.Contains("name Ann", Party.Speakers(late)[0].Heard);
        Assert.Equal(2, host.Heard.Count(h => h == "name Ann"));
        Assert.Equal(3, Party.Speakers(party.All[1]).Length);
    }

    [Fact]
    public void On_a_bad_line_everything_important_arrives_in_order()
    {
        using var party = new Party(guests: 2, w => w.Lan.Line = new(seed: 5) { Delay = 0.05f, Jitter = 0.1f, Loss = 0.1f }).Play();
        var (owner, other) = (Party.Speakers(party.All[1])[1], Party.Speakers(party.All[2])[1]);
        for (int i = 0; i < 100; i++)
        {
            Party.Do(owner.World, () =>
            {
                owner.Shout($"{i}");
                owner.Move(Vector3.One, i);
            });
            party.Run(0.05f);
        }
        party.Run(1);
        Assert.Equal(Enumerable.Range(0, 100).Select(i => $"{i}"), other.Heard.Where(h => char.IsDigit(h[0])));
        Assert.InRange(other.Heard.Count(h => h.StartsWith("moved")), 50, 90);
    }
}

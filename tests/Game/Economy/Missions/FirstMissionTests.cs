namespace Ferrowind.Tests;

/// With kills, throws and head shots from a real match.
public sealed class FirstMissionTests
{
    [Fact]
    public void A_middling_player_finishes_the_first_mission_in_his_first_rounds()
    {
        using var career = new Fights.Career("middling", seed: 1);
        var mission = career.Play().First();
        Assert.Equal(1, mission.Mission);
        Assert.InRange(mission.Rounds, 1, 4);
        Assert.InRange(mission.Stars, 2, 3);
    }
}

namespace Ferrowind.Tests;

/// Nothing hurts a player for a while after he has appeared, and no game shows wounds then.
public sealed class ShieldTruthTests
{
    const float UntilHeard = 1, UntilOver = 4;

    static PlayerManager Me => GameManager.Instance!.LocalPlayer!;

    [Theory, InlineData(Road.QuickPlay), InlineData(Road.LocalNetwork)]
    public void All_games_know_who_can_be_hurt(Road road)
    {
        using var company = new Company(road, GameMode.DeathMatch, 2).Begin();
        var victim = company.Games[1];
        Assert.Equal("1111", Vulnerable(company));
        company.Kill(company.Games[0], Company.Own(victim));
        SeveralGames.Do(victim, () => Me.RespawnPlayer());
        company.Run(UntilHeard);
        Assert.Equal("1010", Vulnerable(company));
        company.Run(UntilOver);
        Assert.Equal("1111", Vulnerable(company));
        if (road == Road.LocalNetwork) return; // nobody comes late there
        company.Follow();
        company.Settle();
        Assert.Equal("111111111", Vulnerable(company));
    }

    /// In each game one after the other.
    static string Vulnerable(Company company)
    {
        var ids = company.Games.Select(Company.Own).ToArray();
        return string.Concat(company.Ask(() => string.Concat(ids.Select(id => GameManager.Instance!.GetPlayerOfId(id)!.damageHandler.CanBeHurt ? 1 : 0))));
    }
}

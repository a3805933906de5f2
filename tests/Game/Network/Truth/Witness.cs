namespace Ferrowind.Tests;

/// How a player died: who killed him, with what, and whether it was a head shot.
readonly record struct Death(int Victim, int Killer, int Weapon, bool IsHeadShot);

/// Writes down the deaths that one game shows.
sealed class Witness(World game)
{
    readonly HashSet<PlayerManager> known = [];

    public List<Death> Deaths { get; } = [];

    public void Look() => SeveralGames.Do(game, () =>
    {
        foreach (var player in GameManager.Instance?.playerList.Values ?? [])
            if (known.Add(player)) player.onePlayerDied += (_, killer, weapon, isHeadShot) => Note(player, killer, weapon, isHeadShot);
    });

    void Note(PlayerManager victim, string killer, int weapon, bool isHeadShot) => Deaths.Add(new(victim.playerId.Id, IdOf(killer), weapon, isHeadShot));

    static int IdOf(string name) => GameManager.Instance!.GetPlayerOfName(name)!.playerId.Id;
}

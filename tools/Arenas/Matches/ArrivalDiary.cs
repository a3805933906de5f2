namespace Ferrowind.Tools;

/// Who comes back before whose eyes, and where everybody is meanwhile.
public sealed class ArrivalDiary
{
    public readonly record struct Arrival(Vector3 Place, bool IsSeen, bool IsSeenByEnemy);

    /// Everybody alive in one moment.
    public readonly record struct Onlooker(Vector3 Place, int Team);

    const float Eye = 3, BetweenMoments = 1;

    readonly HashSet<PlayerManager> known = [];
    float sinceMoment;

    public List<Arrival> Arrivals { get; } = [];
    public List<Onlooker[]> Moments { get; } = [];

    public void Note(float time)
    {
        var players = MatchRun.Manager.playerList.Values;
        foreach (var player in players)
            if (known.Add(player)) player.playerRespawned += () => Arrivals.Add(Look(player));
        if ((sinceMoment += time) < BetweenMoments) return;
        sinceMoment = 0;
        Moments.Add([.. players.Where(player => player.IsAlive()).Select(player => new Onlooker(player.Transform.Position, Side(player)))]);
    }

    static Arrival Look(PlayerManager newcomer)
    {
        var place = newcomer.Transform.Position;
        var onlookers = MatchRun.OthersAlive(newcomer).Where(other => Sees(other.Transform.Position, place)).ToList();
        return new(place, onlookers.Count > 0, onlookers.Exists(other => Side(other) == 0 || Side(other) != Side(newcomer)));
    }

    /// 0 where everybody fights everybody.
    static int Side(PlayerManager player) => GameModeManager.Instance!.HasTeams ? player.playerId.TeamId : 0;

    static bool Sees(Vector3 from, Vector3 to) =>
        !World.Current.Physics.CastLine(from + Vector3.UnitY * Eye, to + Vector3.UnitY * Eye, BotController.Instance!.SightMask, out _);
}

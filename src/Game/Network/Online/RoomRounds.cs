namespace Ferrowind;

/// What the rounds of a match need besides when they are played in a room: others may come, go, and take over the lead at any time.
sealed class RoomRounds(GameManager match)
{
    const int LastSeconds = 3;

    RoutineHandle restarter;

    /// By this game, in this room of quick play.
    public int Played { get; private set; }

    static World World => World.Current;
    static NetworkManager Network => NetworkManager.Instance;

    /// Time for another room, or for the reward of a mission.
    public bool IsOver => Played >= DataManager.Instance.continousRoundsInQuickPlay || (MissionsManager.Instance?.IsCurrentMissionCompleted() ?? false);

    public void Count()
    {
        if (World.Rooms.InRoom && Network.IsQuickJoin) Played++;
    }

    /// The seconds that are left of the round in the room; 0 when it has yet to begin.
    public int Begin()
    {
        PhotonPropertiesHelper.MakeMeMasterClientIfNeeded();
        return PhotonPropertiesHelper.GetRemainingTimePropety();
    }

    /// Who can't come back to life doesn't get there by another click on PLAY ONLINE either.
    public void Lose()
    {
        if (World.Rooms.InRoom && match.LocalPlayer is { } player && !player.IsRespawnable()) Network.lostRound = PhotonPropertiesHelper.Round;
    }

    /// Everybody waits for the end, since the one who has to order it may leave at this moment.
    public void AskForEnd(Action order)
    {
        World.Routines.Stop(restarter);
        restarter = World.Routines.Run(OrderWhenMaster(order), Life.UntilDestroyed, match.Object);
    }

    public void Close()
    {
        World.Routines.Stop(restarter);
        PhotonPropertiesHelper.SetGameStartProperty(false);
        PhotonPropertiesHelper.SetNoOfRoundsPlayedProperty(PhotonPropertiesHelper.GetNoOfRoundsPlayedProperty() + 1);
        if (World.Rooms.InRoom && Network.IsQuickJoin && IsOver) Network.JoinAnotherRoom();
    }

    IEnumerator<Wait> OrderWhenMaster(Action order)
    {
        while (!World.Rooms.IsMaster || !IsDue) yield return Wait.Seconds(1);
        order();
    }

    bool IsDue => RoundClock.Instance.Remaining.TotalSeconds < LastSeconds || GameModeManager.Instance?.GameMode == GameMode.TeamdeathMatch
        || match.playerList.Values.All(player => !player.IsAlive());
}

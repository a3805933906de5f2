namespace Ferrowind;

/// Sets up the match of a custom room, and opens the room.
public sealed class OnlineGameDataSetPanel : MatchSetupPanel
{
    const string NotOpened = "UiRoomNotOpened";

    /// Who may come.
    public LocalizedText room = null!;

    public override IReadOnlyList<string> Words { get; } = ["RUIN", "INDUSTRIAL", "OILFACTORY"];

    protected override int LongestRound => UpdateChecker.RoundTimeOnline;

    protected override void OnEnable()
    {
        room.Term = $"Ui{Session.Instance.roomtype}";
        base.OnEnable();
    }

    protected override void OpenEntrance() => Panels.onlineCreateJoinPanel.EnableInUi();

    public void FillGameInitializationData()
    {
        StartData.Instance.broadcastData.gameName = FirstName;
        StartData.Instance.gameStartData.RoundTime = Minutes;
    }

    public override void OnCreateButtonClicked()
    {
        if (!Hub.CanGoOnline(CloudRegionCode.none)) return;
        FillGameInitializationData();
        if (Session.Instance.roomtype == RoomType.Private) NetworkManager.Instance.CreatePrivateRoom();
        else NetworkManager.Instance.CreatePublicRoom();
    }

    /// Without a reason the game goes on trying.
    public void OnCreateFailed(string? reason) => problem.Value = World.Texts.Translate(reason ?? NotOpened);
}

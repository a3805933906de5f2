using Ferrowind.Engine.Network;

namespace Ferrowind.Tests;

/// A player's line in the lobby.
[LanChannel(4)]
sealed class Row : LanLobbyPlayer
{
    public List<string> Heard { get; } = [];

    protected internal override void OnEnterLobby()
    {
        Heard.Add(IsMine ? "enter mine" : "enter");
        if (IsMine) SendName("player " + Slot);
    }

    protected internal override void OnStartLocalPlayer() => Heard.Add("local");

    public void SendName(string name) => Send(OnMyName, name);

    [Lan("CmdNameChanged", Variable = 1, By = By.Owner, To = To.All)]
    public void OnMyName(string name) => Heard.Add(name);
}

using System.Net;
using Prototype.NetworkLobby;
using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// A plain way to host a local game, or to join one by its address: some networks swallow what hosts call out.
public sealed partial class LobbyMainMenu : Component
{
    const int LongestAddress = 45, NumbersOfAddress = 4;

    public InputField ipInput = null!;

    static LobbyManager Lobby => LobbyManager.s_Singleton!;

    public static LobbyMainMenu Build(RectTransform page) => Box(page, "Address", new(440, 40), default, Anchor.TopRight).With<LobbyMainMenu>((menu, line) =>
    {
        menu.ipInput = TypingLine(Box(line, "Line", new(318, 40), default, Anchor.Left), "UiHostsAddress", LongestAddress);
        PressButton(line, "UiConnect", new(112, 40), menu.Connect, on: Anchor.Right, letters: 24);
    });

    public void OnHostConnectButton(string address)
    {
        Lobby.Address = address;
        Lobby.StartClientRequested();
    }

    /// When nobody answers there, the lobby says so and leads back.
    public void Connect()
    {
        string typed = ipInput.Value.Trim();
        if (!IsAddress(typed))
        {
            MainMenuManager.Instance.errorPopup.OpenErrorPopup("noAddress");
            return;
        }
        OnHostConnectButton(typed);
        UiManager.instance.lanJoinGamePanel.EnablePlayerList();
        MainMenuManager.Instance.SetBackButtonPressEvent(Lobby.StopClientRequest, clearAll: false);
    }

    /// A single number would do for a computer, but nobody means it.
    static bool IsAddress(string typed) => IPAddress.TryParse(typed, out _) && (typed.Contains(':') || typed.Split('.').Length == NumbersOfAddress);
}

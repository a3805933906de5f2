/*
 * While enabled, passes the panel's ready click to the LobbyPlayer on the same object.
 */
using Ferrowind;

namespace Prototype.NetworkLobby;

/// Lets the lobby's "play" button act for this game's own player.
public sealed class LobbyPlayerEventRegister : Component
{
    LobbyPlayer Player => Object.Get<LobbyPlayer>()!;
    static LANPlayerListPanel? Panel => UiManager.instance.Live()?.lanPlayerListPanel.Live();

    protected override void OnEnable()
    {
        if (Player.IsLocalPlayer && Panel is { } panel) panel.onReadyButtonClicked += Player.OnReadyClicked;
    }

    protected override void OnDisable()
    {
        // Removing a handler that was never added does nothing, so other players' rows need no
        // check.
        if (Panel is { } panel) panel.onReadyButtonClicked -= Player.OnReadyClicked;
    }
}

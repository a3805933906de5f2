using Prototype.NetworkLobby;

namespace Ferrowind;

/// Shows the players of the lobby as soldiers, each with his name over his head. One's own stands in the middle.
public sealed class LobbySquad : Component
{
    const float EyeDistance = 7.3f, EyeDistanceOfFull = 9.4f;

    public LobbyPlayerList list = null!;
    public Text[] names = [];

    protected override void OnEnable()
    {
        list.changed += Gather;
        Gather();
    }

    protected override void OnDisable() => list.changed -= Gather;

    protected override void OnLateFrame()
    {
        if (MainMenuManager.Instance.uiCameraController.Live() is not { } eye) return;
        int comrades = 0;
        foreach (var player in list.Players)
        {
            int soldier = player.IsLocalPlayer ? 0 : ++comrades;
            if (soldier >= names.Length) continue;
            names[soldier].Value = player.playerNameText.Value;
            var place = eye.camera.ToScreen(eye.squad.Over(soldier));
            ((RectTransform)names[soldier].Transform.Parent!).Anchored = new(place.X, place.Y);
        }
    }

    void Gather()
    {
        int players = Math.Clamp(list.Players.Count, 1, names.Length);
        for (int i = 0; i < names.Length; i++) names[i].Transform.Parent!.Object.Active = i < list.Players.Count;
        MainMenuManager.Instance.uiCameraController.Live()?.SwitchToSquad(players - 1, players < names.Length ? EyeDistance : EyeDistanceOfFull);
    }
}

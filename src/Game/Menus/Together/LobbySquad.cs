namespace Ferrowind;

/// Shows those who wait as soldiers, each with his name over his head. One's own stands in the middle.
public sealed class LobbySquad : Component
{
    const float EyeDistance = 7.3f, EyeDistanceOfFull = 9.4f;

    /// Over the heads; as many soldiers find room.
    public Text[] names = [];

    /// Where each one's name is written.
    readonly List<Text> soldiers = [];

    protected override void OnLateFrame()
    {
        if (MainMenuManager.Instance.uiCameraController.Live() is not { } eye) return;
        for (int i = 0; i < soldiers.Count; i++)
        {
            names[i].Value = soldiers[i].Value;
            var place = eye.camera.ToScreen(eye.squad.Over(i));
            ((RectTransform)names[i].Transform.Parent!).Anchored = new(place.X, place.Y);
        }
    }

    public void Gather(IEnumerable<(Text Name, SoldierLook? Look, bool IsOneself)> players)
    {
        var shown = players.OrderByDescending(player => player.IsOneself).Take(names.Length).ToArray();
        soldiers.Clear();
        soldiers.AddRange(shown.Select(player => player.Name));
        for (int i = 0; i < names.Length; i++) names[i].Transform.Parent!.Object.Active = i < soldiers.Count;
        int comrades = Math.Max(soldiers.Count - 1, 0);
        MainMenuManager.Instance.uiCameraController.Live()?.SwitchToSquad(comrades, comrades < names.Length - 1 ? EyeDistance : EyeDistanceOfFull,
            [.. shown.Skip(1).Select(player => player.Look)]);
    }
}

namespace Ferrowind;

/// An arrow over another player, fainter with distance, and his name while one aims at him.
public sealed class PlayerIndicatorArrow : Component
{
    const float NameSeconds = 1, NearSquared = 50 * 50, FarSquared = 70 * 70, Near = 0.784313f, Middle = 0.58823f, Far = 0.39215f;

    public PlayerManager player = null!;
    public Transform target = null!;
    public Canvas canvas = null!;
    public Image arrowImage = null!;
    public Text playerName = null!;

    /// Parts of the screen in which the arrow stays.
    public float minX = 0.03f, maxX = 0.97f, minY = 0.05f, maxY = 0.93f;

    double tempTextTime;
    bool localTeam;

    protected override void OnCreate() => canvas.Enabled = playerName.Object.Active = false;

    protected override void OnLateFrame()
    {
        if (player == null)
        {
            Object.Destroy();
            return;
        }
        if (Camera.Main is not { } camera || GameManager.Instance?.LocalPlayer is not { } local) return;
        bool shows = local.IsAlive() && player.IsAlive() && !player.isPlayerHidden;
        var screen = (RectTransform)canvas.Transform;
        var place = shows ? Utility.WorldToCanvasPosition(screen, camera, target.Position, true, minX, maxX, minY, maxY) : default;
        canvas.Enabled = shows && place.Z > 0;
        if (!canvas.Enabled) return;
        ((RectTransform)arrowImage.Transform).Anchored = new(place.X, place.Y);
        if (local.playerDetector.Live()?.targetPlayer == player) ShowName();
        if (playerName.Object.Active && Time.Now > tempTextTime) playerName.Object.Active = false;
        if (!localTeam) arrowImage.Colour = Skin.Foe.WithAlpha(GetAlpha(Vector3.DistanceSquared(player.Transform.Position, local.Transform.Position)));
    }

    public static float GetAlpha(float squaredDistance) =>
        squaredDistance > FarSquared ? Far : squaredDistance is > NearSquared and < FarSquared ? Middle : Near;

    /// The first name that comes stays.
    public void SetName(string receivedPlayerName)
    {
        if (playerName.Value == "") playerName.Value = receivedPlayerName;
    }

    public void ShowName()
    {
        SetName(player.playerId.PlayerName);
        playerName.Object.Active = true;
        tempTextTime = Time.Now + NameSeconds;
    }

    /// Marks a team-mate of the local player.
    public void HuLocalPlayerniRoomNoArroChu(Colour colour)
    {
        localTeam = true;
        arrowImage.Sprite = Skin.SignOf(bl_MiniMapItem.TeamMate);
        arrowImage.Colour = playerName.Colour = colour;
    }
}

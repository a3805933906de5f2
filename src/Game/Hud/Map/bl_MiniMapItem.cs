namespace Ferrowind;

/// Something that the map shows. Far away it sticks to the edge, smaller.
public sealed partial class bl_MiniMapItem : Component
{
    const float Growth = 10, Lerp = 8;

    /// The sign of a friend, on the map and over his head.
    public const string TeamMate = "armour";

    /// Whose place it marks; its own, if none is set.
    public Transform? Target;

    public string InfoItem = "Info Icon here";
    public Sprite? Icon, DeathIcon;
    public Colour IconColor = Skin.Foe;
    public float Size = 16, OffScreenSize = 12, BorderOffScreen = 6;

    /// Stays within the map.
    public bool OffScreen = true;
    public ItemEffect m_Effect = ItemEffect.None;
    public Vector3 OffSet;

    [NotCopied] bl_IconItem? icon;
    [NotCopied] bool isDead, isHidden;
    [NotCopied] float size;

    static bl_MiniMap? Map => InGamePlayUi.Instance.Live()?.minimap;

    protected override void OnStart()
    {
        if (Map is { } map) CreateIcon(map);
    }

    protected override void OnDestroy()
    {
        GameManager.gameRestart -= OnGameRestart;
        Map?.Remove(this);
        DestroyItem(true);
    }

    public void HideItem() => Show(false);

    public void Show(bool on)
    {
        isHidden = !on;
        if (icon != null) icon.Object.Active = on;
    }

    public void SetIconColor(Colour colour)
    {
        IconColor = colour;
        if (icon != null) icon.Colour = colour;
    }

    /// A shield instead of the dot: known without its colour, too.
    public void ShowAsTeamMate(Colour colour)
    {
        SetIconColor(colour);
        Icon = Skin.SignOf(TeamMate);
        if (!isDead) icon.Live()?.ChangeToIcon(Icon);
    }

    public void OnPlayerDied() => ChangeToDeathIcon();
    public void OnPlayerRespawn() => ChangeToEnemyIcon();
    public void OnGameRestart() => ChangeToEnemyIcon();

    public void ChangeToDeathIcon() => ShowLife(false);
    public void ChangeToEnemyIcon() => ShowLife(true);

    /// Not at once, its mark stays for a moment.
    public void DestroyItem(bool inmediate)
    {
        icon.Live()?.DestroyIcon(inmediate || DeathIcon == null, DeathIcon);
        icon = null;
    }

    public void Refresh(bl_MiniMap map)
    {
        if (isHidden || icon == null || Target == null) return;
        var place = map.ToMap(Target.Position + OffSet);
        float goal = isDead ? Size + Growth : Size;
        if (map.useCompassRotation)
        {
            var ring = map.OnRing(place);
            if (MathF.Abs(ring.X) <= MathF.Abs(place.X)) (place, goal) = (ring, OffScreenSize);
        }
        else if (OffScreen)
        {
            var edge = map.MItemUIRoot.Size / 2 - new Vector2(BorderOffScreen);
            var kept = Vector2.Clamp(place, -edge, edge);
            if (kept != place) (place, goal) = (kept, OffScreenSize);
        }
        size = FastImplementations.Lerp(size, goal, Time.Delta * Lerp);
        icon.Move(place, size, map.IconScale);
    }

    void CreateIcon(bl_MiniMap map)
    {
        if (Target == null) Target = Transform;
        icon = bl_IconItem.Build(map.MItemUIRoot, Name, Icon, IconColor);
        icon.effect = m_Effect;
        icon.GetInfoItem(InfoItem);
        icon.Object.Active = !isHidden;
        size = Size;
        if (isDead) icon.ChangeToIcon(DeathIcon);
        map.Add(this);
    }

    void ShowLife(bool lives)
    {
        isDead = !lives;
        icon.Live()?.ChangeToIcon(lives ? Icon : DeathIcon);
    }
}

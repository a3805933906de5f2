namespace Ferrowind;

/// Something that the map shows. Far away it sticks to the edge, smaller.
public sealed class bl_MiniMapItem : Component
{
    const float Growth = 10, Lerp = 8, Rim = 1.5f;

    public Sprite? Icon, DeathIcon;
    public Colour IconColor = Skin.Red;
    public float Size = 16, OffScreenSize = 12, BorderOffScreen = 6;

    [NotCopied] Image? graphic, rim;
    [NotCopied] bool isDead, isHidden;

    static bl_MiniMap Map => MainMenuManager.Instance.inGamePlayui.minimap;

    public Vector3 Position => Transform.Position;

    protected override void OnStart()
    {
        var element = Elements.Box(Map.MItemUIRoot, Name, new(Size));
        rim = element.Picture(Icon, Skin.Night);
        graphic = Elements.Cover(element, "Face", Rim, Rim, Rim, Rim).Picture(Icon, IconColor);
        rim.Object.Active = !isHidden;
        Map.Add(this);
    }

    protected override void OnDestroy()
    {
        if (MainMenuManager.Instance.Live() == null || rim == null) return;
        Map.Remove(this);
        rim.Object.Destroy();
    }

    public void ShowItem() => SetHidden(false);
    public void HideItem() => SetHidden(true);

    public void SetIconColor(Colour colour)
    {
        IconColor = colour;
        if (graphic != null) graphic.Colour = colour;
    }

    public void OnPlayerDied() => ChangeToDeathIcon();
    public void OnPlayerRespawn() => ChangeToEnemyIcon();
    public void OnGameRestart() => ChangeToEnemyIcon();

    public void ChangeToDeathIcon() => ShowLife(false);
    public void ChangeToEnemyIcon() => ShowLife(true);

    /// Half: the way from the middle of the map to its edges.
    public void Place(Vector2 place, Vector2 half, Vector3 scale)
    {
        if (isHidden || rim == null) return;
        var edge = half - new Vector2(BorderOffScreen);
        var kept = Vector2.Clamp(place, -edge, edge);
        float size = kept != place ? OffScreenSize : isDead ? Size + Growth : Size;
        var element = (RectTransform)rim.Transform;
        element.Anchored = kept;
        element.LocalScale = scale;
        element.SizeDelta = Vector2.Lerp(element.SizeDelta, new(size), Math.Clamp(Time.Delta * Lerp, 0, 1));
    }

    void SetHidden(bool hides)
    {
        isHidden = hides;
        if (rim != null) rim.Object.Active = !hides;
    }

    void ShowLife(bool lives)
    {
        isDead = !lives;
        if (graphic != null && rim != null) graphic.Sprite = rim.Sprite = (lives ? Icon : DeathIcon) ?? Icon;
    }
}

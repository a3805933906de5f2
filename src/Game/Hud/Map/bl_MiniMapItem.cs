namespace Ferrowind;

/// Something that the map shows. Far away it sticks to the edge, smaller.
public sealed class bl_MiniMapItem : Component
{
    const float Growth = 10, Lerp = 8;

    public Sprite? Icon, DeathIcon;
    public Colour IconColor = Skin.Red;
    public float Size = 14, OffScreenSize = 8, BorderOffScreen = 0.01f;

    [NotCopied] Image? graphic;
    [NotCopied] bool isDead, isHidden;

    static bl_MiniMap Map => MainMenuManager.Instance.inGamePlayui.minimap;

    public Vector3 Position => Transform.Position;

    protected override void OnStart()
    {
        graphic = Elements.Box(Map.MItemUIRoot, Name, new(Size)).Picture(Icon, IconColor);
        graphic.Object.Active = !isHidden;
        Map.Add(this);
    }

    protected override void OnDestroy()
    {
        if (MainMenuManager.Instance.Live() == null || graphic == null) return;
        Map.Remove(this);
        graphic.Object.Destroy();
    }

    public void ShowItem() => SetHidden(false);
    public void HideItem() => SetHidden(true);

    public void SetIconColor(Colour colour)
    {
        IconColor = colour;
        if (graphic != null) graphic.Colour = colour;
    }

    public void OnPlayerDied() => ShowLife(false);
    public void OnPlayerRespawn() => ShowLife(true);
    public void OnGameRestart() => ShowLife(true);

    /// Half: the way from the middle of the map to its edges.
    public void Place(Vector2 place, Vector2 half)
    {
        if (isHidden || graphic == null) return;
        var edge = half - new Vector2(BorderOffScreen);
        var kept = Vector2.Clamp(place, -edge, edge);
        float size = kept != place ? OffScreenSize : isDead ? Size + Growth : Size;
        var element = (RectTransform)graphic.Transform;
        element.Anchored = kept;
        element.SizeDelta = Vector2.Lerp(element.SizeDelta, new(size), Math.Clamp(Time.Delta * Lerp, 0, 1));
    }

    void SetHidden(bool hides)
    {
        isHidden = hides;
        if (graphic != null) graphic.Object.Active = !hides;
    }

    void ShowLife(bool lives)
    {
        isDead = !lives;
        if (graphic != null) graphic.Sprite = (lives ? Icon : DeathIcon) ?? Icon;
    }
}

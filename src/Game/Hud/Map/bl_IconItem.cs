namespace Ferrowind;

/// The icon of one thing on the map, with a dark rim that makes it stand out on any ground.
public sealed class bl_IconItem : Component
{
    const float RimWidth = 1.5f, Cycle = 1.2f, Swelling = 0.3f, Faintest = 0.3f;

    /// Seconds for which the mark of something destroyed stays.
    public float DestroyIn = 5;
    public ItemEffect effect = ItemEffect.None;

    /// Says what it is.
    public Text? InfoText;

    Image rim = null!, TargetGrapihc = null!;
    CanvasGroup m_CanvasGroup = null!;

    public static bl_IconItem Build(RectTransform map, string name, Sprite? icon, Colour colour) =>
        Elements.Box(map, name, Vector2.Zero).Object.Add<bl_IconItem>(item =>
        {
            var element = (RectTransform)item.Transform;
            item.rim = element.Picture(icon, Skin.Night);
            item.TargetGrapihc = Elements.Cover(element, "Face", RimWidth, RimWidth, RimWidth, RimWidth).Picture(icon, colour);
            item.m_CanvasGroup = element.Object.Add<CanvasGroup>();
        });

    public Colour Colour { set => TargetGrapihc.Colour = value; }

    public void GetInfoItem(string info)
    {
        if (InfoText != null) InfoText.Value = info;
    }

    public void ChangeToIcon(Sprite? sprite)
    {
        if (sprite != null) TargetGrapihc.Sprite = rim.Sprite = sprite;
    }

    public void DestroyIcon(bool inmediate, Sprite? death = null)
    {
        if (!inmediate) ChangeToIcon(death);
        Object.Destroy(inmediate ? 0 : DestroyIn);
    }

    public void Move(Vector2 place, float size, float scale)
    {
        var element = (RectTransform)Transform;
        (element.Anchored, element.SizeDelta) = (place, new(size));
        float wave = effect == ItemEffect.None ? 0 : (1 - MathF.Cos((float)(Time.Now / Cycle % 1) * MathF.Tau)) / 2;
        element.LocalScale = new(scale * (effect == ItemEffect.Pulsing ? 1 + Swelling * wave : 1));
        m_CanvasGroup.Alpha = effect == ItemEffect.Fade ? 1 - (1 - Faintest) * wave : 1;
    }
}

namespace Ferrowind;

/// Enlarges the one box of a strip that lies in the middle of the screen.
public sealed class Magnification : Component
{
    const string Pictures = "GUI/DailyBonusUi";
    const int Resting = 0, InFocus = 1, OfToday = 2, Plain = 3, Nobody = -1;
    const float Seconds = 0.1f;

    static readonly string[] names = ["DailyBonus_Inactive", "DailyBonus_Active", "Daily_Bonus_Hover", "box"];

    /// The boxes, in their order; for gifts one a day.
    public SceneObject[] Buttons = [];
    public ScrollView? horizontalScrollSnap;
    public bool isMagnification = true;

    /// The strip is that of the daily gifts: it begins with today's box, which keeps a picture of its own.
    public bool showsDailyGifts;

    public float BoxSize = 1.15f;

    readonly Sprite?[] boxSprite = new Sprite?[names.Length];
    int today = Nobody;

    /// The enlarged box.
    public SceneObject? focalElement { get; private set; }

    Vector2 raycastPosition => new((int)(World.Screen.Width / 2), (int)(World.Screen.Height / 2));

    protected override void OnEnable()
    {
        var atlas = AtlasManager.Instance.LoadAtlasAtPath(Pictures);
        for (int i = 0; i < names.Length; i++) boxSprite[i] = atlas?.GetSpriteImageRegistrationNotRequired(names[i]);
        today = Nobody;
        if (!showsDailyGifts) return;
        var profile = DataManager.Instance.Gamedata;
        if (profile.DayCount >= profile.DbMaxDayCount) profile.DayCount = 0;
        today = profile.DayCount;
        if (horizontalScrollSnap != null) horizontalScrollSnap.Page = today;
        Focus(Buttons[today]);
        Dress(today, OfToday);
    }

    protected override void OnDisable()
    {
        foreach (var box in Buttons) box.Get<Image>()!.Sprite = null;
        Array.Clear(boxSprite);
        AtlasManager.Instance.RemoveAtlas(Pictures);
        focalElement = null;
    }

    protected override void OnFrame()
    {
        if (!isMagnification) return;
        foreach (var hit in World.Screen.HitsAt(raycastPosition))
        {
            if (Array.IndexOf(Buttons, hit) < 0) continue;
            Focus(hit);
            return;
        }
    }

    void Focus(SceneObject chosen)
    {
        if (chosen == focalElement) return;
        focalElement = chosen;
        for (int i = 0; i < Buttons.Length; i++)
        {
            bool isChosen = Buttons[i] == chosen;
            Tweens.CancelAll(Buttons[i]);
            Tweens.Scale(Buttons[i].Transform, new(isChosen ? BoxSize : 1), Seconds);
            if (i != today) Dress(i, !showsDailyGifts ? Plain : isChosen ? InFocus : Resting);
        }
    }

    void Dress(int box, int picture) => Buttons[box].Get<Image>()!.Sprite = boxSprite[picture];
}

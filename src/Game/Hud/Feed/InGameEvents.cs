namespace Ferrowind;

/// Praises the player for what is special about his kills: one banner after the other.
public sealed partial class InGameEvents : Component
{
    const float PopSeconds = 0.5f, FadeSeconds = 0.5f, PauseSeconds = 0.5f;
    const string Pictures = "UI/", FirstBlood = "First Blood";

    static readonly WorldValue<InGameEvents?> instance = new();

    public CanvasGroup inGamePlayEventImage = null!;
    public Image eventIcon = null!;
    public Text inGamePlayEventText = null!;

    readonly Queue<string> eventList = [];

    bool _eventEnable;

    public static InGameEvents? Instance => instance.Value.Live();

    protected override void OnCreate() => instance.Value ??= this;

    /// The player's streak has grown to this.
    public void EventKillSet(int eventKill)
    {
        if (GamePlayEventSync.BadgeOfStreak(eventKill) is { } badge) Announce(badge);
    }

    public void FirstBloodEventCall() => Announce(FirstBlood);

    /// The name is also that of its picture.
    public void Announce(string feat)
    {
        eventList.Enqueue(feat);
        if (!_eventEnable) Routines.Run(ShowAll(), Life.UntilDestroyed, Object);
    }

    /// What already shows finishes.
    public void ResetAllValues() => eventList.Clear();

    /// So that the first banner doesn't hold up a fight.
    public void PreLoadEventSprites()
    {
        LoadEventSprite(FirstBlood);
        foreach (string badge in GamePlayEventSync.Badges) LoadEventSprite(badge);
    }

    static void LoadEventSprite(string name) => World.Current.Assets.Load<Sprite>(Pictures + name);

    IEnumerator<Wait> ShowAll()
    {
        _eventEnable = true;
        while (eventList.TryDequeue(out string? feat))
        {
            eventIcon.Load(Pictures + feat);
            inGamePlayEventText.Value = feat.ToUpperInvariant();
            var banner = inGamePlayEventImage;
            banner.Transform.LocalScale = Vector3.Zero;
            banner.Alpha = 1;
            banner.Object.Active = true;
            Tweens.Scale(banner.Transform, Vector3.One, PopSeconds).Ease(Ease.ElasticOut);
            yield return Wait.Seconds(PopSeconds);
            Tweens.Alpha(banner, 0, FadeSeconds).Ease(Ease.QuadIn);
            yield return Wait.Seconds(FadeSeconds);
            banner.Object.Active = false;
            yield return Wait.Seconds(PauseSeconds);
        }
        _eventEnable = false;
    }
}

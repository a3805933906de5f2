namespace Ferrowind;

/// The cross-hair: it opens with each shot and while the player walks, and tells when he has hurt or killed somebody.
public sealed class CrosshairController : MonobehaviorBase
{
    const float Rest = 13, Walking = 20, ClosingSpeed = 50, OpeningSpeed = 60, SecondsOfMark = 0.3f, MarkDistance = 12, KillDistance = 16;

    /// At the ear. The body that was hit sounds in the same moment, too.
    const float SoundVolume = 0.5f;

    static readonly Vector2[] sides = [new(0, 1), new(0, -1), new(-1, 0), new(1, 0)];
    static readonly Colour hit = Colour.White, kill = Colour.Parse("#ff4632");

    public PlayerManager player = null!;
    public raycastfire fpsRaycastfire = null!, tpsRaycastfire = null!;

    /// Top, bottom, left, right.
    public RectTransform[] crossHairTransforms = [];

    /// What shows where a shot goes, if no scope does.
    public SceneObject cross = null!;

    /// The four strokes that flash round the middle.
    public RectTransform[] markTransforms = [];

    /// The most that one shot opens it.
    public float randomizerValue = 2;

    bool _isFireOn;
    float distance = Rest, spread, markLeft;

    protected override void OnEnable()
    {
        foreach (var tester in new[] { fpsRaycastfire, tpsRaycastfire })
        {
            tester.fireEvent += OnFire;
            tester.hitEvent += OnHit;
        }
        player.killedEnemy += OnKill;
        ShowMark(default);
    }

    protected override void OnDisable()
    {
        foreach (var tester in new[] { fpsRaycastfire, tpsRaycastfire })
        {
            tester.fireEvent -= OnFire;
            tester.hitEvent -= OnHit;
        }
        player.killedEnemy -= OnKill;
    }

    protected override void OnLateFrame()
    {
        cross.Active = player.fpsCamera.Live()?.scopeCamera is not { IsLookedThrough: true };
        if (_isFireOn) spread += World.Random.Range(0, randomizerValue);
        _isFireOn = false;
        bool isMoving = Input.Axis(Constants.CnHorizontalInputString) != 0 || Input.Axis(Constants.CnVerticalInputString) != 0;
        distance += Math.Clamp((isMoving ? Walking : Rest) - distance, -OpeningSpeed * Time.Delta, OpeningSpeed * Time.Delta);
        for (int i = 0; i < sides.Length; i++) crossHairTransforms[i].Anchored = sides[i] * (distance + spread);
        spread = MathF.Max(0, spread - ClosingSpeed * Time.Delta);

        if (markLeft <= 0) return;
        markLeft -= Time.Delta;
        if (markLeft <= 0) ShowMark(default);
    }

    public void OnFire() => _isFireOn = true;

    void OnHit() => Mark(hit, MarkDistance, Constants.BloodImpact);
    void OnKill() => Mark(kill, KillDistance, Constants.KillSound);

    /// Close to the ear, however far away it was.
    void Mark(Colour colour, float away, string sound)
    {
        AudioManager.Instance.Live()?.PlaySFX(sound, volume: SoundVolume);
        markLeft = SecondsOfMark;
        ShowMark(colour);
        for (int i = 0; i < markTransforms.Length; i++) markTransforms[i].Anchored = new Vector2(i % 2 * 2 - 1, i / 2 * 2 - 1) * away;
    }

    void ShowMark(Colour colour)
    {
        foreach (var stroke in markTransforms) stroke.Object.Get<Image>()!.Colour = colour;
    }
}

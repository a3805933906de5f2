namespace Ferrowind;

/// A burst of light over a reward, which swells with it.
public sealed class FlashAnimation : Component
{
    const string FirstAtlas = "GUI/FlashAnimation", SecondAtlas = "GUI/FlashAnimation1";
    const int Frames = 12, FramesInFirst = 6;
    const float Swollen = 1.2f;

    public RectTransform? obj;
    public Image flashImage = null!;
    public float animationStartTime = 0.5f, scallingOutTime = 0.25f, scallingInTime = 0.3f;

    /// Seconds for each picture.
    public float animationSpeed = 0.075f;
    public bool callOnEnable = true, afterAnimationScaleZero;

    /// Runs once, at the end.
    public Action? afterAnimation;

    readonly List<Sprite?> flashSprite = [];
    Tween? pulse;
    RoutineHandle flashRoutineHandle;

    protected override void OnEnable()
    {
        if (callOnEnable) StartAnimation();
    }

    protected override void OnDisable()
    {
        Routines.Stop(flashRoutineHandle);
        pulse?.Cancel();
        flashImage.Sprite = null;
        flashImage.Object.Active = false;
        if (obj != null) obj.LocalScale = afterAnimationScaleZero ? Vector3.Zero : Vector3.One;
        if (flashSprite.Count == 0) return;
        flashSprite.Clear();
        AtlasManager.Instance.RemoveAtlas(FirstAtlas);
        AtlasManager.Instance.RemoveAtlas(SecondAtlas);
    }

    public void StartAnimation()
    {
        if (obj != null) obj.LocalScale = Vector3.Zero;
        if (flashSprite.Count == 0) LoadFrames();
        Routines.Stop(flashRoutineHandle);
        flashImage.Sprite = flashSprite[0];
        flashRoutineHandle = Routines.Run(Flash());
    }

    void LoadFrames()
    {
        Atlas? first = AtlasManager.Instance.LoadAtlasAtPath(FirstAtlas), second = AtlasManager.Instance.LoadAtlasAtPath(SecondAtlas);
        for (int i = 0; i < Frames; i++) flashSprite.Add((i < FramesInFirst ? first : second)?.GetSpriteImageRegistrationNotRequired("f" + i));
    }

    IEnumerator<Wait> Flash()
    {
        yield return Wait.Seconds(animationStartTime);
        flashImage.Object.Active = true;
        if (obj != null) pulse = Tweens.Scale(obj, new(Swollen), scallingOutTime).OnEnd(() => pulse = Tweens.Scale(obj, Vector3.One, scallingInTime));
        foreach (var frame in flashSprite)
        {
            flashImage.Sprite = frame;
            yield return Wait.Seconds(animationSpeed);
        }
        var after = afterAnimation;
        afterAnimation = null;
        after?.Invoke();
        flashImage.Object.Active = false;
    }
}

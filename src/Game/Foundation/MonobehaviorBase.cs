namespace Ferrowind;

/// Base of the gameplay components: finds the engine's parts of its own object once, so that frame steps never search.
public abstract partial class MonobehaviorBase : Component
{
    [NotCopied] Renderer? _cachedRenderer;
    [NotCopied] Animator? _cachedAnimator;
    [NotCopied] AudioSource? _cachedAudioSource;

    public Transform myTransform => Transform;
    public Renderer? CachedRenderer { get => Cached(ref _cachedRenderer); set => _cachedRenderer = value; }
    public Animator? CachedAnimator { get => Cached(ref _cachedAnimator); set => _cachedAnimator = value; }
    public AudioSource? CachedAudioSource { get => Cached(ref _cachedAudioSource); set => _cachedAudioSource = value; }

    T? Cached<T>(ref T? part) where T : Component => part == null ? part = Object.Get<T>() : part;
}

namespace Ferrowind;

/// The ears of the game: they go where the local player goes, and after his death with whom he watches.
public sealed class AudioListenerInstance : Component
{
    static readonly WorldValue<AudioListenerInstance?> instance = new();

    public Transform? target;

    public static AudioListenerInstance? Instance => instance.Value;

    protected override void OnCreate()
    {
        if (Instance != null) return;
        instance.Value = this;
        Object.KeepAcrossScenes();
        Audio.Listener = Transform;
        Audio.Walls = World.Layers.Mask("Default");
    }

    protected override void OnLateFrame()
    {
        if (target != null) Transform.LocalPosition = target.Position;
    }
}

namespace Ferrowind;

/// On each weapon's model: its parts and moves by name.
public sealed partial class GunData : Component
{
    /// Of the model's file.
    public string path = "";

    [NotCopied] readonly Dictionary<string, Clip?> clips = [];

    public Transform? Part(string name) => Object.GetAllBelow<Transform>(hidden: true).FirstOrDefault(part => part.Object.Name == name);

    public Clip? Clip(string name) => clips.TryGetValue(name, out var clip) ? clip : clips[name] = Assets.Load<Clip>($"{path}/{name}");
}

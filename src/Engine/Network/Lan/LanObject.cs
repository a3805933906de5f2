namespace Ferrowind.Engine.Network;

/// An object that all games of a local match know by the same number.
public sealed class LanObject : Component
{
    [field: NotCopied] public int NetId { get; internal set; }
    [field: NotCopied] public bool IsLocalPlayer { get; internal set; }

    /// Whose player it is; known to the host alone. What stands in a scene belongs to nobody.
    [field: NotCopied] internal LanConnection? Owner { get; set; }
    /// The text of the template that it was made from; empty for what stands in a scene.
    [field: NotCopied] internal string Template { get; set; } = "";
    [field: NotCopied] internal NetworkBehaviour[] Speakers { get; private set; } = [];
    /// The kept values, in order of the components; those of a channel travel together.
    [field: NotCopied] internal KeptPart[] Parts { get; private set; } = [];
    [field: NotCopied] internal KeptValues[] Kept { get; private set; } = [];

    /// All its components that speak are there by now: none is ever added later.
    internal void Join(int id)
    {
        NetId = id;
        Speakers = Array.FindAll(Object.GetAll<NetworkBehaviour>(), speaker => speaker is ILanBehaviour);
        Parts = [.. Speakers.Where(KeptPart.HasValues).Select(speaker => new KeptPart(speaker))];
        Kept = [.. Parts.GroupBy(part => part.Channel).Select(together => new KeptValues(together.Key, [.. together]))];
    }

    internal KeptPart? PartOf(NetworkBehaviour speaker)
    {
        foreach (var part in Parts)
            if (ReferenceEquals(part.Speaker, speaker)) return part;
        return null;
    }

    protected override void OnDestroy() => World.Lan.Forget(this);
}

namespace Ferrowind;

/// A text that tells how far the connection is.
public sealed class Status : Component
{
    string shown = "";

    protected override void OnFrame()
    {
        if (World.Rooms.State == shown) return;
        shown = World.Rooms.State;
        Object.Get<Text>()!.Value = $"Status:{shown}";
    }
}

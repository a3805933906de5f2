namespace Ferrowind;

/// A small line that tells how far the connection to the rooms is, as long as there is something to wait for.
public sealed class Status : Component
{
    string shown = "";

    static bool IsWaiting => World.Current.Rooms is { IsOffline: false, InRoom: false };

    protected override void OnFrame()
    {
        string state = IsWaiting ? World.Rooms.State : "";
        if (state == shown) return;
        shown = state;
        Object.Get<Text>()!.Value = shown == "" ? "" : $"Status: {shown}";
    }
}

namespace Ferrowind.Engine.Network;

/// The second field of every message on the local network. Those from 64 on are the layer's own; the rest is free for the game.
enum FrameKind : ushort
{
    Call = 2,
    Command = 5,
    Event = 7,
    Variables = 8,

    Scene = 64,
    Loaded = 65,
    AddPlayer = 66,
    Ready = 67,
    Spawn = 68,
    Gone = 69,
}

#pragma warning disable
// Signatures for those who build beside this module; each goes when its own file comes.

namespace Ferrowind.Engine.Network;

public abstract class LanBehaviour : Component { public bool IsServer, IsClient, IsLocalPlayer; protected virtual void OnStartLocalPlayer() { } } public abstract class RoomBehaviour : Component { public bool IsMine; }
public sealed class LanLayer { internal LanLayer(World world) { } internal void Receive() { } public bool ServerActive, ClientActive; } public sealed class RoomClient { internal RoomClient(World world) { } internal void Receive() { } public bool Connected, InRoom, IsMaster; }

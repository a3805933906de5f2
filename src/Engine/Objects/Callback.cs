/*
 * ComponentKind looks up "On" plus each name among the component's methods and uses the value as a
 * bit number.
 */
namespace Ferrowind.Engine;

internal enum Callback { Create, Enable, Start, PhysicsStep, Frame, LateFrame, Disable, Destroy, Seen, Unseen }

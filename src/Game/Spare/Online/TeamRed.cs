/*
 * Gives the other side its own type, with RoomTeam's behaviour.
 */
namespace Ferrowind;

public sealed class TeamRed(string name) : RoomTeam(name);

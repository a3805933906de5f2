/*
 * Gives one side its own type; RoomTeam does the work.
 */
namespace Ferrowind;

public sealed class TeamBlue(string name) : RoomTeam(name);

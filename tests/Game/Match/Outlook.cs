namespace Ferrowind.Tests;

/// Room for a run or a shot, wherever in an arena a player has appeared.
static class Outlook
{
    const float Farthest = 100, Step = 15, HalfWidth = 0.8f;

    public static void LookIntoTheOpen(this PlayerManager player) =>
        player.Transform.Angles = new(0, Enumerable.Range(0, 24).Select(step => step * Step).MaxBy(player.RoomTowards), 0);

    /// For his whole width: a ray alone slips past corners that he would rub along.
    static float RoomTowards(this PlayerManager player, float heading)
    {
        var turn = Orientation.FromAngles(new(0, heading, 0));
        var (way, aside) = (Vector3.Transform(Vector3.UnitZ, turn), Vector3.Transform(Vector3.UnitX, turn) * HalfWidth);
        var from = player.Transform.Position + Vector3.UnitY;
        return new[] { from - aside, from, from + aside }.Min(start =>
            World.Current.Physics.CastRay(start, way, Farthest, World.Current.Layers.Mask("Default"), out var hit) ? hit.Distance : Farthest);
    }
}

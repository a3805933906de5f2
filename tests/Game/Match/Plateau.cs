namespace Ferrowind.Tests;

/// A wide floor above all walls and roofs of an arena: nothing stands in anybody's way there.
static class Plateau
{
    const float Height = 100, Width = 400, Thickness = 2;

    /// In each game of a match.
    public static void Build() => new SceneObject("Floor").Add<BoxCollider>(floor =>
        (floor.Centre, floor.Size) = (new(0, Height - Thickness / 2, 0), new(Width, Thickness, Width)));

    /// For a player's feet, so that they don't begin in the floor.
    public static Vector3 At(float x, float z) => new(x, Height + 0.1f, z);
}

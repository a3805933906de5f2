using Ferrowind.Engine.Rendering;
using Ferrowind.Engine.Rendering.Device;

namespace Ferrowind.Tests;

/// The eye stands at the origin and looks along z.
public sealed class SightTests
{
    [Fact]
    public void Surfaces_come_from_near_to_far_without_what_others_hide()
    {
        using var world = Play.Scene(scene => scene.Add("Eye").Add<Camera>());
        var view = new CameraView();
        view.Aim(world.Scenes.First<Camera>()!);
        var sight = new Sight();
        Surface far = Triangles((0, 30, 1), (8, 20, 1)), near = Triangles((0, 10, 4)), glass = Triangles((0, 35, 1));

        List<Surface> solid = [], clear = [];
        // Only after a whole round it is certain that no gap was too narrow.
        for (int i = 0; i < Glance.Round; i++)
        {
            (solid, clear) = ([far, near], [glass]);
            sight.Begin(view, view.ViewProjection, Quality.Standard);
            sight.ChooseSolid(solid);
            sight.Choose(clear);
        }
        Assert.Equal([[0, 1, 2], [3, 4, 5]], solid.Select(surface => sight.CornersOf(surface).ToArray()));
        Assert.Empty(clear);

        // Once the wall has gone it hides nothing, though the last look still found it.
        solid = [far];
        sight.Begin(view, view.ViewProjection, Quality.Standard);
        sight.ChooseSolid(solid);
        Assert.Equal([[0, 1, 2, 3, 4, 5]], solid.Select(surface => sight.CornersOf(surface).ToArray()));
    }

    /// A triangle around a place, as seen by who stands three units above the floor.
    [Theory]
    [InlineData(0, 0, 2, true)]
    [InlineData(0, 0, 4, false)]
    [InlineData(2, 0, 1, true)]  // a wall beside him
    [InlineData(0, -3, 1, false)] // the floor
    [InlineData(0, -1, 1, true)] // the floor below who crawls
    public void Grain_shows_only_on_what_comes_close(float x, float y, float z, bool isGrained)
    {
        using var world = Play.Scene(scene => scene.Add("Eye").Add<Camera>());
        var view = new CameraView();
        view.Aim(world.Scenes.First<Camera>()!);
        Vector3 place = new(x, y, z), along = x != 0 || y != 0 ? Vector3.UnitZ * 20 : Vector3.UnitX, up = y != 0 ? Vector3.UnitX * 20 : Vector3.UnitY;
        Vertex[] corners = [.. new[] { place - along - up, place + up, place + along - up }.Select(at => new Vertex { Position = at })];
        if (Vector3.Dot(Vector3.Cross(corners[1].Position - corners[0].Position, corners[2].Position - corners[0].Position), place) > 0) Array.Reverse(corners);
        List<Surface> surfaces = [new() { Count = 3, IsGrained = true, Material = new(), Sieve = new(corners, [0, 1, 2]) }];

        var sight = new Sight();
        sight.Begin(view, view.ViewProjection, Quality.Standard);
        sight.ChooseSolid(surfaces);

        Assert.Equal(isGrained, Assert.Single(surfaces).IsGrained);
    }

    static Surface Triangles(params (float X, float Z, float Size)[] places)
    {
        Vertex[] corners = [.. places.SelectMany(at => new[] { Corner(at, -1, -1), Corner(at, 0, 1), Corner(at, 1, -1) })];
        return new() { Distance = places[0].Z, Count = corners.Length, Material = new(), Sieve = new(corners, [.. Enumerable.Range(0, corners.Length)]) };
    }

    static Vertex Corner((float X, float Z, float Size) at, float right, float up) =>
        new() { Position = new(at.X + right * at.Size, up * at.Size, at.Z) };
}

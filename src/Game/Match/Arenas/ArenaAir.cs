namespace Ferrowind;

/// Sun, fog, sky and the light on all that moves.
static class ArenaAir
{
    public static void Build(SceneBuilder scene, MapRow map)
    {
        var (air, assets, light) = (World.Current.Atmosphere, World.Current.Assets, map.light);
        (air.Fog, air.FogStart, air.FogEnd) = (light.fogColor, light.fogFrom, light.fogTo);
        air.Sky = assets.Load<Texture>($"textures/{map.FileName}_sky");
        air.Ambient = air.Ground = Colour.White; // the light from all around is baked
        if (assets.Load<Texture>($"textures/{map.FileName}_probe") is { } probe) air.Probe = new(probe, Math.Max(map.size.X, map.size.Y));

        var sun = scene.Add("Sun").Add<Light>(sun => (sun.Kind, sun.Colour, sun.Intensity) = (LightKind.Sun, light.sunColor, light.sunStrength));
        sun.Transform.Angles = new(light.sunAngles.X, light.sunAngles.Y, 0);
    }
}

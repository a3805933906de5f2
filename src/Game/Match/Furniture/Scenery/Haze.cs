namespace Ferrowind;

/// The air below a lamp, in which its light can be seen.
static class Haze
{
    public static void Fill(SceneObject lamp, LightbeamSettings cone, Colour light)
    {
        var haze = ShotEffects.Glowing(light);
        haze.Texture = World.Current.Assets.Load<Texture>("effects/beam");
        lamp.Add<Lightbeam>(beam => (beam.Settings, beam.DefaultMaterial) = (cone, haze)).GenerateBeam();
    }
}

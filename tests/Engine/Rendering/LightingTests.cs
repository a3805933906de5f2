using Ferrowind.Engine.Rendering;
using Ferrowind.Engine.Rendering.Device;

namespace Ferrowind.Tests;

public sealed class LightingTests
{
    const int Lamps = 40, Most = 4;
    const float Apart = 4, Step = 0.1f, Jump = 0.15f;

    /// Of a long row of lamps only few count, and those change as one walks along it.
    [Fact]
    public void No_lamp_goes_on_or_off_at_once_as_one_walks()
    {
        using var world = Play.Scene(scene =>
        {
            scene.Add("Eye").Add<Camera>();
            for (int i = 0; i < Lamps; i++) scene.Add("Lamp").Add<Light>().Transform.Position = new(2, 3, i * Apart);
        });
        var (eye, view, lighting) = (world.Scenes.First<Camera>()!, new CameraView(), new Lighting());
        eye.Transform.LookAt(new(1, 0, 1000));
        float[] before = new float[Lamps], now = new float[Lamps];
        var lit = new HashSet<int>();
        for (float way = 0; way < Lamps * Apart / 2; way += Step)
        {
            eye.Transform.Position = new(0, 0, way);
            view.Aim(eye);
            lighting.Gather(world, view, Most);
            Array.Clear(now);
            for (int i = 0; i < lighting.LampPlaces.Length; i++) now[(int)MathF.Round(lighting.LampPlaces[i].Z / Apart)] = lighting.LampLights[i].X;
            for (int i = 0; i < Lamps; i++)
            {
                if (now[i] == 1) lit.Add(i);
                bool isBehind = i * Apart + 10 < way; // where its light falls beside the picture
                if (way > 0 && !isBehind) Assert.InRange(now[i] - before[i], -Jump, Jump);
            }
            (before, now) = (now, before);
        }
        Assert.True(lit.Count >= Lamps / 2, "Each lamp that one comes by gives all its light");
    }
}

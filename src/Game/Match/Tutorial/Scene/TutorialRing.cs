using static Ferrowind.Skin;

namespace Ferrowind;

/// A ring of light on the ground, and arrows that lead to it. Who enters it takes the next step.
static class TutorialRing
{
    const float Reach = 2.2f, Height = 5, UnitsOfPoint = 0.0125f, AboveGround = 0.08f, ArrowSize = 1.1f, Gap = 1.25f;
    const int Arrows = 4;

    /// Seen over cover and from afar.
    static readonly ParticleLook light = GiftCrates.glints with
    {
        Rate = 16, Life = new(1.4f, 2.6f), Speed = new(1.4f, 2.6f), Spread = 3, Size = new(0.1f, 0.24f), Area = new(Reach, 0.2f, Reach),
    };

    public static SceneObject Build(SceneBuilder scene, int step, Vector3 at, Vector3 from)
    {
        var ring = scene.Add($"circle{step}");
        (ring.Transform.Position, ring.Active) = (at, false);
        var zone = new SceneObject("Zone", ring.Transform) { Layer = World.Current.Layers.Number(Constants.GateTriggerLayer) };
        zone.Add<BoxCollider>(space => (space.Centre, space.Size, space.IsTrigger) = (new(0, Height / 2, 0), new(2 * Reach, Height, 2 * Reach), true));
        zone.Add<TutorialColliders>(enter => enter.numbers = step);
        Painted(ring.Transform, MathF.Atan2(at.X - from.X, at.Z - from.Z) * 180 / MathF.PI);
        var rising = new SceneObject("Light", ring.Transform);
        rising.Transform.LocalAngles = new(-90, 0, 0);
        rising.Add<ParticleSystem>(particles => particles.Look = light);
        return ring;
    }

    static void Painted(Transform ring, float heading)
    {
        var paint = SceneObject.Element("Paint", ring);
        paint.Add<Canvas>(canvas => canvas.InWorld = true);
        var ground = (RectTransform)paint.Transform;
        (ground.SizeDelta, ground.LocalScale) = (new(2 * Reach / UnitsOfPoint), new(UnitsOfPoint));
        (ground.LocalPosition, ground.LocalAngles) = (new(0, AboveGround, 0), new(90, heading, 0));
        Halo(ground, ground.SizeDelta.X * 1.2f, Amber.WithAlpha(0.6f));
        Sign(ground, "ring", ground.SizeDelta.X, colour: Amber);
        Sign(ground, "arcs", ground.SizeDelta.X * 0.8f, colour: Paper).Object.Add<Turns>(turns => turns.degreesPerSecond = 40);
        paint.Add<TutorialGroundAnimation>(way => way.images =
            [.. Enumerable.Range(0, Arrows)
                .Select(number =>
                    Sign(ground, "hitArrow", ArrowSize / UnitsOfPoint, new(0, -(Reach + (Arrows - number) * Gap) / UnitsOfPoint), colour: Paper))]);
    }
}

namespace Ferrowind;

/// Who sees himself from above can't see how he tilts. So his aim finds the height of whom he faces, or else of a thing in its way that can be hurt.
public sealed class AimHeight(PlayerManager player)
{
    const int FramesBetweenLooks = 4;
    const float Steepest = 60, Step = 3;

    readonly int mask = LayerHolder.RayMask("hitTest"), bodies = World.Current.Layers.Number(Constants.BodyLayer);
    int count;
    float towardsThing;

    /// In degrees; down is positive.
    public float Tilt()
    {
        if (player.AimingCamera is not { Transform.Position: var eyes }) return 0;
        var ahead = player.Transform.Forward;
        if (player.sight.FindFaced(eyes, ahead) is { } enemy) return Towards(enemy.raycastTarget!.Position - eyes, ahead);
        if (count++ % FramesBetweenLooks == 0) towardsThing = LookForThings(eyes, ahead);
        return towardsThing;
    }

    static float Towards(Vector3 way, Vector3 ahead) => MathF.Atan2(-way.Y, Vector3.Dot(way, ahead)) * 180 / MathF.PI;

    /// The first one below the level of the eyes, in its middle.
    float LookForThings(Vector3 from, Vector3 ahead)
    {
        var (found, highest) = (default(SceneObject), 0f);
        for (float tilt = 0; tilt <= Steepest; tilt += Step)
        {
            var (down, along) = MathF.SinCos(tilt * MathF.PI / 180);
            World.Current.Physics.CastRay(from, ahead * along - Vector3.UnitY * down, LaserBeam.ExtraRange, mask, out var hit);
            var met = hit.Object?.Root;
            if (found != null && met != found) return (highest + tilt - Step) / 2;
            if (found == null && hit.Object is { } thing && CanBeHurt(thing)) (found, highest) = (met, tilt);
        }
        return highest;
    }

    bool CanBeHurt(SceneObject thing) => thing.Layer == bodies || thing.Tag == Constants.explosionTag || thing.Get<BreaksForAll>() != null;
}

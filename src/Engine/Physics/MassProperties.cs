using Jitter2.LinearMath;

namespace Ferrowind.Engine.Physics;

/// Where the weight of a body lies, and how hard each of its kilograms is to turn.
internal readonly record struct MassProperties(Vector3 Centre, JSymmetricMatrix Inertia)
{
    /// Small or thin things would spin wildly.
    const float LeastInertia = 0.005f;

    /// Of solids that share the weight by their volumes.
    public static MassProperties Of(List<Solid> solids)
    {
        float volume = 0;
        var centre = Vector3.Zero;
        foreach (var solid in solids)
        {
            volume += solid.Volume;
            centre += solid.Position * solid.Volume;
        }
        if (volume <= 0) return new(default, JSymmetricMatrix.Identity);

        centre /= volume;
        var inertia = JSymmetricMatrix.CreateScale(LeastInertia, LeastInertia, LeastInertia);
        foreach (var solid in solids)
        {
            JVector off = solid.Position - centre, own = solid.Inertia;
            float far = off.LengthSquared();
            var here = JSymmetricMatrix.Transform(JSymmetricMatrix.CreateScale(own), JMatrix.CreateFromQuaternion(solid.Rotation))
                + JSymmetricMatrix.CreateScale(far, far, far) - JSymmetricMatrix.Outer(off);
            inertia += here * (solid.Volume / volume);
        }
        return new(centre, inertia);
    }
}

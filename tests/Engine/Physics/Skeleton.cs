/*
 * Builds a soldier of bones for the ragdoll tests from a table of places, radii and masses. Build
 * walks the table in order and gives each bone a capsule, a kinematic body and, if another bone is
 * above it, a joint to that one. Along finds the bone's rotation and Limit how far its joint may
 * go. The colliders start switched off, so a test has to switch them on and free the bodies to get
 * a ragdoll.
 */
using Ferrowind.Engine.Physics;

namespace Ferrowind.Tests.Physics;

/// A soldier's bones with the bodies of a ragdoll, as a model would bring them: y runs along each bone.
static class Skeleton
{
    /// <summary>
    /// The table's numbers count double in the world. The root's scale gives 1.8 of that and this
    /// factor the rest: 0.34 becomes 0.378 locally and 0.68 in the world.
    /// </summary>
    const float Metre = 2 / 1.8f; // below a root of scale 1.8

    /// <summary>
    /// A bone must come after the one it hangs from, since Build looks that one up among those
    /// already made. Limit goes by how the names begin, so a new name may need a case there.
    /// </summary>
    static readonly (string Name, string? Above, Vector3 From, Vector3 To, float Radius, float Mass)[] Bones =
    [
        ("hips", null, new(0, 0.78f, 0), new(0, 0.9f, 0), 0.15f, 12),
        ("spine", "hips", new(0, 0.9f, 0), new(0, 1.04f, 0), 0.14f, 10),
        ("chest", "spine", new(0, 1.04f, 0), new(0, 1.28f, 0), 0.16f, 14),
        ("head", "chest", new(0, 1.36f, 0), new(0, 1.7f, 0), 0.17f, 5),
        ("arm_R", "chest", new(0.2f, 1.25f, 0), new(0.37f, 1.05f, 0), 0.07f, 2.5f),
        ("forearm_R", "arm_R", new(0.37f, 1.05f, 0), new(0.6f, 0.75f, 0), 0.06f, 2),
        ("arm_L", "chest", new(-0.2f, 1.25f, 0), new(-0.37f, 1.05f, 0), 0.07f, 2.5f),
        ("forearm_L", "arm_L", new(-0.37f, 1.05f, 0), new(-0.6f, 0.75f, 0), 0.06f, 2),
        ("thigh_R", "hips", new(0.12f, 0.77f, 0), new(0.13f, 0.43f, 0.01f), 0.1f, 8),
        ("shin_R", "thigh_R", new(0.13f, 0.43f, 0.01f), new(0.14f, 0.05f, 0), 0.08f, 4.5f),
        ("thigh_L", "hips", new(-0.12f, 0.77f, 0), new(-0.13f, 0.43f, 0.01f), 0.1f, 8),
        ("shin_L", "thigh_L", new(-0.13f, 0.43f, 0.01f), new(-0.14f, 0.05f, 0), 0.08f, 4.5f),
    ];

    public static SceneObject Build(Yard yard, string name, Vector3 at) => yard.Thing(name, at, root =>
    {
        root.Transform.LocalScale = new(1.8f);
        var made = new Dictionary<string, RigidBody>();
        foreach (var bone in Bones)
        {
            var o = new SceneObject(bone.Name, bone.Above == null ? root.Transform : made[bone.Above].Transform);
            // Place and rotation are set in world terms once the parent is known, so the turn of
            // the bones above does not shift this one.
            o.Transform.Position = at + bone.From * 2;
            o.Transform.Rotation = Along(bone.To - bone.From);
            float length = Vector3.Distance(bone.From, bone.To) * Metre, radius = bone.Radius * Metre;
            // The height takes in the round ends and so must not be less than two radii: the hips
            // are 0.133 long with a radius of 0.167 and get a height of 0.333.
            o.Add<CapsuleCollider>(c => (c.Centre, c.Height, c.Radius, c.Enabled) = (new(0, length / 2, 0), MathF.Max(length, 2 * radius), radius, false));
            made[bone.Name] = o.Add<RigidBody>(b => (b.Mass, b.Kinematic) = (bone.Mass, true));
            if (bone.Above != null) o.Add<Joint>(j => Limit(j, bone.Name, made[bone.Above]));
        }
    });

    static void Limit(Joint joint, string bone, RigidBody above)
    {
        joint.To = above;
        // Forearms and shins are hinges about one axis, the rest get a cone and a twist. Spine and
        // chest match no prefix and take the last case, 25 and 15.
        if (bone.StartsWith("forearm", StringComparison.Ordinal)) (joint.Axis, joint.Least, joint.Most) = (Vector3.UnitX, -5, 130);
        else if (bone.StartsWith("shin", StringComparison.Ordinal)) (joint.Axis, joint.Least, joint.Most) = (Vector3.UnitX, -5, 130);
        else (joint.Cone, joint.Twist) = bone[..3] switch { "arm" => (80, 45), "thi" => (60, 25), "hea" => (35, 40), _ => (25, 15) };
    }

    static Quaternion Along(Vector3 bone)
    {
        var way = Vector3.Normalize(bone);
        var axis = Vector3.Cross(Vector3.UnitY, way);
        // For a bone along y the cross product is nearly zero and cannot be normalised, so both
        // ways are answered directly: no turn for up, half a turn for down.
        if (axis.LengthSquared() < 1e-6f) return way.Y > 0 ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI);
        // The dot product of y and way is just way.Y, so its arc cosine is the angle. A bone along
        // x gets 90 degrees about -z.
        return Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Acos(way.Y));
    }
}

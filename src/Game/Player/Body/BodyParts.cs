namespace Ferrowind;

/// Gives a soldier's bones what can be hit, and what falls when he dies.
public static class BodyParts
{
    const float KneeOrElbow = 135, Stiff = 25, Loose = 65, Twist = 25;

    sealed class Characters
    {
        public HitBoxes hitBoxes = new();
    }

    sealed class HitBoxes
    {
        public List<HitBoxRow> boxes = [];
    }

    /// The body must stand in its rest pose. The hit boxes and the falling parts come in the table's order.
    public static (List<Collider> HitBoxes, List<Collider> Ragdoll, List<RigidBody> Bodies) Add(SceneObject soldier, float metre)
    {
        var rows = soldier.World.Assets.Load<Characters>("data/characters")?.hitBoxes.boxes ?? [];
        var bones = soldier.GetAllBelow<Transform>(hidden: true).GroupBy(t => t.Object.Name).ToDictionary(g => g.Key, g => g.First());
        var (hitBoxes, ragdoll, bodies) = (new List<Collider>(), new List<Collider>(), new List<RigidBody>());
        foreach (var row in rows)
            foreach (var side in new[] { "", "_L", "_R" })
            {
                if (!bones.TryGetValue(row.bone + side, out var bone)) continue;
                if (row.tag != "") bone.Object.Tag = row.tag;
                hitBoxes.Add(Shape(bone.Object, row, metre, collider => collider.QueryOnly = true));
                if (row.mass == 0) continue;
                ragdoll.Add(Shape(bone.Object, row.Rounded(), metre, collider => collider.Enabled = false));
                bodies.Add(bone.Object.Add<RigidBody>(body => (body.Mass, body.Kinematic) = (row.mass, true)));
            }
        foreach (var body in bodies) Join(body, soldier.Transform);
        return (hitBoxes, ragdoll, bodies);
    }

    static Collider Shape(SceneObject bone, HitBoxRow row, float metre, Action<Collider> set)
    {
        if (row.radius == 0) return bone.Add<BoxCollider>(box => { (box.Centre, box.Size) = (row.at * metre, row.box * metre); set(box); });
        if (row.height == 0) return bone.Add<SphereCollider>(ball => { (ball.Centre, ball.Radius) = (row.at * metre, row.radius * metre); set(ball); });
        return bone.Add<CapsuleCollider>(c => { (c.Centre, c.Radius, c.Height) = (row.at * metre, row.radius * metre, row.height * metre); set(c); });
    }

    static void Join(RigidBody body, Transform soldier)
    {
        var bone = body.Transform;
        if (bone.Parent?.Object.GetAbove<RigidBody>() is not { } above) return;
        var name = bone.Object.Name.Split('_')[0];
        body.Object.Add<Joint>(joint =>
        {
            joint.To = above;
            (joint.Cone, joint.Twist) = (name is "arm" or "thigh" ? Loose : Stiff, Twist);
            // Elbows bend forwards, knees backwards, and neither the other way.
            if (name is not ("forearm" or "shin")) return;
            var bend = Vector3.Cross(bone.Up, name == "forearm" ? soldier.Forward : -soldier.Forward);
            (joint.Axis, joint.Least, joint.Most) = (Vector3.Normalize(bone.DirectionToLocal(bend)), 0, KneeOrElbow);
        });
    }
}

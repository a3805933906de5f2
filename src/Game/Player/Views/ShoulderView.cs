namespace Ferrowind;

/// Where a player's eye hangs behind him. Walls push it forward until it looks past his shoulder, and over to the side that has more room.
sealed class ShoulderView
{
    const float Beside = 0.9f, Above = -0.15f, ReturnSpeed = 5, ChangeSpeed = 7, ClearlyBetter = 0.4f, SecondsOnOneSide = 0.8f, AllOpen = 1.98f;
    const int Right = 1;

    float side = Right, sideways = 1, back = 1, secondsHere;
    int shoulder = Right;

    /// The rig hangs behind the right shoulder, and goes through walls.
    public Vector3 Place(Transform rig, Vector3 eyes, int mask, float seconds)
    {
        Choose(rig, eyes, mask, seconds);
        side += Math.Clamp(shoulder - side, -ChangeSpeed * seconds, ChangeSpeed * seconds);
        float aside = OpenWay.Share(eyes, Aside(rig, side), mask);
        sideways = Ease(sideways, aside, seconds);
        var (near, way) = Line(rig, eyes, side, sideways);
        back = Ease(back, Back(eyes, near, way, mask), seconds);
        return near + way * back;
    }

    /// The right one, unless the left has clearly more room.
    void Choose(Transform rig, Vector3 eyes, int mask, float seconds)
    {
        secondsHere += seconds;
        if (secondsHere < SecondsOnOneSide) return;
        float here = Room(rig, eyes, shoulder, mask);
        if (shoulder == Right && here > AllOpen) return;
        float there = Room(rig, eyes, -shoulder, mask);
        if (there < (shoulder == Right ? here + ClearlyBetter : AllOpen)) return;
        (shoulder, secondsHere) = (-shoulder, 0);
    }

    static float Room(Transform rig, Vector3 eyes, float side, int mask)
    {
        float aside = OpenWay.Share(eyes, Aside(rig, side), mask);
        var (near, way) = Line(rig, eyes, side, aside);
        return aside + Back(eyes, near, way, mask);
    }

    /// A corner may stand between the eye and the player's head, though not on the way past his shoulder.
    static float Back(Vector3 eyes, Vector3 near, Vector3 way, int mask)
    {
        float share = OpenWay.Share(near, way, mask);
        return share * OpenWay.Share(eyes, near + way * share - eyes, mask);
    }

    static Vector3 Aside(Transform rig, float side) => rig.Right * (Beside * side) + Vector3.UnitY * Above;

    /// From beside the shoulder to the rig, or to its mirror image.
    static (Vector3 Near, Vector3 Way) Line(Transform rig, Vector3 eyes, float side, float sideways)
    {
        var near = eyes + Aside(rig, side) * sideways;
        float usual = Vector3.Dot(rig.Position - eyes, rig.Right);
        var far = rig.Position + rig.Right * (usual * (side * sideways - 1));
        return (near, far - near);
    }

    /// At once out of a wall, gently back.
    static float Ease(float share, float open, float seconds) => open < share ? open : FastImplementations.Lerp(share, open, seconds * ReturnSpeed);
}

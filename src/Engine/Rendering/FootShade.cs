using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// The soft shade on the ground below a standing body. The sun's shadows aren't enough: out of the sun people would seem to float.
internal static class FootShade
{
    const float LeastHeight = 2.5f, Reach = 30, WidthOfHeight = 0.62f, Darkness = 0.6f, HighestJump = 3, Above = 0.03f;
    const int MostOwnParts = 4;

    public static void Add(SkinnedMeshRenderer body, CameraView view, Texture? spot, QuadBatch batch)
    {
        var box = body.Box;
        if (spot == null || box.Size.Y < LeastHeight || box.Distance(view.Eye) > Reach || !FindGround(body, Middle(body), out var hit)) return;
        float high = MathF.Max(0, box.Min.Y - hit.Point.Y) / HighestJump;
        if (high >= 1) return;

        var side = Vector3.Cross(hit.Normal, Vector3.UnitZ);
        if (side.LengthSquared() < 1e-3f) return;
        side = Vector3.Normalize(side) * (box.Size.Y * WidthOfHeight / 2);
        var ahead = Vector3.Cross(side, hit.Normal);
        var middle = hit.Point + hit.Normal * Above;
        uint shade = QuadCorner.Pack(Colour.Black.WithAlpha(Darkness * (1 - high)));
        batch.Add(spot,
            new(middle - side + ahead, new(0, 0), shade), new(middle + side + ahead, new(1, 0), shade),
            new(middle + side - ahead, new(1, 1), shade), new(middle - side - ahead, new(0, 1), shade));
    }

    /// Below the hips: what the hands hold reaches far to one side.
    static Vector3 Middle(SkinnedMeshRenderer body) => (body.RootBone ?? body.Transform).Position with { Y = body.Box.Centre.Y };

    /// Straight down, past the body's own parts.
    static bool FindGround(SkinnedMeshRenderer body, Vector3 from, out Physics.Hit hit)
    {
        var root = body.Object.Root;
        for (int i = 0; i < MostOwnParts; i++)
        {
            if (!body.World.Physics.CastRay(from, -Vector3.UnitY, body.Box.Size.Y + HighestJump, ~0, out hit)) return false;
            if (!ReferenceEquals(hit.Object?.Root, root)) return true;
            from = hit.Point - Vector3.UnitY * Above;
        }
        hit = default;
        return false;
    }
}

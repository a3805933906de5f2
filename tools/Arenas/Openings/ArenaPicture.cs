using Ferrowind.Engine.Physics;

namespace Ferrowind.Tools;

/// All that is drawn of an arena without a match, for looks from any place that is high enough to see the land outside, or from the others.
sealed class ArenaPicture
{
    const float Far = 900, Hair = 0.002f, InnerSide = -2, OuterSide = 8, LowestTop = 5, Ground = -3, Behind = 0.05f;
    static readonly float Level = -MathF.Sin(float.DegreesToRadians(5));

    readonly TriangleTree fronts, backs;
    readonly Vector2 half;

    public ArenaPicture(ArenaSurvey survey, bool showsLand)
    {
        using var _ = survey.World.Enter();
        half = new Vector2(survey.Map.size.X, survey.Map.size.Y) / 2;
        List<Vector3> front = [], back = [];
        foreach (var batch in survey.World.Stage.Sceneries.Single().Batches)
            if (showsLand || !batch.IsLand) Add(batch.Triangles, i => batch.Vertices[i].Position, batch.Material);
        foreach (var renderer in survey.World.Objects.All<MeshRenderer>())
        {
            if (renderer.Merged || renderer.Mesh is not { } mesh) continue;
            Vector3[] places = [.. mesh.Vertices.Select(place => Vector3.Transform(place, renderer.Transform.WorldMatrix))];
            for (int part = 0; part < mesh.Parts.Length && part < renderer.SharedMaterials.Length; part++)
                Add(mesh.Parts[part], i => places[i], renderer.SharedMaterials[part]);
        }
        (fronts, backs) = (new([.. front]), new([.. back]));

        void Add(IReadOnlyList<int> triangles, Func<int, Vector3> place, Material material)
        {
            for (int i = 0; i < triangles.Count; i += 3)
            {
                Vector3 a = place(triangles[i]), b = place(triangles[i + 1]), c = place(triangles[i + 2]);
                front.AddRange(a, b, c);
                (material.TwoSided ? front : back).AddRange(a, c, b);
            }
        }
    }

    /// Null when all is well in this direction.
    public Look? Try(Vector3 eye, Vector3 way)
    {
        bool isMet = fronts.Ray(eye, way, Far, out float distance, out _);
        if (backs.Ray(eye, way, distance, out float behind, out _) && behind > Behind && behind < distance - Behind)
            return new(Blemish.FromBehind, eye, way, eye + way * behind);
        var wall = eye + way * ToBorder(eye, way, InnerSide);
        if (!isMet && way.Y < Level && IsOpen(eye, way)) return new(Blemish.Nothing, eye, way, wall.Y > 0 ? wall : eye + way * (eye.Y / -way.Y));
        return wall.Y is > Ground and < LowestTop && distance > ToBorder(eye, way, OuterSide) ? new(Blemish.PastTheWall, eye, way, wall) : null;
    }

    float ToBorder(Vector3 eye, Vector3 way, float side) => MathF.Min(Until(half.X + side, eye.X, way.X), Until(half.Y + side, eye.Z, way.Z));

    /// Between two triangles that share an edge a ray may slip through.
    bool IsOpen(Vector3 eye, Vector3 way)
    {
        var side = Vector3.Normalize(Vector3.Cross(way, Vector3.UnitY)) * Hair;
        return !fronts.Ray(eye, Vector3.Normalize(way + side), Far, out _, out _) && !fronts.Ray(eye, Vector3.Normalize(way - side), Far, out _, out _);
    }

    static float Until(float half, float place, float way) => way == 0 ? float.MaxValue : MathF.Max((way > 0 ? half - place : -half - place) / way, 0);
}

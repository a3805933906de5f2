using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tools;

/// How many triangles of an arena are drawn from all its places, in many directions.
public sealed class TriangleReport
{
    const int Directions = 12;
    const float FieldOfView = 70;

    readonly ArenaSurvey survey;
    readonly Scenery scenery;
    readonly int[] full;
    int[]? coarse;

    public TriangleReport(ArenaSurvey survey)
    {
        this.survey = survey;
        scenery = survey.Arena.Root.Get<Scenery>()!;
        full = [.. scenery.Batches.Select(batch => batch.Triangles.Count / 3)];
    }

    public int Total => full.Sum();

    int[] Coarse => coarse ??= [.. scenery.Batches.AsParallel().AsOrdered().Select(batch => CoarseMesh.Of(batch).Parts.Sum(part => part.Length) / 3)];

    /// The most that any view needs, and from where.
    public (int Triangles, Vector3 Place, float Yaw) Worst(bool isCoarse)
    {
        using var _ = survey.World.Enter();
        var camera = new SceneObject("Eye").Add<Camera>(c => c.FieldOfView = FieldOfView);
        var view = new CameraView();
        (int, Vector3, float) worst = default;
        foreach (var place in survey.Places())
        {
            for (int i = 0; i < Directions; i++)
            {
                camera.Transform.Position = place + new Vector3(0, ArenaSurvey.Eye, 0);
                camera.Transform.Angles = new(0, i * 360f / Directions, 0);
                view.Aim(camera);
                int drawn = Drawn(view, isCoarse ? Quality.Standard : Quality.Full);
                if (drawn > worst.Item1) worst = (drawn, place, i * 360f / Directions);
            }
        }
        camera.Object.Destroy();
        return worst;
    }

    int Drawn(CameraView view, Quality quality)
    {
        var seen = scenery.SeenFrom(view.Eye);
        int sum = 0;
        for (int i = 0; i < full.Length; i++)
        {
            var batch = scenery.Batches[i];
            if (!seen.IsEmpty && (seen[i / 8] >> i % 8 & 1) == 0 || !view.Sees(batch.Layer, batch.Box)) continue;
            sum += batch.Box.Distance(view.Eye) > quality.FullSceneryWithin ? Coarse[i] : full[i];
        }
        return sum;
    }
}

using Ferrowind.Engine.Navigation;
using Ferrowind.Engine.Physics;

namespace Ferrowind.Tools;

/// Walks from one place of an arena to another, for ever, as tall and wide as a soldier, and remembers where that failed.
public sealed class Wanderer : Component
{
    const float Arrived = 2.5f, Patience = 5, Outside = 6;
    const int Tries = 20;

    ArenaSurvey survey = null!;
    List<Vector3> places = null!;
    NavigationAgent agent = null!;
    readonly List<Vector3> way = [];
    Vector3 checkpoint;
    float sinceCheckpoint;

    public float Walked { get; private set; }
    public List<string> Troubles { get; } = [];

    public static Wanderer Build(ArenaSurvey survey, List<Vector3> places, Vector3 start) => SceneObject.Build(() =>
    {
        var body = new SceneObject("Wanderer") { Tag = Constants.PlayerTag, Layer = survey.World.Layers.Number("Body") };
        body.Transform.Position = start;
        body.Add<CharacterMover>(m => (m.Height, m.Radius, m.Centre, m.StepHeight) = (3.6f, 0.63f, new(0, 1.8f, 0), 0.54f));
        var agent = body.Add<NavigationAgent>(a => (a.Speed, a.Acceleration, a.TurnsObject) = (8, 30, true));
        return body.Add<Wanderer>(w => (w.survey, w.places, w.agent, w.checkpoint) = (survey, places, agent, start));
    });

    protected override void OnStart() => Go();

    protected override void OnFrame()
    {
        var place = Transform.Position;
        var half = survey.Map.size / 2;
        if (MathF.Abs(place.X) > half.X + Outside || MathF.Abs(place.Z) > half.Y + Outside || place.Y < -Outside) Complain("fell out");
        else if (Vector3.Distance(place, agent.Destination) < Arrived) Go();
        else if (Vector3.Distance(place, checkpoint) > Arrived)
        {
            Walked += Vector3.Distance(place, checkpoint);
            (checkpoint, sinceCheckpoint) = (place, 0);
        }
        else if ((sinceCheckpoint += Time.Delta) > Patience) Complain("stuck");
    }

    void Go()
    {
        for (int i = 0; i < Tries; i++)
        {
            agent.Destination = places[World.Random.Range(0, places.Count)];
            if (World.Navigation.Path(Transform.Position, agent.Destination, way)) break;
        }
        (checkpoint, sinceCheckpoint) = (Transform.Position, 0);
    }

    void Complain(string what)
    {
        Troubles.Add($"{what} at {SightReport.Metres(Transform.Position)} on the way to {SightReport.Metres(agent.Destination)}");
        Transform.Position = places[World.Random.Range(0, places.Count)];
        Go();
    }
}

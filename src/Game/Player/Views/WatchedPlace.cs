namespace Ferrowind;

/// Where somebody is whom the dead watch. The keys with which they walked turn it, and their view with it.
public sealed class WatchedPlace : Component
{
    const float TurningSpeed = 4;

    public Transform? watched;

    public static WatchedPlace Build() => SceneObject.Build(() =>
    {
        var place = new SceneObject("WatchedPlace");
        new SceneObject("Orbit", place.Transform).Add<Orbit_Camera>(orbit => orbit.xSpeed = TurningSpeed);
        return place.Add<WatchedPlace>();
    });

    public void Watch(Transform player)
    {
        watched = player;
        (Transform.Position, Transform.Angles) = (player.Position, new(0, player.Angles.Y, 0));
        Object.GetBelow<Orbit_Camera>()?.ResetAllValues();
    }

    protected override void OnFrame()
    {
        if (watched.Live() is { } player) Transform.Position = player.Position;
    }
}

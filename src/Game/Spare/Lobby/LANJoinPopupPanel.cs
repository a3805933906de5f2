namespace Ferrowind;

/// Those who ask to be let into a local game.
public sealed class LANJoinPopupPanel : Component
{
    const float HalfSize = 0.5f, Seconds = 0.2f;

    public readonly List<SceneObject> currentRequestList = [];

    protected override void OnDisable()
    {
        foreach (var request in currentRequestList) request.Destroy();
        currentRequestList.Clear();
    }

    public void OnBakeButtonPressed() =>
        Tweens.Scale(Transform[0], new(HalfSize), Seconds).Ease(Ease.CubicInOut).OnEnd(() => Object.Active = false);
}

namespace Ferrowind;

/// Lets rockets fall on the yard as long as the camera flies over it.
public sealed class RocketFall : Component
{
    public float secondsBetween = 1.1f;

    /// Where they begin to fall.
    public Vector3[] places = [];

    protected override void OnStart() => RunHere(Fall());

    IEnumerator<Wait> Fall()
    {
        foreach (var place in places)
        {
            yield return Wait.Seconds(secondsBetween);
            Pools[Constants.BulletPoolName].Spawn(Assets.Load<SceneObject>(TutorialRocket.Template)!, place, Quaternion.Identity);
        }
    }
}

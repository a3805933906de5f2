namespace Ferrowind;

public abstract partial class Firearm
{
    /// A case for each round that has been fired, all at once. A body's gun has no place for them: they fall out of the hand.
    protected IEnumerator<Wait> EjectSpent(string shape, float waitTime)
    {
        if (!HasAuthorityToUse) yield break;
        yield return Wait.Seconds(waitTime);
        var place = shellPos ?? Transform;
        for (int i = currentammo; i < properties.ClipSize; i++) ShotEffects.ThrowCase(shape, properties.InWorld(place.Position), place.Rotation);
    }
}

/*
 * Hands a backing field by reference to Cached for each property, keeping the lookup there.
 */
namespace Ferrowind;

public abstract partial class MonobehaviorBase
{
    [NotCopied] RectTransform? _myRectTransform;
    [NotCopied] RigidBody? _cachedRigidbody;

    public RectTransform? myRectTransform => Cached(ref _myRectTransform);
    public RigidBody? myRigidbody => Cached(ref _cachedRigidbody);
}

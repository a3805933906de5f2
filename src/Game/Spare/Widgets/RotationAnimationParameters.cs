/*
 * Describes one turn for UIAnimation; here the destination precedes the current value.
 */
namespace Ferrowind;

public sealed record RotationAnimationParameters(SceneObject uiElement, Ease rotationTweenType, Vector3 destinationRotation, Vector3 currentRotation,
    float rotationAnimationTime, float rAnimationStartDelay = 0);

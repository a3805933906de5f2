/*
 * Describes one move for UIAnimation; ResetObjects puts the element back at currentPosition.
 */
namespace Ferrowind;

public sealed record PositionAnimationParameters(SceneObject uiElement, Ease positionTweenType, Vector3 currentPosition, Vector3 destinationPosition,
    float positionAnimationTime, float pAnimationStartDelay = 0);

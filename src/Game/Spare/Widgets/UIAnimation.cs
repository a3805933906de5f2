/*
 * Starts a tween for each listed move and turn on enabling; on disabling it cancels them and puts
 * the elements back. All tweens are set up at once, so only the delays in the entries make one
 * follow another.
 */
namespace Ferrowind;

/// Lets elements move and turn into their places, one after the other.
public sealed class UIAnimation : Component
{
    public List<PositionAnimationParameters> positionParameters = [];
    public List<RotationAnimationParameters> rotationParameters = [];

    protected override void OnEnable() => StartAnimations();
    protected override void OnDisable() => ResetObjects();

    public void StartAnimations()
    {
        // An element stays hidden until its own delay is over, as the move shows it only on
        // starting.
        foreach (var move in positionParameters)
            Tweens.MoveLocal(move.uiElement.Transform, move.destinationPosition, move.positionAnimationTime).Ease(move.positionTweenType)
                .Delay(move.pAnimationStartDelay).OnStart(() => move.uiElement.Active = true);
        // A turn doesn't show its element, so one without a move has to be active already.
        foreach (var turn in rotationParameters)
            Tweens.TurnLocal(turn.uiElement.Transform, turn.destinationRotation, turn.rotationAnimationTime).Ease(turn.rotationTweenType)
                .Delay(turn.rAnimationStartDelay);
    }

    public void ResetObjects()
    {
        foreach (var move in positionParameters)
        {
            // Cancelled first, or a running tween would carry the element away from the place it
            // is given next.
            Tweens.CancelAll(move.uiElement);
            move.uiElement.Transform.LocalPosition = move.currentPosition;
            move.uiElement.Active = false;
        }
        foreach (var turn in rotationParameters)
        {
            Tweens.CancelAll(turn.uiElement);
            turn.uiElement.Transform.LocalAngles = turn.currentRotation;
        }
    }
}

namespace Ferrowind.Engine.Animation;

/// A component that moves objects in the animation pass of each frame.
internal interface IAnimated
{
    bool IsDestroyed { get; }

    void Advance(float seconds);
}

namespace Ferrowind.Careless;

/// Keeps up with the game, or not.
sealed class Computer
{
    const float SlowPicture = 0.33f;

    float frozen, slow, sincePicture;

    public bool IsAwake => frozen <= 0;

    /// As while the game loads or its window is dragged.
    public void Freeze(float seconds) => frozen = seconds;
    public void Slow(float seconds) => slow = seconds;

    /// Whether a picture comes after so many seconds more, or the last one stays.
    public bool Shows(float seconds)
    {
        bool shows = frozen <= 0 && (slow <= 0 || sincePicture >= SlowPicture);
        (frozen, slow, sincePicture) = (frozen - seconds, slow - seconds, shows ? 0 : sincePicture + seconds);
        return shows;
    }
}

namespace Ferrowind.Careless;

/// Keeps up with the game, or not. Usually each picture takes it so many seconds.
sealed class Computer(float picture)
{
    const float SlowPicture = 0.33f, Rounding = 0.0001f;

    float frozen, slow, sincePicture;

    public bool IsAwake => frozen <= 0;

    /// As while the game loads or its window is dragged.
    public void Freeze(float seconds) => frozen = seconds;
    public void Slow(float seconds) => slow = seconds;

    /// Whether a picture comes after so many seconds more, or the last one stays.
    public bool Shows(float seconds)
    {
        sincePicture += seconds;
        bool shows = frozen <= 0 && sincePicture > (slow > 0 ? SlowPicture : picture) - Rounding;
        (frozen, slow, sincePicture) = (frozen - seconds, slow - seconds, shows ? 0 : sincePicture);
        return shows;
    }
}

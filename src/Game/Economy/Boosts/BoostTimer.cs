namespace Ferrowind;

/// A boost that runs for some minutes, or for good once it was bought. It ends by the clock, whatever the player is doing.
public abstract class BoostTimer : Component
{
    public abstract bool IsPurchased { get; }

    /// For some minutes.
    public abstract bool IsActivated { get; }

    /// Where there are several, which one runs.
    public virtual string Strength => "";

    /// It can't be had now.
    public virtual bool IsBarred => false;

    public bool IsOn => IsPurchased || IsActivated;

    public TimeSpan Left => IsActivated ? End - InternetTime.CurrentUtcTime : TimeSpan.Zero;

    protected static GameData Profile => DataManager.Instance.Gamedata;

    protected abstract DateTime End { get; set; }

    protected override void OnFrame()
    {
        if (!IsActivated || Left > TimeSpan.Zero) return;
        Stop();
        DataManager.Instance.SaveGameData(true);
    }

    /// What was forgotten to end counts from now.
    protected void Extend(float minutes)
    {
        var now = InternetTime.CurrentUtcTime;
        End = (IsActivated && End > now ? End : now).AddMinutes(minutes);
    }

    protected abstract void Stop();
}

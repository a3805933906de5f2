namespace Ferrowind.Engine.Network;

/// The kept values of an object that travel together, component by component.
sealed class KeptValues(byte channel, KeptPart[] parts)
{
    const double SecondsBetweenUpdates = 0.1;

    double lastUpdate = double.MinValue;

    public byte Channel => channel;

    public bool IsDue(double now)
    {
        if (now - lastUpdate <= SecondsBetweenUpdates) return false;
        foreach (var part in parts)
            if (part.HasChanged) return true;
        return false;
    }

    public void WriteChanges(FrameWriter to, double now)
    {
        lastUpdate = now;
        foreach (var part in parts) part.WriteChanges(to);
    }

    /// Nobody hears anything of it unless all of it can be read.
    public List<Call> ReadChanges(ref FrameReader from)
    {
        var heard = new List<Call>();
        foreach (var part in parts) part.ReadChanges(ref from, heard);
        from.End();
        return heard;
    }
}

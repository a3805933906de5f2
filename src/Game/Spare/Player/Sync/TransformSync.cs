namespace Ferrowind;

public sealed partial class TransformSync
{
    public void StartReceivingTransformSync() => Receive(true);
    public void StopReceivingTransformSync() => Receive(false);

    void Receive(bool on)
    {
        if (!this.RunsHere) Enabled = on;
    }
}

namespace Ferrowind;

/// After each shot but the last the bolt is worked, and after each reload.
public class sniper : Firearm
{
    const string Bolt = "fp_bolt";
    const float BoltSpeed = 2, BoltSecondsInHands = 0.3f;

    protected override float FireSpeed => 1;
    protected override (string, float, string)? Work => (Bolt, BoltSpeed, "readySound");
    public override float RetractSpeed => 5;
    protected override float SecondsAfterLoading => MathF.Max(BoltSecondsInHands, Hold.LengthOf(Bolt));

    /// No bolt holds the last shot back.
    protected override void FireExecution()
    {
        if (currentammo == 1) Jolt();
        base.FireExecution();
    }

    protected override void FinishLoading()
    {
        Sound("readySound");
        Hold.Work(Bolt, BoltSpeed);
    }
}

public sealed class sniperThirdPerson : sniper;

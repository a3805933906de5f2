namespace Ferrowind;

/// After each shot but the last the bolt is worked, and after each reload.
public class sniper : Firearm
{
    const float BoltSpeed = 2, BoltSecondsInHands = 0.3f;

    protected override float FireSpeed => 1;
    protected override (string, float, string)? Work => ("fp_bolt", BoltSpeed, "readySound");
    public override float RetractSpeed => 5;

    protected override IEnumerator<Wait> setreload()
    {
        for (var steps = base.setreload(); steps.MoveNext();) yield return steps.Current;
        Occupy(true);
        Sound("readySound");
        yield return Wait.Seconds(MathF.Max(BoltSecondsInHands, Hold.Play("fp_bolt", BoltSpeed)));
        Occupy(false);
    }
}

public sealed class sniperThirdPerson : sniper;

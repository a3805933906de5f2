namespace Ferrowind;

/// Many pellets, few shots: pumped after each one, and loaded shell by shell.
public class shotgun : RoundByRoundGun
{
    SceneObject? handshell;

    public override string BodyController => "shotgun";
    protected override string? Case => ShotEffects.Shell;
    protected override float FireSpeed => 1;
    protected override (string, float, string)? Work => ("fp_pump", 1, "pumpSound");
    protected override float RoundsArriveAt => 0.4f;
    protected override float LoadSpeed => 3;
    protected override (float, float, float) SecondsInHands => (0.17f, 0.2f, 0.5f);
    protected override string RoundClip => "fp_reload_one";

    public override void SetReferences(GunData gun)
    {
        base.SetReferences(gun);
        handshell = gun.Part("shell_hand").Live()?.Object;
        ShowRound(false);
    }

    protected override void ShowRound(bool inHand)
    {
        if (handshell != null) handshell.Active = inHand;
    }
}

public sealed class shotgunThirdPerson : shotgun;

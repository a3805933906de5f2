namespace Ferrowind;

public class baseballbat : MeleeWeapon
{
    public override string BodyController => "bat";
    public override float RetractSpeed => 5;
    protected override IReadOnlyList<string> Swings { get; } = ["fp_swing_a1", "fp_swing_a2", "fp_swing_a3"];
}

public sealed class baseballbatThirdPerson : baseballbat;

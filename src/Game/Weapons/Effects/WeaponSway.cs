/*
 * Builds the state machine that animates the weapon in the player's view. It rests in Ground or
 * Aim, goes to Air when "grounded" is lost, and returns through Land. Whoever drives it sets
 * "speed", "grounded" and "steady".
 */
namespace Ferrowind;

/// How the weapon before the player's eyes moves with his steps, jumps and landings.
static class WeaponSway
{
    public const string Model = GunPrefabManager.Models + "sway";
    const float WalkingSpeed = 4, RunningSpeed = 8, SecondsToChange = 0.12f;

    public static AnimatorController Controller(AssetStore assets)
    {
        var sway = new AnimatorController();
        sway.AddParameter("speed", ParameterKind.Float);
        // Starts as true, or the weapon would begin by falling into Air.
        sway.AddParameter("grounded", ParameterKind.Bool, start: 1);
        sway.AddParameter("steady", ParameterKind.Bool);
        var layer = sway.AddLayer("Sway");
        // A speed of 6 lies halfway between walking at 4 and running at 8.
        var ground = layer.AddState("Ground").Blend("speed", (0, Clip("idle")), (WalkingSpeed, Clip("walk")), (RunningSpeed, Clip("run")));
        var aim = layer.AddState("Aim", Clip("aim"));
        var air = layer.AddState("Air", Clip("air"));
        var land = layer.AddState("Land", Clip("land"));
        ground.To(air).Unless("grounded").Over(SecondsToChange);
        aim.To(air).Unless("grounded").Over(SecondsToChange);
        ground.To(aim).When("steady").Over(SecondsToChange);
        aim.To(ground).Unless("steady").Over(SecondsToChange);
        air.To(land).When("grounded").Over(SecondsToChange / 2);
        // Landing leads to Ground even while "steady" is set; Aim follows from there.
        land.To(ground).AtEnd().Over(SecondsToChange);
        return sway;

        Clip Clip(string name)
        {
            var clip = assets.Load<Clip>($"{Model}/sway_{name}") ?? new Clip(name, 1);
            // Land must not loop, since its way out waits for its end.
            clip.Loops = name is not ("air" or "land");
            return clip;
        }
    }
}

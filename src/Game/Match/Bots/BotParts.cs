/*
 * Puts on a player's object the components that let it act as a bot, and links them with each
 * other. The hub, BaseScript, needs the other parts, so it is added last and they get their
 * reference to it afterwards.
 */
namespace Ferrowind;

/// What makes a soldier's template a bot.
static class BotParts
{
    public static readonly IReadOnlyList<Type> All =
        [typeof(NavigationAgent), typeof(BotNavigation), typeof(BaseScript), typeof(RotateToAimGunScript), typeof(GunScript), typeof(AnimationScript)];

    public static void Add(PlayerManager player)
    {
        var body = player.Object;
        var agent = body.Add<NavigationAgent>(a => (a.Acceleration, a.AngularSpeed, a.StoppingDistance) = (30, 100000, 30));
        var aim = body.Add<RotateToAimGunScript>(a => a.spineBone = player.playerBoneColliderManager?.boneColliders.FirstOrDefault()?.Transform);
        var legs = body.Add<BotNavigation>(n => n.agent = agent);
        var (gun, animation) = (body.Add<GunScript>(), body.Add<AnimationScript>());
        var hub = body.Add<BaseScript>(b =>
            (b.playerManager, b.navigation, b.headLookScript, b.gunScript, b.animationScript) = (player, legs, aim, gun, animation));
        gun.myAIBaseScript = aim.myBaseScript = legs.myBaseScript = hub;
        // By this reference BotController tells bots from other characters when it hands out
        // enemies or passes on a shout.
        if (player.targetScript is { } target) target.myAIBaseScript = hub;
    }
}

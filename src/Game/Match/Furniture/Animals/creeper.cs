namespace Ferrowind;

/// Runs at a player and bites. The game that decides for all chooses whom, so that nobody is bitten by what others see elsewhere.
public sealed class creeper : Creature
{
    const float Bite = 50, BetweenLooks = 0.5f, Astray = 2;

    public float runspeed = 5, attackdistance = 1.5f;

    [NotCopied] SceneObject? prey;
    double nextLook;

    protected override float DeathPush => 120;

    /// Called by the clip in which it bites.
    public void Attack() =>
        prey.Live()?.Get<PlayerManager>()?.Damage(new()
            { damage = Bite, originalSource = Transform, damageType = DamageParameters.DamageType.melee }, dontCheckCanfire: true);

    /// As the game tells that decides: whom it hunts, if anybody, and where it is.
    public void Hunt(SceneObject? whom, Vector3 place)
    {
        prey = whom;
        if (Vector3.Distance(place, Transform.Position) > Astray) Transform.Position = place;
    }

    protected override void Live()
    {
        if (Time.Now >= nextLook) LookAround();
        CachedAnimator?.SetFloat("speed", agent.Velocity.Length() / walkspeed);
        bool isNear = false;
        if (prey.Live() is not { } hunted) Wander();
        else if (isNear = Vector3.Distance(ChestOf(hunted), Transform.Position) <= attackdistance) agent.Stopped = true;
        else
        {
            (agent.Speed, agent.Stopped, agent.Destination) = (runspeed, false, hunted.Transform.Position);
            TurnTowards(hunted.Transform.Position);
        }
        CachedAnimator?.SetBool("attack", isNear);
    }

    void LookAround()
    {
        nextLook = Time.Now + BetweenLooks;
        if (GameManager.Instance is not { LocalPlayer: { } local } match) prey = Notices(player) ? player : null;
        else if (local.IsServer())
        {
            bool hasHunted = prey != null;
            var nearest = match.playerList.Values.Where(IsPrey).MinBy(each => Vector3.Distance(each.Transform.Position, Transform.Position));
            prey = nearest?.Object;
            if (hasHunted || nearest != null) PlayerTracesBinding.Own?.TellHunt(Object.Get<BreaksForAll>()!, nearest);
        }
    }

    bool IsPrey(PlayerManager each) => each is { IsAI: false, isPlayerHidden: false } && each.IsAlive() && Notices(each.Object);
}

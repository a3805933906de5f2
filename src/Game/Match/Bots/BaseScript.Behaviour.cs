namespace Ferrowind;

/// What the bot does, decided a few times a second.
public sealed partial class BaseScript
{
    const float WeakBelow = 45, CoverChance = 0.6f, SecondsBetweenCovers = 25, Threat = 10, Aligned = 20;
    const float RoamChance = 0.2f, CarefulRoamChance = 0.8f, WatchChance = 0.35f, SecondsBetweenWatches = 45;
    const float MostTalent = 0.91f, TalentCurve = 0.46f, CurveOfMates = 1.15f, MostCaution = 1.5f, NarrowView = 60, WideView = 110;
    const int Few = 3;

    public float cycleTime = 0.2f, runSpeed = 8, sprintSpeed = 10, idleSpeed = 5;
    public float timeBetweenLoSDodges = 4, minDistToDodge = 5;

    [NotCopied] readonly Wander wander;
    [NotCopied] readonly Hunt hunt;
    [NotCopied] readonly Skirmish skirmish;
    [NotCopied] readonly TakeCover takeCover;
    [NotCopied] readonly KeepWatch keepWatch;
    [NotCopied] readonly Dodge dodge;
    [NotCopied] readonly RunFromGrenade runFromGrenade;
    [NotCopied] readonly WalkToGate walkToGate;
    [NotCopied] readonly ThrowGrenade throwGrenade;
    [NotCopied] BotBehaviour? behaviour;

    double nextDodge, nextCover, nextWatch;
    [NotCopied] float? talent;

    public BaseScript()
    {
        (wander, hunt, skirmish, takeCover, dodge) = (new(this), new(this), new(this), new(this), new(this));
        (keepWatch, runFromGrenade, walkToGate, throwGrenade) = (new(this), new(this), new(this), new(this));
    }

    /// No two bots are alike: from 0, slow and careful, to 1, quick and bold. There are more good ones than poor ones, but none so quick that a
    /// fair player stands no chance; and the human's mates are mostly weaker than his enemies, or his team would nearly always win.
    public float Talent => talent ??= HelpsHuman
        ? MathF.Pow(World.Random.Range(0f, 1f), CurveOfMates) : MostTalent * MathF.Pow(World.Random.Range(0f, 1f), TalentCurve);

    /// Nothing stands between its eyes and the enemy.
    public bool SeesTarget { get; private set; }

    public bool inCover => behaviour == takeCover && takeCover.IsThere;
    public bool keepsWatch => keepWatch.IsThere;
    public bool isDodging => behaviour == dodge;

    /// Throws, and does nothing else.
    public bool isStaggered => behaviour == throwGrenade;

    public Vector3 EyePosition => playerManager.targetScript!.eyeTransform!.Position;

    /// Refused while its legs are busy.
    public void ThrowGrenade()
    {
        if (!isDodging && !isStaggered && !navigation.IsOnLink) Do(throwGrenade);
    }

    internal void EndBehaviour()
    {
        var last = behaviour;
        behaviour = null;
        last?.End();
    }

    IEnumerator<Wait> LiveOn()
    {
        yield return Wait.Seconds(World.Random.Range(0, cycleTime));
        while (true)
        {
            if (Enabled && (navigation.IsOn || isStaggered) && BotController.Instance != null) Think();
            yield return Wait.Seconds(cycleTime);
        }
    }

    void Think()
    {
        LookForTarget();
        bool goesOn = behaviour?.GoOn() ?? false;
        if (goesOn && behaviour!.IsHasty || Urgent() is { } urgent && Do(urgent)) return;
        if (!goesOn || behaviour == null || StandsBadly) DoNext();
    }

    /// Whom it sees is more urgent than who is near behind a wall.
    void LookForTarget()
    {
        SeesTarget = targetTransform != null && sightPoint != null
            && !Physics.CastLine(EyePosition, sightPoint.Position, BotController.Instance!.SightMask, out _);
        if (SeesTarget || playerManager.targetScript!.NearestInView(float.Lerp(NarrowView, WideView, Talent)) is not { } met) return;
        Face(met.Transform, met.Script.myLOSTarget!);
        SeesTarget = true;
    }

    BotBehaviour? Urgent()
    {
        if (runFromGrenade.SeesOne()) return runFromGrenade;
        if (walkToGate.MayLeave()) return behaviour == walkToGate ? null : walkToGate;
        if (Time.Now < nextDodge || !IsThreatened()) return null;
        nextDodge = Time.Now + timeBetweenLoSDodges * World.Random.Range(1f, 2f);
        return dodge;
    }

    /// Who has won waits for the applause.
    void DoNext()
    {
        bool isLate = IsLate();
        if (playerManager.HasWonRound() || isLate && Do(hunt)) return;
        float caution = isLate ? 0 : MostCaution * (1 - Talent) * (1 - Talent), roams = HasOneLife && !isLate ? CarefulRoamChance : RoamChance * caution;
        bool hides = !isLate && engaging && Time.Now > nextCover && IsWeak && Happens(CoverChance * (1 - Talent));
        if (hides && Do(takeCover)) nextCover = Time.Now + SecondsBetweenCovers;
        else if (Time.Now > nextWatch && Happens(WatchChance * caution) && Do(keepWatch)) nextWatch = Time.Now + SecondsBetweenWatches;
        else if (targetTransform == null || !SeesTarget && Happens(roams) || !Do(skirmish)) Do(wander);
    }

    bool Do(BotBehaviour next)
    {
        EndBehaviour();
        if (!next.Begin()) return false;
        behaviour = next;
        return true;
    }

    /// It sees the enemy, but there is a corner before its gun.
    bool StandsBadly => SeesTarget && !inCover && navigation.HasArrived && headLookScript.IsBlocked(sightPoint!.Position);

    bool Happens(float chance) => World.Random.Range(0f, 1f) < chance;

    bool HasOneLife => !playerManager.playerAbilityParameters.IsRespawnable();

    /// Where nobody comes back, the last few look for each other; so do all when only bots are left, since the dead wait for them.
    bool IsLate()
    {
        if (!HasOneLife || GameManager.Instance is not { } match) return false;
        var (alive, humans) = (0, 0);
        foreach (var player in match.playerList.Values)
            if (player.IsAlive()) (alive, humans) = (alive + 1, player.IsAI ? humans : humans + 1);
        return alive <= Few || humans == 0;
    }

    bool HelpsHuman => GameModeManager.Instance is { HasTeams: true, isOfflineCampaignMode: true }
        && GameManager.Instance?.LocalPlayer?.playerId.TeamId == playerManager.playerId.TeamId;

    bool IsWeak => playerManager.playerHealth.Health < WeakBelow;

    /// The enemy stands in the open and looks this way. Who can shoot rather does so.
    bool IsThreatened()
    {
        if (!SeesTarget || targetTransform == null || playerManager.damageHandler.takeDamage && headLookScript.MissedBy(sightPoint!.Position) < Aligned)
            return false;
        var towardsMe = Transform.Position - targetTransform.Position;
        return towardsMe.LengthSquared() > minDistToDodge * minDistToDodge && FastImplementations.Angle(targetTransform.Forward, towardsMe) < Threat;
    }
}

namespace Ferrowind;

/// What the bot does, decided a few times a second.
public sealed partial class BaseScript
{
    const float WeakBelow = 0.45f, CoverChance = 0.25f, RoamChance = 0.5f, CarefulRoamChance = 0.8f, SecondsBetweenCovers = 25, Threat = 10;
    const float WatchChance = 0.25f, SecondsBetweenWatches = 45;

    public float cycleTime = 0.2f, runSpeed = 8, sprintSpeed = 10, alertSpeed = 6, idleSpeed = 5;
    public float timeBetweenLoSDodges = 4, minDistToDodge = 5;

    [NotCopied] readonly Wander wander;
    [NotCopied] readonly Skirmish skirmish;
    [NotCopied] readonly TakeCover takeCover;
    [NotCopied] readonly KeepWatch keepWatch;
    [NotCopied] readonly Dodge dodge;
    [NotCopied] readonly RunFromGrenade runFromGrenade;
    [NotCopied] readonly WalkToGate walkToGate;
    [NotCopied] readonly ThrowGrenade throwGrenade;
    [NotCopied] BotBehaviour? behaviour;

    double nextDodge, nextCover, nextWatch;

    public BaseScript()
    {
        (wander, skirmish, takeCover, dodge) = (new(this), new(this), new(this), new(this));
        (keepWatch, runFromGrenade, walkToGate, throwGrenade) = (new(this), new(this), new(this), new(this));
    }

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
        SeesTarget = targetTransform != null && sightPoint != null && !Physics.CastLine(EyePosition, sightPoint.Position, BotController.Instance!.SightMask, out _);
        bool goesOn = behaviour?.GoOn() ?? false;
        if (goesOn && behaviour!.IsHasty || Urgent() is { } urgent && Do(urgent)) return;
        if (!goesOn || behaviour == null) DoNext();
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
        if (playerManager.HasWonRound()) return;
        bool hides = engaging && Time.Now > nextCover && IsWeak && World.Random.Range(0f, 1f) < CoverChance;
        if (hides && Do(takeCover)) nextCover = Time.Now + SecondsBetweenCovers;
        else if (Time.Now > nextWatch && World.Random.Range(0f, 1f) < WatchChance && Do(keepWatch)) nextWatch = Time.Now + SecondsBetweenWatches;
        else if (targetTransform == null || !SeesTarget && World.Random.Range(0f, 1f) < (HasOneLife ? CarefulRoamChance : RoamChance) || !Do(skirmish)) Do(wander);
    }

    bool Do(BotBehaviour next)
    {
        EndBehaviour();
        if (!next.Begin()) return false;
        behaviour = next;
        return true;
    }

    bool HasOneLife => !playerManager.playerAbilityParameters.IsRespawnable();

    bool IsWeak => playerManager.playerHealth.HealthPoints < UpdateChecker.MaxHealth * WeakBelow;

    /// The enemy stands in the open and looks this way.
    bool IsThreatened()
    {
        if (!SeesTarget || targetTransform == null) return false;
        var towardsMe = Transform.Position - targetTransform.Position;
        return towardsMe.LengthSquared() > minDistToDodge * minDistToDodge && FastImplementations.Angle(targetTransform.Forward, towardsMe) < Threat;
    }
}

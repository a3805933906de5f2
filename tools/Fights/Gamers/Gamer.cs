/*
 * Decides frame by frame what a simulated player does, and leaves the doing to Hands, which Walk
 * and Duties use too. While he is dead or hidden, it lets go of the keys and forgets foe and path.
 * Otherwise a foe comes before an alarm, and an alarm before walking on. Duties come after that
 * choice, and so act on top of the keys that it has set.
 */
namespace Ferrowind.Fights;

/// Sits at keys and mouse in the player's stead: looks for enemies, and fights those whom he sees.
sealed class Gamer : Component
{
    const float SecondsDead = 2.5f, SecondsBetweenTries = 0.5f, ShortestStep = 0.4f, LongestStep = 1.1f;
    const float TriggerWithin = 5, TooFar = 20, TooNear = 6, ArmsLength = 2.5f;

    /// <summary>
    /// Must be set before OnCreate, which passes it on to Hands and Eyes.
    /// </summary>
    public Skill skill = null!;

    /// Does what his mission asks for, and not just fights.
    public bool hasMission;

    PlayerManager player = null!;
    Hands hands = null!;
    Eyes eyes = null!;
    Walk walk = null!;
    Duties? duties;
    double nextStep, nextTry;
    int step = 1;

    protected override void OnCreate()
    {
        player = Object.Get<PlayerManager>()!;
        hands = new(player, skill);
        eyes = new(player, skill);
        walk = new(player, hands);
        duties = hasMission ? new(player, hands) : null;
    }

    protected override void OnDisable() => hands.LetGo();

    protected override void OnFrame()
    {
        if (!player.IsAlive() || player.isPlayerHidden) WaitForNextLife();
        else if (eyes.Look()) Fight(eyes.Foe!);
        else if (eyes.Alarm is { } hitFrom) TurnRound(hitFrom);
        else walk.GoOn();
        if (!player.IsAlive()) return;
        duties?.Attend(eyes.Foe);
        // Moves ahead while he lives, so the first Enter comes 2.5 s after his last living frame,
        // and further ones 0.5 s apart.
        nextTry = Math.Max(nextTry, Time.Now + SecondsDead);
    }

    void WaitForNextLife()
    {
        hands.LetGo();
        eyes.Forget();
        walk.Forget();
        if (Time.Now < nextTry) return;
        World.Input.Script.Tap(Key.Enter);
        nextTry = Time.Now + SecondsBetweenTries;
    }

    /// From side to side, at some distance.
    void Fight(PlayerManager foe)
    {
        walk.Forget();
        // AimAt turns him and returns how far off he was before that turn; below 5 degrees the
        // trigger is held.
        hands.Hold(Key.MouseLeft, hands.AimAt(foe, eyes.FoeSince) < TriggerWithin);
        if (Time.Now > nextStep)
        {
            // The side flips between 1 and -1, with a pause at 0 now and then; after a pause he
            // goes to -1.
            step = World.Random.Range(0, 5) == 0 ? 0 : step == 0 ? -1 : -step;
            nextStep = Time.Now + World.Random.Range(ShortestStep, LongestStep);
        }
        float distance = Vector3.Distance(Transform.Position, foe.Transform.Position);
        bool hasBlade = player.weaponManager.currentWeapon?.weaponType == WeaponType.Melee;
        if (hasBlade) hands.Walk(ahead: distance > ArmsLength ? 1 : 0, aside: 0, runs: true);
        else hands.Walk(ahead: distance > TooFar ? 1 : distance < TooNear ? -1 : 0, aside: step, runs: false);
    }

    void TurnRound(Vector3 hitFrom)
    {
        hands.Hold(Key.MouseLeft, false);
        hands.Walk(0, 0, runs: false);
        if (hands.TurnTo(hitFrom) < TriggerWithin) eyes.Calm();
    }
}

namespace Ferrowind;

/// A running blade: whoever stands in it bleeds, whatever else does throws sparks.
public sealed class triggerdamage : Component
{
    const string Sound = "sawimpact";
    const float NearSound = 0.7f, BloodRate = 8, SparkRate = 20;
    const float CurveStart = 0.1f, CurveFull = 0.75f;

    /// Each second.
    public float damage = 5;
    public Transform? particles, bloodparticles;
    public bool setOn;
    public SceneObject? owner;

    [NotCopied] ParticleSystem[] sparks = [], blood = [];

    readonly PlayerObjectProviderFromGameManager players = new();

    protected override void OnStart()
    {
        sparks = particles?.Object.GetAllBelow<ParticleSystem>().ToArray() ?? [];
        blood = bloodparticles?.Object.GetAllBelow<ParticleSystem>().ToArray() ?? [];
        Rest();
    }

    protected override void OnFrame()
    {
        if (!setOn) Rest();
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (!setOn) return;
        AudioManager.Instance.Live()?.PlaySFXIfNotPlaying(Sound, null, NearSound);
        if (other.Object.Root is { Tag: Constants.PlayerTag or Constants.EnemyTag } body) Cut(body, AccessoryInformation.GetAccesoryNo(other.Object.Tag));
        else Emit(sparks, SparkRate);
    }

    protected override void OnTriggerExit(Collider other) => Rest();

    void Cut(SceneObject body, int part)
    {
        Emit(blood, BloodRate);
        if (AccessoryInformation.IsDamageApplicable(part) && players.GetPlayer(body.Name) is { } player)
            player.Damage(new()
            {
                damage = damage * Time.Delta, mishap = Mishap.Saw, originalSource = owner?.Transform, damageType = DamageParameters.DamageType.melee,
            }, dontCheckCanfire: true);
    }

    void Rest()
    {
        Emit(sparks, 0);
        Emit(blood, 0);
        AudioManager.Instance.Live()?.StopAudio(Sound);
    }

    /// Comes in bursts that swell within a second.
    void Emit(ParticleSystem[] systems, float rate)
    {
        float second = (float)(Time.Now % 1);
        foreach (var system in systems) system.Rate = rate * FastImplementations.Lerp(CurveStart, 1, second / CurveFull);
    }
}

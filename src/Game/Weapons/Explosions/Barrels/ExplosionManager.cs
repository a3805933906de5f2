using System.Globalization;

namespace Ferrowind;

/// Knows the barrels of a map by their numbers, and which of them have blown up in this round. Other things that break for all have higher numbers.
public sealed class ExplosionManager : Component, IExplosionManagerParticipant
{
    const int FirstThing = 1000;

    static readonly WorldValue<ExplosionManager?> instance = new();

    /// In the same order on every computer.
    public List<ExplosionHealth> explosionItems = [];

    readonly List<ExplosionHealth> usedExplosion = [];
    readonly List<BreaksForAll> things = [];

    public static ExplosionManager? Instance => instance.Value;

    [field: NotCopied] public ExplosionManagerMediator? Mediator { get; set; }

    protected override void OnCreate()
    {
        instance.Value ??= this;
        ExplosionManagerMediator.CreateInstance(this);
    }

    protected override void OnStart()
    {
        if (explosionItems.Count == 0) explosionItems = Barrels.Place(World);
        for (int i = 0; i < explosionItems.Count; i++) explosionItems[i].id = i;
        GameManager.roundRenewed += OnGameRestart;
    }

    protected override void OnDestroy() => GameManager.roundRenewed -= OnGameRestart;

    /// Gives it its number.
    public int Add(BreaksForAll thing)
    {
        things.Add(thing);
        return FirstThing + things.Count - 1;
    }

    public void SendExplosionHealth(int usedExplosionId, int health, int shooterId) => Mediator!.SendExplosionHealth(usedExplosionId, health, shooterId);

    /// A barrel that the map lacks, or that is gone, is ignored.
    public void ReceiveExplosionHealth(int usedExplosionId, int health, int shooterId)
    {
        if (usedExplosionId >= 0 && usedExplosionId < explosionItems.Count) explosionItems[usedExplosionId].ReceiveHealth(health, shooterId);
        else Thing(usedExplosionId)?.Hear(health);
    }

    public void SendUsedExplosions(string usedExplosionIds) => Mediator!.SendUsedExplosions(usedExplosionIds);

    /// Who comes late doesn't hear them.
    public void ReceiveUsedExplosions(string usedExplosionIds)
    {
        foreach (string part in usedExplosionIds.Split(','))
        {
            if (!int.TryParse(part, NumberStyles.None, CultureInfo.InvariantCulture, out int id)) continue;
            if (id >= explosionItems.Count) Thing(id)?.Object.Destroy();
            else if (!usedExplosion.Contains(explosionItems[id])) explosionItems[id].HuFutiGayeloChu();
        }
    }

    /// A barrel reports that it is gone.
    public void HuFutiyo(ExplosionHealth explosionHealth)
    {
        if (!usedExplosion.Contains(explosionHealth)) usedExplosion.Add(explosionHealth);
    }

    /// Tells those who come late what is gone, and which barrels won't take much more. Barrels are back in the next round, all else isn't.
    public void FutiGayelaIdMokalo()
    {
        var brokenThings = Enumerable.Range(0, things.Count).Where(i => things[i] == null).Select(i => FirstThing + i);
        SendUsedExplosions(string.Join(',',
            usedExplosion.Select(barrel => barrel.id).Concat(brokenThings).Select(id => id.ToString(CultureInfo.InvariantCulture))));
        foreach (var barrel in explosionItems)
            if (barrel.IsDamaged) SendExplosionHealth(barrel.id, barrel.Health, barrel.lastShooter);
    }

    public void OnGameRestart()
    {
        foreach (var barrel in explosionItems) barrel.OnGameRestart();
        usedExplosion.Clear();
    }

    /// One that is still there.
    public BreaksForAll? Thing(int id) => id >= FirstThing && id - FirstThing < things.Count ? things[id - FirstThing].Live() : null;
}

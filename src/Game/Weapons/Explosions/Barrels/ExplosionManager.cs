using System.Globalization;

namespace Ferrowind;

/// Knows the barrels of a map by their numbers, and which of them have blown up in this round.
public sealed class ExplosionManager : Component, IExplosionManagerParticipant
{
    static readonly WorldValue<ExplosionManager?> instance = new();

    /// In the same order on every computer.
    public List<ExplosionHealth> explosionItems = [];

    readonly List<ExplosionHealth> usedExplosion = [];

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
        GameManager.gameRestart += OnGameRestart;
    }

    protected override void OnDestroy() => GameManager.gameRestart -= OnGameRestart;

    public void SendExplosionHealth(int usedExplosionId, int health, int shooterId) => Mediator!.SendExplosionHealth(usedExplosionId, health, shooterId);

    /// A barrel that the map lacks, or that is gone, is ignored.
    public void ReceiveExplosionHealth(int usedExplosionId, int health, int shooterId)
    {
        if (usedExplosionId >= 0 && usedExplosionId < explosionItems.Count) explosionItems[usedExplosionId].ReceiveHealth(health, shooterId);
    }

    public void SendUsedExplosions(string usedExplosionIds) => Mediator!.SendUsedExplosions(usedExplosionIds);

    /// Who comes late doesn't hear them.
    public void ReceiveUsedExplosions(string usedExplosionIds)
    {
        foreach (string part in usedExplosionIds.Split(','))
            if (int.TryParse(part, NumberStyles.None, CultureInfo.InvariantCulture, out int id) && id < explosionItems.Count && !usedExplosion.Contains(explosionItems[id]))
                explosionItems[id].HuFutiGayeloChu();
    }

    /// A barrel reports that it is gone.
    public void HuFutiyo(ExplosionHealth explosionHealth)
    {
        if (!usedExplosion.Contains(explosionHealth)) usedExplosion.Add(explosionHealth);
    }

    /// Tells those who come late which barrels are gone, and which won't take much more.
    public void FutiGayelaIdMokalo()
    {
        SendUsedExplosions(string.Join(',', usedExplosion.Select(barrel => barrel.id.ToString(CultureInfo.InvariantCulture))));
        foreach (var barrel in explosionItems)
            if (barrel.IsDamaged) SendExplosionHealth(barrel.id, barrel.Health, barrel.lastShooter);
    }

    public void OnGameRestart()
    {
        foreach (var barrel in explosionItems) barrel.OnGameRestart();
        usedExplosion.Clear();
    }
}

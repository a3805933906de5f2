namespace Ferrowind;

/// Hurts whoever stands in it, as long as he does.
public class GasDamage : MonobehaviorBase
{
    const float DamagePerSecond = 800;

    /// Whether its owner should keep away from it, too.
    public bool selfDamage = true;

    [NotCopied] public SceneObject? owner;
    public int sourceWeaponId;

    [NotCopied] readonly List<PlayerManager> inside = [];

    readonly PlayerObjectProviderFromGameManager players = new();

    protected virtual bool Burns => true;

    /// What it is when it belongs to no player, and to no team.
    protected virtual Mishap? Nobodys => null;

    protected override void OnFrame()
    {
        for (int i = inside.Count - 1; i >= 0; i--)
        {
            var player = inside[i];
            if (!Burns || player == null || !player.IsAlive() || !player.Object.ActiveInHierarchy) inside.RemoveAt(i);
            else SendDamage(player);
        }
    }

    protected override void OnEnable() => CachedAudioSource?.Play();
    protected override void OnDisable() => inside.Clear();

    /// A player is where he stands: a hand in the cloud doesn't count.
    protected override void OnTriggerStay(Collider other)
    {
        if (other.Object.Tag is Constants.PlayerTag or Constants.EnemyTag && players.GetPlayer(other.Object.Name) is { } player && !inside.Contains(player))
            inside.Add(player);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (players.GetPlayer(other.Object.Name) is { } player) inside.Remove(player);
    }

    void SendDamage(PlayerManager player)
    {
        bool isOwn = player.Object == owner;
        if (owner == null || !selfDamage && isOwn) return;
        player.GasDamage(new()
        {
            damage = DamagePerSecond * Time.Delta,
            sourceId = sourceWeaponId,
            mishap = Nobodys,
            originalSource = owner.Transform,
            damageType = DamageParameters.DamageType.particle,
        }, isOwn || Nobodys != null);
    }
}

namespace Ferrowind;

/// Whom a player sees, and what he shoots at without a touch.
public sealed class PlayerSight(PlayerManager player)
{
    const float HalfBody = 0.8f;

    readonly List<PlayerManager> inView = [];
    readonly List<int> targetLayers = [World.Current.Layers.Number(Constants.BodyLayer)];

    /// Whom a bot fights.
    PlayerManager? target;

    /// Somebody is on his screen whom no wall hides.
    public bool IsAnybodyInView => inView.Count > 0;

    public void Notice(PlayerManager other, bool visible)
    {
        if (!visible) inView.Remove(other);
        else if (!inView.Contains(other)) inView.Add(other);
    }

    /// The nearest one that he may fire at and stands right ahead, however high.
    public PlayerManager? FindFaced(Vector3 from, Vector3 ahead)
    {
        var (faced, nearest) = (default(PlayerManager), float.PositiveInfinity);
        foreach (var other in inView)
        {
            var way = (other.Transform.Position - from) with { Y = 0 };
            float distance = Vector3.Dot(way, ahead);
            if (distance <= 0 || distance >= nearest || (way - ahead * distance).Length() > HalfBody) continue;
            if (player.playerAbilityParameters.CanFire(player, other)) (faced, nearest) = (other, distance);
        }
        return faced;
    }

    /// Bots hunt the human, too.
    public void HuntHuman() => targetLayers.Add(World.Current.Layers.Number(Constants.PlayerTag));

    public void Choose(string uniqueId) => target = player.playerObjectProvider.GetPlayer(uniqueId);

    /// Never his own body.
    public bool IsTarget(SceneObject met, bool allowSelfFire) => targetLayers.Contains(met.Layer) && (allowSelfFire || met.Root != player.Object);

    /// Fires when the rules of the mode allow it.
    public void Meet(Collider met, bool isChosen)
    {
        if (!isChosen && !IsTarget(met.Object, allowSelfFire: false) || !player.RunsHere) return;
        var rules = player.playerAbilityParameters;
        if (isChosen ? rules.CanFire(player, target) : rules.CanFire(player, met.Object.Root)) player.weaponManager.TriggerWeaponFire();
    }

    /// Death and the end of a round have closed his eyes.
    public void Open()
    {
        if (!player.IsLocalPlayer()) return;
        player.SwitchOnAutoShoot(true);
        player.SwitchOnLaser(true);
    }
}

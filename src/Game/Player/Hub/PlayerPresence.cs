namespace Ferrowind;

/// Whether a player is there for the others: to be seen, to be hit, and in their way.
public sealed class PlayerPresence(PlayerManager player)
{
    /// What was switched on when he was hidden.
    Collider[] colliders = [];

    public bool IsHidden { get; private set; }

    /// Told whether he shows.
    public event Action<bool>? changed;

    public void Hide()
    {
        if (IsHidden) return;
        player.playerViewManager.HidePlayer();
        colliders = [.. player.Object.GetAllBelow<Collider>().Where(collider => collider.Enabled)];
        foreach (var collider in colliders) collider.Enabled = false;
        Collide(false);
        IsHidden = true;
        changed?.Invoke(false);
    }

    public void Show()
    {
        if (!IsHidden) return;
        player.playerViewManager.ShowPlayer();
        foreach (var collider in colliders)
            if (collider != null) collider.Enabled = true;
        colliders = [];
        Collide(player.IsAlive());
        IsHidden = false;
        changed?.Invoke(true);
    }

    /// The dead lie in nobody's way.
    public void Collide(bool on)
    {
        if (player.fpsController.Live()?.controller is { } mover) mover.DetectsCollisions = on;
        string living = player.playerId.IsLocalPlayer() ? Constants.PlayerTag : Constants.BodyLayer;
        player.Object.Layer = World.Current.Layers.Number(on ? living : Constants.DeadBodyLayer);
        if (player.aimTarget != null) player.aimTarget.Object.Layer = World.Current.Layers.Number(on ? PlayerDetector.TargetLayer : Constants.DeadBodyLayer);
    }
}

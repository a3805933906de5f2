namespace Ferrowind;

public sealed partial class PlayerManager
{
    const float SecondsBeforeCollisions = 1, SecondsBeforeHiding = 0.8f;

    /// What was switched on when the player was hidden.
    [NotCopied] Collider[] _colliders = [];

    public bool isPlayerHidden { get; private set; }

    public void Hideplayer()
    {
        if (isPlayerHidden) return;
        playerViewManager.HidePlayer();
        _colliders = [.. Object.GetAllBelow<Collider>().Where(collider => collider.Enabled)];
        foreach (var collider in _colliders) collider.Enabled = false;
        DisableCollision();
        miniMapItem.Live()?.HideItem();
        isPlayerHidden = true;
    }

    public void ShowPlayer()
    {
        if (!isPlayerHidden) return;
        playerViewManager.ShowPlayer();
        foreach (var collider in _colliders)
            if (collider != null) collider.Enabled = true;
        _colliders = [];
        EnableCollision();
        miniMapItem.Live()?.ShowItem();
        isPlayerHidden = false;
    }

    public void ShowPlayerToOthersOnly()
    {
        if (IsLocalPlayer() || IsAI) SendAvailabilityMessage();
    }

    public void OnRoundLimitReached() => this.InvokeActionCancelOnDestroy(Hideplayer, SecondsBeforeHiding);

    /// Marks the player as one of the local player's team.
    public void HuLocalPlayerNiRoomMaChu()
    {
        isTeamMate = !playerId.IsLocalPlayer();
        if (isTeamMate) ShowAsTeamMate(Skin.Sky);
    }

    public bool isTeamMate { get; private set; }

    public void DisableCollision()
    {
        if (fpsController.Live()?.controller is { } mover) mover.DetectsCollisions = false;
        SetLayers(Constants.DeadBodyLayer, Constants.DeadBodyLayer);
    }

    public void EnableCollision()
    {
        if (fpsController.Live()?.controller is { } mover) mover.DetectsCollisions = true;
        SetLayers(playerId.IsLocalPlayer() ? Constants.PlayerTag : Constants.BodyLayer, "PlayerDetector");
    }

    void EnablePlayer()
    {
        playerAnimationController.ResetAnimations();
        this.InvokeActionCancelOnDestroy(EnableCollision, SecondsBeforeCollisions);
    }

    void SetLayers(string own, string target)
    {
        Object.Layer = World.Layers.Number(own);
        if (aimTarget != null) aimTarget.Object.Layer = World.Layers.Number(target);
    }
}

namespace Ferrowind;

/// What the pro pack does for a player: full armour, an eye for the mines of others, and gear that everybody sees. Bots have none.
public sealed class PropackEffector : MonobehaviorBase, IPropackEffectParticipant
{
    const float SecondsBeforeLooking = 3;

    public PlayerManager player = null!;

    /// Parts of the body that show with it only.
    public List<SceneObject> propackReplacementObjects = [];

    /// Parts that show without it only.
    public List<SceneObject> propackRemovableObjects = [];

    public event Action<bool>? landmineVisibilityChanged;

    public bool IsAI { get; set; }
    [field: NotCopied] public PropackEffectorMediator? Mediator { get; set; }

    static GameData Profile => DataManager.Instance.Gamedata;
    static bool HasPropack => Profile.hasProPackActivated || Profile.hasPropackPurchased;

    protected override void OnCreate() => PropackEffectorMediator.CreateInstance(this);

    public bool IsLocalPlayer() => Mediator!.IsLocalPlayer();

    /// When his first name has arrived.
    public void Initialization() => this.InvokeActionCancelOnDestroy(CheckPropackStatus, SecondsBeforeLooking);

    public void CheckPropackStatus()
    {
        if (IsLocalPlayer()) PropackStatusChanged(HasPropack);
    }

    public void SendPropackStatusAgain()
    {
        if (IsLocalPlayer()) SendPropackStatus(HasPropack);
    }

    public void SendPropackStatus(bool enabled) => Mediator!.SendPropackStatus(enabled);
    public void ReceivePropackStatus(bool enabled) => PropackStatusChanged(enabled);

    public void OnPropackTimerStart() => PropackStatusChanged(true);

    public void OnPropackTimerStop()
    {
        if (!Profile.hasPropackPurchased) PropackStatusChanged(false);
    }

    void PropackStatusChanged(bool on)
    {
        player.hasArmour = on;
        foreach (var part in propackReplacementObjects) part.Active = on;
        foreach (var part in propackRemovableObjects) part.Active = !on;
        if (!IsLocalPlayer()) return;
        SendPropackStatus(on);
        player.playerHealth.FillArmour();
        EnableLandmineVisibility(on);
    }

    void EnableLandmineVisibility(bool visible)
    {
        foreach (var rig in new[] { player.fpsCamera, player.thirdPersonCamera })
        {
            if (rig == null) continue;
            int mask = rig.playerCamera.Mask;
            rig.playerCamera.Mask = visible
                ? Utility.AddLayerToMask(mask, Constants.LandmineLayer) : Utility.RemoveLayerFromMask(mask, Constants.LandmineLayer);
        }
        landmineVisibilityChanged?.Invoke(visible);
    }
}

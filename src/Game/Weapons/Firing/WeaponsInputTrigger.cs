namespace Ferrowind;

/// Turns the buttons of the screen, or a bot's will, into wishes of the weapon in hand.
public sealed class WeaponsInputTrigger : MonobehaviorBase
{
    public PlayerManager playerManager = null!;

    [NotCopied] public ICommand? aimWeaponCameraCommand;

    public event Action? cycleWeaponEvent, remoterFire, aimerStoppedEvent;

    bool hasAimingView;

    public bool isAimerStarted { get; private set; }

    WeaponCommonProperties? Weapon => playerManager.weaponManager.currentWeapon.Live();

    protected override void OnStart() => GameManager.gameRestart += OnGameRestart;
    protected override void OnDestroy() => GameManager.gameRestart -= OnGameRestart;

    protected override void OnFrame()
    {
        if (!playerManager.IsLocalPlayer()) return;
        if (Input.Held(Constants.CnFireInputString)) OnFirePressed();
        if (Input.Clicked(Constants.CnRFireInputString)) remoterFire?.Invoke();
        if (Input.Pressed(Constants.CnReloadInputString)) OnReloadPressed();
        if (Input.Pressed(Constants.CnCycleWeaponInputString)) cycleWeaponEvent?.Invoke();
        isAimerStarted = Input.Held(Constants.CnAimInputString);
        if (isAimerStarted != hasAimingView) ChangeView();
        if (isAimerStarted || Input.Held(Constants.CnAim1InputString)) OnAimPressed();
    }

    public void OnFirePressed() => Weapon?.OnFireInputTriggered();
    public void OnReloadPressed() => Weapon?.OnReloadInputTriggered();
    public void OnAimPressed() => Weapon?.OnAimInputTriggered();

    public void StopAimer() => isAimerStarted = false;

    /// The view of his death has taken the place of the other.
    public void OnPlayerDied()
    {
        if (playerManager.IsAI) return;
        StopAimer();
        hasAimingView = false;
        Input.Reset();
    }

    public void OnGameRestart() => StopAimer();

    /// Follows the aim, whatever began or ended it. Who takes another gun with the button still down aims on.
    void ChangeView()
    {
        hasAimingView = isAimerStarted;
        if (isAimerStarted) aimWeaponCameraCommand?.Execute();
        else aimerStoppedEvent?.Invoke();
    }
}

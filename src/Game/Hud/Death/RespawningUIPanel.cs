namespace Ferrowind;

/// Counts down until the dead player comes back, lets him come earlier, and lets him watch the living.
public sealed class RespawningUIPanel : Component
{
    const float SecondsWithoutButton = 3, FadeToBlack = 0.2f, Blackness = 0.6f, FadeBack = 0.2f, LongFadeBack = 0.8f;
    const int LeastSecondsLeft = 6;

    public Text respawningText = null!;
    public Button respawnButton = null!;
    public SceneObject spectatorControllers = null!;

    /// Tells those who can't come back.
    public SceneObject outOfRound = null!;
    public DeadInformationPanel deadInformationPanelRespawn = null!;

    readonly NextDeadCameraTargetCommand nextDeadCameraTargetCommand = new();
    readonly PreviousDeadCameraTargetCommand prevDeadCameraTargetCommand = new();

    Action? _countDownCompletionAction;
    Tween? _respawnLtDescr;
    RoutineHandle _respawnButtonHandler;
    int secondsShown;

    protected override void OnEnable()
    {
        respawnButton.Interactable = false;
        EnableSpectatorControllers(false);
    }

    protected override void OnDisable()
    {
        Routines.Stop(_respawnButtonHandler);
        StopRespawnCountDown();
    }

    /// Who can't come back only gets the view.
    public void EnableInUi(bool isEnable, bool respawnable, Action? countDownCompletionAction)
    {
        respawnButton.Object.Active = respawnable;
        outOfRound.Active = !respawnable;
        if (respawnable && isEnable)
        {
            StartRespawnCountDown();
            this.InvokeActionCancelOnDestroy(ManageRespawnButton, DeathPace.LeastSecondsDead);
        }
        else if (respawnable) StopRespawnCountDown();
        if (respawnable) _countDownCompletionAction = countDownCompletionAction;
        Object.Active = isEnable;
    }

    public void DisableInUi() => EnableInUi(false, true, null);

    public void StartRespawnCountDown()
    {
        int seconds = DataManager.Instance.timeToWaitBeforeRespawning;
        _respawnButtonHandler = this.InvokeActionCancelOnDestroy(() => respawnButton.Interactable = false, seconds - SecondsWithoutButton);
        respawningText.Object.Active = true;
        _respawnLtDescr = UiManager.instance.StartCountDown(seconds, SetRespawnInTimeText, () => Return(OnCountDownCompleted, FadeBack));
    }

    public void StopRespawnCountDown()
    {
        if (_respawnLtDescr == null) return;
        _respawnLtDescr.Cancel();
        OnCountDownCompleted();
    }

    public void OnCountDownCompleted()
    {
        respawningText.Object.Active = false;
        _respawnLtDescr = null;
    }

    public void RespawnButtonPressed() => Return(StopRespawnCountDown, LongFadeBack);

    public void CallRespawn()
    {
        var action = _countDownCompletionAction;
        _countDownCompletionAction = null;
        action?.Invoke();
        DisableInUi();
    }

    /// Not worth it when the round is nearly over.
    public void ManageRespawnButton()
    {
        if (GameManager.Instance is { secondsRemainingInRound: >= LeastSecondsLeft }) respawnButton.Interactable = true;
    }

    // ---- Watching others

    public void EnableSpectatorControllers(bool isEnable) => spectatorControllers.Active = isEnable;

    public void OnDeadCameraEffectCompleted()
    {
        EnableSpectatorControllers(true);
        nextDeadCameraTargetCommand.Execute();
    }

    public void OnNextPlayerForSpectatorCameraButtonClicked() => nextDeadCameraTargetCommand.Execute();
    public void OnPrevPlayerForSpectatorCameraButtonClicked() => prevDeadCameraTargetCommand.Execute();

    // ---- What comes between

    public void OnRoundLimitReachedAndRoundCompleted() => DisableInUi();
    public void AdOpened() => _respawnLtDescr?.Pause();
    public void AdClosed() => _respawnLtDescr?.Resume();

    public void OnDisconnectButton()
    {
        StopRespawnCountDown();
        Object.Active = false;
    }

    void SetRespawnInTimeText(float value)
    {
        if ((int)value != secondsShown) Utility.SetTimeInText(secondsShown = (int)value, respawningText);
    }

    void Return(Action atOnce, float fadeBack) => ScreenFader.Instance.FadeIn(FadeToBlack, atOnce, () =>
    {
        CallRespawn();
        Routines.After(Blackness, () => ScreenFader.Instance.Fadeout(fadeBack, null, null));
    });
}

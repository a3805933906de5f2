namespace Ferrowind;

/// The scoreboard, the reward and the way back.
public sealed partial class TutorialGamePlay
{
    /// Each carries the button that it is about.
    public SceneObject tutorial2xButtonScreen = null!, tutorialNextButtonScreen = null!;

    static ScoreboardPanel Scoreboard => MainMenuManager.Instance.scoreboardPanel;

    void EndMatch()
    {
        Object.Active = false;
        controls.Looks = controls.Walks = false;
        controls.ShowDisplay(false);
        controls.WithdrawBombs();
        panels.Hide();
        Scoreboard.isPractice = TutorialPass.WasDone;
        MethodSetKillValue();
        Scoreboard.Object.Active = true;
        Scoreboard.TutorialInScoreboard();
        TwoXClaimScreenProcess();
    }

    /// As if the enemies had fought, too. It counts once in the player's profile.
    public void MethodSetKillValue()
    {
        Scoreboard.IsGameVictory = true;
        foreach (var dummy in targetPlayer) dummy.playerMissionProgress.NoOfDeaths = 1;
        targetPlayer[2].playerMissionProgress.NoOfKills = targetPlayer[2].playerMissionProgress.NoOfHeadShots = 1;
        if (TutorialPass.WasDone) return;
        TutorialPass.RememberDone();
        Store.Gamedata.Victories++;
        Store.Gamedata.GamesPlayed++;
    }

    /// The reward can be doubled for nothing.
    public void TwoXClaimScreenProcess()
    {
        if (!TutorialPass.IsOpen) return;
        if (!Scoreboard.didNotClaimBonus) ShowNext();
        else ShowOver(tutorial2xButtonScreen, () =>
        {
            Scoreboard.On2xBonusProcess();
            ShowNext();
        });
    }

    public void OnClickNextButton()
    {
        if (!TutorialPass.IsOpen) return;
        if (Scoreboard.isPractice) InGamePlayUi.Instance.OnDisconnectButton();
        else MainMenuManager.Instance.enternamePopup.OpenPopup();
    }

    void ShowNext() => ShowOver(tutorialNextButtonScreen, OnClickNextButton);

    /// On the scoreboard, until it is pressed.
    static void ShowOver(SceneObject template, Action pressed)
    {
        var screen = template.Copy(parent: Scoreboard.Transform);
        screen.Active = true;
        screen.Get<TutorialUIReference>()!.refrenceButton.Clicked += () =>
        {
            screen.Destroy();
            pressed();
        };
    }
}

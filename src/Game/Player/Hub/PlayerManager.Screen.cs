namespace Ferrowind;

/// What the screen shows of a player: for the human here his own interface, for all others an arrow over their heads.
public sealed partial class PlayerManager
{
    [NotCopied] public PlayerUiManager? playerUiManager;
    [NotCopied] public PlayerIndicatorArrow? playerIndicatorArrow;

    void BuildScreen(bool isHere)
    {
        if (isHere) playerUiManager = PlayerScreen.Build(this);
        else playerIndicatorArrow = PlayerScreen.BuildArrow(this);
    }

    void RemoveScreen()
    {
        playerUiManager.Live()?.Object.Destroy();
        playerIndicatorArrow.Live()?.Object.Destroy();
    }

    void ShowKill(bool isHeadShot)
    {
        if (IsThisFirstBlood()) InGameEvents.Instance?.FirstBloodEventCall();
        MainMenuManager.Instance.inGamePlayui.ShowKillCount(playerMissionProgress.NoOfKills);
        playerUiManager.Live()?.YouKilledEnemy(isHeadShot);
    }
}

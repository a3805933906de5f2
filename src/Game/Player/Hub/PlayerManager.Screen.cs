namespace Ferrowind;

/// What the screen shows of a player: for the human here his own interface, for all others an arrow over their heads.
public sealed partial class PlayerManager
{
    [NotCopied] public PlayerUiManager? playerUiManager;
    [NotCopied] public PlayerIndicatorArrow? playerIndicatorArrow;
    [NotCopied] public bl_MiniMapItem? miniMapItem;

    void BuildScreen(bool isHere)
    {
        if (isHere) playerUiManager = PlayerScreen.Build(this);
        else
        {
            playerIndicatorArrow = PlayerScreen.BuildArrow(this);
            miniMapItem = MapLayout.Mark(this);
            playerDied += miniMapItem.OnPlayerDied;
            playerRespawned += miniMapItem.OnPlayerRespawn;
        }
    }

    void ShowAsTeamMate(Colour colour)
    {
        playerIndicatorArrow.Live()?.HuLocalPlayerniRoomNoArroChu(colour);
        miniMapItem.Live()?.ShowAsTeamMate(colour);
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

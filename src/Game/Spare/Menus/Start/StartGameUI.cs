namespace Ferrowind;

public sealed partial class StartGameUI
{
    /// Somebody else has signed in: he begins on the dashboard.
    public void UserLoggedIn()
    {
        Hub.isFromMission = false;
        if (Scenes.ActiveName == Constants.LobbySceneName) Utility.LoadScene(Constants.MainMenuSceneName, false);
        Hub.TrahimamProcess(isNetworkIssue: false);
    }
}

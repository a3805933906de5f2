namespace Ferrowind;

public sealed partial class PlayGameServicesManager
{
    public void OnNewUserLoggedIn(string userId) => newUserLoggedIn?.Invoke(userId);
    public void OnFirstTimeUserLoggedIn(string userId) => firstTimeUserLoggedIn?.Invoke(userId);
    public void OnNewUSerDataSynced() => newUserDataSynced?.Invoke();
}

namespace Ferrowind;

/// Sends the player of an old version to the new one.
public sealed class UpdateCheckerPopUp : Component
{
    public string playStoreURL = "";

    public void OnUpdateButtonClicked() => World.Device.Open(new(playStoreURL));
    public void OnExitButtonClicked() => World.Device.Quit();
}

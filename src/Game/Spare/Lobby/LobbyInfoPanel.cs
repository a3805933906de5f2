namespace Ferrowind;

/// Tells something about the lobby, and leads back after a while.
public sealed class LobbyInfoPanel : Component
{
    const float Seconds = 4;

    public Text infoText = null!;

    protected override void OnEnable() => this.InvokeActionCancelOnDisable(GoBack, Seconds);

    public void Display(string info)
    {
        infoText.Value = info;
        Object.Active = true;
    }

    void GoBack()
    {
        MainMenuManager.Instance.BackButtonPressed(useFader: false, clearAll: true);
        Object.Active = false;
    }
}

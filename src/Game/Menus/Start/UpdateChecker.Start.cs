namespace Ferrowind;

public sealed partial class UpdateChecker
{
    const float SecondsOfCheck = 2;

    static readonly WorldValue<UpdateChecker?> instance = new();

    public static UpdateChecker Instance => instance.Value!;

    protected override void OnCreate() => instance.Value ??= this;

    /// The start-up check; when it is done the menu opens.
    public void CheckForUpdatedVersion() => Routines.Run(CheckingLatestVersion());

    static IEnumerator<Wait> CheckingLatestVersion()
    {
        yield return Wait.Seconds(SecondsOfCheck);
        PrefabManager.Instance.LoadPlayerPrefab();
        StartGameUI.Instance.EnableMainUI();
        StartScreenUIManager.Instance.HideLoadingScreen();
    }
}

namespace Ferrowind;

public sealed partial class MainMenuManager
{
    /// For the way back from the tutorial: the loading screen goes when the menu is there.
    public void TutorialCompleted() => Scenes.Loaded += MainSceneLoaded;
}

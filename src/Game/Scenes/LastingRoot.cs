using StartData = Tovrek.Ferrowind2.DataManager;

namespace Ferrowind;

/// What lives from the first scene to the end of the program, whichever scene is the first.
public static class LastingRoot
{
    const string RootName = "Ferrowind";

    public static void Build(SceneBuilder scene) => scene.AddOnce(RootName, root =>
    {
        root.KeepAcrossScenes();
        Part<DataManager>("Profile");
        Part<StartData>("MatchSettings");
        Part<GameModeManager>("Modes").SetGameMode(GameMode.TeamdeathMatch);
        Part<AudioManager>("Audio");
        Part<AudioListenerInstance>("Ear");
        Part<PrefabManager>("Soldiers");

        T Part<T>(string name) where T : Component => new SceneObject(name, root.Transform).Add<T>();
    });
}

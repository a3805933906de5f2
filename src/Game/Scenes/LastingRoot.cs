using static Ferrowind.Skin;

namespace Ferrowind;

/// What lives from the first menu or match to the end of the program: profile, managers, and the whole interface.
public static class LastingRoot
{
    const string RootName = "Ferrowind";

    public static void Build(SceneBuilder scene)
    {
        PlayGameServicesManager.Build(scene);
        scene.AddOnce(RootName, BuildRoot);
    }

    static void BuildRoot(SceneObject root)
    {
        root.KeepAcrossScenes();
        var profile = Part<DataManager>("Profile");
        // In units: from above one sees everything small.
        (profile.remoterOutlineOrhoSize, profile.remoterOutlinePerspecSize) = (0.12f, 0.025f);
        ContentPrices.HandTo(profile);
        Part<LatestTime>("Time");
        Part<StartData>("MatchSettings");
        Part<Session>("Session");
        Part<GameModeManager>("Modes").SetGameMode(GameMode.TeamdeathMatch);
        Part<AudioManager>("Audio");
        Part<AudioListenerInstance>("Ear");
        Part<PrefabManager>("Soldiers");
        Part<UpdateChecker>("Tuning");
        Part<HeyzapAdManager>("Adverts");
        Part<TimerConnection>("LentGuns");
        Part<TimerUpgrader>("Upgrades");
        var online = Part<NetworkManager>("Online").Object;
        online.Add<PhotonLauncher>();
        online.Add<NetworkManagerEventRegister>();
        Interface(root);
        online.Add<OnlineRoad>();
        online.Add<CustomRooms>();
        root.Add<LastSave>();

        T Part<T>(string name) where T : Component => new SceneObject(name, root.Transform).Add<T>();
    }

    static void Interface(SceneObject root)
    {
        Fader(root.Transform);
        root.Add<StartScreenUIManager>(manager => manager.loadingPanel = LoadingScreen.Build(root.Transform));
        root.Add<StartScreenUIEventRegister>();

        var hub = Menus.Build(root.Transform);
        root.Add<UiManager>(manager =>
        {
            (manager.mainmenu, manager.mainmenuHeadding) = (hub, hub.mainMenuHeading);
            (manager.onlineCreateJoinPanel, manager.onlineGameDataSetPanel) = (Panel<OnlineCreateJoinPanel>(), Panel<OnlineGameDataSetPanel>());
            manager.onlinePlayerListPanel = Panel<OnlinePlayerListPanel>();
            (manager.lanCreateJoinPanel, manager.lanGameDataSetPanel) = (Panel<LANCreateJoinPanel>(), Panel<LANGameDataSetPanel>());
            (manager.lanJoinGamePanel, manager.lanPlayerListPanel) = (Panel<LANJoinGamePanel>(), Panel<LANPlayerListPanel>());
        });
        var popups = hub.errorPopup.Transform.Parent!;
        var missions = new SceneObject("Missions", root.Transform) { Active = false };
        root.Add<StartGameUI>(start => (start.noInternetPopup, start.missionsManager) = (NoInternetPopup.Build(popups), missions.Add<MissionsManager>()));
        FileNotices.Build(root.Transform, popups);
        Reminders.Build(root.Transform, hub);
        root.Add<PassingSave>(save => save.scoreboard = hub.scoreboardPanel);

        T Panel<T>() where T : Component => hub.screens.Object.GetBelow<T>(hidden: true)!;
    }
}

using Prototype.NetworkLobby;

namespace Ferrowind;

/// Where matches on the local network begin and end, on the set of the menus.
static class LobbyScene
{
    const string Root = "Lobby";

    public static void Build(SceneBuilder scene)
    {
        MenuScene.Build(scene);
        scene.Add("Arenas").Add<AllArenas>();
        // With all that listens to it: a line can be lost in the middle of a match, too.
        scene.AddOnce(Root, root =>
        {
            root.KeepAcrossScenes();
            root.Add<LobbyManager>(lobby =>
            {
                lobby.LobbyPlayerTemplate = lobby.World.Assets.Load<SceneObject>(LobbyRow.Template);
                lobby.lobbyHooks = root.Add<PlayerLobbyHook>();
                lobby.discovery = root.Add<MyNetworkDiscovery>();
            });
            root.Add<LobbyManagerEventRegister>();
            root.Add<NetworkDiscoveryEventRegister>();
        });
    }
}

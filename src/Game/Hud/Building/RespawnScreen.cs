using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;
using static Ferrowind.Skin;

namespace Ferrowind;

static class RespawnScreen
{
    public static RespawningUIPanel Build(Transform screen)
    {
        var cover = Cover(screen, "RespawningUIPanel");
        cover.Object.Active = false;
        return cover.With<RespawningUIPanel>((panel, _) =>
        {
            ShadeBottom(cover, 200);
            panel.respawningText = Number(Box(cover, "respawningText", new(200, 60), new(0, 96), Anchor.Bottom), 56);
            panel.respawnButton = PressButton(cover, "UiRespawn", new(260, 60), panel.RespawnButtonPressed, new(0, 30), Anchor.Bottom, ButtonKind.Primary);
            panel.respawnButton.Object.Add<ControlKey>(key => key.Control = "respawnButton");
            panel.deadInformationPanelRespawn = FeedLayout.Build(cover);
            var watching = Cover(cover, "spectatorControllers");
            panel.spectatorControllers = watching.Object;
            Lens(watching, "spectatorPrevious", "previous", 48, "spectatorPrevious", new(-190, 36), Anchor.Bottom).Does(panel.OnPrevPlayerForSpectatorCameraButtonClicked);
            Lens(watching, "spectatorNext", "next", 48, "spectatorNext", new(190, 36), Anchor.Bottom).Does(panel.OnNextPlayerForSpectatorCameraButtonClicked);
        });
    }
}

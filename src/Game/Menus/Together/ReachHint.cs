using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Tells whom one can meet online, as long as this copy of the game knows no server.
public sealed class ReachHint : Component
{
    public Text line = null!;

    public static void Build(RectTransform place) => place.With<ReachHint>((hint, _) =>
        hint.line = Cover(place, "Reach").Sentence("UiThisComputerOnly", 16, Quiet, TextAlign.Centre));

    protected override void OnEnable() => line.Object.Active = !PhotonLauncher.Instance.HasServer;
}

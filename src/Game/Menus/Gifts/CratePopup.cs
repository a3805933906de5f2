using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// A crate shakes and bursts open, and what was in it rises into the light. A gun can be taken along at once.
public sealed class CratePopup : GiftPopup
{
    const string Pictures = "CrateUi/", BurstSound = "cratebreak", ShakeSound = "ready_gun";
    const int Shakes = 3, Closed = 1, Ajar = 2, Open = 3, Bright = 4;
    const float ShakeSeconds = 0.16f, FrameSeconds = 0.07f, scalingTime = 0.25f, crateDestinationTime = 0.3f;
    const float Near = 1.5f, Swollen = 1.8f;

    static readonly Vector2 startPositionCrate = new(0, 20), destinationValueCrate = new(0, -36);

    public Image crateImage = null!;
    public Button okButton = null!, equipButton = null!;

    /// Also the first word of its pictures.
    string openCrateColor = "";

    RectTransform Crate => (RectTransform)crateImage.Transform;

    public static CratePopup Build(Transform popups) => GiftStage.Build<CratePopup>(popups, (popup, stage) =>
    {
        popup.BuildLights(stage);
        popup.crateImage = Box(stage, "Crate", new(290, 232), startPositionCrate).Picture(null);
        var front = popup.BuildGift(stage);
        popup.okButton = PressButton(front, "UiOk", new(300, 66), popup.Close, new(0, -294), kind: ButtonKind.Primary, letters: 40).GoesBack();
        popup.equipButton = PressButton(front, "UiEquip", new(300, 66), popup.OnPressedPopupEquipButton, new(0, -294), kind: ButtonKind.Primary, letters: 40);
        popup.equipButton.Object.Active = false;
        SignButton(front, "Close", "close", 42, popup.Close, new(-28, -22), Anchor.TopRight).GoesBack();
    });

    /// What the action gives is the player's before the crate moves.
    public void OpenCrate(string colour, Colour light, Func<Present> give)
    {
        Object.Active = true;
        openCrateColor = colour;
        Wrap(give(), light);
        bool isGun = Present.Gun != null;
        (okButton.Object.Active, equipButton.Object.Active) = (!isGun, isGun);
        RunHere(StartCrateAnimation());
    }

    /// On the dashboard one sees the soldier with it.
    public void OnPressedPopupEquipButton()
    {
        if (Present.Gun is { } gun) MainMenuManager.Instance.gunSelectScript.Equip(gun);
        Close();
        if (MainMenuManager.Instance.cratePanelScript is { Object.Active: true } crates) crates.DisableInUi();
    }

    IEnumerator<Wait> StartCrateAnimation()
    {
        Show(Closed);
        Crate.Anchored = startPositionCrate;
        Crate.LocalScale = Vector3.Zero;
        Tweens.Scale(Crate, new(Near), scalingTime).Ease(Ease.BackOut);
        yield return Wait.Seconds(scalingTime);
        for (int i = 0; i < Shakes; i++)
        {
            Show(i % 2 == 0 ? Ajar : Closed);
            AudioManager.Instance.PlaySFX(ShakeSound);
            Tweens.Anchored(Crate, startPositionCrate + new Vector2(i % 2 == 0 ? 14 : -14, 6 + 6 * i), ShakeSeconds / 2).Ease(Ease.SineInOut);
            yield return Wait.Seconds(ShakeSeconds);
        }
        AudioManager.Instance.PlaySFX(BurstSound);
        Show(Open);
        Tweens.Scale(Crate, new(Swollen), FrameSeconds);
        yield return Wait.Seconds(FrameSeconds);
        Show(Bright);
        Tweens.Scale(Crate, Vector3.One, crateDestinationTime).Ease(Ease.BackOut);
        Tweens.Anchored(Crate, destinationValueCrate, crateDestinationTime).Ease(Ease.CubicInOut);
        Reveal();
    }

    void Show(int frame) => crateImage.Sprite = Lasting($"{Pictures}{openCrateColor}{frame}");
}

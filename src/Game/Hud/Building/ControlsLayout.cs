/*
 * Lays out the controls of a match, ties them to their actions, and stores in the hud what it
 * needs to reach later. Buttons work in one of two ways: some are given the name of an input and
 * have no handler here, others run what Does is given. Build makes the groups one after another
 * under one full-size cover, enters them in hud.sides, and has the store built last. Guns, blades
 * and pouch share the bottom edge and count their places from the right out of the same constants,
 * so a changed width moves its neighbours too.
 */
using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;

namespace Ferrowind;

/// Everything that one presses in a match: weapons at the right, legs at the left.
static class ControlsLayout
{
    /// <summary>
    /// Guns is 2 * (172 + 8) = 360, the gap to the next neighbour included; the box of both guns is
    /// 352 wide.
    /// </summary>
    const float Edge = 16, Gap = 8, Round = 36, Slot = 66, GunWidth = 172, Guns = 2 * (GunWidth + Gap);
    /// <summary>
    /// Legs fills five of these places; the sixth is for the chat's button.
    /// </summary>
    const int LegButtons = 6;
    const float SecondsOfPickedRounds = 3;

    /// What one may pick up is listed over the explosives, which open upwards.
    public const float AboveExplosives = 202, PickUpHeight = 74;

    /// The chat's button goes on with their row.
    public const float LastLeg = (LegButtons - 1) * (Round + Gap);
    /// <summary>
    /// HandsRow is 16 + 66 + 12 = 94, which leaves 12 between that row and the slots at the bottom
    /// edge.
    /// </summary>
    const float LegsRow = StatusLayout.Top + 14, HandsRow = Edge + Slot + 12;

    public static void Build(InGamePlayUi hud, RectTransform display, Supplies supplies)
    {
        var full = Cover(display, "fullGameplayControls");
        // Gives the hud one handle on the whole cover. The stick below hangs on the display
        // instead, so it doesn't depend on this.
        hud.fullGameplayControls = full.Object.Add<Canvas>();
        // Also who climbs, and has no hand free for the rest, walks on.
        hud.movementJoystick = Box(display, "movementJoystick", new(1), new(150, 150), Anchor.BottomLeft).With<Stick>((stick, _) =>
            (stick.XAxis, stick.YAxis) = (Constants.CnHorizontalInputString, Constants.CnVerticalInputString));
        // A second stick on the same object, so that one movement feeds both pairs of axes.
        hud.movementJoystick.Object.Add<Stick>(free => (free.XAxis, free.YAxis) =
            (Constants.CnCamNavHorizontalInputString, Constants.CnCamNavVerticalInputString));
        Legs(hud, full);
        Hands(hud, full);
        BothGuns(hud, full);
        Blades(hud, full);
        Pouch(hud, full, supplies);
        PickUp(hud, full);
        // Must follow the groups above, since only what the cover holds by now is entered.
        // Elements inside a group are not entered themselves.
        for (int i = 0; i < full.Count; i++) hud.sides.Add((RectTransform)full[i]);
        StoreLayout.Build(hud, display, supplies.Explosives);
    }

    /// <summary>
    /// Place number n starts 44 * n from the left of the row. Numbers 2 and 3 are used twice, for
    /// pairs that take turns: crouch and stand, autorun on and off.
    /// </summary>
    static void Legs(InGamePlayUi hud, RectTransform full)
    {
        hud.legs = Box(full, "Legs", new(LegButtons * (Round + Gap) - Gap, Round), new(Edge, LegsRow), Anchor.BottomLeft);
        Place("runButton", "run", 0, "Fire2", "Fire2");
        Place("jumpButton", "jump", 1, Constants.JumpString, Constants.JumpString);
        hud.crouchButton = Place("crouchButton", "crouch", 2, "Crouch", "Crouch").Object;
        hud.standbutton = Place("standbutton", "stand", 2, "Crouch", "Crouch").Object;
        hud.autoRunOnButton = Place("autoRunOnButton", "autorun", 3, "autoRunOnButton").Does(hud.AutorunOnButtonClicked).Object;
        var running = Place("autoRunOffButton", "autorun", 3, "autoRunOffButton").Does(hud.AutorunOffButtonClicked);
        // Both autorun buttons bear the same sign; the amber hoop tells that it is running.
        Cover(running, "Runs").Picture(Art("hoop"), Skin.Amber);
        hud.autoRunOffButton = running.Object;
        hud.actionButton = Place("actionButton", "gate", 4, "Action", "Action").Object;
        // These lie exactly on their partners, so one of each pair has to start hidden.
        hud.standbutton.Active = hud.autoRunOffButton.Active = false;

        RectTransform Place(string name, string sign, int number, string keys, string button = "") =>
            Lens(hud.legs, name, sign, Round, keys, new(number * (Round + Gap), 0), Anchor.BottomLeft, button).Teaches();
    }

    /// What the weapon in hand has no use for makes room for the rest.
    static void Hands(InGamePlayUi hud, RectTransform full)
    {
        // With no width of its own and its pivot at the lower right, the row grows to the left,
        // and its right end stays 16 from the edge.
        var row = Box(full, "Hands", new(0, Round), default, Anchor.BottomRight).Row(Gap);
        (row.Pivot, row.Anchored) = (Anchor.BottomRight, new(-Edge, HandsRow));
        var rocket = Place("rocketFireButton", "rocket", "rocketFireButton").Does(hud.OnRocketLauncherFireButtonClicked);
        hud.rocketCountText = Count(rocket);
        hud.rocketFireButton = rocket.Object;
        // The store is built only after this row; the lambda reaches for it when pressed, not now.
        hud.weaponChangeImage = Place("weaponChangeImage", "rifle", "weaponChangeImage").Does(() => StoreLayout.Toggle(hud)).Object;
        hud.detonateButton = Place("detonateButton", "detonate", Constants.CnRFireInputString, Constants.CnRFireInputString).Object;
        hud.gripButton = Place("aimButton1", "grip", Constants.CnAim1InputString, Constants.CnAim1InputString).Object;
        hud.reloadButton = Place("reloadButton", "reload", Constants.CnReloadInputString, Constants.CnReloadInputString).Object;
        hud.aimButton = Place("aimButton", "aim", Constants.CnAimInputString, Constants.CnAimInputString).Object;
        hud.fireButton = Place("fireButton", "fire", Constants.CnFireInputString, Constants.CnFireInputString).Object;
        // They take no room in the row until they are made active.
        hud.rocketFireButton.Active = hud.detonateButton.Active = hud.gripButton.Active = false;

        // The row sets the places, so none is given here.
        RectTransform Place(string name, string sign, string keys, string button = "") =>
            Lens(row, name, sign, Round, keys, default, Anchor.TopLeft, button).Teaches();
    }

    static void BothGuns(InGamePlayUi hud, RectTransform full)
    {
        var guns = Box(full, "gunStatus", new(Guns - Gap, Slot), new(-Edge, Edge), Anchor.BottomRight);
        guns.Surface(null, Colour.Clear);
        // Stored before the next line, which binds the press to this very component.
        hud.gunStatus = guns.Object.Add<GunStatusShower>();
        guns.Presses("gunStatus").Does(hud.gunStatus.GunStatusClicked);
        (hud.gunImages, hud.gunSelectedImg, hud.GunBtn) = (new Image[2], new Image[2], new Button[2]);
        // Gun also fills its number in the three arrays made above, so they must exist first.
        // Number 0 is the primary gun, 1 the secondary.
        hud.gunStatus.primaryGunAmmoText = Gun(0);
        hud.gunStatus.secondaryGunAmmoText = Gun(1);

        // Hung by its top, it needs 12 + 36 + 8 to clear the row of hands and 26 for its own
        // height, 82 in all above the slots.
        var picked = Box(guns, "Picked", new(200, 26), new(-8, 12 + Round + Gap + 26), Anchor.TopRight);
        hud.gunStatus.pickedText = Number(picked, 24, Skin.Amber, TextAlign.Right);
        picked.Object.Add<GunPickupObjectHandle>(shows => shows.onTimeValue = SecondsOfPickedRounds);
        picked.Object.Active = false;

        // The same two texts once more, to be found by the number of the gun.
        hud.gunAmmoTexts = [hud.gunStatus.primaryGunAmmoText, hud.gunStatus.secondaryGunAmmoText];

        Text Gun(int number)
        {
            var slot = Veil(guns, $"GunBtn[{number}]", new(GunWidth, Slot), new(number * (GunWidth + Gap), 0), Anchor.BottomLeft);
            // Added before the gun's picture and its rounds, so that they lie over it.
            var filling = Cover(slot, "Waits").Picture(null, Skin.Amber.WithAlpha(0.35f));
            filling.Fill = FillKind.Horizontal;
            slot.Object.Add<GunWait>(wait => (wait.hud, wait.slot, wait.filling) = (hud, number, filling));
            // A press and the key go different ways: the press calls OnPrimarySecondaryGunClick,
            // the key calls TakeGun. The name given here is empty because the next line binds the
            // key.
            slot.Presses("").Does(() => hud.OnPrimarySecondaryGunClick(number));
            slot.OnKey(slot.Object.Name, () => hud.TakeGun(number));
            // Presses has put the button on the slot, so it can be fetched only after that.
            hud.GunBtn[number] = slot.Object.Get<Button>()!;
            hud.gunSelectedImg[number] = Selected(slot, GunWidth);
            hud.gunImages[number] = Box(slot, "Gun", new(86, 40), new(8, -2), Anchor.Left).Picture(null);
            hud.gunImages[number].Fit = ImageFit.Whole;
            KeyInCorner(slot, slot.Object.Name);
            return Number(Box(slot, "Ammo", new(76, 44), new(-10, 0), Anchor.Right), 34, align: TextAlign.Right);
        }
    }

    /// A line below what is in the hands.
    static Image Selected(Transform slot, float width) => Box(slot, "Mark", new(width - 28, 3), new(0, 3), Anchor.Bottom).Picture(null, Skin.Amber);

    static void Blades(InGamePlayUi hud, RectTransform full)
    {
        var blades = Box(full, "Blades", new(Slot), new(-Edge - Guns, Edge), Anchor.BottomRight);
        // The second slot lies 94 + 36 + 8 - 16 = 122 above the first, clear of the row of hands.
        // The mark and both arrows hang on the first slot, so the slots come before them.
        hud.knifeObj = [Blade(0, 0), Blade(1, HandsRow + Round + Gap - Edge)];
        hud.bladeSelected = Selected(hud.knifeObj[0].Transform, Slot).Object;
        // Both arrows lie on the same spot of the first slot, told apart by the step they pass on:
        // 0 for up, 1 for down.
        hud.ArrowBtn = Arrow("ArrowBtn", "up", 0);
        hud.knifeArrowDown = Arrow("knifeArrowDown", "down", 1);
        // Brings the blades into their first state by the same call as the down arrow. It comes
        // after slots, mark and arrows are stored, so that the hud finds them.
        hud.OnKnifeArrowBtnClick(1);
        // A key asks for a certain blade, while a press asks for a slot by its number. The keys
        // are therefore bound to the cover and not to a slot.
        full.OnKey("knife", () => hud.TakeBlade(isAxe: false));
        full.OnKey("axe", () => hud.TakeBlade(isAxe: true));

        SceneObject Blade(int number, float y)
        {
            var slot = Veil(blades, $"knifeObj[{number}]", new(Slot), new(0, y));
            // Each slot holds both signs, the axe first, and shows one of them: slot 0 begins with
            // the knife, slot 1 with the axe.
            Picture(slot, "axe").Active = number == 1;
            Picture(slot, "knife").Active = number == 0;
            return slot.Presses("").Does(() => hud.OnKnife0BtnClick(number)).Object;
        }

        // Each has its own key, wherever it lies.
        static SceneObject Picture(RectTransform slot, string blade)
        {
            var sign = Skin.Sign(slot, blade, 34, new(0, -2)).Transform;
            // A child of the sign, so that it hides along with it. 13 - 66 / 2 = -20 puts it left
            // of the middle.
            KeyName((RectTransform)sign, blade, new(13 - Slot / 2, 12), Anchor.Top);
            return sign.Object;
        }

        SceneObject Arrow(string name, string sign, int step)
        {
            var arrow = Box(hud.knifeObj[0].Transform, name, new(18), new(-4, -4), Anchor.TopRight);
            arrow.Picture(Skin.SignOf(sign), Skin.Paper);
            return arrow.Presses(name).Does(() => hud.OnKnifeArrowBtnClick(step)).Object;
        }
    }

    static void Pouch(InGamePlayUi hud, RectTransform full, Supplies supplies)
    {
        // -16 - 360 - 66 - 8 = -450, just left of guns and blades. The medkit goes another slot
        // and gap further, to -524.
        float x = -Edge - Guns - Slot - Gap;
        hud.explosionPickupUi = ExplosivesLayout.Build(full, new(x, Edge), Slot, supplies.Explosives);
        var medkit = Veil(full, "addHealthButton", new(Slot), new(x - Slot - Gap, Edge), Anchor.BottomRight);
        Skin.Sign(medkit, supplies.Medkit.Sign, 34, new(0, -2), colour: Skin.Green);
        KeyInCorner(medkit, "addHealthButton");
        hud.medkitCountText = Count(medkit);
        // The need is passed as a lambda, so that it can be asked anew and isn't fixed while
        // building.
        hud.addHealthButton = medkit.Presses("addHealthButton").Does(hud.OnMedKitButtonClicked).RestsUnless(() => hud.NeedsMedkit).Object;
    }

    /// Over a gun that lies about.
    static void PickUp(InGamePlayUi hud, RectTransform full)
    {
        // Of the 300 across, the picture takes 14 to 124, the name 134 to 244 and the propack's
        // sign 248 to 282. Whoever widens one must move the others.
        var prompt = Veil(full, "gunPickupMenu", new(300, PickUpHeight), new(0, AboveExplosives), Anchor.Bottom);
        hud.deadPlayerGunImage = Box(prompt, "Gun", new(110, 54), new(14, -2), Anchor.Left).Picture(null);
        hud.deadPlayerGunImage.Fit = ImageFit.Whole;
        hud.deadPlayerNameText = Skin.Sentence(Box(prompt, "Owner", new(110, 30), new(134, 0), Anchor.Left), "", 16);
        // Names differ in length, and this one has only 110 before the sign begins.
        hud.deadPlayerNameText.Plain = hud.deadPlayerNameText.Fits = true;
        hud.notActivePropack = Skin.Sign(prompt, "propack", 34, new(-18, 0), Anchor.Right, Skin.Amber);
        KeyInCorner(prompt, "gunPickupMenu");
        // The whole prompt is the button. It rests while a crate is offered, so that a press then
        // doesn't pick up a gun.
        hud.gunPickupMenu = prompt.Presses("gunPickupMenu").Does(hud.PickupGun).RestsUnless(() => !hud.IsCrateOffered).Object;
    }

    /// How many are left, in the lower right corner.
    public static Text Count(RectTransform element) => Number(Box(element, "Count", new(26, 20), new(-6, 5), Anchor.BottomRight), 20, align: TextAlign.Right);
}

namespace Ferrowind;

/// Gives the newcomer one control after the other: the key of a hidden one is dead. Afterwards the display is as before, and he owns as many bombs.
public sealed class TutorialControls : Component
{
    const int ManyThrows = 1000, FewestBombs = 2;

    /// The large sign that says what to press. It fires, too.
    public SceneObject fireBtn = null!;

    readonly Dictionary<int, int> owned = [];
    bool hasBegun, hasBombs;

    public bool Looks { get => Hud.rotationTouchpad.Accepts; set => Hud.rotationTouchpad.Accepts = value; }
    public bool Walks { get => Hud.movementJoystick.Accepts; set => Hud.movementJoystick.Accepts = value; }
    public bool Fires { get => Hud.fireButton.Active; set => Hud.fireButton.Active = value; }
    public bool HasFireHint { get => fireBtn.Active; set => fireBtn.Active = value; }

    static InGamePlayUi Hud => InGamePlayUi.Instance;
    static MainMenuManager Hub => MainMenuManager.Instance;

    /// Missions, running on by oneself, which would lead past the rings, and the place of the clock, which doesn't run.
    static SceneObject[] NotNeeded =>
    [
        Hud.Object.GetBelow<MissionMenu>(hidden: true)!.Object, Utility.GetChildOfName(Hud.Transform, "missionButton")!, Hud.autoRunOnButton,
        Hud.killCountText.Transform.Parent!.Object,
    ];

    static SceneObject Bombs => Hud.explosionPickupUi.Object;

    /// Nothing at first.
    public void Begin()
    {
        hasBegun = true;
        foreach (var kind in Hub.Supplies.Explosives) owned[kind.Id] = kind.Owned;
        ShowDisplay(false);
        Looks = Walks = Bombs.Active = false;
    }

    public void ShowDisplay(bool shows)
    {
        Hud.Object.Active = shows;
        foreach (var part in NotNeeded) part.Active = false;
    }

    /// Sound waves are there for sure, and something else to choose them from.
    public void OfferBombs()
    {
        if (hasBombs) return;
        hasBombs = true;
        foreach (var kind in new[] { Hub.fragGrenade, Hub.sw })
        {
            if (kind.Owned < FewestBombs) Hub.Supplies.Add(kind.Id, Hub.Supplies.PackOf(kind.Id));
            kind.UsageLimits += ManyThrows;
        }
        Bombs.Active = true;
    }

    public void WithdrawBombs()
    {
        Bombs.Active = false;
        ReturnBombs();
    }

    public void OfferGun(int gun, Action<int> take) =>
        Hub.crateInteractionUi.Offer([new() { crateGiftItem = CrateGiftItem.Guns, value = gun }], () => take(gun));

    protected override void OnDestroy()
    {
        if (Hub.Live() == null || Hud.Live() == null || !hasBegun) return;
        Looks = Walks = Fires = Bombs.Active = true;
        foreach (var part in NotNeeded) part.Active = true;
        Hub.crateInteractionUi.Withdraw();
        ReturnBombs();
        DataManager.Instance.SaveGameData(false);
        Hub.FetchRemoteValues();
    }

    /// Once: what he gets afterwards is his.
    void ReturnBombs()
    {
        foreach (var (id, count) in owned) DataManager.Instance.Gamedata.ammoCount.AddOrUpdate(id, count);
        owned.Clear();
    }
}

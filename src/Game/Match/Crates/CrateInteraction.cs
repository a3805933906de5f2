namespace Ferrowind;

/// Lets who stands at a gift crate open it. All that is in it is his at once, and the crate is gone until the next round.
public sealed class CrateInteraction : NearCrate
{
    const string Sound = "Level Up";

    public SceneObject crate = null!, crateCanvas = null!;
    public CrateManager manager = null!;
    public List<CrateItemData> crateItems = [];

    static CrateInteractionUI? Display => MainMenuManager.Instance.Live()?.crateInteractionUi;

    /// The list takes the place of the picture above the crate, which would stand in the line of fire.
    protected override void Show(bool isNear)
    {
        if (crateCanvas != null) crateCanvas.Active = !isNear && crate.Active;
        if (isNear) Display?.Offer(crateItems, Open);
        else Display?.Withdraw();
    }

    void Open()
    {
        AudioManager.Instance.PlaySFX(Sound);
        manager.HuKhuliGaiLaiLoJotiHoiTo(crateItems);
        crate.Active = false;
    }
}

namespace Ferrowind;

/// Lets who stands at a gift crate open it. All that is in it is his at once, and the crate is gone until the next round.
public sealed class CrateInteraction : NearCrate
{
    const string Sound = "Level Up";

    public SceneObject crate = null!;
    public CrateDetector detector = null!;
    public CrateManager manager = null!;
    public List<CrateItemData> crateItems = [];

    static CrateInteractionUI? Display => MainMenuManager.Instance.Live()?.crateInteractionUi;

    protected override void Show(bool isNear)
    {
        detector.IsListed = isNear;
        if (isNear) Display?.Offer(crateItems, Open);
        else Display?.Withdraw();
    }

    void Open()
    {
        AudioManager.Instance.PlaySFX(Sound);
        manager.HuKhuliGaiLaiLoJotiHoiTo(crateItems);
        manager.HuKhuliGai(crate);
    }
}

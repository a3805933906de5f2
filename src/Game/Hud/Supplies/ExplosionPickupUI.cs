namespace Ferrowind;

/// Chooses among the explosives and throws the chosen one.
public sealed class ExplosionPickupUI : Component
{
    public const int Nothing = -1;

    public SceneObject MainExplosionButton = null!, explosiveGridObj = null!, ArrowObj = null!, ArrowDownObj = null!;
    public Text explosionItemNameText = null!;

    /// In the order of the hub's list: on the throw button, and in the grid of the others.
    public SceneObject[] explosiveItemImages1 = [], explosiveBigObj = [];
    public Text[] explosiveItemCount1 = [], explosiveBigItemCount1 = [];

    /// All at once, for the mouse.
    public Canvas explosiveStoreBg = null!;
    public Image[] storeButtons = [];
    public Text[] explosiveItemCount = [];

    /// A key for each kind, which throws it at once. While the grid is open, the same keys choose.
    public SceneObject throwKeys = null!;

    bool isGridOpen;

    public event Action<int>? throwRequested;

    /// The player looks through the explosives, and has done so.
    public event Action? opened, closed;

    public int SelectExploItem { get; private set; }
    public int SelectedExplosiveId => Kinds[SelectExploItem].Id;

    static Consumable[] Kinds => MainMenuManager.Instance.Supplies.Explosives;

    protected override void OnEnable()
    {
        CloseGrid();
        explosiveStoreBg.Enabled = false;
        MainMenuManager.Instance.ResetApplicableUsageLimits();
        SetExplosivesCount();
        MainMenuManager.Instance.OnCheckExplosionAvailableOrNot(false);
    }

    public void SetExplosivesCount()
    {
        for (int i = 0; i < Kinds.Length; i++)
            explosiveItemCount[i].Value = explosiveItemCount1[i].Value = explosiveBigItemCount1[i].Value = $"{Math.Max(0, Kinds[i].Left)}";
    }

    public void ChangeSelectedExplosiveUi()
    {
        for (int i = 0; i < Kinds.Length; i++) explosiveItemImages1[i].Active = explosiveItemCount1[i].Object.Active = i == SelectExploItem;
        explosionItemNameText.Value = Kinds[SelectExploItem].Name;
    }

    /// With nothing left to throw there is no button.
    public void Offer(int kinds)
    {
        MainExplosionButton.Active = kinds > 0;
        ArrowObj.Active = kinds > 1 && !isGridOpen;
    }

    public void Select(int slot)
    {
        if (slot == Nothing)
        {
            Offer(0);
            return;
        }
        SelectExploItem = slot;
        ChangeSelectedExplosiveUi();
    }

    /// While the others are shown, this only hides them.
    public void OnThrowExplosive1()
    {
        if (isGridOpen) CloseGrid();
        else OnThrowExplosive();
    }

    public void OnThrowExplosive() => Throw(SelectExploItem);

    public void Throw(int slot)
    {
        if (Kinds[slot].IsUsable) throwRequested?.Invoke(Kinds[slot].Id);
    }

    // ---- The store

    public void OnExplosiveButtonClicked()
    {
        for (int i = 0; i < Kinds.Length; i++) storeButtons[i].Object.GetAbove<Button>()!.Interactable = Kinds[i].IsUsable;
        InGamePlayUi.MarkChosen(storeButtons, SelectExploItem);
        explosiveStoreBg.Enabled = true;
        opened?.Invoke();
    }

    /// The throw button follows when the store closes.
    public void HighlightExplosive(int explosiveId)
    {
        if (explosiveId == SelectExploItem || !Kinds[explosiveId].IsUsable) return;
        SelectExploItem = explosiveId;
        InGamePlayUi.MarkChosen(storeButtons, explosiveId);
    }

    public void OnOuterClickedMethod()
    {
        if (!explosiveStoreBg.Enabled) return;
        ChangeSelectedExplosiveUi();
        explosiveStoreBg.Enabled = false;
        closed?.Invoke();
    }

    // ---- The grid

    public void OnExplosiveArrowButtonClicked()
    {
        for (int i = 0; i < Kinds.Length; i++) explosiveBigObj[i].Active = i != SelectExploItem && Kinds[i].IsUsable;
        SetGrid(true);
        opened?.Invoke();
    }

    public void OnArrowDownBtnClick() => CloseGrid();

    public void GridExplosiveButtonClicked(int explosiveID)
    {
        if (explosiveID == SelectExploItem) return;
        Select(explosiveID);
        CloseGrid();
    }

    void CloseGrid()
    {
        bool wasOpen = isGridOpen;
        SetGrid(false);
        if (wasOpen) closed?.Invoke();
    }

    void SetGrid(bool isOpen)
    {
        isGridOpen = isOpen;
        (explosiveGridObj.Active, ArrowDownObj.Active, ArrowObj.Active, throwKeys.Active) = (isOpen, isOpen, !isOpen, !isOpen);
    }
}

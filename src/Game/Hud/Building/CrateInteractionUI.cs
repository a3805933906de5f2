using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;

namespace Ferrowind;

/// Lists what is in the gift crate at which the player stands. One press takes it all, and shows for a moment that he has it.
public sealed class CrateInteractionUI : Component
{
    const string Control = "crateMenu";
    const float Width = 250, RowHeight = 40, Margin = 8, SecondsAfterwards = 1.6f;
    const float Height = ControlsLayout.AboveExplosives, AboveGun = Height + ControlsLayout.PickUpHeight + Margin;

    /// As many as the fullest crate so far has needed.
    readonly List<(SceneObject Row, Image Picture, Text Label, SceneObject Tick)> rows = [];

    public InGamePlayUi hud = null!;

    Action? crateGiftClaim;

    public static CrateInteractionUI Build(RectTransform full, InGamePlayUi hud)
    {
        var menu = Veil(full, Control, new(Width, RowHeight), new(0, Height), Anchor.Bottom);
        menu.Object.Active = false;
        KeyInCorner(menu, Control);
        return menu.Presses(Control).With<CrateInteractionUI>((list, _) =>
        {
            list.hud = hud;
            menu.Does(list.OnClickedItemEquip);
        });
    }

    public void Offer(List<CrateItemData> items, Action claim)
    {
        crateGiftClaim = claim;
        while (rows.Count < items.Count) AddRow();
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].Row.Active = i < items.Count;
            rows[i].Tick.Active = false;
            if (i >= items.Count) continue;
            rows[i].Label.Value = items[i].Label;
            rows[i].Picture.Load(items[i].Picture);
        }
        ((RectTransform)Transform).SizeDelta = new(Width, items.Count * RowHeight + Margin);
        Object.Active = hud.IsCrateOffered = true;
    }

    public void Place(bool isAboveGun)
    {
        var menu = (RectTransform)Transform;
        menu.Anchored = new(0, (isAboveGun ? AboveGun : Height) + menu.SizeDelta.Y / 2);
    }

    /// What was just taken stays to be read.
    public void Withdraw()
    {
        if (crateGiftClaim == null) return;
        crateGiftClaim = null;
        Object.Active = hud.IsCrateOffered = false;
    }

    public void OnClickedItemEquip()
    {
        if (crateGiftClaim is not { } claim) return;
        crateGiftClaim = null;
        hud.IsCrateOffered = false;
        foreach (var row in rows) row.Tick.Active = true;
        claim();
        Routines.After(SecondsAfterwards, () =>
        {
            if (crateGiftClaim == null) Object.Active = false;
        });
    }

    void AddRow()
    {
        var row = Box(Transform, "Item", new(Width - 40, RowHeight), new(32, -Margin / 2 - rows.Count * RowHeight), Anchor.TopLeft);
        var picture = Box(row, "Picture", new(64, RowHeight - 4), default, Anchor.Left).Picture(null);
        picture.Fit = ImageFit.Whole;
        var label = Skin.Sentence(Box(row, "Label", new(Width - 140, RowHeight), new(72, 0), Anchor.Left), "", 17);
        label.Fits = true;
        rows.Add((row.Object, picture, label, Skin.Sign(row, "tick", 26, default, Anchor.Right, Skin.Green).Object));
    }
}

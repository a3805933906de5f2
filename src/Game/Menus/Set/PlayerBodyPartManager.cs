namespace Ferrowind;

/// Shows on the menu's soldier what the player has put on, or tries on.
public sealed class PlayerBodyPartManager : Component
{
    static DataManager Store => DataManager.Instance;

    protected override void OnCreate() => GiveEquippedItems();

    protected override void OnEnable()
    {
        DataManager.GameDataReplaced += GiveEquippedItems;
        DataManager.GameDataSaving += GiveEquippedGun;
        GiveEquippedItems();
    }

    /// Each menu scene brings a soldier of its own.
    protected override void OnStart() => UiManager.instance.mainmenu.playerCustomization.playerBodyReference = this;

    protected override void OnDisable()
    {
        DataManager.GameDataReplaced -= GiveEquippedItems;
        DataManager.GameDataSaving -= GiveEquippedGun;
    }

    public void GiveEquippedItems() =>
        EquippedPlayer(Math.Max(1, Store.GetEquippedPlayerCombinationId()), Store.GetEquippedPlayerData()?.equippedTextureId ?? 1);

    /// With the gun that the player carries.
    public void EquippedPlayer(int soldier, int clothes) => Object.Get<MenuSoldier>()!.Wear(soldier, clothes, Store.Gamedata.equipedPrimaryGunId);

    /// Gifts and crates bring guns while he stands there, and lent ones go back. He keeps on what he is trying on.
    void GiveEquippedGun()
    {
        var soldier = Object.Get<MenuSoldier>()!;
        soldier.Wear(soldier.look.Soldier, soldier.look.Clothes, Store.Gamedata.equipedPrimaryGunId);
    }

    /// Nobody but him in the picture, or his comrade, too.
    public void StandAlone(bool alone)
    {
        foreach (var soldier in Transform.Parent!.Object.GetAllBelow<MenuSoldier>(hidden: true))
            if (soldier.Object != Object) soldier.Object.Active = !alone;
    }
}

namespace Ferrowind;

/// The soldier that the player has put on.
public sealed partial class DataManager
{
    const string GenderKey = "Gender";

    /// Chosen at the first start.
    public Gender Gender => LoadData<Gender>(GenderKey, true);

    /// Puts on the first soldier of that gender; the caller saves the profile.
    public void ChooseGender(Gender gender)
    {
        SaveData(gender, GenderKey, true);
        Gamedata.PlayerItems.EquipFirst(gender);
    }

    public PlayerItemData? GetEquippedPlayerData() => Gamedata.PlayerItems.Equipped;
    public int GetEquippedPlayerId() => GetEquippedPlayerData()?.itemId ?? -1;
    public int GetEquippedPlayerCombinationId() => EquippedCombination.playerCombinationId;
    public int GetEquippedPlayerCombinationPlayerId() => EquippedCombination.playerId;

    Players EquippedCombination => PlayerCombinationsHolder.Instance.GetPlayer(GetEquippedPlayerId());
}

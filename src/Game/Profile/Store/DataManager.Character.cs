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

    /// For another player: soldiers and clothes are bought anew.
    void ResetPlayerItemData() => DeleteData(GameData.ItemsKey, true);

    /// The first soldier is of the gender that was chosen at this computer.
    void ResetGenderWiseCharachter() => Gamedata.PlayerItems.EquipFirst(Gender);

    public PlayerItemData? GetEquippedPlayerData() => Gamedata.PlayerItems.Equipped;
    public int GetEquippedPlayerId() => GetEquippedPlayerData()?.itemId ?? -1;
    public int GetEquippedPlayerCombinationId() => EquippedCombination.playerCombinationId;
    public int GetEquippedPlayerCombinationPlayerId() => EquippedCombination.playerId;

    /// The soldier and his clothes when the player has this body in a match: his own, or the one that he gets instead.
    public (int Soldier, byte Clothes) LookAs(int body) => GetEquippedPlayerData() is not { } worn ? (body, (byte)body)
        : (GetEquippedPlayerCombinationPlayerId() == body ? worn.itemId : body, worn.equippedTextureId);

    Players EquippedCombination => PlayerCombinationsHolder.Instance.GetPlayer(GetEquippedPlayerId());
}

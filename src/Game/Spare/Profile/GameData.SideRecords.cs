namespace Ferrowind;

public sealed partial class GameData
{
    public List<byte> UnlockedTextures => PlayerItems.unlockedTextures;

    public string GetEquipedPlayerItemsString() =>
        string.Join(',', UnlockedPlayerItems.Where(item => item.isEquipped).Select(item => $"{item.itemId}-{item.equippedTextureId}"));

    public void MeJitelaDeshSachvo() => DataManager.Instance.SaveData(Utility.ToCommaSeparateList(MeJitelaDesh), WonCountriesKey, true);
    public void MeJitelaDeshServerParMokaljo() => AskForUpload();

    public void Save2XClaimDataToLocal() => Variables.SavePending2XClaims();
}

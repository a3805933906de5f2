using System.Text.Json.Serialization;

namespace Ferrowind;

/// The levels of players. An unknown one needs nothing and gives nothing.
public sealed partial class LevelDataHolder
{
    static readonly WorldValue<LevelDataHolder> instance = new(() => DataTable.Read<LevelDataHolder>("levels", table => table.levelDataList));

    public List<LevelData> levelDataList = [];

    public static LevelDataHolder Instance => instance.Value;

    public int Highest => levelDataList.Count;

    public int GetRequiredXP(int level) => Find(level).requiredXp;
    public Sprite? GetLevelSprite(int level) => Find(level).levelSprite;

    LevelData Find(int level) => levelDataList.Find(row => row.levelNo == level);
}

public struct LevelData
{
    public int levelNo;

    [JsonPropertyName("levelSprite")]
    public string? medalPath;

    /// Experience with which one leaves the level, and what one gets for it.
    public int requiredXp;
    public LevelRewardData levelReward;

    [JsonIgnore]
    public readonly Sprite? levelSprite => medalPath == null ? null : World.Current.Assets.Load<Sprite>(medalPath);
}

public struct LevelRewardData
{
    public float cash, gold, diamond;
}

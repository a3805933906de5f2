using System.Text.Json.Serialization;

namespace Ferrowind;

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

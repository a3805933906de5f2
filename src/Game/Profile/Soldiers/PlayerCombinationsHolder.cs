namespace Ferrowind;

/// The soldiers of the game, 1 to n without a gap. An unknown one has no body, no price and no talent.
public sealed class PlayerCombinationsHolder
{
    static readonly WorldValue<PlayerCombinationsHolder> instance =
        new(() => DataTable.Read<PlayerCombinationsHolder>("characters", table => table.players, table => table.textureData));

    public List<Players> players = [];

    /// Clothes are the same for all.
    public List<TexturesData> textureData = [];

    public static PlayerCombinationsHolder Instance => instance.Value;

    public Players GetPlayer(int combinationId) => players.Find(each => each.playerCombinationId == combinationId);
    public List<int>? GetplayerCombinationIdList(int combinationId) => GetPlayer(combinationId).playerCombination;
    public int GetPlayerTexturePrice(int textureId) => textureData.Find(each => each.textureId == textureId).texturePrice;
}

public struct TexturesData
{
    public int textureId;

    /// In diamonds.
    public int texturePrice;
}

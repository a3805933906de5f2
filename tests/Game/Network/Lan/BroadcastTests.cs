namespace Ferrowind.Tests;

public sealed class BroadcastTests
{
    const string Text = "TIGER's Host,5,DeathMatch,RuinMaze,4,1";

    [Theory]
    [InlineData("TIGER's Host", "TIGER's Host")]
    [InlineData("Tea, cake\r\nand more", "Tea cakeand more")]
    [InlineData("Somebody with a name that is far too long", "Somebody with a name that is far")]
    public void A_match_is_advertised_whatever_its_host_is_called(string name, string heard)
    {
        var match = new BroadcastData { gameName = name, maxPlayers = 5, mazeName = "RuinMaze", AvailablePlayerCount = 4, JoinedPlayerCount = 1 };
        string text = match.SerializeBroadcastData();
        Assert.Equal(Text.Replace("TIGER's Host", heard), text);
        var found = BroadcastData.DeserializeBroadcastData(text)!;
        Assert.Equal((heard, 5, "DeathMatch", "RuinMaze", 4, 1),
            (found.gameName, found.maxPlayers, found.gameMode, found.mazeName, found.AvailablePlayerCount, found.JoinedPlayerCount));
    }

    [Fact]
    public void It_travels_in_two_bytes_a_letter()
    {
        byte[] bytes = CustomNetworkDiscovery.StringToBytes(Text);
        Assert.Equal(76, bytes.Length);
        Assert.Equal([0x54, 0, 0x49, 0, 0x47, 0, 0x45, 0, 0x52, 0, 0x27, 0], bytes[..12]);
        Assert.Equal(Text, CustomNetworkDiscovery.BytesToString(bytes));
    }

    [Theory]
    [InlineData("")]
    [InlineData("HELLO")]
    [InlineData("A,5,DeathMatch,RuinMaze,4")]
    [InlineData("A,many,DeathMatch,RuinMaze,4,1")]
    [InlineData("A,5,DeathMatch,RuinMaze,4,99999999999")]
    public void What_is_no_advertisement_is_ignored(string text) => Assert.Null(BroadcastData.DeserializeBroadcastData(text));
}

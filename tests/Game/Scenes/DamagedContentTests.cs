using Ferrowind.Tests.Content;

namespace Ferrowind.Tests;

public sealed class DamagedContentTests
{
    [Theory]
    [InlineData("characters", """{"players": [null]}""")]
    [InlineData("input", """{"inputs": [{"name": "Fire", "keys": ["A"]}]}""")]
    [InlineData("maps", "{")]
    [InlineData("weapons", null)]
    public void Without_a_table_that_a_match_needs_the_game_does_not_begin(string table, string? text)
    {
        using var folder = new TemporaryFolder();
        Directory.CreateDirectory(folder.File("data"));
        foreach (string file in Directory.GetFiles(Row.Folder)) File.Copy(file, Path.Combine(folder.File("data"), Path.GetFileName(file)));
        string damaged = folder.File($"data/{table}.json");
        if (text == null) File.Delete(damaged);
        else File.WriteAllText(damaged, text);
        var refusal = Assert.Throws<InvalidDataException>(() => World.Create(new() { ContentFolder = folder.Path, Setup = GameContent.Start }));
        Assert.Contains($"\"{table}\"", refusal.Message);
    }
}

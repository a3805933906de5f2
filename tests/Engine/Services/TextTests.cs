using Ferrowind.Engine.Interface;
using Ferrowind.Engine.Services;
using Ferrowind.Tests.Assets;

namespace Ferrowind.Tests;

public sealed class TextTests : IDisposable
{
    readonly ContentFolder content = new();

    public TextTests()
    {
        content.Write("data/texts.en.json",
            """{ "language": "English", "code": "en", "terms": { "play": "PLAY", "kills": "{[VALUE]} kills with {[GUN]}{[NOBODY]}!", "odd": "a {[ b" } }""");
        content.Write("data/texts.de.json", """{ "code": "de", "terms": { "play": "SPIELEN" } }""");
    }

    public void Dispose() => content.Dispose();

    [Fact]
    public void Terms_become_texts_with_the_parameters_of_the_moment()
    {
        using var world = content.Open();
        int value = 3;
        world.Texts.Parameters.Add(name => name == "VALUE" ? $"{value}" : null);
        world.Texts.Parameters.Add(name => name is "VALUE" or "GUN" ? "Thumper" : null);
        Assert.Equal("3 kills with Thumper!", world.Texts.Translate("kills"));
        value = 4;
        Assert.Equal("4 kills with Thumper!", world.Texts.Find("kills"));
        Assert.Equal("a {[ b", world.Texts.Translate("odd"));
        Assert.Equal(("unknown", null), (world.Texts.Translate("unknown"), world.Texts.Find("unknown")));
    }

    [Fact]
    public void What_shows_follows_the_language()
    {
        using var world = content.Open();
        using var _ = world.Enter();
        var label = SceneObject.Element("label", null);
        var text = label.Add<Text>();
        label.Add<LocalizedText>(localized => localized.Term = "play");
        Assert.Equal("PLAY", text.Value);

        int changes = 0;
        world.Texts.Changed += () => changes++;
        world.Texts.Language = "de";
        world.Texts.Language = "xx";
        Assert.Equal(("SPIELEN", "de", 1), (text.Value, world.Texts.Language, changes));
    }
}

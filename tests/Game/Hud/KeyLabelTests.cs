/*
 * Gives a bare world a keyboard of its own and checks that a label follows the letter this
 * keyboard has for its key.
 */
namespace Ferrowind.Tests;

public sealed class KeyLabelTests
{
    [Fact]
    public void A_sign_names_its_key_as_the_keyboard_does_that_the_player_has_chosen()
    {
        const float letters = 11;
        var desk = new Mouse();
        using var world = Engine.World.Create(new() { Setup = static _ => { } });
        world.Input.Device = desk;
        var name = world.Ask(() => SceneObject.Element("Key", null).Add<Text>());
        world.Ask(() => name.Object.Add<KeyLabel>(label => (label.text, label.key, label.size) = (name, Key.M, letters)));
        Assert.Equal("M", name.Value);

        desk.Letters[Key.M] = ',';
        world.Run(0.1f);
        Assert.Equal(",", name.Value);
        Assert.True(name.Size > letters * 2, "nobody can read it");

        // Without an entry the key goes by its own name again, and the size has to fall back to
        // 11.
        desk.Letters.Clear();
        world.Run(0.1f);
        Assert.Equal(("M", letters), (name.Value, name.Size));
    }
}

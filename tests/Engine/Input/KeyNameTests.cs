using Ferrowind.Engine.Input;

namespace Ferrowind.Tests;

public sealed class KeyNameTests
{
    [Theory]
    [InlineData("W", Key.W)]
    [InlineData("w", Key.W)]
    [InlineData("1", Key.Digit1)]
    [InlineData("Mouse Left", Key.MouseLeft)]
    [InlineData("Left Ctrl", Key.LeftCtrl)]
    [InlineData("LeftShift", Key.LeftShift)]
    [InlineData("Return", Key.Enter)]
    [InlineData("F9", Key.F9)]
    [InlineData("87", Key.None)]
    [InlineData("Fire", Key.None)]
    [InlineData("", Key.None)]
    public void Keys_are_found_by_name(string name, Key key) => Assert.Equal(key, KeyNames.Parse(name));
}

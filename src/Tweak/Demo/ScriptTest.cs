namespace Ostrikan;

/// Something to try bindings on: numbers that show, and methods that say that they were called.
public sealed class ScriptTest : Component
{
    public Text coinsText = null!;
    public int intField, coins;

    int privateField;

    public int intProperty { get => privateField; set => privateField = value; }

    protected override void OnFrame() => coinsText.Value = $"Coins {coins}";

    public void EnableCheats() => World.Log.Info($"{Name} - Cheats are now active");
    public void ActivateGodMode() => World.Log.Info($"{Name} - Good Mode!!");
    public void ReplaceGraphics(string text) => World.Log.Info($"{Name} - Invoked ReplaceGraphics( {text} ) ");
    public string? EmptyFuncwithStrRet() => null;
}

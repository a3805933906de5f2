namespace Ferrowind;

/// How a player calls himself.
public static class PlayerName
{
    public const int Longest = 16;

    /// It is kept whole, and at once. Nothing is no name.
    public static void Change(string name)
    {
        if (name.Length == 0) return;
        DataManager.Instance.Gamedata.playerName = name;
        MainMenuManager.Instance.mainMenuHeading.SetTextInUI(name);
        DataManager.Instance.SaveGameData(true);
    }

    /// The box in which one writes it.
    public static InputField Box(Transform parent, Vector2 size, Vector2 at, Vector2 on, float letters, Action ended)
    {
        var box = Elements.Box(parent, "UiYourName", size, at, on);
        box.Surface(colour: Skin.Night);
        Elements.Box(box, "Edge", new(size.X, 3), default, Anchor.Bottom).Picture(null, Skin.Amber);
        return box.With<InputField>((field, _) =>
        {
            field.Limit = Longest;
            field.Text = Elements.Cover(box, "Text", left: 12, right: 12).Headline("", letters);
            field.Caret = Elements.Box(box, "Caret", new(2, letters * 0.8f));
            field.Caret.Picture(null, Skin.Amber);
            field.Ended += _ => ended();
        });
    }
}

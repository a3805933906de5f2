namespace Ferrowind;

/// How all screens of the game look: colours, letters, and ready parts to build them from. Amber means "press here".
public static partial class Skin
{
    /// Headings, buttons and numbers; in capitals only.
    public const string Capitals = "BebasNeue";

    const string Folder = "skin/", Signs = "skin/signs/";

    public static readonly Colour Night = Colour.Parse("#18202e"), Steel = Colour.Parse("#3d4d68"), Amber = Colour.Parse("#ffb52e"),
        Sky = Colour.Parse("#4cc3ff"), Red = Colour.Parse("#ff4a3d"), Green = Colour.Parse("#6fdc5a"), Paper = Colour.Parse("#f4f1e8");

    /// Who fights beside the player, and whom he fights: their marks, names and scores.
    public static readonly Colour Friend = Sky, Foe = Red;

    /// For words that explain others.
    public static readonly Colour Quiet = Paper.WithAlpha(0.66f);

    /// Behind windows.
    public static readonly Colour Dusk = new(0.03f, 0.045f, 0.07f, 0.72f);

    /// For a screen that is never taken down. Image.Load is for pictures that are seen for a while.
    public static Sprite? Lasting(string picture) => World.Current.Assets.Load<Sprite>(picture);

    static Sprite? Art(string name) => World.Current.Assets.Load<Sprite>(Folder + name);
}

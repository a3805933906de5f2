using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

/// What the player owns during a match.
public sealed class MoneyRow : Component
{
    const float CountingSeconds = 1, Width = 84, Height = 30;

    static readonly string[] pictures = [Constants.MaxCash, Constants.Gold, Constants.Diamond];

    readonly int[] shown = new int[3];
    readonly Text[] numbers = new Text[3];

    Tween? counting;

    static GameData Profile => DataManager.Instance.Gamedata;

    public static MoneyRow Build(RectTransform parent, Vector2 at, Vector2 on) =>
        Box(parent, "Money", new(3 * Width, Height), at, on).With<MoneyRow>((money, row) =>
        {
            for (int i = 0; i < pictures.Length; i++)
            {
                Box(row, "Picture", new(Height), new(i * Width, 0), Anchor.Left).Picture(World.Current.Assets.Load<Sprite>(pictures[i]));
                money.numbers[i] =
                    Glass.Number(Box(row, "Amount", new(Width - Height - 6, Height), new(i * Width + Height + 4, 0), Anchor.Left), 22, align: TextAlign.Left);
                money.numbers[i].Fits = true;
            }
        });

    public void Show()
    {
        counting?.Cancel();
        Write(Profile.Cash, Profile.Gold, Profile.Diamond);
    }

    /// From what it has shown to what there is now.
    public void Count()
    {
        var (cash, gold, diamonds) = (shown[0], shown[1], shown[2]);
        counting?.Cancel();
        counting = Tweens.Value(Object, 0, 1, CountingSeconds, part =>
            Write(Between(cash, Profile.Cash, part), Between(gold, Profile.Gold, part), Between(diamonds, Profile.Diamond, part)));

        static int Between(int from, int to, float part) => from + (int)((to - from) * (double)part);
    }

    void Write(int cash, int gold, int diamonds)
    {
        (shown[0], shown[1], shown[2]) = (cash, gold, diamonds);
        for (int i = 0; i < shown.Length; i++) numbers[i].Value = $"{shown[i]}";
    }
}

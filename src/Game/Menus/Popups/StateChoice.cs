using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Two states of the profile side by side, with what was reached in each: the present one on the left.
public sealed class StateChoice : Component
{
    public const float Height = 222;
    const float CardWidth = 294, Gap = 12, RestartFade = 0.5f;

    static readonly Vector2 card = new(CardWidth, Height - 12);

    Text hereRounds = null!, thereRounds = null!;
    RectTransform hereMoney = null!, thereMoney = null!;
    ElsewhereNews question = null!;
    Action close = null!;

    public static StateChoice Build(RectTransform box, Vector2 at, Action close) =>
        Box(box, "States", new(2 * CardWidth + Gap, Height), at, Anchor.Top).With<StateChoice>((choice, place) =>
        {
            choice.close = close;
            (choice.hereRounds, choice.hereMoney) = Card(place, "Here", Anchor.TopLeft);
            (choice.thereRounds, choice.thereMoney) = Card(place, "There", Anchor.TopRight);
            var size = new Vector2(CardWidth - 40, 50);
            PressButton(place, "UiStayHere", size, () => choice.Decide(isOther: false), new(20, 26), Anchor.BottomLeft, ButtonKind.Primary).GoesBack();
            PressButton(place, "UiGoThere", size, () => choice.Decide(isOther: true), new(-20, 26), Anchor.BottomRight);
        });

    public void Show(ElsewhereNews question)
    {
        this.question = question;
        var store = DataManager.Instance;
        Show(store.Gamedata, hereRounds, hereMoney);
        if (store.Read(question.Other!) is { } there) Show(there, thereRounds, thereMoney);
    }

    static (Text Rounds, RectTransform Money) Card(RectTransform place, string name, Vector2 on)
    {
        var plate = Box(place, name, card, default, on);
        plate.Picture(null, Steel.WithAlpha(0.5f));
        var rounds = Box(plate, "Rounds", new(CardWidth - 20, 40), new(0, -8), Anchor.Top).Headline("", 32, align: TextAlign.Centre);
        return (rounds, Box(plate, "Money", new(CardWidth - 40, 66), new(0, -56), Anchor.Top));
    }

    static void Show(GameData profile, Text rounds, RectTransform money)
    {
        rounds.Value = World.Current.Texts.Count(profile.GamesPlayed, "UiRounds");
        while (money.Count > 0) money[0].Object.DestroyNow();
        Payment(money, new(profile.Cash, profile.Gold, profile.Diamond), 38);
    }

    void Decide(bool isOther)
    {
        close();
        if (isOther) ScreenFader.Instance.FadeIn(RestartFade, null, () => PlayGameServicesManager.Instance.Decide(question, isOther: true));
        else PlayGameServicesManager.Instance.Decide(question, isOther: false);
    }
}

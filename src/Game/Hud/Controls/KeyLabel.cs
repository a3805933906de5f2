namespace Ferrowind;

/// Names a key as the player's own keyboard does, also after he has chosen another one. Signs are written larger, or nobody could read a comma.
public sealed class KeyLabel : Component
{
    const string Low = ",.¸˛", High = "`´^~¯˘˙¨°˝ˇ'\"*";
    const float OfSmallSigns = 2.4f, OfOthers = 1.5f, ToMiddle = 0.3f; // parts of the size of plain letters

    public Text text = null!;
    public Key key;

    /// Of letters.
    public float size;
    public Vector2 place;

    char? letter;

    protected override void OnEnable() => Show();

    protected override void OnLateFrame()
    {
        if (Input.LetterOn(key) != letter) Show();
    }

    void Show()
    {
        letter = Input.LetterOn(key);
        text.Value = Input.Label(key);
        bool isLow = Low.Contains(text.Value), isHigh = High.Contains(text.Value);
        text.Size = size * (isLow || isHigh || text.Value == "-" ? OfSmallSigns : char.IsAsciiLetterOrDigit(text.Value[0]) ? 1 : OfOthers);
        ((RectTransform)Transform).Anchored = place + Vector2.UnitY * text.Size * (isLow ? ToMiddle : isHigh ? -ToMiddle : 0);
    }
}

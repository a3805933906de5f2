namespace Ferrowind;

/// Shortens a text that is too long for its place.
public sealed class TextLimit : Component
{
    public Text? Name_text;
    public int text_Limit = 15;

    protected override void OnCreate() => Name_text ??= Object.Get<Text>();

    protected override void OnEnable()
    {
        if (Name_text!.Value.Length > text_Limit) Name_text.Value = Name_text.Value[..text_Limit] + "..";
    }
}

using Ferrowind.Engine.Interface;

namespace Ferrowind.Engine.Services;

/// Keeps the text element on its object in the player's language.
public sealed class LocalizedText : Component
{
    string term = "";

    public string Term
    {
        get => term;
        set
        {
            term = value;
            Translate();
        }
    }

    protected override void OnEnable()
    {
        World.Texts.Shown(this);
        Translate();
    }

    protected override void OnDisable() => World.Texts.Hidden(this);

    internal void Translate()
    {
        if (term != "" && Object.Get<Text>() is { } text) text.Value = World.Texts.Translate(term);
    }
}

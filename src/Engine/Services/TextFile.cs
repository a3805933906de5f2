namespace Ferrowind.Engine.Services;

/// One language's texts, as its file has them: data/texts.CODE.json.
sealed class TextFile
{
    public string code = "";
    public Dictionary<string, string> terms = [];
}

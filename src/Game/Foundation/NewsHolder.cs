namespace Ferrowind;

/// What the game tells about itself.
public sealed class NewsHolder
{
    public const string Pictures = "loadinScreenBg"; // and a number from 1

    static readonly WorldValue<NewsHolder> instance = new(() => DataTable.Read<NewsHolder>("news", news => news.slides));

    public NewsSlide[] slides = [];

    public static NewsHolder Instance => instance.Value;

    /// Adverts tell the same, over the loading pictures.
    public static void Advertise(Adverts adverts)
    {
        int picture = 1;
        foreach (var slide in Instance.slides) adverts.Cards.Add(new(slide.title, slide.text, Pictures + picture++));
    }
}

public sealed class NewsSlide
{
    public string title = "", text = "", button = "", link = "";

    /// Two digits, 0 or 1: the channel's logo shows; the button has an icon.
    public string flags = "00";

    public bool HasLogo => flags is "10" or "11";
    public bool HasIcon => flags is "01" or "11";
}

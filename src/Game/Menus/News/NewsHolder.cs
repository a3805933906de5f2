namespace Ferrowind;

/// What the game tells about itself.
public sealed class NewsHolder
{
    static readonly WorldValue<NewsHolder> instance = new(() => DataTable.Read<NewsHolder>("news", news => news.slides));

    public NewsSlide[] slides = [];

    public static NewsHolder Instance => instance.Value;
}

namespace Ferrowind;

public sealed class NewsSlide
{
    public string title = "", text = "", button = "", link = "";

    /// Two digits, 0 or 1: the channel's logo shows; the button has an icon.
    public string flags = "00";

    public bool HasLogo => flags is "10" or "11";
    public bool HasIcon => flags is "01" or "11";
}

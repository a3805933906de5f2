using System.Globalization;

namespace Ferrowind.Careless;

/// What one of the players does, and for how many seconds all wait afterwards. As a line of text: "0 Click 0.5 Menus/MainMenu/UiBattle".
sealed record Step(int Who, Deed Deed, string What = "", float Wait = 0.5f)
{
    public static Step Read(string line)
    {
        string[] parts = line.Split(' ', 4);
        var (who, wait) = (int.Parse(parts[0], CultureInfo.InvariantCulture), float.Parse(parts[2], CultureInfo.InvariantCulture));
        return new(who, Enum.Parse<Deed>(parts[1]), parts.Length > 3 ? parts[3] : "", wait);
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Who} {Deed} {Wait:R} {What}").TrimEnd();
}

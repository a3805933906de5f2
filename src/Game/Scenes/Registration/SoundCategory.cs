namespace Ferrowind;

public sealed class SoundCategory
{
    public string name = "";
    public string? parent;
}

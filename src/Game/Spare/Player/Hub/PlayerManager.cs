namespace Ferrowind;

public sealed partial class PlayerManager
{
    public int myHashCode => Transform.Id;
}

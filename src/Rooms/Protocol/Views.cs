namespace Ferrowind.Rooms;

/// Numbers of the objects that speak in a room. They tell the owner, so that nobody has to be asked for one.
public static class Views
{
    /// Objects of the scene count from 1, in order of creation.
    public const int LastOfScene = 31;
    public const int PerPlayer = 1000;
    const int FirstOwner = 100;

    public static int Number(int player, int index) => (FirstOwner + player) * PerPlayer + index;

    /// 0 for an object of the scene, null for what can't be a view.
    public static int? Owner(int view)
    {
        if (view is >= 1 and <= LastOfScene) return 0;
        int owner = view / PerPlayer - FirstOwner;
        return owner is >= 1 and <= Limits.LastNumber ? owner : null;
    }
}

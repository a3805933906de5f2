namespace Ferrowind;

public sealed partial class SavedGamesManager
{
    /// The others forget this computer.
    public void DeleteGameData()
    {
        if (folder is not { } place) return;
        standing = new(place.Player);
        Do(place.Delete, _ => { });
    }
}

namespace Ferrowind;

sealed partial class SavedGameFolder
{
    public void Delete() => File.Delete(OwnFile);
}

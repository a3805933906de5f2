namespace Ferrowind.Rooms;

/// Takes questions to the directory. The answers come later, to Rooms.Answer.
interface IDirectoryDesk
{
    void Ask(int number, Question question, string about);
    void Tell(string room, string kind, bool isOffered);
    void Forget(string room, string kind);
}

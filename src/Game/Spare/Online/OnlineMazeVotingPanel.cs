namespace Ferrowind;

/// Lets those who wait in a room choose another arena.
public sealed class OnlineMazeVotingPanel : Component
{
    string _mazeName = "";

    /// The word of an arena, such as RUIN.
    public string MazeName
    {
        get => _mazeName;
        set
        {
            _mazeName = value;
            if (MapHolder.Instance.maps.Find(map => map.word.Equals(value, StringComparison.OrdinalIgnoreCase)) is not { } map) return;
            Session.Instance.Mazename = map.mazeName;
            NetworkManager.Instance.SetRoomProperties();
        }
    }
}

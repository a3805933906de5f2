using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Lets who leads a room choose another arena while all wait there.
public sealed class OnlineMazeVotingPanel : Component
{
    const float ButtonSize = 42, Edge = 6;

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

    /// On both sides of the arena's picture.
    public static OnlineMazeVotingPanel Build(Transform picture, Action chosen) =>
        Cover(picture, nameof(OnlineMazeVotingPanel)).With<OnlineMazeVotingPanel>((panel, place) =>
        {
            SignButton(place, "Previous", "previous", ButtonSize, () => Step(-1), new(Edge, 0), Anchor.Left);
            SignButton(place, "Next", "next", ButtonSize, () => Step(1), new(-Edge, 0), Anchor.Right);

            void Step(int by)
            {
                panel.Step(by);
                chosen();
            }
        });

    void Step(int by)
    {
        var words = UiManager.instance.onlineGameDataSetPanel.Words;
        int now = words.ToList().IndexOf(MapHolder.Instance.Find(Session.Instance.Mazename)?.word ?? "");
        MazeName = words[(now + by + words.Count) % words.Count];
    }
}

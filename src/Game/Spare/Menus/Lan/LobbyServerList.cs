namespace Ferrowind;

/// The pages of a list of hosts. It begins empty.
public sealed class LobbyServerList : Component
{
    public RectTransform serverListRect = null!;
    public SceneObject noServerFound = null!;
    public int currentPage, previousPage;

    protected override void OnEnable()
    {
        currentPage = previousPage = 0;
        for (int i = serverListRect.Count - 1; i >= 0; i--) serverListRect[i].Object.Destroy();
        noServerFound.Active = false;
    }
}

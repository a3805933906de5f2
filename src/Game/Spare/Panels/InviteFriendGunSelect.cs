namespace Ferrowind;

/// A list of friends, of whom one marks those who are to be invited.
public sealed class InviteFriendGunSelect : Component
{
    public RectTransform content = null!;
    public InputField? SerachBar;
    public Button ClearSearch = null!;

    /// The marked ones.
    public readonly List<string> fidlist = [];

    protected override void OnEnable() => ClearSearch.Object.Active = false;

    /// One can empty the field while something stands in it.
    public void OnSearch() => ClearSearch.Object.Active = SerachBar is { Value.Length: > 0 };

    public void OnClearSearchBarButtonClicked()
    {
        if (SerachBar != null) SerachBar.Value = "";
        OnSearch();
    }

    /// Turns every mark round.
    public void OnInviteAllButtonClicked()
    {
        foreach (var friend in content.Object.GetAllBelow<FreeFriendInvite>(hidden: true))
        {
            friend.toggle.Value = !friend.toggle.Value;
            friend.OnToggleChanged();
        }
    }
}

namespace Ferrowind;

/// A friend in the list of those who can be invited, and what he brings.
public sealed class FreeFriendInvite : Component
{
    const string CashForFriend = "5", GoldForFriend = "1";

    public Toggle toggle = null!;
    public Image Gold = null!, Cash = null!;
    public Text youGetValue = null!;
    public string fid = "";

    public void ImageEnableManage(bool cash, bool gold)
    {
        (Cash.Object.Active, Gold.Object.Active) = (cash, gold);
        youGetValue.Value = cash ? CashForFriend : GoldForFriend;
    }

    public void OnToggleChanged()
    {
        var invited = Object.GetAbove<InviteFriendGunSelect>()!.fidlist;
        invited.Remove(fid);
        if (toggle.Value) invited.Add(fid);
    }
}

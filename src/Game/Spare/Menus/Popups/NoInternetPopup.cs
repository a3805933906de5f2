namespace Ferrowind;

public sealed partial class NoInternetPopup
{
    /// The message is shown as it stands.
    public void SetTextMessageForUpdateAvilable(string message) => Show(message, isUpdate: true, updateBtn: true, retrybtn: false, exitBtn: true);
}

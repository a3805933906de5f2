namespace Ferrowind;

/// What others may show of a player beside his name: a colour, a picture and an account.
public sealed partial class PlayerId
{
    Colour _color;
    string _playerAvatarName = "", _fbId = "";

    public string FbId
    {
        get => _fbId;
        set
        {
            _fbId = value;
            if (value != "") SendPlayerFbId(value);
        }
    }

    public void SendPlayerColorClientMethod(Colour playerColor) => Identity.SendPlayerColorClientMethod(playerColor);
    public void SendPlayerAvatarNameClientMethod(string playerAvatarName) => Identity.SendPlayerAvatarNameClientMethod(playerAvatarName);
    public void SendPlayerFbId(string fbId) => Identity.SendPlayerFbId(fbId);

    public void SetReceivedPlayerColor(Colour playerColor) => _color = playerColor;
    public void SetReceivedPlayerAvatarName(string playerAvatarName) => _playerAvatarName = playerAvatarName;
    public void SetReceivedPlayerFbId(string fbId) => FbId = fbId;
}

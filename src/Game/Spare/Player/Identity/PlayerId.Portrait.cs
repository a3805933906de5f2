namespace Ferrowind;

public sealed partial class PlayerId
{
    public Colour PlayerColor { get => _color; set => SendPlayerColorClientMethod(_color = value); }
    public string PlayerAvatarName { get => _playerAvatarName; set => SendPlayerAvatarNameClientMethod(_playerAvatarName = value); }
}

namespace Ferrowind;

public sealed partial class bl_MiniMap
{
    /// Where the map is now it is to be when it is large.
    public void GetFullMapSize() => (FullMapSize, FullMapPosition) = (MMUIRoot.SizeDelta, MMUIRoot.Anchored - MiddleOfScreen);

    public void ChangeMapSize(bool fullscreen) => isFullScreen = fullscreen;
}

namespace Ferrowind;

/// A soldier that the player owns.
public sealed class PlayerItemData
{
    public byte itemId;
    public bool isEquipped;
    public byte equippedTextureId;
}

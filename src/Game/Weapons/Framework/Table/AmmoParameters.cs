namespace Ferrowind;

public struct AmmoParameters
{
    /// In reserve at first.
    public int defaultAmmo;

    public int ammoToPurchase, ammoPrice;
}

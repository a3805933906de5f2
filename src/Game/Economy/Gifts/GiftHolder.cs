namespace Ferrowind;

/// What each day brings, and what may lie in a crate.
public sealed class GiftHolder
{
    static readonly WorldValue<GiftHolder> instance =
        new(() => DataTable.Read<GiftHolder>("gifts", gifts => gifts.days20, gifts => gifts.days10, gifts => gifts.freeCrate));

    public Gift firstDay = new();
    public Gift[] days20 = [], days10 = [], freeCrate = [];

    /// The number of that outcome, from 1.
    public int whenNoGunLeft = 1;

    public static GiftHolder Instance => instance.Value;
}

/*
 * Gives each kind of kill count a named property over the shared counts. Reading takes the stored
 * number directly, while writing goes through Count with the matching key.
 */
namespace Ferrowind;

public sealed partial class GamePlayEventSync
{
    /// <summary>
    /// The value handed to Count is the new total, not the step: ++ on a count of 2 passes 3.
    /// </summary>
    public int NoOfDoubleKill { get => counts[DoubleKill]; set => Count(DoubleKill, value); }
    public int NoOfTripleKill { get => counts[TripleKill]; set => Count(TripleKill, value); }
    public int NoOfMultiKill { get => counts[MultiKill]; set => Count(MultiKill, value); }
    public int NoOfUltraKill { get => counts[UltraKill]; set => Count(UltraKill, value); }
    public int NoOfKillingSpree { get => counts[KillingSpree]; set => Count(KillingSpree, value); }
    public int NoOfBloodThirsty { get => counts[BloodThirsty]; set => Count(BloodThirsty, value); }
    public int NoOfRampage { get => counts[Rampage]; set => Count(Rampage, value); }
    public int NoOfDominating { get => counts[Dominating]; set => Count(Dominating, value); }
    public int NoOfUnstoppable { get => counts[Unstoppable]; set => Count(Unstoppable, value); }
    public int NoOfGodLike { get => counts[GodLike]; set => Count(GodLike, value); }
    /// <summary>
    /// Sends the given name and count on without touching counts here.
    /// </summary>
    public void OnEventOccured(string eventName, int count) => SendGameEventCount(eventName, count);
}

namespace Ferrowind.Careless;

/// Whom a mishap befalls.
enum Whose
{
    /// The host, or whoever leads the room at that moment.
    Leader,
    EarlyGuest, LastGuest, TwoAtOnce,
}

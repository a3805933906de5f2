namespace Ferrowind.Careless;

/// How friends meet.
enum Road
{
    /// PLAY ONLINE.
    Quick, Rooms, Private, Lan,
}

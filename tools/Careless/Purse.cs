namespace Ferrowind.Careless;

/// What a player has at the beginning.
enum Purse
{
    New, Rich, Poor,

    /// A new level and a finished mission wait for him.
    Busy,
}

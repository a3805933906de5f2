namespace Ferrowind.Tools;

/// What makes an arena look unfinished from some place.
enum Blemish
{
    /// One looks down and sees neither ground nor sea.
    Nothing,
    /// One looks out between or beside the outer walls.
    PastTheWall,
    /// Something is only drawn from its other side, or one stands inside of it.
    FromBehind,
}

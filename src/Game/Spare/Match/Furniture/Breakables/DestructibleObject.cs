/*
 * Hands out the array of pieces itself, or null.
 */
namespace Ferrowind;

public sealed partial class DestructibleObject
{
    public SceneObject[]? GetPieces() => pieces;
}

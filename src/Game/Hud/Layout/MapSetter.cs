namespace Ferrowind;

/// The map moves by itself, between its small and its large place.
public sealed class MapSetter : CustomHUDObjectSetter
{
    public bl_MiniMap map = null!;

    protected override void Move(Vector2 pivot, float scale) => map.PlaceSmall(pivot - new Vector2(0, World.Screen.Height), scale);
}

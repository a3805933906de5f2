namespace Ferrowind.Engine.Navigation;

/// Chooses among a few speeds round the wanted one that which leads past the others and off no edge, as far as the next corner.
internal static class Steering
{
    const int Directions = 9, Choices = 15; // the later choices are slow ones, the last is to wait
    const float Turn = 0.35f, Slow = 0.4f;
    const float Sight = 6, Storey = 3;      // others further away, or so much higher or lower, don't matter
    const float Width = 1.6f;               // two walkers side by side
    const float Near = 2.2f;
    const float Foresight = 1.5f, LookAhead = 0.9f;

    public static Vector3 Choose(NavigationAgent walker, Vector3 direction, float distance, float speed, NavigationMap map)
    {
        var place = walker.Transform.Position;
        float ahead = MathF.Min(LookAhead, distance); // beyond its corner there may be a wall
        var best = Vector3.Zero;
        float least = float.MaxValue;
        for (int i = 0; i < Choices; i++)
        {
            int aside = (i % Directions + 1) / 2 * (i % 2 == 0 ? 1 : -1);
            float pace = i < Directions ? speed : i < Choices - 1 ? speed * Slow : 0;
            var choice = Vector3.Transform(direction, Quaternion.CreateFromAxisAngle(Vector3.UnitY, aside * Turn)) * pace;

            float cost = MathF.Abs(aside) * Turn * 0.6f + (speed - pace) / speed * 1.2f + Vector3.Distance(choice, walker.Velocity) / speed * 0.2f;
            if (aside < 0) cost += 0.03f; // a habit of keeping to one side
            if (i > 0 && pace > 0 && !map.Foothold(place + choice / pace * ahead, 0.6f, out _)) cost += 2;
            foreach (var other in map.Agents)
                if (other != walker && cost < least) cost += Risk(choice, walker, other);
            if (cost < least) (least, best) = (cost, choice);
        }
        return best;
    }

    /// Somebody stands so near that the two may be in each other's way.
    public static bool HasNeighbour(NavigationAgent walker, NavigationMap map)
    {
        foreach (var other in map.Agents)
            if (other != walker && Vector3.DistanceSquared(other.Transform.Position, walker.Transform.Position) < Near * Near) return true;
        return false;
    }

    /// How soon the two would meet; each takes half of the trouble.
    static float Risk(Vector3 choice, NavigationAgent walker, NavigationAgent other)
    {
        var apart = other.Transform.Position - walker.Transform.Position;
        if (MathF.Abs(apart.Y) > Storey || apart.LengthSquared() > Sight * Sight) return 0;
        apart.Y = 0;
        var closing = choice - (other.Velocity + walker.Velocity) / 2;
        float towards = Vector3.Dot(apart, closing), gap = apart.LengthSquared() - Width * Width;
        if (gap < 0) return towards > 0 ? 3 : 0;
        if (towards <= 0) return 0;
        float speed = closing.LengthSquared(), root = towards * towards - speed * gap;
        if (root <= 0) return 0;
        float time = (towards - MathF.Sqrt(root)) / speed;
        return MathF.Max(0, Foresight - time) * 2;
    }
}

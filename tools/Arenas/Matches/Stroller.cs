namespace Ferrowind.Tools;

/// Walks a player from place to place, and brings him back when he has died.
sealed class Stroller : Component
{
    const float Arrived = 2, Patience = 2, SecondsDead = 3;

    PlayerManager player = null!;
    NavigationAgent agent = null!;
    float waiting;

    protected override void OnCreate()
    {
        player = Object.Get<PlayerManager>()!;
        agent = Object.Add<NavigationAgent>(a => (a.Speed, a.Acceleration, a.TurnsObject) = (8, 30, true));
    }

    protected override void OnFrame()
    {
        agent.Stopped = !player.IsAlive();
        bool goesOn = !agent.Stopped && Vector3.Distance(Transform.Position, agent.Destination) > Arrived && agent.Velocity != default;
        waiting = goesOn ? 0 : waiting + Time.Delta;
        if (agent.Stopped && waiting > SecondsDead) player.RespawnPlayer();
        else if (!agent.Stopped && waiting > Patience && BotController.Instance!.Places.WanderPoints is { Count: > 0 } places)
            (agent.Destination, waiting) = (places[World.Random.Range(0, places.Count)], 0);
    }
}

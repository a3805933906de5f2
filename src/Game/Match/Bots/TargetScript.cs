namespace Ferrowind;

/// Lets bots see a player as friend or enemy.
public sealed class TargetScript : Component
{
    int[] enemies = [];

    public int TeamId { get; private set; }

    public void OnTeamAssigned(int teamId, int[] enemyTeamIds) => (TeamId, enemies) = (teamId, enemyTeamIds);

    public bool IsEnemyOf(TargetScript other) => other != this && other.enemies.Contains(TeamId);
}

namespace Ferrowind;

/// Players with as many kills were to meet each other.
public record struct PlayerDistributionParams
{
    public int minKillRatio, maxKillRatio;
}

namespace Ferrowind;

/// Who falls into it drowns, and nobody gets the credit.
public sealed class Sea : Component
{
    public const float Level = -6;

    readonly PlayerObjectProviderFromGameManager playerObjectProvider = new();

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Root is not { Tag: Constants.PlayerTag or Constants.EnemyTag } body || playerObjectProvider.GetPlayer(body.Name) is not { } player)
            return;
        if (player.IsAlive()) player.playerHealth.TakeAccident(Mishap.Water);
    }
}

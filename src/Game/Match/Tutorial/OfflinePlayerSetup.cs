/*
 * Copies the offline prefab of the equipped character to the spawn point when the scene starts,
 * then writes the id, the waiting times and the tutorial flag into that copy.
 */
namespace Ferrowind;

/// Puts the human into a scene that has no match around it.
public sealed class OfflinePlayerSetup : Component
{
    public float playerManagerWaitTime = 1, playerManagerServerWaitTime, weaponManagerWaitTime = 1;
    public bool isTutorial = true;
    public Transform spawnPoint = null!;

    /// <summary>
    /// Null until OnStart has run.
    /// </summary>
    public PlayerManager? player { get; private set; }

    protected override void OnStart()
    {
        var template = PrefabManager.Instance.GetOfflinePlayerPrefab(DataManager.Instance.GetEquippedPlayerCombinationPlayerId());
        player = template.Object.Copy(spawnPoint.Position, spawnPoint.Rotation).Get<PlayerManager>()!;
        player.playerId.Mediator!.Id = 0;
        (player.waitTime, player.serverExtraWaitTime) = (playerManagerWaitTime, playerManagerServerWaitTime);
        player.weaponManager.timeToWaitBeforeWeaponInit = weaponManagerWaitTime;
        // A prefab without a PlayerInitializer is accepted; the flag then goes nowhere.
        if (player.Object.Get<PlayerInitializer>() is { } initializer) initializer.isTutorialPlayer = isTutorial;
    }
}

/*
 * Passes gun trade news on to GunTrade, which holds the listeners.
 */
namespace Ferrowind;

public sealed partial class GunSelectScripts
{
    /// <summary>
    /// Handlers are kept in GunTrade, not here, so a listener must remove the same handler it
    /// added.
    /// </summary>
    public event Action<int>? gunUnlocked { add => GunTrade.Bought += value; remove => GunTrade.Bought -= value; }
    public event Action<int>? gunRented { add => GunTrade.Lent += value; remove => GunTrade.Lent -= value; }
    public event Action<int, int>? gunUpgraded { add => GunTrade.Upgraded += value; remove => GunTrade.Upgraded -= value; }

    public void OnGunRented(int gunId) => GunTrade.TellLent(gunId);
    public void OnGunUpgraded(int gunId, int upgradeLevel) => GunTrade.TellUpgraded(gunId, upgradeLevel);
}

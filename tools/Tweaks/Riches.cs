using Ostrikan;

namespace Ferrowind.Tools;

/// In the menus F6 brings enough money and a level high enough to try any gun.
sealed class Riches : Component
{
    const int HighLevel = 40;

    static readonly Money much = new(Cash: 100_000, Gold: 10_000, Diamonds: 1000);

    public static void Build() => SceneObject.Build(() =>
    {
        var riches = new SceneObject("Riches").Add<Riches>();
        return riches.Object.Add<RunOnKey>(driver => driver.itemsToChangeOnUpdate =
            [new() { go = riches.Object, Component = typeof(Riches).FullName!, Variable = nameof(Take), keys = [Key.F6] }]);
    });

    public void Take() => Wallet.Pay(much, () =>
    {
        var profile = DataManager.Instance.Gamedata;
        profile.Level = Math.Max(profile.Level, HighLevel);
    });
}

/*
 * Tests that a payment happens wholly or not at all, and that money is stored together with what
 * came with it. Plain payments run on a Player, while rewards of the menu run in a Visit on the
 * folder each test gets for itself.
 */
namespace Ferrowind.Tests;

public sealed class WalletTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Who_pays_gets_it_and_who_cannot_keeps_his_money()
    {
        using var player = new Player();
        (player.Data.Cash, player.Data.Gold) = (100, 5);
        int bought = 0;
        // The first price leaves 40 cash and 0 gold. The second fails on gold alone and must not
        // touch the cash; the third asks 11 diamonds of the 10 at the start. The action runs only
        // for the first.
        Assert.True(Wallet.TryPay(new(Cash: 60, Gold: 5), () => bought++));
        Assert.False(Wallet.TryPay(new(Cash: 40, Gold: 1), () => bought++));
        Assert.False(Wallet.TryPay(new(Diamonds: 11), () => bought++));
        Assert.Equal((1, 40, 0, 10), (bought, player.Data.Cash, player.Data.Gold, player.Data.Diamond));
    }

    /// The program is killed right after the payment.
    [Fact]
    public void Money_and_what_came_with_it_are_kept_together()
    {
        using var visit = Visit.Menu(folder.Path);
        int before = visit.Profile.Diamond;
        visit.World.Ask(() => { visit.Hub.mainMenuHeading.FacebookButtonClicked(); return true; });
        // Copied while the visit is still open, so nothing that closing might save can help.
        using var copy = folder.CopyProfile();
        using var later = new Player(copy.Path);
        Assert.Equal((before + 5, true), (later.Data.Diamond, later.Data.FbLikeReward));
    }

    [Fact]
    public void A_new_level_waits_until_it_is_paid()
    {
        using (var visit = Visit.Menu(folder.Path))
        {
            // A NewLevel above OldLevel means a level still to be paid. OldLevel catches up only
            // after the popup has shown, so closing earlier loses nothing.
            visit.World.Preferences.Set("OldLevel", 3);
            visit.World.Preferences.Set("NewLevel", 4);
            visit.Click("UiBattle");
            visit.Press(Key.Escape);
            visit.WaitUntil(() => visit.Hub.levelUpgradePopup.Object.ActiveInHierarchy);
            Assert.Equal((3, 0), (visit.World.Preferences.GetInt("OldLevel"), visit.Profile.Cash));
            visit.World.Run(3);
            Assert.Equal(4, visit.World.Preferences.GetInt("OldLevel"));
        }
    }
}

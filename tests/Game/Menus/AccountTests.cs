namespace Ferrowind.Tests;

public sealed class AccountTests : IDisposable
{
    readonly Visit visit = Visit.Menu();

    public void Dispose() => visit.Dispose();

    void Do(Action action)
    {
        using (visit.World.Enter()) action();
        visit.World.Run(0.5f);
    }

    [Fact]
    public void Either_question_about_the_account_takes_the_place_of_the_other()
    {
        int connected = 0;
        var popup = visit.Hub.twoButtonPopup;
        popup.connectMethod = () => connected++;
        Do(popup.OpenLogOutPopup);
        Do(popup.OpenConnectFBPopup);
        Assert.Equal((true, false), (popup.connectFBPopup.Active, popup.logOutPopup.Active));
        visit.Click("UiConnect");
        Assert.Equal(1, connected);
        visit.Press(Key.Escape);
        Assert.False(popup.connectFBPopup.Active);
    }

    [Fact]
    public void A_gift_from_the_makers_gives_and_shows_only_what_it_names()
    {
        var popup = visit.Hub.rewardFromServerPopup;
        Do(() => popup.OpenRewardFromServerPopup("Thank you", "for your report", cash: 500, gold: -1, diamond: 3));
        Assert.Equal((500, 0, 13), (visit.Profile.Cash, visit.Profile.Gold, visit.Profile.Diamond));
        Assert.Equal([true, false, true], popup.amounts.Select(amount => amount.Object.ActiveInHierarchy));
    }

    [Fact]
    public void Who_signs_in_begins_on_the_dashboard_without_what_waited_for_the_other()
    {
        Do(() => DataManager.Instance.Gamedata.Cash = 900);
        visit.Click("UiBattle");
        visit.Hub.popupSequencers.Queue("RateUsPopup");
        visit.Hub.isFromMission = true;
        Do(() =>
        {
            DataManager.Instance.SetUserData();
            StartGameUI.Instance.UserLoggedIn();
        });
        visit.World.Run(1);
        Assert.Equal((0, "0", true, false), (visit.Profile.Cash, visit.Reads("Cash"), visit.Sees("MainMenu"), visit.Sees(nameof(RateUsPopup))));
    }
}

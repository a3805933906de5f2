namespace Ferrowind.Tests;

/// Somebody who plays ten rounds every evening, finishes a mission now and then, spends what all that brings, and switches the game off.
sealed class Career : IDisposable
{
    public const int RoundsAnEvening = 10;

    const int RoundsBetweenDoubles = 5, RoundsForMission = 4, Patience = 2;
    const float CardSeconds = 6, PopupSeconds = 1, Frame = 0.1f;

    static readonly TimeSpan round = TimeSpan.FromMinutes(6), night = TimeSpan.FromHours(20);

    readonly TemporaryFolder folder = new();
    readonly List<(int Round, string What, Money Price)> bought = [];
    readonly Skill skill;
    readonly Random luck;
    readonly Customer customer;

    Visit visit;
    int rounds;

    public Career(Skill skill, int seed)
    {
        (this.skill, luck) = (skill, new(seed));
        customer = new(luck, (what, price) => bought.Add((rounds, what, price)));
        visit = Visit.Menu(folder.Path);
    }

    /// After which rounds he has bought something.
    public IEnumerable<int> GoodRounds => bought.Select(each => each.Round).Distinct();

    public string Diary => string.Join('\n', bought.GroupBy(each => each.Round, each => each.What).Select(day => $"{day.Key}: {string.Join(", ", day)}"));

    /// What he had saved for until this round.
    public string EndOfWait(int round) =>
        bought.Find(each => each.Round == round) is { What: { } what, Price: var price } ? $"until he could pay {Words(price)} for {what}" : "when he gave up";

    static MainMenuManager Hub => MainMenuManager.Instance;
    static MissionsManager Missions => MissionsManager.Instance!;

    public T Ask<T>(Func<T> question) => visit.Ask(question);

    public void Play(int times)
    {
        while (rounds < times)
        {
            if (rounds > 0) SleepOverIt();
            TakeGifts();
            using var _ = visit.World.Saves.Together(); // every write to the disk takes its time
            do
            {
                rounds++;
                PlayRound();
                CloseCards();
                Spend();
                CloseCards();
                Assert.True(Ask(() => Wallet.Has(default) && Wallet.Owned.Experience >= 0), $"The purse holds less than nothing: {Ask(() => Wallet.Owned)}");
            }
            while (rounds % RoundsAnEvening != 0);
        }
    }

    public void Dispose()
    {
        visit.Dispose();
        folder.Dispose();
    }

    void PlayRound()
    {
        Do(() =>
        {
            Hub.DisableInUi();
            visit.World.Time.UtcNow += round;
            Hub.Supplies.Use(DataManager.Instance.grenadeId);
            Hub.Supplies.Use(DataManager.Instance.medkitId);
            var (place, deeds) = skill.Play(luck);
            Hub.OpenScoreboard(isWinner: place == 1);
            Hub.scoreboardPanel.Pay(RoundReward.Of(place, place == 1, hasTeamWon: false, deeds, killsWithCrateBooster: 0, GameMode.DeathMatch));
        });
        if (rounds % RoundsBetweenDoubles == 0) Watch(() => Hub.scoreboardPanel.OnX2ClaimButtonClicked());
        Do(() =>
        {
            if (rounds % RoundsForMission == 0) FinishMission();
            Hub.scoreboardPanel.Object.Active = false;
            Hub.EnableInUi();
        });
    }

    /// After the last one he plays that again.
    static void FinishMission()
    {
        if (Missions.IsCurrentMissionCompleted()) Missions.LoadMissionDataToCurrentMissionOfId(Missions.CurrentMissionId, firstTimeLoad: false);
        var tasks = Missions.CurrentData.missionTasks;
        for (int i = 0; i < tasks.Count; i++) Missions.ModifyTaskValue(i, tasks[i].value, isTaskCompleted: true);
    }

    /// Of the day, and from the free crate.
    void TakeGifts()
    {
        Do(() =>
        {
            DailyGift.Take();
            Hub.cratePanelScript.OnPressedClaimButton(CrateScript.FreeCrate);
        });
        CloseCards();
    }

    /// Who has found nothing for a while watches a card for cash and one for gold, and wants a treat.
    void Spend()
    {
        bool isBored = rounds - GoodRounds.LastOrDefault() > Patience;
        Do(() => customer.Shop(isBored));
        if (!isBored || GoodRounds.LastOrDefault() == rounds) return;
        foreach (var currency in new[] { Currency.Cash, Currency.Gold })
            if (Ask(() => CardWaits.Instance.Left(currency.CardPlace) == TimeSpan.Zero)) Watch(currency.Watch);
        Do(() => customer.Shop(wantsTreat: true));
    }

    void Watch(Action card)
    {
        Do(card);
        visit.World.Run(CardSeconds, Frame);
    }

    /// What the menu tells him: a new level, which it pays with its card, or what he has just got.
    void CloseCards()
    {
        visit.World.Run(PopupSeconds, Frame);
        while (Ask(IsAnyOpen))
        {
            visit.Press(Key.Escape);
            visit.World.Run(PopupSeconds, Frame);
        }

        static bool IsAnyOpen() => Hub.popupSequencers.Sequences.Select(each => each.popupPanel)
            .Append(Hub.rewardPopup.Object).Append(Hub.cratePanelScript.cratePopUp.Object)
            .Append(Hub.watchVideoRewardsPopup.Object).Any(popup => popup is { ActiveInHierarchy: true });
    }

    /// He finds everything as he has left it, but for what was lent.
    void SleepOverIt()
    {
        var before = Ask(Belongings);
        var next = Ask(() => InternetTime.CurrentUtcTime) + night;
        visit.Dispose();
        visit = Visit.Menu(folder.Path, next);
        Assert.Equal(before, Ask(Belongings));

        static (Money, int, int, int) Belongings()
        {
            var profile = DataManager.Instance.Gamedata;
            return (Wallet.Owned, profile.Level, profile.Unlockgun.Count - profile.RentgunsList.Count, Wish.All().Count());
        }
    }

    static string Words(Money price) => price.Cash > 0 ? $"{price.Cash} cash" : price.Gold > 0 ? $"{price.Gold} gold" : $"{price.Diamonds} diamonds";

    void Do(Action action)
    {
        using (visit.World.Enter()) action();
    }
}

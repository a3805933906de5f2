/*
 * Plays through all missions in one simulated match, to prove that each can be finished in its
 * turn with what the player has by then. For each mission DoTasks takes the steps that are
 * possible now, PlayRound ends the round if something is left, and FetchReward closes the mission
 * and sets up the tasks of the next. Money, guns and the number of rounds carry over, so a mission
 * that asks for purchases lives on what the earlier ones have left.
 */
namespace Ferrowind.Tests;

/// A player who does just what each mission asks for: his kills, throws and rounds raise what those of a real one raise.
public sealed class CampaignTests
{
    /// <summary>
    /// MostRounds limits all missions together, because rounds is never set back. MostInRound
    /// limits the steps for one task between two rounds: one that needs 30 throws gets 20 now and
    /// 10 after the next round.
    /// </summary>
    const int MostRounds = 80, MostInRound = 20;

    static readonly MissionParamEnum[] withOneGun =
        [MissionParamEnum.killWithGun, MissionParamEnum.killInRowWithGun, MissionParamEnum.killWithAxe, MissionParamEnum.killWithKnife];

    int rounds;

    static MainMenuManager Hub => MainMenuManager.Instance;
    static MissionsManager Missions => MissionsManager.Instance!;

    [Fact]
    public void All_missions_can_be_finished_in_order_with_the_money_and_the_levels_that_one_has_by_then()
    {
        using var match = Play.Match(minutes: 5).Begin();
        match.Run(6);
        match.Do(() => DataManager.Instance.timeToWaitAfterRoundLimitReached = 1);
        int all = match.Ask(() => MissionsDataHolder.Instance.missionsDataList.Count);
        for (int mission = 1; mission <= all; mission++)
        {
            // Fetching the last reward must have led exactly one mission further, to one that
            // isn't finished yet.
            Assert.Equal((mission, false), match.Ask(() => (Missions.CurrentMissionId, Missions.IsCurrentMissionCompleted())));
            while (!match.Ask(() => Missions.IsCurrentMissionCompleted()))
            {
                Assert.True(rounds < MostRounds, $"still at mission {mission} after {rounds} rounds");
                match.Do(DoTasks);
                if (!match.Ask(() => Missions.IsCurrentMissionCompleted())) PlayRound(match);
            }
            FetchReward(match);
        }
        // There is nothing after the last mission, so the current id stays at it.
        Assert.Equal((all, all), match.Ask(() => (DataManager.Instance.Gamedata.CompletedMissions.Count, Missions.CurrentMissionId)));
    }

    static void DoTasks()
    {
        var tasks = Missions.CurrentData.missionTasks;
        for (int i = 0; i < tasks.Count; i++)
        {
            // The status is asked again before each step, so no step is wasted on a finished task.
            // A false from TryStep leaves this task for the next pass and goes on with the others.
            for (int done = 0; done < MostInRound && !Missions.GetCompleteStatusOfTaskAt(i); done++)
                if (!TryStep(tasks[i])) break;
        }
    }

    /// False for what has to wait for the round's end, or for more money.
    static bool TryStep(MissionTask task)
    {
        var shop = Hub.gunSelectScript;
        switch (task.missionParam)
        {
            case var kind when withOneGun.Contains(kind): Kill(task.requiredGunId, isHeadShot: false); return true;
            case MissionParamEnum.totalKill or MissionParamEnum.killInRow or MissionParamEnum.killInRounds: Kill(0, isHeadShot: false); return true;
            case MissionParamEnum.headshots: Kill(0, isHeadShot: true); return true;
            case MissionParamEnum.useMedkit: Hub.inGamePlayui.OnMedkitUsed(); return true;
            case MissionParamEnum.useGrenade or MissionParamEnum.useSmokeBomb or MissionParamEnum.useFlashBomb or MissionParamEnum.useSoundwaveBomb:
                Hub.OnNonLauncherWeaponFired(task.requiredGunId);
                return true;
            case MissionParamEnum.claimFreeCrate: return OpenCrate(CrateScript.FreeCrate);
            case MissionParamEnum.rentCrate: return OpenCrate(CrateScript.RentCrate);
            case MissionParamEnum.gunRent or MissionParamEnum.gunUnlock: return TryBuy(task.requiredGunId);
            case MissionParamEnum.gunUpgrade:
                // An upgrade needs a gun that is owned for good, so a missing one is bought first;
                // without the money the task waits.
                if (!GunTrade.Owns(task.requiredGunId) && !TryBuy(task.requiredGunId)) return false;
                shop.GunSelectButton(task.requiredGunId);
                // The purse must hold twice the price before the upgrade and its instant delivery
                // are both pressed: at a price of 50, that is 100 gold.
                if (!Wallet.Has(new Money(Gold: GunWeaponUpgrader.Of(task.requiredGunId).GetNextUpgradeParameters().price) * 2)) return false;
                shop.OnUpgradeButtonPressed();
                shop.OnInstantDeliveryButtonPressed();
                return true;
            default: return false;
        }
    }

    /// And takes out what is in it.
    static bool OpenCrate(int crate)
    {
        Hub.cratePanelScript.OnPressedClaimButton(crate);
        var popups = Hub.popupSequencers.Transform;
        for (int i = 0; i < popups.Count; i++) popups[i].Object.Active = false;
        // False even when the crate has opened, which allows one try in each pass over the tasks.
        // Whether it counted shows in the task's status.
        return false;
    }

    /// One from a crate goes back after some minutes.
    static bool TryBuy(int gun)
    {
        // Ends the loan right away, before the deal is looked up, instead of waiting for its
        // timer.
        if (DataManager.Instance.Gamedata.RentgunsList.Contains(gun)) TimerConnection.Instance.LockItem(gun);
        if (!GunDeal.For(gun).Buy || !Wallet.Has(GunTrade.PriceOf(gun))) return false;
        Hub.gunSelectScript.GunSelectButton(gun);
        Hub.gunSelectScript.OnBuyButtonPressed();
        return true;
    }

    static void Kill(int weapon, bool isHeadShot)
    {
        // First throws if nobody else is alive, which is why the victim comes back at the end.
        // Without that, the ten kills of PlayRound could run out of players.
        var victim = MatchRun.Manager.playerList.Values.First(player => player != MatchRun.Me && player.IsAlive());
        // Has to come before the damage, so that the hit counts even on somebody who has just come
        // back.
        victim.damageHandler.EnableTakeDamage();
        victim.Damage(new()
            { damage = 5000, originalSource = MatchRun.Me.Transform, sourceId = weapon, detectedAccessoryNo = isHeadShot ? DamageParameters.Head : 255 });
        victim.RespawnPlayerReceived();
    }

    /// With a few kills more than the others have.
    void PlayRound(MatchRun match)
    {
        rounds++;
        match.Do(() =>
        {
            for (int i = 0; i < 10; i++) Kill(0, isHeadShot: false);
            // Ends the round, which settles the tasks that TryStep left for it. The wait below
            // lasts until the next round is open, so that DoTasks doesn't act in a closed one.
            MatchRun.Manager.RestartGame();
        });
        match.RunUntil(() => !MatchRun.Manager.isRoundClosed, 20);
        match.Run(1);
    }

    /// As in the menu, and then a new match begins.
    static void FetchReward(MatchRun match)
    {
        match.Do(() => Hub.popupSequencers.OpenPopupInSequence());
        match.RunUntil(() => Hub.missionPopup.Object.ActiveInHierarchy, 2);
        match.Do(() => Hub.missionPopup.OnLeaveButtonClick());
        // Comes after the popup is left, when the next mission is current, so that its tasks are
        // the ones set up for the match.
        match.Do(() => MissionTasksInitializer.Instance.InitializeTasksInGame());
    }
}

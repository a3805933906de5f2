namespace Ferrowind.Tests;

/// A newcomer plays the training with mouse and keys.
public sealed class TrainingTests : IDisposable
{
    const string Hall = "Hall";
    const int Pistol = 24, Rifle = 10;
    const float Patience = 40;

    readonly World world = Engine.World.Create(new()
    {
        Seed = 1,
        Setup = world =>
        {
            GameContent.Register(world);
            world.Scenes.Define(Hall, LastingRoot.Build);
        },
    });

    /// Who comes has thrown all his grenades.
    public TrainingTests()
    {
        world.Scenes.Load(Hall);
        world.Step(0);
        world.Ask(() =>
        {
            DataManager.Instance.Gamedata.ammoCount.AddOrUpdate(DataManager.Instance.grenadeId, 0);
            world.Scenes.Load(Constants.TutorialSceneName);
            return 0;
        });
    }

    static TutorialGamePlay Training => TutorialManager.Instance!.tutorialGamePlay;
    static PlayerManager Me => GameManager.Instance!.LocalPlayer!;

    int Step => world.Ask(() => TutorialManager.Instance!.tutorialStepNumber);
    int Panel => world.Ask(() => Training.panels.Shown);

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_newcomer_learns_one_thing_after_the_other()
    {
        Begin();
        Assert.Equal((1, 0), (Step, Panel));
        Assert.Equal((Pistol, Pistol), InHand());
        LookAt(() => Training.tipdu.Position);
        Until(2);
        Hold(Key.MouseLeft, () => Step == 3);

        Walk(() => Training.circle1.Transform.Position, 4);
        LookAt(() => Training.targetPlayer[0].Transform.Position + Vector3.UnitY * 2);
        Until(5);
        Press(Key.T);
        Assert.Equal((6, 5), (Step, Panel));
        Press((Key)'6');
        Assert.Equal((7, 6), (Step, Panel));
        for (int i = 0; i < 3 && Step == 7; i++)
        {
            LookAt(() => Training.targetPlayer[0].Transform.Position + Vector3.UnitY * 2);
            Press(Key.G);
            world.Run(2.5f);
        }
        Until(8);

        Walk(() => Training.circle2.Transform.Position, 9);
        Press(Key.E);
        Until(10);
        Assert.Equal((Rifle, Rifle), InHand());
        Walk(() => Training.circle3.Transform.Position, 11);
        world.RunUntil(() => !Training.targetPlayer[1].IsAlive(), Patience);
        Assert.Equal(10, Panel);
        Hold(Key.MouseLeft, () => !world.Ask(() => Training.targetPlayer[2].IsAlive()),
            () => LookAt(() => Training.targetPlayer[2].Transform.Position + Vector3.UnitY * 2));
        world.RunUntil(() => MainMenuManager.Instance.scoreboardPanel.Object.ActiveInHierarchy, Patience);
    }

    [Fact]
    public void Who_fires_at_the_sign_hits_the_barrel()
    {
        Begin();
        LookAt(BehindSign);
        Until(2);
        Hold(Key.MouseLeft, () => Step == 3);

        Vector3 BehindSign()
        {
            var (screen, arrow) = (World.Current.Screen, Training.arrow);
            var swing = arrow.tutorialArrowAnimation.image.Transform.LocalPosition;
            var sign = arrow.targetPlayerArrow.Anchored + new Vector2(swing.X, swing.Y);
            var ray = Me.AimingCamera!.ScreenRay(new Vector2(screen.Width, screen.Height) / 2 + sign);
            return ray.Origin + ray.Direction * 10;
        }
    }

    [Fact]
    public void The_first_enemy_outlives_the_barrel_beside_him()
    {
        Begin();
        world.RunUntil(() => Training.targetPlayer[0].damageHandler.takeDamage, Patience);
        LookAt(() => Training.tipdu.Position);
        Until(2);
        world.Ask(() =>
        {
            Training.firstBarrelExplosionHealth.TakeDamage(new(1000, Me.playerId.Id));
            Training.PeloPlayerMariGayo(); // the step may come before the blast
            return 0;
        });
        world.Run(1);
        Assert.True(world.Ask(() => Training.targetPlayer[0].IsAlive()));
    }

    [Fact]
    public void Curious_and_clumsy_newcomers_get_to_the_end_of_a_step()
    {
        Begin();
        for (int press = 0; press < 2; press++) Press(Key.Y); // all weapons
        Assert.Equal((1, 0), (Step, Panel));
        world.Ask(() =>
        {
            for (int step = 2; step < 6; step++) Training.TutorialSwitchCash(step);
            return 0;
        });
        Press(Key.T);
        Press((Key)'6');
        LookAt(() => Me.AimingCamera!.Transform.Position + new Vector3(0, 3, -1)); // and throws them all over the wall
        for (int bomb = 0; bomb < 12; bomb++) Press(Key.G);
        Assert.Equal((7, true), (Step, world.Ask(() => MainMenuManager.Instance.sw.IsUsable)));
    }

    /// Nothing else leads on from there.
    [Fact]
    public void The_last_enemy_shoots_until_the_other_one_falls()
    {
        Begin();
        Assert.False(world.Ask(() =>
        {
            for (int step = 10; step < 12; step++) Training.TutorialSwitchCash(step);
            return Training.targetPlayer[1].damageHandler.takeDamage;
        }));
        world.RunUntil(() => !Training.targetPlayer[1].IsAlive(), Patience);
        Assert.Equal(10, Panel);
    }

    [Fact]
    public void Who_leaves_early_finds_all_as_it_was()
    {
        Begin();
        int[] bombs = Bombs();
        world.Ask(() =>
        {
            for (int step = 2; step < 6; step++) Training.TutorialSwitchCash(step);
            return 0;
        });
        Assert.NotEqual(bombs, Bombs());
        Press(Key.Escape);
        Click("UiLeaveMatch");
        Assert.Contains("training", world.Ask(() => MainMenuManager.Instance.optionMenuPanel.warningPopup.GetAllBelow<Text>().First().Value));
        Click("UiLeave");
        world.RunUntil(() => MainMenuManager.Instance.Object.ActiveInHierarchy && Visit.IsClear(), Patience);
        Assert.Equal(bombs, Bombs());
        Assert.Equal((1, 2), (world.Preferences.GetInt("Tutorial"), world.Preferences.GetInt("NewTutorial")));
        Assert.True(world.Ask(() =>
        {
            var hud = InGamePlayUi.Instance;
            return hud.movementJoystick.Accepts && hud.rotationTouchpad.Accepts && hud.fireButton.Active && hud.explosionPickupUi.Object.Active
                && hud.autoRunOnButton.Active && Utility.GetChildOfName(hud.Transform, "missionButton")!.Active;
        }));
    }

    [Fact]
    public void Another_bomb_leads_back_and_a_closed_training_goes_nowhere()
    {
        Begin();
        world.Ask(() =>
        {
            TutorialPass.Close();
            Training.TutorialSwitchCash(2);
            TutorialPass.Open();
            return 0;
        });
        Assert.Equal((1, 0), (Step, Panel));
        world.Ask(() =>
        {
            for (int step = 2; step < 6; step++) Training.TutorialSwitchCash(step);
            return 0;
        });
        Press(Key.T);
        Assert.Equal(5, Panel);
        Press((Key)'7');
        Assert.Equal(4, Panel);
        Press(Key.T);
        Press((Key)'6');
        Assert.Equal(6, Panel);
    }

    [Fact]
    public void It_pays_once()
    {
        Assert.Equal((true, 1, true, "+40XP"), Finish());
        Assert.Equal(("Fox", 5),
            world.Ask(() => (DataManager.Instance.Gamedata.playerName, DataManager.Instance.Gamedata.ammoCount[DataManager.Instance.grenadeId])));
        world.Ask(() =>
        {
            TutorialPass.Open();
            MainMenuManager.Instance.OnTutorialBattleClicked();
            return 0;
        });
        Assert.Equal((false, 1, false, ""), Finish());

        // Whether there is a reward to double, how many victories there are, whether the purse has grown, and what a head shot promised.
        (bool, int, bool, string) Finish()
        {
            Begin();
            world.Ask(() =>
            {
                Me.YouKilledEnemy(Training.targetPlayer[2].Transform, isHeadShot: true);
                return 0;
            });
            world.Run(0.5f);
            string promise = world.Ask(() => Me.playerUiManager!.killRewardShower.showXpText.Value);
            var (profile, purse) = world.Ask(() => (DataManager.Instance.Gamedata, DataManager.Instance.Gamedata.Cash));
            world.Ask(() =>
            {
                Training.TutorialSwitchCash(12);
                return 0;
            });
            world.RunUntil(() => MainMenuManager.Instance.scoreboardPanel.Object.ActiveInHierarchy && Visit.IsClear(), Patience);
            bool canDouble = world.Ask(() => world.Scenes.Find("TutorialDouble")) != null;
            if (canDouble) Click("TutorialDouble");
            Click("TutorialNext");
            world.Run(0.5f);
            if (world.Ask(() => MainMenuManager.Instance.enternamePopup.Object.Active))
            {
                world.Input.Script.Type("Fox");
                Press(Key.Enter);
            }
            world.RunUntil(() => MainMenuManager.Instance.Object.ActiveInHierarchy && Visit.IsClear(), Patience);
            TakeWhatIsOffered();
            return (canDouble, profile.Victories, profile.Cash > purse, promise);
        }
    }

    [Fact]
    public void A_mission_is_listed_as_long_as_its_panel_shows()
    {
        world.Run(0.1f);
        int[] rows = world.Ask(() =>
        {
            var panel = SceneObject.Element("Mission", null);
            var list = (RectTransform)SceneObject.Element("Tasks", panel.Transform).Transform;
            panel.Active = false;
            panel.Add<TutorialLoadMission>(tasks => tasks.tutoriScrollRect = list);
            return new[] { true, false, true }.Select(shows =>
            {
                panel.Active = shows;
                return list.Count;
            }).ToArray();
        });
        Assert.Equal([3, 0, 3], rows);
    }

    /// The menu has gifts for a newcomer, and a new level for who has been trained.
    void TakeWhatIsOffered()
    {
        for (int i = 0; i < 8; i++)
        {
            world.Run(1);
            foreach (string button in new[] { "Collect", "UiContinue" })
                if (world.Ask(() => world.Scenes.Find(button)) != null) Click(button);
        }
    }

    /// The gun, and the one that the display marks.
    (int, int) InHand() => world.Ask(() =>
    {
        var hud = InGamePlayUi.Instance;
        return (Me.weaponManager.currentWeaponId, hud.GunIn(Array.FindIndex(hud.gunSelectedImg, mark => mark.Object.Active)));
    });

    int[] Bombs() => world.Ask(() => MainMenuManager.Instance.Supplies.Explosives.Select(kind => kind.Owned).ToArray());

    void Click(string name)
    {
        world.Input.Script.Click(world.Ask(() => world.Scenes.Find(name)!));
        world.Run(0.6f);
    }

    void Begin()
    {
        world.RunUntil(() => world.Scenes.Find("skipFlight") != null, Patience);
        Press(Key.Space);
        Assert.NotNull(world.Ask(() => world.Scenes.Find("skipFlight")));
        Hold(Key.Space, () => world.Ask(() => world.Scenes.Find("skipFlight")) == null);
        world.RunUntil(() => GameManager.Instance?.LocalPlayer != null && Visit.IsClear(), Patience);
    }

    void Until(int step) => world.RunUntil(() => TutorialManager.Instance!.tutorialStepNumber == step, Patience);

    void Press(Key key)
    {
        world.Input.Script.Tap(key);
        world.Run(0.6f);
    }

    void Hold(Key key, Func<bool> done, Action? meanwhile = null)
    {
        world.Input.Script.Down(key);
        for (float time = 0; !done() && time < Patience; time += 0.1f)
        {
            meanwhile?.Invoke();
            world.Run(0.1f);
        }
        world.Input.Script.Up(key);
        Assert.True(done());
    }

    void Walk(Func<Vector3> place, int step)
    {
        world.Input.Script.Down(Key.W);
        for (float time = 0; Step < step && time < Patience; time += 0.1f)
        {
            LookAt(() => place() with { Y = Me.Transform.Position.Y + 3 });
            world.Run(0.1f);
        }
        world.Input.Script.Up(Key.W);
        Assert.Equal(step, Step);
    }

    /// With the mouse, little by little, as a hand does.
    void LookAt(Func<Vector3> place)
    {
        for (int i = 0; i < 60; i++)
        {
            var (aside, up) = world.Ask(() =>
            {
                var eye = Me.AimingCamera!.Transform;
                var way = place() - eye.Position;
                var wanted = Orientation.Angles(Orientation.Towards(way, Vector3.UnitY));
                return (Utility.ShortestTurn(eye.Angles.Y, wanted.Y), Utility.ShortestTurn(eye.Angles.X, wanted.X));
            });
            if (MathF.Abs(aside) < 0.6f && MathF.Abs(up) < 0.6f) return;
            world.Input.Script.Look(aside, -up);
            world.Run(1 / 60f);
        }
    }
}

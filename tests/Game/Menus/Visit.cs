namespace Ferrowind.Tests;

/// Somebody in front of the game: waits, looks, and uses mouse and keys.
sealed class Visit : IDisposable
{
    public const string Arena = "AfghanistanMaze";
    const float Patience = 20, LongestFade = 1, Moment = 0.05f;

    public static readonly DateTime Noon = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    public Visit(Action<World> begin, string? folder = null, DateTime? at = null)
    {
        World = Engine.World.Create(new()
        {
            DataFolder = folder,
            Utc = at ?? Noon,
            LanPort = SeveralGames.FreePort(), // others play beside it
            Setup = world =>
            {
                GameContent.Register(world);
                world.Scenes.Define(Arena, SmallMatch.Build);
                begin(world);
            },
        });
    }

    public World World { get; }
    public MainMenuManager Hub => World.Ask(() => MainMenuManager.Instance);
    public GameData Profile => World.Ask(() => DataManager.Instance.Gamedata);

    public static Visit Menu(string? folder = null, DateTime? at = null)
    {
        var visit = new Visit(world => world.Scenes.Load(Constants.MainMenuSceneName), folder, at);
        visit.WaitForDashboard();
        visit.TakeFirstGifts();
        return visit;
    }

    /// And puts them aside, so that the tests count from an empty purse.
    void TakeFirstGifts()
    {
        WaitUntil(() => !MainMenuManager.Instance.popupSequencers.popups.Contains(nameof(FirstDayBonus)));
        if (!Sees(nameof(FirstDayBonus))) return;
        World.Ask(() =>
        {
            var profile = DataManager.Instance.Gamedata;
            (profile.hasProPackActivated, profile.LastPropackTime) = (false, default);
            Wallet.Pay(-GiftHolder.Instance.firstDay.grant.Money, () => GunSlots.Equip(GameData.FirstPrimaryGun));
            return 0;
        });
        Click("Collect");
    }

    public void WaitForDashboard() => WaitUntil(() => MainMenuManager.Instance is { } hub && hub.Object.ActiveInHierarchy && IsClear());

    /// Until something holds, and nothing covers the screen any more.
    public void WaitUntil(Func<bool> condition, float patience = Patience) => World.RunUntil(condition, patience);

    public T Ask<T>(Func<T> question) => World.Ask(question);

    public static bool IsClear() =>
        !StartScreenUIManager.Instance.loadingPanel.Object.ActiveInHierarchy && !ScreenFader.Instance.fadeInOutImage.Object.ActiveInHierarchy;

    /// By the name of an element that shows. What fades away over it is waited for.
    public void Click(string name)
    {
        var element = Find(name);
        for (float waited = 0; World.Ask(() => CoverOf(element)) is { } cover; waited += Moment)
        {
            if (waited > LongestFade) throw new InvalidOperationException($"{cover} covers {name}");
            World.Run(Moment);
        }
        World.Input.Script.Click(element);
        World.Run(0.5f);
    }

    public void Press(Key key)
    {
        World.Input.Script.Tap(key);
        World.Run(0.5f);
    }

    /// Through the menu of the match, which asks first.
    public void LeaveMatch()
    {
        Press(Key.Escape);
        Click("UiLeaveMatch");
        Click("UiLeave");
        WaitForDashboard();
        WaitUntil(() => World.Adverts.IsReady);
    }

    public bool Sees(string name) => World.Ask(() => World.Scenes.Find(name)) != null;

    public string Reads(string name) => World.Ask(() => Find(name).GetBelow<Text>()!.Value);

    public void Dispose() => World.Dispose();

    SceneObject Find(string name) => World.Ask(() => World.Scenes.Find(name)) ?? throw new InvalidOperationException($"Nothing here is called {name}");

    static string? CoverOf(SceneObject element)
    {
        if (element.Transform is not RectTransform { Outermost.StandsInWorld: false } place) return null;
        if (World.Current.Screen.HitsAt(new(place.Centre.X, place.Centre.Y)) is not [var front, ..]) return null;
        return front.Transform.IsWithin(place) || place.IsWithin(front.Transform) ? null : front.Name;
    }

    /// Nothing happens in it, but one can enter and leave.
    sealed class SmallMatch : Component
    {
        public static void Build(SceneBuilder scene)
        {
            LastingRoot.Build(scene);
            scene.Add("Match").Add<SmallMatch>();
        }

        protected override void OnStart() => StartScreenUIManager.Instance.DisableLodingScreen(1);
    }
}

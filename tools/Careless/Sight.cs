using Ferrowind.Engine.Interface;

namespace Ferrowind.Careless;

/// What a player sees, and what he can click.
sealed class Sight(World world)
{
    static MainMenuManager Hub => MainMenuManager.Instance;

    public bool HasMenus => world.Ask(() => Hub.Live() != null && StartScreenUIManager.Instance.Live() != null);

    /// No loading screen, no fade and no card.
    public bool IsClear => HasMenus && world.Ask(() => !IsLoading && !IsFading && world.Adverts.IsReady);

    public bool IsInMatch => world.Ask(() => GameManager.Instance.Live() != null);
    public bool IsInTraining => world.Scenes.ActiveName == Constants.TutorialSceneName;

    /// In an arena or the training, also when its match is over.
    public bool IsInArena => IsInTraining || world.Scenes.ActiveName.Contains("Maze");

    /// He stands in his match, with the display before him and the mouse in hand.
    public bool IsPlaying => IsInMatch && world.Ask(() => GameManager.Instance!.LocalPlayer.Live() is { } me && me.IsAlive()
        && Hub.inGamePlayui.Object.ActiveInHierarchy && IsVisible(Hub.inGamePlayui.Object)
        && !Hub.scoreboardPanel.Object.ActiveInHierarchy && !world.Input.CursorFree && world.Input.Focus == null);

    /// Dead, or between two rounds.
    public bool MustWait => !IsClear || world.Ask(() => Hub.scoreboardPanel.Object.ActiveInHierarchy
        || Hub.inGamePlayui.respawningUiPanel.Object.ActiveInHierarchy || GameManager.Instance?.LocalPlayer.Live()?.IsAlive() != true);

    public Vector3 Place => world.Ask(() => GameManager.Instance?.LocalPlayer.Live()?.Transform.Position ?? default);

    static bool IsLoading => StartScreenUIManager.Instance.loadingPanel.Object.ActiveInHierarchy;
    static bool IsFading => ScreenFader.Instance.fadeInOutImage.Object.ActiveInHierarchy;

    /// Where in the menus he is: one place at a time, and none during a match.
    public string[] Places => world.Ask(() =>
        Shown(Hub.screens.Transform).Where(each => each.Get<Page>() == null && each.Name != "TopBar").Select(each => each.Name).ToArray());

    /// All screens and windows, one below the other.
    public string[] Windows => !HasMenus ? [world.Scenes.ActiveName] : world.Ask(() =>
    {
        var canvases = new[] { Hub.inGamePlayui.Transform.Parent!, Hub.screens.Transform, Hub.errorPopup.Transform.Parent! };
        return canvases.SelectMany(Shown).Select(each => each.Name).Concat(IsLoading ? ["LOADING"] : []).Concat(IsFading ? ["FADE"] : []).ToArray();
    });

    /// All that answers to a click now.
    public List<(string Path, SceneObject Element)> Choices() => world.Ask(() =>
        world.Screen.Canvases.Touchable().Where(IsOnTop).Select(element => (PathOf(element), element)).ToList());

    public SceneObject? Find(string name) => Choices().Find(each => each.Path.EndsWith("/" + name, StringComparison.Ordinal)).Element;

    public override string ToString()
    {
        string mouse = IsInMatch == world.Input.CursorFree ? world.Input.CursorFree ? ", mouse free" : ", mouse held" : "";
        return $"{string.Join('+', Windows)}{(IsInMatch ? " in a match" : "")}{(world.Adverts.IsReady ? "" : ", a card")}{mouse}";
    }

    bool IsOnTop(SceneObject element)
    {
        if (element.Get<Widget>() == null || !Reach.IsUsable(element) || !IsVisible(element)) return false;
        if (element.Transform is not RectTransform { Outermost.StandsInWorld: false } place) return false;
        var at = new Vector2(place.Centre.X, place.Centre.Y);
        if (at.X < 0 || at.Y < 0 || at.X > world.Screen.Width || at.Y > world.Screen.Height) return false;
        return world.Screen.HitsAt(at) is [var hit, ..] && (hit.GetAbove<IPointerEvents>() as Component)?.Object == element;
    }

    /// The engine lets one click on what can't be seen.
    static bool IsVisible(SceneObject element)
    {
        for (var t = element.Transform; t is not null; t = t.Parent)
            if (t.Object.Get<CanvasGroup>() is { IsRunning: true, Alpha: 0 }) return false;
        return true;
    }

    /// What holds pages only isn't one itself.
    static IEnumerable<SceneObject> Shown(Transform parent)
    {
        for (int i = 0; i < parent.Count; i++)
        {
            var page = parent[i].Object;
            if (!page.ActiveInHierarchy || page.GetBelow<Graphic>() == null && page.Name != "MainMenu") continue;
            if (page.Name is not ("Online" or "Lan" or "Pages" or "Places")) yield return page;
            else
                foreach (var inner in Shown(page.Transform)) yield return inner;
        }
    }

    /// Twins are told apart by their numbers.
    static string PathOf(SceneObject element)
    {
        var names = new List<string>();
        for (var t = element.Transform; t.Parent is { } parent; t = parent)
        {
            int twins = 0;
            for (int i = 0; parent[i] != t; i++)
                if (parent[i].Object.Name == t.Object.Name) twins++;
            names.Insert(0, twins == 0 ? t.Object.Name : $"{t.Object.Name}#{twins}");
        }
        return string.Join('/', names);
    }
}

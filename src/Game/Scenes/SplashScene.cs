using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The first picture: the name comes out of the dark with a sound.
static class SplashScene
{
    public const string SceneName = "Splash";
    const float SlowGrowth = 1.08f, Seconds = 5;

    public static void Build(SceneBuilder scene)
    {
        var world = World.Current;
        var sound = scene.Add("Sound").Add<AudioSource>(source => source.Clip = world.Assets.Load<AudioClip>("sounds/Splash"));
        scene.Add("Splash").Add<SplashScript>(splash => splash.AS = sound);

        MenuScene.LoadAhead();
        PlayGameServicesManager.Build(scene);

        var screen = FullScreen("Picture");
        screen.Picture(null, Colour.Black);
        var name = Wordmark(screen, 760);
        name.With<CanvasGroup>((group, _) =>
        {
            group.Alpha = 0;
            world.Tweens.Alpha(group, 1, 0.9f).Delay(0.4f).Ease(Ease.QuadIn);
            world.Tweens.Alpha(group, 0, 0.6f).Delay(3.8f);
        });
        world.Tweens.Scale(name, new(SlowGrowth), Seconds);
        var light = Box(screen, "Light", new(900, 120), new(-1100, 10)).Picture(world.Assets.Load<Sprite>("UI/Glow"), Amber.WithAlpha(0.7f));
        light.Glow = 1;
        world.Tweens.Anchored((RectTransform)light.Transform, new(1200, 10), 1.3f).Delay(1.1f).Ease(Ease.CubicInOut);
    }
}

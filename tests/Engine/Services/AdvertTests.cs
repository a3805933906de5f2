using Ferrowind.Engine.Services;

namespace Ferrowind.Tests;

public sealed class AdvertTests
{
    readonly World world = Play.World();
    string heard = "";

    public AdvertTests()
    {
        world.Adverts.Opened += () => heard += "opened ";
        world.Adverts.Rewarded += () => heard += "rewarded ";
        world.Adverts.Closed += () => heard += "closed ";
    }

    [Theory]
    [InlineData(AdvertKind.Rewarded, "opened rewarded closed ")]
    [InlineData(AdvertKind.Interstitial, "opened closed ")]
    public void One_card_at_a_time_shows_for_five_seconds(AdvertKind kind, string all)
    {
        Assert.True(world.Adverts.IsReady && world.Adverts.Show(kind));
        Assert.False(world.Adverts.IsReady || world.Adverts.Show(kind));
        Assert.Equal("", heard);
        world.Run(4.9f);
        Assert.Equal("opened ", heard);
        world.Run(0.2f);
        Assert.Equal(all, heard);
        Assert.True(world.Adverts.IsReady);
    }

    [Fact]
    public void The_cross_leaves_early_and_forfeits_the_reward()
    {
        world.Adverts.Show(AdvertKind.Rewarded);
        world.Run(4);
        world.Input.Script.Click(world.Ask(() => world.Scenes.Find("Leave"))!);
        world.Run(0.1f);
        Assert.Equal("opened closed ", heard);
        Assert.Null(world.Ask(() => world.Scenes.Find("Advert")));
    }
}

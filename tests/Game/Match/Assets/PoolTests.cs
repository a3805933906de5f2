namespace Ferrowind.Tests;

public sealed class PoolTests : IDisposable
{
    readonly World world = Engine.World.Create(new() { Setup = GameContent.Register });
    readonly IDisposable inside;
    readonly SceneObject template;

    public PoolTests()
    {
        inside = world.Enter();
        world.Assets.Register("spark", () => new("Spark", null));
        template = world.Assets.Load<SceneObject>("spark")!;
    }

    Pool Pool => world.Pools[Constants.BulletPoolName];

    public void Dispose()
    {
        inside.Dispose();
        world.Dispose();
    }

    [Fact]
    public void A_lent_object_comes_back_after_its_time_each_time()
    {
        template.Add<TimedDespawn>(timer => timer.delayTime = 0.5f);
        for (int use = 0; use < 2; use++)
        {
            var spark = Pool.Spawn(template, default, Quaternion.Identity);
            world.Run(0.4f);
            Assert.True(spark.Active);
            world.Run(0.2f);
            Assert.False(spark.Active);
        }
    }

    [Fact]
    public void Copies_are_made_ahead_little_by_little()
    {
        new SceneObject("Sizes").Add<PoolSizeController>(sizes => sizes.poolItems.AddRange([new(template, 3), new(template, 50)]));
        world.Run(0.3f);
        Assert.True(Pool.Knows(template));
        Assert.Equal(0, Pool.Out(template));
    }
}

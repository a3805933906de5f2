namespace Ferrowind.Tests;

public sealed class FurnitureTests
{
    [Theory]
    [InlineData(FurnitureTemplates.Crate)]
    [InlineData(FurnitureTemplates.Lamp)]
    public void What_is_shot_to_pieces_is_gone_with_the_next_frame(string template)
    {
        using var world = Engine.World.Create(new() { Setup = GameContent.Register });
        var thing = world.Ask(() => world.Assets.Load<SceneObject>(template)!.Copy());
        world.Step(0.02f);
        Hit(40);
        Assert.True(world.Ask(() => thing != null));
        Hit(40);
        Assert.False(world.Ask(() => thing != null));

        void Hit(float damage)
        {
            Assert.True(world.Ask(() => thing.Send("Damage", damage)));
            world.Step(0.02f);
        }
    }

    [Fact]
    public void A_bot_opens_the_door_that_stands_in_its_way()
    {
        using var world = Engine.World.Create(new() { Setup = GameContent.Register });
        var leaf = world.Ask(() => new SceneObject("Leaf").Transform);
        world.Ask(() =>
        {
            var zone = new SceneObject("Zone") { Layer = world.Layers.Number("GateTrigger") };
            zone.Add<BoxCollider>(box => box.IsTrigger = true);
            zone.Add<door1>(door => (door.door, door.moveposition) = (leaf, new(0, 4, 0)));
            return zone;
        });
        world.Run(1);
        Assert.Equal(0, world.Ask(() => leaf.Position.Y));
        world.Ask(() => Bot(world));
        world.Run(3);
        Assert.Equal(4, world.Ask(() => leaf.Position.Y), 3);
    }

    [Fact]
    public void A_bot_gets_up_a_watch_tower()
    {
        using var world = Engine.World.Create(new() { Setup = GameContent.Register });
        world.Ask(() =>
        {
            var top = new SceneObject("Top").Transform;
            top.Position = new(0, 12, 5);
            var foot = new SceneObject("Foot") { Layer = world.Layers.Number("GateTrigger") };
            foot.Add<BoxCollider>(box => box.IsTrigger = true);
            return foot.Add<WatchTowerClimbHelper>(tower => (tower.climbingUp, tower.climbUpTeleportPoint) = (true, top));
        });
        var bot = world.Ask(() => Bot(world));
        world.Run(1);
        Assert.Equal(12, world.Ask(() => bot.Transform.Position.Y), 3);
    }

    [Theory]
    [InlineData(GameMode.DeathMatch)]
    [InlineData(GameMode.TeamdeathMatch)]
    public void Whoever_gets_into_a_saw_bleeds(GameMode mode)
    {
        using var match = Play.Match("IndustrialMaze", mode).InPeace().Begin();
        var saw = match.Ask(() => match.World.Scenes.First<triggerdamage>()!);
        match.Run(1);
        var blood = saw.bloodparticles!.Object.GetAllBelow<ParticleSystem>().ToList();
        Assert.All(blood, spray => Assert.Equal(0, spray.Rate));
        var victim = match.Ask(() => MatchRun.Manager.playerList.Values.First(player => player.IsAI));
        match.Do(() =>
        {
            victim.OnFreezeTimePassed();
            victim.Transform.Position = saw.Transform.Position - Vector3.UnitY * 2;
        });
        match.Run(0.1f);
        Assert.InRange(victim.playerHealth.Health, 0, 99);
        Assert.NotEmpty(blood);
        Assert.All(blood, spray => Assert.True(spray.Rate > 0));
    }

    static SceneObject Bot(World world)
    {
        var bot = new SceneObject("Bot") { Layer = world.Layers.Number("Body"), Tag = Constants.EnemyTag };
        bot.Add<BoxCollider>();
        bot.Add<RigidBody>(body => body.Kinematic = true);
        return bot;
    }
}

namespace Ferrowind;

/// Clay pots: one shot, and they lie about in shards.
static class Pots
{
    public const string Pot = "furniture/pot";

    const string Broken = "furniture/brokenpot", Shard = "furniture/shard", LoudShard = "furniture/loudshard";
    const float Strength = 20, Radius = 0.72f, Height = 1.88f, Blast = 12, Spread = 6, Mass = 0.15f, Seconds = 3;

    public static void Register(AssetStore assets)
    {
        assets.Register(Pot, () => FurnitureParts.Thing("pot", pot =>
        {
            pot.Add<CylinderCollider>(round => (round.Centre, round.Radius, round.Height) = (Vector3.UnitY * Height / 2, Radius, Height));
            pot.Add<crate>(clay => (clay.hitpoints, clay.power, clay.spawnobject) = (Strength, Blast, assets.Load<SceneObject>(Broken)));
            pot.Add<BreaksForAll>();
        }));
        assets.Register(Broken, () => FurnitureParts.Remains("potbreak", 3, ParticleLook.Dust, broken =>
        {
            FurnitureParts.Look("shards", broken);
            broken.Add<DestructibleObject>(pot =>
                (pot.shrapnelPrefab, pot.loudPrefab, pot.lifespan, pot.spread) =
                    (assets.Load<SceneObject>(Shard)!, assets.Load<SceneObject>(LoudShard), Seconds, Spread));
        }));
        assets.Register(Shard, Piece);
        assets.Register(LoudShard, () =>
        {
            var shard = Piece();
            FurnitureParts.Clicks(shard, "shard");
            return shard;
        });
    }

    static SceneObject Piece()
    {
        var shard = new SceneObject("Shard") { Layer = World.Current.Layers.Number(Constants.DeadBodyLayer) };
        shard.Add<MeshRenderer>(look => look.SharedMaterials = [.. FurnitureParts.MaterialsOf("pot")]);
        shard.Add<MeshCollider>();
        shard.Add<RigidBody>(body => body.Mass = Mass);
        return shard;
    }
}

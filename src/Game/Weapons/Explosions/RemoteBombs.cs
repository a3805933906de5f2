namespace Ferrowind;

/// The bombs that a player has put somewhere, one at a time. They are gone with his death, with the round, and with himself.
public sealed class RemoteBombs : Component
{
    const string Charge = "thrown/charge", ChargeOfOthers = "thrown/charge of others";
    const float Mass = 1, SecondsBetweenNews = 0.05f, Noticeable = 0.05f;

    static readonly Colour line = new(1, 0.72f, 0.2f);

    public PlayerManager player = null!;

    [NotCopied] readonly List<remotebomb> detonators = [];

    /// Where the others know the last one.
    Vector3 toldPlace;
    double mayTellAt;

    /// When another game last told of one.
    double toldAt = double.NegativeInfinity;

    public event Action? detonated;

    public bool IsAnyOut => detonators.Count > 0;

    public static void Register(AssetStore assets)
    {
        assets.Register(Charge, () => Build(assets, Constants.LandmineSelfLayer));
        assets.Register(ChargeOfOthers, () => Build(assets, Constants.LandmineLayer));
    }

    static SceneObject Build(AssetStore assets, string layer)
    {
        var bomb = new SceneObject("RemoteBomb");
        var look = assets.Model(GunPrefabManager.Models + "charge")?.Copy(parent: bomb.Transform).GetBelow<MeshRenderer>();
        // What is seen feels what it lands on: both tell when to outline it.
        (look?.Object ?? bomb).Add<BoxCollider>(box => box.Size = new(0.35f, 0.15f, 0.35f));
        if (look != null) Outline(look);
        bomb.Add<RigidBody>(body => body.Mass = Mass);
        bomb.Add<remotebomb>(b => b.explosion = assets.Load<SceneObject>(Explosives.Barrel)!);
        MapLayout.MarkBomb(bomb);
        bomb.SetLayer(World.Current.Layers.Number(layer), includeChildren: true); // nobody who runs past carries it along
        return bomb;
    }

    static void Outline(Renderer look)
    {
        var outline = new Material("_Outline");
        outline.Set("_OutlineColor", line);
        look.SharedMaterials = [.. look.SharedMaterials, outline];
        look.Object.Add<OutlineController>(controller => controller.outlineMaterial = outline);
    }

    protected override void OnStart()
    {
        player.inputTrigger.remoterFire += Detonate;
        player.playerDied += Clear;
        player.nextRound += Clear;
    }

    /// It falls, and may roll off an edge.
    protected override void OnFrame()
    {
        if (IsAnyOut && Time.Now >= mayTellAt && Vector3.Distance(detonators[^1].Transform.Position, toldPlace) > Noticeable) Tell();
    }

    protected override void OnDestroy()
    {
        player.nextRound -= Clear;
        Clear();
    }

    /// Those of other computers' players show only to who has an eye for them.
    public void Place(WeaponCommonProperties weapon, Vector3 place)
    {
        var charge = Assets.Load<SceneObject>(player.weaponManager.RunsHere ? Charge : ChargeOfOthers)!;
        var bomb = Pools[Constants.BulletPoolName].Spawn(charge, place, player.Transform.Rotation).Get<remotebomb>()!;
        (bomb.owner, bomb.sourceWeaponId, bomb.damage) = (player.Object, weapon.weaponId, weapon.Damage);
        LetFall(bomb, true);
        bomb.ShowOnMap(player.IsLocalPlayer());
        detonators.Add(bomb);
        Tell();
    }

    /// The hand of a copy lags behind that of a runner, and who has come since has seen none.
    public void Tell()
    {
        if (!player.weaponManager.RunsHere || GameManager.Instance is { isRoundClosed: true }) return; // the others may play the next round already
        if (player.Object.Get<PlayerTracesBinding>() is not { } traces) return;
        foreach (var bomb in detonators) traces.TellBomb(bomb);
        if (IsAnyOut) (toldPlace, mayTellAt) = (detonators[^1].Transform.Position, Time.Now + SecondsBetweenNews);
    }

    /// Another computer's player tells where his own lies.
    public void Hear(int weaponId, Vector3 place)
    {
        if (!float.IsFinite(place.LengthSquared())) return;
        toldAt = Time.Now;
        if (!IsAnyOut)
        {
            if (!player.weaponManager.weaponsThirdPerson.TryGetValue(weaponId, out var kit) || kit.weaponType != WeaponType.Placements) return;
            Place(kit, place);
        }
        detonators[^1].Transform.Position = place;
        LetFall(detonators[^1], !detonators[^1].HasLanded); // over an edge it might go another way
    }

    /// Then the hand of a copy lays none: it is there already, or has even burst.
    public bool IsToldSince(double time) => toldAt >= time;

    public void Detonate()
    {
        if (!IsAnyOut) return;
        if (player.weaponManager.RunsHere)
        {
            Tell();
            player.weaponManager.SendRemoterFireEvent();
        }
        AudioManager.Instance.Live()?.PlaySFX("bomb_trigger", player.Transform, 0.7f);
        foreach (var bomb in detonators)
        {
            if (bomb == null) continue;
            LetFall(bomb, true); // it may not have landed yet
            bomb.detonate();
        }
        detonators.Clear();
        detonated?.Invoke();
    }

    static void LetFall(remotebomb bomb, bool falls) => bomb.Object.Get<RigidBody>()!.Kinematic = !falls;

    void Clear()
    {
        foreach (var bomb in detonators)
            if (bomb != null) Pools[Constants.BulletPoolName].Despawn(bomb.Object);
        detonators.Clear();
    }
}

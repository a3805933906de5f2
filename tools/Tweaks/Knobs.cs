using Ostrikan;
using Ostrikan.ReflectionEditor;

namespace Ferrowind.Tools;

/// What can be turned in a match, as multiples of the usual. It holds for all players, also for those who come later, and ends with the match.
public sealed class Knobs : Component
{
    const float SecondsBetweenLooks = 0.25f;

    /// Below the round's clock, where the match shows nothing.
    static readonly Vector2 place = new(955, 130);

    readonly Dictionary<Component, Knob[]> speeds = [], weights = [], spreads = [];
    readonly Dictionary<string, InputFieldWithButtons> fields = [];

    public float Speed { get; set => field = Show(nameof(Speed), field, value); } = 1;
    public float Gravity { get; set => field = Show(nameof(Gravity), field, value); } = 1;
    public float Spread { get; set => field = Show(nameof(Spread), field, value); } = 1;

    /// F1 shows the panel, which one draws about by its names; F3 to F5 turn a knob at once, and with Shift back.
    /// Each binding needs keys: those of the panel have the right Ctrl.
    public static Knobs Build() => SceneObject.Build(() =>
    {
        var knobs = new SceneObject("Knobs").Add<Knobs>();
        var column = new TweakColumn("KNOBS   F1", place);
        column.Pager.Transform.Parent!.Object.Add<DraggablePanel>();
        knobs.Object.Add<RunOnKey>(driver => driver.itemsToChangeOnUpdate =
        [
            new() { go = column.Pager.Object, Component = typeof(CanvasHelper).FullName!, Variable = nameof(CanvasHelper.FlipShow), keys = [Key.F1] },
            .. Turn(nameof(Speed), Key.F3, strong: 2, step: 0.25f),
            .. Turn(nameof(Gravity), Key.F4, strong: 0.3f, step: 0.1f),
            .. Turn(nameof(Spread), Key.F5, strong: 0, step: 0.5f),
        ]);
        return knobs;

        ItemsToChange[] Turn(string name, Key key, float strong, float step)
        {
            var control = column.Number(name, step);
            knobs.fields[name] = control.Get<InputFieldWithButtons>()!;
            var panel = Set(1, Key.RightCtrl, key);
            panel.Button = new(control, UiButtonType.NumberButtonFloat);
            return [Set(strong, key), Set(1, Key.LeftShift, key), panel];

            ItemsToChange Set(float value, params Key[] keys) =>
                new() { go = knobs.Object, Component = typeof(Knobs).FullName!, Variable = name, Input = value, keys = keys };
        }
    });

    protected override void OnStart() => RunHere(Watch());

    protected override void OnDisable() => Turn(1, 1, 1);

    IEnumerator<Wait> Watch()
    {
        while (true)
        {
            foreach (var player in GameManager.Instance?.playerList.Values ?? []) Meet(player);
            Turn(Speed, Gravity, Spread);
            yield return Wait.Seconds(SecondsBetweenLooks);
        }
    }

    void Meet(PlayerManager player)
    {
        foreach (var legs in player.Object.GetAllBelow<playercontroller>(hidden: true))
        {
            speeds.TryAdd(legs,
            [
                new(legs, () => legs.normalspeed, value => legs.normalspeed = value),
                new(legs, () => legs.runspeed, value => legs.runspeed = value),
            ]);
            weights.TryAdd(legs, [new(legs, () => legs.gravity, value => legs.gravity = value)]);
        }
        foreach (var gun in player.Object.GetAllBelow<WeaponCommonProperties>(hidden: true))
            spreads.TryAdd(gun,
            [
                new(gun, () => gun.Parameters.spreadNormal, value => Change(gun, gun.Parameters with { spreadNormal = value })),
                new(gun, () => gun.Parameters.spreadAim, value => Change(gun, gun.Parameters with { spreadAim = value })),
            ]);
    }

    void Turn(float speed, float gravity, float spread)
    {
        foreach (var (turned, times) in new[] { (speeds, speed), (weights, gravity), (spreads, spread) })
            foreach (var knob in turned.Values.SelectMany(each => each)) knob.Turn(times);
    }

    /// Whoever types a number is not interrupted.
    float Show(string name, float before, float value)
    {
        if (value != before && !fields[name].input.IsFocused) fields[name].ChangeValue(value);
        return value;
    }

    /// The game sets it only together with the rounds.
    static void Change(WeaponCommonProperties gun, WeaponUpgradeParameters parameters) =>
        ReflectionUtils.SetProperty(gun, nameof(WeaponCommonProperties.Parameters), parameters);
}

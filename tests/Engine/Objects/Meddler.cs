/*
 * Acts as a random tester for the order of callbacks. Its state goes from new to off, then between
 * on and off, and ends at gone; each callback passes through Go, which notes a fault if the state
 * is not the expected one and then may meddle with some object. Meddle can set off further
 * callbacks at once, also on the same component. MeddlingTests keeps Objects filled, runs the
 * frames and reads Faults.
 */
namespace Ferrowind.Tests;

/// Changes something at random in every callback, and checks that its own callbacks come in a sound order.
sealed class Meddler : Component
{
    const int MostObjects = 150;

    static readonly WorldValue<List<string>> faults = new(() => []);
    static readonly WorldValue<List<SceneObject>> objects = new(() => []);

    static readonly WorldValue<bool> quiet = new();

    /// <summary>
    /// A twin goes through its life from the beginning; with a copied state of on, its create would
    /// count as a fault.
    /// </summary>
    [NotCopied] string state = "new";
    [NotCopied] bool started;

    public static List<string> Faults => faults.Value;
    public static List<SceneObject> Objects => objects.Value;

    /// Then everybody only does what is due.
    public static bool IsQuiet { get => quiet.Value; set => quiet.Value = value; }

    public int Frames { get; private set; }

    RandomSource Dice => World.Random;
    /// <summary>
    /// Objects must not be empty. The pick may be an object that was destroyed since the list was
    /// last cleared, so calls on dead objects are tried too.
    /// </summary>
    SceneObject Any => Objects[Dice.Range(0, Objects.Count)];

    public static SceneObject Make(Transform? parent)
    {
        var made = new SceneObject("o" + Objects.Count, parent);
        // Listed before the component is added, because callbacks during Add may already pick from
        // the list.
        Objects.Add(made);
        made.Add<Meddler>();
        return made;
    }

    protected override void OnCreate() => Go("new", "off");
    protected override void OnEnable()
    {
        if (!Enabled || !Object.ActiveInHierarchy) Fault("enabled while hidden");
        Go("off", "on");
    }
    protected override void OnStart()
    {
        if (started) Fault("started twice");
        started = true;
        Go("on", "on");
    }
    protected override void OnPhysicsStep() => Step();
    protected override void OnFrame()
    {
        Frames++;
        Step();
    }
    protected override void OnLateFrame() => Step();
    protected override void OnDisable() => Go("on", "off");
    protected override void OnDestroy() => Go("off", "gone");

    void Step()
    {
        if (!started) Fault("a step before the start");
        Go("on", "on");
    }

    void Go(string from, string to)
    {
        if (state != from) Fault($"{state}, not {from}, on the way to {to}");
        // Set before meddling, as that may bring the next callback of this same component: hiding
        // itself while being enabled calls for on already.
        state = to;
        if (!IsQuiet && Dice.Range(0, 4) == 0) Meddle();
    }

    void Meddle()
    {
        var other = Dice.Range(0, 3) == 0 ? Object : Any;
        // Sixteen equally likely numbers, so hiding and showing has three chances in sixteen. With
        // the list full, the cases that make something do nothing.
        switch (Dice.Range(0, 16))
        {
            case 0 or 1 or 2: other.Active = !other.Active; break;
            case 3 or 4: if (other.Get<Meddler>() is { } one) one.Enabled = !one.Enabled; break;
            case 5 or 6: other.Transform.SetParent(Dice.Range(0, 3) == 0 ? null : Any.Transform, keepWorld: true); break;
            case 7: other.Destroy(Dice.Range(0, 2) * 0.05f); break;
            case 8: other.DestroyNow(); break;
            case 9: other.Get<Meddler>()?.DestroyNow(); break;
            case 10 when Objects.Count < MostObjects: Make(other.Transform); break;
            // Makes two nested objects after one check, so 149 listed objects can become 151.
            case 11 when Objects.Count < MostObjects: SceneObject.Build(() => Make(Make(other.Transform).Transform)); break;
            case 12 when Objects.Count < MostObjects: Objects.Add(other.Copy(parent: Any.Transform)); break;
            // Ends the callback with an error on purpose; MeddlingTests ignores this type of
            // exception.
            case 14: throw new FormatException();
            // The object is made and listed before the builder fails, so the list then holds one
            // that was taken back.
            case 15 when Objects.Count < MostObjects: SceneObject.Build<int>(() => throw new FormatException(Make(other.Transform).Name));  break;
            case 13 when Objects.Count < MostObjects: other.Add<Meddler>(); break;
        }
    }

    void Fault(string what) => Faults.Add($"{Name} {Id}: {what}");
}

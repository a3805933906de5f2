using System.Collections.Concurrent;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Animation;

/// Moves the objects below its own by the states of a controller.
public sealed class Animator : Component, IAnimated
{
    static readonly ConcurrentDictionary<string, int> ids = new();
    static int lastId;

    readonly Dictionary<int, float> values = [];
    AnimatorController? controller;

    [NotCopied] readonly Rig rig;
    [NotCopied] readonly List<AnimatorState> left = [];
    [NotCopied] readonly List<ClipEvent> calls = [];
    [NotCopied] readonly List<int> taken = [];
    [NotCopied] readonly Dictionary<AnimatorLayer, Dictionary<Clip, BoundClip>> bound = []; // those of other controllers, too: it may return to them
    [NotCopied] LayerPlay[]? layers;
    [NotCopied] bool hasJoined, owesPose;
    [NotCopied] long lastSeen, lastPose = -1;
    [NotCopied] float changePassed, changeDuration;

    public float Speed = 1;

    /// Off: the bones stand still while no camera sees the body; its states go on in any case.
    public bool PosesUnseen = true;

    public Animator() => rig = new(Transform);

    /// Setting another one begins anew, as Rebind does.
    public AnimatorController? Controller
    {
        get => controller;
        set
        {
            if (ReferenceEquals(controller, value)) return;
            controller = value;
            Rebind();
        }
    }

    /// How far the clips carried the figure in this frame, in the world.
    [field: NotCopied]
    public Vector3 RootMotion { get; private set; }

    /// The bones were moved in this frame: what turned them further before is gone.
    public bool IsPosed => lastPose == Time.Frame;

    bool IsSeen => lastSeen >= Time.Frame - 1;

    // Layers are made when they are first needed, so that a copy begins at the first states.
    LayerPlay[] Layers => layers ??= controller == null ? [] :
        [.. controller.Layers.Where(layer => layer.First != null).Select(layer => new LayerPlay(this, layer, layer.First!, rig))];

    /// The number of a parameter ("speed") or a state ("ChestLayer.trooperAim"): the same within a run, never to be stored or sent.
    public static new int Id(string nameOrPath) => ids.GetOrAdd(nameOrPath, static _ => Interlocked.Increment(ref lastId));

    public float GetFloat(int id) => values.GetValueOrDefault(id);
    public bool GetBool(int id) => GetFloat(id) != 0;
    public int GetInt(int id) => (int)GetFloat(id);

    public void SetFloat(int id, float v)
    {
        if (values.ContainsKey(id)) values[id] = v;
    }

    public void SetBool(int id, bool v) => SetFloat(id, v ? 1 : 0);
    public void SetInt(int id, int v) => SetFloat(id, v);
    public void SetTrigger(int id) => SetFloat(id, 1);

    public void SetFloat(string name, float v) => SetFloat(Id(name), v);
    public void SetBool(string name, bool v) => SetBool(Id(name), v);
    public void SetInt(string name, int v) => SetInt(Id(name), v);
    public void SetTrigger(string name) => SetTrigger(Id(name));

    /// Moves the value towards another one, in about the given time of damping.
    public void SetFloat(int id, float v, float damping, float step)
    {
        float value = GetFloat(id);
        SetFloat(id, value + (v - value) * (damping > 0 ? Math.Clamp(step / damping, 0, 1) : 1));
    }

    /// The id of the state that a layer is in; during a transition still the old one.
    public int State(int layer) => HasLayer(layer) ? Layers[layer].State : 0;

    /// The id of the state to which a transition leads, else 0.
    public int NextState(int layer) => HasLayer(layer) ? Layers[layer].NextState : 0;

    /// How often the clips of the state that a layer is in have run since it began.
    public double Runs(int layer) => HasLayer(layer) ? Layers[layer].Runs : 0;

    public bool InTransition(int layer) => HasLayer(layer) && Layers[layer].IsBlending;

    public void SetLayerWeight(int layer, float weight)
    {
        if (HasLayer(layer)) Layers[layer].Weight = weight;
    }

    /// Goes over to another controller bit by bit. Parameters keep their values, and a state that both have goes on.
    public void ChangeTo(AnimatorController next, float seconds)
    {
        if (ReferenceEquals(controller, next)) return;
        var before = layers ?? [];
        controller = next;
        foreach (var (id, parameter) in next.Parameters) values.TryAdd(id, parameter.Start);
        layers = null;
        taken.Clear();
        rig.Leave();
        for (int i = 0; i < Math.Min(before.Length, Layers.Length); i++) Layers[i].GoOnLike(before[i]);
        (changePassed, changeDuration) = (0, seconds);
    }

    /// Puts parameters, states and bones to their beginning, and finds the bones anew.
    public void Rebind()
    {
        values.Clear();
        foreach (var (id, parameter) in controller?.Parameters ?? new Dictionary<int, AnimatorParameter>()) values[id] = parameter.Start;
        layers = null;
        taken.Clear();
        if (rig.Refresh()) bound.Clear();
        rig.ToRest();
        owesPose = true;
    }

    protected override void OnEnable()
    {
        if (hasJoined)
        {
            rig.ToRest(); // whatever else moved the bones meanwhile leaves no trace
            Pose();
            return;
        }
        hasJoined = owesPose = true;
        World.Animations.Add(this);
    }

    internal override void OnCopied(Component original) => rig.RestLike(((Animator)original).rig);

    internal Dictionary<Clip, BoundClip> ClipsOf(AnimatorLayer layer) => bound.TryGetValue(layer, out var clips) ? clips : bound[layer] = [];

    internal void NoteSeen() => lastSeen = Time.Frame;

    internal bool IsTrigger(int id) => controller!.Parameters.TryGetValue(id, out var parameter) && parameter.Kind == ParameterKind.Trigger;

    /// A trigger serves all layers of one frame.
    internal void TakeTrigger(int id)
    {
        if (IsTrigger(id)) taken.Add(id);
    }

    void IAnimated.Advance(float seconds)
    {
        if (!Object.ActiveInHierarchy || controller == null) return;
        changePassed += seconds;
        foreach (var layer in Layers) layer.Advance(seconds, left, calls);
        foreach (int id in taken) values[id] = 0;
        taken.Clear();
        RootMotion = Layers.Length == 0 ? Vector3.Zero : Transform.DirectionToWorld(Layers[0].Travel() * Transform.WorldScale);
        if (Enabled && (PosesUnseen || IsSeen || owesPose)) Pose();
        Report();
    }

    bool HasLayer(int layer) => layer >= 0 && layer < Layers.Length;

    void Pose()
    {
        owesPose = false;
        lastPose = Time.Frame;
        rig.Begin();
        foreach (var layer in Layers) layer.Pose();
        if (changePassed < changeDuration) rig.ComeFromLeft(changePassed / changeDuration);
        rig.Write();
    }

    /// Only now, since those who hear of it may change everything here.
    void Report()
    {
        for (int i = 0; i < left.Count; i++) left[i].Left(this);
        left.Clear();
        for (int i = 0; i < calls.Count && Enabled; i++) ClipCalls.Make(calls[i], Object);
        calls.Clear();
    }
}

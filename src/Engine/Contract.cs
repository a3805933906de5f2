/*
 * Declares the surface that game and engine code compile against: a World holds the services,
 * SceneObjects carry Components, and a Component reaches the services through its World. What does
 * work here is small: Lives.Live, the defaults in WorldOptions and the forwarding properties of
 * Component. The other methods throw NotImplementedException or have empty bodies, so they serve
 * for compiling only. Get-only properties without an initialiser hold the default of their type.
 */
#pragma warning disable
// Signatures for those who build beside this module; each goes when its own file comes.

namespace Ferrowind.Engine;

public sealed partial class World : IDisposable
{
    public static World Current => throw new NotImplementedException();
    public static World Create(WorldOptions options) => throw new NotImplementedException();
    public IDisposable Enter() => throw new NotImplementedException();
    public void Step(float seconds) => throw new NotImplementedException();
    public void Dispose() { }
    /// <summary>
    /// Has to be there before the Mixer is made: its constructor reads Seed from here at once,
    /// while it asks for the time, physics, assets and log only later.
    /// </summary>
    public WorldOptions Options { get; }
    public Clock Time { get; } public SceneSet Scenes { get; } public Scheduler Routines { get; } public Tweener Tweens { get; }
    public Dispatcher Dispatcher { get; } public Log Log { get; } public RandomSource Random { get; }
    public Physics.LayerTable Layers { get; } public Assets.AssetStore Assets { get; } public Assets.PoolSet Pools { get; }
    public Physics.PhysicsSpace Physics { get; } public Navigation.NavigationMap Navigation { get; }
    public Input.InputMap Input { get; } public Interface.Screen Screen { get; } public Audio.Mixer Audio { get; }
    public Storage.Preferences Preferences { get; } public Storage.SaveStore Saves { get; } public Services.TextTable Texts { get; }
    public Services.Adverts Adverts { get; } public Services.Notifications Notifications { get; } public Services.Device Device { get; }
    public Network.LanLayer Lan { get; } public Network.RoomClient Rooms { get; } public Rendering.Atmosphere Atmosphere { get; }
}
public sealed class WorldValue<T>(Func<T>? first = null) { public T Value { get => throw new NotImplementedException(); set { } } }
public sealed record WorldOptions
{
    /// <summary>
    /// An initialiser that leaves out Setup doesn't compile. Seed is 0 unless it is given, a fixed
    /// number and not a random one; Mixer starts a RandomSource of its own from it, so equal seeds
    /// give equal choices of clips and pitches for the same plays.
    /// </summary>
    public required Action<World> Setup { get; init; } public int Seed { get; init; } public string? DataFolder { get; init; }
    public string ContentFolder { get; init; } = "";
    /// <summary>
    /// A fixed moment and not the computer's clock, so that a run doesn't depend on the day it is
    /// started. The kind is set to UTC, or a conversion could take it for local time.
    /// </summary>
    public DateTime Utc { get; init; } = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);
    public Vector2 Window { get; init; } = new(1280, 720); public double StartTime { get; init; } = 10; public bool FailOnError { get; init; } = true;
}
public static class WorldRun
{
    /// <summary>
    /// The f matters: 1 / 60 in whole numbers would be 0, a frame without length.
    /// </summary>
    public static void Run(this World w, float seconds, float frame = 1f / 60) => throw new NotImplementedException();
    public static void RunUntil(this World w, Func<bool> condition, float limit) => throw new NotImplementedException();
    public static T Ask<T>(this World w, Func<T> question) => throw new NotImplementedException();
}
public abstract class EngineObject
{
    public string Name { get; set; } public int Id { get; } public bool IsDestroyed { get; }
    /// <summary>
    /// With these, "o == null" calls the operator, while "o is null", "?." and "??" look at the
    /// reference alone. The compiler picks the operator by the declared type, so generic code that
    /// knows only "class" compares references. Voice.Follow uses both forms on purpose: first "is
    /// null", then "!= null".
    /// </summary>
    public static bool operator ==(EngineObject? a, EngineObject? b) => throw new NotImplementedException();
    public static bool operator !=(EngineObject? a, EngineObject? b) => throw new NotImplementedException();
}
/// <summary>
/// Turns a destroyed object into a real null, so that "?." and "??" can be used on it; by
/// themselves they would go on with the dead one. In Ear.Follow a destroyed listener becomes null,
/// and the camera's transform is taken instead. It may be called on null, which comes back as null,
/// and anything that is no EngineObject comes back unchanged.
/// </summary>
public static class Lives { public static T? Live<T>(this T? o) where T : class => o is EngineObject { IsDestroyed: true } ? null : o; }
public sealed class SceneObject : EngineObject
{
    public SceneObject(string name, Transform? parent = null) { }
    public static SceneObject Element(string name, Transform? parent) => throw new NotImplementedException();
    public World World { get; } public Transform Transform { get; } public SceneObject Root { get; } public string Tag { get; set; } public int Layer { get; set; }
    public void SetLayer(int layer, bool below) { }
    /// <summary>
    /// Voice.Follow reads ActiveInHierarchy: once it is false the voice lets go of the transform
    /// for good and stays at its last place, even if the object is switched on again.
    /// </summary>
    public bool Active { get; set; } public bool ActiveInHierarchy { get; }
    public T Add<T>(Action<T>? set = null) where T : Component => throw new NotImplementedException();
    public Component Add(Type type) => throw new NotImplementedException();
    /// <summary>
    /// The constraint is "class" and not Component, so an interface can be asked for, too. A single
    /// result may be null; GetAll promises an array, so its callers loop without a check.
    /// </summary>
    public T? Get<T>() where T : class => throw new NotImplementedException();
    public T[] GetAll<T>() where T : class => throw new NotImplementedException(); public Component[] GetAll(Type type) => throw new NotImplementedException();
    public T? GetBelow<T>(bool hidden = false) where T : class => throw new NotImplementedException();
    public T[] GetAllBelow<T>(bool hidden = false) where T : class => throw new NotImplementedException();
    public T? GetAbove<T>() where T : class => throw new NotImplementedException();
    /// <summary>
    /// Null stands for "not given", which a plain Vector3 couldn't tell from the origin.
    /// </summary>
    public SceneObject Copy(Vector3? position = null, Quaternion? rotation = null, Transform? parent = null) => throw new NotImplementedException();
    public static T Build<T>(Func<T> make) => throw new NotImplementedException();
    public bool Send(string message, object argument, bool upwards = false) => throw new NotImplementedException();
    public void KeepAcrossScenes() { } public void Destroy(float delay = 0) { } public void DestroyNow() { }
}
public abstract class Component : EngineObject
{
    public SceneObject Object { get; } public Transform Transform { get; } public World World { get; } public bool Enabled { get; set; }
    public void Destroy() { } public void DestroyNow() { }
    /// <summary>
    /// These have empty bodies and aren't abstract, so a component overrides just those it needs.
    /// </summary>
    protected virtual void OnCreate() { } protected virtual void OnEnable() { } protected virtual void OnStart() { }
    protected virtual void OnPhysicsStep() { } protected virtual void OnFrame() { } protected virtual void OnLateFrame() { }
    protected virtual void OnDisable() { } protected virtual void OnDestroy() { } protected virtual void OnPause(bool paused) { }
    protected virtual void OnTriggerEnter(Physics.Collider other) { } protected virtual void OnTriggerStay(Physics.Collider other) { } protected virtual void OnTriggerExit(Physics.Collider other) { }
    protected virtual void OnContact(Physics.Contact contact) { } protected virtual void OnParticleContact(Rendering.ParticleContact[] contacts) { }
    protected virtual void OnSeen() { } protected virtual void OnUnseen() { }
    /// <summary>
    /// An iterator method that is passed in has not run a line yet: its body starts with the first
    /// MoveNext.
    /// </summary>
    protected RoutineHandle RunHere(IEnumerator<Wait> steps) => throw new NotImplementedException();
    /// <summary>
    /// Asked of the World at every use and not kept, so a component can't hold on to another
    /// world's services. Physics and Audio are names of namespaces as well; where a type is
    /// expected the compiler passes over the properties, so Physics.Collider still means the type.
    /// </summary>
    protected Clock Time => World.Time; protected Scheduler Routines => World.Routines; protected Tweener Tweens => World.Tweens; protected Physics.PhysicsSpace Physics => World.Physics;
    protected Input.InputMap Input => World.Input; protected Audio.Mixer Audio => World.Audio; protected Assets.AssetStore Assets => World.Assets; protected Assets.PoolSet Pools => World.Pools; protected SceneSet Scenes => World.Scenes;
}
/// <summary>
/// Carries no data, its presence is all. Attributes are inherited by default, so a lookup that
/// includes base classes finds it on a subclass, too.
/// </summary>
[AttributeUsage(AttributeTargets.Class)] public sealed class RunsFirstAttribute : Attribute;
public class Transform : Component
{
    public Transform? Parent { get; } public void SetParent(Transform? parent, bool keepWorld) { }
    public int Count { get; } public Transform this[int child] => throw new NotImplementedException(); public int Index { get; set; }
    public Vector3 LocalPosition { get; set; } public Vector3 LocalAngles { get; set; } public Vector3 LocalScale { get; set; } public Quaternion LocalRotation { get; set; }
    public Vector3 Position { get; set; } public Vector3 Angles { get; set; } public Quaternion Rotation { get; set; } public Vector3 WorldScale { get; }
    /// <summary>
    /// Right has to have length 1: Ear.Hear projects the way to a sound onto it. With a blend of 1,
    /// a sound 10 to the right gets a pan of 10 / 10 = 1; a longer vector would push that past the
    /// ear.
    /// </summary>
    public Vector3 Forward { get; } public Vector3 Right { get; } public Vector3 Up { get; }
    public Matrix4x4 WorldMatrix { get; }
    public Vector3 ToWorld(Vector3 p) => throw new NotImplementedException(); public Vector3 ToLocal(Vector3 p) => throw new NotImplementedException();
    public Vector3 DirectionToWorld(Vector3 d) => throw new NotImplementedException(); public Vector3 DirectionToLocal(Vector3 d) => throw new NotImplementedException();
    public void LookAt(Vector3 point, Vector3? up = null) { }
}
public sealed class SceneSet
{
    public void Define(string name, Action<SceneBuilder> build) { } public IReadOnlyList<string> Names { get; } public string ActiveName { get; }
    /// <summary>
    /// Load returns nothing to wait for; the other two return a SceneLoad, whose Done the caller
    /// has to look at again and again, as it has no event.
    /// </summary>
    public void Load(string name) { } public SceneLoad LoadInBackground(string name) => throw new NotImplementedException(); public SceneLoad Unload(string name) => throw new NotImplementedException();
    public event Action<string>? Loaded, Unloaded;
    public T? First<T>() where T : Component => throw new NotImplementedException(); public SceneObject? Find(string name) => throw new NotImplementedException(); public SceneObject? FindTag(string tag) => throw new NotImplementedException();
}
public sealed class SceneLoad { public bool Done { get; } }
public sealed class SceneBuilder
{
    public SceneObject Add(string name) => throw new NotImplementedException();
    /// <summary>
    /// The position may default to the origin, but a default Quaternion is all zeros and no
    /// rotation at all, so a missing one is null instead.
    /// </summary>
    public SceneObject Place(string template, Vector3 position = default, Quaternion? rotation = null) => throw new NotImplementedException();
    public void AddOnce(string root, Action<SceneObject> build) { }
}

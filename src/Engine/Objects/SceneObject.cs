using Ferrowind.Engine.Copying;
using Ferrowind.Engine.Interface;
using Ferrowind.Engine.Physics;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine;

/// A thing in the world: a place among others and the components that make it what it is.
public sealed class SceneObject : EngineObject
{
    string name, tag = "";
    int layer;
    bool active = true;

    public SceneObject(string name, Transform? parent = null) : this(World.Current, name, parent, typeof(Transform)) { }

    internal SceneObject(World world, string name, Transform? parent, Type transform) : base(world)
    {
        this.name = name;
        Transform = (Transform)Component.Make(transform, this);
        Components = [Transform];
        world.Objects.Add(this);
        Transform.Join(parent.Live());
        ActiveInHierarchy = ShouldShow;
        world.Activation.Add(Transform);
    }

    public Transform Transform { get; }
    public SceneObject Root => Transform.Top.Object;

    public override string Name
    {
        get => name;
        set { if (!IsDestroyed) name = value; }
    }

    public string Tag
    {
        get => tag;
        set { if (!IsDestroyed) tag = value; }
    }

    public int Layer
    {
        get => layer;
        set { if (!IsDestroyed) layer = value; }
    }

    /// The object's own switch; whether it shows depends on its parents, too.
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed) return;
            active = value;
            World.Activation.Refresh(this);
        }
    }

    public bool ActiveInHierarchy { get; internal set; }

    /// Replaced as a whole by every change, so that one may run through it while components come and go.
    internal Component[] Components { get; private set; }

    internal bool IsTemplate { get; private set; } // the top of a template: nothing in it ever runs
    internal bool IsKept { get; private set; }     // stays when the scene goes
    internal bool IsDoomed { get; set; }           // marked by Destroy
    internal bool IsLeaving { get; set; }          // being destroyed right now
    internal bool ShouldShow => active && !IsLeaving && !IsTemplate && Transform.Parent?.Object.ActiveInHierarchy != false;

    /// An object of the interface, with a RectTransform.
    public static SceneObject Element(string name, Transform? parent) => new(World.Current, name, parent, typeof(RectTransform));

    /// Makes a whole tree before anything in it runs.
    public static T Build<T>(Func<T> make) => World.Current.Activation.Build(make);

    internal static SceneObject BuildTemplate(Func<SceneObject> make) => Build(() =>
    {
        var template = make();
        template.Transform.SetParent(null, keepWorld: false);
        template.IsTemplate = true;
        template.World.Activation.Refresh(template);
        return template;
    });

    public void SetLayer(int layer, bool below)
    {
        Layer = layer;
        for (int i = 0; below && i < Transform.Count; i++) Transform[i].Object.SetLayer(layer, true);
    }

    // ---- Components

    public T Add<T>(Action<T>? set = null) where T : Component
    {
        var component = (T)Component.Make(typeof(T), this);
        return Take(component, set);
    }

    public Component Add(Type type) => Take<Component>(Component.Make(type, this), null);

    T Take<T>(T component, Action<T>? set) where T : Component
    {
        if (IsDestroyed)
        {
            component.IsDestroyed = true;
            return component;
        }
        Components = [.. Components, component];
        component.IsHeld = true;
        set?.Invoke(component);
        World.Activation.Add(component);
        return component;
    }

    /// The same components as another object, in the state in which constructors leave them.
    internal void AddTwins(Component[] originals)
    {
        var twins = new Component[originals.Length];
        twins[0] = Transform;
        for (int i = 1; i < twins.Length; i++)
        {
            twins[i] = Component.Make(originals[i].GetType(), this);
            twins[i].Enabled = originals[i].Enabled;
            World.Activation.Add(twins[i]);
        }
        Components = twins;
    }

    internal void Drop(Component component) => Components = Array.FindAll(Components, c => !ReferenceEquals(c, component));

    /// What look-ups see: a destroyed object has no components, not even for those who ask for an interface.
    Component[] Found => IsDestroyed ? [] : Components;

    public T? Get<T>() where T : class
    {
        foreach (var component in Found)
            if (component is T match) return match;
        return null;
    }

    public T[] GetAll<T>() where T : class => [.. Found.OfType<T>()];
    public Component[] GetAll(Type type) => Array.FindAll(Found, type.IsInstanceOfType);

    /// The first one on this object or below it; on hidden objects only when asked for.
    public T? GetBelow<T>(bool hidden = false) where T : class => hidden || CanBeSeen ? FirstBelow<T>(hidden) : null;

    public T[] GetAllBelow<T>(bool hidden = false) where T : class
    {
        var found = new List<T>();
        if (hidden || CanBeSeen) AddAllBelow(found, hidden);
        return [.. found];
    }

    bool CanBeSeen => ActiveInHierarchy || Root.IsTemplate;

    T? FirstBelow<T>(bool hidden) where T : class
    {
        if (Get<T>() is { } own) return own;
        for (int i = 0; i < Transform.Count; i++)
        {
            var child = Transform[i].Object;
            if ((hidden || child.active) && child.FirstBelow<T>(hidden) is { } found) return found;
        }
        return null;
    }

    void AddAllBelow<T>(List<T> found, bool hidden) where T : class
    {
        foreach (var component in Found)
            if (component is T match) found.Add(match);
        for (int i = 0; i < Transform.Count; i++)
        {
            var child = Transform[i].Object;
            if (hidden || child.active) child.AddAllBelow(found, hidden);
        }
    }

    /// The nearest one on this object or its parents.
    public T? GetAbove<T>() where T : class
    {
        for (var t = Transform; t is not null; t = t.Parent)
            if (t.Object.Get<T>() is { } found) return found;
        return null;
    }

    // ---- Life

    /// Keeps the whole tree under this object's root when the scene changes.
    public void KeepAcrossScenes() => Root.IsKept = true;

    /// Destroys the object and all below it at the end of the frame, or of the frame after the delay.
    public void Destroy(float delay = 0) => World.Destruction.Doom(this, delay);
    public void DestroyNow() => World.Destruction.Remove(this);

    /// A twin of the object and all below it, as they are now. Position and rotation are those in the world.
    public SceneObject Copy(Vector3? position = null, Quaternion? rotation = null, Transform? parent = null) =>
        World.Activation.Build(() => TreeCopy.Make(this, position, rotation, parent.Live()));

    /// Calls every method of that name with one parameter that takes the argument, public or not. Tells whether there was any.
    public bool Send<T>(string message, T argument, bool upwards = false)
    {
        bool received = false;
        for (var t = Transform; t is not null; t = upwards ? t.Parent : null)
            foreach (var component in t.Object.Components) received |= Message.Send(component, message, argument);
        return received;
    }

    // ---- What physics and drawing report to all components, switched-off ones included

    internal void TriggerEnter(Collider other) => Tell(Component.TriggerEnter, other);
    internal void TriggerStay(Collider other) => Tell(Component.TriggerStay, other);
    internal void TriggerExit(Collider other) => Tell(Component.TriggerExit, other);
    internal void Contact(Contact contact) => Tell(Component.Contact, contact);
    internal void ParticleContact(ParticleContact[] contacts) => Tell(Component.ParticleContact, contacts);
    internal void Seen() => Tell(static (c, _) => c.Run(Callback.Seen), 0);
    internal void Unseen() => Tell(static (c, _) => c.Run(Callback.Unseen), 0);

    internal void Tell<T>(Action<Component, T> callback, T argument)
    {
        foreach (var component in Components)
        {
            if (!ActiveInHierarchy) return;
            if (component.IsDestroyed || !component.IsCreated) continue;
            try { callback(component, argument); }
            catch (Exception e) { World.Log.Exception(e, component); }
        }
    }
}

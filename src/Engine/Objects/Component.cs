using System.Runtime.CompilerServices;
using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Audio;
using Ferrowind.Engine.Input;
using Ferrowind.Engine.Physics;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine;

/// A part of a scene object: behaviour, picture, body. Made by SceneObject.Add; override the callbacks you need.
public abstract class Component : EngineObject
{
    [ThreadStatic] static SceneObject? host; // the object for which a component is being constructed

    bool enabled = true;

    protected Component() : base(host?.World ?? throw new InvalidOperationException("Components are made by SceneObject.Add"))
    {
        Object = host;
        Callbacks = ComponentKind.Of(GetType());
    }

    public SceneObject Object { get; }
    public Transform Transform => Object.Transform;

    public sealed override string Name
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    /// A component that is switched off loses its physics, frame and late steps; all else still reaches it.
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || IsDestroyed) return;
            enabled = value;
            World.Activation.Settle(this);
        }
    }

    protected Clock Time => World.Time;
    protected Scheduler Routines => World.Routines;
    protected Tweener Tweens => World.Tweens;
    protected PhysicsSpace Physics => World.Physics;
    protected InputMap Input => World.Input;
    protected Mixer Audio => World.Audio;
    protected AssetStore Assets => World.Assets;
    protected PoolSet Pools => World.Pools;
    protected SceneSet Scenes => World.Scenes;

    internal ComponentKind Callbacks { get; }
    internal int RunOrder => Callbacks.RunsFirst ? Id + int.MinValue : Id;

    internal bool IsHeld { get; set; }    // made by a builder that still runs
    internal bool IsCreated { get; set; } // OnCreate has run
    internal bool IsRunning { get; set; } // enabled on an active object: between OnEnable and OnDisable
    internal bool IsStarted { get; set; } // OnStart has run
    internal bool IsDoomed { get; set; }  // marked by Destroy
    internal bool IsLeaving { get; set; } // being destroyed right now

    /// Destroys the component at the end of the frame.
    public void Destroy() => World.Destruction.Doom(this);
    public void DestroyNow() => World.Destruction.Remove(this);

    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }
    protected virtual void OnStart() { }
    protected virtual void OnPhysicsStep() { }
    protected virtual void OnFrame() { }
    protected virtual void OnLateFrame() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }
    protected virtual void OnPause(bool paused) { }
    protected virtual void OnTriggerEnter(Collider other) { }
    protected virtual void OnTriggerStay(Collider other) { }
    protected virtual void OnTriggerExit(Collider other) { }
    protected virtual void OnContact(Contact contact) { }
    protected virtual void OnParticleContact(ParticleContact[] contacts) { }
    protected virtual void OnSeen() { }
    protected virtual void OnUnseen() { }

    /// Runs a routine that ends for good when this object is deactivated or destroyed.
    protected RoutineHandle RunHere(IEnumerator<Wait> steps) => Routines.Run(steps, Life.StopsWithObject, Object);

    internal static Component Make(Type type, SceneObject host)
    {
        var outer = Component.host;
        Component.host = host;
        try { return ComponentKind.Of(type).Make(); }
        finally { Component.host = outer; }
    }

    /// Comes when a copy has got all its fields.
    internal virtual void OnCopied(Component original) { }

    internal void Run(Callback callback)
    {
        if (!Callbacks.Has(callback)) return;
        var outer = World.Change(World); // a test may act on an object from outside its world
        try
        {
            RuntimeHelpers.EnsureSufficientExecutionStack(); // callbacks that call each other for ever end as an error, not as a crash
            switch (callback)
            {
                case Callback.Create: OnCreate(); break;
                case Callback.Enable: OnEnable(); break;
                case Callback.Start: OnStart(); break;
                case Callback.PhysicsStep: OnPhysicsStep(); break;
                case Callback.Frame: OnFrame(); break;
                case Callback.LateFrame: OnLateFrame(); break;
                case Callback.Disable: OnDisable(); break;
                case Callback.Destroy: OnDestroy(); break;
                case Callback.Seen: OnSeen(); break;
                case Callback.Unseen: OnUnseen(); break;
            }
        }
        catch (Exception e) { World.Log.Exception(e, this); }
        finally { World.Change(outer); }
    }

    // The callbacks with an argument, for SceneObject.Tell.
    internal static readonly Action<Component, bool> Paused = (c, paused) => c.OnPause(paused);
    internal static readonly Action<Component, Collider> TriggerEnter = (c, other) => c.OnTriggerEnter(other);
    internal static readonly Action<Component, Collider> TriggerStay = (c, other) => c.OnTriggerStay(other);
    internal static readonly Action<Component, Collider> TriggerExit = (c, other) => c.OnTriggerExit(other);
    internal static readonly Action<Component, Contact> Contact = (c, contact) => c.OnContact(contact);
    internal static readonly Action<Component, ParticleContact[]> ParticleContact = (c, contacts) => c.OnParticleContact(contacts);
}

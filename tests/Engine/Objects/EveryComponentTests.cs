/*
 * Puts each concrete public component of the engine through the same life, so that a new kind is
 * tested without being listed here. Every kind is made live and as a template, copied, hidden,
 * shown and destroyed, with some frames run between the steps. Nothing is asserted: the test
 * passes if no step throws.
 */
using Ferrowind.Engine.Interface;

namespace Ferrowind.Tests;

public sealed class EveryComponentTests
{
    /// <summary>
    /// Transform and its subclasses are left out. Nested types are too, since IsPublic is false for
    /// them.
    /// </summary>
    public static TheoryData<Type> Kinds =>
        [.. typeof(World).Assembly.GetTypes()
            .Where(t => t.IsSubclassOf(typeof(Component)) && t.IsPublic && !t.IsAbstract && !t.IsAssignableTo(typeof(Transform)))];

    /// Without any of its settings, and with its original gone.
    [Theory]
    [MemberData(nameof(Kinds))]
    public void Each_kind_of_component_can_be_copied_hidden_and_destroyed(Type kind)
    {
        using var world = Play.World();
        using var _ = world.Enter();
        var canvas = SceneObject.Element("canvas", null);
        canvas.Add<Canvas>();
        var template = SceneObject.BuildTemplate(() => Make(null));
        var live = Make(canvas.Transform);
        world.Run(0.1f);

        // Covers a live object, its copy, and copies of the template both outside and below a
        // canvas.
        SceneObject[] all = [live, live.Copy(parent: canvas.Transform), template.Copy(), template.Copy(parent: canvas.Transform)];
        world.Run(0.1f);
        // From here on the copies must do without their originals. The destroyed live object stays
        // in the list, so the calls below also reach an object that is already gone.
        live.DestroyNow();
        template.DestroyNow();
        world.Run(0.1f);
        foreach (var o in all) o.Active = !o.Active;
        world.Run(0.1f);
        foreach (var o in all) o.Active = !o.Active;
        world.Run(0.1f);
        foreach (var o in all) o.Destroy();
        world.Run(0.1f);

        SceneObject Make(Transform? parent)
        {
            var made = SceneObject.Element("made", parent);
            made.Add(kind);
            return made;
        }
    }
}

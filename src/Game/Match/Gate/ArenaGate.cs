using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

/// Makes a gate of the leaves that stand in an arena's model.
static class ArenaGate
{
    const int CanvasOrder = -5;
    const float Metre = 2, SignSize = 46, SignHeight = 60, BarDepth = 0.6f;
    const float LightDepth = 0.05f, BehindLeaves = 0.25f, SillHeight = 0.09f, SillDepth = 0.28f;
    const string StopsOnlyPeople = "GateTrigger";

    /// None where the arena has no gate.
    public static GateController? Build(Arena arena, MapGate plan)
    {
        if (arena.Places("gate") is not [var frame, ..]) return null;
        var (canvas, sign) = Indicator();
        var gate = frame.Object.Add<GateController>(gate =>
        {
            (gate.gateType, gate.timeToOpen, gate.gateOpenSoundName) =
                (Enum.Parse<GateController.GateType>(plan.gateType), plan.timeToOpen, plan.gateOpenSoundName);
            (gate.gateDoors, gate.leftDoor, gate.rightDoor) = (Leaf("gatedoor"), Leaf("gateleft"), Leaf("gateright"));
            (gate.gateCanvas, gate.canvasRect, gate.container) = (canvas.Object.Get<Canvas>(), canvas, sign);
        });
        MapLayout.MarkGate(frame.Object);
        foreach (var trigger in arena.Places("gatetrigger"))
        {
            trigger.SetParent(frame, keepWorld: true);
            trigger.Object.Tag = Constants.GateTag;
            trigger.Object.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(Metre), true));
            gate.daylight = Outside(frame, trigger);
        }
        return gate;

        // The leaves move in the gate's own axes.
        Transform? Leaf(string name)
        {
            if (arena.Places(name) is not [var leaf, ..]) return null;
            leaf.SetParent(frame, keepWorld: true);
            return leaf;
        }
    }

    /// Light, and a bar: there is no ground that one could walk on, and no scenery that was made to be seen from here.
    static Material Outside(Transform frame, Transform way)
    {
        var size = way.LocalScale * Metre;
        var bar = Wall("Bar", BarDepth, 0);
        bar.Layer = frame.World.Layers.Number(StopsOnlyPeople);
        bar.Add<BoxCollider>();
        var light = new Material("Daylight") { Colour = GateController.Shut };
        light.Set("_Unlit", 1);
        Paint(Wall("Daylight", LightDepth, BehindLeaves), light);

        // The leaves hang a little above the ground.
        var dark = new Material("Sill") { Colour = GateController.Shut };
        dark.Set("_Unlit", 1);
        var sill = Wall("Sill", SillDepth, 0);
        (sill.Transform.LocalPosition, sill.Transform.LocalScale) =
            (way.LocalPosition with { Y = way.LocalPosition.Y - (size.Y - SillHeight) / 2, Z = 0 }, new(size.X, SillHeight, SillDepth));
        Paint(sill, dark);
        return light;

        static void Paint(SceneObject wall, Material colour) =>
            wall.Add<MeshRenderer>(shown => (shown.Mesh, shown.SharedMaterials) = (wall.World.Assets.Load<Mesh>("shapes/box"), [colour]));

        SceneObject Wall(string name, float depth, float place)
        {
            var wall = new SceneObject(name, frame);
            wall.Transform.LocalPosition = way.LocalPosition with { Z = place };
            wall.Transform.LocalScale = size with { Z = depth };
            return wall;
        }
    }

    static (RectTransform Canvas, RectTransform Sign) Indicator()
    {
        var canvas = FullScreen("GateIndicator", CanvasOrder);
        var sign = Box(canvas, "Sign", new(SignSize));
        Skin.Sign(sign, "gate", SignSize, new(0, SignHeight), colour: Skin.Amber);
        return (canvas, sign);
    }
}

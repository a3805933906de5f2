using System.Numerics;

namespace Ferrowind.Tests;

public sealed class GateTests
{
    [Theory]
    [InlineData(GateController.GateType.Simple)]
    [InlineData(GateController.GateType.SingleSlide)]
    [InlineData(GateController.GateType.DoubleSlide)]
    [InlineData(GateController.GateType.DoublePushDoor)]
    public void A_gate_that_is_shut_while_it_opens_stands_closed_in_the_next_round(GateController.GateType kind)
    {
        using var world = Engine.World.Create(new() { Setup = GameContent.Register });
        Transform[] leaves = world.Ask(() => new[] { Leaf("Left"), Leaf("Right") });
        var gate = world.Ask(() => new SceneObject("Gate").Add<GateController>(g =>
            (g.gateType, g.timeToOpen, g.gateDoors, g.leftDoor, g.rightDoor) = (kind, 2, leaves[0], leaves[0], leaves[1])));
        for (int round = 0; round < 2; round++)
        {
            Do(gate.OpenGate);
            world.Run(1);
            Assert.False(IsClosed(leaves[0]));
            Do(gate.ResetGate);
            world.Run(2);
            Assert.All(leaves, leaf => Assert.True(IsClosed(leaf)));
        }

        void Do(Action action)
        {
            using var _ = world.Enter();
            action();
        }

        static Transform Leaf(string name)
        {
            var leaf = new SceneObject(name);
            leaf.Add<BoxCollider>();
            return leaf.Transform;
        }

        bool IsClosed(Transform leaf) =>
            world.Ask(() => leaf.LocalPosition == Vector3.Zero && leaf.LocalRotation.IsIdentity && leaf.Object.Get<BoxCollider>()!.Enabled);
    }
}

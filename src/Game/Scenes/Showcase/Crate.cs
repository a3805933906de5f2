namespace Ferrowind;

/// A wooden box that breaks into boards.
sealed class Crate : Component
{
    const float Size = 1.8f, SecondsOfBoards = 8;
    const int Boards = 8;

    public static Crate Build(Vector3 place) => Box("Crate", place, new(Size), 20).Add<Crate>();

    public void Break()
    {
        if (Object.IsDestroyed || !Enabled) return;
        Enabled = false;
        for (int i = 0; i < Boards; i++)
        {
            var corner = new Vector3(i & 1, i >> 1 & 1, i >> 2 & 1) - new Vector3(0.5f);
            var board = Box("Board", Transform.ToWorld(corner * Size / 2), new(Size / 2, Size / 8, Size / 2), 2);
            board.Transform.Rotation = World.Random.Rotation();
            board.Get<RigidBody>()!.Velocity = corner * 14 + Vector3.UnitY * 6;
            board.Destroy(SecondsOfBoards);
        }
        Object.Destroy();
    }

    static SceneObject Box(string name, Vector3 place, Vector3 size, float mass) => SceneObject.Build(() =>
    {
        var box = new SceneObject(name);
        (box.Transform.Position, box.Transform.LocalScale) = (place, size);
        box.Add<MeshRenderer>(r =>
        {
            r.Mesh = World.Current.Assets.Load<Mesh>("shapes/box");
            r.Material = World.Current.Assets.Load<Material>("textures/arena_wood")!;
        });
        box.Add<BoxCollider>();
        box.Add<RigidBody>(body => body.Mass = mass);
        return box;
    });
}

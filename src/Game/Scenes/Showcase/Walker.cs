using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

/// The visitor: walks, jumps, looks around, shoots and throws grenades.
sealed class Walker : Component
{
    const float EyeHeight = 3.2f, Speed = 8, JumpSpeed = 8, Gravity = 20, DegreesPerCount = 4, Reach = 200, ThrowSpeed = 26;

    public Camera? eye;
    public CharacterMover? mover;

    float pitch, fall;

    public static void Build(SceneBuilder scene, Vector3 start)
    {
        var walker = scene.Add("Walker");
        walker.Transform.Position = start;
        var head = new SceneObject("Eye", walker.Transform);
        head.Transform.LocalPosition = new(0, EyeHeight, 0);
        walker.Add<Walker>(w =>
        {
            w.eye = head.Add<Camera>(camera => camera.FieldOfView = 60);
            w.mover = walker.Add<CharacterMover>(m => (m.Height, m.Radius, m.StepHeight, m.Centre) = (3.6f, 0.7f, 0.8f, new(0, 1.8f, 0)));
        });
        World.Current.Audio.Listener = head.Transform;
        Controls(FullScreen("Controls", order: -1));
    }

    static void Controls(RectTransform screen)
    {
        var input = World.Current.Input;
        input.Bind("Walk X", Key.A, Key.D);
        input.Bind("Walk Y", Key.S, Key.W);
        Cover(screen, "Look").Object.Add<LookArea>(area => (area.XAxis, area.YAxis) = ("Look X", "Look Y"));
        Box(screen, "Stick", new(10)).Object.Add<Stick>(stick => (stick.XAxis, stick.YAxis) = ("Walk X", "Walk Y"));
        foreach (var (button, key) in new[] { ("Jump", Key.Space), ("Shoot", Key.MouseLeft), ("Throw", Key.G) })
        {
            input.Bind(button, key);
            Box(screen, button, new(10)).With<ButtonControl>((control, box) =>
            {
                control.Button = button;
                box.Object.Add<ControlKey>(k => k.Control = button);
            });
        }
    }

    protected override void OnFrame()
    {
        if (eye == null || mover == null) return;
        pitch = Math.Clamp(pitch - Input.Axis("Look Y") * DegreesPerCount * Time.Delta, -85, 85);
        Transform.Angles = new(0, Transform.Angles.Y + Input.Axis("Look X") * DegreesPerCount * Time.Delta, 0);
        eye.Transform.LocalAngles = new(pitch, 0, 0);

        fall = !mover.Grounded ? fall - Gravity * Time.Delta : Input.Pressed("Jump") ? JumpSpeed : -1;
        var way = Transform.Right * Input.Axis("Walk X") + Transform.Forward * Input.Axis("Walk Y");
        mover.Move((way * Speed + Vector3.UnitY * fall) * Time.Delta);

        if (Input.Pressed("Shoot")) Shoot(eye.Transform);
        if (Input.Pressed("Throw")) Grenade.Throw(eye.Transform.Position + eye.Transform.Forward * 1.5f, eye.Transform.Forward * ThrowSpeed);
    }

    void Shoot(Transform view)
    {
        Audio.Play("fire_rifle", view);
        if (Physics.CastRay(view.Position, view.Forward, Reach, ~0, out var hit)) Guard.Strike(hit, view.Forward);
    }
}

namespace Ferrowind.Engine.Rendering;

/// All that can be seen in a world, and who sees it. It works the same without a window; then only the display is missing.
internal sealed class Stage(World world)
{
    readonly List<Camera> cameras = [];
    readonly List<Renderer> renderers = [], changed = [];
    readonly List<CameraView> views = [];

    public IDisplay? Display { get; set; }
    public List<Light> Lights { get; } = [];
    public List<Scenery> Sceneries { get; } = [];
    public List<Renderer> Renderers => renderers;
    /// Renderers that came or changed their looks since the last frame; the display gets them ready before anybody sees them.
    public List<Renderer> Arrived { get; } = [];

    /// The views of all enabled cameras, in the order in which they draw.
    public ReadOnlySpan<CameraView> Views => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(views)[..cameras.Count];

    public Camera? MainCamera
    {
        get
        {
            Camera? first = null;
            foreach (var camera in cameras)
                if (camera.Target == null && (first is null || camera.Order < first.Order)) first = camera;
            return first;
        }
    }

    public void Add(Camera camera) => cameras.Add(camera);
    public void Remove(Camera camera) => cameras.Remove(camera);

    public void Add(Renderer renderer)
    {
        if (renderer.Listed) return;
        renderer.Listed = true;
        renderers.Add(renderer);
        Announce(renderer);
    }

    public void Announce(Renderer renderer)
    {
        if (Display != null) Arrived.Add(renderer);
    }

    public void Draw()
    {
        world.Physics.ShowBetweenSteps();
        AimCameras();
        LookAround();
        Display?.Draw(world);
        Arrived.Clear();
        world.Physics.ShowLastStep();
    }

    /// Tells the objects that came into view or left it.
    public void NotifySeen()
    {
        foreach (var renderer in changed)
        {
            if (renderer.IsDestroyed) continue;
            if (renderer.IsSeen) renderer.Object.Seen();
            else renderer.Object.Unseen();
        }
        changed.Clear();
    }

    void AimCameras()
    {
        for (int i = 1; i < cameras.Count; i++)
            for (int k = i; k > 0 && cameras[k].Order < cameras[k - 1].Order; k--)
                (cameras[k], cameras[k - 1]) = (cameras[k - 1], cameras[k]);
        while (views.Count < cameras.Count) views.Add(new());
        for (int i = 0; i < cameras.Count; i++) views[i].Aim(cameras[i]);
    }

    void LookAround()
    {
        int kept = 0;
        for (int i = 0; i < renderers.Count; i++)
        {
            var renderer = renderers[i];
            bool seen = renderer.Shown && renderer.Measure(out var box) && ShowTo(renderer, renderer.Box = box);
            if (seen != renderer.IsSeen) changed.Add(renderer);
            renderer.IsSeen = seen;
            if (seen) renderer.Animator?.NoteSeen();
            if (renderer.Shown) renderers[kept++] = renderer;
            else renderer.Listed = false;
        }
        renderers.RemoveRange(kept, renderers.Count - kept);
    }

    bool ShowTo(Renderer renderer, in Bounds box)
    {
        bool seen = false;
        int layer = renderer.Object.Layer;
        foreach (var view in Views)
        {
            if (!view.Sees(layer, box)) continue;
            view.Seen.Add(renderer);
            seen = true;
        }
        return seen;
    }
}

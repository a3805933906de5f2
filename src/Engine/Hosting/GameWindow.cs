using System.Diagnostics;
using Ferrowind.Engine.Rendering;
using Ferrowind.Engine.Rendering.Device;
using Raylib_cs;

namespace Ferrowind.Engine.Hosting;

/// Runs a game in its window.
public static class GameWindow
{
    const int Fine = 0, Failed = 1;
    const float SecondsPerScriptedFrame = 1 / 60f;
    const int SlowestRefresh = 60, MostMeasured = 100_000;

    /// Opens the window and plays until it is closed; the result is the program's exit code.
    public static int Run(string title, Action<World> setup, string[] arguments)
    {
        LaunchOptions launch;
        try { launch = LaunchOptions.Parse(arguments); }
        catch (FormatException e) { return Refuse(e.Message); }
        if (!WindowSystem.IsThere) return Refuse($"{title} needs a screen, and there is none here.");

        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint);
        Raylib.InitWindow(launch.Width, launch.Height, title);
        Raylib.SetExitKey(KeyboardKey.Null);
        try
        {
            using var world = World.Create(new() { Setup = setup, Seed = launch.Seed, DataFolder = launch.Data, Window = new(launch.Width, launch.Height) });
            Play(world, launch);
        }
        finally { Raylib.CloseWindow(); }
        return Fine;
    }

    static int Refuse(string reason)
    {
        Console.Error.WriteLine(reason);
        return Failed;
    }

    static void Play(World world, LaunchOptions launch)
    {
        world.Log.Written += Print;
        var quality = Gl.Renderer.Contains("llvmpipe") ? Quality.Standard : Quality.Full;
        world.Stage.Display = new GlDisplay(world.Assets.Content.Folder("shaders"), quality);
        if (launch.Scene != null) world.Scenes.Load(launch.Scene);

        var times = new FrameTimes(MostMeasured);
        float wanted = 1f / Math.Max(SlowestRefresh, Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()));
        float frame = wanted;
        for (int i = 0; !Raylib.WindowShouldClose() && i != launch.Frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            Raylib.BeginDrawing();
            Rlgl.DrawRenderBatchActive();
            world.Step(launch.Play != null ? SecondsPerScriptedFrame : frame);
            if (i + 1 == launch.Frames && launch.Capture != null) Picture.Save(launch.Capture);
            Raylib.EndDrawing();
            float worked = Since(start);
            times.Add(worked);
            if (launch.Frames == null && worked < wanted) Raylib.WaitTime(wanted - worked);
            frame = Since(start);
        }
        if (launch.Frames != null) Console.Out.WriteLine(times.ToString());
    }

    static float Since(long start) => (float)Stopwatch.GetElapsedTime(start).TotalSeconds;

    static void Print(LogEntry entry) => Console.Out.WriteLine(entry.ToString());
}

using Ferrowind.Engine.Services;

namespace Ferrowind.Tests;

public sealed class DeviceTests
{
    sealed class RecordingDesktop : IDesktop
    {
        public readonly List<string> Done = [];
        public string Paste() => Done[^1];
        public void Open(Uri address) => Done.Add(address.ToString());
        public void Copy(string text) => Done.Add(text);
        public void Capture(string path, Rect? part) => Done.Add($"{path} {part}");
    }

    [Fact]
    public void Only_web_pages_and_mail_are_opened()
    {
        using var world = Play.World();
        var desktop = new RecordingDesktop();
        world.Device.Open(new("https://ferrowind.example"));
        world.Device.Desktop = desktop;
        foreach (var address in new[] { "https://ferrowind.example/a", "http://ferrowind.example/", "mailto:a@ferrowind.example", "file:///bin/sh",
            "steam://run", "/bin/sh", "calc.exe" })
            world.Device.Open(new(address, UriKind.RelativeOrAbsolute));
        Assert.Equal(["https://ferrowind.example/a", "http://ferrowind.example/", "mailto:a@ferrowind.example"], desktop.Done);
    }

    [Fact]
    public void What_was_copied_elsewhere_can_be_pasted()
    {
        using var desk = new Desk();
        desk.World.Device.Desktop = new RecordingDesktop { Done = { "/home/zoë\n" } };
        var field = desk.Plate("field", new(200, 30)).Object.Add<Ferrowind.Engine.Interface.InputField>();
        desk.Click(field);
        desk.Script.Down(Ferrowind.Engine.Input.Key.LeftCtrl);
        desk.Script.Tap(Ferrowind.Engine.Input.Key.V);
        desk.Frames(3);
        Assert.Equal("/home/zoë", field.Value);
    }

    [Fact]
    public void The_id_stays_and_differs_between_players()
    {
        using var folder = new TemporaryFolder();
        World Open() => World.Create(new() { Setup = _ => { }, DataFolder = folder.Path });
        string first, second;
        using (var one = Open())
        using (var two = Open())
            (first, second) = (one.Device.UniqueId, two.Device.UniqueId);
        using var again = Open();
        Assert.Equal(first, again.Device.UniqueId);
        Assert.NotEqual(first, second);
    }
}

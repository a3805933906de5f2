#pragma warning disable
// Signatures for those who build beside this module; each goes when its own file comes.

namespace Ferrowind.Engine.Services;

public sealed class TextTable { internal TextTable(World world) { } public string Language { get; set; } public string? Find(string term) => null; public string Translate(string term) => term; public List<Func<string, string?>> Parameters { get; } public event Action? Changed; public void Refresh() { } }
public sealed class LocalizedText : Component { public string Term; }
public enum AdvertKind { Rewarded, Interstitial } public sealed class Adverts { internal Adverts(World world) { } internal void Advance() { } public bool IsReady { get; } public bool Show(AdvertKind kind) => false; public event Action? Opened, Rewarded, Closed; }
public readonly record struct Notification(int Id, DateTime At, string Title, string Text);
public sealed class Notifications { internal Notifications(World world) { } internal void Advance() { } public void Schedule(int id, TimeSpan delay, string title, string text) { } public void Cancel(int id) { } public IReadOnlyList<Notification> Pending { get; } }
public enum Reachability { None, Local } public sealed class Device { internal Device(World world) { } public string UniqueId { get; } public string Version { get; } public string DataFolder { get; } public float Dpi => 0; public Reachability Network { get; } public void Open(Uri address) { } public void Capture(string file) { } public void Copy(string text) { } public void Quit() { } }

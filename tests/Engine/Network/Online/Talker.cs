using Ferrowind.Engine.Network;

namespace Ferrowind.Tests;

/// Says and shows what can be said in a room, and writes down what it hears.
sealed class Talker : NetworkBehaviour, IRoomBehaviour, IRoomStream
{
    public List<string> Heard { get; } = [];
    public int Place { get; set; }
    public int Reads { get; private set; }

    protected override void OnCreate() => Heard.Add(IsMine ? "create mine" : "create");

    public void Shout(string words) => Send(Shouted, words);
    public void Christen(string name) => Send(Named, name);
    public void Ask() => Send(Asked);
    public void Announce(int seconds) => Send(Announced, seconds);
    public void Whisper(RoomPlayer to, string words) => SendTo(to, Whispered, World.Rooms.Me!, words);

    [Room] public void Shouted(string words) => Heard.Add(words);
    [Room(By = By.OwnerOrDecider, To = To.All, Kept = true)] public void Named(string name) => Heard.Add("name " + name);
    [Room(By = By.Anybody, To = To.All, ToMaster = true)] public void Asked() => Heard.Add($"asked by {World.Rooms.Sender?.Number}");
    [Room(By = By.Decider, To = To.All)] public void Announced(int seconds) => Heard.Add("announced " + seconds);
    [Room(By = By.Anybody, To = To.All)] public void Whispered(RoomPlayer? from, string words) => Heard.Add($"{from?.Number}: {words}");

    public void Write(FrameWriter to) => to.Write(Place);

    public void Read(ref FrameReader from)
    {
        Place = from.Int();
        Reads++;
    }
}

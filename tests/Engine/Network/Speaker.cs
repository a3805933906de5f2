using Ferrowind.Engine.Network;

namespace Ferrowind.Tests;

/// Says what can be said, and writes down what it hears.
[LanChannel(4)]
sealed class Speaker : NetworkBehaviour, ILanBehaviour
{
    public List<string> Heard { get; } = [];

    protected override void OnCreate() => Heard.Add(IsMine ? "create mine" : "create");
    protected override void OnEnable() => Heard.Add("enable");
    protected override void OnStart() => Heard.Add("start");
    protected internal override void OnStartLocalPlayer() => Heard.Add("local");

    public void Crouch(bool start) => Send(Crouching, start);
    public void Shout(string words) => Send(Shouted, words);
    public void Count(int kills) => Send(Counted, kills);
    public void Christen(string name) => Send(Named, name);
    public void Ask() => Send(Asked);
    public void Announce(int seconds) => Send(Announced, seconds);
    public void Move(Vector3 place, int number) => Send(Moved, place, number);

    [Lan("CmdCrouching", "EventCrouching")] public void Crouching(bool start) => Heard.Add("crouch " + start);
    [Lan("CmdShout", "RpcShout", By = By.Anybody, To = To.All)] public void Shouted(string words) => Heard.Add(words);
    [Lan("CmdCount", Variable = 1)] public void Counted(int kills) => Heard.Add("kills " + kills);
    [Lan("CmdName", Variable = 2, By = By.OwnerOrDecider, To = To.All)] public void Named(string name) => Heard.Add("name " + name);
    [Lan("CmdAsk", By = By.Anybody)] public void Asked() => Heard.Add("asked");
    [Lan("RpcAnnounce", By = By.Decider, To = To.All)] public void Announced(int seconds) => Heard.Add("announced " + seconds);
    [Lan("CmdMove", "EventMove", Newest = true)] public void Moved(Vector3 place, int number) => Heard.Add("moved " + number);
}

using System.Text;

namespace Ferrowind;

/// Tells the local network a text each second, or hears what others tell.
public abstract class CustomNetworkDiscovery : Component, IDisposable
{
    public const int k_MaxBroadcastMsgSize = LanDiscovery.LongestPayload;

    public int broadcastInterval = 1000;

    [NotCopied] readonly LanDiscovery transport = new();

    byte[] message = [];

    public string broadcastData { get; set; } = "HELLO";
    public bool isServer { get; private set; }
    public bool isClient { get; private set; }
    public bool running => isServer || isClient;

    /// Takes the text for the next broadcast. False when it is too long for one.
    public bool Initialize()
    {
        byte[] bytes = StringToBytes(broadcastData);
        if (bytes.Length > k_MaxBroadcastMsgSize)
        {
            DebugHelper.LogError($"A broadcast has at most {k_MaxBroadcastMsgSize} bytes, not {bytes.Length}", this);
            return false;
        }
        message = bytes;
        return true;
    }

    /// False when it can't be, or when something runs already. It can be tried again.
    public bool StartAsServer() => !running && (isServer = Check(transport.Broadcast(World.Lan.DiscoveryPort, message, broadcastInterval)));
    public bool StartAsClient() => !running && (isClient = Check(transport.Listen(World.Lan.DiscoveryPort)));

    public void StopBroadcast()
    {
        transport.Stop();
        isServer = isClient = false;
    }

    public static byte[] StringToBytes(string text) => Encoding.Unicode.GetBytes(text);
    public static string BytesToString(byte[] bytes) => Encoding.Unicode.GetString(bytes);

    public void Dispose()
    {
        transport.Dispose();
        GC.SuppressFinalize(this);
    }

    protected abstract void OnReceivedBroadcast(string fromAddress, string data);

    protected override void OnFrame()
    {
        while (isClient && transport.Receive(out string? address, out byte[]? payload)) OnReceivedBroadcast(address, BytesToString(payload));
    }

    protected override void OnDestroy() => Dispose();

    bool Check(bool hasStarted)
    {
        if (!hasStarted) DebugHelper.LogWarning($"Games near by can't be found: port {World.Lan.DiscoveryPort} is not free", this);
        return hasStarted;
    }
}

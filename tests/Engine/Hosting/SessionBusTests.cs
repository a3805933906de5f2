using System.Net.Sockets;
using System.Text;
using Ferrowind.Engine.Hosting;

namespace Ferrowind.Tests;

public sealed class SessionBusTests
{
    static readonly BusCall call = new("org.wind.Sky", "/org/wind", "Blow", "zoë", 8u);

    /// As the bus's own library writes it.
    [Fact]
    public void A_call_is_written_as_the_bus_reads_it() => Assert.Equal(
        "l\x01\x03\x01\x10\0\0\0\x07\0\0\0`\0\0\0"
        + "\x01\x01o\0\x09\0\0\0/org/wind\0\0\0\0\0\0\0"
        + "\x06\x01s\0\x0c\0\0\0org.wind.Sky\0\0\0\0"
        + "\x02\x01s\0\x0c\0\0\0org.wind.Sky\0\0\0\0"
        + "\x03\x01s\0\x04\0\0\0Blow\0\0\0\0"
        + "\x08\x01g\0\x02su\0"
        + "\x04\0\0\0zo\u00c3\u00ab\0\0\0\0\x08\0\0\0", Encoding.Latin1.GetString(call.ToBytes(7)));

    [Theory]
    [InlineData("unix:path=/run/user/1000/bus,guid=5a", "/run/user/1000/bus")]
    [InlineData("unix:guid=5a,abstract=/tmp/dbus%2dA", "@/tmp/dbus-A")]
    [InlineData("tcp:host=far,port=1;unix:path=/run/bus", "/run/bus")]
    [InlineData("autolaunch:", null)]
    [InlineData("", null)]
    public void The_bus_is_found_by_its_address(string address, string? place) => Assert.Equal(place, SessionBus.Find(address)?.ToString());

    [Fact]
    public async Task The_line_stays_open_until_nobody_needs_it()
    {
        using var folder = new TemporaryFolder();
        using var door = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        door.Bind(new UnixDomainSocketEndPoint(folder.File("bus")));
        door.Listen();
        var bus = new SessionBus($"unix:path={folder.File("bus")}", [call]);
        using var line = await door.AcceptAsync();
        byte[] heard = new byte[4096], last = call.ToBytes(2);
        int length = 0;
        for (int more = 1; more > 0 && !heard.AsSpan(0, length).EndsWith(last); length += more) more = await line.ReceiveAsync(heard.AsMemory(length));
        var next = line.ReceiveAsync(heard);
        Assert.False(next.IsCompleted);
        bus.Dispose();
        Assert.Equal(0, await next);
    }
}

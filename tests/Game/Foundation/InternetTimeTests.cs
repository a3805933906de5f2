/*
 * Tests that the start scene moves on to the menu whether the time service answers well, badly or
 * not at all. A local listener plays the service: it sends one canned reply by hand while the test
 * steps the world.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Ferrowind.Tests;

public sealed class InternetTimeTests
{
    /// <summary>
    /// 18:30 at +0200 is 16:30 UTC. Replies that cannot be used leave the hour at 12, which none of
    /// them contains.
    /// </summary>
    [Theory]
    [InlineData("200 OK", "Tue, 01 Jan 2030 18:30:00 +0200", 16)]
    [InlineData("200 OK", "2030-01-01T09:30:00Z", 9)]
    [InlineData("200 OK", "<html>Please log in</html>", 12)]
    [InlineData("500 Internal Server Error", "2030-01-01T09:30:00Z", 12)]
    [InlineData(null, "", 12)]
    public void The_menu_opens_whatever_the_service_answers(string? status, string body, int hour)
    {
        using var service = new TcpListener(IPAddress.Loopback, 0);
        service.Start();
        string address = $"http://{service.LocalEndpoint}/";
        // The address was read before, so it now names a port where nobody listens.
        if (status == null) service.Stop();
        using var visit = new Visit(world => world.Scenes.Define("Start", scene =>
            scene.Add("Time").Add<InternetTime>(time => (time.useInternetTime, time.timeURL) = (true, address))));
        using var _ = visit.World.Enter();
        visit.World.Scenes.Load("Start");
        visit.World.Run(0.1f);
        if (status != null)
        {
            Assert.Equal("Start", visit.World.Scenes.ActiveName);
            using var asker = service.AcceptTcpClient();
            using var line = asker.GetStream();
            line.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n{body}"));
            // Ends the reply, then reads the request until the client closes; closing with unread
            // data could reset the connection and lose the reply.
            asker.Client.Shutdown(SocketShutdown.Send);
            line.CopyTo(Stream.Null);
        }
        Assert.True(SpinWait.SpinUntil(() =>
        {
            visit.World.Step(0.001f);
            return visit.World.Scenes.ActiveName == Constants.MainMenuSceneName;
        }, 60_000));
        Assert.Equal(hour, InternetTime._currentUtcTime.Hour);
    }
}

/*
 * Tests that the connection checker answers both ways of asking.
 */
namespace Ferrowind.Tests;

public sealed class ConnectionTests
{
    [Fact]
    public void Whoever_asks_for_a_connection_gets_an_answer()
    {
        using var player = new Player();
        int answers = 0;
        InternetConnectionChecker.Instance.CheckInternetConnectionByIpAddress(_ => answers++, "127.0.0.1", pingTimeOut: 1);
        InternetConnectionChecker.Instance.CheckInternetConnectionByHostName(_ => answers++, "localhost");
        // The world is stepped while waiting so that the answers can arrive. Whether they say yes
        // or no does not matter, only that both come.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            player.World.Step(0.01f);
            return answers == 2;
        }, 60_000));
    }
}

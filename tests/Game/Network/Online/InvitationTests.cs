namespace Ferrowind.Tests;

public sealed class InvitationTests
{
    [Theory]
    [InlineData("room7Pr_1DeathMatch", "room7Pr_1DeathMatch", null)]
    [InlineData("  room@play.example.net:5000\r\n", "room", "play.example.net:5000")]
    [InlineData("room@10.0.0.1", "room", "10.0.0.1:47779")]
    [InlineData("", null, null)]
    [InlineData("Come and play!", null, null)]
    [InlineData("room@", null, null)]
    [InlineData("@host:5", null, null)]
    [InlineData("room@local:5", null, null)]
    [InlineData("room@host:0", null, null)]
    [InlineData("room@host:65536", null, null)]
    [InlineData("room@host:5:6", null, null)]
    [InlineData("room@host/path:5", null, null)]
    [InlineData("room@<b>host:5", null, null)]
    public void Only_a_room_and_its_server_are_taken(string text, string? room, string? server)
    {
        var invitation = Invitation.Read(text);
        Assert.Equal((room, server), (invitation?.Room, invitation?.Server?.ToString()));
        if (invitation != null) Assert.Equal(invitation, Invitation.Read($"{invitation}"));
    }
}

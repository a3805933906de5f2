using System.Net;
using Ferrowind.Engine.Network;
using Prototype.NetworkLobby;
using Message = Ferrowind.Engine.Network.Message;

namespace Ferrowind.Tests;

public sealed class HostileGuestTests
{
    const float Seconds = 15, Frame = 1f / 60;
    const int MessagesInAFrame = 15, MostWarnings = 25;

    /// Random, cut and damaged messages, and well-formed ones that make no sense. The honest guest gets what the host passes on.
    [Fact]
    public void A_match_goes_on_whatever_a_guest_sends()
    {
        using var all = Play.Together(3);
        all.Meet().Begin().Run(1);
        var (host, rogue, honest) = (all.Host, all.Games[1], all.Games[2]);
        int rogueId = rogue.Ask(() => GameManager.Instance!.LocalPlayer!.playerId.Id),
            honestId = honest.Ask(() => GameManager.Instance!.LocalPlayer!.playerId.Id);
        var link = host.Ask(() => host.Lan.AsHost(LobbyManager.s_Singleton!)!);
        var identity = link.Objects.Find(rogueId)!;
        var owner = identity.Owner!;
        var messages = identity.Speakers.SelectMany(speaker => MessageTable.Of(speaker).All)
            .Where(message => message.Command != null && message.Name != nameof(PlayerManagerBinding.RestartGameRpc)).ToArray();
        int objects = link.Objects.All.Count, warnings = 0;
        host.Log.Written += entry => warnings += entry.Level == LogLevel.Warning ? 1 : 0;
        var random = new RandomSource(5);

        for (float passed = 0; passed < Seconds; passed += Frame)
        {
            Together.Do(host, () =>
            {
                // Each of them would soon be thrown out
                var guest = identity.Owner = new(0, IPAddress.Loopback, null) { IsPresent = true, Player = owner.Player };
                for (int i = 0; i < MessagesInAFrame; i++) link.Received(guest, Next());
                identity.Owner = owner;
            });
            all.Run(Frame);
        }
        all.Run(1);

        Assert.Equal(objects, link.Objects.All.Count);
        Assert.InRange(warnings, 1, MostWarnings);
        Assert.All(all.Ask(() => GameManager.Instance!.playerList.Count), players => Assert.Equal(3, players));
        Together.Do(honest, () => GameManager.Instance!.LocalPlayer!.Transform.Position += Vector3.UnitY);
        all.Run(2);
        var real = honest.Ask(() => GameManager.Instance!.LocalPlayer!.Transform.Position);
        Assert.InRange(Vector3.Distance(real, host.Ask(() => GameManager.Instance!.GetPlayerOfId(honestId)!.Transform.Position)), 0, 0.5f);

        byte[] Next()
        {
            var message = messages[random.Range(0, messages.Length)];
            byte[] frame = Write(message);
            switch (random.Range(0, 8))
            {
                case 0: return frame[..random.Range(0, frame.Length)];
                case 1: frame[random.Range(0, frame.Length)] = (byte)random.Range(0, 256); break;
                case 2: for (int i = 0; i < frame.Length; i++) frame[i] = (byte)random.Range(0, 256); break;
            }
            return frame;
        }

        byte[] Write(Message message)
        {
            var frame = new FrameWriter().Begin(FrameKind.Command).Packed(message.Command!.Value).Write(rogueId);
            foreach (object? value in Absurd.For(message, random)) frame.Write(value);
            return [0, .. frame.End()];
        }
    }
}

/*
 * Feeds a running host with messages that no proper guest would send and checks that the match
 * goes on. Samples builds well-formed messages through Message, and Damage spoils copies of them;
 * both go straight into the host's Received, past the network. Other tests check that a guest who
 * sends too much or too badly is removed, and that a guest keeps the objects of his own scene
 * whatever the host says.
 */
using System.Net;
using Ferrowind.Engine.Network;

namespace Ferrowind.Tests;

public sealed class HostileTests
{
    /// <summary>
    /// Twenty messages per connection stay just below the 21 unreadable ones that get a guest
    /// removed in the test further down. That makes 300,000 / 20 = 15,000 connections.
    /// </summary>
    const int Messages = 300_000, PerAttacker = 20;

    /// Random, cut and damaged ones, and well-formed ones with any values, from guests who own a player.
    [Fact]
    public void No_message_of_a_stranger_disturbs_the_match()
    {
        using var party = new Party(guests: 1).Play();
        party.Run(0.5f);
        var host = party.Host.Lan.AsHost(Party.Lobby(party.Host))!;
        var target = Party.Speakers(party.Host)[0];
        var identity = target.Object.Get<LanObject>()!;
        var owner = identity.Owner;
        int objects = host.Objects.All.Count;
        // The fixed seed makes a failure repeatable.
        var random = new Random(7);
        var samples = Samples(identity.NetId);

        using (party.Host.Enter())
        {
            LanConnection attacker = null!;
            for (int i = 0; i < Messages; i++)
            {
                // Each new connection takes over the speaker and its player, so that commands come
                // from the owner and can get as far as the speaker's methods.
                if (i % PerAttacker == 0) identity.Owner = attacker = new(i, IPAddress.Loopback, null) { IsPresent = true, Player = owner!.Player };
                host.Received(attacker, Damage(samples[random.Next(samples.Length)], random));
                // Keeps the list short over the long run, yet leaves something for the check after
                // the loop.
                if (target.Heard.Count > 1000) target.Heard.Clear();
            }
        }
        Assert.NotEmpty(target.Heard); // some of it was fine
        // The real guest has to own his speaker again before the world runs on, or his shout below
        // wouldn't count as his.
        identity.Owner = owner;
        party.Run(0.5f);

        Assert.Equal((objects, "Arena"), (host.Objects.All.Count, party.Host.Scenes.ActiveName));
        var guest = Party.Own(party.All[1]);
        Party.Do(guest.World, () => guest.Shout("still here"));
        party.Run(0.2f);
        Assert.Contains("still here", Party.Speakers(party.Host)[1].Heard);
    }

    [Theory]
    [InlineData(21, false)]  // that can't be read
    [InlineData(2000, true)] // that are fine, but far too many
    public void Who_sends_rubbish_or_floods_the_host_has_to_go(int messages, bool areSound)
    {
        using var party = new Party(guests: 2).Play();
        party.Run(0.5f);
        var host = party.Host.Lan.AsHost(Party.Lobby(party.Host))!;
        byte[] message = areSound ? Samples(101)[0] : [0, 1, 2, 3];
        Party.Do(party.Host, () =>
        {
            // The whole lot arrives in one go, with no world time passing in between.
            for (int i = 0; i < messages; i++) host.Received(host.Guests[1], message);
        });
        party.Run(0.5f);
        // Two of three are left, the host and the other guest: just the sender goes, and his
        // speaker with him.
        Assert.Equal((2, 2), (host.Guests.Count, Party.Speakers(party.Host).Length));
        Assert.Equal("disconnected", Party.Lobby(party.All[1]).Moments[^1]);
    }

    [Fact]
    public void No_host_takes_away_what_stands_in_the_scene_of_a_guest()
    {
        using var party = new Party(guests: 1).Play();
        var (host, guest) = (party.Host, party.All[1]);
        Party.Do(host, () =>
        {
            var board = host.Scenes.Find("board")!.Get<LanObject>()!;
            // Has to be set before the object is destroyed, or the guest would hear nothing and
            // the test would prove nothing.
            board.Template = "Player"; // so that he tells the others of its end
            board.Object.DestroyNow();
        });
        party.Run(0.5f);
        Assert.NotNull(guest.Ask(() => guest.Scenes.Find("board")));
    }

    static byte[][] Samples(int id)
    {
        // One message for each command of Speaker, with default values as arguments. Strings need
        // a case of their own, as Activator can't create one without arguments. Commands come
        // first in the result, which Samples(101)[0] relies on.
        var commands = MessageTable.Of(typeof(Speaker)).All.Where(m => m.Command != null).Select(m => Message(FrameKind.Command, w =>
        {
            w.Packed(m.Command!.Value).Write(id);
            foreach (var type in m.Types) w.Write(type == typeof(string) ? "any text" : Activator.CreateInstance(type));
        }));
        return [.. commands, Message(FrameKind.Loaded, w => w.Write(1)), Message(FrameKind.AddPlayer, w => w.Write(0).Write(3)),
            Message(FrameKind.Ready, _ => { }), Message(FrameKind.Scene, w => w.Write(1).Write("Arena"))];
    }

    static byte[] Message(FrameKind kind, Action<FrameWriter> write)
    {
        var frame = new FrameWriter().Begin(kind);
        write(frame);
        // One byte of zero goes before the frame, so its head starts at index 1.
        return [0, .. frame.End()];
    }

    static byte[] Damage(byte[] sample, Random random)
    {
        byte[] message = [.. sample];
        switch (random.Next(4))
        {
            case 0:
                random.NextBytes(message);
                break;
            case 1:
                // Cuts to any length from 0 to one byte less than the whole.
                return message[..random.Next(message.Length)];
            case 2:
                message[random.Next(message.Length)] = (byte)random.Next(256);
                break;
            default: // only the content: head and names stay right
                // 11 = 1 leading byte + 4 of head + 5 of a command number + 1 of an id up to 240.
                // Shorter samples, such as Ready with its 5 bytes, pass unchanged.
                for (int i = 11; i < message.Length; i++) message[i] = (byte)random.Next(256);
                break;
        }
        return message;
    }
}

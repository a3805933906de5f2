namespace Ferrowind.Rooms.Tests;

/// Makes messages that are nearly right, and some that are pure noise.
sealed class Vandal(int seed)
{
    readonly Random random = new(seed);
    readonly MessageWriter writer = new();

    public byte[] Hello => writer.Begin(Request.Hello).Byte(Limits.Protocol).Text("eu", 99).Text("1", 99).Message.ToArray();

    public byte[] Message()
    {
        if (random.Next(50) == 0) return Noise(random.Next(1200));
        byte[] message = Right().ToArray();
        return random.Next(10) switch
        {
            0 => message[..random.Next(message.Length)],
            1 => [.. message, .. Noise(random.Next(20))],
            2 or 3 => Damaged(message),
            _ => message,
        };
    }

    ReadOnlySpan<byte> Right()
    {
        string name = $"{random.Next(6)}";
        int view = random.Next(3) == 0 ? random.Next(Views.LastOfScene + 1) : Views.Number(1 + random.Next(4), random.Next(3));
        Properties properties = new() { [name] = random.Next(4) switch { 0 => null, 1 => true, 2 => 7, _ => new string('x', random.Next(1000)) } };
        return (random.Next(24) switch
        {
            0 => writer.Begin(Request.Create)
                .Text(name, 99).Text("", 99).Byte(random.Next(18)).Byte(random.Next(4)).Short(random.Next(70)).Short(random.Next(70))
                .Byte(1).Text(name, 99).Properties(properties),
            1 or 2 => writer.Begin(Request.Join).Text(name, 99).Bytes(new byte[Limits.SeatKey]),
            3 => writer.Begin(Request.JoinRandom).Text("", 99).Byte(random.Next(18)).Properties(properties),
            4 => writer.Begin(Request.Leave).Bool(random.Next(2) == 0),
            5 or 6 => writer.Begin(Request.Set).Byte(random.Next(5)).Properties(properties),
            7 => writer.Begin(Request.Master),
            8 => writer.Begin(Request.Flags).Byte(random.Next(4)),
            9 => writer.Begin(Request.Name).Text(name, 99),
            10 => writer.Begin(Request.List).Text("", 99),
            < 17 => writer.Begin(Request.Stream).Byte(2).Int(view).Short(1).Byte(3).Bytes([1, 2, 3]).Int(view).Short(1).Byte(0),
            _ => writer.Begin(Request.Call).Byte(random.Next(8)).Int(view).Byte(random.Next(4)).Text($"{random.Next(1000)}", 99).Bytes(Noise(random.Next(300))),
        }).Message;
    }

    byte[] Damaged(byte[] message)
    {
        message[random.Next(message.Length)] = (byte)random.Next(256);
        return message;
    }

    byte[] Noise(int length)
    {
        var noise = new byte[length];
        random.NextBytes(noise);
        return noise;
    }
}

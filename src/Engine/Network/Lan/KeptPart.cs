namespace Ferrowind.Engine.Network;

/// The kept values of one component, packed as they travel. Only the host keeps them; a guest reads what comes.
sealed class KeptPart
{
    readonly Message[] variables;
    readonly byte[][] values;
    readonly LanLobbyPlayer? player; // its slot and readiness come before the values
    readonly FrameWriter packer = new();
    uint known, changed, repeated, owed; // bits of the variables
    uint hearing;                        // those whose operation runs right now
    bool isReadyTold;

    public KeptPart(NetworkBehaviour speaker)
    {
        Speaker = speaker;
        player = speaker as LanLobbyPlayer;
        variables = [.. MessageTable.Of(speaker).Variables];
        values = Array.ConvertAll(variables, v => Pack(v.Types[0].IsValueType ? Activator.CreateInstance(v.Types[0]) : null));
    }

    public NetworkBehaviour Speaker { get; }
    public byte Channel => (byte)MessageTable.Of(Speaker).Channel;
    public bool HasChanged => changed != 0 || player != null && player.ReadyToBegin != isReadyTold;

    /// Components without any have no part in updates.
    public static bool HasValues(NetworkBehaviour speaker) => speaker is LanLobbyPlayer || MessageTable.Of(speaker).Variables.Count > 0;

    /// The host's own copy hears of it first, unless it says so because it has just heard it.
    public void Keep(Message variable, object? value)
    {
        byte[] packed = Pack(value);
        if (!packer.IsSound) return;
        if (!IsIn(hearing, variable)) Hear(variable, value);
        int i = Array.IndexOf(variables, variable);
        if (packed.AsSpan().SequenceEqual(values[i])) return;
        values[i] = packed;
        known |= (uint)variable.Lan.Variable;
        changed |= (uint)variable.Lan.Variable;
    }

    /// Lets all games hear once more what was ever kept, this one included.
    public void TellAgain()
    {
        changed |= known;
        repeated |= known;
    }

    public void WriteAll(FrameWriter to)
    {
        WritePlayer(to);
        foreach (byte[] value in values) to.Raw(value);
    }

    public void WriteChanges(FrameWriter to)
    {
        WritePlayer(to);
        to.Packed(changed);
        for (int i = 0; i < variables.Length; i++)
            if (IsIn(changed, variables[i])) to.Raw(values[i]);
        changed = 0;
        owed |= repeated;
        repeated = 0;
        isReadyTold = player is { ReadyToBegin: true };
    }

    /// What the guests have been told again, this copy hears in the next frame.
    public void HearAgain()
    {
        uint bits = owed;
        owed = 0;
        if (bits == 0) return;
        for (int i = 0; i < variables.Length; i++)
            if (IsIn(bits, variables[i])) Hear(variables[i], new FrameReader(values[i]).Value(variables[i].Types[0]));
    }

    // ---- In a guest's game

    /// Who is new hears nothing: the values come once more when he is there.
    public void ReadAll(ref FrameReader from)
    {
        ReadPlayer(ref from);
        foreach (var variable in variables) from.Value(variable.Types[0]);
    }

    public void ReadChanges(ref FrameReader from, List<Call> heard)
    {
        ReadPlayer(ref from);
        uint bits = from.Packed();
        foreach (var variable in variables)
            if (IsIn(bits, variable)) heard.Add(new(Speaker, variable, [from.Value(variable.Types[0])]));
    }

    void Hear(Message variable, object? value)
    {
        hearing |= (uint)variable.Lan.Variable;
        new Call(Speaker, variable, [value]).Reach();
        hearing &= ~(uint)variable.Lan.Variable;
    }

    void WritePlayer(FrameWriter to)
    {
        if (player != null) to.Write(player.Slot).Write(player.ReadyToBegin);
    }

    void ReadPlayer(ref FrameReader from)
    {
        if (player != null) (player.Slot, player.ReadyToBegin) = (from.Byte(), from.Bool());
    }

    byte[] Pack(object? value) => packer.Clear().Write(value).Written.ToArray();

    static bool IsIn(uint bits, Message variable) => (bits & (uint)variable.Lan.Variable) != 0;
}

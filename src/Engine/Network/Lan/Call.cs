namespace Ferrowind.Engine.Network;

/// Something said to a component by its twin in another game, or by itself.
readonly record struct Call(NetworkBehaviour Speaker, Message Message, object?[] Arguments)
{
    /// Runs the operation when this copy is one of those that take the message.
    public void Reach()
    {
        if (Speaker.Takes(Message.Lan.To)) Run();
    }

    public void Run()
    {
        if (Speaker.IsDestroyed) return;
        try { Message.Run(Speaker, Arguments); }
        catch (Exception e) { Speaker.World.Log.Exception(e, Speaker); }
    }
}

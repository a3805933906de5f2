using Ferrowind.Rooms;

namespace Ferrowind.Engine.Network;

/// Something said to an object, with the server's word on who said it.
sealed record RoomCall(int Sender, bool IsFromMaster, int View, CallFlags Flags, string Name, byte[] Arguments)
{
    public static RoomCall Read(ref MessageReader from) =>
        new(from.Byte(), from.Bool(), from.Int(), (CallFlags)from.Byte(), from.Text(Limits.CallName), from.Rest(Limits.Call).ToArray());

    /// An object of the scene has no owner: there it is up to the speaker who sends.
    public bool IsAllowed(By by)
    {
        bool isFromOwner = Views.Owner(View) is 0 or null || Views.Owner(View) == Sender;
        return by switch
        {
            By.Anybody => true,
            By.Decider => IsFromMaster,
            By.Runner or By.Owner => isFromOwner,
            _ => isFromOwner || IsFromMaster,
        };
    }
}

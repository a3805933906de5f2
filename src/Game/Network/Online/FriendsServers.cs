using Ferrowind.Rooms;

namespace Ferrowind;

/// The servers to which the player lets his game connect, since friends have invited him there.
public static class FriendsServers
{
    const string Preference = "FriendsServers";
    const char Between = ' ';
    const int Most = 50;

    static string[] Known => World.Current.Preferences.GetText(Preference).Split(Between, StringSplitOptions.RemoveEmptyEntries);

    public static bool Knows(RoomAddress server) => server == World.Current.Rooms.Address || Known.Contains($"{server}");

    public static void Remember(RoomAddress server)
    {
        if (!Knows(server)) World.Current.Preferences.Set(Preference, string.Join(Between, Known.Append($"{server}").TakeLast(Most)));
    }
}

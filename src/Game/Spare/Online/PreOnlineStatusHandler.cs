/*
 * Gathers the answers of the friends whose ids are in the list, which must be filled before the
 * answers come. An answer with another handshake number is dropped.
 */
using System.Globalization;

namespace Ferrowind;

/// Collects what friends answer to the question where they play.
public sealed class PreOnlineStatusHandler : Component
{
    /// Only answers to the present question count.
    public int handshakenumber;

    public List<string> OnlineStatusFriendsIdList = [];
    public List<FriendOnlineStatus> OnlineStatusStorageList = [];

    public void SetOnlineStatus(string uid, string handshake, string roomName, string mazeName, string playerCounter)
    {
        if (handshake != handshakenumber.ToString(CultureInfo.InvariantCulture)) return;
        // One empty text is enough for the friend to be kept as being in no room.
        bool isInRoom = roomName != "" && mazeName != "" && playerCounter != "";
        // An id that isn't listed adds nothing.
        foreach (string friend in OnlineStatusFriendsIdList)
            if (friend == uid) OnlineStatusStorageList.Add(isInRoom ? new(uid, roomName, mazeName, playerCounter) : new(uid));
    }

    /// <summary>
    /// The handshake number stays, so whoever asks anew has to change it.
    /// </summary>
    public void ClearEverything()
    {
        OnlineStatusFriendsIdList.Clear();
        OnlineStatusStorageList.Clear();
    }
}

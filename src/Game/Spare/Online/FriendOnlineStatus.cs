namespace Ferrowind;

/// Where a friend plays. Texts are empty when he isn't in a room.
public sealed record FriendOnlineStatus(string uid, string roomName = "", string mazeName = "", string playerCounter = "");

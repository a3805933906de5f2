namespace Ferrowind;

/// Who may come into an online room.
public enum RoomType { Public, Private }

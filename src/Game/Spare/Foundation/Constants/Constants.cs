namespace Ferrowind;

public static partial class Constants
{
    const float AlmostOne = 0.99999f;
    public const string OnlineMultiPlayerSceneName = "OnlineMultiplayer", LanSceneName = "LANMultiPlayer", WorldMapSceneName = "WorldMap",
        TakeTrailSceneName = "corridors", IndustryMazeOnline = "IndustryMazeOnline";
    public const string TargetTag = "Target", BulletTag = "Bullet", FloorTag = "Floor", WallTag = "Wall";

    // Tags of timed routines
    public const string FPSControllerCoroutineTag = "FPSControllerCoroutineTag", SpawnPoolCoroutineTag = "SpawnPoolCoroutineTag",
        ShowItemsOnMinimapCoroutineTag = "ShowItemsOnMinimapCoroutineTag";

    public const string AimDetectorLayer = "AimDetector", CrosshairLayer = "crosshair";
    public const string PlayerBullet = "PlayerBullet", BulletShell = "BulletShell", MuzzleFlash = "MuzzleFlash";

    // Weapon-model operations called by name
    public const string SetGunClipPositionMethod = "SetGunClipPosition", ResetGunClipPositionMethod = "ResetGunClipPosition";

    // The names are swapped against the values; whoever uses them takes the value.
    public const string BackwardSlash = "/", ForeardSlash = "\\";

    public static readonly Vector3 vector3Up = Vector3.UnitY, vector3Down = -Vector3.UnitY, vector3Left = -Vector3.UnitX, vector3Right = Vector3.UnitX,
        vector3Forward = Vector3.UnitZ, vector3Back = -Vector3.UnitZ, vector3Zero = Vector3.Zero, vector3One = Vector3.One;
    public static readonly Vector2 vector2Up = Vector2.UnitY, vector2Zero = Vector2.Zero;
    public static readonly Quaternion quaternionIdentity = Quaternion.Identity;
    public static float ScreenWidthReciprocal => AlmostOne / screenWidth;
    public static float ScreenHeightReciprocal => AlmostOne / screenHeight;
    public static int screenWidth => (int)World.Current.Screen.Width;
    public static int screenHeight => (int)World.Current.Screen.Height;
}

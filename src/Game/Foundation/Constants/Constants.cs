namespace Ferrowind;

/// Names and values that scenes, controllers, resources and saves share with the code; one file for each subject.
public static partial class Constants
{
    const float AlmostOne = 0.99999f, DotsPerInchOfFullSpeed = 200;

    // Scenes
    public const string LogoRevealer = "LogoRevealer", MainMenuSceneName = "Mainmenu", LobbySceneName = "LobbyScene", TutorialSceneName = "TutorialScene",
        OnlineMultiPlayerSceneName = "OnlineMultiplayer", LanSceneName = "LANMultiPlayer", WorldMapSceneName = "WorldMap", TakeTrailSceneName = "corridors",
        IndustryMazeOnline = "IndustryMazeOnline";

    // Tags of objects
    public const string PlayerTag = "Player", TargetTag = "Target", ArmourTag = "Armour", HeadTag = "head", ShieldTag = "Shield", EnemyTag = "Enemy",
        BulletTag = "Bullet", GateTag = "Gate", FloorTag = "Floor", WallTag = "Wall", explosionTag = "explosion", crateTag = "crate";

    // Tags of timed routines
    public const string FPSControllerCoroutineTag = "FPSControllerCoroutineTag", SpawnPoolCoroutineTag = "SpawnPoolCoroutineTag",
        ShowItemsOnMinimapCoroutineTag = "ShowItemsOnMinimapCoroutineTag";

    // Layers
    public const string BodyLayer = "Body", AimDetectorLayer = "AimDetector", DeadBodyLayer = "DeadBody", CrosshairLayer = "crosshair",
        DefaultLayer = "Default", GateTriggerLayer = "GateTrigger", LandmineLayer = "Landmine", LandmineSelfLayer = "LandmineSelf";

    // Pools and what they lend
    public const string BulletPoolName = "Bullet", InGamePoolName = "inGame", PlayerBullet = "PlayerBullet", BulletShell = "BulletShell",
        MuzzleFlash = "MuzzleFlash";

    // Weapon-model operations called by name
    public const string SetGunClipPositionMethod = "SetGunClipPosition", ResetGunClipPositionMethod = "ResetGunClipPosition";

    // The names are swapped against the values; whoever uses them takes the value.
    public const string BackwardSlash = "/", ForeardSlash = "\\";

    public static readonly Vector3 vector3Up = Vector3.UnitY, vector3Down = -Vector3.UnitY, vector3Left = -Vector3.UnitX, vector3Right = Vector3.UnitX,
        vector3Forward = Vector3.UnitZ, vector3Back = -Vector3.UnitZ, vector3Zero = Vector3.Zero, vector3One = Vector3.One;
    public static readonly Vector2 vector2Up = Vector2.UnitY, vector2Zero = Vector2.Zero;
    public static readonly Quaternion quaternionIdentity = Quaternion.Identity;

    public static int screenWidth => (int)World.Current.Screen.Width;
    public static int screenHeight => (int)World.Current.Screen.Height;
    public static float ScreenWidthReciprocal => AlmostOne / screenWidth;
    public static float ScreenHeightReciprocal => AlmostOne / screenHeight;

    /// Finger's ways on dense screens are long in dots; looking takes them back to the size of the hand.
    public static float InputScaleFactor => World.Current.Device.Dpi is var dpi and > 0 ? MathF.Sqrt(DotsPerInchOfFullSpeed / dpi) : 1;
}

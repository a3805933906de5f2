namespace Ferrowind;

/// Names and values that scenes, controllers, resources and saves share with the code; one file for each subject.
public static partial class Constants
{
    const float DotsPerInchOfFullSpeed = 200;

    // Scenes
    public const string LogoRevealer = "LogoRevealer", MainMenuSceneName = "Mainmenu", LobbySceneName = "LobbyScene", TutorialSceneName = "TutorialScene";

    // Tags of objects
    public const string PlayerTag = "Player", ArmourTag = "Armour", HeadTag = "head", ShieldTag = "Shield", EnemyTag = "Enemy", GateTag = "Gate",
        explosionTag = "explosion", crateTag = "crate";

    // Layers
    public const string BodyLayer = "Body", DeadBodyLayer = "DeadBody", DefaultLayer = "Default", GateTriggerLayer = "GateTrigger", LandmineLayer = "Landmine",
        LandmineSelfLayer = "LandmineSelf";

    // Pools and what they lend
    public const string BulletPoolName = "Bullet", InGamePoolName = "inGame";

    /// Finger's ways on dense screens are long in dots; looking takes them back to the size of the hand.
    public static float InputScaleFactor => World.Current.Device.Dpi is var dpi and > 0 ? MathF.Sqrt(DotsPerInchOfFullSpeed / dpi) : 1;
}

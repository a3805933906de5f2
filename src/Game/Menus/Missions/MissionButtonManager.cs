using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// One mission of the carousel: its best stars, or a lock.
public sealed class MissionButtonManager : Component
{
    const float Edge = 3;

    /// Weapons that one has yet to meet are a secret.
    static readonly Colour secret = new(0.1f, 0.13f, 0.19f, 0.9f);

    public static readonly Vector2 Size = new(184, 132);

    public int missionId;
    public StarRow star = null!;
    public Image lockImage = null!, picture = null!, frame = null!;
    public Text number = null!, missionName = null!;

    public static MissionButtonManager Build(RectTransform cards, MissionTasksData mission, Action clicked)
    {
        var button = Cover(Box(cards, "Page", Size), $"Mission{mission.missionId}");
        return button.With<MissionButtonManager>((card, _) =>
        {
            card.missionId = mission.missionId;
            card.frame = button.Surface();
            Cover(button, "Plate", Edge, Edge, Edge, Edge).Picture(null, Night);
            card.picture = Box(button, "Picture", new(150, 66), new(0, 4)).Picture(PictureOf(mission));
            card.picture.Fit = ImageFit.Whole;
            card.number = Box(button, "Number", new(50, 34), new(12, -6), Anchor.TopLeft).Headline("", 32);
            card.missionName = Box(button, "Name", new(Size.X - 24, 26), new(12, 7), Anchor.BottomLeft).Headline("", 22);
            (card.number.Value, card.missionName.Value, card.missionName.Fits) = ($"{mission.missionId}", mission.missionName, true);
            card.lockImage = Sign(button, "padlock", 22, new(-10, -10), Anchor.TopRight, Quiet);
            card.star = StarRow.Build(button, 24, new(-10, -10), Anchor.TopRight);
            button.Clicks(clicked);
        });
    }

    public void SetUI()
    {
        var missions = MissionsManager.Instance!;
        bool isOpen = missions.IsUnlocked(missionId);
        (lockImage.Object.Active, star.Object.Active) = (!isOpen, isOpen);
        star.Show(DataManager.Instance.Gamedata.CompletedMissions[missionId]);
        picture.Colour = isOpen ? Colour.White : secret;
        missionName.Colour = isOpen ? Paper : Quiet;
        number.Colour = missionId == missions.CurrentMissionId ? Amber : missionName.Colour;
    }

    /// The first weapon that the mission is about gives it a face.
    static Sprite? PictureOf(MissionTasksData mission)
    {
        int gun = mission.missionTasks.Select(task => task.requiredGunId).FirstOrDefault(id => id >= 0, -1);
        return Lasting(gun >= 0 ? $"GunImage/{gun}" : "CrateUi/Yellow1");
    }
}

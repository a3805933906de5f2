namespace Ferrowind;

/// One task, as small as it can be read.
public sealed class MissionInGameplay : Component
{
    public Image taskIcon = null!;
    public Text taskDescriptionText = null!, taskProgressText = null!;

    public void SetTaskUI(MissionTask task, MissionTaskInPlay state)
    {
        taskIcon.Sprite = state.isCompleted ? MissionTexts.Picture("done") : MissionTexts.PictureOf(task.missionParam);
        taskDescriptionText.Value = MissionTexts.GetTranslatedDescriptionOfTask(task);
        taskDescriptionText.Colour = state.isCompleted ? Skin.Quiet : Skin.Paper;
        taskProgressText.Value = state.isCompleted || task.IsErrand ? "" : $"{state.currentValue}/{task.value}";
    }
}

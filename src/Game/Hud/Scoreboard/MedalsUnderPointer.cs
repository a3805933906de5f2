namespace Ferrowind;

/// On a player's row: the pointer brings up all that he has won in this round.
public sealed class MedalsUnderPointer : Component, IPointerEvents
{
    public ScoreboardPlayer player = null!;

    void IPointerEvents.OnPointerEnter(Pointer p) => MainMenuManager.Instance.scoreboardPanel.allMedals.Show(player);
    void IPointerEvents.OnPointerExit(Pointer p) => MainMenuManager.Instance.scoreboardPanel.allMedals.Object.Active = false;
}

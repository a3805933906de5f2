namespace Ferrowind;

/// On a player's row: the pointer brings up all that he has won in this round.
public sealed class MedalsUnderPointer : Component, IPointerEvents
{
    public ScoreboardPlayer player = null!;

    bool isUnderPointer;

    static ScoreboardPanel Panel => MainMenuManager.Instance.scoreboardPanel;

    void IPointerEvents.OnPointerEnter(Pointer p) => isUnderPointer = true;

    void IPointerEvents.OnPointerExit(Pointer p) => isUnderPointer = Panel.allMedals.Object.Active = false;

    protected override void OnFrame()
    {
        if (!isUnderPointer || Panel.allMedals.Object.Active == Panel.hand.Points) return;
        if (Panel.hand.Points) Panel.allMedals.Show(player);
        else Panel.allMedals.Object.Active = false;
    }
}

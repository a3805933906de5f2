namespace Ferrowind;

/// Opens the menu's popups one after the other, the most important first.
public sealed class PopupSequencer : Component
{
    const float SecondsBeforeOpening = 0.5f;

    /// All popups that can be queued; the lowest number opens first.
    public List<PopupDetails> Sequences = [];

    /// Names of those that wait. One without an entry above waits for ever.
    public List<string> popups = [];

    /// All popups of the menus lie side by side in this object.
    bool IsAnyOpen
    {
        get
        {
            for (int i = 0; i < Transform.Count; i++)
                if (Transform[i].Object.Active) return true;
            return false;
        }
    }

    public readonly record struct PopupDetails(string popupName, int sequenceNo, SceneObject? popupPanel);

    /// For what was earned while another popup still shows something.
    public void OpenWhenClear() => RunHere(WaitForOthers());

    IEnumerator<Wait> WaitForOthers()
    {
        while (IsAnyOpen) yield return Wait.NextFrame;
        OpenPopupInSequence();
    }

    public void Queue(string name)
    {
        if (!popups.Contains(name)) popups.Add(name);
    }

    public PopupDetails GetPopupOfName(string name) => name == "" ? default : Sequences.Find(each => each.popupName == name);

    public void OpenPopupInSequence()
    {
        if (Sequences.Exists(each => each.popupPanel is { ActiveInHierarchy: true })) return;
        var next = popups.Select(GetPopupOfName).Where(each => each.popupPanel != null).OrderBy(each => each.sequenceNo).FirstOrDefault();
        if (next.popupPanel != null) this.InvokeAction(() => Open(next), SecondsBeforeOpening);
    }

    /// Something else may have opened in the meantime; when that closes, the next one has its turn.
    void Open(PopupDetails popup)
    {
        if (!Sequences.Exists(each => each.popupPanel is { ActiveInHierarchy: true }) && popups.Remove(popup.popupName)) popup.popupPanel!.Active = true;
    }
}

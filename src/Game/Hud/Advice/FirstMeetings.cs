namespace Ferrowind;

/// Explains to a newcomer what he meets for the first time. What he had time to read never comes again.
public sealed class FirstMeetings : Component
{
    const string Crate = "UiFirstCrate", Gate = "UiFirstGate";
    const int SecondsToRead = 3, SecondsOnScreen = 8;

    public InstructionPanel panel = null!;

    string topic = "";
    RoutineHandle reading;

    public void MeetCrate() => Explain(Crate);
    public void MeetGate() => Explain(Gate);

    public void OnCrateOpened() => End(Crate);
    public void OnGatePassed() => End(Gate);

    /// He has done what it says.
    void End(string what)
    {
        Remember(what);
        if (topic == what && panel.Object.Active) panel.OkButtonClicked();
    }

    void Explain(string what)
    {
        if (World.Preferences.Has(what) || !Object.ActiveInHierarchy || topic == what && panel.Object.Active) return;
        topic = what;
        (panel.title.Value, panel.text.Value) = (World.Texts.Translate(what), World.Texts.Translate(what + "Aim"));
        panel.EnableUI();
        Routines.Stop(reading);
        reading = Routines.Run(Read(), Life.WhileActive, panel.Object);
    }

    IEnumerator<Wait> Read()
    {
        for (int seconds = 0; seconds < SecondsOnScreen;)
        {
            yield return Wait.Seconds(1);
            if (Pages.Instance.IsAnyOpen) continue; // he reads that one
            if (++seconds == SecondsToRead) Remember(topic);
        }
        panel.OkButtonClicked();
    }

    void Remember(string what)
    {
        if (!World.Preferences.Has(what)) World.Preferences.Set(what, 1);
    }
}

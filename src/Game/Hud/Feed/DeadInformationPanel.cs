namespace Ferrowind;

/// The kill feed: who has killed whom with what, for a moment.
public sealed class DeadInformationPanel : Component
{
    const int UnknownWeapon = -1;
    const float SecondsShown = 1;

    /// As many deaths as can show at once.
    public List<DeadInformation> deadInformationPrefabs = [];

    /// The latest comes last, below the others.
    readonly List<DeadInformation> activeList = [];

    protected override void OnDisable() => ClearList();

    /// A death that nobody can see, or for which there is no line left, isn't told later.
    public void AddDeadEntry(string deadPlayer, string shooterPlayer, int weaponUsed, bool isHeadShot)
    {
        if (weaponUsed == UnknownWeapon || !Object.ActiveInHierarchy || GunStatusShower.GetGunWhiteImage(weaponUsed) is not { } gun) return;
        if (deadInformationPrefabs.Find(line => !activeList.Contains(line)) is not { } free) return;
        activeList.Add(free);
        free.Transform.Index = free.Transform.Parent!.Count - 1;
        free.Show(shooterPlayer, deadPlayer, gun, isHeadShot);
        free.shooterPlayerNameText.Object.Active = !IsNobodys(weaponUsed, deadPlayer, shooterPlayer);
        Routines.Run(DeactiveLog(free), Life.UntilDestroyed, Object);
    }

    /// Not that he killed himself, but what it was.
    public static bool IsNobodys(int weaponUsed, string deadPlayer, string shooterPlayer) =>
        shooterPlayer == deadPlayer && Enum.IsDefined((Mishap)weaponUsed);

    public void ClearList()
    {
        foreach (var line in activeList) line.Object.Active = false;
    }

    public static string FirstWord(string name)
    {
        int end = name.AsSpan().IndexOfAny(" \t\n\r");
        return end < 0 ? name : name[..end];
    }

    IEnumerator<Wait> DeactiveLog(DeadInformation line)
    {
        yield return Wait.Seconds(SecondsShown);
        line.Object.Active = false;
        activeList.Remove(line);
    }
}

namespace Ferrowind.Fights;

/// What a mission asks for besides shooting: a certain weapon, things to throw, med-kits.
sealed class Duties(PlayerManager me, Hands hands)
{
    const float SecondsBetweenKeys = 0.4f, SafeThrow = 12, StabWithin = 9;

    static readonly MissionParamEnum[] withOneWeapon =
        [MissionParamEnum.killWithGun, MissionParamEnum.killInRowWithGun, MissionParamEnum.killWithAxe, MissionParamEnum.killWithKnife];

    double nextKey;

    public static IEnumerable<MissionTask> OpenTasks
    {
        get
        {
            var missions = MissionsManager.Instance!;
            return missions.CurrentData.missionTasks.Where((_, i) => !missions.GetCompleteStatusOfTaskAt(i));
        }
    }

    static MainMenuManager Hub => MainMenuManager.Instance;
    static GameData Profile => DataManager.Instance.Gamedata;

    /// None: he is alone.
    public void Attend(PlayerManager? foe)
    {
        if (me.World.Time.Now < nextKey) return;
        nextKey = me.World.Time.Now + SecondsBetweenKeys;
        hands.AimsAtHeads = OpenTasks.Any(task => task.missionParam == MissionParamEnum.headshots);
        float distance = foe == null ? float.MaxValue : Vector3.Distance(foe.Transform.Position, me.Transform.Position);
        if ((KeyOfWeapon(distance) ?? KeyOfMedkit() ?? KeyOfThrow(distance)) is { } key) hands.Tap(key);
    }

    Key? KeyOfWeapon(float distance)
    {
        int wanted = OpenTasks.Where(task => withOneWeapon.Contains(task.missionParam)).Select(task => task.requiredGunId)
            .FirstOrDefault(weapon => !IsBlade(weapon) || distance < StabWithin, Profile.equipedPrimaryGunId);
        if (wanted == me.weaponManager.currentWeaponId) return null;
        return wanted == Profile.equipedPrimaryGunId ? Key.Digit1 :
            wanted == Profile.equipedSecondaryGunId ? Key.Digit2 :
            wanted == DataManager.Instance.knifeId ? Key.Digit3 :
            IsBlade(wanted) ? Key.Digit4 : null;
    }

    Key? KeyOfMedkit() => me.playerHealth.Health < DataManager.Instance.medKitHealthValue && Hub.Supplies.Medkit.IsUsable ? Key.H : null;

    /// At somebody far enough away. Another kind has to be chosen first.
    Key? KeyOfThrow(float distance)
    {
        if (distance is < SafeThrow or float.MaxValue) return null;
        int wanted = Array.FindIndex(Hub.Supplies.Explosives, kind => kind.IsUsable && OpenTasks.Any(task => task.requiredGunId == kind.Id));
        if (wanted < 0) return null;
        var chooser = Hub.inGamePlayui.explosionPickupUi;
        return chooser.SelectExploItem == wanted ? Key.G : chooser.explosiveGridObj.Active ? Key.Digit5 + wanted : Key.T;
    }

    static bool IsBlade(int weapon) => weapon == DataManager.Instance.knifeId || weapon == DataManager.Instance.axeId;
}

namespace Ferrowind;

/// The player's card: who he is and what he has done, as a picture for others. It fills itself each time it shows.
public sealed class ScreenShot : Component
{
    const string Pictures = "GunImage/";

    public RectTransform card = null!;
    public Text playerNameText = null!, playerLevelText = null!, roundPlayedText = null!, killValueText = null!, roundWonText = null!, bestWeaponName = null!;
    public Image BGImage = null!, levelImage = null!, countryFlag = null!, bestWeapon = null!;
    public Image[] unlockedGunsImage = [];

    static WeaponUpgradeDataHolder Table => WeaponUpgradeDataHolder.Instance;

    /// From 0 to 1, counted from the bottom left.
    public Rect PartOfScreen
    {
        get
        {
            var (screen, size) = (new Vector2(World.Screen.Width, World.Screen.Height), card.Size * card.LocalScale.X);
            var corner = (screen - size) / 2 / screen;
            return new(corner.X, corner.Y, size.X / screen.X, size.Y / screen.Y);
        }
    }

    protected override void OnEnable()
    {
        card.LocalScale = new(MathF.Min(World.Screen.Width / card.Size.X, World.Screen.Height / card.Size.Y));
        var profile = DataManager.Instance.Gamedata;
        BGImage.Load(Constants.screenShotBG);
        levelImage.Sprite = LevelDataHolder.Instance.GetLevelSprite(profile.Level);
        countryFlag.Sprite = CountryDataHolder.Instance.GetCountryData(profile.CountryId).countryFlag;
        playerNameText.Value = profile.playerName;
        playerLevelText.Value = $"{World.Texts.Translate("UiLevel")} {profile.Level}";
        (roundPlayedText.Value, killValueText.Value, roundWonText.Value) = ($"{profile.GamesPlayed}", $"{profile.Kills}", $"{profile.Victories}");
        ShowBestWeapon(profile.killCount.FindKeyOfMaxValue());
        ShowGuns([.. Owned(WeaponCategory.Primary), .. Owned(WeaponCategory.Secondary)]);

        IEnumerable<int> Owned(WeaponCategory category) => profile.Unlockgun.customList.Where(gun => Table.GetCategoryOfWeapon(gun) == category);
    }

    void ShowBestWeapon(int weapon)
    {
        bestWeapon.Transform.Parent!.Object.Active = weapon != -1;
        if (weapon == -1) return;
        bestWeaponName.Value = Table.GetWeaponUpgradeDataOf(weapon).name ?? "";
        bestWeapon.Load(Pictures + weapon);
    }

    void ShowGuns(int[] unlockedGunName)
    {
        for (int i = 0; i < unlockedGunsImage.Length; i++)
        {
            bool isThere = i < unlockedGunName.Length;
            unlockedGunsImage[i].Transform.Parent!.Object.Active = isThere;
            if (isThere) unlockedGunsImage[i].Load(Pictures + unlockedGunName[i]);
        }
    }
}

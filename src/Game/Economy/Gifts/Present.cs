namespace Ferrowind;

/// What has come out of a gift, and is the player's already.
public readonly record struct Present(string Picture, string Name, string Hint = "", int? Gun = null)
{
    const string Pictures = "GunImage/";
    const int MinutesOfHour = 60;

    public static Present Lent(int gun, float minutes)
    {
        var texts = World.Current.Texts;
        string time = minutes % MinutesOfHour == 0 ? texts.Count((int)minutes / MinutesOfHour, "UiHours") : texts.Count((int)minutes, "minutes");
        return new($"{Pictures}{gun}", WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(gun).name ?? "", $"{texts.Translate("UiYoursFor")} {time}", gun);
    }
}

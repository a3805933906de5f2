namespace Ferrowind;

public sealed class Gift
{
    /// For what it is called.
    public string term = "";
    public string picture = "", button = "Collect";
    public Grant grant = new();

    /// "proPack" or "booster": who owns it for good would get nothing from the gift, and gets another one.
    public string ifOwned = "";
    public Gift? owned, otherwise;

    static GameData Profile => DataManager.Instance.Gamedata;

    public string Name => World.Current.Texts.Translate(term);

    /// A gun that is only drawn when the gift is opened lies under a cloth until then.
    public string Picture => grant.rentsSpecial ? Constants.RandomGun : picture;

    public Gift ForPlayer => (ifOwned switch
    {
        "proPack" => Profile.hasPropackPurchased ? owned : otherwise,
        "booster" => Profile.XpBoosterPurchased ? owned : otherwise,
        _ => null,
    }) ?? this;
}

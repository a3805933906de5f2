/*
 * Offers a callback and a purchase call for each supply. Both work on the supply object itself, so
 * nothing is stored here.
 */
namespace Ferrowind;

public sealed partial class MainMenuManager
{
    /// <summary>
    /// Plain assignment replaces the handlers already there; += keeps them, as it reads the
    /// property and writes back the combination.
    /// </summary>
    public Action? decreaseExtraGreande { get => fragGrenade.DecreaseExtra; set => fragGrenade.DecreaseExtra = value; }
    public Action? decreaseExtraSoundwave { get => sw.DecreaseExtra; set => sw.DecreaseExtra = value; }
    public Action? decreaseExtraSmoke { get => sb.DecreaseExtra; set => sb.DecreaseExtra = value; }
    public Action? decreaseExtraFlash { get => fb.DecreaseExtra; set => fb.DecreaseExtra = value; }
    public Action? decreaseExtraMedkit { get => medkit.DecreaseExtra; set => medkit.DecreaseExtra = value; }

    /// <summary>
    /// The answer is whatever Purchase returns for this supply.
    /// </summary>
    public bool OnGrenadePurchase(Text text) => Purchase(fragGrenade, text);
    public bool OnSoundWavePurchase(Text text) => Purchase(sw, text);
    public bool OnSmokeBombPurchase(Text text) => Purchase(sb, text);
    public bool OnFlashBombPurchase(Text text) => Purchase(fb, text);
    public bool OnMedKitPurchase(Text text) => Purchase(medkit, text);
}

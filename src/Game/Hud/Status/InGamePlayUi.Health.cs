namespace Ferrowind;

/// The bars of health and armour: as many units wide as there are percent, sliding to where they belong.
public sealed partial class InGamePlayUi
{
    const float Full = 100, Wounded = 50, Dying = 25;

    public RectTransform healthFill = null!, armourFill = null!;
    public Text healthText = null!, armourText = null!;
    public float healthAnimationSpeed = 2;

    bool _healthModified;
    float _targetHealth, _targetKevlarHealth;

    static bool HasArmour => Profile.hasPropackPurchased || Profile.hasProPackActivated;

    public void ShowHealth(bool showDamage)
    {
        if (LocalPlayer is not { } player) return;
        _targetHealth = player.playerHealth.Health;
        _healthModified = true;
        ShowHealthNumber(_targetHealth);
        if (showDamage) bloodSplatEffect.Object.Active = true;
        bloodSplatEffect.SetBloodSplatImage((int)MathF.Round(_targetHealth));
    }

    /// Only the pro pack has armour.
    public void ShowKevlarHealth()
    {
        if (HasArmour && LocalPlayer is { } player) _targetKevlarHealth = player.playerHealth.KevlarHealth;
        else SetWidth(armourFill, 0);
        armourFill.Parent!.Parent!.Object.Active = HasArmour;
        ShowNumber(armourText, _targetKevlarHealth);
    }

    void ShowHealthAtOnce()
    {
        if (LocalPlayer is not { } player) return;
        SetWidth(healthFill, player.playerHealth.Health);
        ShowHealthNumber(player.playerHealth.Health);
    }

    void MoveBars()
    {
        float step = Math.Clamp(Time.Delta * healthAnimationSpeed, 0, 1);
        if (_healthModified)
        {
            SetWidth(healthFill, FastImplementations.Lerp(healthFill.SizeDelta.X, _targetHealth, step));
            _healthModified = healthFill.SizeDelta.X < Full;
        }
        if (HasArmour) SetWidth(armourFill, FastImplementations.Lerp(armourFill.SizeDelta.X, _targetKevlarHealth, step));
    }

    static void SetWidth(RectTransform fill, float percent) => fill.SizeDelta = fill.SizeDelta with { X = percent };

    void ShowHealthNumber(float percent)
    {
        ShowNumber(healthText, percent);
        healthFill.Object.Get<Image>()!.Colour = percent > Wounded ? Skin.Green : percent > Dying ? Skin.Amber : Skin.Red;
    }

    /// Nobody who lives reads a zero.
    static void ShowNumber(Text text, float percent) => text.Value = $"{MathF.Ceiling(percent):0}";
}

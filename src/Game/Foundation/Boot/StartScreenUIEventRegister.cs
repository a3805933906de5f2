namespace Ferrowind;

/// Joins the interface to what it shows, once: the same interface serves all matches and menus.
public sealed class StartScreenUIEventRegister : Component
{
    bool _isRegistrationDone;

    public void LateStartMethod()
    {
        RegisterMethods();
        _isRegistrationDone = true;
    }

    public void RegisterMethods() => DataManager.Instance.propertyValueChanged += MainMenuManager.Instance.mainMenuHeading.ValueChanged;

    public void UnregisterMethods()
    {
        if (DataManager.Instance != null) DataManager.Instance.propertyValueChanged -= MainMenuManager.Instance.mainMenuHeading.ValueChanged;
    }

    protected override void OnDestroy()
    {
        if (_isRegistrationDone) UnregisterMethods();
    }
}

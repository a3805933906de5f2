namespace Ferrowind;

/// Knows whether the human stands in its space, which nobody else can touch. He is told of in every physics step.
public abstract class NearCrate : Component
{
    const float Patience = 0.1f;

    float _t;
    bool _uiShown;

    protected bool IsNear => _uiShown;

    protected override void OnTriggerStay(Collider other)
    {
        if (GameManager.Instance?.LocalPlayer is not { } player || !player.IsAlive()) return;
        _t = 0;
        Set(true);
    }

    /// By the steps in which he would be told of: a picture that stalls isn't his leaving.
    protected override void OnPhysicsStep()
    {
        if (_uiShown && (_t += Time.Delta) > Patience) Set(false);
    }

    protected override void OnDisable() => Set(false);

    protected abstract void Show(bool isNear);

    void Set(bool isNear)
    {
        if (isNear == _uiShown) return;
        _uiShown = isNear;
        Show(isNear);
    }
}

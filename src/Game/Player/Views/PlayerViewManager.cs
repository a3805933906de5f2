namespace Ferrowind;

/// Chooses between a player's two figures: arms and weapon as he sees them himself, and the body that others see.
public sealed partial class PlayerViewManager : MonobehaviorBase
{
    const float Height = 2, Crouched = 0.6f;

    public SceneObject fpsCharacter = null!;
    public SceneObject? thirdPersonCharacter;
    public ThirdPersonAnimationController? thirdPersonAnimationController;
    public CapsuleCollider? capsuleCollider;
    public PlayerManager playerManager = null!;

    /// Holds the points at which others aim and look.
    public Transform stature = null!;

    bool _canChangeView = true;

    /// Told whether the player sees himself in first person.
    public event Action<bool>? playerViewChanged;

    public SceneObject? currentActiveCharacter { get; private set; }

    /// Also while he is hidden.
    public bool IsFirstPerson => currentActiveCharacter == fpsCharacter;

    /// The ones that are seen: in first person they move the eyes.
    public Gait? Legs => IsFirstPerson ? playerManager.fpsController?.Legs : thirdPersonAnimationController?.Legs;

    protected override void OnCreate() => currentActiveCharacter = fpsCharacter;

    protected override void OnStart() => Routines.Run(InitializeBody(), Life.UntilDestroyed, Object);

    public void SwitchToFPSCharacter() => Switch(fpsCharacter, isFPSViewActive: true);
    public void SwitchToThirdPersonCharacter() => Switch(thirdPersonCharacter, isFPSViewActive: false);

    public void NotLocalPlayer()
    {
        SwitchToThirdPersonCharacter();
        fpsCharacter.Destroy();
    }

    /// Who crouches is seen and hit lower down.
    public void Stoop(bool isLow)
    {
        float size = isLow ? Crouched : 1;
        stature.LocalScale = new(1, size, 1);
        if (capsuleCollider != null) (capsuleCollider.Height, capsuleCollider.Centre) = (Height * size, Vector3.UnitY * size);
    }

    /// A hit hurts him.
    public void Flinch() => thirdPersonAnimationController.Live()?.aimIk.Live()?.Flinch();

    public void HidePlayer() => currentActiveCharacter.Live()?.Show(false);

    /// Only the player in first person is hit at his capsule; all others at the parts of their bodies.
    public void ShowPlayer()
    {
        currentActiveCharacter.Live()?.Show(true);
        if (capsuleCollider != null) capsuleCollider.Enabled = IsFirstPerson;
    }

    public void OnViewChangeAbilityChanged(bool canChange) => _canChangeView = canChange;
    public void OnGameRestartCall() => thirdPersonAnimationController.Live()?.OnGameRestart();

    void Switch(SceneObject? character, bool isFPSViewActive)
    {
        if (character == null || character == currentActiveCharacter) return;
        currentActiveCharacter.Live()?.Show(false);
        currentActiveCharacter = character;
        if (!playerManager.isPlayerHidden)
        {
            character.Active = true;
            if (capsuleCollider != null) capsuleCollider.Enabled = isFPSViewActive;
        }
        playerViewChanged?.Invoke(isFPSViewActive);
    }

    IEnumerator<Wait> InitializeBody()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        thirdPersonAnimationController.Live()?.Initialize();
    }
}

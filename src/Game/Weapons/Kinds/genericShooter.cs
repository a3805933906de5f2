namespace Ferrowind;

/// The ordinary gun: rifle, submachine gun, pistol. Its owner may fire it from the first moment on.
public sealed class genericShooter : Firearm
{
    protected override bool Acts => HasAuthorityToUse || properties.characterType == CharacterType.FPS;
}

/*
 * Adds nothing to AnimationClipsOverrider but a type of its own.
 */
namespace Ferrowind;

public sealed class WeaponAnimationClipsOverrider : AnimationClipsOverrider;

/*
 * Rebind restores Start; ChangeTo uses it only for new parameters.
 */
namespace Ferrowind.Engine.Animation;

internal readonly record struct AnimatorParameter(ParameterKind Kind, float Start);

#pragma warning disable
// Signatures for those who build beside this module; each goes when its own file comes.
using Ferrowind.Engine.Assets;
namespace Ferrowind.Engine.Animation;

internal sealed class AnimationSet { internal AnimationSet(World world) { } internal void Pass() { } } // clip players, animators, their events, aim solvers
/// <summary>
/// IsPlaying has no setter and stays false even after Play; the indexer throws, unlike the quiet
/// methods around it.
/// </summary>
public sealed class ClipPlayer : Component { public Clip? Default; public bool IsPlaying { get; } public ClipState this[Clip clip] => throw new NotImplementedException(); public void Play(Clip clip) { } public void Stop() { } public void Sample() { } }
public sealed class ClipState { public float Length { get; } public float Speed { get; set; } public float NormalizedTime { get; set; } }
public sealed class Animator : Component
{
    /// <summary>
    /// Every name gets id 0, so ids can't tell parameters or states apart here.
    /// </summary>
    public static int Id(string nameOrPath) => 0; public AnimatorController? Controller { get; set; } public float Speed = 1; public bool PosesUnseen = true;
    public void SetFloat(int id, float v) { } public void SetBool(int id, bool v) { } public void SetInt(int id, int v) { } public void SetTrigger(int id) { }
    public void SetFloat(string name, float v) { } public void SetBool(string name, bool v) { } public void SetInt(string name, int v) { } public void SetTrigger(string name) { }
    public void SetFloat(int id, float v, float damping, float step) { } public float GetFloat(int id) => 0; public bool GetBool(int id) => false; public int GetInt(int id) => 0;
    public int State(int layer) => 0; public int NextState(int layer) => 0; public bool InTransition(int layer) => false; public void SetLayerWeight(int layer, float weight) { } public void Rebind() { } public Vector3 RootMotion { get; }
}
public class AnimatorController { }
/// <summary>
/// The indexer drops what is set and reads null; Copy returns the same instance, so both references
/// share one object.
/// </summary>
public sealed class OverrideController(AnimatorController basis) : AnimatorController { public Clip? this[string originalClip] { get => null; set { } } public OverrideController Copy() => this; }
public sealed class AimSolver : Component { public Transform? Aimed, Target; public Vector3 Axis, PoleAxis; public float Weight, PoleWeight; public IReadOnlyList<Transform> Chain; public void Solve() { } }

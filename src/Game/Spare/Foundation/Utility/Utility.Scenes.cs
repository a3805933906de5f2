/*
 * Loads scenes by index, numbers children by name and swaps animation clips. A swap by name loads
 * the clip in a routine, then hands it to the overload that puts it in place.
 */
namespace Ferrowind;

public static partial class Utility
{
    const int FramesBetweenLooks = 2;

    public static void LoadScene(int sceneIndex, bool asyncLoad) => LoadScene(World.Current.Scenes.Names[sceneIndex], asyncLoad);

    public static void AppendSiblingIndexToName(Transform parentTransform)
    {
        // The index is appended to the present name, so a second call turns Door0 into Door00.
        for (int i = 0; i < parentTransform.Count; i++) parentTransform[i].Object.Name += i;
    }

    public static void ChangeAnimationClip(string nextAnimationClipName, string folderName, Animator animator, string currentClipName) =>
        World.Current.Routines.Run(LoadAnimClip(nextAnimationClipName, folderName, animator, currentClipName));

    static IEnumerator<Wait> LoadAnimClip(string nextClipName, string folderName, Animator animator, string currentClipName)
    {
        var load = World.Current.Assets.LoadInBackground<Clip>($"{folderName}/{nextClipName}");
        while (!load.Done) yield return Wait.Frames(FramesBetweenLooks);
        // Tested after the wait, since frames may have passed since the call.
        if (animator != null) ChangeAnimationClip(load.Result, animator, currentClipName);
    }

    public static void ChangeAnimationClip(Clip? animClip, Animator animator, string currentClipName)
    {
        var clips = animator.GetAnimatorOverrideController();
        // A clip already in place is left alone, which also spares the rebind.
        if (clips == null || clips[currentClipName] == animClip) return;
        clips[currentClipName] = animClip;
        animator.Rebind();
    }
}

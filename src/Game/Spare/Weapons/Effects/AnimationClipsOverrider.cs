namespace Ferrowind;

/// Gives a body other moves each time it is shown.
public class AnimationClipsOverrider : Component
{
    /// Replacements come by name from the folder, or as they stand in the list of clips.
    public bool loadFromDisk;
    public string folderName = "";

    public Animator animatorOverrideController = null!;

    /// So many at the end of the list are left out.
    public int skipLastElements = 1;

    public List<AnimationClipsNamePair> animationOverrideClipsNamePairs =
    [
        new("troopersmg3fire", "trooperfire"), new("troopersmg3aim", "trooperaim"), new("troopersmg3idle", "trooperidle"),
        new("troopersmg3reload", "trooperreload"), new("trooperidleaimcustom", "trooperaim"),
    ];

    public List<AnimationClipsName_ClipPair> animationOverrideClipsName_ClipPairs = [];

    protected override void OnEnable()
    {
        if (loadFromDisk) LoadAnimationsFromDisk();
        else LoadAnimationsFromList();
    }

    public void LoadAnimationsFromDisk()
    {
        foreach (var (current, replacement) in animationOverrideClipsNamePairs.SkipLast(skipLastElements))
            Utility.ChangeAnimationClip(replacement, folderName, animatorOverrideController, current);
    }

    public void LoadAnimationsFromList()
    {
        foreach (var (current, replacement) in animationOverrideClipsName_ClipPairs.SkipLast(skipLastElements))
            Utility.ChangeAnimationClip(replacement, animatorOverrideController, current);
    }
}

/*
 * Pointer events change a button's size: entering enlarges it a little, and a click swells it
 * through the chosen animation and plays a sound. Release, exit and a timer after the click lead
 * to Shrink.
 */
namespace Ferrowind;

/// Lets a button swell and click, and grow a little towards the pointer.
public sealed class UIButton : Component, IPointerEvents
{
    const float Seconds = 0.1f, SoundBlend = 0.7f, Near = 1.03f;

    /// <summary>
    /// Shared by the buttons that are given no other animation, so it must keep nothing about a
    /// single one.
    /// </summary>
    static readonly ButtonUpDownAnimation usual = new();

    public IButtonAnimation buttonAnimationBehaviour = usual;

    /// Empty for the usual click.
    public string clickSoundName = "";
    public bool isScale = true;

    void IPointerEvents.OnPointerUp(Pointer p) => Shrink();
    void IPointerEvents.OnPointerExit(Pointer p) => Shrink();

    void IPointerEvents.OnPointerEnter(Pointer p)
    {
        if (isScale && buttonAnimationBehaviour is not ButtonDownAnimation && Object.Get<Button>() is { Interactable: true })
            Tweens.Scale(Transform, new(Near), Seconds);
    }

    void IPointerEvents.OnPointerClick(Pointer p)
    {
        if (isScale)
        {
            buttonAnimationBehaviour.ScaleUp(Object, Ease.SineOut, Seconds);
            // The swelling gets its 0.1 seconds before the way back begins.
            this.InvokeActionCancelOnDestroy(Shrink, Seconds);
        }
        AudioManager.Instance.PlaySFX(clickSoundName == "" ? Constants.OkAndSaveString : clickSoundName, null, SoundBlend);
    }

    void Shrink()
    {
        if (isScale) buttonAnimationBehaviour.ScaleDown(Object, Ease.SineIn, Seconds);
    }
}

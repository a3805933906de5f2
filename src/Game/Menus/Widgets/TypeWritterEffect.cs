namespace Ferrowind;

/// Writes its text letter by letter.
public sealed class TypeWritterEffect : Component
{
    const float SecondsBefore = 0.2f;

    public float delay = 0.015f;
    public string fullText = "";

    Text text = null!;

    protected override void OnCreate() => text = Object.Get<Text>()!;

    protected override void OnEnable()
    {
        text.Value = "";
        RunHere(Write());
    }

    protected override void OnDisable() => text.Value = "";

    IEnumerator<Wait> Write()
    {
        yield return Wait.Seconds(SecondsBefore);
        for (double start = Time.Now; text.Value.Length < fullText.Length;)
        {
            yield return Wait.NextFrame;
            text.Value = fullText[..Math.Min(fullText.Length, (int)((Time.Now - start) / delay))];
        }
    }
}

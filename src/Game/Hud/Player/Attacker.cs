namespace Ferrowind;

/// Who has hurt the player a moment ago, and the arrow that points at him.
public sealed class Attacker(Transform origin, RectTransform direction, Image image)
{
    public Transform Origin { get; } = origin;
    public RectTransform Direction { get; } = direction;
    public Image Image { get; } = image;
    public double DamageTime { get; set; }
}

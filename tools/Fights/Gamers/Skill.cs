namespace Ferrowind.Fights;

/// How quickly somebody reacts, how well he aims and how fast he turns: in seconds and degrees.
sealed record Skill(float QuickestReaction, float SlowestReaction, float FirstError, float LastError, float ErrorHalvesIn, float FastestTurn, float Sharpness)
{
    /// The strolling player shoots nobody.
    public static readonly IReadOnlyDictionary<string, Skill?> Kinds = new Dictionary<string, Skill?>
    {
        ["novice"] = new(0.5f, 0.8f, 9, 3, 0.6f, 250, 5),
        ["middling"] = new(0.25f, 0.4f, 5, 1.2f, 0.35f, 420, 9),
        ["stroller"] = null,
    };
}

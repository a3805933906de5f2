namespace Ferrowind;

/// What this computer has in common with the player's others.
sealed record Standing(string Player)
{
    /// What the others can know of this computer, and the state from which the present one comes: that one, or another computer's.
    public SavedGame? Shared { get; private init; }
    public SavedGame? Origin { get; private init; }

    /// How many changes the others have heard of from here.
    int Changes { get; init; }

    /// The player has chosen between two states: that counts for all his computers.
    bool IsDecided { get; init; }

    /// The others know more of this computer than there is. Not when the player has gone on from another state, which may have fewer rounds.
    public SavedGame? OwnAhead(int rounds) => ReferenceEquals(Origin, Shared) && Shared?.Rounds > rounds ? Shared : null;

    public Standing Read(SavedGame? own, IEnumerable<SavedGame> others) => this with
    {
        Shared = own,
        Origin = ReferenceEquals(Origin, Shared) ? own : Origin,
        Changes = Math.Max(Changes, others.Append(own).Max(game => game?.Past!.Changes.GetValueOrDefault(Player) ?? 0)),
    };

    /// The saved game is where the player was before, here or elsewhere.
    public bool Knows(SavedGame game) => Origin?.Past!.Knows(game.Past!) ?? false;

    /// It goes on from what is here, and nothing has changed here since.
    public bool IsContinuedBy(SavedGame game, SavedGame here) => Origin != null && game.Past!.Knows(Origin.Past!) && here.HasSameContent(Origin);

    /// Goes on from there, in place of what was here.
    public Standing Follow(SavedGame game, bool isDecided) => this with
    {
        Origin = game with { Past = game.Past!.InPlaceOf(Origin?.Past) },
        IsDecided = IsDecided || isDecided,
    };

    /// Goes on from here, and no other computer from there.
    public Standing Overrule(SavedGame game) => this with
    {
        Origin = Origin == null ? null : Origin with { Past = Origin.Past!.InPlaceOf(game.Past) },
        IsDecided = true,
    };

    /// What the others have to hear; null when they know it.
    public SavedGame? News(SavedGame here)
    {
        bool isChanged = IsDecided || Origin == null || !here.HasSameContent(Origin);
        if (!isChanged && ReferenceEquals(Origin, Shared)) return null;
        var past = Origin?.Past ?? new() { By = Player, Changes = [] };
        return here with { Past = isChanged ? past.ChangedBy(Player, Changes + 1) : past };
    }

    /// The player may have chosen another state meanwhile.
    public Standing Tell(SavedGame news, Standing before)
    {
        var told = this with { Shared = news, Changes = Math.Max(Changes, news.Past!.Changes.GetValueOrDefault(Player)) };
        return ReferenceEquals(this, before) ? told with { Origin = news, IsDecided = false } : told;
    }
}

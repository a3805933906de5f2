namespace Ferrowind;

/// One row of a list of players.
public sealed class ScoreboardPlayer : Component
{
    static readonly Colour nothing = Skin.Paper.WithAlpha(0.1f);
    static readonly string[] cups = ["GUI/Scoreboard/first", "GUI/Scoreboard/second", "GUI/Scoreboard/third"];

    public SceneObject border = null!;
    public Image? cup;
    public Text? rankText, headShotText;
    public Text playerNameText = null!, killsText = null!, deathText = null!;

    /// In the order of GamePlayEventSync.Feats.
    public Text[] featTexts = [];

    public void Show(PlayerManager player, int place)
    {
        var deeds = player.playerMissionProgress;
        border.Active = player.IsLocalPlayer();
        playerNameText.Value = player.playerId.PlayerName;
        (killsText.Value, deathText.Value) = ($"{deeds.NoOfKills}", $"{deeds.NoOfDeaths}");
        if (rankText != null) rankText.Value = $"{place}";
        if (cup != null)
        {
            cup.Object.Active = place <= cups.Length;
            if (cup.Object.Active) cup.Sprite = Assets.Load<Sprite>(cups[place - 1]);
        }
        if (headShotText != null) Count(headShotText, deeds.NoOfHeadShots);
        foreach (var (feat, text) in GamePlayEventSync.Feats.Zip(featTexts)) Count(text, player.gamePlayEventSync.CountOf(feat));
    }

    public void SetTeamWiseColor(Colour color) => playerNameText.Colour = killsText.Colour = deathText.Colour = color;

    static void Count(Text text, int count)
    {
        text.Value = $"{count}";
        text.Colour = count == 0 ? nothing : Skin.Paper;
    }
}

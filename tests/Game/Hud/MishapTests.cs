namespace Ferrowind.Tests;

/// Who dies by nobody's hand reads what it was, and so does everybody else.
public sealed class MishapTests
{
    const float UntilAllMayShoot = 8, UntilAllIsTold = 0.5f, UntilDeadScreen = 2, UntilBack = 3;

    [Fact]
    public void All_games_name_what_it_was()
    {
        using var all = Play.Together(2);
        all.Meet().Begin();
        all.Run(UntilAllMayShoot);
        var victim = all.Games[0];
        foreach (var mishap in Enum.GetValues<Mishap>())
        {
            SeveralGames.Do(victim, () => Kill(GameManager.Instance!.LocalPlayer!, mishap));
            all.Run(UntilAllIsTold);
            Assert.Equal(("", $"{(int)mishap}"), all.Games[1].Ask(FirstLine));
            all.Run(UntilDeadScreen);
            Assert.Equal((true, false), victim.Ask(() =>
                (MainMenuManager.Instance.inGameRespawn.mishapCard.Object.ActiveInHierarchy, MainMenuManager.Instance.inGameRespawn.killerCard.Active)));
            SeveralGames.Do(victim, () => MainMenuManager.Instance.inGamePlayui.respawningUiPanel.CallRespawn());
            all.Run(UntilBack);
        }
    }

    static void Kill(PlayerManager player, Mishap by)
    {
        player.damageHandler.EnableTakeDamage();
        if (by is Mishap.Fall or Mishap.Water) player.playerHealth.TakeAccident(by);
        else if (by == Mishap.Blast) player.Damage(new()
            { damage = 9000, sourceId = (int)by, damageType = DamageParameters.DamageType.khudkushi }, dontCheckCanfire: true);
        else player.Damage(new() { damage = 9000, mishap = by, originalSource = GameManager.Instance!.Transform }, dontCheckCanfire: true);
    }

    /// Who did it, and the picture of what.
    static (string Shooter, string? Picture) FirstLine()
    {
        var line = InGamePlayUi.Instance.deadInformationPanel.deadInformationPrefabs.Find(line => line.Object.ActiveInHierarchy);
        return line == null ? ("nobody has died", null)
            : (line.shooterPlayerNameText.Object.Active ? line.shooterPlayerNameText.Value : "", line.gunUsedByShooteImage.Sprite?.Name);
    }
}

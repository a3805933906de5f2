namespace Ferrowind.Tests;

public sealed class TalentTests
{
    const byte MedicWhoHeals = 4, Armoured = 7, Cautious = 8;

    [Theory]
    [InlineData(Cautious, 1, 9)]
    [InlineData(Armoured, DamageParameters.Head, 12.75f)]
    [InlineData(Armoured, 1, 10)]
    public void A_soldier_takes_less(byte soldier, int part, float lost)
    {
        using var match = Play.Match(minutes: 5).InPeace();
        match.Do(() => Wear(soldier));
        match.Begin().Do(() =>
        {
            MatchRun.Me.OnFreezeTimePassed();
            MatchRun.Me.Damage(new() { damage = 100, detectedAccessoryNo = part, originalSource = Enemy.Transform });
        });
        Assert.Equal(200 - lost, match.Ask(() => MatchRun.Me.playerHealth.HealthPoints), 0.01f);
    }

    [Fact]
    public void The_medic_heals_with_each_kill()
    {
        using var match = Play.Match(minutes: 5).InPeace();
        match.Do(() => Wear(MedicWhoHeals));
        match.Begin().Do(() =>
        {
            var (me, enemy) = (MatchRun.Me, Enemy);
            me.OnFreezeTimePassed();
            enemy.OnFreezeTimePassed();
            me.Damage(new() { damage = 1000, originalSource = enemy.Transform });
            enemy.Damage(new() { damage = 5000, originalSource = me.Transform });
        });
        Assert.Equal(120, match.Ask(() => MatchRun.Me.playerHealth.HealthPoints), 0.01f);
    }

    static PlayerManager Enemy => MatchRun.Manager.playerList.Values.First(player => player.IsAI);

    static void Wear(byte soldier) =>
        DataManager.Instance.Gamedata.PlayerItems.unlockedPlayerItems = [new() { itemId = soldier, isEquipped = true, equippedTextureId = soldier }];
}

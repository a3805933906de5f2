namespace Ferrowind.Tests;

public sealed class SoldierTemplateTests
{
    /// One template serves all kinds of matches in turn.
    [Fact]
    public void A_soldier_speaks_only_the_network_of_his_match()
    {
        using var match = Play.Match();
        match.Do(() =>
        {
            var soldiers = PrefabManager.Instance;
            Assert.Equal((11, 11, 0), Speakers(soldiers.GetLanPlayerPrefab(3)));
            Assert.Equal((11, 0, 11), Speakers(soldiers.GetOnlinePlayerPrefab(3)));
            Assert.Equal((0, 0, 0), Speakers(soldiers.GetOfflinePlayerPrefab(3)));
            var bot = soldiers.GetOnlineBotPlayerPrefab(3);
            Assert.Equal((11, 0, 11), Speakers(bot));
            Assert.All(bot.Object.GetAll<IPlayerParticipant>(), part => Assert.True(part.IsAI));
            Assert.Null(bot.Object.Get<PlayerInitializer>());
            Assert.Equal((0, 0, 0), Speakers(soldiers.GetOfflineBotPlayerPrefab(3)));
            Assert.Equal((3, 3), (soldiers.GetLanPlayerPrefab(0).playerPrefabId, soldiers.GetOfflinePlayerPrefab(9).playerPrefabId));
        });

        static (int, int, int) Speakers(PlayerManager soldier) =>
            (soldier.Object.GetAll<PlayerBinding>().Length, soldier.Object.GetAll<ILanBehaviour>().Length, soldier.Object.GetAll<IRoomBehaviour>().Length);
    }
}

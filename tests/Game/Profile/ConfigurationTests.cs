namespace Ferrowind.Tests;

public sealed class ConfigurationTests
{
    [Fact]
    public void Records_beside_the_profile_begin_with_defaults_and_keep_each_change()
    {
        using var visit = Visit.Menu();
        using (visit.World.Enter())
        {
            Assert.Equal((1, 100, true, false),
                (GameConfiguration.MouseSensitivity, GameConfiguration.MusicVolume, GameConfiguration.SfxOn, GameConfiguration.IsDataSaved));
            GameConfiguration.MusicVolume = 40;
            CurrencyData.GameDollars = -5;
            (PlayerGameProgressData.NoOfPlayersKill, PlayerGameProgressData.NoOfBotsKill) = (2, 7);
            Assert.Equal((1, 40, 0, 2, 7), (GameConfiguration.MouseSensitivity, GameConfiguration.MusicVolume, CurrencyData.GameDollars,
                PlayerGameProgressData.NoOfPlayersKill, PlayerGameProgressData.NoOfBotsKill));
        }
    }
}

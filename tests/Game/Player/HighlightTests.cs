namespace Ferrowind.Tests;

public sealed class HighlightTests
{
    [Fact]
    public void A_newcomer_is_outlined_until_he_can_be_hurt()
    {
        using var match = Play.Match().InPeace().Begin();
        var skin = match.Ask(() => MatchRun.Manager.playerList.Values.First(player => player.IsAI).Object.GetBelow<SkinnedMeshRenderer>()!);
        int before = skin.SharedMaterials.Length;
        match.Do(() =>
        {
            var highlighter = skin.Object.Add<PlayerHighlighter>(h => h.meshHighlighter = new("_Outline"));
            highlighter.AddHighlighterToSkinnedMesh(skin);
            highlighter.AddHighlighterToSkinnedMesh(skin);
        });
        match.Run(2.5f);
        Assert.Equal(before + 1, skin.SharedMaterials.Length);
        match.Run(1);
        Assert.Equal(before, skin.SharedMaterials.Length);
        Assert.Null(match.Ask(() => skin.Object.Get<ObjectFader>()));
    }

    [Fact]
    public void A_scene_without_a_match_gets_its_player_where_it_wants_him()
    {
        using var match = Play.Match().InPeace().Begin();
        var setup = match.Ask(() =>
        {
            var place = new SceneObject("Start").Transform;
            place.Position = new(3, 40, 5);
            return place.Object.Add<OfflinePlayerSetup>(s => s.spawnPoint = place);
        });
        match.Run(0.02f);
        Assert.NotNull(setup.player);
        Assert.Equal((3, 5), match.Ask(() => ((int)MathF.Round(setup.player!.Transform.Position.X), (int)MathF.Round(setup.player.Transform.Position.Z))));
        Assert.True(setup.player!.Object.Get<PlayerInitializer>()!.isTutorialPlayer);
    }
}

using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tests;

public sealed class SkinPaletteTests
{
    [Fact]
    public void A_body_merged_from_four_parts_needs_each_bone_once()
    {
        using var world = Play.Scene(_ => { });
        world.Ask(() =>
        {
            var bones = Enumerable.Range(0, 25).Select(i => new SceneObject("bone " + i).Transform).ToArray();
            var poses = bones.Select((_, i) => Matrix4x4.CreateTranslation(i, 0, 0)).ToArray();
            var palette = new SkinPalette([.. bones, .. bones, .. bones, .. bones], [.. poses, .. poses, .. poses, .. poses]);
            Assert.Equal(25, palette.Count);
            Assert.Equal(palette.Entries[7], palette.Entries[57]);

            var differently = new SkinPalette([bones[0], bones[0]], [poses[0], poses[1]]);
            Assert.Equal(2, differently.Count);
            return 0;
        });
    }
}

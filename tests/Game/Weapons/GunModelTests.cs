namespace Ferrowind.Tests;

public sealed class GunModelTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_gun_put_aside_goes_with_all_it_is_made_of_unless_it_is_shown_again(bool isShownAgain)
    {
        using var player = new Player();
        var gun = GunPrefabManager.GetWeaponOfName(0, isFps: false, player.Store.Transform)!;
        var parts = gun.Add<AssetUnloader>();
        player.World.Run(0.1f);
        Assert.True(parts is { materials.Count: > 0, textures.Count: > 0, meshes.Count: > 0 });

        GunPrefabManager.StartDestroyCoroutine(gun, 0.5f);
        gun.Active = false;
        gun.Active = isShownAgain;
        player.World.Run(1);
        Assert.Equal(isShownAgain, gun != null);
        Assert.Equal(isShownAgain, parts.meshes.TrueForAll(mesh => mesh != null));
    }
}

namespace Ferrowind.Tests;

public sealed class PictureTests : IDisposable
{
    readonly SmallContent content = new();

    public void Dispose() => content.Dispose();

    static Image NewImage(Transform? parent = null) => SceneObject.Element("Image", parent).Add<Image>();

    [Fact]
    public void An_atlas_stays_until_the_last_panel_hides()
    {
        var images = new[] { NewImage(), NewImage() };
        var panels = Array.ConvertAll(images, image => new SceneObject("Panel").Add<UIAtlasLoader>(loader =>
        {
            loader.atlasPath = "GUI/Panel";
            loader.images.Add(new(image, "sun"));
        }));
        var picture = images[0].Sprite!.Texture;
        panels[0].Object.Active = false;
        Assert.NotNull(images[0].Sprite);
        Assert.False(picture.IsUnloaded);

        panels[1].Object.Active = false;
        Assert.All(images, image => Assert.Null(image.Sprite));
        Assert.True(picture.IsUnloaded);
        Assert.Null(AtlasManager.Instance.GetAtlasRefernce("GUI/Panel"));

        panels[0].Object.Active = true;
        Assert.Equal((true, false), (images[0].Sprite != null, picture.IsUnloaded));
    }

    [Fact]
    public void A_panel_may_borrow_the_atlas_of_another()
    {
        var owner = new SceneObject("Owner").Add<UIAtlasLoader>(loader => loader.atlasPath = "GUI/Panel");
        var image = NewImage();
        var guest = new SceneObject("Guest").Add<UIAtlasLoaderExtended>(loader =>
        {
            loader.AtlasLoader = owner;
            loader.images.Add(new(image, "sun"));
        });
        guest.Object.Active = false;
        Assert.NotNull(image.Sprite);
        owner.Object.Active = false;
        Assert.Null(image.Sprite);
    }

    [Fact]
    public void Rows_take_their_numbered_pictures()
    {
        var list = new SceneObject("List");
        var cells = Enumerable.Range(0, 8).Select(i => NewImage(NewImage(list.Transform).Transform)).ToArray();
        new SceneObject("Panel").Add<UIAtlasLoaderLoop>(loader =>
        {
            loader.parent = list.Transform;
            loader.childImageName = "sun";
            loader.atlases.AddRange([new("GUI/Nothing", 0, 4), new("GUI/Panel", 5, 9)]);
            loader.panelAtlasIndex = 1;
            loader.IndexImagenamePairs.Add(new(0, "sun", appendIndexToName: true));
        });
        Assert.Equal("sun7", cells[7].Sprite?.Name);
        Assert.Equal((null, "sun"), (cells[0].Sprite, list.Transform[0].Object.Get<Image>()!.Sprite?.Name));
    }

    [Fact]
    public void A_picture_goes_when_no_image_shows_it()
    {
        var sprites = SpriteManager.Instance;
        Image first = NewImage(), second = NewImage();
        sprites.AssignSpriteFromPath(first, "UI/star");
        var star = first.Sprite!.Texture;
        sprites.AssignSpriteFromPath(first, "UI/moon");
        Assert.True(star.IsUnloaded);

        sprites.AssignSpriteFromPath(second, "UI/moon");
        var moon = second.Sprite!.Texture;
        sprites.UnloadImageSprite(first);
        Assert.Equal((true, false), (first.Sprite == null, moon.IsUnloaded));
        sprites.UnloadImageSprite(second);
        sprites.UnloadImageSprite(second);
        Assert.True(moon.IsUnloaded);
    }

    [Fact]
    public void A_picture_is_in_memory_as_long_as_an_image_on_the_screen_has_it()
    {
        Image first = NewImage(), second = NewImage();
        first.Load("UI/star");
        second.Load("UI/star");
        var picture = PictureOf(first);
        first.Object.Active = false;
        GC.Collect();
        Assert.Equal((false, true), (Shows(first, "star"), Shows(second, "star")));
        first.Object.Active = true;
        Assert.True(Shows(first, "star"));

        first.Object.Active = false;
        second.Load("UI/moon");
        GC.Collect();
        Assert.False(picture.IsAlive);
        first.Object.Active = true;
        Assert.Equal((true, true), (Shows(first, "star"), Shows(second, "moon")));

        // Apart, so that no reference stays on this method's stack.
        static WeakReference PictureOf(Image image) => new(image.Sprite!.Texture);
        static bool Shows(Image image, string name) => image.Sprite is { Texture.IsUnloaded: false } sprite && sprite.Name == name;
    }

    [Fact]
    public void What_was_freed_behind_its_users_comes_anew_with_the_second_try()
    {
        var atlases = AtlasManager.Instance;
        var lost = atlases.LoadAtlasAtPath("GUI/Panel")!;
        lost.DestroyAtlas();
        Assert.Null(atlases.LoadAtlasAtPath("GUI/Panel"));
        var found = atlases.LoadAtlasAtPath("GUI/Panel")!;
        var image = NewImage();
        found.AssignSprite(image, "sun");
        Assert.NotNull(image.Sprite);
        atlases.RemoveAtlas("GUI/Panel"); // its only user
        Assert.Null(image.Sprite);
    }

    [Fact]
    public void Surfaces_are_lent_until_the_last_user_gives_them_back()
    {
        const string Path = "UI/star";
        var manager = new SceneObject("Manager").Add<PlayerTextureManager>();
        var cloth = manager.LoadMaterialAtPath(Path)!;
        Assert.Same(cloth, manager.LoadMaterialAtPath(Path));
        manager.RemoveMaterial(Path);
        Assert.True(content.World.Assets.Holds(cloth));
        manager.RemoveMaterial(Path);
        Assert.False(content.World.Assets.Holds(cloth));

        content.World.Assets.Unload(manager.LoadMaterialAtPath(Path));
        Assert.Null(manager.LoadMaterialAtPath(Path));
        Assert.NotNull(manager.LoadMaterialAtPath(Path));

        var picture = manager.LoadTextureAtPath(Path)!;
        manager.RemoveTexture(Path);
        Assert.True(picture.IsUnloaded);
    }

    [Fact]
    public void Surfaces_give_their_pictures_back_together()
    {
        var table = new TextureReferencesByName("UI");
        var surfaces = Array.ConvertAll(new[] { "star", "star", "moon" }, name =>
        {
            var surface = new SceneObject("Surface").Add<MeshRenderer>(part => part.Material = new());
            table.AssignTexture(surface, name);
            return surface;
        });
        var star = surfaces[0].Material.Texture!;
        table.RemoveTexture(surfaces[0]);
        Assert.Equal((null, star, false), (surfaces[0].Material.Texture, surfaces[1].Material.Texture, star.IsUnloaded));
        surfaces[2].Object.DestroyNow();
        table.DestroyAtlas();
        Assert.Equal((null, true, null), (surfaces[1].Material.Texture, star.IsUnloaded, table.GetTexture("star")));
    }
}

/*
 * Checks what a world's asset store gives for the files of a temporary content folder: which
 * candidate wins, what missing or damaged files lead to, and when loaded things go and come back.
 * A test writes its files first, then opens a world on the folder and loads by path without
 * extension. It looks at the result and often at content.Warnings, where the world's log entries
 * gather. Several loads are repeated, because a failure should be reported once and a success
 * should give the same object again.
 */
using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tests.Assets;

public sealed class AssetStoreTests : IDisposable
{
    readonly ContentFolder content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void Written_files_come_before_built_ones()
    {
        // The widths tell the files apart: 3 must win over the 5 below "built", while the button
        // exists only there and is still found as "ui/button".
        content.WritePicture("ui/panel.png", width: 3);
        content.WritePicture("built/ui/panel.png", width: 5);
        content.WritePicture("built/ui/button.png", width: 7, height: 2);
        using var world = content.Open();

        Assert.Equal(3, world.Assets.Load<Texture>("ui/panel")!.Width);
        Assert.Equal((7, 2), (world.Assets.Load<Texture>("ui/button")!.Width, world.Assets.Load<Texture>("ui/button")!.Height));
        // Both folders are merged and sorted by name, with the panel listed once, so index 1 is
        // the panel that a single load returns.
        Assert.Equal(["button", "panel"], world.Assets.LoadAll<Sprite>("ui").Select(sprite => sprite.Name));
        Assert.Same(world.Assets.Load<Sprite>("ui/panel"), world.Assets.LoadAll<Sprite>("ui")[1]);
    }

    [Fact]
    public void A_missing_thing_is_null_and_one_warning()
    {
        using var world = content.Open();
        // The second round must add no warning: two missing paths give two entries, not four.
        for (int i = 0; i < 2; i++)
        {
            Assert.Null(world.Assets.Load<Sprite>("ui/gone"));
            Assert.Null(world.Assets.Model("models/gone"));
        }
        Assert.Equal(2, content.Warnings.Count);
    }

    /// <summary>
    /// Pairs of a file name and its text, where the extension decides which type the test loads.
    /// The JSON cases cover text that breaks off as well as well-formed text that does not fit
    /// Plan: a number or null in place of an array, and null inside one.
    /// </summary>
    public static TheoryData<string, string> DamagedFiles => new()
    {
        { "a.png", "" }, { "a.png", "no picture" }, { "a.wav", "RIFF____WAVEdata" }, { "a.wav", "" }, { "a.ogg", "OggS and no more" },
        { "a.glb", "" }, { "a.glb", "glTF" }, { "a.json", "{ \"Places\": 3 }" }, { "a.json", "{ \"Pl" }, { "a.json", "" },
        { "a.json", "{ \"Names\": null }" }, { "a.json", "{ \"Names\": [\"one\", null] }" },
    };

    [Theory]
    [MemberData(nameof(DamagedFiles))]
    public void A_damaged_file_is_null_and_one_warning(string file, string text)
    {
        content.Write(file, text);
        using var world = content.Open();
        for (int i = 0; i < 2; i++)
        {
            object? loaded = Path.GetExtension(file) switch
            {
                ".png" => world.Assets.Load<Sprite>("a"),
                ".glb" => world.Assets.Model("a"),
                ".json" => world.Assets.Load<Plan>("a"),
                _ => world.Assets.Load<AudioClip>("a"),
            };
            Assert.Null(loaded);
        }
        Assert.Single(content.Warnings);
    }

    [Fact]
    public void A_picture_cut_short_has_its_size_but_no_pixels()
    {
        // Cutting the end leaves the header, where the size stands, so the texture still loads.
        // The damage shows when the pixels are asked for, and asking twice must not warn twice.
        byte[] whole = File.ReadAllBytes(content.WritePicture("whole.png", 64, 64));
        content.Write("cut.png", whole[..^30]);
        using var world = content.Open();
        var picture = world.Assets.Load<Texture>("cut")!;
        Assert.Equal(64, picture.Width);
        Assert.Null(picture.Pixels());
        Assert.Null(picture.Pixels());
        Assert.Single(content.Warnings);
    }

    [Theory]
    [InlineData(8)]
    [InlineData(40)]
    [InlineData(400)]
    public void A_model_cut_short_is_damaged(int missing)
    {
        content.Write("figure.glb", SampleModel.ToBytes()[..^missing]);
        using var world = content.Open();
        Assert.Null(world.Assets.Model("figure"));
        Assert.Single(content.Warnings);
    }

    [Fact]
    public void A_model_whose_part_lies_in_itself_is_damaged()
    {
        // Node 0 has node 1 as its child and node 1 has node 0, so following the children without
        // a check would not end.
        byte[] text = [.. """{"asset": {"version": "2.0"}, "scene": 0, "scenes": [{"nodes": [0]}], "nodes": [{"children": [1]}, {"children": [0]}]}"""u8];
        // The length of a GLB chunk must be a multiple of 4, and a JSON chunk is padded with
        // spaces. Resize rounds up, for example from 117 to 120, and fills with zero bytes; the
        // text has none of its own, so Replace changes just the padding.
        Array.Resize(ref text, (text.Length + 3) / 4 * 4);
        text.AsSpan().Replace((byte)0, (byte)' ');
        // The 20 bytes added to the total are the file header of 12 (mark, version, total length)
        // and the chunk header of 8 (length, type).
        content.Write("figure.glb",
            [.. "glTF"u8, .. BitConverter.GetBytes(2), .. BitConverter.GetBytes(text.Length + 20), .. BitConverter.GetBytes(text.Length),
                .. "JSON"u8, .. text]);
        using var world = content.Open();
        Assert.Null(world.Assets.Model("figure"));
        Assert.Empty(world.Assets.LoadAll<Clip>("figure"));
        Assert.Contains("in itself", content.Warnings[0]);
    }

    [Fact]
    public void Records_are_read_by_exact_names_and_keep_their_defaults()
    {
        // "price" differs from Price in its first letter, so the 9 is passed over and the default
        // of 7 stays. "Unknown" has no field and does no harm.
        content.Write("data/plan.json", """{ "Places": [[1, 2, 3]], "Tint": [1, 0, 0], "Mood": "Night", "price": 9, "Unknown": {} }""");
        using var world = content.Open();
        var plan = world.Assets.Load<Plan>("data/plan")!;
        Assert.Equal((new Vector3(1, 2, 3), new Colour(1, 0, 0), Mood.Night, 7), (plan.Places[0], plan.Tint, plan.Mood, plan.Price));
        Assert.Same(plan, world.Assets.Load<Plan>("data/plan"));
        // The store counts the array inside the record as its own too, not just the record.
        Assert.True(world.Assets.Owns(plan) && world.Assets.Owns(plan.Places));
    }

    [Fact]
    public void Sprites_of_an_atlas_stand_in_rows_in_the_order_of_the_list()
    {
        // In a picture 25 wide, two sprites of width 10 fit in a row and 5 pixels are left over.
        // "7" and "axe" therefore fill the first row, and "up", the third, starts the second row
        // at (0, 20).
        content.Write("data/sprites.json", """
            { "atlases": [{
                "path": "GUI/Icons", "size": [10, 20],
                "sprites": { "7": "seven", "axe": "an axe", "up": "an arrow" }, "borders": { "up": [1, 2, 3, 4] }
            }] }
            """);
        content.WritePicture("GUI/Icons.png", 25, 40);
        using var world = content.Open();
        var up = world.Assets.Load<Sprite>("GUI/Icons/up")!;
        Assert.Equal((new Rect(0, 20, 10, 20), new Vector4(1, 2, 3, 4)), (up.Area, up.Border));
        Assert.Equal(new Rect(10, 0, 10, 20), world.Assets.Load<Sprite>("GUI/Icons/axe")!.Area);
        Assert.Equal(["7", "axe", "up"], world.Assets.LoadAll<Sprite>("GUI/Icons").Select(sprite => sprite.Name));
        Assert.All(world.Assets.LoadAll<Sprite>("GUI/Icons"), sprite => Assert.Same(up.Texture, sprite.Texture));
    }

    [Fact]
    public void A_damaged_list_of_sprites_costs_one_warning_and_no_picture()
    {
        content.Write("data/sprites.json", "{ \"atlases\": 3 }");
        content.WritePicture("ui/a.png");
        content.WritePicture("ui/b.png");
        using var world = content.Open();
        // Without a usable list the pictures still load as sprites of their own, and the list is
        // complained about once, not once for each picture.
        Assert.Equal(2, world.Assets.LoadAll<Sprite>("ui").Length);
        Assert.Single(content.Warnings);
    }

    [Fact]
    public void An_unloaded_picture_comes_back_with_the_next_load_of_what_shows_it()
    {
        content.WritePicture("ui/a.png");
        // The template has no component that refers to the picture; the load inside its maker is
        // what ties the two together.
        using var world = content.Open(w => w.Assets.Register("Panel", () =>
        {
            w.Assets.Load<Sprite>("ui/a");
            return new SceneObject("panel");
        }));
        world.Assets.Load<SceneObject>("Panel");
        var picture = world.Assets.Load<Texture>("ui/a")!;
        Action[] loads =
        [
            () => world.Assets.Load<Texture>("ui/a"), () => world.Assets.Load<Sprite>("ui/a"),
            () => world.Assets.Load<Material>("ui/a"), () => world.Assets.Load<SceneObject>("Panel"),
        ];
        // The first call makes sure that the thing is loaded, so the second one, after Unload,
        // finds it already known and must still bring the pixels back. They have to return to the
        // same Texture object, since picture is not fetched again.
        foreach (var load in loads)
        {
            load();
            world.Assets.Unload(picture);
            Assert.Null(picture.Pixels());
            load();
            Assert.NotNull(picture.Pixels());
        }
    }

    [Fact]
    public void Unused_things_go_and_used_ones_stay_the_same()
    {
        content.WritePicture("used.png");
        content.WritePicture("unused.png");
        using var world = content.Open();
        var used = world.Assets.Load<Texture>("used");
        // Loaded in a method of its own so that no variable here keeps the texture alive. The weak
        // reference then shows whether the store has let go of it, while "used" is still held by
        // its variable.
        var unused = LoadAndForget(world);
        world.Assets.UnloadUnused();
        GC.Collect();
        Assert.False(unused.IsAlive);
        Assert.Same(used, world.Assets.Load<Texture>("used"));

        static WeakReference LoadAndForget(World world) => new(world.Assets.Load<Texture>("unused"));
    }

    [Fact]
    public void What_has_no_file_is_made_by_the_longest_fitting_prefix()
    {
        content.WritePicture("skins/real.png", width: 9);
        using var world = content.Open();
        // For "skins/red/x" the longer prefix returns null, so the shorter one is asked next. Both
        // get the full path, and a real file such as skins/real.png comes before either.
        world.Assets.Provide("skins/red/", path => path.EndsWith('x') ? null : new Texture("red " + path, 1, 1, new byte[4]));
        world.Assets.Provide("skins/", path => new Texture("any " + path, 1, 1, new byte[4]));
        Assert.Equal("red skins/red/1", world.Assets.Load<Texture>("skins/red/1")!.Name);
        Assert.Equal("any skins/red/x", world.Assets.Load<Texture>("skins/red/x")!.Name);
        Assert.Equal(9, world.Assets.Load<Texture>("skins/real")!.Width);
    }

    [Fact]
    public void Background_loads_are_done_by_the_next_frame()
    {
        content.Write("figure.glb", SampleModel.ToBytes());
        using var world = content.Open();
        var load = world.Assets.LoadInBackground<SceneObject>("figure");
        var missing = world.Assets.LoadInBackground<Texture>("gone");
        Assert.False(load.Done);
        // A step of no length still counts as a frame and finishes both loads; the missing one is
        // done as well, with null as its result.
        world.Step(0);
        Assert.True(load.Done && missing.Done);
        Assert.Same(world.Assets.Model("figure"), load.Result);
        Assert.Null(missing.Result);
    }

    enum Mood { Day, Night }

    /// <summary>
    /// The defaults differ from what the JSON in the tests holds, so a value shows whether it was
    /// read or kept.
    /// </summary>
    sealed class Plan
    {
        public Vector3[] Places = [];
        public string[] Names = [];
        public Colour Tint = Colour.White;
        public Mood Mood = Mood.Day;
        public int Price = 7;
    }
}

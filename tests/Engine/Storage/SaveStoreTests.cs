using System.Text;
using Ferrowind.Engine.Storage;

namespace Ferrowind.Tests;

public sealed class SaveStoreTests : IDisposable
{
    const string Password = "a word from the settings";

    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    enum Colour { Red = 4, Blue = 9 }
    sealed class Item { public int Id; public string? Name; public List<byte> Skins = []; public Item? Inner; }
    readonly record struct Claim(Colour Colour, float Value);

    sealed class ItemFormat : RecordFormat<Item>
    {
        public override void Write(RecordWriter to, Item record)
        {
            to.Write(record.Id);
            to.Write(record.Name);
            to.Write(record.Skins);
            to.Write(record.Inner);
        }

        public override Item Read(RecordReader from) =>
            new() { Id = from.Read<int>(), Name = from.Read<string?>(), Skins = from.Read<List<byte>>(), Inner = from.Read<Item?>() };
    }

    /// Of a later version of the game, which also keeps a colour.
    sealed class LaterFormat : RecordFormat<Item>
    {
        readonly ItemFormat known = new();

        public override int Version => 2;

        public override void Write(RecordWriter to, Item record)
        {
            known.Write(to, record);
            to.Write($"colour of {record.Id}");
        }

        public override Item Read(RecordReader from)
        {
            var item = known.Read(from);
            Assert.Equal(2, from.Version);
            item.Name = from.Read<string>();
            return item;
        }
    }

    sealed class ClaimFormat : RecordFormat<Claim>
    {
        public override void Write(RecordWriter to, Claim record)
        {
            to.Write(record.Colour);
            to.Write(record.Value);
        }

        public override Claim Read(RecordReader from) => new(from.Read<Colour>(), from.Read<float>());
    }

    World Open() => World.Create(new()
    {
        DataFolder = folder.Path,
        Setup = world =>
        {
            world.Saves.Register(new ItemFormat());
            world.Saves.Register(new ClaimFormat());
        },
    });

    [Theory]
    [InlineData(null)]
    [InlineData(Password)]
    public void Every_kind_of_value_comes_back(string? password)
    {
        var date = new DateTime(2031, 2, 3, 4, 5, 6, DateTimeKind.Utc);
        using (var world = Open())
        {
            void Save<T>(string key, T value) => world.Saves.Save(key, value, SavePlace.File, password);
            Save("bool", true);
            Save("int", -5);
            Save("float", 1.5f);
            Save("text", "Zoë");
            Save("date", date);
            Save("place", new Vector3(1, 2, 3));
            Save("colour", Colour.Blue);
            Save("claims", new List<Claim> { new(Colour.Red, 1), new(Colour.Blue, 2) });
            Save("map", new Dictionary<int, string> { [9] = "nine", [2] = "two" });
            Save("item", new Item { Id = 3, Skins = [1, 200], Inner = new() { Name = "inner" } });
        }
        using (var world = Open())
        {
            T? Load<T>(string key) => world.Saves.Load<T>(key, SavePlace.File, password);
            Assert.Equal((true, -5, 1.5f, "Zoë"), (Load<bool>("bool"), Load<int>("int"), Load<float>("float"), Load<string>("text")));
            Assert.Equal((date, new Vector3(1, 2, 3), Colour.Blue), (Load<DateTime>("date"), Load<Vector3>("place"), Load<Colour>("colour")));
            Assert.Equal([new(Colour.Red, 1), new(Colour.Blue, 2)], Load<List<Claim>>("claims")!);
            Assert.Equal([new(9, "nine"), new(2, "two")], Load<Dictionary<int, string>>("map")!);
            var item = Load<Item>("item")!;
            Assert.Equal((3, null, 200, "inner"), (item.Id, item.Name, item.Skins[1], item.Inner!.Name));
        }
    }

    [Fact]
    public void What_cannot_be_read_is_the_default_and_stays()
    {
        using var world = Open();
        var saves = world.Saves;
        saves.Save("gold", 12, SavePlace.Preferences, Password);
        Assert.Equal(0, saves.Load<int>("gold", SavePlace.File, Password));
        Assert.Equal(0, saves.Load<int>("gold", SavePlace.Preferences, "another"));
        Assert.Equal(0, saves.Load<int>("gold", SavePlace.Preferences));
        Assert.Equal(0, saves.Load<float>("gold", SavePlace.Preferences, Password));
        Assert.Null(saves.Load<Item>("gold", SavePlace.Preferences, Password));
        Assert.Null(saves.Load<List<int>>("gold", SavePlace.Preferences, Password));
        Assert.False(saves.Exists("gold", SavePlace.File) || world.Preferences.Has("gold"));
        Assert.Equal(12, saves.Load<int>("gold", SavePlace.Preferences, Password));
        saves.Delete("gold", SavePlace.Preferences);
        Assert.False(saves.Exists("gold", SavePlace.Preferences));
    }

    [Fact]
    public void An_earlier_version_of_the_game_keeps_what_it_does_not_know()
    {
        void Visit(Action<SaveStore> act, bool isLater)
        {
            using var world = Open();
            if (isLater) world.Saves.Register(new LaterFormat());
            act(world.Saves);
        }
        Visit(saves => saves.Save("item", new Item { Id = 3, Skins = [5], Inner = new() { Id = 4 } }, SavePlace.File, Password), isLater: true);
        Visit(saves =>
        {
            var item = saves.Load<Item>("item", SavePlace.File, Password)!;
            Assert.Equal((3, 5, 4), (item.Id, item.Skins[0], item.Inner!.Id));
            item.Id = 7;
            saves.Save("item", item, SavePlace.File, Password);
        }, isLater: false);
        Visit(saves =>
        {
            var item = saves.Load<Item>("item", SavePlace.File, Password)!;
            Assert.Equal((7, "colour of 3", "colour of 4"), (item.Id, item.Name, item.Inner!.Name));
        }, isLater: true);
    }

    [Fact]
    public void A_damaged_record_is_never_half_read()
    {
        using var world = Open();
        var formats = new Dictionary<Type, IRecordFormat> { [typeof(Item)] = new ItemFormat() };
        var bytes = new MemoryStream();
        new RecordWriter(new(bytes), formats).Write(new Item { Id = 3, Name = "n", Skins = [1, 2], Inner = new() });
        for (int length = 0; length < bytes.Length; length++)
            Assert.ThrowsAny<IOException>(() => new RecordReader(new(new MemoryStream(bytes.ToArray(), 0, length)), formats).Read<Item>());
    }

    [Fact]
    public void An_encrypted_value_hides_its_content_and_belongs_to_its_key()
    {
        byte[] gold = Encoding.UTF8.GetBytes("gold 12"), closed = Seal.Close(gold, "file gold", Password);
        Assert.Equal(gold, Seal.Open(closed, "file gold", Password));
        Assert.NotEqual(closed, Seal.Close(gold, "file gold", Password));
        Assert.Equal(-1, closed.AsSpan().IndexOf(gold));
        Assert.ThrowsAny<Exception>(() => Seal.Open(closed, "file gems", Password));
        for (int i = 16; i < closed.Length; i++)
        {
            var changed = closed.ToArray();
            changed[i] ^= 1;
            Assert.ThrowsAny<Exception>(() => Seal.Open(changed, "file gold", Password));
            Assert.ThrowsAny<Exception>(() => Seal.Open(closed[..i], "file gold", Password));
        }
    }

    [Fact]
    public void Saves_made_together_reach_the_disk_together()
    {
        using var world = Open();
        var file = folder.File("player.data");
        using (world.Saves.Together())
        {
            world.Saves.Save("gold", 1, SavePlace.File);
            world.Saves.Save("gems", 2, SavePlace.Preferences);
            Assert.False(File.Exists(file));
        }
        string text = File.ReadAllText(file);
        Assert.True(text.Contains("gold") && text.Contains("gems"));
    }
}

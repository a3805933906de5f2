using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using Ferrowind.Engine.Assets.Readers;
using Ferrowind.Engine.Network;
using Ferrowind.Engine.Services;

namespace Ferrowind.Tests.Content;

/// Whoever tunes a value may trust that it has an effect.
public sealed class DataRules
{
    /// The records that the game makes of each file.
    static readonly Dictionary<string, Type[]> records = new()
    {
        ["animations"] = [typeof(BodyAnimations)],
        ["botnames"] = [typeof(BotNames)],
        ["characters"] = [typeof(PlayerCombinationsHolder), typeof(BodyItems), Within(typeof(BodyParts), "Characters")],
        ["countries"] = [typeof(CountryDataHolder)],
        ["crates"] = [typeof(ContentPrices), typeof(CrateDataHolder)],
        ["gifts"] = [typeof(GiftHolder)],
        ["input"] = [typeof(KeyHolder)],
        ["layers"] = [typeof(LayerHolder)],
        ["levels"] = [typeof(LevelDataHolder)],
        ["maps"] = [typeof(MapHolder)],
        ["missions"] = [typeof(MissionsDataHolder)],
        ["news"] = [typeof(NewsHolder), Within(typeof(GameLinks), "NewsFile")],
        ["places"] = [typeof(Dictionary<string, StartPlaces>)],
        ["rooms"] = [typeof(RoomRegions)],
        ["shop"] = [typeof(ShopOffers)],
        ["sounds"] = [typeof(SoundHolder)],
        ["sprites"] = [typeof(SpriteList)],
        ["texts.en"] = [typeof(TextFile)],
        ["weapons"] = [typeof(WeaponPlans), typeof(WeaponUpgradeDataHolder)],
    };

    const string Notes = "../built/notes/", Rules = "../../tests/Game/Content", Step = " > ";

    /// Fields for people: what a row is and does.
    static readonly string[] descriptions =
        ["also", "calls", "does", "holds", "index", "look", "marks", "mood", "outcome", "play", "recipe", "rule", "shows", "unit"];

    [Fact]
    public void Somebody_reads_each_value()
    {
        // Whoever changes what a rule compares is told by it.
        string rules = string.Concat(Directory.GetFiles(Path.Combine(Row.Folder, Rules), "*Rules.cs").Select(File.ReadAllText));
        var unread = Directory.GetFiles(Row.Folder, "*.json").Select(Path.GetFileNameWithoutExtension)
            .SelectMany(file => Unread(Row.File(file!), records.GetValueOrDefault(file!, []), file!)).Distinct().Except(ReadByArt())
            .Where(value => !rules.Contains($"\"{value.Split(Step)[^1]}\"")).ToArray();
        Assert.True(unread.Length == 0, $"Nobody reads these values. Use them or delete them:\n{string.Join('\n', unread)}");
    }

    static IEnumerable<string> Unread(Row value, Type[] readers, string path)
    {
        if (readers.Length == 0) return [path];
        if (readers.Contains(typeof(JsonElement))) return [];
        if (value.List.Length > 0) return value.List.SelectMany(row => Unread(row, [.. readers.Select(ElementOf)], path));
        return value.Fields.Where(field => !descriptions.Contains(field.Name))
            .SelectMany(field => Unread(field.Value, [.. readers.SelectMany(record => TypesOf(field.Name, record))], $"{path}{Step}{field.Name}"));
    }

    /// A vector's numbers are read with it.
    static Type ElementOf(Type list) => list.GetElementType() ?? list.GetGenericArguments().FirstOrDefault() ?? typeof(JsonElement);

    static IEnumerable<Type> TypesOf(string name, Type record)
    {
        if (record.GetGenericArguments() is [_, var value]) return [value];
        return record.GetFields().Where(field => !field.IsStatic && NameOf(field) == name).Select(field => field.FieldType)
            .Concat(record.GetProperties().Where(property => property.SetMethod != null && NameOf(property) == name).Select(property => property.PropertyType));
    }

    static string NameOf(MemberInfo member) => member.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? member.Name;

    static Type Within(Type owner, string name) => owner.GetNestedType(name, BindingFlags.NonPublic)!;

    /// Each task of content/sources notes what it has asked for: "weapons.json > weapons > weaponId=12 > kind clips".
    static IEnumerable<string> ReadByArt() => Directory.GetFiles(Path.Combine(Row.Folder, Notes)).Select(Path.GetFileNameWithoutExtension)
        .SelectMany(task => Row.File(Notes + task)["data"].Names).Distinct().SelectMany(asked =>
        {
            string[] steps = [.. asked.Replace(".json", "").Split(Step).Where(step => !step.Contains('='))];
            return steps.SelectMany((step, i) => step.Split(' ').Select(field => string.Join(Step, [.. steps[..i], field])));
        });
}

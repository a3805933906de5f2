namespace Ferrowind.Tests.Content;

public sealed class AnimationRules
{
    /// States that the code asks for by name.
    static readonly Dictionary<string, string[]> states = new()
    {
        ["default"] = ["trooperAim", "trooperFire", "trooperReload"], ["dualPistols"] = ["trooperAim", "trooperFire", "trooperFire2", "trooperReload"],
        ["shield"] = ["trooperAim"],
        ["revolver"] = ["trooperAim", "trooperFire", "trooperReload"], ["shotgun"] = ["trooperAim"], ["bow"] = ["trooperAim", "trooperFire", "trooperReload"],
        ["knife"] = ["KnifeSwitchA", "KnifeSwitchB"], ["bat"] = ["trooperFire", "trooperFire2"],
    };

    [Fact]
    public void Every_state_has_its_movement_and_leads_somewhere()
    {
        using var found = new Findings();
        var data = Row.File("animations");
        var parameters = data["parameters"]["body"].List.Select(p => p["name"].Text).ToHashSet();
        var motions = data["motions"].List.Select(m => m["motion"].Text).ToHashSet();
        var clips = data["ChestLayer"]["default"]["chest"].List.Select(s => s["clip"].Text).ToHashSet();

        found.Same("body controllers", data["ChestLayer"].Names, states.Keys);
        found.Unique("motion", data["motions"].List.Select(m => m["motion"].Text));
        found.Expect(data["body"].Fields.All(f => !f.Value.IsNumber || f.Value.Number > 0),
            "thresholds and steps of bodies must be above 0, else the legs stand still");
        foreach (var (name, controller) in data["ChestLayer"].Fields)
        {
            var rows = controller["chest"].List;
            var mine = rows.Select(s => s["state"].Text).ToHashSet();
            found.Expect(states.GetValueOrDefault(name, []).All(mine.Contains) && rows.Count(s => !s["default"].IsNone) == 1
                && rows.Any(s => s["on"].Text == "GT"), $"controller {name}: states");
            foreach (var s in rows)
            {
                var words = new[] { s["on"].Text.Split(' ')[0], s["speed"].Text }.Where(w => w != "");
                found.Expect(words.All(parameters.Contains) && motions.Contains(s["motion"].Text),
                    $"controller {name}, {s["state"].Text}: unknown parameter or motion");
                found.Expect(s["then"].IsNone || mine.Contains(s["then"].Text.Split(' ')[0]), $"controller {name}, {s["state"].Text}: leads nowhere");
            }
        }
        foreach (var s in data["LegsLayer"].List)
            found.Expect((s["points"].IsNone ? [s] : s["points"].List).All(p => motions.Contains(p["clip"].Text)), $"legs, {s["state"].Text}: unknown motion");
        found.Expect(data["clipSets"]["replaces"].Names.All(clips.Contains), "a clip to replace is in no state");
        foreach (var (name, folder) in data["clipSets"]["folders"].Fields)
            found.Expect(data["clipSets"]["replaces"].Fields.All(f => folder.Names.Contains(f.Value.Text))
                && folder.Fields.All(f => motions.Contains(f.Value.Text)), $"clip set {name}");
        found.Expect(data["firstPersonKinds"].Fields.All(k => data["ChestLayer"].Names.Contains(k.Value["controller"].Text)), "unknown controller");

        var own = data["firstPersonKinds"].Fields.SelectMany(k => k.Value["clips"].Fields)
            .SelectMany(c => c.Value["clip"].IsText ? [c.Value["clip"].Text] : c.Value["clip"].Texts);
        found.Expect(!own.Intersect(data["weaponRoot"]["states"].List.Select(s => s["motion"].Text)).Any(), "a weapon's own clips that sway it as well");
    }
}

namespace Ferrowind;

/// Builds the state machines of bodies from their table: one for each way of holding a weapon.
public static class BodyControllers
{
    const string Folder = "controllers/body/", Usual = "default", UsualClips = "rifle", Clips = "models/soldiers/clips", TableName = "data/animations";

    public const string RiflePath = Folder + Usual;

    const float LongestBlend = 0.15f, BlendShare = 0.2f;

    /// A player's root has this scale, so that its children count in other units than the world.
    public const float PlayerScale = 1.8f, Metre = 2 / PlayerScale;

    /// Makes them available as "controllers/body/default", "controllers/body/shotgun" and so on.
    public static void Provide(AssetStore assets) => assets.Provide<AnimatorController>(Folder, path => Build(assets, path[Folder.Length..]));

    /// How a body moves that holds a weapon in this way, with the clips for this kind of weapon.
    public static string PathOf(string hold, string? clips) => Folder + (hold == Usual && clips is not (null or UsualClips) ? $"{hold}/{clips}" : hold);

    /// The seconds of the move that a trigger begins, as it is recorded.
    public static float LengthOf(string trigger, string? hold, AssetStore assets) =>
        hold != null && assets.Load<BodyAnimations>(TableName)?.ChestLayer.GetValueOrDefault(hold)?.chest.Find(row => row.on == trigger) is { } row
            ? row.length : 0;

    static AnimatorController? Build(AssetStore assets, string name)
    {
        if (name.Split('/') is [var hold, var clips]) return Replace(assets, hold, clips);

        // Clips keep the units in which their file was read first.
        assets.Model(Clips, Metre);
        if (assets.Load<BodyAnimations>(TableName) is not { } table || !table.ChestLayer.TryGetValue(name, out var chest)) return null;

        var controller = new AnimatorController();
        foreach (var p in table.parameters.body)
            controller.AddParameter(p.name, p.type, table.parameters.defaults.TryGetValue(p.name, out var start) ? Number(start) : 0);
        AddStates(assets, table, controller.AddLayer("LegsLayer"), table.LegsLayer);
        AddStates(assets, table, controller.AddLayer("ChestLayer", "spine"), chest.chest);
        return controller;
    }

    static OverrideController? Replace(AssetStore assets, string hold, string clips)
    {
        if (assets.Load<AnimatorController>(Folder + hold) is not { } basis || assets.Load<BodyAnimations>(TableName) is not { } table) return null;
        var controller = new OverrideController(basis);
        foreach (var row in table.ChestLayer[hold].chest)
            if (table.clipSets.replaces.TryGetValue(row.clip, out string? move)) controller[row.clip] = Clip(assets, row, table.clipSets.folders[clips][move]);
        return controller;
    }

    static float Number(System.Text.Json.JsonElement value) =>
        value.ValueKind == System.Text.Json.JsonValueKind.Number ? value.GetSingle() : value.ValueKind == System.Text.Json.JsonValueKind.True ? 1 : 0;

    static void AddStates(AssetStore assets, BodyAnimations table, AnimatorLayer layer, List<BodyAnimations.StateRow> rows)
    {
        foreach (var row in rows)
        {
            var state = row.points.Count == 0 ? layer.AddState(row.state, Clip(assets, row)) : layer.AddState(row.state)
                .Blend(row.blend[0], row.blend[1], [.. row.points.Select(p => (p.at, Looping(assets, p.clip)))]);
            state.Strides = row.points.Count > 0;
            if (row.speed != "") state.SpeedParameter = row.speed;
            if (row.@default) layer.First = state;
            if (row.behaviour == "LandStateBehaviour") state.OnExit += animator => animator.SetBool("jump", false);
        }
        foreach (var row in rows) Connect(table, layer, row);
    }

    static void Connect(BodyAnimations table, AnimatorLayer layer, BodyAnimations.StateRow row)
    {
        var state = layer[row.state]!;
        // What is over soon must begin soon.
        float blend = row.length > 0 ? Math.Min(LongestBlend, row.length * BlendShare) : LongestBlend;
        if (row.then.Split(' ') is [not "", ..] then)
        {
            var next = state.To(layer[then[0]]!).Over(blend);
            if (then is [_, "on", var trigger]) next.When(trigger);
            else next.AtEnd();
        }
        switch (row.on.Split(' '))
        {
            case [""]: break;
            case [var trigger, "in", var from]: layer[from]!.To(state).When(trigger).Over(blend); break;
            case [var flag, "off"]: layer.AnyTo(state).Unless(flag).Over(blend); break;
            case [var parameter, ..]:
                layer.AnyTo(state).When(parameter).Over(blend);
                if (row.then == "" && table.parameters.body.Find(p => p.name == parameter)?.type == ParameterKind.Bool)
                    state.To(layer.First!).Unless(parameter).Over(blend);
                break;
        }
    }

    static Clip? Clip(AssetStore assets, BodyAnimations.StateRow row, string? motionInstead = null)
    {
        if (assets.Load<Clip>($"{Clips}/{motionInstead ?? row.motion}") is not { } motion) return null;
        var clip = motion.As(row.clip, row.length);
        clip.Loops = row.loop;
        return clip;
    }

    static Clip Looping(AssetStore assets, string motion)
    {
        var clip = assets.Load<Clip>($"{Clips}/{motion}") ?? new Clip(motion, 1);
        clip.Loops = true;
        return clip;
    }
}

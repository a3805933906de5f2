using System.Text.Json;

namespace Ferrowind;

/// How bodies move: the table "data/animations".
public sealed class BodyAnimations
{
    public ParameterTable parameters = new();
    public List<StateRow> LegsLayer = [];
    public Dictionary<string, ChestRow> ChestLayer = [];
    public ClipSetTable clipSets = new();

    public sealed class ParameterTable
    {
        public List<ParameterRow> body = [];
        public Dictionary<string, JsonElement> defaults = [];
    }

    public sealed record ParameterRow(string name, ParameterKind type);

    /// The states of arms and chest for one way of holding a weapon.
    public sealed class ChestRow
    {
        public List<StateRow> chest = [];
    }

    /// The clips that take the place of others while a certain kind of weapon is in hand.
    public sealed class ClipSetTable
    {
        public Dictionary<string, string> replaces = [];
        public Dictionary<string, Dictionary<string, string>> folders = [];
    }

    /// A state with one clip, or with several that two parameters blend. "on" is the parameter that leads into it, from anywhere or
    /// "in" one state only; "then" is the state that follows, at the clip's end or "on" a parameter.
    public sealed class StateRow
    {
        public string state = "", motion = "", on = "", then = "", speed = "", behaviour = "";
        public string clip = "";
        public float length;
        public bool loop, @default;
        public string[] blend = [];
        public List<PointRow> points = [];
    }

    public sealed record PointRow(Vector2 at, string clip);
}

using Raylib_cs;

namespace Ferrowind.Engine.Rendering.Device;

internal sealed unsafe class ShaderProgram
{
    readonly uint id;
    readonly Dictionary<string, int> places = [];

    public ShaderProgram(string name, string vertexSource, string fragmentSource)
    {
        using var vertex = vertexSource.ToUtf8Buffer();
        using var fragment = fragmentSource.ToUtf8Buffer();
        id = Rlgl.LoadShaderCode(vertex.AsPointer(), fragment.AsPointer());
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
            throw new InvalidDataException($"The shader {name} has errors; the graphics driver's words stand above.");
    }

    public void Use() => Rlgl.EnableShader(id);

    /// The library reads matrices column by column.
    public void Set(string name, in Matrix4x4 value) => Rlgl.SetUniformMatrix(PlaceOf(name), Matrix4x4.Transpose(value));
    public void Set(string name, int value) => Rlgl.SetUniform(PlaceOf(name), &value, (int)ShaderUniformDataType.Int, 1);
    public void Set(string name, float value) => Rlgl.SetUniform(PlaceOf(name), &value, (int)ShaderUniformDataType.Float, 1);
    public void Set(string name, Vector2 value) => Rlgl.SetUniform(PlaceOf(name), &value, (int)ShaderUniformDataType.Vec2, 1);
    public void Set(string name, Vector3 value) => Rlgl.SetUniform(PlaceOf(name), &value, (int)ShaderUniformDataType.Vec3, 1);
    public void Set(string name, Vector4 value) => Rlgl.SetUniform(PlaceOf(name), &value, (int)ShaderUniformDataType.Vec4, 1);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values) Rlgl.SetUniform(PlaceOf(name), first, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    public void Set(string name, ReadOnlySpan<Vector3> values)
    {
        fixed (Vector3* first = values) Rlgl.SetUniform(PlaceOf(name), first, (int)ShaderUniformDataType.Vec3, values.Length);
    }

    int PlaceOf(string name)
    {
        if (places.TryGetValue(name, out int place)) return place;
        using var text = name.ToUtf8Buffer();
        return places[name] = Rlgl.GetLocationUniform(id, text.AsPointer());
    }
}

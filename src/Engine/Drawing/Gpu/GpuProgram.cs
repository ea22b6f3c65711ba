using System.Numerics;
using System.Reflection;
using System.Text;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>A shader program, put together from the files in Shaders/ and a few switches.</summary>
internal sealed unsafe class GpuProgram : IDisposable
{
    private readonly uint id;
    private readonly Dictionary<string, int> places = [];

    /// <summary>Compiles one; a missing vertex part means that it covers the whole target.</summary>
    public GpuProgram(string? vertex, string fragment, params ReadOnlySpan<string> switches)
    {
        var head = new StringBuilder("#version 330\n");
        foreach (var one in switches)
            head.Append("#define ").Append(one).Append('\n');
        id = Load(head + Read(vertex ?? "cover.vert"), head + Read(fragment));
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
            throw new GpuException($"{fragment} can't be compiled");
    }

    /// <summary>Makes it the one that draws.</summary>
    public void Use() => Rlgl.EnableShader(id);

    public void Set(string name, float value) => Rlgl.SetUniform(Place(name), &value, (int)ShaderUniformDataType.Float, 1);

    public void Set(string name, int value) => Rlgl.SetUniform(Place(name), &value, (int)ShaderUniformDataType.Int, 1);

    public void Set(string name, Vector2 value) => Rlgl.SetUniform(Place(name), &value, (int)ShaderUniformDataType.Vec2, 1);

    public void Set(string name, Vector3 value) => Rlgl.SetUniform(Place(name), &value, (int)ShaderUniformDataType.Vec3, 1);

    public void Set(string name, Vector4 value) => Rlgl.SetUniform(Place(name), &value, (int)ShaderUniformDataType.Vec4, 1);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        if (values.Length > 0)
            fixed (Vector4* first = values)
                Rlgl.SetUniform(Place(name), first, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    /// <summary>Hands over a matrix as the four rows that the shader multiplies a point with.</summary>
    public void Set(string name, in Matrix4x4 matrix)
    {
        var columns = Matrix4x4.Transpose(matrix);
        Rlgl.SetUniform(Place(name), &columns, (int)ShaderUniformDataType.Vec4, 4);
    }

    /// <summary>Lets it read a texture through one of the slots above those that raylib uses itself.</summary>
    public void SetTexture(string name, int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Set(name, slot);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(id);

    private int Place(string name)
    {
        if (places.TryGetValue(name, out var place))
            return place;
        fixed (byte* text = Encoding.UTF8.GetBytes(name + '\0'))
            return places[name] = Rlgl.GetLocationUniform(id, (sbyte*)text);
    }

    private static uint Load(string vertex, string fragment)
    {
        fixed (byte* first = Encoding.UTF8.GetBytes(vertex + '\0'), second = Encoding.UTF8.GetBytes(fragment + '\0'))
            return Rlgl.LoadShaderCode((sbyte*)first, (sbyte*)second);
    }

    private static string Read(string name)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream("Shaders/" + name)
            ?? throw new InvalidOperationException($"There is no shader {name}");
        var text = new StreamReader(stream).ReadToEnd();
        while (text.IndexOf("#include ", StringComparison.Ordinal) is >= 0 and var at)
        {
            var end = text.IndexOf('\n', at);
            text = text[..at] + Read(text[(at + 9)..end].Trim()) + text[end..];
        }
        return text;
    }
}

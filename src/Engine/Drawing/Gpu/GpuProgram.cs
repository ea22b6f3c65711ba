using System.Numerics;
using System.Reflection;
using System.Text;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>A shader program built from the files in Shaders/ and a list of defines.</summary>
internal sealed unsafe class GpuProgram : IDisposable
{
    /// <summary>More lamps don't fit between a vertex and a fragment shader, beside a surface's own values.</summary>
    private const int MaxFlatLamps = 8;

    private readonly uint id;
    private readonly Dictionary<string, int> locations = [];

    /// <summary>Compiles a program; without a vertex shader it is a full-screen pass.</summary>
    /// <param name="vertex">The vertex shader's file.</param>
    /// <param name="fragment">The fragment shader's file.</param>
    /// <param name="lamps">The most lamps that it adds up.</param>
    /// <param name="hasFlatUniforms">Whether the fragment shader gets its uniforms through <see cref="FlatUniforms"/>.</param>
    /// <param name="defines">What the shaders' conditions ask for.</param>
    public GpuProgram(string? vertex, string fragment, int lamps, bool hasFlatUniforms, params ReadOnlySpan<string> defines)
    {
        MaxLamps = lamps;
        var head = new StringBuilder($"#version 330\n#define LAMPS {lamps}\n");
        foreach (var define in defines)
            head.Append("#define ").Append(define).Append('\n');
        var (first, second) = (head + Read(vertex ?? "fullscreen.vert"), head + Read(fragment));
        if (hasFlatUniforms)
        {
            // The highest level's fog has the matrix of the shadows to hand on, too.
            var fitsLamps = lamps <= MaxFlatLamps || vertex == null && !defines.Contains($"LEVEL {Stage.HighestLevel}");
            (first, second) = FlatUniforms.HandOn(first, second, fitsLamps);
        }
        id = Load(first, second);
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
            throw new GpuException($"{fragment} can't be compiled");
    }

    /// <summary>The most lamps that it adds up.</summary>
    public int MaxLamps { get; }

    /// <summary>Binds the program.</summary>
    public void Use() => Rlgl.EnableShader(id);

    public void Set(string name, float value) => Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Float, 1);

    public void Set(string name, int value) => Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Int, 1);

    public void Set(string name, Vector2 value) => Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Vec2, 1);

    public void Set(string name, Vector3 value) => Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Vec3, 1);

    public void Set(string name, Vector4 value) => Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Vec4, 1);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        if (values.Length > 0)
            fixed (Vector4* first = values)
                Rlgl.SetUniform(Location(name), first, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    /// <summary>Sets a matrix uniform as four row vectors.</summary>
    public void Set(string name, in Matrix4x4 matrix)
    {
        var columns = Matrix4x4.Transpose(matrix);
        Rlgl.SetUniform(Location(name), &columns, (int)ShaderUniformDataType.Vec4, 4);
    }

    /// <summary>Binds a texture to a slot above those that raylib uses.</summary>
    public void SetTexture(string name, int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Set(name, slot);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(id);

    private int Location(string name)
    {
        if (locations.TryGetValue(name, out var location))
            return location;
        fixed (byte* text = Encoding.UTF8.GetBytes(name + '\0'))
            return locations[name] = Rlgl.GetLocationUniform(id, (sbyte*)text);
    }

    private static uint Load(string vertex, string fragment)
    {
        fixed (
            byte* first = Encoding.UTF8.GetBytes(vertex + '\0'),
                second = Encoding.UTF8.GetBytes(fragment + '\0')
        )
            return Rlgl.LoadShaderCode((sbyte*)first, (sbyte*)second);
    }

    private static string Read(string name)
    {
        using var stream =
            Assembly.GetExecutingAssembly().GetManifestResourceStream("Shaders/" + name)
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

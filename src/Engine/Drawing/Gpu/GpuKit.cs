using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>What all passes share on the graphics card: programs, meshes, pictures, and a triangle that covers a whole target.</summary>
internal sealed class GpuKit : IDisposable
{
    private readonly Dictionary<(string Name, int Level), GpuProgram> programs = [];
    private readonly uint nothing;

    public GpuKit()
    {
        Grain = GrainTexture.Load(GrainTexture.Make());
        nothing = Rlgl.LoadVertexArray();
    }

    public GpuMeshes Meshes { get; } = new();

    public GpuPictures Pictures { get; } = new();

    /// <summary>The texture from which surfaces take their dirt and relief.</summary>
    public uint Grain { get; }

    /// <summary>
    /// Makes a program the one that draws; it is compiled on first use. The name is that of its shader file, with the switches that
    /// make it one for rooms, bodies or other things behind dots.
    /// </summary>
    public GpuProgram Use(string name, int level)
    {
        if (!programs.TryGetValue((name, level), out var program))
        {
            var parts = name.Split('.');
            programs[(name, level)] = program = new(parts.Length > 1 ? "world.vert" : name == "quads" ? "quads.vert" : null, parts[0] + ".frag",
                [$"LEVEL {level}", .. parts[1..].Select(static part => part.ToUpperInvariant())]);
        }
        program.Use();
        return program;
    }

    /// <summary>Lets the program in use draw every dot of the target.</summary>
    public void Cover()
    {
        Rlgl.EnableVertexArray(nothing);
        Rlgl.DrawVertexArray(0, 3);
    }

    public void Dispose()
    {
        foreach (var program in programs.Values)
            program.Dispose();
        Meshes.Dispose();
        Pictures.Dispose();
        Rlgl.UnloadTexture(Grain);
        Rlgl.UnloadVertexArray(nothing);
    }
}

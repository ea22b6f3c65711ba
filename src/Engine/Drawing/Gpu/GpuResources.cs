using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>The GPU resources that all passes share: shader programs, meshes, textures and a full-screen triangle.</summary>
internal sealed class GpuResources : IDisposable
{
    private readonly Dictionary<(string Name, int Level), GpuProgram> programs = [];
    private readonly uint emptyVertexArray;

    public GpuResources()
    {
        Grain = GrainTexture.Load(GrainTexture.Make());
        emptyVertexArray = Rlgl.LoadVertexArray();
    }

    public GpuMeshCache Meshes { get; } = new();

    public GpuTextureCache Pictures { get; } = new();

    /// <summary>The detail texture for surface dirt and bumps.</summary>
    public uint Grain { get; }

    /// <summary>
    /// Binds a shader program, compiling it on first use. The name is its shader file's, followed by dot-separated defines such as "room"
    /// or "body".
    /// </summary>
    public GpuProgram Use(string name, int level)
    {
        if (!programs.TryGetValue((name, level), out var program))
        {
            var parts = name.Split('.');
            programs[(name, level)] = program = new(
                parts.Length > 1 ? "world.vert"
                    : name == "quads" ? "quads.vert"
                    : null,
                parts[0] + ".frag",
                [$"LEVEL {level}", .. parts[1..].Select(static fraction => fraction.ToUpperInvariant())]
            );
        }
        program.Use();
        return program;
    }

    /// <summary>Draws a full-screen triangle with the bound program.</summary>
    public void DrawFullScreen()
    {
        Rlgl.EnableVertexArray(emptyVertexArray);
        Rlgl.DrawVertexArray(0, 3);
    }

    public void Dispose()
    {
        foreach (var program in programs.Values)
            program.Dispose();
        Meshes.Dispose();
        Pictures.Dispose();
        Rlgl.UnloadTexture(Grain);
        Rlgl.UnloadVertexArray(emptyVertexArray);
    }
}

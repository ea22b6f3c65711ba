using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>The GPU resources that all passes share: shader programs, meshes, textures and a full-screen triangle.</summary>
/// <param name="hasGpu">Whether there is a graphics card.</param>
internal sealed class GpuResources(bool hasGpu) : IDisposable
{
    /// <summary>How many lamps light a piece of the room, and a body or thing, at each graphics level.</summary>
    private static readonly int[] MaxRoomLamps = [5, 6, 8, 12, 12],
        MaxBodyLamps = [2, 3, 5, 8, 8];

    private readonly Dictionary<(string Name, int Level), GpuProgram> programs = [];
    private Queue<(string Name, int Level)> unprepared = [];
    private int preparedLevel = -1;
    private readonly uint emptyVertexArray = Rlgl.LoadVertexArray();

    public GpuMeshCache Meshes { get; } = new();

    public GpuTextureCache Pictures { get; } = new();

    /// <summary>The detail texture for surface dirt and bumps.</summary>
    public uint Grain { get; } = GrainTexture.Load(GrainTexture.Make());

    /// <summary>Whether there is a graphics card.</summary>
    public bool HasGpu => hasGpu;

    /// <summary>
    /// Binds a shader program, compiling it on first use. The name is its shader file's, followed by dot-separated defines such as "room"
    /// or "body".
    /// </summary>
    public GpuProgram Use(string name, int level)
    {
        if (!programs.TryGetValue((name, level), out var program))
            programs[(name, level)] = program = Compile(name, level);
        program.Use();
        return program;
    }

    /// <summary>Compiles one more program of a graphics level, so that none is left for the middle of a fight. Call it every frame.</summary>
    public void PrepareNext(int level)
    {
        if (preparedLevel != level)
            (preparedLevel, unprepared) = (level, new(ProgramNames.For(level, hasGpu)));
        while (unprepared.TryDequeue(out var next))
            if (!programs.ContainsKey(next))
            {
                programs[next] = Compile(next.Name, next.Level);
                return;
            }
    }

    private GpuProgram Compile(string name, int level)
    {
        using var _ = FrameParts.Time($"shader {name}");
        var parts = name.Split('.');
        return new(
            parts.Length > 1 ? "world.vert"
                : name == "quads" ? "quads.vert"
                : null,
            parts[0] + ".frag",
            parts[0] != "world" ? LightList.MaxPerObject
                : parts[1] == "room" ? MaxRoomLamps[level]
                : MaxBodyLamps[level],
            // Models have too many vertices for it to pay.
            !hasGpu && (parts.Length == 1 || parts[1] == "room"),
            [$"LEVEL {level}", .. parts[1..].Select(static fraction => fraction.ToUpperInvariant())]
        );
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

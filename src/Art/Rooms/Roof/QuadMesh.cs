namespace GreyBastion.Art;

/// <summary>Collects flat quads for what is only seen from afar, without bevels and levels of detail.</summary>
internal sealed class QuadMesh
{
    private readonly List<Vertex> vertices = [];
    private readonly List<ushort> indices = [];

    /// <summary>Adds a quad of one material, whose corners run clockwise as seen from its front.</summary>
    public void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Surface surface) => Add((a, surface), (b, surface), (c, surface), (d, surface));

    /// <summary>Adds a quad whose material changes from corner to corner.</summary>
    public void Add(params ReadOnlySpan<(Vector3 At, Surface Surface)> corners)
    {
        var (first, normal) = (vertices.Count, Vector3.Normalize(Vector3.Cross(corners[1].At - corners[0].At, corners[2].At - corners[0].At)));
        foreach (var (at, surface) in corners)
            vertices.Add(new(at, normal, surface));
        foreach (var corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
            indices.Add(checked((ushort)(first + corner)));
    }

    /// <summary>Adds a box without its bottom.</summary>
    public void AddTower(Vector3 place, Vector3 size, Surface foot, Surface top, Surface roof)
    {
        Span<Vector3> low = [new(-1, 0, -1), new(-1, 0, 1), new(1, 0, 1), new(1, 0, -1)];
        foreach (ref var corner in low)
            corner = place + corner * new Vector3(size.X / 2, 0, size.Z / 2);
        var up = Vector3.UnitY * size.Y;
        Add(low[0] + up, low[1] + up, low[2] + up, low[3] + up, roof);
        for (var side = 0; side < 4; side++)
        {
            var next = (side + 1) % 4;
            Add((low[next], foot), (low[next] + up, top), (low[side] + up, top), (low[side], foot));
        }
    }

    /// <summary>Adds another mesh.</summary>
    public void Add(MeshData other)
    {
        var first = vertices.Count;
        vertices.AddRange(other.Vertices);
        indices.AddRange(other.Indices.Select(index => checked((ushort)(first + index))));
    }

    /// <summary>The finished mesh.</summary>
    public MeshData Build() => new() { Vertices = [.. vertices], Indices = [.. indices] };
}

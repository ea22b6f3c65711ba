namespace GreyBastion.Tests;

/// <summary>A mesh's unlit colours as seen from +x, rasterised on a grid that is the same for all meshes.</summary>
internal sealed class SideView
{
    private readonly Dictionary<(int Z, int Y), (float X, Colour Colour)> pixels = [];

    /// <summary>Rasterises a mesh with a pixel size in metres.</summary>
    public SideView(MeshData mesh, float pixelSize)
    {
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var colour = mesh.Vertices[mesh.Indices[i]].Surface.Albedo;
            var (a, b, c) = (
                mesh.Vertices[mesh.Indices[i]].Position,
                mesh.Vertices[mesh.Indices[i + 1]].Position,
                mesh.Vertices[mesh.Indices[i + 2]].Position
            );
            // Lines from one corner to the shortest side.
            while (Vector3.Distance(b, c) > MathF.Min(Vector3.Distance(a, b), Vector3.Distance(a, c)))
                (a, b, c) = (b, c, a);
            var (across, along) = (
                1 + (int)(Vector3.Distance(b, c) * 2 / pixelSize),
                1 + (int)(MathF.Max(Vector3.Distance(a, b), Vector3.Distance(a, c)) * 2 / pixelSize)
            );
            for (var s = 0; s <= across; s++)
            for (var t = 0; t <= along; t++)
            {
                var at = Vector3.Lerp(a, Vector3.Lerp(b, c, (float)s / across), (float)t / along);
                var place = ((int)MathF.Floor(at.Z / pixelSize), (int)MathF.Floor(at.Y / pixelSize));
                if (!pixels.TryGetValue(place, out var seen) || seen.X < at.X)
                    pixels[place] = (at.X, colour);
            }
        }
    }

    /// <summary>Whether all covered pixels are connected.</summary>
    public bool IsOnePiece
    {
        get
        {
            var left = pixels.Keys.ToHashSet();
            var open = new Stack<(int Z, int Y)>([left.First()]);
            while (open.TryPop(out var at))
                if (left.Remove(at))
                    for (var i = 0; i < 9; i++)
                        open.Push((at.Z + i % 3 - 1, at.Y + i / 3 - 1));
            return left.Count == 0;
        }
    }

    /// <summary>The fraction of pixels that only one of the two covers, or whose colour clearly differs.</summary>
    public float Difference(SideView other)
    {
        var both = pixels
            .Where(dot => other.pixels.ContainsKey(dot.Key))
            .Select(dot => (One: dot.Value.Colour, Other: other.pixels[dot.Key].Colour))
            .ToArray();
        var alike = both.Count(static pair =>
            new Vector3(pair.One.R - pair.Other.R, pair.One.G - pair.Other.G, pair.One.B - pair.Other.B).Length() < 0.15f
        );
        return 1 - (float)alike / (pixels.Count + other.pixels.Count - both.Length);
    }
}

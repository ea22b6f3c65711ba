using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Many small see-through quads, sent anew each frame: particles, trails, stains, boards.</summary>
internal sealed unsafe class GpuQuads : IDisposable
{
    private const int MostQuads = 16_000, Float = 0x1406;

    private readonly Corner[] corners = new Corner[MostQuads * 4];
    private readonly uint array, buffer, elements;
    private int count;

    public GpuQuads()
    {
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        buffer = Rlgl.LoadVertexBuffer(null, corners.Length * sizeof(Corner), true);
        Attribute(0, 3, 0);
        Attribute(1, 2, 12);
        Attribute(2, 4, 20);
        Attribute(3, 1, 36);
        var order = new ushort[MostQuads * 6];
        for (var i = 0; i < MostQuads; i++)
            for (var j = 0; j < 6; j++)
                order[i * 6 + j] = (ushort)(i * 4 + (j switch { 0 => 0, 1 => 1, 2 => 2, 3 => 0, 4 => 2, _ => 3 }));
        fixed (ushort* first = order)
            elements = Rlgl.LoadVertexBufferElement(first, order.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    public bool IsEmpty => count == 0;

    public void Clear() => count = 0;

    /// <summary>Adds one. The colour is light (not gamma-encoded), its alpha how much it hides; <paramref name="softness"/> is how gently it meets what is behind it, in metres.</summary>
    public void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 area, Vector4 colour, float softness = 0) => Add(a, b, c, d, area, colour, colour, softness);

    /// <summary>Adds one whose colour runs from its first edge (a, b) to its last (c, d).</summary>
    public void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 area, Vector4 first, Vector4 last, float softness)
    {
        if (count >= MostQuads)
            return;
        var place = count++ * 4;
        corners[place] = new(a, new(area.X, area.Y), first, softness);
        corners[place + 1] = new(b, new(area.Z, area.Y), first, softness);
        corners[place + 2] = new(c, new(area.Z, area.W), last, softness);
        corners[place + 3] = new(d, new(area.X, area.W), last, softness);
    }

    /// <summary>Sends and draws them all, and is empty again.</summary>
    public void Draw()
    {
        if (count == 0)
            return;
        fixed (Corner* first = corners)
            Rlgl.UpdateVertexBuffer(buffer, first, count * 4 * sizeof(Corner), 0);
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElements(0, count * 6, null);
        count = 0;
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(buffer);
        Rlgl.UnloadVertexBuffer(elements);
    }

    private static void Attribute(uint place, int parts, int offset)
    {
        Rlgl.SetVertexAttribute(place, parts, Float, false, sizeof(Corner), offset);
        Rlgl.EnableVertexAttribute(place);
    }

    [StructLayout(LayoutKind.Sequential, Pack = 1)]
    private readonly record struct Corner(Vector3 Position, Vector2 Place, Vector4 Colour, float Softness);
}

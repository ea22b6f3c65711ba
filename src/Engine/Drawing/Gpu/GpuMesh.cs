using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>A mesh in the graphics card's memory.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    private const int Float = 0x1406,
        Byte = 0x1401,
        Short = 0x1402;

    private readonly uint array,
        vertexBuffer,
        joints,
        elements;

    public GpuMesh(ReadOnlySpan<GpuVertex> vertices, ReadOnlySpan<ushort> indices, ReadOnlySpan<GpuSkin> skin = default)
    {
        Count = indices.Length;
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (GpuVertex* first = vertices)
            vertexBuffer = Rlgl.LoadVertexBuffer(first, vertices.Length * sizeof(GpuVertex), false);
        var stride = sizeof(GpuVertex);
        Attribute(0, 3, Float, false, stride, 0);
        Attribute(1, 4, Short, true, stride, 12);
        Attribute(2, 4, Byte, true, stride, 20);
        Attribute(3, 4, Byte, true, stride, 24);
        Attribute(4, 4, Byte, true, stride, 28);
        if (skin.Length > 0)
        {
            fixed (GpuSkin* first = skin)
                joints = Rlgl.LoadVertexBuffer(first, skin.Length * sizeof(GpuSkin), false);
            Attribute(5, 4, Byte, false, sizeof(GpuSkin), 0);
            Attribute(6, 4, Byte, true, sizeof(GpuSkin), 4);
        }
        fixed (ushort* first = indices)
            elements = Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    /// <summary>How many indices it has.</summary>
    public int Count { get; }

    /// <summary>When it was last drawn, in milliseconds.</summary>
    public long LastUse { get; set; }

    /// <summary>Uploads mesh data.</summary>
    public static GpuMesh From(MeshData mesh)
    {
        var vertices = new GpuVertex[mesh.Vertices.Length];
        for (var i = 0; i < vertices.Length; i++)
            vertices[i] = new(mesh.Vertices[i], Vector4.One, default, place: mesh.Skin?[i].Place ?? default);
        GpuSkin[]? skin = null;
        if (mesh.Skin is { } given)
        {
            skin = new GpuSkin[given.Length];
            for (var i = 0; i < skin.Length; i++)
                skin[i] = new(given[i]);
        }
        return new(vertices, mesh.Indices, skin);
    }

    /// <summary>Draws its triangles, or those between two indices.</summary>
    public void Draw(int end = int.MaxValue, int from = 0)
    {
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElements(from, Math.Min(end, Count) - from, null);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(vertexBuffer);
        Rlgl.UnloadVertexBuffer(elements);
        if (joints != 0)
            Rlgl.UnloadVertexBuffer(joints);
    }

    private static void Attribute(uint location, int components, int type, bool isNormalized, int stride, int offset)
    {
        Rlgl.SetVertexAttribute(location, components, type, isNormalized, stride, offset);
        Rlgl.EnableVertexAttribute(location);
    }
}

/// <summary>
/// A vertex in the shaders' layout. Colours are stored as square roots of linear values, which is cheap to decode and precise in the dark.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
internal readonly struct GpuVertex
{
    public const float MaxGlow = 8;

    /// <summary>What <see cref="EncodeChannel"/> gives for values from 0 to 1, as a power is slow for hundreds of thousands of vertices.</summary>
    private static readonly float[] encoded = [.. Enumerable.Range(0, 4096).Select(static i => MathF.Pow(i / 4095f, 1.1f))];

    private readonly Vector3 position;
    private readonly short normalX,
        normalY,
        normalZ,
        occlusion;
    private readonly uint colour,
        surface,
        weathering;

    /// <param name="vertex">The vertex.</param>
    /// <param name="tint">Multiplies its colour.</param>
    /// <param name="weather">Its dirt and wear.</param>
    /// <param name="hides">How its piece of a room hides others, by the number of a static cell. It stands in the place of the grain.</param>
    /// <param name="place">Its place on the sewing pattern in a skinned mesh, which has no weathering.</param>
    public GpuVertex(in Vertex vertex, Vector4 tint, Weathering weather, byte? hides = null, PatternPlace place = default)
    {
        position = vertex.Position;
        normalX = (short)(vertex.Normal.X * 32767);
        normalY = (short)(vertex.Normal.Y * 32767);
        normalZ = (short)(vertex.Normal.Z * 32767);
        occlusion = (short)(Math.Clamp(vertex.Occlusion, 0, 1) * 32767);
        var (albedo, roughness, metal, glow, grain) = vertex.Surface;
        colour = Pack(
            EncodeChannel(albedo.R * tint.X),
            EncodeChannel(albedo.G * tint.Y),
            EncodeChannel(albedo.B * tint.Z),
            MathF.Sqrt(glow / MaxGlow)
        );
        surface = Pack(roughness, metal, (hides ?? (byte)grain) / 255f, weather.IsPlanked || vertex.Surface.IsSheet ? 1 : 0);
        weathering = place != default ? place.X | (uint)place.Y << 16 : Pack(weather.Dirt, weather.Wear, weather.Wet, weather.Joints / 4);
    }

    /// <summary>Converts a gamma-encoded channel to the square root of its linear value.</summary>
    private static float EncodeChannel(float value) => encoded[(int)(Math.Clamp(value, 0, 1) * (encoded.Length - 1) + 0.5f)];

    private static uint Pack(float a, float b, float c, float d) =>
        (uint)(Math.Clamp(a, 0, 1) * 255 + 0.5f)
        | (uint)(Math.Clamp(b, 0, 1) * 255 + 0.5f) << 8
        | (uint)(Math.Clamp(c, 0, 1) * 255 + 0.5f) << 16
        | (uint)(Math.Clamp(d, 0, 1) * 255 + 0.5f) << 24;
}

/// <summary>A vertex's joints in the shaders' layout. The rounded weights sum exactly, or the mesh would crack.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
internal readonly struct GpuSkin(Skinning skin)
{
    private readonly byte a = skin.A,
        b = skin.B,
        c = skin.C,
        d = skin.D;
    private readonly byte weightA = (byte)(255 - Quantize(skin.Weights.Y) - Quantize(skin.Weights.Z) - Quantize(skin.Weights.W));
    private readonly byte weightB = Quantize(skin.Weights.Y),
        weightC = Quantize(skin.Weights.Z),
        weightD = Quantize(skin.Weights.W);

    private static byte Quantize(float weight) => (byte)(Math.Clamp(weight, 0, 1) * 255 + 0.5f);
}

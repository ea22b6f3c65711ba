using System.Numerics;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Brings what a painter made onto the screen: one sheet, one buffer, and a call for each change of picture.</summary>
internal sealed unsafe class InterfaceRenderer : IDisposable
{
    private const int MostRectangles = 16_383, Float = 0x1406, Byte = 0x1401, One = 1, WithoutSource = 0x0303, Add = 0x8006;

    private const string VertexCode = """
        #version 330
        in vec2 vertexPosition;
        in vec2 vertexTexCoord;
        in vec4 vertexColor;
        uniform vec2 size;
        out vec2 source;
        out vec4 colour;
        void main()
        {
            source = vertexTexCoord;
            colour = vec4(vertexColor.rgb * vertexColor.a, vertexColor.a);
            gl_Position = vec4(vertexPosition.x / size.x * 2.0 - 1.0, 1.0 - vertexPosition.y / size.y * 2.0, 0.0, 1.0);
        }
        """;

    private const string FragmentCode = """
        #version 330
        in vec2 source;
        in vec4 colour;
        uniform sampler2D sheet;
        uniform vec2 kind;
        out vec4 result;
        void main()
        {
            vec4 seen = texture(sheet, source);
            if (kind.x < 0.5)
                seen.rgb *= seen.a;
            if (kind.y > 0.5)
                seen.rgb = vec3(dot(seen.rgb, vec3(0.26, 0.5, 0.14)));
            result = seen * colour;
        }
        """;

    private readonly Func<Picture, uint> textureOf;
    private readonly Shader shader;
    private readonly int sizePlace, kindPlace;
    private readonly uint array, buffer, sheet;

    /// <param name="textureOf">The texture that holds a picture; 0 when it can't be shown yet.</param>
    public InterfaceRenderer(Func<Picture, uint> textureOf)
    {
        this.textureOf = textureOf;
        shader = Raylib.LoadShaderFromMemory(VertexCode, FragmentCode);
        sizePlace = Raylib.GetShaderLocation(shader, "size");
        kindPlace = Raylib.GetShaderLocation(shader, "kind");
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        buffer = Rlgl.LoadVertexBuffer(null, MostRectangles * 4 * sizeof(Painter.Corner), true);
        Attribute("vertexPosition", 2, Float, false, 0);
        Attribute("vertexTexCoord", 2, Float, false, 8);
        Attribute("vertexColor", 4, Byte, true, 16);
        var indices = new ushort[MostRectangles * 6];
        for (var i = 0; i < MostRectangles; i++)
            ((ReadOnlySpan<ushort>)[(ushort)(i * 4), (ushort)(i * 4 + 1), (ushort)(i * 4 + 2), (ushort)(i * 4), (ushort)(i * 4 + 2), (ushort)(i * 4 + 3)]).CopyTo(indices.AsSpan(i * 6));
        fixed (ushort* first = indices)
            Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
        fixed (byte* pixels = new byte[Atlas.Side * Atlas.Side * 2])
            sheet = Rlgl.LoadTexture(pixels, Atlas.Side, Atlas.Side, PixelFormat.UncompressedGrayAlpha, 1);
        Rlgl.TextureParameters(sheet, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(sheet, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
    }

    /// <summary>What the pages are painted with; others may use it for words and marks of their own.</summary>
    public Painter Painter { get; } = new();

    /// <summary>Draws all pages over what is on the screen, and below them what floats in the world.</summary>
    public void Draw(Interface all, in Overheads below)
    {
        Painter.Paint(all, below);
        Flush(all.Size * all.Scale);
    }

    /// <summary>Draws what the painter holds onto a surface of so many pixels.</summary>
    public void Flush(Vector2 size)
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        SendSheet();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendFactors(One, WithoutSource, Add);
        Rlgl.SetBlendMode(BlendMode.Custom);
        Rlgl.EnableShader(shader.Id);
        Rlgl.SetUniform(sizePlace, &size, (int)ShaderUniformDataType.Vec2, 1);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableVertexArray(array);
        var (from, to) = (0, 0);
        foreach (var run in Painter.Runs)
            for (var start = run.Start; start < run.End;)
            {
                if (start >= to)
                {
                    (from, to) = (start, Math.Min(Painter.Corners.Length, start + MostRectangles * 4));
                    fixed (Painter.Corner* first = Painter.Corners[from..to])
                        Rlgl.UpdateVertexBuffer(buffer, first, (to - from) * sizeof(Painter.Corner), 0);
                }
                var end = Math.Min(run.End, to);
                Draw(run, start - from, end - start);
                start = end;
            }
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(buffer);
        Rlgl.UnloadTexture(sheet);
        Raylib.UnloadShader(shader);
    }

    private void Draw(Painter.Run run, int start, int length)
    {
        var texture = run.Picture == null ? sheet : textureOf(run.Picture);
        if (texture == 0)
            return;
        var isDrawnByCamera = run.Picture is { Pixels: null, Sheet: null };
        var kind = new Vector2(isDrawnByCamera ? 1 : 0, run.IsGrey ? 1 : 0);
        Rlgl.SetUniform(kindPlace, &kind, (int)ShaderUniformDataType.Vec2, 1);
        Rlgl.EnableTexture(texture);
        Rlgl.DrawVertexArrayElements(start / 4 * 6, length / 4 * 6, null);
    }

    private void SendSheet()
    {
        var (from, to) = Painter.Atlas.Changed;
        if (from == to)
            return;
        fixed (byte* first = &Painter.Atlas.Pixels[from * Atlas.Side * 2])
            Rlgl.UpdateTexture(sheet, 0, from, Atlas.Side, to - from, PixelFormat.UncompressedGrayAlpha, first);
        Painter.Atlas.Changed = (0, 0);
    }

    private void Attribute(string name, int parts, int type, bool isNormalized, int offset)
    {
        var place = Raylib.GetShaderLocationAttrib(shader, name);
        if (place < 0)
            return;
        Rlgl.SetVertexAttribute((uint)place, parts, type, isNormalized, sizeof(Painter.Corner), offset);
        Rlgl.EnableVertexAttribute((uint)place);
    }
}

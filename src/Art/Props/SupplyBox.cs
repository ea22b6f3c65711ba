namespace GreyBastion.Art;

/// <summary>The steel box that holds a prize, closed and open.</summary>
public static class SupplyBox
{
    private const float Width = 1,
        Depth = 0.66f,
        Height = 0.42f,
        Wall = 0.05f,
        Lid = 0.2f;

    private static readonly Surface steel = new(Colour.Hex(0x4C5A6E), 0.42f, 0.7f),
        frame = new(Colour.Hex(0x252C38), 0.5f, 0.6f),
        brass = new(Colour.Hex(0xD9A441), 0.35f, 0.9f);

    private static readonly Lazy<Picture> closed = new(static () => Render(false)),
        open = new(static () => Render(true));

    /// <summary>A picture of the box.</summary>
    public static Picture Closed => closed.Value;

    /// <inheritdoc cref="Closed"/>
    public static Picture Open => open.Value;

    private static Picture Render(bool isOpen) =>
        new(
            360,
            320,
            new Portrait(() => new SceneObject { Components = [new MeshRenderer { Mesh = Make(isOpen) }] })
            {
                Rotation = Angles.Rotation(-22, 0, 0) * Angles.Rotation(0, 28, 0),
            }
        );

    private static MeshData Make(bool isOpen)
    {
        var builder = new HardSurfaceBuilder { Surface = steel };
        builder.Box(new(0, Wall / 2, 0), new(Width, Wall, Depth), 0.01f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            builder.Surface = steel;
            builder.Box(new(side * (Width - Wall) / 2, Height / 2, 0), new(Wall, Height, Depth), 0.01f);
            builder.Box(new(0, Height / 2, side * (Depth - Wall) / 2), new(Width, Height, Wall), 0.01f);
            builder.Surface = frame;
            foreach (var end in (ReadOnlySpan<int>)[-1, 1])
                builder.Box(new(side * (Width / 2 - 0.03f), Height / 2, end * (Depth / 2 - 0.03f)), new(0.1f, Height + 0.02f, 0.1f), 0.014f);
            builder.Box(new(0, Height - 0.02f, side * (Depth / 2)), new(Width, 0.05f, 0.04f), 0.01f);
        }
        if (isOpen)
        {
            builder.Surface = new(Colour.Hex(0xFFD66B), 0.3f, 0, 3.4f);
            builder.Box(new(0, Height - 0.1f, 0), new(Width - 0.12f, 0.02f, Depth - 0.12f), 0.004f);
        }
        builder.Transform = isOpen
            ? Matrix4x4.CreateTranslation(0, 0, -Depth / 2) * Matrix4x4.CreateRotationX(1.75f) * Matrix4x4.CreateTranslation(0, Height, Depth / 2)
            : Matrix4x4.CreateTranslation(0, Height, 0);
        builder.Surface = steel;
        builder.Box(new(0, Lid / 2, 0), new(Width + 0.02f, Lid, Depth + 0.02f), 0.05f);
        builder.Surface = frame;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            builder.Box(new(side * 0.34f, Lid / 2, 0), new(0.1f, Lid + 0.03f, Depth + 0.05f), 0.03f);
        builder.Surface = brass;
        builder.Box(new(0, 0.02f, -Depth / 2 - 0.02f), new(0.18f, 0.17f, 0.05f), 0.012f);
        builder.Surface = new(Style.Accent, 0.4f, 0, 3);
        builder.Box(new(0, 0.03f, -Depth / 2 - 0.05f), new(0.05f, 0.05f, 0.02f), 0.004f);
        return builder.Build();
    }
}

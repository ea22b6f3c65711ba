namespace GreyBastion.Art;

/// <summary>The steel box that holds a prize, closed and open.</summary>
public static class SupplyBox
{
    private const float Wide = 1, Deep = 0.66f, High = 0.42f, Wall = 0.05f, Lid = 0.2f;

    private static readonly Surface
        steel = new(Colour.Hex(0x4C5A6E), 0.42f, 0.7f), frame = new(Colour.Hex(0x252C38), 0.5f, 0.6f), brass = new(Colour.Hex(0xD9A441), 0.35f, 0.9f);

    private static readonly Lazy<Picture> closed = new(static () => Show(false)), open = new(static () => Show(true));

    /// <summary>Its picture.</summary>
    public static Picture Closed => closed.Value;

    /// <inheritdoc cref="Closed"/>
    public static Picture Open => open.Value;

    private static Picture Show(bool isOpen) => new(360, 320, new Portrait(() => new SceneObject { Components = [new MeshRenderer { Mesh = Make(isOpen) }] }) { Turn = Angles.Turn(-22, 0, 0) * Angles.Turn(0, 28, 0) });

    private static MeshData Make(bool isOpen)
    {
        var forge = new Forge { Surface = steel };
        forge.Box(new(0, Wall / 2, 0), new(Wide, Wall, Deep), 0.01f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            forge.Surface = steel;
            forge.Box(new(side * (Wide - Wall) / 2, High / 2, 0), new(Wall, High, Deep), 0.01f);
            forge.Box(new(0, High / 2, side * (Deep - Wall) / 2), new(Wide, High, Wall), 0.01f);
            forge.Surface = frame;
            foreach (var end in (ReadOnlySpan<int>)[-1, 1])
                forge.Box(new(side * (Wide / 2 - 0.03f), High / 2, end * (Deep / 2 - 0.03f)), new(0.1f, High + 0.02f, 0.1f), 0.014f);
            forge.Box(new(0, High - 0.02f, side * (Deep / 2)), new(Wide, 0.05f, 0.04f), 0.01f);
        }
        if (isOpen)
        {
            forge.Surface = new(Colour.Hex(0xFFD66B), 0.3f, 0, 3.4f);
            forge.Box(new(0, High - 0.1f, 0), new(Wide - 0.12f, 0.02f, Deep - 0.12f), 0.004f);
        }
        forge.Place = isOpen ? Matrix4x4.CreateTranslation(0, 0, -Deep / 2) * Matrix4x4.CreateRotationX(1.75f) * Matrix4x4.CreateTranslation(0, High, Deep / 2) : Matrix4x4.CreateTranslation(0, High, 0);
        forge.Surface = steel;
        forge.Box(new(0, Lid / 2, 0), new(Wide + 0.02f, Lid, Deep + 0.02f), 0.05f);
        forge.Surface = frame;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            forge.Box(new(side * 0.34f, Lid / 2, 0), new(0.1f, Lid + 0.03f, Deep + 0.05f), 0.03f);
        forge.Surface = brass;
        forge.Box(new(0, 0.02f, -Deep / 2 - 0.02f), new(0.18f, 0.17f, 0.05f), 0.012f);
        forge.Surface = new(Style.Accent, 0.4f, 0, 3);
        forge.Box(new(0, 0.03f, -Deep / 2 - 0.05f), new(0.05f, 0.05f, 0.02f), 0.004f);
        return forge.Build();
    }
}

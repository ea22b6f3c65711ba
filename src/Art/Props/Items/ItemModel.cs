namespace GreyBastion.Art;

/// <summary>Puts the small model of an item together from simple solids. It is about one unit across and faces -z.</summary>
internal sealed class ItemModel(ItemLook look)
{
    /// <summary>What the solids are added to.</summary>
    public HardSurfaceBuilder Builder { get; } = new() { Surface = look.Metal };

    /// <summary>What the item is made of.</summary>
    public Surface Metal => look.Metal;

    /// <summary>Its second colour: of a stone, a lens, a label or the contents.</summary>
    public Colour Colour => look.Colour;

    public Symbol Symbol => look.Symbol;

    /// <summary>Its second colour as a dull surface.</summary>
    public Surface Paint => new(look.Colour, 0.6f);

    /// <summary>Turns all that follows, in degrees. A negative pitch shows more of its top.</summary>
    public void Tilt(float pitch, float heading, float roll = 0) => Builder.Transform = ItemMeshes.Transform(pitch, heading, roll) * Builder.Transform;

    /// <summary>Builds a part that is turned by itself.</summary>
    public void Turned(Vector3 at, Vector3 turn, Action build)
    {
        var old = Builder.Transform;
        Builder.Transform = ItemMeshes.Transform(turn.X, turn.Y, turn.Z, at) * old;
        build();
        Builder.Transform = old;
    }

    public void Box(Surface surface, Vector3 at, Vector3 size, float bevel = 0.02f, Vector3 turn = default)
    {
        Builder.Surface = surface;
        Turned(at, turn, () => Builder.Box(default, size, bevel));
    }

    public void Sphere(Surface surface, Vector3 at, float radius) => Ball(surface, at, new Vector3(radius));

    /// <summary>An ellipsoid.</summary>
    public void Ball(Surface surface, Vector3 at, Vector3 radii, Vector3 turn = default)
    {
        Builder.Surface = surface;
        Turned(
            at,
            turn,
            () =>
            {
                var rings = MathF.Max(radii.X, radii.Y) < 0.06f ? 5 : 10;
                Builder.Transform = Matrix4x4.CreateScale(radii) * Builder.Transform;
                Builder.Lathe(
                    [.. Enumerable.Range(0, rings + 1).Select(i => MathF.SinCos(i * MathF.PI / rings)).Select(static turn => (-turn.Cos, turn.Sin + 0.001f))],
                    rings * 2
                );
            }
        );
    }

    /// <summary>A disc that faces the viewer.</summary>
    public void Disc(Surface surface, Vector3 at, float radius, float thickness, int sides = 32)
    {
        Builder.Surface = surface;
        ItemMeshes.Disc(Builder, at, radius, thickness, sides);
    }

    /// <summary>A rod through points, as thick at each as the radius says.</summary>
    public void Rod(Surface surface, float radius, float endRadius, params ReadOnlySpan<Vector3> path)
    {
        var sides = MathF.Max(radius, endRadius) < 0.03f ? 6 : 10;
        Builder.Surface = surface;
        for (var i = 1; i < path.Length; i++)
            Builder.Bar(
                path[i - 1],
                path[i],
                float.Lerp(radius, endRadius, (i - 1) / (path.Length - 1f)),
                float.Lerp(radius, endRadius, i / (path.Length - 1f)),
                sides
            );
    }

    /// <summary>A solid of revolution about y: pairs of height and radius.</summary>
    public void Lathe(Surface surface, ReadOnlySpan<(float Y, float Radius)> profile, int sides = 24, float flatten = 1)
    {
        Builder.Surface = surface;
        Builder.Lathe(profile, sides, flatten);
    }

    /// <summary>A ring that faces the viewer, or a piece of one, in degrees counterclockwise from the right.</summary>
    public void Hoop(Surface surface, Vector3 at, float radius, float thickness, float depth = 0, float from = 0, float to = 360)
    {
        Builder.Surface = surface;
        var half = new Vector2(thickness, depth == 0 ? thickness : depth) / 2;
        Builder.Loft([
            .. Enumerable
                .Range(0, 41)
                .Select(i => MathF.SinCos(float.Lerp(from, to, i / 40f) * MathF.PI / 180))
                .Select(turn =>
                    Enumerable
                        .Range(0, 10)
                        .Select(static corner => MathF.SinCos(corner * MathF.Tau / 10))
                        .Select(cut => at + new Vector3(turn.Cos * (radius + cut.Cos * half.X), turn.Sin * (radius + cut.Cos * half.X), cut.Sin * half.Y))
                        .ToArray()
                ),
        ]);
    }

    /// <summary>A plate that faces the viewer.</summary>
    public void Plate(Surface surface, ReadOnlySpan<Vector2> outline, Vector3 at, float thickness = 0.06f, float size = 1) =>
        ItemMeshes.Plate(Builder, surface, outline, at, thickness, size);

    /// <summary>A symbol that faces the viewer.</summary>
    public void Sign(Surface surface, Symbol symbol, Vector3 at, float size, float thickness = 0.05f) =>
        ItemMeshes.AddSymbol(Builder, surface, symbol, at, size, thickness);
}

/*
 * Builds the two mission chests from one design that differs only in its wood, trim and light
 * surfaces. Make joins a body and a lid, each modelled in the space of its own joint, and adds the
 * Close and Open motions. Open turns only the lid joint, by an angle that LidSwing shapes over
 * time. Each chest is built on the first read of its property and shared afterwards.
 */
namespace GreyBastion.Art;

/// <summary>Mission chests: a copper-bound one, and the red one that costs gems.</summary>
public static class Chests
{
    /// <summary>
    /// Box, Lid and the lid joint share these sizes: the hinge is at the top of the back wall,
    /// Height up and Depth / 2 back.
    /// </summary>
    private const float Width = 1.1f,
        Depth = 0.72f,
        Height = 0.5f,
        OpenAngle = 105;

    private static readonly Surface iron = new(Colour.Hex(0x2C2E34), 0.4f, 0.85f);

    private static readonly Lazy<AnimatedProp> copper =
            new(static () => Make(new(Colour.Hex(0x5A3B26), 0.75f), new(Colour.Hex(0xC4783A), 0.35f, 0.9f), new(Colour.Hex(0xFFC46A), 0.4f, 0, 2.5f))),
        red = new(static () => Make(new(Colour.Hex(0x7E1218), 0.4f, 0.3f), new(Colour.Hex(0xE0B04A), 0.3f, 1), new(Colour.Hex(0xFF4A5A), 0.3f, 0, 3.5f)));

    /// <summary>The ordinary chest.</summary>
    public static AnimatedProp Copper => copper.Value;

    /// <summary>The chest that costs gems.</summary>
    public static AnimatedProp Red => red.Value;

    /// <summary>
    /// The parts must stay in the order of the joints, as Open addresses the lid by index 1. Close
    /// leaves the pose untouched, which is the shut lid. The negative angle lifts the front edge:
    /// LidSwing peaks at 1.05, so the lid swings to 110.25 degrees and settles at 105. Its branches
    /// meet at 0 and 1.05, so changing one of their limits needs a matching change in the next
    /// branch.
    /// </summary>
    private static AnimatedProp Make(Surface wood, Surface trim, Surface light) =>
        AnimatedProp.Of(
            [new("Foot", -1, Vector3.Zero), new("Lid", 0, new(0, Height, -Depth / 2))],
            [Model.Of(builder => Box(builder, wood, trim, light)), Model.Of(builder => Lid(builder, wood, trim, light))],
            new(States.Close, 0.3f, static (_, _) => { }),
            new(
                States.Open,
                1.2f,
                static (progress, pose) => pose.Rotations[1] = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -OpenAngle * MathF.PI / 180 * LidSwing(progress))
            )
        );

    // The lock gives with a jerk, then the heavy lid swings back and settles.
    private static float LidSwing(float progress) =>
        progress < 0.18f ? 0.05f * MathF.Sin(progress / 0.18f * MathF.PI * 3)
        : progress < 0.7f ? Ease.InOutQuad((progress - 0.18f) / 0.52f) * 1.05f
        : 1 + 0.05f * MathF.Cos((progress - 0.7f) * 16) * (1 - progress) / 0.3f;

    private static void Box(ModelBuilder builder, Surface wood, Surface trim, Surface light)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = wood;
        builder.Box(new(0, Height / 2, Depth / 2 - 0.03f), new(Width - 0.06f, Height, 0.05f), 0.01f, Sides.Bottom);
        builder.Box(new(0, Height / 2, 0.03f - Depth / 2), new(Width - 0.06f, Height, 0.05f), 0.01f, Sides.Bottom);
        builder.Box(new(Width / 2 - 0.05f, Height / 2, 0), new(0.05f, Height, Depth - 0.1f), 0.01f, Sides.Bottom);
        builder.Box(new(0.05f - Width / 2, Height / 2, 0), new(0.05f, Height, Depth - 0.1f), 0.01f, Sides.Bottom);
        builder.Surface = light;
        // The glowing sheet hides the empty inside of the chest. It can be seen only from above,
        // so the other faces are left out.
        builder.Box(new(0, Height * 0.62f, 0), new(Width - 0.14f, 0.04f, Depth - 0.12f), 0, Sides.All & ~Sides.Top);
        builder.Surface = trim;
        for (var x = -1; x <= 1; x += 2)
        for (var z = -1; z <= 1; z += 2)
            builder.Box(new(x * (Width / 2 - 0.05f), Height / 2, z * (Depth / 2 - 0.05f)), new(0.13f, Height + 0.01f, 0.13f), 0.02f, Sides.Bottom);
        foreach (var y in (ReadOnlySpan<float>)[0.05f, Height - 0.04f])
        {
            builder.Box(new(0, y, Depth / 2 - 0.02f), new(Width - 0.1f, 0.07f, 0.06f), 0.012f);
            builder.Box(new(0, y, 0.02f - Depth / 2), new(Width - 0.1f, 0.07f, 0.06f), 0.012f);
        }
        builder.Surface = iron;
        // The lock belongs to the body. Its top edge is at 0.48, right below the glowing clasp
        // that rises with the lid.
        builder.Box(new(0, Height - 0.12f, Depth / 2 + 0.02f), new(0.18f, 0.2f, 0.05f), 0.015f);
    }

    // Built around the hinge at its back edge.
    private static void Lid(ModelBuilder builder, Surface wood, Surface trim, Surface light)
    {
        const int staves = 6;
        Span<Vector2> rib = stackalloc Vector2[staves + 1];
        for (var i = 0; i <= staves; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / staves);
            // Half an ellipse from the hinge to the front: X is the distance from the hinge and Y
            // the height. It starts at (0, 0.06), peaks at (0.36, 0.3) and ends at (0.72, 0.06).
            rib[i] = new(Depth / 2 * (1 - cos), 0.06f + sin * 0.24f);
        }
        for (var i = 0; i < staves; i++)
        {
            var (a, b) = (new Vector3(0, rib[i].Y, rib[i].X), new Vector3(0, rib[i + 1].Y, rib[i + 1].X));
            builder.Surface = wood;
            builder.Beam(a, b, Width - 0.08f, 0.05f, 0.01f);
            builder.Surface = trim;
            // Straps at both sides and the middle follow the same staves; at 0.085 against 0.05
            // they are thicker and stand out from the wood.
            for (var side = -1; side <= 1; side++)
                builder.Beam(a + new Vector3(side * (Width / 2 - 0.06f), 0, 0), b + new Vector3(side * (Width / 2 - 0.06f), 0, 0), 0.12f, 0.085f, 0.015f);
        }
        // Without its ends the closed lid looks open.
        builder.Surface = wood;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // An array, because the lambda below captures it and a span cannot be captured.
            var end = new Vector2[staves + 1];
            for (var i = 0; i <= staves; i++)
                end[i] = new(-side * rib[i].X, rib[i].Y);
            builder.At(Vector3.Zero, side * 90, () => builder.Plate(end, Width / 2 - 0.06f, Width / 2 - 0.1f, hasBack: true));
        }
        builder.Surface = trim;
        builder.Box(new(0, 0.03f, Depth / 2), new(Width, 0.07f, Depth), 0.015f);
        builder.Surface = light;
        builder.Box(new(0, 0.02f, Depth + 0.02f), new(0.07f, 0.07f, 0.03f), 0.01f);
    }
}

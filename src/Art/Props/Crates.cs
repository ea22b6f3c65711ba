/*
 * Models a wooden crate in three forms from the same pieces. Assemble sets four Panels and a Lid
 * in place for the intact and the closed crate, while the breaking prop gives each of these pieces
 * its own joint so that Break can turn them. Fall shapes the motion over time. Each form is built
 * on the first read of its property and then shared.
 */
namespace GreyBastion.Art;

/// <summary>Breakable crates: the intact model, and the boards that fly when it breaks.</summary>
public static class Crates
{
    /// <summary>The side of a crate in metres.</summary>
    public const float Size = 0.95f;

    private const float Half = Size / 2;

    private static readonly Surface wood = new(Colour.Hex(0x8A6A42), 0.85f),
        frame = new(Colour.Hex(0x6B4E2E), 0.85f),
        iron = new(Colour.Hex(0x34363C), 0.5f, 0.8f);

    private static readonly Lazy<Model> intact = new(static () =>
        Model.Of(static builder =>
        {
            builder.OccludeByPlane(Vector3.UnitY);
            Assemble(builder);
        })
    );

    /// <summary>
    /// Does not call OccludeByPlane as the intact crate does, since no side of this one is sure to
    /// face the floor.
    /// </summary>
    private static readonly Lazy<Model> closed = new(static () =>
        Model.Of(static builder =>
        {
            Assemble(builder);
            // A second lid serves as the bottom. The half turn makes its battens face down, and
            // the small lift brings them level with the floor.
            builder.At(Matrix4x4.CreateRotationX(MathF.PI) * Matrix4x4.CreateTranslation(0, 0.025f, 0), () => Lid(builder));
        })
    );

    /// <summary>
    /// Joints and parts are listed in the same order, with the sides at headings 0, 90, 180 and
    /// 270, because Break finds them by index. Each side joint lies on the floor at the bottom edge
    /// of its panel, which makes it the hinge. The offset of the lid model cancels that of its
    /// joint sideways, so at rest the lid lies centred on top. The two motions differ in sign,
    /// which mirrors the twist and picks other hashes.
    /// </summary>
    private static readonly Lazy<AnimatedProp> breaking = new(static () =>
        AnimatedProp.Of(
            [
                new("Foot", -1, Vector3.Zero),
                new("Front", 0, new(0, 0, Half)),
                new("Right", 0, new(Half, 0, 0)),
                new("Back", 0, new(0, 0, -Half)),
                new("Left", 0, new(-Half, 0, 0)),
                new("Lid", 0, new(Half + 0.35f, 0, 0.2f)),
            ],
            [
                Model.Of(static builder => Splinters(builder)),
                .. Enumerable.Range(0, 4).Select(static side => Model.Of(builder => builder.At(Vector3.Zero, side * 90, () => Panel(builder)))),
                Model.Of(static builder => builder.At(new(-Half - 0.35f, Size, -0.2f), 0, () => Lid(builder))),
            ],
            new(States.death01, 0.7f, static (part, pose) => Break(part, pose, 1)),
            new(States.death02, 0.7f, static (part, pose) => Break(part, pose, -1))
        )
    );

    /// <summary>An intact crate, standing on the floor.</summary>
    public static Model Intact => intact.Value;

    /// <summary>A crate with a bottom, for when it can land on any side.</summary>
    public static Model Closed => closed.Value;

    /// <summary>The crate with its break animations.</summary>
    public static AnimatedProp Breaking => breaking.Value;

    private static void Assemble(ModelBuilder builder)
    {
        // Panel is centred on its bottom edge and faces +z, so it is moved out by Half first and
        // then turned to its side.
        for (var side = 0; side < 4; side++)
            builder.At(Vector3.Zero, side * 90, () => builder.At(new(0, 0, Half), 0, () => Panel(builder)));
        builder.At(new(0, Size, 0), 0, () => Lid(builder));
    }

    // The sides fall outwards, one a little after the other; the lid is thrown over.
    private static void Break(float progress, Pose pose, int sign)
    {
        for (var side = 0; side < 4; side++)
        {
            // Side 3 starts at progress 0.15 and lies down at 0.6 after that, so all sides have
            // landed before the end. At progress 0.45 it is halfway through its time, where Fall
            // gives 0.25 / 0.5625, about 0.44 of its 86 to 90 degrees.
            var fallen = Fall(Math.Clamp((progress - side * 0.05f) / 0.6f, 0, 1)) * (86 + Noise.Hash(side + sign * 9) * 4) * MathF.PI / 180;
            var axis = Vector3.Transform(Vector3.UnitX, Angles.Rotation(side * 90));
            // The right-hand factor applies first: the panel twists about the vertical by a few
            // degrees, then tips over its bottom edge.
            pose.Rotations[side + 1] = Quaternion.CreateFromAxisAngle(axis, fallen) * Angles.Rotation(sign * (side * 7 - 12) * progress);
        }
        pose.Rotations[5] = Quaternion.CreateFromAxisAngle(new(0.2f * sign, 0, -1), Fall(Math.Clamp(progress * 1.1f, 0, 1)) * 174 * MathF.PI / 180);
    }

    /// <summary>
    /// Speeds up until it reaches 1 at 0.75, as 0.5625 is 0.75 squared, then rebounds once: 0.95 at
    /// 0.875 and back to 1 at the end. It does not pass 1, so a panel is not pushed beyond its
    /// final angle.
    /// </summary>
    private static float Fall(float progress) =>
        progress < 0.75f ? progress * progress / 0.5625f : 1 - 0.1f * MathF.Sin((progress - 0.75f) * 4 * MathF.PI) * (1 - progress) * 4;

    // One side, with its origin at the bottom edge, facing +z.
    private static void Panel(ModelBuilder builder)
    {
        for (var i = 0; i < 4; i++)
        {
            // The hash depends on the board alone, so all four sides show the same four shades.
            builder.Surface = wood with { Albedo = wood.Albedo * (0.85f + 0.3f * Noise.Hash(i + 40)) };
            builder.Box(new(0, (i + 0.5f) * Size / 4, -0.06f), new(Size - 0.08f, Size / 4 - 0.012f, 0.03f), 0.006f, Sides.Left | Sides.Right);
        }
        builder.Surface = frame;
        builder.Box(new(0, 0.05f, -0.03f), new(Size, 0.1f, 0.05f), 0.01f, Sides.Bottom);
        builder.Box(new(0, Size - 0.05f, -0.03f), new(Size, 0.1f, 0.05f), 0.01f);
        for (var x = -1; x <= 1; x += 2)
        {
            // Needed again on the second pass, as the first one ends on iron.
            builder.Surface = frame;
            builder.Box(new(x * (Half - 0.05f), Half, -0.025f), new(0.1f, Size, 0.05f), 0.01f, Sides.Bottom);
            builder.Surface = iron;
            builder.Detail(1, () => builder.Box(new(x * (Half - 0.07f), Size - 0.07f, 0.002f), new(0.14f, 0.14f, 0.012f), 0.004f, Sides.Back));
        }
        builder.Surface = frame;
        builder.Detail(1, () => builder.Beam(new(0.08f - Half, 0.1f, -0.035f), new(Half - 0.08f, Size - 0.1f, -0.035f), 0.03f, 0.09f, 0.006f));
    }

    /// <summary>
    /// The origin is the middle of the lid, at the height of the rim, so that callers can place it
    /// or turn it over.
    /// </summary>
    private static void Lid(ModelBuilder builder)
    {
        for (var i = 0; i < 4; i++)
        {
            builder.Surface = wood with { Albedo = wood.Albedo * (0.85f + 0.3f * Noise.Hash(i + 50)) };
            builder.Box(new((i - 1.5f) * Size / 4, -0.02f, 0), new(Size / 4 - 0.012f, 0.03f, Size - 0.04f), 0.006f);
        }
        builder.Surface = frame;
        builder.Box(new(0, 0.01f, Half - 0.12f), new(Size - 0.02f, 0.035f, 0.1f), 0.008f);
        builder.Box(new(0, 0.01f, 0.12f - Half), new(Size - 0.02f, 0.035f, 0.1f), 0.008f);
    }

    /// <summary>
    /// Hangs on the root joint, which Break does not move, so the splinters lie there from the
    /// first frame. They are scattered within 0.45 of the middle, less than Half, and the standing
    /// sides hide them until they fall. The different hash offsets keep place, turn and length
    /// unrelated.
    /// </summary>
    private static void Splinters(ModelBuilder builder)
    {
        builder.Surface = wood;
        for (var i = 0; i < 9; i++)
            builder.At(
                new((Noise.Hash(i) - 0.5f) * 0.9f, 0.02f, (Noise.Hash(i + 20) - 0.5f) * 0.9f),
                Noise.Hash(i + 30) * 360,
                () => builder.Box(Vector3.Zero, new(0.04f, 0.02f, 0.1f + Noise.Hash(i + 60) * 0.25f), 0.005f)
            );
    }
}

/*
 * Builds an animated lever of two parts and two plain meshes, a lamp and an arrow. Each is made
 * when its property is first read, and the same object is returned from then on, so users share
 * it. The lamp is not part of the lever, so whoever shows the two has to place it.
 */
namespace GreyBastion.Art;

/// <summary>A lever on a post, with a lamp that tells whether it works.</summary>
public static class Levers
{
    private static readonly Surface steel = new(Colour.Hex(0x4A4E56), 0.4f, 0.8f),
        yellow = new(Colour.Hex(0xD0A020), 0.55f),
        dark = new(Colour.Hex(0x1E2024), 0.5f, 0.5f);

    /// <summary>
    /// The handle is the second part, which is why the pose turns rotation 1; keep the two in step.
    /// It turns about its own origin at (0, 1.05, 0.1). Opening swings it by up to 1.5 radians,
    /// about 86 degrees, about x, so the upright grip comes down towards +z. Closing changes
    /// nothing in the pose.
    /// </summary>
    private static readonly Lazy<AnimatedProp> lever = new(static () =>
        AnimatedProp.Of(
            [new("Foot", -1, Vector3.Zero), new("Handle", 0, new(0, 1.05f, 0.1f))],
            [
                Model.Of(static builder =>
                {
                    builder.OccludeByPlane(Vector3.UnitY);
                    builder.Surface = dark;
                    builder.Box(new(0, 0.05f, 0), new(0.6f, 0.1f, 0.5f), 0.02f, Sides.Bottom);
                    builder.Surface = steel;
                    builder.Box(new(0, 0.5f, 0), new(0.3f, 0.9f, 0.26f), 0.03f);
                    builder.Surface = yellow;
                    builder.Box(new(0, 1.05f, 0), new(0.42f, 0.36f, 0.3f), 0.04f);
                    builder.Surface = dark;
                    // Stands out 0.02 from the yellow head, whose front is at z 0.15, so the two
                    // faces do not coincide.
                    builder.Box(new(0, 1.05f, 0.14f), new(0.08f, 0.3f, 0.06f), 0.01f);
                }),
                Model.Of(static builder =>
                {
                    builder.Surface = steel;
                    // Starts at zero because that is the point the handle turns about.
                    builder.Beam(Vector3.Zero, new(0, 0.34f, 0.22f), 0.05f, 0.05f);
                    builder.Surface = new(Colour.Hex(0xB0201A), 0.35f);
                    builder.Lathe(new(0, 0.33f, 0.22f), [(-0.04f, 0.02f), (0, 0.06f), (0.08f, 0.065f), (0.12f, 0.02f)], 10);
                }),
            ],
            new(States.Close, 0.2f, static (_, _) => { }),
            new(States.Open, 0.6f, static (part, pose) => pose.Rotations[1] = Quaternion.CreateFromAxisAngle(Vector3.UnitX, Ease.OutQuad(part) * 1.5f))
        )
    );

    private static readonly Lazy<MeshData> lamp =
            new(static () =>
                Model
                    .Of(static builder =>
                    {
                        builder.Surface = new(Colour.White, 0.3f, 0, 5);
                        builder.Lathe(Vector3.Zero, [(0, 0.06f), (0.06f, 0.06f), (0.1f, 0.03f)], 10);
                    })
                    .Plain!
            ),
        arrow =
            new(static () =>
                Model
                    .Of(static builder =>
                    {
                        builder.Surface = new(Colour.Hex(0xFFE070), 0.4f, 0, 4);
                        // The tip is at the origin, so the arrow is placed by the spot it points
                        // to. Two radii at height 0.22 make the flat shoulder between head and
                        // shaft.
                        builder.Lathe(Vector3.Zero, [(0, 0.004f), (0.22f, 0.16f), (0.22f, 0.06f), (0.45f, 0.06f)], 4);
                    })
                    .Plain!
            );

    /// <summary>The lever; "Open" pulls it.</summary>
    public static AnimatedProp Lever => lever.Value;

    /// <summary>A small lamp, white: tint it.</summary>
    public static MeshData Lamp => lamp.Value;

    /// <summary>An arrow that points down.</summary>
    public static MeshData Arrow => arrow.Value;
}

/*
 * Builds an explosive barrel, a grating for each VentKind, and a floor saw in two parts: the still
 * slot and the blade that moves in it. Each model is built on first read through a Lazy and then
 * shared. Slot, blade and motion are all sized from SawTravel and SawRadius, so the blade stays
 * within its slot when these change. The builder keeps the last surface set, which is why a
 * surface is chosen before the shapes that wear it.
 */
namespace GreyBastion.Art;

/// <summary>Models of traps: an explosive barrel, floor vents and a floor saw. All are striped yellow and black, or glow.</summary>
public static class Hazards
{
    /// <summary>How far the saw runs to each side, in metres.</summary>
    public const float SawTravel = 1.6f;

    /// <summary>
    /// SawHeight is the height of the blade's axle, so a little less than half of the disc lies
    /// below the floor.
    /// </summary>
    private const float SawRadius = 0.55f,
        SawHeight = 0.06f,
        GratingSide = 1.5f;

    private static readonly Surface red = new(Colour.Hex(0xA81A14), 0.4f, 0.2f),
        dark = new(Colour.Hex(0x17181B), 0.6f, 0.4f),
        iron = new(Colour.Hex(0x3A3D44), 0.45f, 0.8f),
        bright = new(Colour.Hex(0xB8C0CC), 0.25f, 1),
        yellow = new(Colour.Hex(0xD8A018), 0.55f),
        sign = new(Colour.Hex(0xFFA62B), 0.4f, 0, 3);

    private static readonly Lazy<Model> barrel = new(static () =>
        Model.Of(static builder =>
        {
            builder.OccludeByPlane(Vector3.UnitY);
            builder.Surface = red;
            // The pairs are height and radius. The two bulges to 0.455 are the hoops, and the last
            // radius of 0 closes the lid.
            builder.Lathe(
                Vector3.Zero,
                [
                    (0, 0.4f),
                    (0.03f, 0.43f),
                    (0.4f, 0.43f),
                    (0.43f, 0.455f),
                    (0.47f, 0.43f),
                    (0.95f, 0.43f),
                    (0.98f, 0.455f),
                    (1.02f, 0.43f),
                    (1.28f, 0.43f),
                    (1.4f, 0.36f),
                    (1.43f, 0.2f),
                    (1.43f, 0),
                ],
                20
            );
            builder.Surface = dark;
            builder.Cylinder(new(0, 1.42f, 0), 0.07f, 0.12f, 8);
            builder.Detail(1, () => builder.At(new(0, 1.56f, 0), 0, () => builder.Ring(Vector3.Zero, 0.11f, 0.018f, 10)));
            // A flame on a dark plate, on all four sides.
            for (var side = 0; side < 4; side++)
                builder.At(
                    Vector3.Zero,
                    side * 90,
                    () =>
                        builder.At(
                            Matrix4x4.CreateRotationZ(MathF.PI / 4) * Matrix4x4.CreateTranslation(0, 0.71f, 0.425f),
                            () =>
                            {
                                // The plate is turned by 45° before it is moved out, so it stands
                                // on a corner. Its front comes 1 cm past the barrel's side, which
                                // curves away behind it.
                                builder.Surface = dark;
                                builder.Box(Vector3.Zero, new(0.32f, 0.32f, 0.03f), 0.01f, Sides.Back);
                                builder.Surface = sign;
                                // In the turned frame (1, 1) points straight up. The larger square
                                // therefore sits low and the smaller one above it, and together
                                // they outline the flame, 7 mm in front of the plate.
                                builder.Box(new(-0.02f, -0.02f, 0.012f), new(0.16f, 0.16f, 0.02f), 0.01f, Sides.Back);
                                builder.Box(new(0.05f, 0.05f, 0.012f), new(0.12f, 0.12f, 0.02f), 0.01f, Sides.Back);
                            }
                        )
                );
        })
    );

    /// <summary>
    /// Grate uses (int)vent as the index, so the values of VentKind must count up from 0 in the
    /// order that Enum.GetValues returns them.
    /// </summary>
    private static readonly Lazy<Model>[] gratings =
    [
        .. Enum.GetValues<VentKind>().Select(static vent => new Lazy<Model>(() => Model.Of(builder => Grating(builder, vent)))),
    ];

    private static readonly Lazy<Model> slot = new(static () =>
        Model.Of(static builder =>
        {
            // Travel plus radius to both sides gives 4.3 m, just where the nominal rim of the
            // blade arrives at each end.
            const float Long = 2 * (SawTravel + SawRadius);
            builder.Occludes = false;
            builder.Surface = dark;
            builder.Box(new(0, 0.012f, 0), new(0.16f, 0.012f, Long), 0, Sides.All & ~Sides.Top);
            for (var side = -1; side <= 1; side += 2)
            {
                builder.Surface = iron;
                // The rails start at the slot's edge, 0.08 m from the middle, and end at 0.2 m,
                // where the stripes begin. The extra 0.2 m of length covers the teeth, which reach
                // 5 cm past SawRadius.
                builder.Box(new(side * 0.14f, 0.025f, 0), new(0.12f, 0.05f, Long + 0.2f), 0.015f, Sides.Bottom);
                for (var i = 0; i < 10; i++)
                {
                    builder.Surface = i % 2 == 0 ? yellow : dark;
                    builder.Box(new(side * 0.26f, 0.015f, (i - 4.5f) * Long / 10), new(0.12f, 0.03f, Long / 10), 0, Sides.All & ~Sides.Top);
                }
            }
        })
    );

    /// <summary>
    /// The disc is modelled lying flat, since Lathe turns about y. The quarter turn about z stands
    /// it upright with its axle along x, the axis that the motion rotates about, so it rolls along
    /// z.
    /// </summary>
    private static readonly Lazy<AnimatedProp> saw = new(static () =>
        AnimatedProp.Of(
            [new("Blade", -1, Vector3.Zero)],
            [
                Model.Of(static builder =>
                    builder.At(
                        Matrix4x4.CreateRotationZ(MathF.PI / 2),
                        () =>
                        {
                            builder.Surface = bright;
                            // The outline goes from the axis out to the rim and back to the axis,
                            // which closes both faces of a disc 4 cm thick.
                            builder.Lathe(Vector3.Zero, [(-0.02f, 0), (-0.02f, SawRadius - 0.08f), (0.02f, SawRadius - 0.08f), (0.02f, 0)], 24);
                            // Sixteen teeth at 22.5° fill the circle. Each starts 2 cm inside the
                            // disc, so no gap shows, and slants to a tip at about SawRadius +
                            // 0.05.
                            for (var i = 0; i < 16; i++)
                                builder.At(
                                    Vector3.Zero,
                                    i * 22.5f,
                                    () => builder.Beam(new(0.03f, 0, SawRadius - 0.1f), new(-0.06f, 0, SawRadius + 0.05f), 0.1f, 0.03f)
                                );
                            builder.Surface = red;
                            // The red hub is 4 mm thicker than the disc on each face; at equal
                            // thickness the two would flicker.
                            builder.Lathe(Vector3.Zero, [(-0.024f, 0), (-0.024f, 0.3f), (0.024f, 0.3f), (0.024f, 0)], 16);
                        }
                    )
                ),
            ],
            new AnimatedProp.Motion(
                States.Opened,
                3.2f,
                static (progress, pose) =>
                {
                    // There and back, slowly at the ends; it rolls as it goes.
                    var offset = SawTravel * MathF.Sin(progress * MathF.Tau);
                    // The sine is 0 at both ends of the loop, so it repeats without a jump: the
                    // blade is at +1.6 m after a quarter and at -1.6 m after three quarters.
                    pose.RootOffset = new(0, SawHeight, offset);
                    // Offset divided by radius is the angle of a wheel that rolls without
                    // slipping; the 4 makes the blade spin four times as fast. At 1.6 m that is
                    // 11.6 rad, nearly two turns. It unwinds on the way back because the angle
                    // follows the offset.
                    pose.Rotations[0] = Quaternion.CreateFromAxisAngle(Vector3.UnitX, offset / SawRadius * 4);
                },
                Loops: true
            )
        )
    );

    /// <summary>The barrel that explodes.</summary>
    public static Model Barrel => barrel.Value;

    /// <summary>The slot in which the saw runs.</summary>
    public static Model Slot => slot.Value;

    /// <summary>The blade of the saw; "Opened" runs it up and down its slot.</summary>
    public static AnimatedProp Saw => saw.Value;

    /// <summary>A floor vent, 1.5 m wide.</summary>
    public static Model Grate(VentKind vent) => gratings[(int)vent].Value;

    /// <summary>
    /// Builds one vent from the bottom up: a coloured plate, bars over it and a striped rim. The
    /// kind changes only the plate; kinds without an arm of their own get the pale blue.
    /// </summary>
    private static void Grating(ModelBuilder builder, VentKind vent)
    {
        const float Rim = 0.14f,
            Long = GratingSide - Rim;
        builder.Occludes = false;
        builder.Surface = new(
            vent switch
            {
                VentKind.Fire => Colour.Hex(0xFF5A18),
                VentKind.Poison => Colour.Hex(0x7CFF3A),
                _ => Colour.Hex(0xA8D8FF),
            },
            0.5f,
            0,
            vent == VentKind.Fire ? 2 : 0.25f
        );
        builder.Box(new(0, 0.008f, 0), new(GratingSide - 0.3f, 0.01f, GratingSide - 0.3f), 0, Sides.All & ~Sides.Top);
        builder.Surface = iron;
        // Bars 0.12 m wide at 0.25 m spacing leave gaps of 0.13 m for the plate to shine through.
        // They start 2 mm above it.
        for (var i = 0; i < 5; i++)
            builder.Box(new((i - 2) * 0.25f, 0.03f, 0), new(0.12f, 0.03f, GratingSide - 0.26f), 0.006f, Sides.Bottom);
        // The crossbar's top is 5 mm above the bars, so the faces do not coincide.
        builder.Box(new(0, 0.035f, 0), new(GratingSide - 0.26f, 0.03f, 0.08f), 0.006f, Sides.Bottom);
        for (var side = 0; side < 4; side++)
            builder.At(
                Vector3.Zero,
                side * 90,
                () =>
                {
                    for (var i = 0; i < 6; i++)
                    {
                        // A side runs from -0.75 to 0.61 m and the next fills the remaining 0.14
                        // m, so the blocks never overlap. The count must stay even: a side then
                        // ends dark where the next begins yellow, and the pattern goes on round
                        // the corner.
                        builder.Surface = i % 2 == 0 ? yellow : dark;
                        // Each side leaves one corner to the next.
                        builder.Box(new((i - 2.5f) * Long / 6 - Rim / 2, 0.025f, Long / 2), new(Long / 6, 0.05f, Rim), 0, Sides.Bottom);
                    }
                }
            );
    }
}

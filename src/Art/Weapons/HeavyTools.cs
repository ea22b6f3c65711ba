/*
 * Assembles improvised heavy weapons by sending parts to a WeaponBuilder, which takes in the whole
 * result, as nothing is returned. Make first sets what the weapons share, namely the second grip,
 * the pipe and the hit segment, and then a switch on the builder's Id adds the object at the far
 * end. Door, Electric and Case build the shapes that several objects have in common. Door and
 * Electric test Id again, so a changed Id must be changed in both places. The weapon runs up the y
 * axis, with the hands near zero.
 */
namespace GreyBastion.Art;

/// <summary>Builds improvised heavy weapons: a large object on a pipe.</summary>
internal static class HeavyTools
{
    /// <summary>
    /// Variants of these shared surfaces are made with "with", which copies, so tinting one pallet
    /// board leaves planks unchanged for the next.
    /// </summary>
    private static readonly Surface rust = new(Colour.Hex(0x7A4A30), 0.85f, 0.4f),
        white = new(Colour.Hex(0xC9CBC6), 0.45f),
        rubber = new(Colour.Hex(0x1B1C1E), 0.8f),
        planks = new(Colour.Hex(0xA5814F), 0.85f),
        yellow = new(Colour.Hex(0xD09C1C), 0.5f),
        green = new(Colour.Hex(0x3E5B46), 0.55f, 0.3f),
        blue = new(Colour.Hex(0x2C5F86), 0.5f);

    public static void Make(WeaponBuilder s)
    {
        s.SecondGrip = new(0, -0.14f, 0);
        // The plank has its grip cut into its own outline, so it gets no pipe and calls Handle
        // itself in its case.
        if (s.Id != 11308)
        {
            // Each pair is a distance along the axis and a radius; starting and ending at radius 0
            // closes both ends. The top at 0.58 lies above the lower edge of each object, the
            // closest being the stop sign's at about 0.563, so a shorter pipe would leave a gap.
            s.Lathe(s.Dark, default, Vector3.UnitY, [(-0.26f, 0), (-0.26f, 0.017f), (0.58f, 0.017f), (0.58f, 0)], 8);
            s.Handle(-0.23f, 0.07f, 0.0205f, null, 1);
        }
        // No case below replaces this segment, so a new object should fill roughly y 0.3 to 0.95
        // for its hits to match its looks.
        s.HitSegment = (new(0, 0.3f, 0.1f), new(0, 0.95f, 0.1f));
        var middle = new Vector3(0, 0.62f, 0);
        switch (s.Id)
        {
            case 11301: // Stop sign.
                s.Tube(s.Steel, new(0, 0.3f, 0), new(0, 0.95f, 0), 0.015f, 8);
                // The white plate is wider but thinner than the red one. Red therefore stands
                // 0.003 proud on both faces and leaves a white rim showing around it.
                Octagon(s, white, 0.012f, 0.235f);
                Octagon(s, new(Colour.Hex(0xB01E1E), 0.45f), 0.018f, 0.212f);
                // The bar is centred on the red plate's face, at half of 0.018, so half its
                // thickness is sunk and 0.002 shows.
                foreach (var x in (ReadOnlySpan<float>)[1, -1])
                    s.Box(white, new(x * 0.009f, 0.78f, 0), new(0.004f, 0.05f, 0.26f), 0.001f);
                break;
            case 11302 or 11306 or 11315: // Doors of a locker, an oven and a freezer.
                Door(
                    s,
                    s.Id switch
                    {
                        11302 => blue,
                        11306 => s.Dark,
                        _ => white,
                    }
                );
                break;
            case 11303: // Pallet.
                // These darker beams are 0.07 thick, so their faces at x 0.035 meet the inner
                // faces of the boards, which are centred at 0.045 and 0.02 thick.
                for (var i = -1; i <= 1; i++)
                    s.Box(planks with { Albedo = planks.Albedo * 0.8f }, new(0, 0.66f, i * 0.26f), new(0.07f, 0.72f, 0.05f), 0.005f);
                // Boards climb from y 0.34 to 0.98 in steps of 0.128. At 0.09 high they leave gaps
                // of 0.038, through which the beams show.
                for (var i = 0; i < 6; i++)
                    foreach (var x in (ReadOnlySpan<float>)[1, -1])
                        s.Box(
                            planks with
                            {
                                Albedo = planks.Albedo * s.Pick(0.8f, 1.12f),
                            },
                            new(x * 0.045f, 0.34f + i * 0.128f, s.Pick(-0.008f, 0.008f)),
                            new(0.02f, 0.09f, 0.6f),
                            0.004f
                        );
                break;
            case 11304: // Safe.
                Case(s, new(Colour.Hex(0x3C4148), 0.4f, 0.8f), middle, new(0.3f, 0.38f, 0.34f));
                // The body's front is at z 0.17, so this door plate reaches 0.0145 beyond it, and
                // the dial then starts at 0.185, just clear of the plate.
                s.Box(s.Steel, middle + new Vector3(0, 0, 0.172f), new(0.24f, 0.32f, 0.025f), 0.008f);
                s.Lathe(
                    s.Trim,
                    middle + new Vector3(-0.04f, 0.02f, 0.185f),
                    Vector3.UnitZ,
                    [(0, 0), (0, 0.042f), (0.012f, 0.042f), (0.02f, 0.024f), (0.035f, 0.022f), (0.035f, 0)],
                    14
                );
                // 2.094 radians is a third of a turn, which spreads the three spokes evenly around
                // the hub.
                for (var i = 0; i < 3; i++)
                    s.Tube(
                        s.Trim,
                        middle + new Vector3(0.06f, -0.03f, 0.2f),
                        middle + new Vector3(0.06f, -0.03f, 0.2f) + new Vector3(MathF.Sin(i * 2.094f), MathF.Cos(i * 2.094f), 0) * 0.05f,
                        0.007f,
                        6
                    );
                break;
            case 11305: // Heavy saw.
                s.Box(yellow, new(0, 0.33f, -0.03f), new(0.13f, 0.2f, 0.22f), 0.02f);
                s.Tube(s.Dark, new(0.07f, 0.32f, -0.06f), new(0.1f, 0.32f, -0.06f), 0.06f, 12);
                // Plate outlines are given as (z, y) pairs, and the thickness lies along x.
                s.Plate(
                    s.Steel,
                    0.02f,
                    [new(-0.055f, 0.4f), new(0.065f, 0.4f), new(0.06f, 1f), new(0.03f, 1.06f), new(-0.03f, 1.06f), new(-0.06f, 1f)],
                    0.004f
                );
                // The second vector of Spike is an offset from the root, not an end point.
                // Multiplying z by 1 or -1 turns the teeth outwards on both edges.
                for (var i = 0; i < 12; i++)
                    foreach (var z in (ReadOnlySpan<float>)[1, -1])
                        s.Spike(s.Edge, new(0, 0.44f + i * 0.05f, z * 0.058f), new(0, 0.018f, z * 0.04f), 0.013f, 4);
                break;
            case 11307 or 11309: // Boiler, furnace.
                // The callback at the end picks a surface by ring number, so adding or removing a
                // profile point means renumbering 4, 5 and 6 as well.
                s.Lathe(
                    s.Id == 11307 ? new(Colour.Hex(0x8A4B2A), 0.45f, 0.8f) : s.Dark,
                    new(0, 0.34f, 0),
                    Vector3.UnitY,
                    [
                        (0, 0),
                        (0, 0.13f),
                        (0.03f, 0.17f),
                        (0.14f, 0.17f),
                        (0.15f, 0.18f),
                        (0.17f, 0.18f),
                        (0.18f, 0.17f),
                        (0.44f, 0.17f),
                        (0.52f, 0.1f),
                        (0.54f, 0.05f),
                        (0.62f, 0.05f),
                        (0.62f, 0),
                    ],
                    16,
                    1,
                    ring =>
                        ring is 4 or 5 or 6 ? s.Trim
                        : s.Id == 11307 ? rust
                        : s.Dark
                );
                // The fire's front is at z 0.175, just outside the wall radius of 0.17, and the
                // bars after it reach 0.182, so they stand in front of the glow.
                s.Box(s.Glow with { Glow = 2 }, new(0, 0.53f, 0.165f), new(0.13f, 0.09f, 0.02f), 0.004f);
                for (var i = -2; i <= 2; i++)
                    s.Box(s.Dark, new(i * 0.028f, 0.53f, 0.176f), new(0.009f, 0.1f, 0.012f), 0.002f);
                s.Tube(s.Trim, new(0.17f, 0.4f, 0), new(0.2f, 0.85f, 0), 0.016f, 8);
                break;
            case 11308: // Plank with nails.
                // Below y 0.08 the plank is only 0.036 wide, which leaves room for the wrap from
                // -0.2 to 0.06; the uneven top points make the broken end.
                s.Plate(
                    planks,
                    0.028f,
                    [
                        new(-0.018f, -0.23f),
                        new(0.018f, -0.23f),
                        new(0.018f, 0.08f),
                        new(0.05f, 0.22f),
                        new(0.05f, 0.95f),
                        new(0.012f, 0.92f),
                        new(-0.01f, 0.96f),
                        new(-0.05f, 0.91f),
                        new(-0.05f, 0.22f),
                        new(-0.018f, 0.08f),
                    ],
                    0.005f
                );
                s.Handle(-0.2f, 0.06f, 0.027f, new(Colour.Hex(0x8A8070), 0.9f), 0.85f);
                // Nails start at z 0.04, inside the edge at 0.05, so their roots stay buried
                // whatever small tilt Pick gives them.
                for (var i = 0; i < 5; i++)
                    s.Spike(
                        s.Steel,
                        new(s.Pick(-0.005f, 0.005f), 0.62f + i * 0.07f, 0.04f),
                        new(s.Pick(-0.02f, 0.02f), s.Pick(-0.01f, 0.02f), 0.085f),
                        0.005f,
                        5
                    );
                break;
            case 11310 or 11317: // Cold tanks.
                s.Lathe(
                    white,
                    new(0, 0.32f, 0),
                    Vector3.UnitY,
                    [(0, 0), (0, 0.1f), (0.05f, 0.15f), (0.5f, 0.15f), (0.57f, 0.09f), (0.58f, 0.03f), (0.64f, 0.03f), (0.64f, 0)],
                    14,
                    1,
                    ring => ring == 2 && s.Id == 11310 ? s.Glow : white
                );
                // At radius 0.157 the hoops clear the tank wall, 0.15, by 0.007; with an equal
                // radius the two surfaces would coincide.
                for (var i = 0; i < 3; i++)
                    s.Lathe(s.Dark, new(0, 0.42f + i * 0.16f, 0), Vector3.UnitY, [(0, 0), (0, 0.157f), (0.022f, 0.157f), (0.022f, 0)], 14);
                foreach (var x in (ReadOnlySpan<float>)[1, -1])
                    s.Box(s.Glow, new(x * 0.15f, 0.66f, 0), new(0.015f, 0.3f, 0.05f), 0.004f);
                break;
            case 11311 or 11316 or 11318 or 11314: // Electrical equipment.
                Electric(s, middle);
                break;
            case 11312: // Barbecue.
                // The profile is measured from the centre and mirrored about it, so lid and bowl
                // match and the widest point, 0.225, falls at the seam that glows.
                s.Lathe(
                    new(Colour.Hex(0x8C1C18), 0.3f),
                    new(0, 0.62f, 0),
                    Vector3.UnitY,
                    [
                        (-0.16f, 0),
                        (-0.15f, 0.1f),
                        (-0.09f, 0.18f),
                        (-0.012f, 0.215f),
                        (-0.008f, 0.225f),
                        (0.008f, 0.225f),
                        (0.012f, 0.215f),
                        (0.09f, 0.18f),
                        (0.15f, 0.1f),
                        (0.16f, 0),
                    ],
                    16,
                    1,
                    ring => ring is 3 or 4 or 5 ? s.Glow : new(Colour.Hex(0x8C1C18), 0.3f)
                );
                // The legs start inside the body, whose top is at 0.78, and spread upwards to
                // radius 0.2, as the barbecue is held upside down.
                for (var i = 0; i < 3; i++)
                    s.Tube(
                        s.Steel,
                        new(0, 0.72f, 0),
                        new Vector3(0, 0.98f, 0) + new Vector3(MathF.Sin(i * 2.094f), 0, MathF.Cos(i * 2.094f)) * 0.2f,
                        0.009f,
                        6
                    );
                break;
            case 11313: // Ice box.
                Case(s, blue, middle - new Vector3(0, 0.04f, 0), new(0.24f, 0.24f, 0.42f));
                Case(s, white, middle + new Vector3(0, 0.12f, 0), new(0.26f, 0.07f, 0.44f));
                // Body and lid leave a gap from y 0.70 to 0.705. This strip spans 0.694 to 0.706,
                // so it fills the gap with light.
                s.Box(s.Glow, middle + new Vector3(0, 0.08f, 0), new(0.25f, 0.012f, 0.43f), 0.002f);
                break;
            default: // Street bin.
                // An Id without a case of its own ends up here. After the lip at 0.46 the profile
                // runs back down to 0.1 at a smaller radius, which makes the bin hollow.
                s.Lathe(
                    green,
                    new(0, 0.34f, 0),
                    Vector3.UnitY,
                    [(0, 0), (0, 0.13f), (0.42f, 0.17f), (0.43f, 0.185f), (0.46f, 0.185f), (0.46f, 0.15f), (0.1f, 0.12f), (0.1f, 0)],
                    14
                );
                // Each slat is turned by the same angle that places it, so its flat side faces
                // outwards all the way round.
                for (var i = 0; i < 10; i++)
                    s.Box(
                        s.Dark,
                        new Vector3(MathF.Sin(i * 0.628f), 0, MathF.Cos(i * 0.628f)) * 0.155f + new Vector3(0, 0.55f, 0),
                        new(0.014f, 0.3f, 0.014f),
                        0.003f,
                        Quaternion.CreateFromAxisAngle(Vector3.UnitY, i * 0.628f)
                    );
                break;
        }
    }

    private static void Octagon(WeaponBuilder s, Surface surface, float thick, float radius)
    {
        var outline = new Vector2[8];
        for (var i = 0; i < 8; i++)
        {
            // The half step puts corners at 22.5 degrees, then every 45, so the sign has a flat
            // top. With radius 0.212 the first corner is about (0.196, 0.861).
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.PI / 4);
            outline[i] = new(cos * radius, 0.78f + sin * radius);
        }
        s.Plate(surface, thick, outline, 0.003f);
    }

    private static void Door(WeaponBuilder s, Surface paint)
    {
        s.Box(paint, new(0, 0.7f, 0), new(0.05f, 0.82f, 0.44f), 0.012f);
        // Both arms run once for each face. The else belongs to the Id test, so only 11302 gets
        // slits and the other doors get a framed glowing pane.
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
            if (s.Id == 11302)
                for (var i = 0; i < 5; i++)
                    s.Box(s.Dark, new(x * 0.025f, 0.92f + i * 0.028f, 0), new(0.008f, 0.01f, 0.24f), 0.001f);
            else
            {
                // The frame's outer face is at 0.032 and the pane's at 0.035, so the glow is not
                // hidden by the frame.
                s.Box(s.Trim, new(x * 0.026f, 0.68f, 0), new(0.012f, 0.42f, 0.33f), 0.004f);
                s.Box(s.Glow, new(x * 0.032f, 0.68f, 0), new(0.006f, 0.36f, 0.27f), 0.002f);
            }
        s.Tube(s.Steel, new(0.055f, 0.6f, 0.16f), new(0.055f, 0.8f, 0.16f), 0.01f, 8);
        foreach (var y in (ReadOnlySpan<float>)[0.4f, 1f])
            s.Box(s.Steel, new(0, y, -0.225f), new(0.06f, 0.08f, 0.03f), 0.005f);
    }

    private static void Electric(WeaponBuilder s, Vector3 at)
    {
        // Id 11318 takes the last arm. The later parts are placed from size, so changing a size
        // here moves them along with the body.
        var (paint, size) = s.Id switch
        {
            11311 => (yellow, new Vector3(0.26f, 0.32f, 0.42f)),
            11314 => (rubber, new Vector3(0.17f, 0.2f, 0.27f)),
            11316 => (new Surface(Colour.Hex(0x70767C), 0.5f, 0.6f), new Vector3(0.13f, 0.42f, 0.32f)),
            _ => (green, new Vector3(0.27f, 0.36f, 0.27f)),
        };
        Case(s, paint, at, size);
        // The ribs stand 0.015 out at the sides, further than Case's bands at 0.006, and cover 0.8
        // of the depth to leave the end panels clear.
        for (var i = -2; i <= 2; i++)
            s.Box(s.Dark, at + new Vector3(0, i * size.Y * 0.16f, 0), new(size.X + 0.03f, size.Y * 0.07f, size.Z * 0.8f), 0.004f);
        foreach (var z in (ReadOnlySpan<float>)[1, -1])
        {
            var foot = at + new Vector3(0, size.Y / 2, z * size.Z * 0.28f);
            s.Lathe(
                white,
                foot,
                Vector3.UnitY,
                [
                    (0, 0),
                    (0, 0.03f),
                    (0.02f, 0.03f),
                    (0.025f, 0.018f),
                    (0.035f, 0.03f),
                    (0.05f, 0.03f),
                    (0.055f, 0.018f),
                    (0.065f, 0.026f),
                    (0.08f, 0.026f),
                    (0.08f, 0),
                ],
                10
            );
            // The ball's lowest point is 0.076 above the foot and the insulator ends at 0.08, so
            // they overlap and no gap shows.
            s.Ball(s.Glow, foot + new Vector3(0, 0.1f, 0), 0.024f, 8);
            s.Box(s.Glow, at + new Vector3(0, 0, z * (size.Z / 2 + 0.002f)), new(size.X * 0.5f, size.Y * 0.5f, 0.012f), 0.003f);
        }
    }

    /// <summary>
    /// Takes the centre and full size. The bands sit at 0.44 of the height either way and end at
    /// 0.47, just short of the edges.
    /// </summary>
    private static void Case(WeaponBuilder s, Surface paint, Vector3 at, Vector3 size)
    {
        s.Box(paint, at, size, 0.018f);
        foreach (var y in (ReadOnlySpan<float>)[1, -1])
            s.Box(s.Trim, at + new Vector3(0, y * size.Y * 0.44f, 0), new(size.X + 0.012f, size.Y * 0.06f, size.Z + 0.012f), 0.004f);
    }
}

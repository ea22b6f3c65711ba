/*
 * Builds shafted weapons from the builder's Id, Rarity and Size, and leaves the parts, grips and
 * hit segment in that same builder. Each public method works out a length and a head size, calls
 * Shaft and Handle, picks a head shape by Id and finishes with the segment that hits, placed from
 * the same measures. Named Ids have a fixed shape, while other Ids get one from a remainder, so
 * they are spread over the shapes without a table. Head makes axe blades and also the side points
 * of one spear, and Barrel makes round hammer heads. The shaft lies on the y axis and heads face
 * +z.
 */
namespace GreyBastion.Art;

/// <summary>Builds axes, hammers and spears.</summary>
internal static class Polearms
{
    public static void Axe(WeaponBuilder s)
    {
        // Rarity adds a little length and Size scales the sum: Rarity 3 and Size 1 give 0.46 +
        // 0.045 = 0.505.
        var length = (0.46f + s.Rarity * 0.015f) * s.Size;
        // Passing null leaves the choice of surface to Shaft, which decides by Rarity.
        Shaft(s, -0.13f, length, 0.0145f, s.Id == 11202 ? new(Colour.Hex(0xC2281E), 0.5f) : null);
        s.Handle(-0.075f, 0.075f, 0.0175f, null, 0.85f);
        var size = (0.1f + s.Rarity * 0.009f) * s.Size;
        // The remainder gives 0 to 4, exactly the styles Head draws. For example, 11204 gives 4
        // and 11206 gives 1.
        var style = s.Id switch
        {
            11201 or 11202 => 0,
            11203 => 1,
            11205 or 11211 or 11217 => 4,
            11210 => 2,
            11207 => 3,
            _ => s.Id % 5,
        };
        Head(s, length - size * 0.45f, size, style, 0.011f);
        // The back of the head balances the blade with either a spike or a plain block. The test
        // uses style as well as Id, so an Id that gets style 3 from the remainder has the spike
        // too.
        if (s.Id is 11202 or 11203 || style == 3)
            s.Spike(s.Edge, new(0, length - size * 0.4f, -0.02f), new(0, -0.02f, -size * 1.1f), 0.017f, 4);
        else
            s.Box(s.Steel, new(0, length - size * 0.4f, -0.035f), new(0.032f, 0.045f, 0.035f), 0.005f);
        // Both ends lie 0.75 of size from the blade's centre height, length - 0.45 * size, and 0.9
        // of size forward, near the cutting edge. Moving the head means moving this as well.
        s.HitSegment = (new(0, length - size * 1.2f, size * 0.9f), new(0, length + size * 0.3f, size * 0.9f));
    }

    public static void GreatAxe(WeaponBuilder s)
    {
        s.SecondGrip = new(0, -0.16f, 0);
        var length = (0.88f + s.Rarity * 0.018f) * s.Size;
        Shaft(s, -0.34f, length, 0.017f);
        s.Handle(-0.24f, 0.08f, 0.02f, null, 0.9f);
        // The ball leaves the method early, so it sets its own hit segment and gets neither a
        // blade nor the top spike for high Rarity.
        if (s.Id == 11503) // A spiked ball.
        {
            var at = new Vector3(0, length, 0);
            s.Ball(s.Steel, at, 0.115f, 14);
            for (var i = 0; i < 16; i++)
            {
                // Spikes start 0.1 from the centre, inside the ball's 0.115, and are 0.1 long.
                // Their tips reach 0.2, the same distance the hit segment covers above and below.
                var direction = Around(i, 16);
                s.Spike(s.Edge, at + direction * 0.1f, direction * 0.1f, 0.022f);
            }
            s.Lathe(s.Trim, at - new Vector3(0, 0.16f, 0), Vector3.UnitY, [(0, 0), (0, 0.024f), (0.05f, 0.034f), (0.07f, 0.05f), (0.07f, 0)]);
            s.HitSegment = (new(0, length - 0.2f, 0), new(0, length + 0.2f, 0));
            return;
        }
        var size = (0.165f + s.Rarity * 0.012f) * s.Size;
        var (y, style) = (
            length - size * 0.55f,
            s.Id switch
            {
                11501 => 0,
                11502 or 11510 or 11511 => 2,
                11509 => 3,
                _ => s.Id % 5,
            }
        );
        Head(s, y, size, style, 0.015f);
        // Three kinds of back: a block for two named Ids, a spike when Id divides by 3, otherwise
        // a second blade made by giving Head a negative size. So 11505 gets a spike and 11504 is
        // double-bladed.
        if (s.Id is 11501 or 11502)
            s.Box(s.Steel, new(0, y, -0.045f), new(0.04f, 0.07f, 0.05f), 0.006f);
        else if (s.Id % 3 == 0)
            s.Spike(s.Edge, new(0, y, -0.025f), new(0, 0.03f, -size * 0.95f), 0.026f, 4);
        else
            Head(s, y, -size, style, 0.015f);
        if (s.Rarity >= 4)
            s.Spike(s.Edge, new(0, length, 0), new(0, size * 0.8f, 0), 0.018f, 4);
        s.HitSegment = (new(0, y - size * 0.7f, size * 0.9f), new(0, y + size * 0.9f, size * 0.9f));
    }

    public static void GreatHammer(WeaponBuilder s)
    {
        // This is the middle of the second wrap, 0.27 to 0.41; move them together or the hand will
        // miss the wrap.
        s.SecondGrip = new(0, 0.34f, 0);
        var length = (0.86f + s.Rarity * 0.014f) * s.Size;
        Shaft(s, -0.16f, length, 0.0175f);
        s.Handle(-0.09f, 0.09f, 0.0205f, null, 0.95f);
        s.Handle(0.27f, 0.41f, 0.0205f, null, 0.95f);
        // Nearly every measure of the head is a multiple of this, so heads grow as a whole. Rarity
        // 2 and Size 1 give 0.137.
        var size = (0.115f + s.Rarity * 0.011f) * s.Size;
        var head = new Vector3(0, length, 0);
        // Turns the Id into a shape number first. The remainder yields 5 to 8, and 8 has no case,
        // so it reaches default: 11456 becomes 5 and 11459 becomes 8. Shapes 0 to 4 come only from
        // the Ids named here.
        switch (
            s.Id switch
            {
                11451 => 0,
                11452 => 1,
                11462 => 7,
                11453 => 2,
                11454 => 3,
                11455 => 4,
                _ => 5 + s.Id % 4,
            }
        )
        {
            case 0:
                s.Box(s.Steel, head, new(size * 0.85f, size * 0.85f, size * 2), 0.014f);
                break;
            case 1: // A pneumatic breaker on a pole.
                // The parts overlap along z: the nose starts where the body ends, at 0.8 of size,
                // and the chisel starts at 1.2, inside the nose that ends at 1.25.
                s.Tube(new(Colour.Hex(0xC98A18), 0.5f), head - new Vector3(0, 0, size), head + new Vector3(0, 0, size * 0.8f), size * 0.5f, 12);
                s.Tube(s.Dark, head + new Vector3(0, 0, size * 0.8f), head + new Vector3(0, 0, size * 1.25f), size * 0.25f);
                s.Spike(s.Edge, head + new Vector3(0, 0, size * 1.2f), new(0, 0, size * 0.8f), size * 0.2f, 4);
                break;
            case 2: // Home-made: an engine block in a frame.
                s.Box(new(Colour.Hex(0x6B4A38), 0.8f, 0.5f), head, new(size * 1.2f, size, size * 1.9f), 0.008f);
                // The cylinders start at the block's centre and rise to 0.85 of size. The block's
                // top is at 0.5, so 0.35 shows.
                for (var i = -1; i <= 1; i++)
                    s.Tube(s.Steel, head + new Vector3(0, 0, i * size * 0.6f), head + new Vector3(0, size * 0.85f, i * size * 0.6f), size * 0.22f);
                // Slightly wider and longer than the block, 1.3 against 1.2 and 2.02 against 1.9,
                // so the strap shows on all four sides.
                s.Box(s.Dark, head - new Vector3(0, size * 0.35f, 0), new(size * 1.3f, size * 0.18f, size * 2.02f), 0.004f);
                s.Tube(
                    s.Trim,
                    head + new Vector3(size * 0.65f, size * 0.2f, -size * 0.8f),
                    head + new Vector3(size * 0.65f, size * 0.2f, size * 0.8f),
                    size * 0.12f,
                    8
                );
                break;
            case 3: // A judge's gavel.
                Barrel(s, head, size * 0.72f, size * 2.1f, s.Wood, s.Trim);
                break;
            case 4: // A bell.
                // The profile turns back from 1.75 to 1.4 after the lip, which hollows the mouth.
                // Counted from the head's centre, the lip is at 0.85 of size and the inner floor
                // at 0.5.
                s.Lathe(
                    s.Trim,
                    head + new Vector3(0, 0, -size * 0.9f),
                    Vector3.UnitZ,
                    [
                        (0, 0),
                        (0, size * 0.3f),
                        (size * 0.4f, size * 0.62f),
                        (size * 1.2f, size * 0.75f),
                        (size * 1.7f, size * 1.05f),
                        (size * 1.75f, size * 0.95f),
                        (size * 1.4f, size * 0.6f),
                        (size * 1.4f, 0),
                    ],
                    16
                );
                // The clapper spans 0.51 to 0.99 of size along z, so it clears the inner floor and
                // sticks out past the lip.
                s.Ball(s.Dark, head + new Vector3(0, 0, size * 0.75f), size * 0.24f);
                break;
            case 5: // A block with two faces.
                s.Box(s.Steel, head, new(size * 0.9f, size * 0.8f, size * 1.5f), 0.01f);
                // The block ends at 0.75 of size and the faces begin at 0.695, so they bite into
                // it rather than just touch.
                foreach (var z in (ReadOnlySpan<float>)[1, -1])
                    s.Box(s.Edge, head + new Vector3(0, 0, z * size * 0.92f), new(size * 1.15f, size * 1.1f, size * 0.45f), 0.016f);
                break;
            case 6: // A face in front, a spike behind.
                // Shifted forward by 0.2, the barrel reaches back to -0.55 of size, which buries
                // the root of the rear spike at -0.5.
                Barrel(s, head + new Vector3(0, 0, size * 0.2f), size * 0.62f, size * 1.5f, s.Steel, s.Edge);
                s.Spike(s.Edge, head - new Vector3(0, 0, size * 0.5f), new(0, -size * 0.15f, -size * 1.2f), size * 0.42f, 4);
                break;
            case 7: // Studded all over.
                s.Box(s.Steel, head, new(size, size, size * 1.8f), 0.02f);
                // Four studs per face in a square: i % 2 picks the column and i / 2 the row. The
                // division must stay between integers, giving 0, 0, 1, 1, or the rows would drift
                // apart.
                foreach (var z in (ReadOnlySpan<float>)[1, -1])
                    for (var i = 0; i < 4; i++)
                        s.Spike(
                            s.Edge,
                            head + new Vector3((i % 2 - 0.5f) * size * 0.5f, (i / 2 - 0.5f) * size * 0.5f, z * size * 0.88f),
                            new(0, 0, z * size * 0.45f),
                            size * 0.17f,
                            4
                        );
                break;
            default: // Driven by a jet behind it.
                // Both the colour callback and the outline depend on point order, so a new point
                // before the wide striking end also shifts the ring number 4.
                s.Lathe(
                    s.Steel,
                    head - new Vector3(0, 0, size),
                    Vector3.UnitZ,
                    [
                        (0, 0),
                        (0, size * 0.35f),
                        (size * 0.3f, size * 0.5f),
                        (size * 1.3f, size * 0.62f),
                        (size * 1.3f, size * 0.8f),
                        (size * 2.1f, size * 0.8f),
                        (size * 2.2f, size * 0.68f),
                        (size * 2.2f, 0),
                    ],
                    8,
                    1,
                    ring => ring >= 4 ? s.Edge : s.Steel
                );
                // The nozzle points backwards and starts 0.05 of size inside the body. Its profile
                // folds back from 0.35 to 0.1 to leave the mouth hollow.
                s.Lathe(
                    s.Dark,
                    head - new Vector3(0, 0, size * 0.95f),
                    -Vector3.UnitZ,
                    [(0, 0), (0, size * 0.3f), (size * 0.35f, size * 0.48f), (size * 0.33f, size * 0.38f), (size * 0.1f, 0)],
                    10
                );
                break;
        }
        // Runs after the switch, for whichever shape was built. The strips reach 0.55 of size
        // sideways, so a shape shows them only where its body is narrower.
        if (s.Glows)
            foreach (var x in (ReadOnlySpan<float>)[1, -1])
                s.Box(s.Glow, head + new Vector3(x * size * 0.48f, 0, 0), new(size * 0.14f, size * 0.16f, size * 1.1f), 0.003f);
        // The socket climbs from 0.95 to 0.4 of size below the head's centre, covering the place
        // where the shaft goes in.
        s.Lathe(
            s.Trim,
            head - new Vector3(0, size * 0.95f, 0),
            Vector3.UnitY,
            [(0, 0), (0, 0.02f), (size * 0.2f, 0.03f), (size * 0.55f, 0.03f), (size * 0.55f, 0)],
            8
        );
        // Subtracting a vector with a negative z moves forward, so both ends lie at z 0.8 of size,
        // on the striking side.
        s.HitSegment = (head - new Vector3(0, size, -size * 0.8f), head + new Vector3(0, size * 0.6f, size * 0.8f));
    }

    public static void Spear(WeaponBuilder s)
    {
        // The middle of the second wrap, which runs from 0.34 to 0.5.
        s.SecondGrip = new(0, 0.42f, 0);
        var top = (1.12f + s.Rarity * 0.015f) * s.Size;
        Shaft(s, -0.72f, top, 0.0145f, s.Id is 11401 or 11406 or 11414 ? s.Dark : null);
        s.Handle(-0.09f, 0.09f, 0.0175f, null, 1);
        s.Handle(0.34f, 0.5f, 0.0175f, null, 1);
        // The axis points down, so the butt cap grows from the shaft's lower end at -0.72 to a
        // point at -0.84. The first number must match the one given to Shaft.
        s.Lathe(s.Trim, new(0, -0.72f, 0), -Vector3.UnitY, [(0, 0), (0, 0.019f), (0.05f, 0.016f), (0.12f, 0)], 8);
        // The collar covers the shaft from 0.05 below its top to 0.02 above, hiding the joint with
        // the head.
        s.Lathe(s.Trim, new(0, top - 0.05f, 0), Vector3.UnitY, [(0, 0), (0, 0.018f), (0.02f, 0.025f), (0.06f, 0.02f), (0.07f, 0)], 8);
        var length = (0.25f + s.Rarity * 0.022f) * s.Size;
        var width = 0.03f * s.Size;
        // The remainder gives 1 to 4, so shapes 0, 5 and 6 appear only for the Ids named here. For
        // example, 11404 gives 1 and 11403 gives 4.
        switch (
            s.Id switch
            {
                11401 => 0,
                11402 => 1,
                11406 => 5,
                11408 => 3,
                11412 => 6,
                11413 or 11417 => 4,
                11414 => 0,
                _ => 1 + s.Id % 4,
            }
        )
        {
            case 0: // A plain spike.
                s.Spike(s.Edge, new(0, top, 0), new(0, length, 0), 0.018f, 4);
                break;
            case 1: // A leaf with lugs below it.
                // Each row holds a height, then the front and back edges in z, from the base up.
                // The edges end 0.0012 apart, which draws them to a point.
                s.Blade(
                    [
                        (top, width * 0.6f, -width * 0.6f, 0.009f),
                        (top + length * 0.35f, width * 1.3f, -width * 1.3f, 0.008f),
                        (top + length * 1.1f, 0.0006f, -0.0006f, 0.001f),
                    ],
                    true,
                    0.4f
                );
                s.Plate(
                    s.Trim,
                    0.014f,
                    [
                        new(-0.075f, top + 0.02f),
                        new(-0.02f, top - 0.02f),
                        new(0.02f, top - 0.02f),
                        new(0.075f, top + 0.02f),
                        new(0.02f, top + 0.012f),
                        new(-0.02f, top + 0.012f),
                    ]
                );
                break;
            case 2: // A glaive.
                // The edges are uneven here: the front swells to 1.7 of width, then crosses behind
                // the axis at the tip, which gives the backward curve.
                s.Blade(
                    [
                        (top, width * 0.7f, -width * 0.7f, 0.006f),
                        (top + length * 0.6f, width * 1.7f, -width * 0.7f, 0.0055f),
                        (top + length * 1.2f, width * 1.5f, -width * 0.2f, 0.004f),
                        (top + length * 1.7f, -width * 0.4f, -width * 0.5f, 0.001f),
                    ],
                    false,
                    0.3f
                );
                s.Spike(s.Edge, new(0, top + 0.04f, -0.015f), new(0, 0.03f, -0.09f), 0.011f, 4);
                break;
            case 3: // A trident.
                s.Box(s.Trim, new(0, top + 0.015f, 0), new(0.022f, 0.028f, 0.15f), 0.006f);
                // i is the prong's side as well as its index, so 0 stands on the axis and is
                // longer, 1.25 of length against 1. Roots start inside the crossbar, which reaches
                // top + 0.029.
                for (var i = -1; i <= 1; i++)
                    s.Blade(
                        [
                            (top + 0.02f, i * 0.065f + 0.011f, i * 0.065f - 0.011f, 0.006f),
                            (top + length * 0.7f, i * 0.075f + 0.013f, i * 0.075f - 0.013f, 0.005f),
                            (top + length * (i == 0 ? 1.25f : 1f), i * 0.07f + 0.0006f, i * 0.07f - 0.0006f, 0.001f),
                        ],
                        true,
                        0.4f
                    );
                break;
            case 4: // A star with a long point.
                s.Blade(
                    [
                        (top, width * 0.7f, -width * 0.7f, 0.01f),
                        (top + length * 0.3f, width * 1.9f, -width * 1.9f, 0.007f),
                        (top + length * 0.42f, width * 0.8f, -width * 0.8f, 0.008f),
                        (top + length * 1.5f, 0.0006f, -0.0006f, 0.001f),
                    ],
                    true,
                    0.36f
                );
                // Opposite signs of size give a point on either side of the shaft. The size is
                // fixed, so these do not grow with Size or Rarity.
                Head(s, top - 0.03f, 0.07f, 1, 0.01f);
                Head(s, top - 0.03f, -0.07f, 1, 0.01f);
                break;
            case 5: // An antenna.
                s.Spike(s.Edge, new(0, top, 0), new(0, length * 1.3f, 0), 0.012f);
                // The rods shorten as they climb, from a half length of 0.1 at the bottom to 0.04
                // at the fifth.
                for (var i = 0; i < 5; i++)
                    s.Tube(s.Steel, new(0, top + i * 0.05f, -0.1f + i * 0.015f), new(0, top + i * 0.05f, 0.1f - i * 0.015f), 0.0045f, 6);
                break;
            default: // A fire hook.
                s.Spike(s.Edge, new(0, top, 0), new(0, length, 0), 0.016f, 4);
                s.Spike(s.Edge, new(0, top + 0.03f, 0), new(0, -0.06f, 0.14f), 0.015f, 4);
                break;
        }
        if (s.Glows)
            s.Lathe(s.Glow, new(0, top - 0.13f, 0), Vector3.UnitY, [(0, 0), (0, 0.019f), (0.045f, 0.019f), (0.045f, 0)], 8);
        // The ribbons hang from below the collar, a third of a turn apart. They depend on Rarity
        // alone, not on Glows, and "with" dims a copy so the glow ring keeps its strength.
        if (s.Rarity >= 5)
            for (var i = 0; i < 3; i++)
                s.Lathe(
                    s.Glow with
                    {
                        Glow = 0.15f,
                    },
                    new(0, top - 0.06f, 0),
                    new(MathF.Sin(i * 2.1f) * 0.5f, -1, MathF.Cos(i * 2.1f) * 0.5f),
                    [(0, 0), (0, 0.004f), (0.1f, 0.01f), (0.17f, 0.002f), (0.17f, 0)],
                    5
                );
        // A spear hits with its point, so the segment stays on the shaft's axis and runs from just
        // under the head to 1.2 of length.
        s.HitSegment = (new(0, top - 0.1f, 0), new(0, top + length * 1.2f, 0));
    }

    private static void Shaft(WeaponBuilder s, float from, float to, float radius, Surface? surface = null)
    {
        var wood = surface ?? (s.Rarity >= 4 ? s.Dark : s.Wood);
        // The axis starts at the origin, so from and to are plain heights. The butt swells to 1.12
        // of the radius and settles 0.05 further up.
        s.Lathe(
            wood,
            default,
            Vector3.UnitY,
            [(from, 0), (from, radius * 0.9f), (from + 0.01f, radius * 1.12f), (from + 0.05f, radius), (to, radius), (to, 0)],
            8,
            0.85f
        );
        // Besides keeping common weapons plain, this guard keeps Rarity 1 from reaching the
        // division by Rarity - 1.
        if (s.Rarity < 3)
            return;
        // Makes Rarity - 1 rings, and the fraction stays below 1, so none sits at the upper limit.
        // Rarity 3 gives 0 and 0.5: one ring near the butt and one halfway up. They take the
        // shaft's 8 and 0.85 so that their shape follows it.
        for (var i = 0; i < s.Rarity - 1; i++)
        {
            var y = float.Lerp(from + 0.05f, to - 0.12f, i / (s.Rarity - 1f));
            s.Lathe(s.Trim, new(0, y, 0), Vector3.UnitY, [(0, 0), (0, radius * 1.15f), (0.012f, radius * 1.15f), (0.012f, 0)], 8, 0.85f);
        }
    }

    // An axe's blade, from the shaft at a height towards +z, or -z with a negative size.
    private static void Head(WeaponBuilder s, float y, float size, int style, float thick)
    {
        // Only z keeps the sign, so a negative size mirrors the blade front to back without
        // turning it upside down. Size -0.2 puts the point (0.78, -0.55) at z -0.156 and 0.11
        // below y.
        var (tall, z) = (MathF.Abs(size), size);
        // Outlines are in units of size. Points beyond X 0.55 must follow one another from bottom
        // to top, because the edge below is made from them in that order.
        Vector2[] body = style switch
        {
            0 => [new(-0.1f, -0.28f), new(0.5f, -0.34f), new(0.78f, -0.55f), new(0.78f, 0.5f), new(0.4f, 0.3f), new(-0.1f, 0.3f)],
            1 =>
            [
                new(0, -0.25f),
                new(0.42f, -0.3f),
                new(0.72f, -0.85f),
                new(0.84f, -0.2f),
                new(0.84f, 0.2f),
                new(0.72f, 0.85f),
                new(0.42f, 0.3f),
                new(0, 0.25f),
            ],
            2 => [new(0, -0.4f), new(0.3f, -0.62f), new(0.86f, -0.75f), new(0.9f, 0.55f), new(0, 0.5f)],
            3 => [new(0, -0.22f), new(0.45f, -0.25f), new(0.6f, -1.05f), new(0.84f, -0.5f), new(0.86f, 0.35f), new(0.4f, 0.28f), new(0, 0.25f)],
            _ =>
            [
                new(0, -0.3f),
                new(0.25f, -0.42f),
                new(0.4f, -0.22f),
                new(0.62f, -0.9f),
                new(0.8f, -0.35f),
                new(0.84f, 0.1f),
                new(0.78f, 0.5f),
                new(0.6f, 1.05f),
                new(0.42f, 0.3f),
                new(0.25f, 0.45f),
                new(0, 0.3f),
            ],
        };
        s.Plate(s.Steel, thick * 2, [.. body.Select(p => new Vector2(p.X * z, y + p.Y * tall))], thick * 0.3f);
        // The ground edge stands out beyond the body.
        var rim = body.Where(p => p.X > 0.55f).ToArray();
        // The edge is a closed strip: up along the rim drawn in by 0.1, then down outside it.
        // Without Reverse the outline would cross itself. The outer shift shrinks with height
        // squared, so the edge bows: (0.78, 0.5) goes to about (0.93, 0.57). Being thinner than
        // the body, the inner part stays hidden.
        s.Plate(
            s.Edge,
            thick * 1.1f,
            [
                .. rim.Select(p => new Vector2((p.X - 0.1f) * z, y + p.Y * tall * 1.02f)),
                .. rim.Reverse().Select(p => new Vector2((p.X + 0.17f - 0.09f * p.Y * p.Y) * z, y + p.Y * tall * 1.14f)),
            ],
            thick * 0.5f
        );
        s.Box(s.Trim, new(0, y, 0), new(thick * 3.2f, tall * 0.62f, 0.05f), 0.006f);
        // The strips are centred on the body's faces at x plus and minus thick, and z carries the
        // sign, so a mirrored blade has them on its own side.
        if (s.Glows)
            foreach (var x in (ReadOnlySpan<float>)[1, -1])
                s.Box(s.Glow, new(x * thick, y, z * 0.4f), new(0.005f, tall * 0.14f, tall * 0.5f), 0.002f);
    }

    /// <summary>
    /// Starts half a length back, so the given point is the centre. Only ring 4 takes the body
    /// surface, so points added ahead of the narrow waist would shift the colours.
    /// </summary>
    private static void Barrel(WeaponBuilder s, Vector3 at, float radius, float length, Surface body, Surface bands) =>
        s.Lathe(
            body,
            at - new Vector3(0, 0, length / 2),
            Vector3.UnitZ,
            [
                (0, 0),
                (0, radius * 0.9f),
                (length * 0.04f, radius),
                (length * 0.2f, radius),
                (length * 0.24f, radius * 0.84f),
                (length * 0.76f, radius * 0.84f),
                (length * 0.8f, radius),
                (length * 0.96f, radius),
                (length, radius * 0.9f),
                (length, 0),
            ],
            14,
            1,
            ring => ring is < 4 or > 4 ? bands : body
        );

    // Evenly spread over a ball.
    private static Vector3 Around(int i, int count)
    {
        // Heights go down in equal steps of 2 / count while the angle turns by a fixed amount, so
        // neighbours do not line up. The half step keeps y off the poles: with 16, it runs from
        // 0.9375 to -0.9375. The square root makes the length 1, provided i stays from 0 to count
        // - 1.
        var y = 1 - 2 * (i + 0.5f) / count;
        var (sin, cos) = MathF.SinCos(i * 2.39996f);
        return new Vector3(cos * MathF.Sqrt(1 - y * y), y, sin * MathF.Sqrt(1 - y * y));
    }
}

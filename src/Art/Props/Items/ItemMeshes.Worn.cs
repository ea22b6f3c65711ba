/*
 * Builds gloves, sandals and eyewear from rods, boxes, plates, discs and lathed rings that are
 * added to an ItemModel. The gloves start from Hand and the plain spectacles from Glasses; both
 * set the tilt and the base shape, and the caller then adds its details in the same coordinates.
 * The wrapped fist, the sandals, the goggles, the monocle and the patch set up their own pose.
 * Items face -z, so a detail shows only where it reaches a little further towards -z than the part
 * behind it. Colour, metal and symbol mostly come from the model, the other surfaces from fields
 * and helpers shared by the partial class.
 */
namespace GreyBastion.Art;

/// <content>Gloves, sandals and glasses.</content>
public static partial class ItemMeshes
{
    /// <summary>A hand: the palm, the fingers from a part of their length on, and a cuff.</summary>
    private static void Hand(ItemModel model, Surface cloth, float fingers, Surface cuff)
    {
        var skin = new Surface(Colour.Hex(0xE2B08C), 0.6f);
        // Callers add their details after this and set no tilt of their own, so their positions
        // are relative to the palm, not to the view.
        model.Tilt(-6, 18, -14);
        model.Box(cloth, new(0, -0.06f, 0), new(0.46f, 0.44f, 0.2f), 0.08f);
        for (var i = 0; i < 4; i++)
        {
            // The roots lie 0.118 apart and symmetric about zero, from -0.177 to 0.177. The length
            // peaks near i = 1.3, which gives about 0.269, 0.324, 0.302 and 0.247, so the second
            // finger is the longest.
            var (x, length) = (i * 0.118f - 0.177f, 0.34f - MathF.Abs(i - 1.3f) * 0.055f);
            // The tip's x is 1.16 times the root's, so the fingers spread. Only the length is
            // scaled by the share covered: at 0.35 the longest sleeve ends at y = 0.253 instead of
            // 0.464.
            model.Rod(cloth, 0.062f, 0.054f, new(x, 0.12f, 0), new(x * 1.16f, 0.14f + length * fingers, -0.02f));
            // Bare fingers are thinner than the sleeves and start at y = 0.2, inside them. At a
            // share of 0.35 the shortest sleeve still reaches y = 0.226, so the start stays
            // covered; a much smaller share would expose it.
            if (fingers < 1)
                model.Rod(skin, 0.048f, 0.04f, new(x * 1.08f, 0.2f, 0), new(x * 1.16f, 0.14f + length, -0.02f));
        }
        // The thumb's sleeve has a fixed length; the share of covered fingers only decides whether
        // a bare tip is added beyond it.
        model.Rod(cloth, 0.08f, 0.06f, new(0.2f, -0.14f, -0.02f), new(0.4f, 0.1f, -0.08f));
        if (fingers < 1)
            model.Rod(skin, 0.055f, 0.045f, new(0.34f, 0.02f, -0.06f), new(0.43f, 0.15f, -0.09f));
        // Each pair is a height and a radius. The profile starts and ends almost on the axis,
        // which closes the cuff at both ends.
        model.Lathe(cuff, [(-0.52f, 0.001f), (-0.52f, 0.25f), (-0.26f, 0.2f), (-0.24f, 0.001f)], 20, 0.56f);
    }

    /// <summary>A knitted glove with a turned-up cuff.</summary>
    private static void WoolGlove(ItemModel model)
    {
        Hand(model, model.Paint, 1, cream);
        // Each V ends at the x where the next one begins, for example -0.12 for the first two, so
        // seven of them read as one zigzag. The palm's front lies at z = -0.1, so the yarn is half
        // sunk into it.
        for (var i = 0; i < 7; i++)
            model.Rod(
                new(model.Colour.Mix(Colour.White, 0.7f), 0.9f),
                0.014f,
                0.014f,
                new(i * 0.06f - 0.18f, 0.08f, -0.105f),
                new(i * 0.06f - 0.15f, 0.02f, -0.105f),
                new(i * 0.06f - 0.12f, 0.08f, -0.105f)
            );
        // The ribs lean in and move from z = -0.245 to -0.205 because the cuff narrows from a
        // radius of 0.25 to 0.2 towards the hand.
        for (var i = -3; i <= 3; i++)
            model.Rod(Dull(0xD8C8A4), 0.014f, 0.014f, new(i * 0.035f, -0.5f, -0.245f), new(i * 0.03f, -0.28f, -0.205f));
    }

    private static void RubberGlove(ItemModel model)
    {
        var rubber = new Surface(model.Colour, 0.12f, 0, 0.05f);
        Hand(model, rubber, 1, rubber);
        // The sleeve's last ring at -0.5 overlaps the cuff from Hand, which starts at -0.52 with
        // the same radius of 0.25, so the two join without a gap or a step.
        model.Lathe(rubber, [(-0.72f, 0.001f), (-0.72f, 0.31f), (-0.67f, 0.31f), (-0.66f, 0.28f), (-0.5f, 0.25f), (-0.5f, 0.001f)], 20, 0.56f);
    }

    /// <summary>A work glove with a patch on its palm.</summary>
    private static void LeatherGlove(ItemModel model)
    {
        Hand(model, model.Paint, 1, Dull(0x3F6FA8));
        model.Box(leather, new(0, -0.06f, -0.1f), new(0.36f, 0.3f, 0.02f), 0.01f);
        // The pads stand 0.125 apart, not 0.118 like the roots, because the fingers have already
        // spread at this height. Pads and plates on other gloves use the same spacing.
        for (var i = 0; i < 4; i++)
            model.Box(leather, new(i * 0.125f - 0.187f, 0.3f, -0.062f), new(0.085f, 0.14f, 0.03f), 0.01f);
    }

    private static void FingerlessGlove(ItemModel model)
    {
        // A share below 1 makes Hand add the skin-coloured fingers and thumb tip.
        Hand(model, model.Paint, 0.35f, new(model.Colour * 0.7f, 0.7f));
        model.Box(new(model.Colour * 0.6f, 0.7f), new(0, -0.36f, -0.21f), new(0.3f, 0.1f, 0.04f), 0.01f);
        // The studs sit at the roots of the fingers, so they use the same 0.118 spacing as Hand.
        for (var i = 0; i < 4; i++)
            model.Sphere(model.Metal, new(i * 0.118f - 0.177f, 0.09f, -0.1f), 0.04f);
    }

    /// <summary>A glove with a moulded guard over the knuckles.</summary>
    private static void TacticalGlove(ItemModel model)
    {
        Hand(model, model.Paint, 1, dark);
        model.Box(dark, new(0, 0.08f, -0.1f), new(0.47f, 0.13f, 0.07f), 0.03f);
        model.Box(dark, new(0, -0.12f, -0.1f), new(0.3f, 0.16f, 0.03f), 0.01f);
        for (var i = 0; i < 4; i++)
            model.Box(dark, new(i * 0.125f - 0.187f, 0.27f, -0.062f), new(0.08f, 0.1f, 0.04f), 0.01f);
    }

    private static void Gauntlet(ItemModel model)
    {
        Hand(model, dark, 1, model.Metal);
        model.Box(model.Metal, new(0, -0.05f, -0.08f), new(0.48f, 0.34f, 0.1f), 0.04f);
        for (var i = 0; i < 4; i++)
        for (var part = 0; part < 3; part++)
            model.Box(model.Metal, new(i * 0.125f - 0.187f, 0.17f + part * 0.1f, -0.05f), new(0.11f, 0.09f, 0.08f), 0.025f);
        model.Lathe(model.Metal, [(-0.6f, 0.001f), (-0.6f, 0.33f), (-0.34f, 0.22f), (-0.3f, 0.001f)], 20, 0.62f);
        model.Sign(Glowing(model.Colour, 0.9f), model.Symbol, new(0, -0.05f, -0.14f), 0.28f, 0.03f);
    }

    /// <summary>A fist wrapped in a bandage.</summary>
    private static void BoxingWraps(ItemModel model)
    {
        var skin = new Surface(Colour.Hex(0xE2B08C), 0.6f);
        // The fist does not use Hand, whose fingers are stretched out; here they fold forward from
        // y = 0.3 to 0.08, with the thumb laid across them.
        model.Tilt(-6, 22, -8);
        for (var i = 0; i < 4; i++)
            model.Rod(skin, 0.105f, 0.1f, new(i * 0.165f - 0.25f, 0.3f, 0), new(i * 0.165f - 0.25f, 0.08f, -0.08f));
        model.Rod(skin, 0.1f, 0.085f, new(-0.3f, -0.06f, -0.12f), new(0.1f, -0.02f, -0.2f));
        // Six bands run from y = 0.18 down to -0.445 and narrow from 0.7 to 0.475 towards the
        // wrist. Each is 0.13 high at steps of 0.125, so they overlap slightly, and the roll
        // alternates between -4 and 4 degrees to look hand-wound.
        for (var i = 0; i < 6; i++)
            model.Box(
                i % 2 == 0 ? paper : Dull(0xD9CDB4),
                new(0, 0.18f - i * 0.125f, 0.02f),
                new(0.7f - i * 0.045f, 0.13f, 0.34f),
                0.05f,
                new(0, 0, i % 2 * 8 - 4)
            );
        model.Rod(Dull(0xD8281E), 0.035f, 0.035f, new(0.2f, -0.48f, -0.08f), new(0.34f, -0.58f, -0.1f), new(0.36f, -0.72f, -0.08f));
        model.Box(Dull(0xD8281E), new(0, -0.45f, 0.02f), new(0.48f, 0.09f, 0.32f), 0.03f);
    }

    private static void FlipFlops(ItemModel model)
    {
        // The sign moves each sandal to its own side and reverses its yaw and roll, while the
        // pitch of -24 stays the same for both.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Turned(
                new(side * 0.25f, side * 0.04f, 0),
                new(-24, side * -8, side * -8),
                () =>
                {
                    Vector2[] sole =
                    [
                        new(-0.13f, -0.5f),
                        new(0.13f, -0.5f),
                        new(0.17f, -0.3f),
                        new(0.13f, -0.04f),
                        new(0.2f, 0.24f),
                        new(0.14f, 0.46f),
                        new(-0.04f, 0.52f),
                        new(-0.18f, 0.38f),
                        new(-0.19f, 0.18f),
                        new(-0.13f, -0.04f),
                        new(-0.17f, -0.3f),
                    ];
                    model.Plate(paper, sole, new(0, 0, 0.04f), 0.09f);
                    // The coloured layer uses the same outline at 0.97 of its size, so the paper
                    // layer underneath shows as a thin edge around it.
                    model.Plate(model.Paint, sole, new(0, 0, -0.02f), 0.07f, 0.97f);
                    // Both straps end at the same point between the toes, (0, 0.32, -0.08), and
                    // rise to z = -0.18 halfway to leave room for a foot.
                    foreach (var edge in (ReadOnlySpan<float>)[-1, 1])
                        model.Rod(
                            new(Colour.Hex(0xFFC545), 0.4f),
                            0.04f,
                            0.034f,
                            new(edge * 0.16f, -0.02f, -0.06f),
                            new(edge * 0.12f, 0.14f, -0.18f),
                            new(0, 0.32f, -0.08f)
                        );
                }
            );
    }

    /// <summary>
    /// Lens outlines around their own centre, drawn for the eye on the +x side. The initialisers
    /// must not read surfaces such as dark or paper: C# does not fix the order in which static
    /// fields in different files of a partial class are set.
    /// </summary>
    private static readonly Vector2[] round =
        [.. Enumerable.Range(0, 28).Select(static i => MathF.SinCos(i * MathF.Tau / 28)).Select(static turn => new Vector2(turn.Cos, turn.Sin) * 0.22f)],
        square = [new(-0.2f, -0.15f), new(0.17f, -0.15f), new(0.22f, -0.08f), new(0.23f, 0.15f), new(-0.22f, 0.15f), new(-0.23f, -0.08f)],
        half = [new(-0.2f, 0.09f), new(0.2f, 0.09f), new(0.19f, -0.04f), new(0.11f, -0.13f), new(-0.11f, -0.13f), new(-0.19f, -0.04f)],
        teardrop = [new(-0.22f, 0.14f), new(0.2f, 0.17f), new(0.24f, 0.06f), new(0.18f, -0.12f), new(0.04f, -0.22f), new(-0.1f, -0.18f), new(-0.2f, -0.04f)];

    /// <summary>Glasses with lenses of a shape; it is mirrored for the other eye.</summary>
    private static void Glasses(ItemModel model, Vector2[] lens, Colour left, Colour right, float rim = 0.84f, float thickness = 0.06f)
    {
        model.Tilt(-10, 22, 4);
        foreach (var (side, colour) in (ReadOnlySpan<(int, Colour)>)[(-1, left), (1, right)])
        {
            // Multiplying by -1 flips the outline for the -x eye and leaves the caller's shared
            // array untouched. It also reverses the direction in which the corners run, so Plate
            // receives outlines of both directions.
            Vector2[] outline = [.. lens.Select(corner => corner with { X = corner.X * side })];
            model.Plate(model.Metal, outline, new(side * 0.28f, 0, -0.2f), thickness, 1.08f);
            // The lens is as thick as the frame but 0.015 further forward, so it covers the middle
            // and leaves a rim. For the round outline the frame's radius is 0.22 * 1.08 = 0.238
            // and the lens's 0.2, a rim of about 0.038. A smaller rim argument gives a wider
            // frame.
            model.Plate(new(colour, 0.08f, 0.3f, 0.25f), outline, new(side * 0.28f, 0, -0.215f), thickness, 1.08f * rim);
            model.Rod(model.Metal, 0.025f, 0.02f, new(side * 0.5f, 0.08f, -0.18f), new(side * 0.48f, 0.05f, 0.4f), new(side * 0.46f, -0.08f, 0.54f));
        }
        // The ends at x = -0.08 and 0.08 lie inside the frames, since a round frame reaches in to
        // about 0.05 at this height. An outline with a narrower inner side would need a longer
        // bridge.
        model.Rod(model.Metal, 0.028f, 0.028f, new(-0.08f, 0.06f, -0.2f), new(0.08f, 0.06f, -0.2f));
    }

    private static void RoundGlasses(ItemModel model) => Glasses(model, round, model.Colour, model.Colour);

    private static void Sunglasses(ItemModel model) => Glasses(model, square, model.Colour, model.Colour);

    private static void ReadingGlasses(ItemModel model) => Glasses(model, half, model.Colour, model.Colour);

    private static void StarGlasses(ItemModel model) =>
        Glasses(model, [.. SymbolOutlines.Of(Symbol.Star)[0].Select(static corner => corner * 0.62f)], model.Colour, model.Colour, 0.7f);

    private static void Aviators(ItemModel model)
    {
        Glasses(model, teardrop, model.Colour, model.Colour, 0.9f);
        model.Rod(model.Metal, 0.02f, 0.02f, new(-0.16f, 0.17f, -0.2f), new(0.16f, 0.17f, -0.2f));
    }

    /// <summary>One red and one blue lens in a folded frame, for pictures with depth.</summary>
    private static void CardboardGlasses(ItemModel model)
    {
        // The lens colours are fixed, so the model's own colour has no effect on this item.
        Glasses(model, square, Colour.Hex(0xE8202E), Colour.Hex(0x1FA8F0), 0.72f);
        model.Box(model.Metal, new(0, 0.13f, -0.19f), new(1.08f, 0.1f, 0.03f), 0.004f);
    }

    private static void CrackedGlasses(ItemModel model)
    {
        var crack = new Surface(Colour.Hex(0x1B222C), 0.5f);
        // This has to come first, because it sets the tilt that the cracks and the tape share.
        RoundGlasses(model);
        // Offsets of the cracks' ends from one point near the centre of the -x lens. The middle
        // point takes 0.6 of x but 0.5 of y plus 0.01, which bends the line: (0.1, 0.16) passes
        // (-0.2, 0.11) and ends at (-0.16, 0.18). The ends stay within the frame's outer radius of
        // 0.238.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(0.1f, 0.16f), (0.18f, -0.04f), (0.06f, -0.18f), (-0.13f, -0.12f), (-0.16f, 0.08f)])
            model.Rod(
                crack,
                0.014f,
                0.006f,
                new(-0.26f, 0.02f, -0.255f),
                new(-0.26f + x * 0.6f, 0.03f + y * 0.5f, -0.255f),
                new(-0.26f + x, 0.02f + y, -0.255f)
            );
        // The tape wraps the bridge, so it is centred on the bridge's height and is thicker than
        // the rod.
        model.Box(paper, new(0, 0.06f, -0.22f), new(0.13f, 0.1f, 0.08f), 0.02f);
    }

    /// <summary>Round glasses with an eye that sees more.</summary>
    private static void OracleLenses(ItemModel model)
    {
        RoundGlasses(model);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Sign(Glowing(Colour.Hex(0xFFF2B8), 1.2f), model.Symbol, new(side * 0.28f, 0, -0.26f), 0.3f, 0.02f);
    }

    /// <summary>Two cups on a strap.</summary>
    private static void Goggles(ItemModel model)
    {
        model.Tilt(-10, 22, 4);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Disc(model.Metal, new(side * 0.28f, 0, -0.18f), 0.26f, 0.24f, 36);
            // The lens reaches z = -0.315 and the cup only -0.3, so the lens stays visible, with
            // 0.06 of metal around it.
            model.Disc(new(model.Colour, 0.08f, 0.3f, 0.25f), new(side * 0.28f, 0, -0.27f), 0.2f, 0.09f, 36);
            Strap(model, side, leather);
        }
        model.Rod(model.Metal, 0.05f, 0.05f, new(-0.06f, 0, -0.18f), new(0.06f, 0, -0.18f));
    }

    /// <summary>
    /// The side is a factor, not just a sign: it scales both the distance and the yaw. NightGoggles
    /// passes 0.76 of it, which brings the strap in from x = 0.56 to about 0.43.
    /// </summary>
    private static void Strap(ItemModel model, float side, Surface surface) =>
        model.Box(surface, new(side * 0.56f, 0, 0.06f), new(0.05f, 0.17f, 0.44f), 0.02f, new(0, side * -6, 0));

    private static void SwimGoggles(ItemModel model)
    {
        model.Tilt(-10, 22, 4);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Ball(dark, new(side * 0.26f, 0, -0.16f), new(0.24f, 0.16f, 0.09f), new(0, 0, side * -8));
            model.Ball(new(model.Colour, 0.05f, 0.2f, 0.4f), new(side * 0.26f, 0, -0.2f), new(0.19f, 0.115f, 0.08f), new(0, 0, side * -8));
            // The two cords on each side start 0.06 apart at the cup and spread to 0.192 at the
            // back.
            foreach (var y in (ReadOnlySpan<float>)[-0.06f, 0.06f])
                model.Rod(dark, 0.028f, 0.028f, new(side * 0.48f, y * 0.5f, -0.14f), new(side * 0.56f, y * 1.6f, 0.34f));
        }
        model.Rod(dark, 0.025f, 0.025f, new(-0.06f, 0.02f, -0.18f), new(0.06f, 0.02f, -0.18f));
    }

    /// <summary>One broad lens in a padded frame, on a strap.</summary>
    private static void SkiGoggles(ItemModel model)
    {
        Vector2[] shape =
        [
            new(-0.44f, 0.24f),
            new(0.44f, 0.24f),
            new(0.54f, 0.1f),
            new(0.5f, -0.16f),
            new(0.34f, -0.27f),
            new(0.12f, -0.22f),
            new(0, -0.1f),
            new(-0.12f, -0.22f),
            new(-0.34f, -0.27f),
            new(-0.5f, -0.16f),
            new(-0.54f, 0.1f),
        ];
        model.Tilt(-10, 22, 4);
        model.Plate(model.Metal, shape, new(0, 0, -0.14f), 0.2f);
        // The lens is the same outline at 0.84, so it keeps the notch for the nose and an even
        // look of padding around it. The white streak added next must stay in front of it.
        model.Plate(new(model.Colour, 0.05f, 0.5f, 0.25f), shape, new(0, 0.005f, -0.2f), 0.12f, 0.84f);
        model.Rod(new(Colour.White, 0.2f, 0, 0.4f), 0.02f, 0.02f, new(-0.34f, 0.02f, -0.265f), new(-0.2f, 0.14f, -0.265f));
        Strap(model, -1, Dull(0xE5473C));
        Strap(model, 1, Dull(0xE5473C));
    }

    /// <summary>A clear lens over both eyes in a box with vents, on a strap.</summary>
    private static void SafetyGoggles(ItemModel model)
    {
        Vector2[] shape =
        [
            new(-0.48f, 0.2f),
            new(0.48f, 0.2f),
            new(0.52f, 0),
            new(0.46f, -0.2f),
            new(0.14f, -0.22f),
            new(0.06f, -0.08f),
            new(-0.06f, -0.08f),
            new(-0.14f, -0.22f),
            new(-0.46f, -0.2f),
            new(-0.52f, 0),
        ];
        model.Tilt(-16, 26, 4);
        model.Plate(new(model.Colour * 0.7f, 0.1f, 0.1f, 0.1f), shape, new(0, 0, -0.02f), 0.34f);
        model.Plate(new(model.Colour, 0.05f, 0.1f, 0.2f), shape, new(0, 0, -0.19f), 0.04f, 0.84f);
        // The vents sit on the upper edge of the box, y = 0.2, and behind the lens.
        for (var i = 0; i < 4; i++)
            model.Sphere(dark, new(i * 0.16f - 0.24f, 0.2f, -0.04f), 0.035f);
        Strap(model, -1, dark);
        Strap(model, 1, dark);
    }

    /// <summary>One curved band over both eyes.</summary>
    private static void Visor(ItemModel model)
    {
        model.Tilt(-8, 20, 4);
        Bow(model.Metal, 0.52f, 0.19f);
        // The glowing band is lower than the metal one and its radius 0.025 larger, so it stands
        // out in front. Its inner face at 0.495 lies within the metal, which hides the seam.
        Bow(new(model.Colour, 0.05f, 0.4f, 0.5f), 0.545f, 0.125f);

        // Sweeps a rectangular section through 25 steps from -100 to 100 degrees. Step 12 is
        // straight ahead, at z = 0.2 - radius, or -0.32 for the metal band; the ends curve back
        // past the temples to about z = 0.29. The four corners must keep the same order in each
        // section, because the loft joins neighbouring sections corner by corner.
        void Bow(Surface surface, float radius, float high)
        {
            model.Builder.Surface = surface;
            model.Builder.Loft([
                .. Enumerable
                    .Range(0, 25)
                    .Select(static i => MathF.SinCos(float.Lerp(-100, 100, i / 24f) * MathF.PI / 180))
                    .Select(turn =>
                        new Vector3[]
                        {
                            new(turn.Sin * radius, -high, 0.2f - turn.Cos * radius),
                            new(turn.Sin * radius, high, 0.2f - turn.Cos * radius),
                            new(turn.Sin * (radius - 0.05f), high, 0.2f - turn.Cos * (radius - 0.05f)),
                            new(turn.Sin * (radius - 0.05f), -high, 0.2f - turn.Cos * (radius - 0.05f)),
                        }
                    ),
            ]);
        }
    }

    /// <summary>Two tubes on a mount.</summary>
    private static void NightGoggles(ItemModel model)
    {
        model.Tilt(-12, 30, 4);
        model.Box(dark, new(0, 0.2f, 0.12f), new(0.5f, 0.2f, 0.16f), 0.03f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Rod(model.Metal, 0.16f, 0.18f, new(side * 0.22f, 0, 0.2f), new(side * 0.22f, 0, -0.24f));
            model.Disc(dark, new(side * 0.22f, 0, -0.38f), 0.21f, 0.1f, 30);
            // The glowing disc reaches 0.015 beyond the dark one, which stays visible as a ring
            // around it.
            model.Disc(Glowing(model.Colour, 1.1f), new(side * 0.22f, 0, -0.42f), 0.16f, 0.05f, 30);
            Strap(model, side * 0.76f, leather);
        }
    }

    private static void Monocle(ItemModel model)
    {
        model.Tilt(-6, 18, 0);
        model.Hoop(model.Metal, new(-0.06f, 0.1f, 0), 0.35f, 0.09f);
        model.Disc(new(model.Colour, 0.06f, 0.2f, 0.3f), new(-0.06f, 0.1f, 0.01f), 0.34f, 0.03f, 36);
        model.Sign(Glowing(Colour.Hex(0xFF4A3A), 1), model.Symbol, new(-0.06f, 0.1f, -0.03f), 0.52f, 0.02f);
        // Each link drops by 0.062, while the sine, in radians, swings the chain between x = 0.2
        // and 0.4. Every other link is set back by 0.02 so that neighbours seem to interlock.
        for (var i = 0; i < 10; i++)
            model.Hoop(model.Metal, new(0.3f + MathF.Sin(i * 0.5f) * 0.1f, -0.02f - i * 0.062f, i % 2 * 0.02f), 0.035f, 0.018f);
    }

    private static void Eyepatch(ItemModel model)
    {
        model.Tilt(-6, 16, 6);
        model.Hoop(new(model.Colour * 1.4f, 0.7f), new(0, 0.12f, 0.2f), 0.52f, 0.035f, 0.05f);
        model.Plate(
            new(model.Colour, 0.6f),
            [
                new(-0.3f, 0.2f),
                new(-0.16f, 0.29f),
                new(0.16f, 0.29f),
                new(0.3f, 0.2f),
                new(0.28f, -0.06f),
                new(0.16f, -0.25f),
                new(0, -0.32f),
                new(-0.16f, -0.25f),
                new(-0.28f, -0.06f),
            ],
            new(0, -0.2f, -0.1f),
            0.1f
        );
        // Fourteen stitches form a circle just in front of the patch, beginning at its top. The
        // centre's y of -0.195 follows the patch's own offset of -0.2, so the two have to move
        // together.
        for (var i = 0; i < 14; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 14);
            model.Sphere(Dull(0x9A8468), new(sin * 0.235f, -0.195f + cos * 0.235f, -0.155f), 0.016f);
        }
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Rod(new(model.Colour * 1.4f, 0.7f), 0.022f, 0.022f, new(side * 0.28f, -0.02f, -0.08f), new(side * 0.5f, 0.2f, 0.16f));
    }
}

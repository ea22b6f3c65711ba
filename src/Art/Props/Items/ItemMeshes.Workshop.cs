/*
 * Builds sewing tools, leather, raw materials, machine parts, packs and other gear out of simple
 * shapes on an ItemModel. Where a method tilts the item, it calls Tilt before it adds the first
 * shape. Turned places a group drawn round its own origin, which lets loops repeat a part or
 * mirror it with a side of -1 or 1. Cog is shared by ScrapMetal and Parts, and CoinChest hands the
 * chest itself to the builder-based Box. Some items take their colours from the model, others use
 * fixed ones and look the same whatever the model carries.
 */
namespace GreyBastion.Art;

/// <content>Sewing things, materials, and parts of machines.</content>
public static partial class ItemMeshes
{
    private static void Needle(ItemModel model)
    {
        var thread = new Surface(Colour.Hex(0xE5473C), 0.7f);
        model.Tilt(0, 0, 10);
        model.Rod(model.Metal, 0.045f, 0.036f, new(0.34f, 0.3f, 0), new(0.1f, 0.08f, 0), new(-0.1f, -0.16f, 0));
        // Starts at the point and thickness where the upper rod ends, (-0.1, -0.16) and 0.036, so
        // the two tapers read as one bent needle.
        model.Rod(model.Metal, 0.036f, 0.008f, new(-0.1f, -0.16f, 0), new(-0.22f, -0.42f, 0), new(-0.24f, -0.6f, 0));
        model.Hoop(model.Metal, new(0.4f, 0.37f, 0), 0.07f, 0.035f);
        // The thread begins in the middle of the eye but 0.08 nearer the front, so it seems to
        // come out of the hole.
        model.Rod(
            thread,
            0.02f,
            0.02f,
            new(0.4f, 0.37f, -0.08f),
            new(0.54f, 0.2f, -0.04f),
            new(0.46f, -0.04f, 0),
            new(0.24f, -0.16f, 0),
            new(0.26f, -0.36f, 0),
            new(0.46f, -0.42f, 0)
        );
    }

    private static void SewingKit(ItemModel model)
    {
        model.Tilt(-14, 12);
        foreach (var (x, z, hex) in (ReadOnlySpan<(float, float, int)>)[(-0.28f, 0.12f, 0x3FA9E0), (0.16f, 0.2f, 0xE5473C)])
        {
            // Draws one slice of the current spool between two heights. It captures x and z, so
            // the calls below only state heights and radius.
            void Spool(Surface surface, float low, float high, float radius) =>
                model.Turned(new(x, 0, z), default, () => model.Lathe(surface, [(low, 0.001f), (low, radius), (high, radius), (high, 0.001f)], 24));
            Spool(wood, -0.44f, -0.36f, 0.24f);
            Spool(wood, 0.14f, 0.22f, 0.24f);
            Spool(Dull(hex), -0.36f, 0.14f, 0.2f);
            // Six thin slices stand 0.006 out from the thread body and look like windings. They
            // lie between -0.33 and 0.09, inside the body's -0.36 to 0.14.
            for (var i = 0; i < 6; i++)
                Spool(new(Colour.Hex(hex) * 0.8f, 0.8f), -0.33f + i * 0.08f, -0.31f + i * 0.08f, 0.206f);
        }
        model.Ball(Dull(0xD8283A), new(0.06f, -0.36f, -0.28f), new(0.24f, 0.17f, 0.2f));
        foreach (var (x, hex) in (ReadOnlySpan<(float, int)>)[(-0.06f, 0xFFD23F), (0.06f, 0xF4F6F8), (0.16f, 0x6FCB5A)])
        {
            // Multiplying x by 1.4 at the upper end spreads the pins: the one at 0.16 ends at
            // 0.224. The lower ends are sunk in the cushion.
            model.Rod(steel, 0.012f, 0.012f, new(x, -0.26f, -0.34f), new(x * 1.4f, -0.06f, -0.4f));
            model.Sphere(new(Colour.Hex(hex), 0.2f), new(x * 1.4f, -0.04f, -0.4f), 0.035f);
        }
    }

    private static void Awl(ItemModel model)
    {
        model.Tilt(0, 0, -38);
        model.Lathe(wood, [(0, 0.001f), (0, 0.07f), (0.06f, 0.11f), (0.2f, 0.13f), (0.4f, 0.17f), (0.54f, 0.13f), (0.58f, 0.001f)], 20);
        // The collar runs from -0.06 to 0.05 and overlaps both the handle, which starts at 0, and
        // the blade, which starts at -0.04, so it hides the joint.
        model.Lathe(brass, [(-0.06f, 0.001f), (-0.06f, 0.065f), (0.04f, 0.085f), (0.05f, 0.001f)], 18);
        model.Rod(steel, 0.036f, 0.004f, new(0, -0.04f, 0), new(0, -0.62f, 0));
    }

    private static void Shears(ItemModel model)
    {
        // Both halves turn about the origin, by 17 degrees each way, and the side also mirrors
        // their x values. They lie 0.07 apart in depth, more than the blade's 0.05, so they cross
        // without cutting into each other. The gold disc covers the pivot.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Turned(
                new(0, 0, side * 0.035f),
                new(0, 0, side * 17),
                () =>
                {
                    model.Plate(
                        steel,
                        [new(-0.05f * side, -0.12f), new(0.07f * side, -0.06f), new(0.05f * side, 0.3f), new(-0.03f * side, 0.6f), new(-0.06f * side, 0.1f)],
                        default,
                        0.05f
                    );
                    model.Rod(dark, 0.045f, 0.045f, new(0, -0.1f, 0), new(side * 0.03f, -0.24f, 0));
                    model.Hoop(dark, new(side * 0.07f, -0.4f, 0), 0.13f, 0.07f);
                }
            );
        model.Disc(gold, new(0, 0, -0.07f), 0.045f, 0.04f, 16);
    }

    private static void Thimble(ItemModel model)
    {
        model.Tilt(-16, 0, 10);
        model.Lathe(model.Metal, [(-0.44f, 0.3f), (-0.42f, 0.37f), (-0.34f, 0.35f), (0.14f, 0.27f), (0.32f, 0.2f), (0.4f, 0.1f), (0.41f, 0.001f)], 32);
        for (var ring = 0; ring < 5; ring++)
        for (var i = 0; i < 18; i++)
        {
            // Odd rings are shifted by half a step, 10 degrees, so the dots of neighbouring rings
            // are staggered.
            var (sin, cos) = MathF.SinCos((i + ring % 2 * 0.5f) * MathF.Tau / 18);
            // Follows the taper of the wall, so the dots stay half sunk in it: at y -0.2 the wall
            // has a radius of about 0.327 and the dots lie at 0.328. A new profile above needs new
            // numbers here.
            var radius = 0.328f - ring * 0.019f;
            model.Sphere(iron, new(sin * radius, -0.2f + ring * 0.09f, cos * radius), 0.024f);
        }
    }

    /// <summary>A ragged piece of leather.</summary>
    private static void Hide(ItemModel model)
    {
        model.Tilt(-16, 18, 8);
        Vector2[] piece =
        [
            new(-0.2f, -0.36f),
            new(-0.42f, -0.5f),
            new(-0.46f, -0.3f),
            new(-0.32f, -0.1f),
            new(-0.36f, 0.16f),
            new(-0.5f, 0.34f),
            new(-0.34f, 0.44f),
            new(-0.14f, 0.3f),
            new(0, 0.46f),
            new(0.14f, 0.3f),
            new(0.36f, 0.46f),
            new(0.5f, 0.3f),
            new(0.34f, 0.12f),
            new(0.34f, -0.12f),
            new(0.48f, -0.34f),
            new(0.36f, -0.48f),
            new(0.16f, -0.36f),
            new(0, -0.42f),
        ];
        // The same outline is drawn twice. The lighter copy, scaled to 0.93 and 0.02 nearer the
        // front, leaves the darker one showing as a raw edge, so both must keep sharing the array.
        model.Plate(new(model.Colour * 0.6f, 0.9f), piece, default, 0.07f);
        model.Plate(new(model.Colour, 0.75f), piece, new(0, 0, -0.02f), 0.07f, 0.93f);
    }

    /// <summary>A roll of leather tied with straps, seen from its end.</summary>
    private static void LeatherRoll(ItemModel model)
    {
        model.Tilt(-18, 38);
        // The quarter turn lays the roll along z, from -0.5 to 0.5, with one end to the front.
        model.Turned(default, new(90, 0, 0), () => model.Lathe(model.Paint, [(-0.5f, 0.001f), (-0.5f, 0.3f), (0.5f, 0.3f), (0.5f, 0.001f)], 28));
        model.Disc(new(model.Colour.Mix(Colour.White, 0.35f), 0.8f), new(0, 0, -0.5f), 0.28f, 0.02f);
        // Three thin hoops just in front of the end disc suggest the layers of the roll; no spiral
        // is modelled.
        foreach (var radius in (ReadOnlySpan<float>)[0.07f, 0.14f, 0.21f])
            model.Hoop(new(model.Colour * 0.5f, 0.8f), new(0, 0, -0.51f), radius, 0.02f, 0.02f);
        // The loose end of the leather is a flat strip that touches the underside, since y -0.29
        // lies just inside the radius of 0.3.
        model.Box(model.Paint, new(0.16f, -0.29f, 0), new(0.44f, 0.035f, 1), 0.01f);
        foreach (var z in (ReadOnlySpan<float>)[-0.26f, 0.24f])
            model.Hoop(dark, new(0, 0, z), 0.3f, 0.05f, 0.09f);
    }

    private static void ScrapMetal(ItemModel model)
    {
        var rust = new Surface(Colour.Hex(0x9A5A34), 0.85f, 0.3f);
        model.Box(iron, new(-0.1f, -0.26f, 0), new(0.8f, 0.06f, 0.5f), 0.01f, new(-24, 20, 8));
        model.Box(rust, new(0.14f, -0.06f, 0.1f), new(0.6f, 0.05f, 0.4f), 0.01f, new(-50, -20, -14));
        model.Rod(iron, 0.06f, 0.06f, new(-0.42f, -0.2f, -0.2f), new(0.2f, 0.36f, 0));
        Cog(model, rust, new(0.18f, -0.14f, -0.3f), 0.24f);
        model.Disc(iron, new(-0.26f, -0.26f, -0.32f), 0.12f, 0.1f, 6);
        // A dark disc in front of the six-sided one passes for the hole of a nut; nothing is cut
        // out.
        model.Disc(dark, new(-0.26f, -0.26f, -0.35f), 0.05f, 0.08f, 12);
    }

    /// <summary>A toothed wheel.</summary>
    private static void Cog(ItemModel model, Surface surface, Vector3 at, float radius)
    {
        // All sizes are shares of radius, so a cog keeps its proportions at any scale. The teeth
        // are centred at 0.88 and 0.3 long, so their tips reach 1.03 times radius.
        model.Hoop(surface, at, radius * 0.62f, radius * 0.42f, radius * 0.5f);
        for (var i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            // The turn of 36 degrees is a tenth of a circle and points each tooth outwards. A
            // different number of teeth changes the loop, the angle above and this 36 together.
            model.Box(surface, at + new Vector3(cos, sin, 0) * (radius * 0.88f), new(radius * 0.3f, radius * 0.26f, radius * 0.36f), 0.01f, new(0, 0, i * 36));
        }
    }

    private static void SteelScales(ItemModel model)
    {
        model.Tilt(-8, 18);
        // Rows hold 4, 3, 4 and 3 scales, and odd rows are shifted by half a scale to cover the
        // joints. Scales are 0.36 high but rows only 0.2 apart, and each higher row lies 0.07
        // nearer the front, so it overlaps the one below.
        for (var row = 0; row < 4; row++)
        for (var i = 0; i < 4 - row % 2; i++)
            model.Plate(
                model.Metal,
                [new(-0.14f, 0.16f), new(0.14f, 0.16f), new(0.14f, -0.04f), new(0.08f, -0.15f), new(0, -0.2f), new(-0.08f, -0.15f), new(-0.14f, -0.04f)],
                new(i * 0.27f - 0.405f + row % 2 * 0.135f, row * 0.2f - 0.28f, row * -0.07f),
                0.05f
            );
    }

    private static void Tiles(ItemModel model)
    {
        model.Tilt(-14, 22, 6);
        for (var i = 0; i < 9; i++)
            model.Box(
                i % 2 == 0 ? china : new(Colour.Hex(0x8CC0DC), 0.15f, 0.1f),
                new(i % 3 * 0.3f - 0.3f, i / 3 * 0.3f - 0.3f, 0),
                new(0.285f, 0.285f, 0.1f),
                0.03f
            );
    }

    /// <summary>A dome of black plates.</summary>
    private static void CarbonShell(ItemModel model)
    {
        model.Tilt(-34, 12);
        model.Lathe(new(Colour.Hex(0x585F6C), 0.4f, 0.4f), [(-0.3f, 0.001f), (-0.3f, 0.54f), (-0.22f, 0.54f), (-0.2f, 0.001f)], 28);
        model.Ball(new(Colour.Hex(0x0E1014), 0.6f), new(0, -0.24f, 0), new(0.48f, 0.42f, 0.48f));
        // One plate on top, then six leaning 44 degrees and ten leaning 78. The headings of each
        // ring divide the full circle evenly, 60 and 36 degrees apart.
        Plate(0, 0);
        for (var i = 0; i < 6; i++)
            Plate(44, i * 60 + 30);
        for (var i = 0; i < 10; i++)
            Plate(78, i * 36);

        // The inner turn leans the plate away from the top and the outer one then swings it round
        // the dome. The dark ball is wider than it is high, 0.48 against 0.42, so plates leaning
        // more than 50 degrees are drawn further out, to 0.51 in place of 0.47, and still clear
        // it.
        void Plate(float lean, float heading) =>
            model.Turned(
                new(0, -0.24f, 0),
                new(0, heading, 0),
                () =>
                    model.Turned(
                        default,
                        new(lean, 0, 0),
                        () =>
                            model.Lathe(
                                new(Colour.Hex(0x3A4050), 0.12f, 0.5f),
                                [(0.4f, 0.17f), (lean > 50 ? 0.5f : 0.46f, 0.15f), (lean > 50 ? 0.51f : 0.47f, 0.001f)],
                                6
                            )
                    )
            );
    }

    /// <summary>A drop of quicksilver that reaches out.</summary>
    private static void LivingMetal(ItemModel model)
    {
        var liquid = new Surface(Colour.Hex(0xB8C6DC), 0.04f, 1, 0.05f);
        model.Ball(liquid, default, new(0.3f, 0.27f, 0.26f));
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 7 + 0.2f);
            // The sideways vector is at right angles to the arm and is added only at the tip, so
            // the arm bends. The reach cycles through 0.44, 0.49 and 0.54.
            var (aside, reach) = (new Vector3(-sin, cos, 0) * 0.1f, 0.44f + i % 3 * 0.05f);
            var along = new Vector3(cos, sin, i % 2 * 0.4f - 0.3f);
            // Starts inside the central ball, which hides the joint, and thins out towards the
            // larger drop at the tip.
            model.Rod(liquid, 0.13f, 0.035f, along * 0.2f, along * 0.34f, along * reach + aside);
            model.Sphere(liquid, along * (reach + 0.02f) + aside, 0.06f);
        }
        model.Sphere(liquid, new(0.5f, 0.42f, 0), 0.055f);
        model.Sphere(liquid, new(-0.54f, -0.34f, 0), 0.04f);
    }

    /// <summary>Six-sided columns, as lava leaves them.</summary>
    private static void Basalt(ItemModel model)
    {
        model.Tilt(-24, 20);
        // Set once for all the columns and not put back; anything added after them takes it too.
        model.Builder.Crease = 0.99f;
        foreach (
            var (x, z, high) in (ReadOnlySpan<(float, float, float)>)
                [(0, 0, 0.5f), (0.29f, 0.05f, 0.24f), (-0.28f, 0.06f, 0.32f), (0.13f, -0.27f, 0.06f), (-0.16f, -0.26f, 0.2f), (0.12f, 0.3f, 0.4f)]
        )
            model.Turned(
                new(x, 0, z),
                default,
                () => model.Lathe(new(model.Colour * (0.8f + high * 0.5f), 0.8f), [(-0.5f, 0.001f), (-0.5f, 0.165f), (high, 0.165f), (high, 0.001f)], 6)
            );
    }

    private static void Parts(ItemModel model)
    {
        Cog(model, steel, new(-0.2f, 0.12f, 0), 0.34f);
        // The centres are 0.51 apart and the radii add up to 0.54, so the teeth of the two wheels
        // reach into each other.
        Cog(model, brass, new(0.28f, 0.3f, 0.06f), 0.2f);
        model.Rod(dark, 0.1f, 0.1f, new(-0.36f, -0.36f, -0.06f), new(0.3f, -0.2f, -0.06f));
        // The thinner rod starts where the thick one ends and runs on in nearly the same
        // direction, like a piston out of its cylinder.
        model.Rod(steel, 0.06f, 0.06f, new(0.3f, -0.2f, -0.06f), new(0.54f, -0.14f, -0.06f));
        model.Disc(brass, new(0.36f, -0.42f, -0.1f), 0.1f, 0.1f, 6);
    }

    private static void VenomGland(ItemModel model)
    {
        var sac = new Surface(Colour.Hex(0x7FD63A), 0.15f, 0, 0.3f);
        model.Ball(sac, new(-0.08f, -0.14f, 0), new(0.34f, 0.38f, 0.3f), new(0, 0, 18));
        model.Ball(sac, new(0.24f, 0, 0.04f), new(0.2f, 0.26f, 0.2f), new(0, 0, -20));
        model.Rod(new(Colour.Hex(0xB04A5E), 0.3f), 0.09f, 0.05f, new(0, 0.18f, 0), new(0.06f, 0.36f, 0), new(-0.08f, 0.5f, 0), new(-0.26f, 0.5f, 0));
        // The veins run in front of the sac. Their three points are spaced by 0.1, 0.12 and 0.09,
        // so they spread in the middle and draw together below.
        for (var i = 0; i < 4; i++)
            model.Rod(
                new(Colour.Hex(0x2F7A2A), 0.4f),
                0.018f,
                0.01f,
                new(-0.2f + i * 0.1f, 0.16f, -0.22f),
                new(-0.26f + i * 0.12f, -0.06f, -0.3f),
                new(-0.2f + i * 0.09f, -0.3f, -0.25f)
            );
        model.Ball(sac, new(-0.34f, 0.34f, 0), new(0.045f, 0.07f, 0.045f));
    }

    /// <summary>A glowing ball in a metal cage, with its sign in front.</summary>
    private static void Core(ItemModel model)
    {
        model.Sphere(Glowing(model.Colour, 0.9f), default, 0.36f);
        // A hoop turned by 180 degrees covers itself, so three at steps of 60 fill the whole
        // circle. The extra 15 degrees keep any of them from facing the front squarely.
        foreach (var turn in (ReadOnlySpan<float>)[0, 60, 120])
            model.Turned(default, new(0, turn + 15, 0), () => model.Hoop(iron, default, 0.42f, 0.06f));
        // The quarter turn about x lays this hoop level, as a belt round the upright ones.
        model.Turned(default, new(90, 0, 0), () => model.Hoop(iron, default, 0.42f, 0.06f));
        model.Disc(dark, new(0, 0, -0.42f), 0.26f, 0.06f);
        model.Sign(Glowing(model.Colour, 1.2f), model.Symbol, new(0, 0, -0.46f), 0.38f, 0.04f);
    }

    private static void Flare(ItemModel model)
    {
        model.Tilt(0, 0, -30);
        model.Rod(new(Colour.Hex(0xD8281E), 0.5f), 0.12f, 0.12f, new(0, -0.5f, 0), new(0, 0.06f, 0));
        // Each band is 0.07 high and reaches a radius of 0.13, just outside the stick's 0.12, so
        // it isn't buried in the stick.
        foreach (var y in (ReadOnlySpan<float>)[-0.36f, -0.05f])
            model.Lathe(paper, [(y, 0.123f), (y + 0.01f, 0.13f), (y + 0.06f, 0.13f), (y + 0.07f, 0.123f)], 20);
        model.Lathe(dark, [(0.06f, 0.001f), (0.06f, 0.1f), (0.16f, 0.1f), (0.16f, 0.001f)], 16);
        model.Turned(new(0, 0.36f, 0), default, () => model.Sign(new(Colour.Hex(0xFF5A2E), 0.4f, 0, 1.4f), Symbol.Burst, default, 0.66f, 0.08f));
        model.Sphere(new(Colour.Hex(0xFFF2B8), 0.4f, 0, 2), new(0, 0.36f, 0), 0.16f);
    }

    private static void Scroll(ItemModel model)
    {
        model.Tilt(-6, 16, -8);
        model.Box(paper, default, new(0.64f, 0.8f, 0.03f), 0.006f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Rod(new(Colour.Hex(0xD9C9A4), 0.8f), 0.07f, 0.07f, new(-0.34f, side * 0.43f, -0.02f), new(0.34f, side * 0.43f, -0.02f));
        // The fourth line is shorter, and its centre moves by -0.1 to match: 0 - 0.24 and -0.1 -
        // 0.14 both put the left edge at -0.24.
        for (var i = 0; i < 4; i++)
            model.Box(dark, new(i == 3 ? -0.1f : 0, 0.26f - i * 0.1f, -0.02f), new(i == 3 ? 0.28f : 0.48f, 0.03f, 0.012f), 0.002f);
        model.Disc(new(Colour.Hex(0xC2202E), 0.3f), new(0.12f, -0.2f, -0.04f), 0.17f, 0.06f, 11);
        model.Sign(new(Colour.Hex(0xFF8A7A), 0.3f), model.Symbol, new(0.12f, -0.2f, -0.075f), 0.22f, 0.02f);
    }

    private static void Backpack(ItemModel model)
    {
        model.Tilt(-8, 22);
        model.Box(model.Paint, default, new(0.72f, 0.86f, 0.36f), 0.12f);
        model.Box(new(model.Colour * 0.8f, 0.7f), new(0, -0.2f, -0.22f), new(0.54f, 0.36f, 0.16f), 0.06f);
        model.Box(new(model.Colour * 0.7f, 0.7f), new(0, 0.26f, -0.06f), new(0.76f, 0.3f, 0.36f), 0.08f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Box(leather, new(side * 0.17f, 0.1f, -0.25f), new(0.07f, 0.36f, 0.03f), 0.01f);
            // The buckle is wider than the strap and 0.025 nearer the front, so it shows on top of
            // it.
            model.Box(brass, new(side * 0.17f, 0.02f, -0.275f), new(0.1f, 0.07f, 0.02f), 0.006f);
            model.Rod(leather, 0.05f, 0.05f, new(side * 0.4f, 0.3f, 0.06f), new(side * 0.47f, 0, 0.08f), new(side * 0.4f, -0.3f, 0.06f));
        }
        model.Hoop(leather, new(0, 0.46f, 0), 0.1f, 0.05f);
        model.Sign(Glowing(Colour.Hex(0x8CFF9A), 0.5f), model.Symbol, new(0, -0.2f, -0.32f), 0.3f, 0.04f);
    }

    private static void PotionBelt(ItemModel model)
    {
        model.Tilt(-6, 14, -8);
        model.Box(leather, new(0, 0.12f, 0.04f), new(1.1f, 0.16f, 0.06f), 0.02f);
        model.Box(brass, new(-0.46f, 0.12f, 0), new(0.18f, 0.24f, 0.06f), 0.02f);
        // The small leather block in front of the brass one makes it look like an open frame with
        // the belt behind.
        model.Box(leather, new(-0.46f, 0.12f, -0.015f), new(0.09f, 0.14f, 0.06f), 0.01f);
        for (var i = 0; i < 3; i++)
            model.Turned(
                new(i * 0.29f - 0.16f, -0.06f, -0.06f),
                default,
                () =>
                {
                    model.Lathe(
                        new(Colour.Hex(0xE5303A), 0.1f, 0, 0.5f),
                        [(-0.26f, 0.001f), (-0.24f, 0.08f), (-0.14f, 0.12f), (0.06f, 0.11f), (0.14f, 0.05f), (0.14f, 0.001f)],
                        18
                    );
                    // The cork starts at 0.14, where the glass ends, and is slightly wider than
                    // the neck, so no gap shows between them.
                    model.Lathe(cork, [(0.14f, 0.001f), (0.14f, 0.055f), (0.28f, 0.06f), (0.28f, 0.001f)], 14);
                    // The loop is 0.26 wide and the bottle at most 0.24, so the leather goes right
                    // round the glass.
                    model.Box(leather, new(0, 0, 0), new(0.26f, 0.07f, 0.25f), 0.02f);
                }
            );
    }

    /// <summary>An open pouch with rounds in it: short ones, or long ones for the chevrons of a rifle.</summary>
    private static void AmmoPouch(ItemModel model)
    {
        // The symbol also picks the kind of round: Arrow gives four long ones, any other symbol
        // five short ones.
        var isRifle = model.Symbol == Symbol.Arrow;
        var (count, high, wide) = isRifle ? (4, 0.36f, 0.075f) : (5, 0.18f, 0.07f);
        model.Tilt(-12, 20);
        model.Box(model.Paint, new(0, -0.2f, 0), new(0.84f, 0.52f, 0.32f), 0.06f);
        model.Box(new(model.Colour * 0.75f, 0.7f), new(0, -0.26f, -0.17f), new(0.7f, 0.3f, 0.04f), 0.02f);
        model.Sphere(brass, new(0, -0.16f, -0.2f), 0.04f);
        for (var i = 0; i < count; i++)
            model.Turned(
                new((i - (count - 1) / 2f) * 0.76f / count, 0, 0),
                default,
                () =>
                {
                    model.Lathe(gold, [(-0.1f, 0.001f), (-0.1f, wide), (high * 0.6f, wide), (high * 0.7f, wide * 0.8f), (high * 0.7f, 0.001f)], 16);
                    // The bullet begins at the height and radius where the case ends. For a long
                    // round that is 0.252, with the tip at 0.45; for a short one 0.126 and 0.225.
                    model.Lathe(copper, [(high * 0.7f, wide * 0.8f), (high * 1.05f, wide * 0.55f), (high * 1.25f, 0.001f)], 16);
                }
            );
    }

    /// <summary>An arrow up behind what it raises.</summary>
    private static void Booster(ItemModel model)
    {
        // The arrow has a fixed colour and lies furthest back; the discs and the symbol in front
        // follow the model.
        model.Sign(Glowing(Colour.Hex(0x5FE07A), 0.6f), Symbol.Arrow, new(0.16f, 0.06f, 0.1f), 1, 0.12f);
        model.Disc(new(model.Colour, 0.26f, 0.8f, 0.15f), new(-0.16f, -0.18f, -0.06f), 0.34f, 0.12f);
        model.Disc(new(model.Colour * 0.6f, 0.4f, 0.5f), new(-0.16f, -0.18f, -0.09f), 0.28f, 0.1f);
        model.Sign(Glowing(model.Colour.Mix(Colour.White, 0.4f), 0.6f), model.Symbol, new(-0.16f, -0.18f, -0.16f), 0.38f, 0.05f);
    }

    /// <summary>A chest with coins at its foot.</summary>
    private static void CoinChest(ItemModel model)
    {
        // This is the class's own Box, which builds a whole chest on the builder, not the plain
        // block of model.Box.
        Box(model.Builder, model.Metal, model.Colour, model.Symbol);
        foreach (var (x, y, turn) in (ReadOnlySpan<(float, float, float)>)[(-0.34f, -0.48f, 70), (-0.08f, -0.54f, 76), (0.26f, -0.46f, 20)])
            model.Turned(new(x, y, -0.44f), new(turn, 0, x * 40), () => model.Disc(gold, default, 0.14f, 0.05f, 24));
    }

    private static void Notebook(ItemModel model)
    {
        model.Tilt(-8, 20, -8);
        model.Box(new(Colour.Hex(0x3A4E6A), 0.7f), new(0, 0, 0.06f), new(0.72f, 0.94f, 0.04f), 0.01f);
        model.Box(paper, default, new(0.68f, 0.9f, 0.09f), 0.006f);
        for (var i = 0; i < 6; i++)
            model.Box(Dull(0x5A6A8A), new(0.05f - i % 3 * 0.03f, 0.26f - i * 0.11f, -0.05f), new(0.46f - i % 3 * 0.06f, 0.025f, 0.012f), 0.002f);
        for (var i = 0; i < 9; i++)
            model.Hoop(steel, new(-0.35f, 0.38f - i * 0.095f, 0), 0.055f, 0.02f);
        model.Rod(new(Colour.Hex(0xFFC545), 0.5f), 0.035f, 0.035f, new(0.4f, -0.28f, -0.1f), new(0.14f, 0.14f, -0.12f));
        // The dark tip starts just beyond the lower end of the pencil and follows roughly the same
        // line down to a point.
        model.Rod(dark, 0.03f, 0.004f, new(0.42f, -0.32f, -0.1f), new(0.46f, -0.4f, -0.1f));
    }
}

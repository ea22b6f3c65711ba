/*
 * Builds models of food and drink from simple solids: turned profiles, rods, balls, boxes, plates
 * and discs. Positions are local to the item, with y as height and the viewer on the negative z
 * side, so details meant to be seen sit at a slightly lower z than what they lie on. Where a
 * method tilts the item, it does so before it places the first solid. CakeSlice, Bowl, Mug and Cup
 * set the tilt and draw a base that other methods finish, so their callers run them first and then
 * rely on the heights they leave behind.
 */
namespace GreyBastion.Art;

/// <content>Food and drink.</content>
public static partial class ItemMeshes
{
    /// <summary>
    /// These surfaces are shared, so a new colour here alters several foods at once; greens, for
    /// example, serves Sprig, the carrot, the chili pepper, the tea leaves and the feast. C# does
    /// not define the order in which static fields in different files of a partial class are set,
    /// so an initialiser here must not read a static field declared in another file.
    /// </summary>
    private static readonly Surface crust = Dull(0xB9763A),
        china = new(Colour.Hex(0xE9ECF0), 0.25f, 0.1f),
        cream = Dull(0xFFF3DC),
        greens = Dull(0x5E9A3C),
        bone = new(Colour.Hex(0xEADFC6), 0.6f),
        roast = new(Colour.Hex(0xB5652A), 0.4f, 0, 0.05f);

    private static void Loaf(ItemModel model)
    {
        // The 90 lays the lathe's upright axis on its side, which turns a round profile into a
        // long loaf.
        model.Tilt(-24, 24, 90);
        model.Lathe(model.Paint, [(-0.48f, 0.001f), (-0.42f, 0.16f), (-0.2f, 0.26f), (0.2f, 0.26f), (0.42f, 0.16f), (0.48f, 0.001f)], 18, 0.8f);
        // Three slanted cuts, 0.2 apart along the loaf: the middle one runs from y -0.06 to 0.05
        // while z goes from -0.12 to 0.12.
        for (var i = -1; i <= 1; i++)
            model.Rod(
                new(model.Colour.Mix(Colour.White, 0.45f), 0.9f),
                0.05f,
                0.05f,
                new(0.17f, i * 0.2f - 0.06f, -0.12f),
                new(0.17f, i * 0.2f + 0.05f, 0.12f)
            );
    }

    /// <summary>Two dry slices with spots of mould.</summary>
    private static void StaleBread(ItemModel model)
    {
        // The outline goes once round from the lower left corner, and its right and left halves
        // mirror each other; move a point and its partner with the opposite x must move too.
        Vector2[] slice =
        [
            new(-0.3f, -0.4f),
            new(0.3f, -0.4f),
            new(0.31f, 0.1f),
            new(0.4f, 0.22f),
            new(0.34f, 0.38f),
            new(0.16f, 0.44f),
            new(-0.16f, 0.44f),
            new(-0.34f, 0.38f),
            new(-0.4f, 0.22f),
            new(-0.31f, 0.1f),
        ];
        model.Tilt(-8, 22, 8);
        // The offset is 0 for the front slice, while 0.16 shifts the rear one to (0.144, 0.08,
        // 0.16), so that its edge shows beside and above the front one.
        foreach (var z in (ReadOnlySpan<float>)[0.16f, 0])
        {
            model.Plate(Dull(0x7A5232), slice, new(z * 0.9f, z * 0.5f, z), 0.13f);
            // The crumb is the same outline at 0.86 of its size, which leaves the crust as a rim.
            // With depth centred on the position, the crust's face lies 0.065 before z and the
            // crumb's 0.03 + 0.06 = 0.09, so the crumb is not hidden inside the crust.
            model.Plate(Dull(0xC9AE82), slice, new(z * 0.9f, z * 0.5f, z - 0.03f), 0.12f, 0.86f);
        }
        // The spots are centred at z -0.09, on the face of the front slice's crumb, so they must
        // move if that slice's depth changes.
        foreach (
            var (x, y, size) in (ReadOnlySpan<(float, float, float)>)
                [(-0.14f, 0.2f, 0.09f), (0.12f, -0.16f, 0.11f), (0.18f, 0.22f, 0.05f), (-0.16f, -0.2f, 0.05f)]
        )
            model.Disc(Dull(0x6E8F6A), new(x, y, -0.09f), size, 0.02f, 9);
    }

    private static void Jerky(ItemModel model)
    {
        model.Tilt(0, 14, -24);
        for (var i = 0; i < 3; i++)
        {
            var x = i * 0.27f - 0.27f;
            // Six pieces, each 0.19 high but only 0.16 apart, overlap so that a bent strip shows
            // no gaps. The sine moves a piece in depth and the cosine of the same angle tilts it
            // along that wave, so both angles must change together. In the width, part * i is
            // multiplied before the remainder is taken: strip 0 stays 0.2 wide, while strip 1
            // repeats 0.2, 0.185 and 0.17.
            for (var part = 0; part < 6; part++)
                model.Box(
                    new(Colour.Hex(part % 2 == 0 ? 0x8A2F1C : 0x6E2216), 0.45f),
                    new(x + MathF.Sin(part * 1.3f + i) * 0.03f, part * 0.16f - 0.4f, MathF.Sin(part * 1.1f + i * 2) * 0.05f),
                    new(0.2f - part * i % 3 * 0.015f, 0.19f, 0.06f),
                    0.03f,
                    new(MathF.Cos(part * 1.1f + i * 2) * 18, 0, MathF.Sin(part * 2f + i) * 7)
                );
        }
    }

    private static void BoiledPotato(ItemModel model)
    {
        var flesh = new Surface(Colour.Hex(0xF2DC8C), 0.5f);
        model.Ball(flesh, new(-0.22f, -0.12f, 0), new(0.3f, 0.23f, 0.24f), new(0, 0, 18));
        model.Ball(flesh, new(0.25f, -0.14f, 0.1f), new(0.27f, 0.21f, 0.22f), new(0, 0, -24));
        model.Ball(flesh, new(0.04f, 0.14f, 0.16f), new(0.27f, 0.2f, 0.22f), new(0, 0, 8));
        Sprig(model, new(-0.16f, 0.08f, -0.18f));
        Sprig(model, new(0.2f, 0.05f, -0.1f));
    }

    private static void BakedPotato(ItemModel model)
    {
        model.Tilt(-26, 0, -10);
        model.Ball(Dull(0x8E5F36), default, new(0.5f, 0.3f, 0.32f));
        model.Ball(new(Colour.Hex(0xFBE58E), 0.6f), new(0, 0.14f, -0.06f), new(0.34f, 0.19f, 0.17f));
        // The butter's centre lies just above the flesh, whose top is at 0.14 + 0.19 = 0.33, so
        // its lower half sinks in.
        model.Box(new(Colour.Hex(0xFFD23F), 0.3f), new(0, 0.34f, -0.08f), new(0.17f, 0.08f, 0.15f), 0.03f, new(0, 24, 0));
        Sprig(model, new(-0.2f, 0.27f, -0.14f));
        Sprig(model, new(0.2f, 0.28f, -0.12f));
    }

    /// <summary>
    /// Three short stalks fan out from one point; the middle one rises 0.05 and the outer two only
    /// 0.02, and all lean towards the viewer. The point is in the item's own space, so a caller
    /// that tilts does that first.
    /// </summary>
    private static void Sprig(ItemModel model, Vector3 at)
    {
        for (var i = -1; i <= 1; i++)
            model.Rod(greens, 0.018f, 0.02f, at, at + new Vector3(i * 0.06f, 0.05f - MathF.Abs(i) * 0.03f, -0.02f));
    }

    private static void Carrot(ItemModel model)
    {
        model.Tilt(0, 0, -38);
        model.Lathe(
            new(Colour.Hex(0xF58A2A), 0.6f),
            [(-0.6f, 0.001f), (-0.5f, 0.03f), (-0.1f, 0.12f), (0.12f, 0.165f), (0.2f, 0.15f), (0.23f, 0.05f), (0.23f, 0.001f)],
            16
        );
        foreach (var y in (ReadOnlySpan<float>)[-0.28f, -0.12f, 0.03f, 0.12f])
            model.Rod(Dull(0xC9641A), 0.012f, 0.012f, new(-0.05f - y * 0.1f, y, -0.11f - y * 0.2f), new(0.04f, y + 0.01f, -0.11f - y * 0.2f));
        // C# keeps the sign in a remainder, so i % 2 gives 0, -1, 0, 1, 0. That bends the second
        // leaf forwards and the fourth backwards, while the tips drop from 0.56 in the middle to
        // 0.46 at the sides.
        for (var i = -2; i <= 2; i++)
            model.Rod(greens, 0.035f, 0.05f, new(0, 0.2f, 0), new(i * 0.05f, 0.38f, i % 2 * 0.04f), new(i * 0.13f, 0.56f - MathF.Abs(i) * 0.05f, 0));
    }

    private static void ChiliPepper(ItemModel model)
    {
        // The width shrinks along the path from 0.15 to 0.015, so the points must run from the
        // stalk to the tip.
        model.Rod(
            new(Colour.Hex(0xE0241C), 0.18f, 0.05f, 0.08f),
            0.15f,
            0.015f,
            new(0.22f, 0.26f, 0),
            new(0.14f, 0.06f, 0),
            new(0.02f, -0.12f, 0),
            new(-0.14f, -0.27f, 0),
            new(-0.33f, -0.37f, 0),
            new(-0.5f, -0.4f, 0)
        );
        model.Ball(greens, new(0.24f, 0.36f, 0), new(0.14f, 0.07f, 0.14f), new(0, 0, -16));
        model.Rod(greens, 0.035f, 0.045f, new(0.25f, 0.38f, 0), new(0.31f, 0.48f, 0), new(0.42f, 0.56f, 0));
    }

    private static void Sardines(ItemModel model)
    {
        var tin = new Surface(Colour.Hex(0xC3CAD4), 0.28f, 1);
        model.Tilt(-48, 14, 0);
        model.Box(tin, default, new(0.9f, 0.2f, 0.6f), 0.06f);
        // The tin is a solid box with its top at 0.1, so the oil has to reach 0.045 + 0.07 = 0.115
        // to be seen. Being 0.1 smaller in length and width, it leaves a metal rim of 0.05.
        model.Box(new(Colour.Hex(0xB97A1E), 0.2f), new(0, 0.045f, 0), new(0.8f, 0.14f, 0.5f), 0.04f);
        // The fish lie 0.155 apart and are 0.15 wide, which keeps a gap of 0.005; the row ends at
        // 0.155 + 0.075 = 0.23, inside the oil's edge at 0.25.
        for (var i = -1; i <= 1; i++)
        {
            model.Ball(new(Colour.Hex(0x8FB2C8), 0.2f, 0.5f), new(-0.02f, 0.12f, i * 0.155f), new(0.34f, 0.06f, 0.075f));
            model.Rod(new(Colour.Hex(0x6B8DA6), 0.3f, 0.4f), 0.02f, 0.05f, new(0.28f, 0.12f, i * 0.155f), new(0.37f, 0.12f, i * 0.155f));
        }
        model.Box(tin, new(0, 0.3f, 0.33f), new(0.88f, 0.5f, 0.03f), 0.01f, new(14, 0, 0));
    }

    private static void FortuneCookie(ItemModel model)
    {
        var dough = new Surface(Colour.Hex(0xE2A552), 0.45f);
        // Both halves start from the same point in the middle and mirror each other in x, which
        // gives the folded shape.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Rod(dough, 0.2f, 0.12f, new(0, 0.12f, 0), new(side * 0.2f, 0.08f, 0), new(side * 0.36f, -0.08f, -0.02f), new(side * 0.4f, -0.24f, -0.04f));
        model.Ball(dough, new(0, 0.16f, 0.02f), new(0.24f, 0.2f, 0.2f));
        model.Box(paper, new(0.02f, -0.26f, -0.06f), new(0.62f, 0.13f, 0.015f), 0.004f, new(0, 0, -6));
        // The line of print shares the paper's turn of -6 to stay parallel to it. Its face at
        // -0.078 lies before the paper's at -0.0675, otherwise the paper would cover it.
        model.Box(Dull(0xC23B2E), new(0.02f, -0.26f, -0.072f), new(0.46f, 0.03f, 0.012f), 0.002f, new(0, 0, -6));
    }

    /// <summary>Grilled meat with a rim of fat and a bone like a T.</summary>
    private static void Steak(ItemModel model)
    {
        // The outline is a circle flattened to 0.8 in height, whose radius is bent by two waves.
        // At i = 0 the radius is 0.47 + 0.05 * sin(0.6) - 0.04, about 0.458. The angles stop one
        // step short of a full turn, so the first point is not repeated at the end.
        Vector2[] cut =
        [
            .. Enumerable
                .Range(0, 30)
                .Select(static i => i * MathF.Tau / 30)
                .Select(static turn =>
                    new Vector2(MathF.Cos(turn), MathF.Sin(turn) * 0.8f) * (0.47f + 0.05f * MathF.Sin(turn * 2 + 0.6f) - 0.04f * MathF.Cos(turn * 3))
                ),
        ];
        model.Tilt(-14, 20, 14);
        model.Plate(new(Colour.Hex(0xF3DDB4), 0.5f), cut, default, 0.2f);
        // At 0.88 of the outline the meat leaves the rim of fat visible, and its face at -0.12
        // stands before the fat's at -0.1.
        model.Plate(new(Colour.Hex(0xA8482A), 0.4f), cut, new(0, 0, -0.03f), 0.18f, 0.88f);
        for (var i = -2; i <= 2; i++)
            model.Rod(
                Dull(0x4A1C10),
                0.018f,
                0.018f,
                new(i * 0.15f - 0.1f, -0.24f + MathF.Abs(i) * 0.05f, -0.115f),
                new(i * 0.15f + 0.08f, 0.26f - MathF.Abs(i) * 0.06f, -0.115f)
            );
        model.Rod(bone, 0.045f, 0.045f, new(-0.3f, 0.16f, -0.13f), new(-0.06f, 0.3f, -0.13f));
        // The stem of the T starts at (-0.18, 0.23), the exact middle of the bone above; if one
        // rod moves, work that point out again.
        model.Rod(bone, 0.045f, 0.035f, new(-0.18f, 0.23f, -0.13f), new(0.02f, -0.14f, -0.13f));
    }

    /// <summary>A piece of layer cake in the colour of its dough, seen from its cut side.</summary>
    private static void CakeSlice(ItemModel model)
    {
        // The only tilt for the cakes built on this slice, so their toppings follow it. The layers
        // meet at shared heights and end at 0.14, where CarrotCake and HoneyCake start their own
        // top layer; change that height in all three.
        model.Tilt(-20, 34);
        Wedge(model, model.Paint, -0.32f, -0.12f);
        Wedge(model, cream, -0.12f, -0.06f);
        Wedge(model, model.Paint, -0.06f, 0.14f);
    }

    private static void CarrotCake(ItemModel model)
    {
        CakeSlice(model);
        Wedge(model, cream, 0.14f, 0.24f);
        model.Rod(new(Colour.Hex(0xF58A2A), 0.5f), 0.085f, 0.02f, new(0.12f, 0.3f, 0.2f), new(-0.02f, 0.3f, -0.16f));
        // The two leaves share a root just beyond the thick end of the carrot.
        model.Rod(greens, 0.03f, 0.04f, new(0.13f, 0.32f, 0.22f), new(0.2f, 0.42f, 0.3f));
        model.Rod(greens, 0.03f, 0.04f, new(0.13f, 0.32f, 0.22f), new(0.08f, 0.44f, 0.3f));
    }

    private static void HoneyCake(ItemModel model)
    {
        var honey = new Surface(Colour.Hex(0xFFA41C), 0.08f, 0.1f, 0.25f);
        CakeSlice(model);
        Wedge(model, honey, 0.14f, 0.21f);
        // The drips start at 0.17, inside the honey layer, and keep close to the left cut side. At
        // z 0.05 that side is at x -0.19, and the drip runs from -0.16 to -0.18 while it falls
        // from 0.17 to -0.03.
        foreach (var (x, z, length) in (ReadOnlySpan<(float, float, float)>)[(-0.16f, 0.05f, 0.2f), (-0.24f, 0.25f, 0.12f), (-0.08f, -0.16f, 0.1f)])
            model.Rod(honey, 0.035f, 0.045f, new(x, 0.17f, z), new(x - 0.02f, 0.17f - length, z));
        // Six sides make the disc a cell of honeycomb, and the quarter turn lays it flat, as a
        // disc otherwise faces the viewer.
        model.Turned(new(0.02f, 0.26f, 0.2f), new(90, 0, 0), () => model.Disc(new(Colour.Hex(0xFFD36B), 0.3f, 0, 0.2f), default, 0.13f, 0.08f, 6));
    }

    private static void LemonPie(ItemModel model)
    {
        // The pie repeats the tilt of CakeSlice instead of calling it, because its layers differ
        // in surface and height.
        model.Tilt(-20, 34);
        Wedge(model, crust, -0.3f, -0.22f);
        Wedge(model, new(Colour.Hex(0xFFDE2E), 0.25f, 0, 0.1f), -0.22f, 0.02f);
        Wedge(model, cream, 0.02f, 0.12f);
        // Rows of one, two and three follow the widening slice: at z 0.34 the half width is about
        // 0.286 and the outer ball ends at 0.17 + 0.11 = 0.28. The centres lie on the cream's top
        // at 0.12, so only the upper halves show.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(0, -0.2f), (-0.1f, 0.1f), (0.1f, 0.1f), (-0.17f, 0.34f), (0, 0.34f), (0.17f, 0.34f)])
            model.Ball(cream, new(x, 0.12f, z), new(0.11f, 0.09f, 0.11f));
        model.Turned(
            new(0.02f, 0.27f, 0.12f),
            new(0, -30, 14),
            () =>
            {
                model.Disc(new(Colour.Hex(0xFFD400), 0.4f), default, 0.22f, 0.06f);
                // The flesh is 0.04 smaller in radius than the peel and 0.012 nearer the viewer,
                // so the peel stays visible as a ring.
                model.Disc(new(Colour.Hex(0xFFF6B8), 0.4f), new(0, 0, -0.012f), 0.18f, 0.06f);
                // Each bar crosses the whole slice, so three bars at 0, 60 and 120 degrees mark
                // six segments.
                for (var i = 0; i < 3; i++)
                    model.Box(new(Colour.Hex(0xFFD400), 0.4f), new(0, 0, -0.035f), new(0.34f, 0.02f, 0.03f), 0.002f, new(0, 0, i * 60));
            }
        );
    }

    /// <summary>A slice with its point towards the viewer.</summary>
    private static void Wedge(ItemModel model, Surface surface, float low, float high)
    {
        // Loft takes its surface from the builder, and this setting stays in place after the call.
        model.Builder.Surface = surface;
        model.Builder.Loft([Ring(low), Ring(high)]);
        // Both rings come from one function, so their five points match in number and order, as
        // the loft joins them pairwise. The first is the tip at z -0.5; the last four form a back
        // with bevelled corners.
        static Vector3[] Ring(float y) => [new(0, y, -0.5f), new(0.3f, y, 0.38f), new(0.16f, y, 0.46f), new(-0.16f, y, 0.46f), new(-0.3f, y, 0.38f)];
    }

    /// <summary>A bowl with its contents.</summary>
    private static void Bowl(ItemModel model, Surface bowl, Surface soup)
    {
        model.Tilt(-32, 0);
        // The profile climbs the outside to the rim, then returns down the inside to a floor at
        // 0.04; the radius of 0.001 closes it at the axis.
        model.Lathe(
            bowl,
            [(-0.34f, 0.001f), (-0.34f, 0.2f), (-0.28f, 0.24f), (-0.06f, 0.42f), (0.12f, 0.48f), (0.14f, 0.45f), (0.04f, 0.4f), (0.04f, 0.001f)],
            32
        );
        // At height 0.08 the inner wall is 0.42 wide, exactly the soup's radius there, so no gap
        // shows. The surface ends at 0.085, and whatever floats in the bowl must reach above that.
        model.Lathe(soup, [(0, 0.001f), (0, 0.41f), (0.08f, 0.42f), (0.085f, 0.001f)], 32);
    }

    private static void ChiliConCarne(ItemModel model)
    {
        Bowl(model, new(Colour.Hex(0x4A78A8), 0.3f), new(Colour.Hex(0x9A2A14), 0.35f));
        for (var i = 0; i < 13; i++)
        {
            // A turn of 2.4 radians, about 137.5 degrees, keeps pieces from lining up in rows, and
            // the square root of i spreads them evenly over the area. The first lies in the centre
            // and the last at 0.1 * sqrt(12) = 0.346, which with its own 0.075 just reaches the
            // soup's edge.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var at = new Vector3(sin, 0, cos) * (0.1f * MathF.Sqrt(i)) + new Vector3(0, 0.1f, 0);
            model.Ball(
                new(
                    Colour.Hex(
                        i % 3 == 0 ? 0x5A1A10
                        : i % 3 == 1 ? 0xC8402A
                        : 0x7A4A26
                    ),
                    0.3f
                ),
                at,
                new(0.075f, 0.04f, 0.05f),
                new(0, i * 50, 0)
            );
        }
        model.Rod(new(Colour.Hex(0xE0241C), 0.2f), 0.05f, 0.012f, new(0.04f, 0.17f, -0.1f), new(-0.1f, 0.18f, -0.02f), new(-0.2f, 0.16f, 0.12f));
        model.Rod(greens, 0.02f, 0.025f, new(0.06f, 0.18f, -0.12f), new(0.14f, 0.22f, -0.14f));
    }

    private static void ChickenSoup(ItemModel model)
    {
        Bowl(model, china, new(Colour.Hex(0xF4C542), 0.12f, 0, 0.1f));
        model.Ball(roast, new(0.02f, 0.16f, 0.02f), new(0.19f, 0.13f, 0.14f), new(0, 0, 20));
        model.Rod(bone, 0.035f, 0.035f, new(0.14f, 0.2f, 0.02f), new(0.34f, 0.34f, 0.04f));
        // Two knobs side by side at the outer end of the bone; they must move with that end.
        model.Sphere(bone, new(0.36f, 0.33f, 0.04f), 0.05f);
        model.Sphere(bone, new(0.33f, 0.38f, 0.04f), 0.05f);
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-0.24f, 0.08f), (-0.12f, -0.24f), (0.16f, -0.22f), (0.08f, 0.28f)])
            model.Ball(new(Colour.Hex(0xF58A2A), 0.4f), new(x, 0.09f, z), new(0.06f, 0.03f, 0.06f));
        Sprig(model, new(-0.24f, 0.1f, -0.12f));
    }

    /// <summary>Fish with the marks of a grill and a slice of lemon.</summary>
    private static void Salmon(ItemModel model)
    {
        var flesh = new Surface(Colour.Hex(0xFF8A66), 0.4f, 0, 0.05f);
        model.Tilt(-8, 10, 12);
        model.Ball(flesh, new(-0.06f, 0, 0), new(0.44f, 0.2f, 0.12f));
        // The tail starts at x 0.28, inside the body, which ends at -0.06 + 0.44 = 0.38, so the
        // two join without a gap. The point at 0.52 between the tips cuts the notch.
        model.Plate(flesh, [new(0.28f, 0), new(0.58f, 0.24f), new(0.52f, 0), new(0.58f, -0.24f)], default, 0.07f);
        model.Plate(flesh, [new(-0.1f, 0.14f), new(0.02f, 0.3f), new(0.16f, 0.12f)], default, 0.05f);
        for (var i = 0; i < 4; i++)
            model.Rod(Dull(0x7A2E18), 0.022f, 0.022f, new(i * 0.13f - 0.2f, -0.11f, -0.11f), new(i * 0.13f - 0.15f, 0.12f, -0.11f));
        model.Sphere(dark, new(-0.38f, 0.05f, -0.08f), 0.03f);
        model.Disc(new(Colour.Hex(0xFFD400), 0.4f), new(0.08f, -0.28f, -0.06f), 0.16f, 0.06f);
        // Smaller and 0.01 nearer than the peel, as in LemonPie.
        model.Disc(new(Colour.Hex(0xFFF6B8), 0.4f), new(0.08f, -0.28f, -0.07f), 0.12f, 0.06f);
    }

    private static void IcedTea(ItemModel model)
    {
        model.Tilt(-12, 0, -6);
        model.Lathe(new(Colour.Hex(0xD07A1E), 0.08f, 0.05f, 0.3f), [(-0.5f, 0.001f), (-0.5f, 0.22f), (0.26f, 0.3f), (0.27f, 0.001f)], 28);
        // Only the part above the tea is drawn as glass, as the tea itself forms the lower body.
        // Both profiles meet at height 0.26 and radius 0.3, so they must change together.
        model.Lathe(new(Colour.Hex(0xDDF1FA), 0.08f, 0.1f, 0.1f), [(0.26f, 0.3f), (0.4f, 0.315f), (0.41f, 0.29f), (0.27f, 0.27f)], 28);
        // The cubes are centred at 0.32, above the tea's surface at 0.27, so they stick out of it;
        // the third value gives each a different turn.
        foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(-0.1f, -0.1f, 20), (0.12f, 0, 50), (-0.04f, 0.14f, 5)])
            model.Box(new(Colour.Hex(0xE8F7FF), 0.06f, 0.05f, 0.25f), new(x, 0.32f, z), new(0.17f, 0.17f, 0.17f), 0.03f, new(20, turn, 14));
        model.Rod(Dull(0xE5473C), 0.025f, 0.025f, new(-0.04f, 0.2f, 0), new(-0.18f, 0.72f, 0));
        model.Turned(new(0.29f, 0.38f, -0.08f), new(0, 24, 0), () => model.Disc(new(Colour.Hex(0xFFD400), 0.4f), default, 0.15f, 0.05f));
    }

    private static void Peanuts(ItemModel model)
    {
        var shell = Dull(0xD8A860);
        // Depth follows x: the left pod at -0.22 comes forward to -0.088 and the right one goes
        // back to 0.08, which staggers the heap.
        foreach (var (x, y, turn) in (ReadOnlySpan<(float, float, float)>)[(-0.22f, 0.08f, 34), (0.2f, 0.16f, -28), (0.02f, -0.24f, 80)])
            model.Turned(
                new(x, y, x * 0.4f),
                new(0, 0, turn),
                () =>
                {
                    model.Lathe(shell, [(-0.3f, 0.001f), (-0.25f, 0.1f), (-0.13f, 0.145f), (0, 0.1f), (0.13f, 0.135f), (0.24f, 0.09f), (0.29f, 0.001f)], 14);
                    // The lines run 0.08 apart at the ends and 0.05 at the middle, drawing in
                    // where the shell has its waist of 0.1.
                    for (var i = 0; i < 3; i++)
                        model.Rod(
                            Dull(0xA97A3C),
                            0.012f,
                            0.012f,
                            new(i * 0.08f - 0.08f, -0.18f, -0.11f),
                            new(i * 0.05f - 0.05f, 0, -0.1f),
                            new(i * 0.08f - 0.08f, 0.17f, -0.1f)
                        );
                }
            );
    }

    private static void IceCream(ItemModel model)
    {
        model.Tilt(0, 0, -12);
        model.Lathe(Dull(0xD9974A), [(-0.62f, 0.001f), (-0.58f, 0.03f), (0, 0.23f), (0.03f, 0.25f), (0.06f, 0.24f), (0.06f, 0.001f)], 20);
        // The lower scoops reach down to about -0.04, below the cone's rim at 0.06, so they appear
        // to sit in it.
        model.Sphere(new(Colour.Hex(0xFF9FBF), 0.5f), new(-0.13f, 0.16f, 0), 0.2f);
        model.Sphere(new(Colour.Hex(0x7A4A30), 0.5f), new(0.14f, 0.17f, 0.02f), 0.2f);
        model.Sphere(new(Colour.Hex(0xFFF3D6), 0.5f), new(0, 0.4f, 0), 0.2f);
        // The cherry's underside at 0.55 sinks into the top scoop, which ends at 0.6.
        model.Sphere(new(Colour.Hex(0xE0241C), 0.15f), new(0.02f, 0.62f, 0), 0.07f);
    }

    /// <summary>A mug of what the colour says.</summary>
    private static void Mug(ItemModel model)
    {
        model.Tilt(-26, -16);
        model.Lathe(model.Metal, [(-0.4f, 0.001f), (-0.4f, 0.3f), (-0.36f, 0.33f), (0.34f, 0.33f), (0.36f, 0.31f), (0.26f, 0.29f), (0.26f, 0.001f)], 28);
        // The drink's edge, at radius 0.3, cuts slightly into the inner wall, which closes the
        // seam; its surface at 0.295 stays below the rim at 0.36.
        model.Lathe(new(model.Colour, 0.25f), [(0.2f, 0.001f), (0.2f, 0.3f), (0.29f, 0.3f), (0.295f, 0.001f)], 28);
        // The arc leaves its open side towards the mug, and its ends reach inside the wall, so the
        // handle looks attached.
        model.Hoop(model.Metal, new(0.36f, 0, 0), 0.18f, 0.08f, 0.08f, -110, 110);
    }

    private static void HotCocoa(ItemModel model)
    {
        Mug(model);
        // The cubes span heights 0.27 to 0.37 and so float half sunk in the drink. Their turn
        // comes from x: -0.12 gives -36 degrees and 0.1 gives 30.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-0.12f, -0.08f), (0.1f, -0.1f), (0, 0.1f), (-0.15f, 0.14f)])
            model.Box(cream, new(x, 0.32f, z), new(0.13f, 0.1f, 0.13f), 0.04f, new(8, x * 300, 0));
    }

    /// <summary>A cup on its saucer.</summary>
    private static void Cup(ItemModel model)
    {
        model.Tilt(-28, -14);
        model.Lathe(china, [(-0.36f, 0.001f), (-0.36f, 0.2f), (-0.3f, 0.52f), (-0.27f, 0.5f), (-0.31f, 0.001f)], 32);
        // The foot starts at -0.32, just below the saucer's middle at -0.31, so the cup does not
        // hover.
        model.Lathe(china, [(-0.32f, 0.001f), (-0.32f, 0.14f), (-0.22f, 0.26f), (0.1f, 0.37f), (0.12f, 0.34f), (0.04f, 0.32f), (0.04f, 0.001f)], 32);
        model.Lathe(new(model.Colour, 0.1f, 0, 0.15f), [(0, 0.001f), (0, 0.33f), (0.07f, 0.335f), (0.075f, 0.001f)], 32);
        // The cup narrows downwards, so the lower end of the handle goes 20 degrees further round
        // than the upper one to meet the wall.
        model.Hoop(china, new(0.38f, -0.08f, 0), 0.12f, 0.05f, 0.05f, -120, 100);
    }

    private static void HerbalTea(ItemModel model)
    {
        Cup(model);
        // The leaves are 0.34 long and centred near 0.2, so their lower ends dip into the tea,
        // whose surface is at 0.075.
        foreach (var (turn, at) in (ReadOnlySpan<(float, Vector3)>)[(24, new(-0.05f, 0.2f, -0.02f)), (-38, new(0.1f, 0.18f, 0.04f))])
            model.Ball(greens, at, new(0.07f, 0.17f, 0.02f), new(30, 0, turn));
    }

    private static void GinsengTea(ItemModel model)
    {
        var root = Dull(0xE3C58A);
        Cup(model);
        model.Rod(root, 0.09f, 0.075f, new(0.02f, 0.4f, 0), new(0, 0.18f, -0.04f));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // Legs start near the lower end of the root and arms at 0.33; side mirrors both in x.
            model.Rod(root, 0.06f, 0.02f, new(0, 0.2f, -0.05f), new(side * 0.14f, 0.06f, -0.14f), new(side * 0.2f, 0.07f, -0.24f));
            model.Rod(root, 0.045f, 0.015f, new(0, 0.33f, -0.03f), new(side * 0.17f, 0.27f, -0.06f), new(side * 0.24f, 0.34f, -0.06f));
        }
        model.Rod(greens, 0.03f, 0.04f, new(0.02f, 0.46f, 0), new(0.08f, 0.58f, 0));
    }

    private static void RoyalFeast(ItemModel model)
    {
        model.Tilt(-22, -10);
        model.Lathe(gold, [(-0.3f, 0.001f), (-0.3f, 0.36f), (-0.2f, 0.6f), (-0.17f, 0.58f), (-0.23f, 0.001f)], 36);
        model.Ball(roast, new(0, 0.02f, 0.02f), new(0.36f, 0.27f, 0.26f));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Ball(roast, new(side * 0.24f, 0, -0.18f), new(0.15f, 0.12f, 0.13f), new(0, 0, side * 30));
            model.Rod(bone, 0.035f, 0.035f, new(side * 0.34f, 0.08f, -0.2f), new(side * 0.46f, 0.2f, -0.22f));
            model.Sphere(bone, new(side * 0.48f, 0.22f, -0.22f), 0.055f);
            model.Sphere(new(Colour.Hex(0xE0241C), 0.25f), new(side * 0.4f, -0.12f, 0.14f), 0.1f);
        }
        // The outer leaves move back by 0.04 a step, from z -0.38 to -0.3, which keeps the row
        // near the curve of the round platter.
        for (var i = -2; i <= 2; i++)
            model.Ball(greens, new(i * 0.13f, -0.16f, -0.38f + MathF.Abs(i) * 0.04f), new(0.08f, 0.05f, 0.06f));
    }

    /// <summary>A tin with a label, for food that keeps.</summary>
    private static void Tin(ItemModel model)
    {
        model.Tilt(-20, 0);
        // The profile bulges to 0.36 at both seams, then dips at the top to a lid at 0.37, 0.03
        // below the rim.
        model.Lathe(
            new(Colour.Hex(0xC3CAD4), 0.28f, 1),
            [
                (-0.42f, 0.001f),
                (-0.42f, 0.34f),
                (-0.38f, 0.36f),
                (-0.36f, 0.34f),
                (0.34f, 0.34f),
                (0.36f, 0.36f),
                (0.4f, 0.36f),
                (0.4f, 0.32f),
                (0.37f, 0.3f),
                (0.37f, 0.001f),
            ],
            28
        );
        // The label is an open band around the tin. Its radius starts at 0.341 because at 0.34 it
        // would share the tin's surface and the two would flicker.
        model.Lathe(model.Paint, [(-0.3f, 0.341f), (-0.29f, 0.35f), (0.27f, 0.35f), (0.28f, 0.341f)], 28);
        model.Sign(paper, model.Symbol, new(0, 0, -0.36f), 0.34f, 0.03f);
    }
}

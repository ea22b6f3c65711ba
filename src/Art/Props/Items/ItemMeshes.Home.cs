/*
 * Builds the 3D shapes of household goods and keepsakes by adding boxes, rods, lathes, plates and
 * balls to the ItemModel passed in. Every method returns nothing and works through that model,
 * usually by setting a tilt, then adding the large body, then the details. Dial and Flame are
 * shared parts that item methods place at a given point. Height runs along y and the front faces
 * negative z, so a detail needs a smaller z than the surface behind it to be seen. Builder.Crease
 * is state carried by the model, so a method that changes it part-way affects the shapes it adds
 * afterwards.
 */
namespace GreyBastion.Art;

/// <content>Gifts and goods to sell.</content>
public static partial class ItemMeshes
{
    private static void MusicBox(ItemModel model)
    {
        // The tilt comes before the first shape, as in the other items that set one, so that the
        // whole item is posed together and the coordinates below can stay upright and square.
        model.Tilt(-26, 26);
        model.Box(new(Colour.Hex(0x8E3A2C), 0.4f), new(0, -0.2f, 0), new(0.84f, 0.34f, 0.56f), 0.03f);
        model.Box(Dull(0x3A1D16), new(0, -0.05f, 0), new(0.74f, 0.08f, 0.46f), 0.01f);
        model.Box(new(Colour.Hex(0x8E3A2C), 0.4f), new(0, 0.2f, 0.32f), new(0.84f, 0.56f, 0.06f), 0.02f, new(12, 0, 0));
        model.Sign(gold, Symbol.Note, new(0, 0.2f, 0.25f), 0.42f, 0.03f);
        model.Rod(gold, 0.09f, 0.09f, new(-0.24f, 0.04f, -0.04f), new(0.2f, 0.04f, -0.04f));
        // Places the pins along the drum, whose ends are at x -0.24 and 0.2: i = 0 gives -0.22 and
        // i = 8 gives 0.18. The remainders by 2 and 3 vary height and depth, so the pins look
        // scattered but come out the same on each build.
        for (var i = 0; i < 9; i++)
            model.Sphere(dark, new(i * 0.05f - 0.22f, 0.1f + i % 2 * 0.02f, -0.09f + i % 3 * 0.03f), 0.016f);
        // Three points bend one rod into a crank: out from the side of the case, then up to the
        // height where the wooden knob sits.
        model.Rod(gold, 0.025f, 0.025f, new(0.42f, -0.2f, 0), new(0.56f, -0.2f, 0), new(0.56f, -0.02f, 0));
        model.Sphere(wood, new(0.58f, 0, 0), 0.055f);
    }

    /// <summary>
    /// Draws a clock face around a centre, for PocketWatch and MantelClock. Marker distance and
    /// hand length scale with the radius, but marker size, rod thickness and depth offsets are
    /// fixed, so a much smaller dial would look crowded.
    /// </summary>
    private static void Dial(ItemModel model, Vector3 at, float radius)
    {
        model.Disc(paper, at, radius, 0.06f, 40);
        model.Rod(dark, 0.02f, 0.014f, at + new Vector3(0, 0, -0.045f), at + new Vector3(0.02f, 0.68f * radius, -0.045f));
        // The short hand points right and slightly down. Its offsets 0.44 and -0.2 make an angle
        // of about 114 degrees clockwise from the top, just short of the marker at 120, which
        // suits a long hand standing almost upright.
        model.Rod(dark, 0.024f, 0.016f, at + new Vector3(0, 0, -0.045f), at + new Vector3(0.44f * radius, -0.2f * radius, -0.045f));
        for (var i = 0; i < 12; i++)
        {
            // Sine drives x and cosine drives y, so the markers start at the top and run
            // clockwise: i = 0 lies straight up and i = 3 straight right. With radius 0.31 they
            // sit about 0.26 from the centre.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            model.Box(dark, at + new Vector3(sin * 0.85f * radius, cos * 0.85f * radius, -0.035f), new(0.03f, 0.03f, 0.02f), 0.006f);
        }
    }

    private static void PocketWatch(ItemModel model)
    {
        model.Tilt(0, 14, 0);
        model.Disc(model.Metal, new(0, -0.16f, 0), 0.38f, 0.14f, 40);
        Dial(model, new(0, -0.16f, -0.05f), 0.31f);
        model.Rod(model.Metal, 0.05f, 0.06f, new(0, 0.22f, 0), new(0, 0.29f, 0));
        model.Hoop(model.Metal, new(0, 0.39f, 0), 0.08f, 0.03f);
        // The chain runs right from the ring while a sine wave bends it and the -0.035 step pulls
        // it down: it starts at (0.07, 0.47) and ends near (0.49, 0.16). Odd links sit 0.03
        // further back, so neighbours do not share one plane.
        for (var i = 0; i < 9; i++)
            model.Hoop(model.Metal, new(0.07f + i * 0.052f, 0.47f + MathF.Sin(i * 0.42f) * 0.12f - i * 0.035f, i % 2 * 0.03f), 0.035f, 0.018f);
    }

    private static void MantelClock(ItemModel model)
    {
        model.Tilt(-6, 20);
        model.Box(wood, new(0, -0.42f, 0), new(0.96f, 0.12f, 0.34f), 0.02f);
        // The outline lists the corners in order around the edge, counter-clockwise with x to the
        // right and y up. It is mirrored about x = 0, so a corner moved on one side needs its
        // partner moved too. The bottom edge at -0.36 meets the top of the base box, which is
        // -0.42 plus half of 0.12.
        model.Plate(
            wood,
            [
                new(-0.4f, -0.36f),
                new(0.4f, -0.36f),
                new(0.4f, 0.12f),
                new(0.3f, 0.32f),
                new(0.14f, 0.43f),
                new(-0.14f, 0.43f),
                new(-0.3f, 0.32f),
                new(-0.4f, 0.12f),
            ],
            default,
            0.28f
        );
        model.Disc(gold, new(0, 0.06f, -0.14f), 0.31f, 0.05f, 40);
        Dial(model, new(0, 0.06f, -0.15f), 0.27f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Rod(gold, 0.035f, 0.035f, new(side * 0.4f, -0.34f, -0.14f), new(side * 0.4f, 0.1f, -0.14f));
    }

    private static void Photograph(ItemModel model)
    {
        model.Tilt(-6, 18, -8);
        model.Box(paper, default, new(0.74f, 0.92f, 0.03f), 0.008f);
        model.Box(Dull(0xB08A5A), new(0, 0.06f, -0.012f), new(0.62f, 0.68f, 0.03f), 0.004f);
        // Size scales only the head, both its radius and its height, while the bodies stay equal.
        // The head's lowest point is 0.12 - 0.1 = 0.02 times size, so either head still touches
        // the shoulders, whose peak is at 0.02.
        foreach (var (x, size) in (ReadOnlySpan<(float, float)>)[(-0.13f, 1), (0.15f, 0.86f)])
        {
            model.Disc(Dull(0x5A3E24), new(x, 0.12f * size, -0.03f), 0.1f * size, 0.03f);
            model.Plate(
                Dull(0x5A3E24),
                [new(-0.16f, -0.27f), new(0.16f, -0.27f), new(0.13f, -0.03f), new(0, 0.02f), new(-0.13f, -0.03f)],
                new(x, 0, -0.03f),
                0.03f
            );
        }
    }

    private static void TinSoldier(ItemModel model)
    {
        Surface coat = new(Colour.Hex(0xD8281E), 0.3f, 0.2f),
            trousers = new(Colour.Hex(0x2A4A9A), 0.3f, 0.2f),
            skin = new(Colour.Hex(0xF0C9A4), 0.5f);
        model.Tilt(0, 16);
        // A lathe profile is a list of height and radius pairs turned around the y axis. Starting
        // and ending at radius 0.001 brings the surface in to the axis, which closes the stand at
        // the bottom and top.
        model.Lathe(greens, [(-0.6f, 0.001f), (-0.6f, 0.24f), (-0.54f, 0.22f), (-0.54f, 0.001f)], 24);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Rod(trousers, 0.065f, 0.075f, new(side * 0.08f, -0.5f, 0), new(side * 0.07f, -0.18f, 0));
            model.Rod(coat, 0.055f, 0.05f, new(side * 0.17f, 0.12f, 0), new(side * 0.22f, -0.12f, -0.02f));
            // The lower end uses the opposite sign of side, so the two straps cross over the
            // chest. Both ends lie at negative z, in front of the coat.
            model.Rod(paper, 0.022f, 0.022f, new(side * 0.11f, 0.13f, -0.11f), new(side * -0.09f, -0.12f, -0.13f));
        }
        model.Lathe(coat, [(-0.2f, 0.001f), (-0.2f, 0.15f), (0.1f, 0.16f), (0.17f, 0.08f), (0.17f, 0.001f)], 18);
        model.Sphere(skin, new(0, 0.27f, 0), 0.11f);
        model.Lathe(new(Colour.Hex(0x17181D), 0.5f), [(0.31f, 0.001f), (0.31f, 0.125f), (0.6f, 0.14f), (0.62f, 0.1f), (0.62f, 0.001f)], 18);
        model.Disc(gold, new(0, 0.43f, -0.13f), 0.045f, 0.03f);
        model.Rod(wood, 0.025f, 0.025f, new(0.24f, -0.2f, -0.06f), new(0.24f, 0.46f, -0.06f));
    }

    private static void Chocolate(ItemModel model)
    {
        model.Tilt(-10, 20, 14);
        // Lays squares at a pitch of 0.2, each 0.19 wide, which leaves a groove of 0.01. The
        // condition drops only row 3, column 0, the top left corner, so 11 of the 12 squares are
        // made and the bar looks bitten.
        for (var row = 0; row < 4; row++)
        for (var column = 0; column < 3; column++)
            if (row < 3 || column > 0)
                model.Box(new(Colour.Hex(0x5E3018), 0.3f), new(column * 0.2f - 0.2f, row * 0.2f - 0.16f, 0), new(0.19f, 0.19f, 0.12f), 0.045f);
        // The foil reaches up to y = -0.19 and the paper sleeve only to -0.26, so a strip of foil
        // 0.07 high stays visible. The sleeve is also slightly wider and deeper, which keeps the
        // foil from poking through it.
        model.Box(new(Colour.Hex(0xDDE3EA), 0.25f, 0.9f), new(0, -0.3f, 0), new(0.66f, 0.22f, 0.17f), 0.02f);
        model.Box(new(Colour.Hex(0xC2283A), 0.5f), new(0, -0.42f, 0), new(0.68f, 0.32f, 0.18f), 0.02f);
    }

    private static void Paperback(ItemModel model)
    {
        model.Tilt(-8, 26, -8);
        model.Box(paper, new(0.01f, 0, 0), new(0.62f, 0.9f, 0.15f), 0.006f);
        // The pages are 0.15 thick and end at 0.075 on either side, so covers centred at 0.09
        // clear them. The covers are also 0.04 larger in width and height, giving the overhang of
        // a bound book.
        foreach (var z in (ReadOnlySpan<float>)[-0.09f, 0.09f])
            model.Box(model.Paint, new(0, 0, z), new(0.66f, 0.94f, 0.025f), 0.006f);
        model.Box(model.Paint, new(-0.325f, 0, 0), new(0.03f, 0.94f, 0.2f), 0.008f);
        model.Box(paper, new(0, 0.3f, -0.1f), new(0.5f, 0.08f, 0.02f), 0.004f);
        model.Box(paper, new(0, 0.18f, -0.1f), new(0.34f, 0.05f, 0.02f), 0.004f);
        model.Sign(new(Colour.Hex(0xE5473C), 0.4f), model.Symbol, new(0, -0.14f, -0.1f), 0.4f, 0.02f);
    }

    private static void Harmonica(ItemModel model)
    {
        model.Tilt(-16, 22, 14);
        model.Box(model.Metal, new(0, 0.1f, 0), new(1, 0.1f, 0.3f), 0.04f);
        model.Box(model.Metal, new(0, -0.1f, 0), new(1, 0.1f, 0.3f), 0.04f);
        model.Box(new(Colour.Hex(0x8E3A2C), 0.5f), default, new(0.94f, 0.12f, 0.26f), 0.01f);
        // The holes are dark blocks laid on the comb, not cuts. Their fronts reach z = -0.14, past
        // the comb's -0.13 so that they show, but short of the metal plates' -0.15 so that they
        // look recessed.
        for (var i = 0; i < 9; i++)
            model.Box(new(Colour.Hex(0x120C0A), 0.9f), new(i * 0.098f - 0.39f, 0, -0.125f), new(0.065f, 0.09f, 0.03f), 0.002f);
    }

    private static void Doll(ItemModel model)
    {
        Surface dress = new(Colour.Hex(0xF08FB4), 0.5f),
            porcelain = new(Colour.Hex(0xFFEDE2), 0.15f),
            hair = Dull(0xD9A440);
        model.Lathe(dress, [(-0.56f, 0.001f), (-0.56f, 0.38f), (-0.46f, 0.34f), (-0.1f, 0.12f), (0.08f, 0.13f), (0.12f, 0.05f), (0.12f, 0.001f)], 24);
        model.Lathe(cream, [(-0.6f, 0.001f), (-0.6f, 0.36f), (-0.55f, 0.4f), (-0.52f, 0.36f)], 24);
        // The hair is a larger ball set back by 0.05 and the face a smaller one brought forward by
        // 0.04. The face therefore reaches z = -0.22 against the hair's -0.17 and breaks through
        // at the front, while the hair still shows around it.
        model.Ball(hair, new(0, 0.34f, 0.05f), new(0.25f, 0.26f, 0.22f));
        model.Ball(porcelain, new(0, 0.31f, -0.04f), new(0.19f, 0.2f, 0.18f));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Rod(dress, 0.07f, 0.05f, new(side * 0.11f, 0.06f, 0), new(side * 0.21f, -0.06f, -0.03f));
            model.Rod(porcelain, 0.04f, 0.035f, new(side * 0.22f, -0.08f, -0.03f), new(side * 0.29f, -0.2f, -0.07f));
            model.Sphere(new(Colour.Hex(0x2A6AC8), 0.1f), new(side * 0.075f, 0.33f, -0.2f), 0.03f);
            model.Sphere(new(Colour.Hex(0xF58A9A), 0.5f), new(side * 0.11f, 0.25f, -0.18f), 0.03f);
            model.Ball(hair, new(side * 0.22f, 0.2f, 0), new(0.08f, 0.14f, 0.09f));
        }
        model.Ball(new(Colour.Hex(0xD8281E), 0.2f), new(0, 0.22f, -0.2f), new(0.035f, 0.02f, 0.02f));
        // Multiplying the angle by side turns the two loops of the bow in opposite directions,
        // which keeps them mirror images.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Ball(new(Colour.Hex(0xD8281E), 0.4f), new(side * 0.08f, 0.58f, -0.02f), new(0.09f, 0.06f, 0.04f), new(0, 0, side * 16));
    }

    private static void Spoon(ItemModel model)
    {
        model.Tilt(0, 10, -40);
        model.Ball(model.Metal, new(0, 0.36f, 0), new(0.17f, 0.25f, 0.05f));
        // The darker hollow of the bowl is a second, smaller ball moved forward. It reaches z =
        // -0.065 where the outer one stops at -0.05, so it shows on the front and stays hidden
        // from behind.
        model.Ball(new(Colour.Hex(0x8E98A6), 0.15f, 1), new(0, 0.37f, -0.03f), new(0.13f, 0.2f, 0.035f));
        model.Rod(model.Metal, 0.028f, 0.04f, new(0, 0.12f, 0), new(0, -0.3f, 0), new(0, -0.56f, 0));
        model.Ball(model.Metal, new(0, -0.58f, 0), new(0.075f, 0.11f, 0.03f));
    }

    private static void DeskLamp(ItemModel model)
    {
        Surface enamel = new(Colour.Hex(0x1F8A5A), 0.3f, 0.1f);
        model.Tilt(0, -10);
        model.Lathe(enamel, [(-0.5f, 0.001f), (-0.5f, 0.26f), (-0.44f, 0.24f), (-0.42f, 0.06f), (-0.42f, 0.001f)], 28);
        model.Rod(iron, 0.03f, 0.03f, new(0, -0.44f, 0), new(0.22f, 0, 0), new(-0.06f, 0.4f, 0));
        model.Sphere(gold, new(0.22f, 0, 0), 0.055f);
        // Turned gives the callback its own origin and rotation, so the shade and bulb are written
        // upright around zero and lean as one piece. The origin lies close to the end of the arm;
        // if the arm's last point moves, this must move with it.
        model.Turned(
            new(-0.14f, 0.36f, -0.02f),
            new(0, 0, -34),
            () =>
            {
                model.Lathe(enamel, [(-0.22f, 0.28f), (-0.2f, 0.29f), (0, 0.12f), (0.1f, 0.08f), (0.12f, 0.001f)], 24);
                model.Ball(new(Colour.Hex(0xFFE48A), 0.3f, 0, 1.4f), new(0, -0.2f, 0), new(0.17f, 0.13f, 0.17f));
            }
        );
    }

    private static void Typewriter(ItemModel model)
    {
        Surface black = new(Colour.Hex(0x2F3A44), 0.3f, 0.3f);
        model.Tilt(-24, 18);
        model.Box(black, new(0, -0.26f, -0.08f), new(0.94f, 0.16f, 0.66f), 0.04f);
        model.Box(black, new(0, -0.02f, 0.12f), new(0.82f, 0.36f, 0.26f), 0.06f);
        // Makes three rows of seven keys: the remainder is the column and the integer quotient the
        // row. For i = 16 that is column 2, row 2, at (-0.055, -0.08, -0.12). The division must
        // happen before the multiplication by a float, or the rows would smear into a slope.
        for (var i = 0; i < 21; i++)
            model.Ball(paper, new(i % 7 * 0.115f - 0.345f + i / 7 * 0.03f, -0.15f + i / 7 * 0.035f, -0.34f + i / 7 * 0.11f), new(0.042f, 0.025f, 0.042f));
        model.Rod(dark, 0.075f, 0.075f, new(-0.46f, 0.2f, 0.12f), new(0.46f, 0.2f, 0.12f));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Rod(iron, 0.06f, 0.06f, new(side * 0.5f, 0.2f, 0.12f), new(side * 0.56f, 0.2f, 0.12f));
        model.Box(paper, new(0, 0.42f, 0.16f), new(0.56f, 0.5f, 0.02f), 0.004f, new(8, 0, 0));
        // Each typed line moves back 0.012 for every 0.09 it rises, close to the tangent of the
        // sheet's 8 degree lean, so the lines stay on the paper. Change the lean of the sheet and
        // this step together.
        for (var i = 0; i < 3; i++)
            model.Box(dark, new(-0.02f, 0.36f + i * 0.09f, 0.135f + i * 0.012f), new(0.42f - i % 2 * 0.1f, 0.022f, 0.012f), 0.002f, new(8, 0, 0));
    }

    private static void Bottle(ItemModel model)
    {
        var glass = new Surface(model.Colour, 0.06f, 0.15f, 0.18f);
        model.Tilt(0, 0, -10);
        model.Lathe(
            glass,
            [
                (-0.58f, 0.001f),
                (-0.58f, 0.19f),
                (-0.54f, 0.21f),
                (0.06f, 0.21f),
                (0.2f, 0.15f),
                (0.3f, 0.075f),
                (0.54f, 0.07f),
                (0.54f, 0.095f),
                (0.6f, 0.095f),
                (0.6f, 0.001f),
            ],
            24
        );
        // A pale streak of reflected light. Its x of -0.1 and z of -0.185 lie about 0.21 from the
        // axis, which is the radius of the straight wall, and its height range stays within that
        // wall. Changing the body's radius would bury the streak or leave it floating.
        model.Rod(new(Colour.White, 0.2f, 0, 0.3f), 0.014f, 0.014f, new(-0.1f, -0.42f, -0.185f), new(-0.1f, 0.02f, -0.185f));
    }

    private static void RecordPlayer(ItemModel model)
    {
        model.Tilt(-24, 20);
        model.Box(wood, new(0, -0.36f, 0), new(0.86f, 0.22f, 0.7f), 0.03f);
        model.Lathe(new(Colour.Hex(0x14151A), 0.15f, 0.2f), [(-0.25f, 0.001f), (-0.25f, 0.32f), (-0.21f, 0.32f), (-0.21f, 0.001f)], 36);
        model.Lathe(new(Colour.Hex(0xE5473C), 0.4f), [(-0.22f, 0.001f), (-0.22f, 0.11f), (-0.2f, 0.11f), (-0.2f, 0.001f)], 20);
        model.Rod(gold, 0.035f, 0.05f, new(0.1f, -0.18f, -0.08f), new(0.34f, -0.1f, 0.14f), new(0.34f, 0.1f, 0.2f), new(0.22f, 0.2f, 0.1f));
        // The horn's profile goes out along the outside to its lip at height 0.45 and then returns
        // along the inside to the axis at 0.2. Without the return the mouth would have no inner
        // wall. The turn aims it from the end of the neck.
        model.Turned(
            new(0.18f, 0.22f, 0.06f),
            new(-40, -34, 34),
            () => model.Lathe(gold, [(0, 0.001f), (0, 0.06f), (0.16f, 0.11f), (0.34f, 0.24f), (0.44f, 0.42f), (0.45f, 0.4f), (0.34f, 0.2f), (0.2f, 0.001f)], 20)
        );
    }

    private static void Painting(ItemModel model)
    {
        model.Tilt(-4, 18);
        model.Box(gold, default, new(1.04f, 0.84f, 0.08f), 0.03f);
        model.Box(new(Colour.Hex(0x8CC6E8), 0.4f), new(0, 0, -0.025f), new(0.84f, 0.64f, 0.06f), 0.004f);
        model.Disc(new(Colour.Hex(0xFFE07A), 0.4f, 0, 0.2f), new(0.22f, 0.16f, -0.05f), 0.08f, 0.02f);
        // The scene is stacked in thin layers from the sky forward: mountains at z -0.055 and
        // -0.058, ground at -0.06, house at -0.075. The mountains overlap and are equally thick,
        // so the 0.003 between them is what keeps their faces from sharing a plane and flickering.
        model.Plate(new(Colour.Hex(0x6A7FA0), 0.5f), [new(-0.42f, -0.12f), new(0.2f, -0.12f), new(-0.12f, 0.2f)], new(0, 0, -0.055f), 0.02f);
        model.Plate(new(Colour.Hex(0x8A9CBC), 0.5f), [new(-0.04f, -0.12f), new(0.42f, -0.12f), new(0.2f, 0.08f)], new(0, 0, -0.058f), 0.02f);
        model.Box(new(Colour.Hex(0x4E8A3E), 0.5f), new(0, -0.215f, -0.06f), new(0.84f, 0.21f, 0.02f), 0.002f);
        model.Box(Dull(0xB0483C), new(0.12f, -0.14f, -0.075f), new(0.13f, 0.1f, 0.02f), 0.002f);
    }

    private static void Umbrella(ItemModel model)
    {
        model.Tilt(-12, 20, 24);
        // The higher crease value is meant for the eight-sided canopy alone, so it is set just
        // before that lathe and put back to 0.72 before the rods are added.
        model.Builder.Crease = 0.97f;
        model.Lathe(new(Colour.Hex(0x2A5CB8), 0.5f), [(0.02f, 0.001f), (0.06f, 0.5f), (0.08f, 0.56f), (0.26f, 0.44f), (0.4f, 0.22f), (0.46f, 0.001f)], 8);
        model.Builder.Crease = 0.72f;
        // The shaft is drawn in two parts, with no rod between y 0.1 and 0.42. Both inner ends lie
        // inside the closed canopy, which spans 0.02 to 0.46 at the axis, so the gap cannot be
        // seen. A flatter canopy could expose it.
        model.Rod(iron, 0.022f, 0.022f, new(0, 0.42f, 0), new(0, 0.56f, 0));
        model.Rod(iron, 0.022f, 0.022f, new(0, 0.1f, 0), new(0, -0.46f, 0));
        model.Rod(wood, 0.042f, 0.042f, new(0, -0.4f, 0), new(0, -0.54f, 0), new(0.05f, -0.62f, 0), new(0.14f, -0.62f, 0), new(0.18f, -0.53f, 0));
    }

    private static void ChessSet(ItemModel model)
    {
        model.Tilt(-30, 28);
        model.Box(wood, new(0, -0.34f, 0), new(1, 0.1f, 1), 0.02f);
        // Fills a 6 by 6 board. Adding the row number i / 6 shifts the pattern by one each row;
        // without it an even row length would give stripes. For example i = 0 is light, while i =
        // 6, in the next row, gives 7 and is dark.
        for (var i = 0; i < 36; i++)
            model.Box(
                Dull((i + i / 6) % 2 == 0 ? 0xF0DCB4 : 0x4A2E1C),
                new(i % 6 * 0.15f - 0.375f, -0.285f, i / 6 * 0.15f - 0.375f),
                new(0.15f, 0.03f, 0.15f),
                0.002f
            );
        // Pieces stand at y = -0.27, the top of the squares: -0.285 plus half their thickness of
        // 0.03.
        Piece(new(-0.2f, -0.27f, -0.1f), new(Colour.Hex(0xF6EBD0), 0.3f), 1);
        Piece(new(0.22f, -0.27f, 0.12f), new(Colour.Hex(0x26211F), 0.25f), 1);
        Piece(new(0.18f, -0.27f, -0.3f), new(Colour.Hex(0xF6EBD0), 0.3f), 0.6f);

        // Turns one profile into a tall or short piece. Size stretches the heights above the
        // collar but leaves the foot and all radii alone, so the short piece is squat, not thin.
        // Size must stay above about 0.24, or 0.42 * size would drop below the collar at 0.1 and
        // fold the profile.
        void Piece(Vector3 at, Surface surface, float size)
        {
            model.Turned(
                at,
                default,
                () =>
                {
                    model.Lathe(
                        surface,
                        [
                            (0, 0.001f),
                            (0, 0.15f),
                            (0.05f, 0.15f),
                            (0.1f, 0.08f),
                            (0.42f * size, 0.06f),
                            (0.46f * size, 0.11f),
                            (0.5f * size, 0.06f),
                            (0.5f * size, 0.001f),
                        ],
                        18
                    );
                    model.Sphere(surface, new(0, 0.56f * size, 0), 0.095f);
                    // Only a full-size piece gets the cross. Its heights are fixed to suit size 1,
                    // where the head's top is at 0.655 and the upright starts at 0.64; a size
                    // above 1 would raise the head but not the cross.
                    if (size < 1)
                        return;
                    model.Box(surface, new(0, 0.74f, 0), new(0.05f, 0.2f, 0.05f), 0.01f);
                    model.Box(surface, new(0, 0.76f, 0), new(0.15f, 0.05f, 0.05f), 0.01f);
                }
            );
        }
    }

    private static void Newspaper(ItemModel model)
    {
        model.Tilt(-10, 20, -10);
        var sheet = Dull(0xE2DDCB);
        // Each further sheet shifts right, down and back, so the edges of the lower sheets show
        // behind the first one, on which everything else is printed.
        for (var i = 0; i < 3; i++)
            model.Box(sheet, new(i * 0.012f, -i * 0.014f, i * 0.035f), new(0.78f, 1, 0.03f), 0.01f);
        model.Box(dark, new(0, 0.38f, -0.012f), new(0.64f, 0.12f, 0.012f), 0.002f);
        model.Box(Dull(0x8A8778), new(-0.17f, 0.06f, -0.012f), new(0.3f, 0.36f, 0.012f), 0.002f);
        for (var i = 0; i < 10; i++)
        {
            model.Box(Dull(0x77756A), new(0.17f, 0.23f - i * 0.07f, -0.012f), new(0.3f, 0.026f, 0.012f), 0.002f);
            // The left column has lines only from i = 6, at y = -0.19, because the picture above
            // them reaches down to -0.12. The right column has no picture and uses all ten.
            if (i > 5)
                model.Box(Dull(0x77756A), new(-0.17f, 0.23f - i * 0.07f, -0.012f), new(0.3f, 0.026f, 0.012f), 0.002f);
        }
    }

    private static void Radio(ItemModel model)
    {
        model.Tilt(-8, 24);
        model.Box(model.Paint, new(0, -0.08f, 0), new(0.86f, 0.56f, 0.26f), 0.05f);
        model.Disc(dark, new(-0.2f, -0.08f, -0.12f), 0.2f, 0.06f, 24);
        model.Disc(gold, new(-0.2f, -0.08f, -0.15f), 0.06f, 0.04f, 16);
        foreach (var x in (ReadOnlySpan<float>)[0.12f, 0.3f])
            model.Disc(gold, new(x, -0.2f, -0.14f), 0.065f, 0.08f, 14);
        model.Box(Glowing(Colour.Hex(0xFFD27A), 0.7f), new(0.21f, 0.04f, -0.13f), new(0.3f, 0.12f, 0.03f), 0.01f);
        model.Rod(iron, 0.014f, 0.01f, new(0.34f, 0.2f, 0), new(0.48f, 0.56f, 0));
    }

    private static void Violin(ItemModel model)
    {
        Surface body = new(Colour.Hex(0xA8501C), 0.18f, 0, 0.04f);
        model.Tilt(0, 12, -34);
        // Eight pairs of points mirrored about x = 0, listed counter-clockwise from the lower
        // left. The narrowing to 0.15 between y -0.2 and -0.1 forms the waist, and the bridge and
        // sound holes are placed to match it.
        model.Plate(
            body,
            [
                new(-0.12f, -0.6f),
                new(0.12f, -0.6f),
                new(0.25f, -0.5f),
                new(0.27f, -0.36f),
                new(0.15f, -0.2f),
                new(0.15f, -0.1f),
                new(0.22f, 0.02f),
                new(0.18f, 0.14f),
                new(0.08f, 0.19f),
                new(-0.08f, 0.19f),
                new(-0.18f, 0.14f),
                new(-0.22f, 0.02f),
                new(-0.15f, -0.1f),
                new(-0.15f, -0.2f),
                new(-0.27f, -0.36f),
                new(-0.25f, -0.5f),
            ],
            default,
            0.12f
        );
        model.Box(dark, new(0, 0.22f, -0.08f), new(0.07f, 0.66f, 0.05f), 0.01f);
        model.Ball(body, new(0, 0.62f, -0.06f), new(0.06f, 0.08f, 0.06f));
        model.Box(dark, new(0, -0.44f, -0.08f), new(0.09f, 0.2f, 0.03f), 0.01f);
        model.Box(paper, new(0, -0.26f, -0.08f), new(0.16f, 0.02f, 0.06f), 0.004f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Rod(dark, 0.012f, 0.012f, new(side * 0.1f, -0.32f, -0.06f), new(side * 0.08f, -0.14f, -0.06f));
            model.Rod(dark, 0.02f, 0.02f, new(side * 0.03f, 0.54f, -0.06f), new(side * 0.11f, 0.55f, -0.06f));
        }
        model.Rod(wood, 0.018f, 0.018f, new(0.42f, -0.6f, 0), new(0.36f, 0.56f, 0));
        model.Rod(paper, 0.012f, 0.012f, new(0.37f, -0.58f, 0), new(0.32f, 0.54f, 0));
    }

    private static void Candle(ItemModel model)
    {
        Surface wax = new(Colour.Hex(0xF4E6BE), 0.5f, 0, 0.1f);
        model.Tilt(-16, 0);
        model.Lathe(brass, [(-0.44f, 0.001f), (-0.44f, 0.38f), (-0.36f, 0.44f), (-0.34f, 0.42f), (-0.4f, 0.001f)], 30);
        model.Hoop(brass, new(0.5f, -0.34f, 0), 0.1f, 0.04f);
        // The last two points drop from the rim at 0.04 to the axis at 0, leaving a shallow dip
        // around the wick, which starts at that same height.
        model.Lathe(wax, [(-0.42f, 0.001f), (-0.42f, 0.24f), (-0.36f, 0.2f), (-0.02f, 0.19f), (0.04f, 0.16f), (0, 0.001f)], 20);
        // Wax drips, each given as an angle in radians and a length. The angles all have a
        // negative sine, which puts the drips on the front half of the candle. They start 0.18
        // from the axis, inside the wax, and end at 0.2 so that they stand out from its side.
        foreach (var (turn, length) in (ReadOnlySpan<(float, float)>)[(3.6f, 0.22f), (4.6f, 0.14f), (5.4f, 0.26f)])
            model.Rod(
                wax,
                0.04f,
                0.045f,
                new(MathF.Cos(turn) * 0.18f, 0, MathF.Sin(turn) * 0.18f),
                new(MathF.Cos(turn) * 0.2f, -length, MathF.Sin(turn) * 0.2f)
            );
        model.Rod(dark, 0.016f, 0.014f, new(0, 0, 0), new(0.01f, 0.12f, 0));
        // The foot of the flame is 0.02 below the tip of the wick, so the two overlap with no gap.
        Flame(model, new(0.01f, 0.1f, 0), 0.36f);
    }

    /// <summary>A flame with its foot at a place.</summary>
    private static void Flame(ItemModel model, Vector3 at, float height, float width = 0.3f) =>
        model.Turned(
            at,
            default,
            () =>
            {
                // Width is the ratio of radius to height, so a flame keeps its shape at any size:
                // a height of 0.36 with the default 0.3 gives a radius of 0.108.
                var radius = height * width;
                model.Lathe(
                    new(Colour.Hex(0xFF7A1E), 0.4f, 0, 1.2f),
                    [(0, 0.001f), (0.16f * height, radius * 0.8f), (0.32f * height, radius), (0.6f * height, radius * 0.6f), (height, 0.001f)],
                    16
                );
                // The bright core is centred half a radius forward and is 0.6 of a radius deep, so
                // it reaches 1.1 radii and breaks through the front of the outer flame. Centred on
                // the axis it would be hidden inside.
                model.Ball(new(Colour.Hex(0xFFE98A), 0.4f, 0, 1.8f), new(0, 0.3f * height, -radius * 0.5f), new(radius * 0.55f, height * 0.24f, radius * 0.6f));
            }
        );

    private static void PlayingCards(ItemModel model)
    {
        var red = new Surface(Colour.Hex(0xD8281E), 0.4f);
        // Deals a fan from the rearmost card to the front one. Card 2 sits left at z 0.12 turned
        // by 20, card 1 stands upright and slightly higher in the middle, and card 0 sits right at
        // z 0 turned by -20.
        foreach (var (i, symbol, ink) in (ReadOnlySpan<(int, Symbol, Surface)>)[(2, Symbol.Clover, dark), (1, Symbol.Gem, red), (0, Symbol.Heart, red)])
            model.Turned(
                new((1 - i) * 0.24f, (i == 1 ? 0.04f : -0.02f), i * 0.06f),
                new(0, 0, (i - 1) * 20),
                () =>
                {
                    model.Box(new(Colour.Hex(0xF8F6EE), 0.4f), default, new(0.56f, 0.86f, 0.025f), 0.01f);
                    model.Sign(ink, symbol, new(0.02f, -0.02f, -0.02f), 0.34f, 0.02f);
                    model.Sign(ink, symbol, new(-0.19f, 0.33f, -0.02f), 0.12f, 0.02f);
                    model.Sign(ink, symbol, new(0.19f, -0.33f, -0.02f), 0.12f, 0.02f);
                }
            );
    }

    private static void CrystalVase(ItemModel model)
    {
        // As in Umbrella, the crease is raised for a lathe with few sides, here ten, and returned
        // to 0.72 before the stems and petals are added.
        model.Builder.Crease = 0.99f;
        model.Lathe(
            new(Colour.Hex(0xBFEBFF), 0.05f, 0.2f, 0.25f),
            [(-0.56f, 0.001f), (-0.56f, 0.17f), (-0.48f, 0.13f), (-0.3f, 0.25f), (-0.06f, 0.19f), (0.1f, 0.3f), (0.12f, 0.26f), (0, 0.001f)],
            10
        );
        model.Builder.Crease = 0.72f;
        foreach (var (x, high, hex) in (ReadOnlySpan<(float, float, int)>)[(-0.16f, 0.36f, 0xF0506A), (0.14f, 0.32f, 0xFFC545), (0, 0.52f, 0xE58AF0)])
        {
            model.Rod(greens, 0.02f, 0.02f, new(x * 0.4f, 0, 0), new(x, high, 0));
            // Five petals spread around a full circle: 1.257 radians is close to a fifth of a
            // turn. The centre ball lies 0.04 further forward so that the petals do not cover it.
            for (var i = 0; i < 5; i++)
                model.Ball(
                    new(Colour.Hex(hex), 0.5f),
                    new(x + MathF.Cos(i * 1.257f) * 0.08f, high + MathF.Sin(i * 1.257f) * 0.08f, 0),
                    new(0.06f, 0.06f, 0.04f)
                );
            model.Sphere(new(Colour.Hex(0xFFF3B0), 0.5f), new(x, high, -0.04f), 0.04f);
        }
    }

    private static void Vase(ItemModel model)
    {
        model.Lathe(
            new(model.Colour, 0.25f, 0.1f),
            [
                (-0.5f, 0.001f),
                (-0.5f, 0.17f),
                (-0.44f, 0.16f),
                (-0.3f, 0.28f),
                (-0.06f, 0.33f),
                (0.16f, 0.22f),
                (0.3f, 0.12f),
                (0.42f, 0.13f),
                (0.5f, 0.21f),
                (0.48f, 0.17f),
                (0.3f, 0.06f),
            ],
            28
        );
        // The band's radius of 0.332 to 0.342 is just above the body's widest, 0.33, so the gold
        // stays outside the wall. Widening the vase means widening the band.
        model.Lathe(gold, [(-0.12f, 0.333f), (-0.1f, 0.342f), (-0.05f, 0.342f), (-0.03f, 0.332f)], 28);
    }

    private static void JeweledEgg(ItemModel model)
    {
        model.Lathe(gold, [(-0.62f, 0.001f), (-0.62f, 0.24f), (-0.57f, 0.22f), (-0.52f, 0.07f), (-0.44f, 0.07f), (-0.38f, 0.2f), (-0.32f, 0.001f)], 24);
        model.Lathe(
            new(Colour.Hex(0xC21F4A), 0.12f, 0.3f, 0.12f),
            [(-0.4f, 0.001f), (-0.36f, 0.15f), (-0.24f, 0.28f), (-0.06f, 0.34f), (0.14f, 0.32f), (0.34f, 0.22f), (0.48f, 0.1f), (0.52f, 0.001f)],
            28
        );
        model.Lathe(gold, [(-0.03f, 0.34f), (-0.02f, 0.36f), (0.04f, 0.36f), (0.05f, 0.34f)], 28);
        model.Sphere(gold, new(0, 0.54f, 0), 0.055f);
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            model.Sphere(new(Colour.Hex(0xF4FBFF), 0.05f, 0.2f, 0.4f), new(sin * 0.36f, 0.01f, cos * 0.36f), 0.035f);
            // Every second stone gets a gold rib, six in all. The middle point holds the rib at
            // radius 0.29, outside the egg's curve at that height; a straight rod from band to tip
            // would cut through the shell.
            if (i % 2 == 0)
                model.Rod(
                    gold,
                    0.014f,
                    0.014f,
                    new(sin * 0.35f, 0.05f, cos * 0.35f),
                    new(sin * 0.29f, 0.27f, cos * 0.29f),
                    new(sin * 0.08f, 0.51f, cos * 0.08f)
                );
        }
    }

    private static void CrownJewel(ItemModel model)
    {
        model.Tilt(-16, 12);
        model.Lathe(gold, [(-0.4f, 0.4f), (-0.4f, 0.44f), (-0.2f, 0.46f), (-0.2f, 0.42f)], 32);
        model.Lathe(new(Colour.Hex(0x8A1830), 0.8f), [(-0.3f, 0.001f), (-0.3f, 0.4f), (0, 0.34f), (0.2f, 0.001f)], 24);
        for (var i = 0; i < 8; i++)
        {
            // The half step places the points at 22.5 degrees, 67.5 degrees and so on, so none
            // stands exactly at the front. That leaves a gap between the points at 157.5 and 202.5
            // degrees, in which the large gem below is centred.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
            model.Rod(gold, 0.055f, 0.03f, new(sin * 0.44f, -0.22f, cos * 0.44f), new(sin * 0.5f, 0.12f, cos * 0.5f));
            model.Sphere(
                i % 2 == 0 ? new(Colour.Hex(0x2A6AF0), 0.06f, 0.2f, 0.4f) : new(Colour.Hex(0xF4FBFF), 0.06f, 0.2f, 0.4f),
                new(sin * 0.51f, 0.18f, cos * 0.51f),
                0.06f
            );
        }
        // Set this late so that the band, cap and points above keep the earlier value and only the
        // eight-sided gem takes the sharper one.
        model.Builder.Crease = 0.99f;
        // Turning by 90 around x lays the lathe's axis along z, so the gem faces forward instead
        // of upward.
        model.Turned(
            new(0, 0.02f, -0.5f),
            new(90, 0, 0),
            () => model.Lathe(new(Colour.Hex(0xFF1E3C), 0.06f, 0.2f, 0.5f), [(-0.1f, 0.16f), (0, 0.24f), (0.08f, 0.14f), (0.08f, 0.001f)], 8)
        );
    }

    private static void RubberDuck(ItemModel model)
    {
        Surface yellow = new(Colour.Hex(0xFFD21E), 0.25f, 0, 0.05f),
            beak = new(Colour.Hex(0xFF7A1E), 0.3f);
        model.Tilt(-6, 34);
        model.Ball(yellow, new(0.08f, -0.2f, 0), new(0.44f, 0.28f, 0.32f));
        model.Rod(yellow, 0.16f, 0.03f, new(0.36f, -0.14f, 0), new(0.54f, 0.06f, 0));
        model.Sphere(yellow, new(-0.2f, 0.2f, 0), 0.25f);
        model.Ball(beak, new(-0.46f, 0.16f, 0), new(0.13f, 0.05f, 0.12f));
        // The duck looks along negative x, so its left and right are mirrored in z, unlike the
        // figures that face the front. Both wings share the same turn because a rotation around z
        // is equal on either side.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Sphere(dark, new(-0.34f, 0.28f, side * 0.17f), 0.045f);
            model.Ball(yellow, new(0.14f, -0.14f, side * 0.28f), new(0.22f, 0.14f, 0.08f), new(0, 0, 14));
        }
    }

    private static void SnowGlobe(ItemModel model)
    {
        model.Tilt(-8, 0);
        model.Lathe(new(Colour.Hex(0x8E2F2A), 0.35f), [(-0.56f, 0.001f), (-0.56f, 0.4f), (-0.48f, 0.4f), (-0.34f, 0.3f), (-0.34f, 0.001f)], 30);
        model.Hoop(new(Colour.Hex(0xD6F0FF), 0.05f, 0.2f, 0.3f), new(0, 0.06f, 0), 0.44f, 0.05f);
        // The globe is suggested by a hoop and a blue ball set back as a background, not by a
        // clear sphere around the scene. The ball's front reaches only z = -0.18, so the tree,
        // house and snow at -0.2 or nearer remain visible.
        model.Ball(new(Colour.Hex(0x5E9CC8), 0.3f, 0, 0.15f), new(0, 0.06f, 0.12f), new(0.43f, 0.43f, 0.3f));
        model.Ball(new(Colour.Hex(0xF4FAFF), 0.7f), new(0, -0.24f, -0.06f), new(0.32f, 0.1f, 0.26f));
        // Stacks three cones of shrinking radius, 0.14, 0.11 and 0.08. Each is 0.18 high but only
        // 0.13 above the last, so they overlap. The callback captures i, which a for loop shares
        // between passes, so this relies on Turned running it before i moves on.
        for (var i = 0; i < 3; i++)
            model.Turned(new(-0.12f, -0.2f + i * 0.13f, -0.2f), default, () => model.Lathe(greens, [(0, 0.001f), (0, 0.14f - i * 0.03f), (0.18f, 0.001f)], 12));
        model.Box(Dull(0xC8603A), new(0.16f, -0.1f, -0.2f), new(0.17f, 0.15f, 0.1f), 0.01f);
        model.Plate(new(Colour.Hex(0xF4FAFF), 0.7f), [new(-0.12f, 0), new(0.12f, 0), new(0, 0.12f)], new(0.16f, -0.03f, -0.2f), 0.13f);
        // Multiplying i by 2.4 radians inside the sine scatters the flakes from side to side
        // without random numbers, so the globe looks the same on each build. The remainders spread
        // them over seven heights and three depths.
        for (var i = 0; i < 14; i++)
            model.Sphere(new(Colour.White, 0.5f, 0, 0.5f), new(MathF.Sin(i * 2.4f) * 0.3f, 0.12f + i % 7 * 0.045f, -0.26f + i % 3 * 0.03f), 0.02f);
    }

    private static void PostcardAlbum(ItemModel model)
    {
        model.Tilt(-30, 14);
        // Builds the two halves of the open album with one body. Each half is turned around its
        // own centre by 14 degrees in opposite directions, so the pages slope towards the spine.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Turned(
                new(side * 0.29f, 0, 0),
                new(0, side * 14, 0),
                () =>
                {
                    model.Box(new(Colour.Hex(0x7A2F3A), 0.5f), new(0, 0, 0.05f), new(0.62f, 0.88f, 0.05f), 0.012f);
                    model.Box(dark, default, new(0.56f, 0.82f, 0.06f), 0.006f);
                    // Each page holds an upper and a lower card, and the test on side picks the
                    // background colour, giving four different pictures from one drawing.
                    foreach (var (high, hex) in (ReadOnlySpan<(float, int)>)[(0.2f, side < 0 ? 0x58B4E8 : 0xF0A04A), (-0.2f, side < 0 ? 0x7AB85A : 0xC878B8)])
                    {
                        model.Box(paper, new(0, high, -0.035f), new(0.46f, 0.33f, 0.02f), 0.004f);
                        // Card, picture and scenery each move slightly forward, from -0.035 to
                        // -0.042 to -0.05, so that each layer shows on top of the one before. The
                        // picture is 0.06 smaller than the card, which leaves a white border.
                        model.Box(new(Colour.Hex(hex), 0.5f), new(0, high, -0.042f), new(0.4f, 0.27f, 0.02f), 0.002f);
                        model.Plate(Dull(0xF4F0DC), [new(-0.18f, -0.12f), new(0.1f, -0.12f), new(-0.04f, 0.06f)], new(0, high, -0.05f), 0.015f);
                        model.Disc(new(Colour.Hex(0xFFE98A), 0.5f), new(0.11f, high + 0.06f, -0.05f), 0.035f, 0.015f);
                    }
                }
            );
    }
}

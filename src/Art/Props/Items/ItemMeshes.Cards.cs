/*
 * Builds small 3D models by adding simple solids, such as rods, balls, boxes and turned profiles,
 * to the ItemModel passed in. Where a method tilts the model, it does so before adding parts.
 * Fronts mostly face negative z, and a detail shows only if it reaches further that way than the
 * part behind it. Turned runs a callback in a moved and rotated frame, with angles in degrees,
 * while MathF works in radians. What varies between items comes from the model's Colour, Metal,
 * Paint and Symbol; the rest is fixed numbers and loop indices.
 */
namespace GreyBastion.Art;

/// <content>What only the pictures of cards show.</content>
public static partial class ItemMeshes
{
    /// <summary>
    /// The look's symbol is the whole picture, so it stands at the centre at size 1. Its depth of
    /// 0.16 gives the turn of 18 degrees an edge to show.
    /// </summary>
    private static void Emblem(ItemModel model)
    {
        model.Tilt(-4, 18);
        model.Sign(Glowing(model.Colour, 0.45f), model.Symbol, default, 1, 0.16f);
    }

    /// <summary>Red lips and two long teeth.</summary>
    private static void VampireKiss(ItemModel model)
    {
        // One surface serves all four lip rods, so the halves that meet in the middle show no
        // change of colour.
        var lips = new Surface(Colour.Hex(0xD8142A), 0.2f, 0, 0.1f);
        model.Tilt(-4, 14);
        // The dark inside of the mouth lies at z 0.05, behind the lips at 0 to -0.05, so that they
        // frame it.
        model.Plate(
            new(Colour.Hex(0x2A060C), 0.8f),
            [new(-0.48f, 0.02f), new(0, 0.16f), new(0.48f, 0.02f), new(0.2f, -0.2f), new(-0.2f, -0.2f)],
            new(0, 0, 0.05f),
            0.06f
        );
        // Each half of the upper lip swells from 0.02 at the corner to 0.1 in the middle. Both
        // halves end at the same point with the same radius; move one end alone and the lip
        // splits.
        model.Rod(lips, 0.02f, 0.1f, new(-0.54f, 0.02f, 0), new(-0.3f, 0.17f, -0.02f), new(-0.12f, 0.24f, -0.04f), new(0, 0.18f, -0.05f));
        model.Rod(lips, 0.02f, 0.1f, new(0.54f, 0.02f, 0), new(0.3f, 0.17f, -0.02f), new(0.12f, 0.24f, -0.04f), new(0, 0.18f, -0.05f));
        // The lower lip starts from the same corners at x -0.54 and 0.54 as the upper one, which
        // closes the mouth, and swells more, to 0.13.
        model.Rod(lips, 0.02f, 0.13f, new(-0.54f, 0.02f, 0), new(-0.32f, -0.16f, -0.02f), new(0, -0.26f, -0.05f));
        model.Rod(lips, 0.02f, 0.13f, new(0.54f, 0.02f, 0), new(0.32f, -0.16f, -0.02f), new(0, -0.26f, -0.05f));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // The long tooth tapers from 0.055 almost to a point and leans forward from z -0.05 to
            // -0.14, which brings its tip out in front of the dark plate.
            model.Rod(new(Colour.Hex(0xFFFDF4), 0.15f), 0.055f, 0.006f, new(side * 0.19f, 0.1f, -0.05f), new(side * 0.18f, -0.16f, -0.14f));
            model.Rod(new(Colour.Hex(0xFFFDF4), 0.15f), 0.045f, 0.04f, new(side * 0.07f, 0.09f, -0.04f), new(side * 0.07f, 0.03f, -0.04f));
        }
    }

    /// <summary>
    /// Blows the flat heart outline up into a rounded solid. PiercedHeart calls this too, so the
    /// tilt and depth set here also decide how its arrow sits.
    /// </summary>
    private static void Heart(ItemModel model)
    {
        model.Tilt(-4, 14);
        var outline = SymbolOutlines.Of(Symbol.Heart)[0];
        // Loft is called on the builder itself and is given no surface, so the surface and crease
        // have to be set on the builder before it.
        model.Builder.Surface = model.Metal;
        model.Builder.Crease = 0.3f;
        // Thirteen copies of the outline are stacked along z, sized by the cosine and placed by
        // the sine of an angle from about -87 to 87 degrees. At i = 6 the angle is 0, giving full
        // size at z 0; at i = 0 the copy has about 5 percent of its size at z -0.26. The factor
        // 0.97 keeps the end copies from collapsing to a point. The copies share one corner count
        // and order.
        model.Builder.Loft([
            .. Enumerable
                .Range(0, 13)
                .Select(static i => MathF.SinCos((i / 12f - 0.5f) * MathF.PI * 0.97f))
                .Select(turn => outline.Select(corner => new Vector3(corner.X * turn.Cos, corner.Y * turn.Cos, turn.Sin * 0.26f)).ToArray()),
        ]);
    }

    /// <summary>
    /// Heart runs first and sets the tilt, so none is set here and the arrow is placed in the
    /// heart's own frame.
    /// </summary>
    private static void PiercedHeart(ItemModel model)
    {
        Heart(model);
        // The shaft passes at z -0.06 through a heart that is 0.26 deep to each side, so its
        // middle is buried and its ends stick out.
        model.Rod(steel, 0.03f, 0.03f, new(-0.62f, -0.34f, -0.06f), new(0.46f, 0.32f, -0.06f));
        // The head is made pointing up and then turned by -58 degrees, because the shaft runs 1.08
        // across for 0.66 up, about 58 degrees from upright. Four sides make it a pyramid. Change
        // the shaft and this angle must follow.
        model.Turned(new(0.54f, 0.37f, -0.06f), new(0, 0, -58), () => model.Lathe(steel, [(-0.06f, 0.001f), (-0.06f, 0.1f), (0.18f, 0.001f)], 4));
        // Each feather moves 0.08 further along x and 0.6 times that along y, close to the shaft's
        // own slope of 0.61, so all three stay on it.
        foreach (var part in (ReadOnlySpan<float>)[0, 0.08f, 0.16f])
            model.Rod(paper, 0.025f, 0.02f, new(-0.6f + part, -0.33f + part * 0.6f, -0.06f), new(-0.72f + part, -0.26f + part * 0.6f, -0.06f));
    }

    private static void Cannon(ItemModel model)
    {
        model.Tilt(-10, 30);
        // The barrel is made upright along y. Turning it 66 degrees about z swings the muzzle to
        // the left and leaves it raised.
        model.Turned(
            new(0.06f, 0.08f, 0),
            new(0, 0, 66),
            () =>
            {
                // Pairs are height and radius. After the lip at 0.54 the profile steps in to 0.1
                // and drops back to height 0.3, which hollows out the muzzle; the tiny radius of
                // 0.001 closes the solid on its axis.
                model.Lathe(
                    new(Colour.Hex(0xBFEBFF), 0.05f, 0.1f, 0.3f),
                    [(-0.44f, 0.001f), (-0.42f, 0.2f), (-0.3f, 0.24f), (0.42f, 0.15f), (0.46f, 0.19f), (0.54f, 0.19f), (0.54f, 0.1f), (0.3f, 0.001f)],
                    24
                );
                model.Sphere(new(Colour.Hex(0xDDF5FF), 0.05f, 0.1f, 0.3f), new(0, -0.48f, 0), 0.08f);
            }
        );
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            Wheel(model, new(0.1f, -0.2f, side * 0.26f), 0.28f);
        // The trail starts at the wheels' centre, x 0.1 and y -0.2, so it must move with them.
        model.Rod(wood, 0.06f, 0.06f, new(0.1f, -0.2f, 0), new(0.56f, -0.42f, 0));
    }

    /// <summary>
    /// Makes a wheel upright in the xy plane with its axle along z. Every size is a share of the
    /// radius, so the same code fits the cannon at 0.28 and the train at 0.15. Callers that need
    /// the axle along x wrap it in Turned.
    /// </summary>
    private static void Wheel(ItemModel model, Vector3 at, float radius)
    {
        model.Hoop(wood, at, radius, radius * 0.2f);
        // Each rod crosses the full width, so four of them 45 degrees apart make eight spokes, and
        // half a turn is enough.
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            var spoke = new Vector3(cos, sin, 0) * radius;
            model.Rod(wood, radius * 0.06f, radius * 0.06f, at - spoke, at + spoke);
        }
        // The hub is 0.3 of the radius thick against 0.12 for a spoke, so it covers the place
        // where the spokes cross.
        model.Disc(iron, at, radius * 0.24f, radius * 0.3f, 16);
    }

    private static void BurningWheel(ItemModel model)
    {
        model.Tilt(0, 20);
        model.Hoop(new(Colour.Hex(0x1C1D22), 0.8f), default, 0.36f, 0.18f, 0.24f);
        model.Disc(steel, default, 0.25f, 0.14f, 30);
        // Five bolts stand 72 degrees apart at z -0.07, the front face of a disc 0.14 thick, so
        // half of each sticks out.
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            model.Sphere(dark, new(sin * 0.15f, cos * 0.15f, -0.07f), 0.04f);
        }
        // Seven flames run from 0.3 to 2.82 radians, about 17 to 162 degrees, and so cover just
        // the top of the tyre. The callback reads i, which all passes share, and therefore counts
        // on Turned running it at once.
        for (var i = 0; i < 7; i++)
        {
            var turn = 0.3f + i * 0.42f;
            // The factor 57.3 turns radians into degrees, and 90 is taken off because a flame
            // points up when unturned. The 0.6 softens the outward lean and 20 sweeps them all one
            // way: the first gets about -24 degrees, the last about 63. Sizes alternate between
            // 0.34 and 0.26.
            model.Turned(
                new(MathF.Cos(turn) * 0.4f, MathF.Sin(turn) * 0.4f, 0.02f),
                new(0, 0, (turn * 57.3f - 90) * 0.6f + 20),
                () => Flame(model, default, 0.34f - i % 2 * 0.08f)
            );
        }
    }

    /// <summary>Steel balls on strings that pass on each other's push.</summary>
    private static void Cradle(ItemModel model)
    {
        model.Tilt(-10, 16);
        model.Box(wood, new(0, -0.5f, 0), new(1.1f, 0.08f, 0.5f), 0.02f);
        // Each frame is one bent rod that starts and ends at y -0.46, the top of the base board.
        foreach (var z in (ReadOnlySpan<float>)[-0.2f, 0.2f])
            model.Rod(steel, 0.025f, 0.025f, new(-0.5f, -0.46f, z), new(-0.5f, 0.46f, z), new(0.5f, 0.46f, z), new(0.5f, -0.46f, z));
        for (var i = 0; i < 5; i++)
        {
            // The step of 0.17 is twice the ball's radius of 0.085, so the hanging balls just
            // touch. Change both together.
            var from = new Vector3(i * 0.17f - 0.3f, 0.46f, 0);
            // The first ball is drawn swung out. Its offset of -0.42 and -0.5 is about 0.65 long,
            // close to the 0.66 of the others, so its strings do not seem to stretch.
            var at = from + (i == 0 ? new Vector3(-0.42f, -0.5f, 0) : new Vector3(0, -0.66f, 0));
            model.Sphere(steel, at, 0.085f);
            // Two strings spread from the ball to the rails at z -0.2 and 0.2, so the anchors here
            // have to match the frame above.
            foreach (var z in (ReadOnlySpan<float>)[-0.2f, 0.2f])
                model.Rod(paper, 0.007f, 0.007f, at, from + new Vector3(0, 0, z));
        }
    }

    /// <summary>
    /// Stacks ever smaller balls towards the viewer. The white reaches z -0.46, the iris -0.49 and
    /// the pupil -0.5, so each shows through the one behind; a smaller step would sink it.
    /// </summary>
    private static void Eyeball(ItemModel model)
    {
        model.Tilt(0, -8);
        model.Sphere(new(Colour.Hex(0xF6F3EC), 0.12f), default, 0.46f);
        model.Ball(new(model.Colour, 0.1f, 0, 0.5f), new(0, 0, -0.3f), new(0.23f, 0.23f, 0.19f));
        // The Dagger symbol is not drawn here but chooses a slit pupil, 0.04 wide and 0.17 high.
        // With any other symbol the pupil is round.
        model.Ball(
            new(Colour.Hex(0x08090C), 0.05f),
            new(0, 0, -0.42f),
            model.Symbol == Symbol.Dagger ? new Vector3(0.04f, 0.17f, 0.08f) : new Vector3(0.1f, 0.1f, 0.08f)
        );
        model.Ball(new(Colour.White, 0.2f, 0, 1), new(-0.09f, 0.1f, -0.48f), new Vector3(0.035f, 0.035f, 0.02f));
        // Both ends of a vein lie about 0.46 from the centre, which is the radius of the white, so
        // the veins cling to its surface. They stop at 0.3 from the axis, outside the iris at
        // 0.23, and the extra 0.1 radians sets them aslant.
        for (var i = 0; i < 7; i++)
            model.Rod(
                new(Colour.Hex(0xC8302E), 0.4f),
                0.01f,
                0.004f,
                new(MathF.Cos(i * 0.9f) * 0.4f, MathF.Sin(i * 0.9f) * 0.4f, -0.23f),
                new(MathF.Cos(i * 0.9f + 0.1f) * 0.3f, MathF.Sin(i * 0.9f + 0.1f) * 0.3f, -0.355f)
            );
    }

    /// <summary>A target of painted rings, hit in the middle.</summary>
    private static void Target(ItemModel model)
    {
        model.Tilt(-4, 22);
        // Each disc is 0.1 smaller and 0.012 nearer than the last, so a ring of the larger one
        // stays visible and no two faces share a plane. Even passes take the colour, which makes
        // both the rim and the centre coloured.
        for (var i = 0; i < 5; i++)
            model.Disc(i % 2 == 0 ? new(model.Colour, 0.5f) : paper, new(0, 0, -i * 0.012f), 0.5f - i * 0.1f, 0.08f, 40);
        // The tip at z -0.06 is sunk in the middle disc, whose face is at -0.088, and the shaft
        // comes out towards the viewer.
        model.Rod(wood, 0.022f, 0.022f, new(0.02f, 0.01f, -0.06f), new(0.3f, 0.2f, -0.5f));
        model.Rod(new(Colour.Hex(0xFFD23F), 0.5f), 0.045f, 0.03f, new(0.27f, 0.18f, -0.45f), new(0.34f, 0.23f, -0.56f));
    }

    /// <summary>
    /// The stone is the model's colour rather than its metal, so one shape serves pieces of either
    /// side.
    /// </summary>
    private static void Rook(ItemModel model)
    {
        var stone = new Surface(model.Colour, 0.8f);
        model.Tilt(-16, 0);
        model.Lathe(
            stone,
            [(-0.56f, 0.001f), (-0.56f, 0.38f), (-0.46f, 0.36f), (-0.38f, 0.26f), (0.22f, 0.22f), (0.3f, 0.32f), (0.42f, 0.32f), (0.42f, 0.001f)],
            24
        );
        // The place of each block is worked out in radians and its turn in degrees, and the two
        // must agree for it to face outwards: the offset of 0.2 radians is the 11 degrees added
        // below. The blocks reach down to 0.4, under the tower's top at 0.42, so no gap shows.
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 7 + 0.2f);
            model.Box(stone, new(sin * 0.25f, 0.48f, cos * 0.25f), new(0.15f, 0.16f, 0.12f), 0.02f, new(0, i * 360 / 7f + 11, 0));
        }
        model.Box(dark, new(0, -0.3f, -0.25f), new(0.16f, 0.24f, 0.06f), 0.02f);
        model.Box(dark, new(0, 0.06f, -0.23f), new(0.06f, 0.16f, 0.04f), 0.01f);
    }

    /// <summary>
    /// Both dice come from one local function and differ only in place and turn.
    /// </summary>
    private static void Dice(ItemModel model)
    {
        Die(new(-0.22f, -0.12f, 0), new(-24, 30, 6));
        Die(new(0.27f, 0.1f, 0.14f), new(-30, -24, -14));

        void Die(Vector3 at, Vector3 turn) =>
            model.Turned(
                at,
                turn,
                () =>
                {
                    model.Box(new(Colour.Hex(0xF4EEDF), 0.2f), default, new(0.46f, 0.46f, 0.46f), 0.06f);
                    // Two columns by three rows put a six on each marked face: front, top and both
                    // sides. The faces are 0.23 from the centre and the pips reach 0.245, so they
                    // stand just proud. On a side face x serves as depth.
                    foreach (var x in (ReadOnlySpan<float>)[-0.11f, 0.11f])
                    foreach (var y in (ReadOnlySpan<float>)[-0.13f, 0, 0.13f])
                    {
                        model.Ball(new(Colour.Hex(0xC8202E), 0.3f), new(x, y, -0.225f), new Vector3(0.042f, 0.042f, 0.02f));
                        model.Ball(new(Colour.Hex(0xC8202E), 0.3f), new(x, 0.225f, y), new Vector3(0.042f, 0.02f, 0.042f));
                        model.Ball(new(Colour.Hex(0xC8202E), 0.3f), new(0.225f, y, x), new Vector3(0.02f, 0.042f, 0.042f));
                        model.Ball(new(Colour.Hex(0xC8202E), 0.3f), new(-0.225f, y, x), new Vector3(0.02f, 0.042f, 0.042f));
                    }
                }
            );
    }

    /// <summary>A log with an iron head on ropes.</summary>
    private static void BatteringRam(ItemModel model)
    {
        model.Tilt(-14, 40);
        model.Rod(wood, 0.19f, 0.19f, new(0.56f, 0, 0), new(-0.3f, 0, 0));
        model.Rod(iron, 0.25f, 0.17f, new(-0.34f, 0, 0), new(-0.54f, 0, 0));
        // A hoop is made around the z axis, while the log lies along x, so each is turned 90
        // degrees about y to wrap it. That turn leaves the rope upright. The hoop's 0.2 just
        // clears the log's 0.19.
        foreach (var x in (ReadOnlySpan<float>)[-0.08f, 0.34f])
            model.Turned(
                new(x, 0, 0),
                new(0, 90, 0),
                () =>
                {
                    model.Hoop(iron, default, 0.2f, 0.06f);
                    model.Rod(Dull(0xC8A878), 0.03f, 0.03f, new(0, 0.2f, 0), new(0, 0.52f, 0));
                }
            );
    }

    private static void Train(ItemModel model)
    {
        // These local surfaces belong to the engine alone; the model's own colour and metal play
        // no part in this picture.
        Surface black = new(Colour.Hex(0x2C3440), 0.35f, 0.5f),
            red = new(Colour.Hex(0xC8281E), 0.4f, 0.2f);
        model.Tilt(-10, 34);
        // The engine is built along z with its nose at negative z, so the boiler, lamp and plough
        // are placed from there and the cab behind.
        model.Rod(black, 0.23f, 0.23f, new(0, 0, -0.42f), new(0, 0, 0.2f));
        model.Disc(steel, new(0, 0, -0.6f), 0.17f, 0.08f);
        model.Sphere(Glowing(Colour.Hex(0xFFE48A), 1.5f), new(0, 0.26f, -0.54f), 0.08f);
        model.Turned(new(0, 0.2f, -0.3f), default, () => model.Lathe(black, [(0, 0.001f), (0, 0.07f), (0.16f, 0.08f), (0.26f, 0.14f), (0.26f, 0.001f)], 18));
        model.Box(red, new(0, 0.12f, 0.44f), new(0.54f, 0.62f, 0.34f), 0.02f);
        model.Box(black, new(0, 0.45f, 0.44f), new(0.62f, 0.06f, 0.44f), 0.02f);
        model.Box(red, new(0, -0.28f, 0), new(0.44f, 0.08f, 1.2f), 0.02f);
        model.Plate(red, [new(-0.34f, -0.22f), new(0.34f, -0.22f), new(0.24f, 0.08f), new(-0.24f, 0.08f)], new(0, -0.3f, -0.64f), 0.06f);
        // Wheel has its axle along z, so each of the six is turned 90 degrees to roll along the
        // train. Turned already places it, which is why it is drawn at the default position.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        foreach (var z in (ReadOnlySpan<float>)[-0.36f, 0, 0.38f])
            model.Turned(new(side * 0.26f, -0.36f, z), new(0, 90, 0), () => Wheel(model, default, 0.15f));
        // The puffs grow from 0.11 to 0.14 as they rise, and sit at z -0.2, behind the chimney at
        // -0.3, as if left by a moving train.
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(0.04f, 0.6f, 0.11f), (0.14f, 0.72f, 0.14f)])
            model.Sphere(new(Colour.Hex(0xD8DCE4), 0.9f), new(x, y, -0.2f), size);
    }

    /// <summary>
    /// Built upright with the head at the bottom and the tail up the y axis; the tilt of -52 then
    /// lays the whole comet aslant.
    /// </summary>
    private static void Comet(ItemModel model)
    {
        model.Tilt(0, 0, -52);
        model.Sphere(Glowing(Colour.Hex(0xFFF2C0), 1.2f), new(0, -0.4f, 0), 0.22f);
        model.Lathe(Glowing(model.Colour, 0.9f), [(-0.5f, 0.001f), (-0.42f, 0.24f), (-0.24f, 0.23f), (0.2f, 0.13f), (0.62f, 0.001f)], 20);
        // The side value also shifts the length: the left streak ends at y 0.46 and the right one
        // at 0.26, so the two do not look mirrored.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Rod(Glowing(model.Colour, 0.7f), 0.04f, 0.004f, new(side * 0.22f, -0.3f, 0), new(side * 0.24f, 0.36f - side * 0.1f, 0));
    }

    /// <summary>
    /// Three layers step forward: the metal slab to z -0.04, the painted panel to -0.06 and the
    /// sign placed at -0.07. The panel is 0.12 smaller both ways, which leaves a metal rim 0.06
    /// wide for the eight rivets.
    /// </summary>
    private static void TowerShield(ItemModel model)
    {
        model.Tilt(-4, 26);
        model.Box(model.Metal, default, new(0.66f, 1.1f, 0.08f), 0.04f);
        model.Box(model.Paint, new(0, 0, -0.03f), new(0.54f, 0.98f, 0.06f), 0.02f);
        model.Sign(model.Metal, model.Symbol, new(0, 0, -0.07f), 0.56f, 0.05f);
        foreach (var x in (ReadOnlySpan<float>)[-0.29f, 0.29f])
        foreach (var y in (ReadOnlySpan<float>)[-0.5f, -0.17f, 0.17f, 0.5f])
            model.Sphere(model.Metal, new(x, y, -0.045f), 0.035f);
    }

    /// <summary>A ball of iron with its fuse burning.</summary>
    private static void FuseBomb(ItemModel model)
    {
        model.Sphere(new(Colour.Hex(0x262B36), 0.2f, 0.5f), new(-0.04f, -0.12f, 0), 0.4f);
        model.Rod(iron, 0.11f, 0.1f, new(0.14f, 0.2f, 0), new(0.2f, 0.3f, 0));
        model.Rod(Dull(0xC8A878), 0.03f, 0.025f, new(0.2f, 0.34f, 0), new(0.27f, 0.44f, 0), new(0.38f, 0.45f, 0));
        // The spark sits just past the fuse's last point at 0.38, 0.45, so the two have to be
        // moved together.
        model.Sign(new(Colour.Hex(0xFFC02E), 0.4f, 0, 1.6f), Symbol.Burst, new(0.42f, 0.46f, -0.02f), 0.3f, 0.06f);
        // The ball's front is at z -0.4, so the sign at -0.41 lies just before it and is not
        // swallowed.
        model.Sign(Glowing(model.Colour, 0.7f), model.Symbol, new(-0.06f, -0.12f, -0.41f), 0.4f, 0.06f);
    }

    /// <summary>
    /// The side value does not mirror the pair but staggers it: the right one sits at y 0 and is
    /// turned 33 degrees, the left one at y -0.1 and 23 degrees.
    /// </summary>
    private static void Slippers(ItemModel model)
    {
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Turned(
                new(side * 0.25f, side * 0.05f - 0.05f, side * 0.08f),
                new(-34, 28 + side * 5, 0),
                () =>
                {
                    model.Ball(Dull(0x4A3A32), new(0, -0.12f, 0), new(0.19f, 0.06f, 0.5f));
                    model.Ball(model.Paint, new(0, -0.04f, -0.18f), new(0.2f, 0.17f, 0.33f));
                    model.Ball(cream, new(0, 0.02f, 0.08f), new(0.17f, 0.1f, 0.1f));
                    model.Ball(cream, new(0, -0.06f, 0.26f), new(0.15f, 0.04f, 0.2f));
                    model.Sphere(cream, new(0, 0.14f, -0.22f), 0.07f);
                }
            );
    }

    /// <summary>
    /// The staves bulge to 0.37 in the middle, and the profile dips inside the rim to leave room
    /// for the powder heap, which rises to 0.46, above the rim at 0.36.
    /// </summary>
    private static void Keg(ItemModel model)
    {
        model.Tilt(-22, 0);
        model.Lathe(wood, [(-0.46f, 0.001f), (-0.46f, 0.3f), (-0.2f, 0.37f), (0.1f, 0.37f), (0.36f, 0.3f), (0.36f, 0.26f), (0.3f, 0.25f), (0.3f, 0.001f)], 20);
        // The middle hoop is wider, 0.39, to clear the bulge. It is found by comparing y with the
        // same literal as in the list, so changing -0.06 in one place alone would give it the
        // width of the end hoops.
        foreach (var y in (ReadOnlySpan<float>)[-0.34f, -0.06f, 0.22f])
            model.Lathe(iron, [(y, 0.34f), (y + 0.01f, y is -0.06f ? 0.39f : 0.365f), (y + 0.06f, y is -0.06f ? 0.39f : 0.355f), (y + 0.07f, 0.33f)], 24);
        model.Lathe(new(Colour.Hex(0x15161A), 0.95f), [(0.24f, 0.001f), (0.28f, 0.26f), (0.34f, 0.2f), (0.46f, 0.001f)], 16);
        model.Sign(new(Colour.Hex(0xE5473C), 0.5f), Symbol.Flame, new(0, -0.02f, -0.39f), 0.3f, 0.03f);
    }

    private static void Dynamite(ItemModel model)
    {
        model.Tilt(-8, 16, 10);
        // Three sticks stand in front, and two behind fill the gaps between them at x -0.12 and
        // 0.12. The spacing of 0.24 just exceeds a stick's width of 0.23.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-0.24f, 0), (0, 0), (0.24f, 0), (-0.12f, 0.2f), (0.12f, 0.2f)])
            model.Rod(new(Colour.Hex(0xD8281E), 0.55f), 0.115f, 0.115f, new(x, -0.46f, z), new(x, 0.3f, z));
        foreach (var y in (ReadOnlySpan<float>)[-0.34f, 0.2f])
            model.Box(dark, new(0, y, 0.06f), new(0.76f, 0.08f, 0.44f), 0.03f);
        model.Box(dark, new(0, -0.07f, -0.14f), new(0.5f, 0.3f, 0.1f), 0.02f);
        // The lit display reaches z -0.21, past the front of its box at -0.19, so it is not hidden
        // inside.
        model.Box(Glowing(Colour.Hex(0xFF5A2E), 1.2f), new(0, -0.02f, -0.2f), new(0.36f, 0.12f, 0.02f), 0.004f);
        model.Rod(Dull(0xFFD23F), 0.02f, 0.02f, new(-0.16f, 0.06f, -0.16f), new(-0.26f, 0.5f, -0.04f), new(-0.12f, 0.42f, 0.1f));
        model.Rod(Dull(0x3FA9E0), 0.02f, 0.02f, new(0.16f, 0.06f, -0.16f), new(0.22f, 0.54f, -0.04f), new(0.1f, 0.42f, 0.1f));
    }

    /// <summary>A tin with its lid bent up, and the opener.</summary>
    private static void OpenTin(ItemModel model)
    {
        // The can comes from Tin, and the lid and opener are placed to fit it, so a change of size
        // there has to be followed here.
        Tin(model);
        // A disc faces z when unturned, so a turn of only 14 degrees leaves the lid almost
        // upright, as if bent back.
        model.Turned(new(0, 0.56f, 0.22f), new(14, 0, 0), () => model.Disc(new(Colour.Hex(0xDDE3EA), 0.2f, 1), default, 0.3f, 0.03f));
        model.Rod(new(Colour.Hex(0xE5473C), 0.4f), 0.06f, 0.06f, new(0.34f, 0.4f, -0.2f), new(0.66f, 0.52f, -0.3f));
        model.Disc(steel, new(0.3f, 0.4f, -0.24f), 0.12f, 0.05f, 12);
    }

    /// <summary>A power drill.</summary>
    private static void Drill(ItemModel model)
    {
        model.Tilt(-6, 22, 12);
        model.Rod(model.Paint, 0.16f, 0.16f, new(0.34f, 0.16f, 0), new(0, 0.16f, 0));
        model.Rod(dark, 0.12f, 0.08f, new(-0.1f, 0.16f, 0), new(-0.24f, 0.16f, 0));
        model.Box(model.Paint, new(0.3f, -0.16f, 0), new(0.18f, 0.5f, 0.18f), 0.05f, new(0, 0, 10));
        model.Box(dark, new(0.34f, -0.42f, 0), new(0.34f, 0.14f, 0.26f), 0.03f);
        model.Box(dark, new(0.16f, -0.02f, 0), new(0.07f, 0.13f, 0.08f), 0.02f);
        // The bit is a row of 18 balls 0.024 apart, closer than their radius of 0.035, so they
        // merge. Each is moved 0.8 radians round the axis, a little over two turns in all, which
        // gives the twist.
        for (var i = 0; i < 18; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.8f);
            model.Sphere(steel, new(-0.3f - i * 0.024f, 0.16f + sin * 0.028f, cos * 0.028f), 0.035f);
        }
    }

    private static void Padlock(ItemModel model)
    {
        model.Tilt(-4, 20, -6);
        model.Box(brass, new(0, -0.2f, 0), new(0.68f, 0.52f, 0.24f), 0.05f);
        // The bow is an arc of 200 degrees that starts at its right end. Its left end stops at
        // about y 0.18, above the body's top at 0.06, so the lock hangs open.
        model.Hoop(steel, new(0.1f, 0.26f, 0), 0.22f, 0.09f, 0.09f, 0, 200);
        // The one leg joins the arc's start at x 0.32, which is the centre 0.1 plus the radius
        // 0.22, and goes down into the body.
        model.Rod(steel, 0.045f, 0.045f, new(0.32f, 0.26f, 0), new(0.32f, 0.02f, 0));
        model.Disc(dark, new(0, -0.16f, -0.115f), 0.07f, 0.03f, 20);
        model.Box(dark, new(0, -0.26f, -0.115f), new(0.05f, 0.16f, 0.03f), 0.004f);
        // The crack runs at z -0.125, just before the body's face at -0.12.
        model.Rod(dark, 0.014f, 0.006f, new(-0.3f, 0.04f, -0.125f), new(-0.14f, -0.1f, -0.125f), new(-0.2f, -0.24f, -0.125f), new(-0.08f, -0.42f, -0.125f));
    }

    private static void Drum(ItemModel model)
    {
        model.Tilt(-26, 10);
        model.Lathe(new(Colour.Hex(0xC8281E), 0.4f), [(-0.36f, 0.001f), (-0.36f, 0.42f), (0.1f, 0.42f), (0.1f, 0.001f)], 32);
        foreach (var y in (ReadOnlySpan<float>)[-0.38f, 0.06f])
            model.Lathe(gold, [(y, 0.42f), (y + 0.01f, 0.45f), (y + 0.07f, 0.45f), (y + 0.08f, 0.42f)], 32);
        model.Lathe(cream, [(0.08f, 0.001f), (0.08f, 0.41f), (0.13f, 0.41f), (0.13f, 0.001f)], 32);
        // Each cord starts on a twelfth of the circle and ends half a step, 15 degrees, further
        // round, which slants it. The radius of 0.44 keeps it outside the shell at 0.42.
        for (var i = 0; i < 12; i++)
        {
            var (from, to) = (MathF.SinCos(i * MathF.Tau / 12), MathF.SinCos((i + 0.5f) * MathF.Tau / 12));
            model.Rod(paper, 0.014f, 0.014f, new(from.Sin * 0.44f, 0.06f, from.Cos * 0.44f), new(to.Sin * 0.44f, -0.3f, to.Cos * 0.44f));
        }
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // The tip is on the other side of the middle from the grip, so the sticks cross over
            // the skin.
            model.Rod(wood, 0.03f, 0.025f, new(side * 0.52f, 0.5f, -0.16f), new(side * -0.04f, 0.2f, -0.04f));
            model.Sphere(wood, new(side * -0.06f, 0.19f, -0.04f), 0.05f);
        }
    }

    /// <summary>A ball of spikes.</summary>
    private static void Thorns(ItemModel model)
    {
        model.Sphere(new(model.Colour * 0.7f, 0.5f), default, 0.28f);
        for (var i = 0; i < 34; i++)
        {
            // Spreads the spikes evenly: y falls in equal steps from about 0.97 to -0.97, and each
            // spike turns 2.4 radians, close to the golden angle. The 17 is half the count of 34.
            // With more spikes and the same 17, y would pass -1 and the square root below would
            // give NaN.
            var y = 1 - (i + 0.5f) / 17;
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var to = new Vector3(cos * MathF.Sqrt(1 - y * y), y, sin * MathF.Sqrt(1 - y * y));
            // The direction has length 1, so the factors are distances: the foot at 0.24 is inside
            // the ball of 0.28 and the tip at 0.5.
            model.Rod(new(model.Colour.Mix(Colour.White, 0.3f), 0.4f), 0.055f, 0.004f, to * 0.24f, to * 0.5f);
        }
    }

    /// <summary>
    /// The rat looks to negative x, so here the side value mirrors the ears, eyes and feet along z
    /// instead of x.
    /// </summary>
    private static void Rat(ItemModel model)
    {
        Surface fur = Dull(0x8E8790),
            pink = new(Colour.Hex(0xE8A0A0), 0.5f);
        model.Tilt(-6, 26);
        model.Ball(fur, new(0.14f, -0.12f, 0), new(0.38f, 0.28f, 0.26f));
        model.Ball(fur, new(-0.26f, -0.08f, 0), new(0.24f, 0.18f, 0.17f), new(0, 0, 12));
        model.Sphere(pink, new(-0.49f, -0.13f, 0), 0.04f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Ball(pink, new(-0.16f, 0.13f, side * 0.13f), new(0.09f, 0.11f, 0.04f));
            model.Sphere(new(Colour.Hex(0xD8202E), 0.1f, 0, 0.6f), new(-0.36f, -0.02f, side * 0.13f), 0.035f);
            model.Ball(pink, new(-0.18f, -0.34f, side * 0.12f), new(0.1f, 0.04f, 0.05f));
            model.Ball(pink, new(0.26f, -0.37f, side * 0.16f), new(0.12f, 0.04f, 0.06f));
        }
        model.Rod(pink, 0.045f, 0.012f, new(0.48f, -0.22f, 0), new(0.62f, -0.16f, 0), new(0.66f, 0.04f, 0), new(0.54f, 0.18f, 0), new(0.6f, 0.34f, 0));
    }

    private static void Snake(ItemModel model)
    {
        var scales = new Surface(model.Colour, 0.3f, 0.05f, 0.08f);
        Span<Vector3> coil = stackalloc Vector3[26];
        // The coil makes about two and a half turns while it narrows from 0.4 to 0.175 in x and
        // climbs from -0.42 to -0.07, so each turn lies on and inside the one below.
        for (var i = 0; i < coil.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.62f);
            coil[i] = new(cos * (0.4f - i * 0.009f), -0.42f + i * 0.014f, sin * (0.3f - i * 0.006f));
        }
        model.Tilt(-16, 0);
        model.Rod(scales, 0.03f, 0.11f, coil);
        // The neck starts at the coil's last point with the radius 0.11 that the coil ends on, so
        // the body runs on without a step.
        model.Rod(scales, 0.11f, 0.08f, coil[^1], new(0.1f, 0.06f, 0), new(0.1f, 0.24f, 0.04f), new(-0.02f, 0.4f, -0.06f));
        model.Ball(scales, new(-0.06f, 0.42f, -0.16f), new(0.14f, 0.09f, 0.2f));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Sphere(Glowing(Colour.Hex(0xFFD23F), 1), new(-0.06f + side * 0.1f, 0.47f, -0.22f), 0.032f);
            // Both tongue rods share their first two points and part only at the third, which
            // makes the fork.
            model.Rod(
                new(Colour.Hex(0xD8202E), 0.4f),
                0.014f,
                0.008f,
                new(-0.06f, 0.38f, -0.34f),
                new(-0.06f, 0.34f, -0.44f),
                new(-0.06f + side * 0.06f, 0.3f, -0.5f)
            );
            model.Rod(new(Colour.White, 0.2f), 0.018f, 0.004f, new(-0.06f + side * 0.06f, 0.36f, -0.3f), new(-0.06f + side * 0.06f, 0.26f, -0.31f));
        }
    }

    private static void BallAndChain(ItemModel model)
    {
        model.Sphere(new(Colour.Hex(0x353B46), 0.35f, 0.7f), new(-0.12f, -0.16f, 0), 0.36f);
        model.Hoop(iron, new(-0.02f, 0.24f, 0), 0.07f, 0.04f);
        // Every second link is turned 70 degrees about x, so neighbours seem to hook into each
        // other. They are 0.09 apart with a radius of 0.06, so they overlap, and the sine lets the
        // chain sag and rise.
        for (var i = 0; i < 5; i++)
            model.Turned(new(0.06f + i * 0.09f, 0.32f + MathF.Sin(i * 0.8f) * 0.07f, 0), new(i % 2 * 70, 0, 0), () => model.Hoop(iron, default, 0.06f, 0.03f));
        model.Turned(new(0.56f, 0.2f, 0), new(60, 0, 20), () => model.Hoop(iron, default, 0.17f, 0.06f, 0.12f));
    }

    /// <summary>
    /// Built upright with the needle down and the plunger up; the tilt then lays it aslant.
    /// </summary>
    private static void Syringe(ItemModel model)
    {
        model.Tilt(0, 0, -42);
        model.Lathe(new(Colour.Hex(0xDDF1FA), 0.06f, 0.1f, 0.2f), [(-0.26f, 0.001f), (-0.26f, 0.12f), (0.3f, 0.12f), (0.3f, 0.001f)], 20);
        // The fluid is a sleeve 0.006 wider than the barrel, so it shows without the barrel having
        // to be see-through.
        model.Lathe(Glowing(model.Colour, 0.7f), [(-0.22f, 0.12f), (-0.21f, 0.126f), (0.1f, 0.126f), (0.11f, 0.12f)], 20);
        model.Rod(steel, 0.03f, 0.004f, new(0, -0.26f, 0), new(0, -0.66f, 0));
        model.Box(steel, new(0, 0.3f, 0), new(0.4f, 0.05f, 0.12f), 0.02f);
        model.Rod(steel, 0.035f, 0.035f, new(0, 0.3f, 0), new(0, 0.56f, 0));
        model.Box(steel, new(0, 0.6f, 0), new(0.22f, 0.05f, 0.18f), 0.02f);
    }

    /// <summary>
    /// Depth follows size: a puff's centre lies 0.3 of its size back, so the largest still comes
    /// furthest forward but by less than its full radius.
    /// </summary>
    private static void Mist(ItemModel model)
    {
        foreach (
            var (x, y, size) in (ReadOnlySpan<(float, float, float)>)
                [(-0.32f, -0.06f, 0.22f), (-0.06f, 0.12f, 0.3f), (0.26f, 0, 0.25f), (0.04f, -0.14f, 0.24f), (0.46f, -0.12f, 0.14f)]
        )
            model.Ball(new(model.Colour, 0.95f, 0, 0.15f), new(x, y, size * 0.3f), new Vector3(size, size * 0.86f, size));
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-0.24f, -0.4f), (0.04f, -0.5f), (0.3f, -0.4f)])
            model.Sign(Glowing(model.Colour, 0.4f), Symbol.Drop, new(x, y, 0), 0.2f, 0.06f);
    }

    private static void Dumbbell(ItemModel model)
    {
        model.Tilt(-14, 24, 18);
        model.Rod(steel, 0.06f, 0.06f, new(-0.5f, 0, 0), new(0.5f, 0, 0));
        // Two plates on each side, the smaller one outside. Their centres are 0.13 apart and they
        // are 0.12 thick, which leaves a thin gap. The turn of 90 degrees brings their axis in
        // line with the bar.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        foreach (var (x, radius) in (ReadOnlySpan<(float, float)>)[(0.26f, 0.3f), (0.39f, 0.24f)])
            model.Turned(new(side * x, 0, 0), new(0, 90, 0), () => model.Disc(new(Colour.Hex(0x2E3542), 0.4f, 0.4f), default, radius, 0.12f, 24));
    }

    /// <summary>
    /// Each pill is two rods that meet at its own centre. The pale half is slightly thinner, 0.133
    /// against 0.14, so the coloured half looks like a cap pushed over it.
    /// </summary>
    private static void Pills(ItemModel model)
    {
        foreach (
            var (x, y, turn, hex) in (ReadOnlySpan<(float, float, float, int)>)
                [(-0.16f, 0.16f, 38, 0xE5473C), (0.2f, -0.02f, -24, 0x3FA9E0), (-0.14f, -0.26f, 74, 0xFFC545)]
        )
            model.Turned(
                new(x, y, x * 0.5f),
                new(0, 0, turn),
                () =>
                {
                    model.Rod(new(Colour.Hex(hex), 0.12f), 0.14f, 0.14f, new(0, 0, 0), new(0, 0.18f, 0));
                    model.Rod(new(Colour.Hex(0xF4F2EA), 0.12f), 0.133f, 0.133f, new(0, -0.18f, 0), new(0, 0, 0));
                }
            );
    }

    private static void Spring(ItemModel model)
    {
        model.Tilt(-16, 0, 12);
        // Piece i ends at the point where piece i + 1 starts, so the 72 straight pieces join into
        // one wire of about five turns, from y -0.49 to 0.48.
        for (var i = 0; i < 72; i++)
            model.Rod(steel, 0.045f, 0.045f, At(i), At(i + 1));
        static Vector3 At(int i) => new(MathF.Cos(i * 0.44f) * 0.28f, i * 0.0135f - 0.49f, MathF.Sin(i * 0.44f) * 0.28f);
    }

    /// <summary>The blue light of a patrol car.</summary>
    private static void Siren(ItemModel model)
    {
        model.Tilt(-14, 0);
        model.Lathe(dark, [(-0.4f, 0.001f), (-0.4f, 0.46f), (-0.24f, 0.42f), (-0.24f, 0.001f)], 28);
        // The lamp's profile starts at radius 0.36 without closing, since the base's top at the
        // same height covers it.
        model.Lathe(Glowing(model.Colour, 0.8f), [(-0.24f, 0.36f), (0.1f, 0.35f), (0.3f, 0.26f), (0.38f, 0.12f), (0.4f, 0.001f)], 28);
        // Five rays fan out to 63 degrees on either side of straight up, from 0.5 to 0.66 around a
        // point at y 0.04, clear of the dome.
        for (var i = -2; i <= 2; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.55f);
            model.Rod(
                Glowing(model.Colour.Mix(Colour.White, 0.5f), 1.2f),
                0.028f,
                0.028f,
                new(sin * 0.5f, cos * 0.5f + 0.04f, 0),
                new(sin * 0.66f, cos * 0.66f + 0.04f, 0)
            );
        }
    }

    private static void Owl(ItemModel model)
    {
        var feathers = Dull(0xF2F4F8);
        model.Ball(feathers, new(0, -0.14f, 0), new(0.34f, 0.44f, 0.3f));
        model.Ball(feathers, new(0, 0.28f, -0.02f), new(0.32f, 0.27f, 0.28f));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Ball(Dull(0xC8D0DC), new(side * 0.32f, -0.16f, 0.02f), new(0.1f, 0.34f, 0.2f), new(0, 0, side * 8));
            // Eye disc, iris and pupil reach z -0.28, -0.305 and -0.325, each smaller and further
            // forward, so each stays visible on the last.
            model.Ball(Dull(0xD8DEE8), new(side * 0.13f, 0.3f, -0.21f), new(0.14f, 0.14f, 0.07f));
            model.Ball(new(Colour.Hex(0xFFC81E), 0.1f, 0, 0.6f), new(side * 0.13f, 0.3f, -0.265f), new(0.085f, 0.085f, 0.04f));
            model.Ball(dark, new(side * 0.13f, 0.3f, -0.3f), new(0.045f, 0.045f, 0.025f));
            model.Rod(Dull(0xE8A03A), 0.05f, 0.03f, new(side * 0.12f, -0.54f, -0.1f), new(side * 0.13f, -0.57f, -0.24f));
        }
        model.Rod(Dull(0x4A4E58), 0.045f, 0.01f, new(0, 0.24f, -0.28f), new(0, 0.15f, -0.33f));
        // Nine flecks in three rows: i % 3 gives the column and the whole-number i / 3 the row.
        // For i = 7 that is column 1 and row 2, at x 0 and y -0.34. Each row sits 0.015 further
        // back to follow the belly.
        for (var i = 0; i < 9; i++)
            model.Ball(Dull(0x8E98A8), new(i % 3 * 0.14f - 0.14f, -0.08f - i / 3 * 0.13f, -0.285f + i / 3 * 0.015f), new(0.035f, 0.025f, 0.02f));
    }

    /// <summary>
    /// Shown from above, with the back towards the viewer and the head up, so the eyes and spots
    /// lie at negative z.
    /// </summary>
    private static void Salamander(ItemModel model)
    {
        var skin = new Surface(model.Colour, 0.2f, 0, 0.35f);
        model.Tilt(0, 0, 36);
        model.Ball(skin, new(0, 0.42f, 0), new(0.13f, 0.16f, 0.08f));
        model.Rod(skin, 0.09f, 0.11f, new(0, 0.3f, 0), new(0.03f, 0.06f, 0), new(-0.02f, -0.14f, 0));
        // The tail starts from the body's last point and thins from 0.1 to 0.012; the shared point
        // keeps the two joined.
        model.Rod(skin, 0.1f, 0.012f, new(-0.02f, -0.14f, 0), new(0.08f, -0.34f, 0), new(0.02f, -0.54f, 0), new(-0.14f, -0.62f, 0));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Rod(skin, 0.045f, 0.035f, new(side * 0.06f, 0.2f, 0), new(side * 0.26f, 0.26f, 0), new(side * 0.3f, 0.38f, 0));
            model.Rod(skin, 0.045f, 0.035f, new(side * 0.06f, -0.12f, 0), new(side * 0.26f, -0.14f, 0), new(side * 0.32f, -0.28f, 0));
            model.Sphere(dark, new(side * 0.07f, 0.46f, -0.06f), 0.03f);
        }
        // The spots step down the back by 0.09 and alternate between x -0.03 and 0.05.
        for (var i = 0; i < 6; i++)
            model.Ball(dark, new(i % 2 * 0.08f - 0.03f, 0.24f - i * 0.09f, -0.1f), new(0.035f, 0.035f, 0.015f));
    }

    private static void Bear(ItemModel model)
    {
        Surface fur = Dull(0xF0F2F4),
            muzzle = Dull(0xDCE2E8);
        model.Ball(fur, default, new(0.46f, 0.42f, 0.34f));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Ball(fur, new(side * 0.34f, 0.32f, 0.06f), new(0.14f, 0.14f, 0.08f));
            model.Ball(Dull(0xC0B4B8), new(side * 0.34f, 0.32f, -0.01f), new(0.08f, 0.08f, 0.03f));
            model.Sphere(dark, new(side * 0.17f, 0.09f, -0.31f), 0.05f);
        }
        model.Ball(muzzle, new(0, -0.14f, -0.3f), new(0.21f, 0.17f, 0.2f));
        model.Ball(dark, new(0, -0.05f, -0.48f), new(0.09f, 0.06f, 0.05f));
        // This rod draws the line under the nose and the right half of the mouth. The next starts
        // at its middle point and adds the left half.
        model.Rod(dark, 0.014f, 0.014f, new(0, -0.1f, -0.5f), new(0, -0.18f, -0.5f), new(0.07f, -0.22f, -0.47f));
        model.Rod(dark, 0.014f, 0.014f, new(0, -0.18f, -0.5f), new(-0.07f, -0.22f, -0.47f));
    }

    /// <summary>A plug with its cable.</summary>
    private static void Plug(ItemModel model)
    {
        model.Tilt(-10, 24, 30);
        model.Box(new(Colour.Hex(0x2A2E36), 0.4f), default, new(0.46f, 0.4f, 0.3f), 0.07f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Rod(brass, 0.045f, 0.045f, new(side * 0.12f, 0.2f, 0), new(side * 0.12f, 0.46f, 0));
        model.Rod(new(Colour.Hex(0x2A2E36), 0.4f), 0.07f, 0.05f, new(0, -0.2f, 0), new(0, -0.4f, 0), new(0.12f, -0.56f, 0), new(0.34f, -0.56f, 0));
        // The body is 0.3 deep with its face at z -0.15, so the bolt at -0.16 lies just before it.
        model.Sign(Glowing(Colour.Hex(0xFFE04A), 1), Symbol.Bolt, new(0, 0, -0.16f), 0.3f, 0.03f);
    }

    /// <summary>Wire on a spool.</summary>
    private static void Coil(ItemModel model)
    {
        model.Tilt(-20, 0, 14);
        foreach (var y in (ReadOnlySpan<float>)[-0.4f, 0.3f])
            model.Lathe(wood, [(y, 0.001f), (y, 0.4f), (y + 0.08f, 0.4f), (y + 0.08f, 0.001f)], 28);
        // The core is a darker, duller version of the metal, so the windings stand out. It reaches
        // 0.02 into each wooden end and leaves no gap.
        model.Lathe(new(model.Metal.Albedo * 0.6f, 0.5f, 0.6f), [(-0.34f, 0.001f), (-0.34f, 0.28f), (0.32f, 0.28f), (0.32f, 0.001f)], 24);
        // The winding is nine separate rings, not a spiral. Each is 0.07 high, equal to the step,
        // so one starts where the last ends and they fill the space between the wooden ends.
        for (var i = 0; i < 9; i++)
            model.Lathe(model.Metal, [(-0.32f + i * 0.07f, 0.28f), (-0.3f + i * 0.07f, 0.315f), (-0.27f + i * 0.07f, 0.315f), (-0.25f + i * 0.07f, 0.28f)], 28);
        // The loose end starts about 0.316 from the axis, on the outer face of the rings at 0.315,
        // so it seems to come off the winding.
        model.Rod(model.Metal, 0.03f, 0.03f, new(0.26f, 0.1f, -0.18f), new(0.5f, 0.16f, -0.2f), new(0.56f, 0.4f, -0.16f));
    }

    /// <summary>Two poles with a spark between them.</summary>
    private static void SparkGap(ItemModel model)
    {
        model.Tilt(-8, 14);
        model.Box(wood, new(0, -0.46f, 0), new(1, 0.1f, 0.4f), 0.02f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Rod(copper, 0.05f, 0.05f, new(side * 0.4f, -0.4f, 0), new(side * 0.4f, 0.1f, 0));
            model.Sphere(copper, new(side * 0.36f, 0.2f, 0), 0.14f);
        }
        // The spark ends at x -0.24 and 0.24, just inside the balls, whose inner edges are at
        // 0.22, so no gap opens.
        model.Rod(
            Glowing(model.Colour.Mix(Colour.White, 0.4f), 2),
            0.025f,
            0.025f,
            new(-0.24f, 0.2f, 0),
            new(-0.12f, 0.3f, 0),
            new(-0.04f, 0.12f, 0),
            new(0.06f, 0.28f, 0),
            new(0.13f, 0.12f, 0),
            new(0.24f, 0.2f, 0)
        );
    }

    private static void Cage(ItemModel model)
    {
        model.Tilt(-16, 12);
        model.Lathe(brass, [(-0.5f, 0.001f), (-0.5f, 0.38f), (-0.42f, 0.38f), (-0.42f, 0.001f)], 28);
        // Twelve bars stand 30 degrees apart, bend in above y 0.16 and meet in one point at 0.46,
        // which forms the dome. The band below at 0.34 to 0.37 wraps them.
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            model.Rod(
                brass,
                0.018f,
                0.018f,
                new(sin * 0.34f, -0.44f, cos * 0.34f),
                new(sin * 0.34f, 0.16f, cos * 0.34f),
                new(sin * 0.22f, 0.36f, cos * 0.22f),
                new(0, 0.46f, 0)
            );
        }
        model.Lathe(brass, [(-0.06f, 0.34f), (-0.05f, 0.37f), (-0.01f, 0.37f), (0, 0.34f)], 28);
        model.Hoop(brass, new(0, 0.54f, 0), 0.07f, 0.03f);
        model.Turned(new(0, -0.1f, 0), default, () => model.Sign(Glowing(model.Colour, 1.4f), Symbol.Bolt, default, 0.5f, 0.08f));
    }

    private static void Matchbox(ItemModel model)
    {
        model.Tilt(-24, 26);
        model.Box(new(Colour.Hex(0xC8281E), 0.6f), new(0.06f, -0.2f, 0), new(0.7f, 0.26f, 0.56f), 0.01f);
        model.Box(Dull(0x4A2E26), new(0.06f, -0.2f, -0.275f), new(0.68f, 0.18f, 0.02f), 0.002f);
        // The tray is smaller than the sleeve and shifted left, so 0.24 of it sticks out.
        model.Box(card, new(-0.28f, -0.2f, 0), new(0.5f, 0.2f, 0.5f), 0.01f);
        // A sign faces the viewer when unturned; 90 degrees about x lays it flat on the sleeve's
        // top at y -0.07.
        model.Turned(new(0.08f, -0.065f, 0), new(90, 0, 0), () => model.Sign(new(Colour.Hex(0xFFD23F), 0.5f), Symbol.Flame, default, 0.4f, 0.02f));
        for (var i = 0; i < 5; i++)
            Match(new(-0.3f, -0.09f, i * 0.09f - 0.18f), new(-0.5f, -0.08f, i * 0.09f - 0.18f));
        Match(new(0.1f, 0.02f, -0.2f), new(-0.16f, 0.4f, -0.2f));
        // The flame is set by hand near the head of the standing match at -0.16, 0.4, so it has to
        // move when that match does.
        Flame(model, new(-0.18f, 0.38f, -0.2f), 0.3f);

        // The head goes on the second point, so the order of the arguments decides which end can
        // burn.
        void Match(Vector3 from, Vector3 to)
        {
            model.Rod(Dull(0xE8CE9A), 0.02f, 0.02f, from, to);
            model.Sphere(new(Colour.Hex(0xB01E1E), 0.5f), to, 0.036f);
        }
    }

    private static void Campfire(ItemModel model)
    {
        model.Tilt(-16, 0);
        // The inner ends use -0.06, past the middle, so the five logs cross each other there
        // instead of ending short of it.
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5 + 0.3f);
            model.Rod(wood, 0.075f, 0.065f, new(sin * 0.44f, -0.42f, cos * 0.44f), new(sin * -0.06f, -0.12f, cos * -0.06f));
        }
        Flame(model, new(0, -0.3f, 0), 0.86f, 0.28f);
        // The two smaller flames stand nearer the viewer than the tall one, so it does not hide
        // them.
        Flame(model, new(-0.2f, -0.3f, -0.06f), 0.5f);
        Flame(model, new(0.2f, -0.3f, -0.04f), 0.56f);
    }

    /// <summary>A fire in a bowl on a foot.</summary>
    private static void FireBowl(ItemModel model)
    {
        model.Tilt(-10, 0);
        // The profile climbs the outside to the rim at 0.42, steps in to 0.36 and falls to the
        // axis at -0.08. That hollows the bowl, and the main flame starts on its floor.
        model.Lathe(
            gold,
            [
                (-0.6f, 0.001f),
                (-0.6f, 0.22f),
                (-0.54f, 0.2f),
                (-0.46f, 0.06f),
                (-0.28f, 0.06f),
                (-0.2f, 0.2f),
                (-0.04f, 0.4f),
                (0, 0.42f),
                (0, 0.36f),
                (-0.08f, 0.001f),
            ],
            28
        );
        Flame(model, new(0, -0.08f, 0), 0.76f, 0.32f);
        Flame(model, new(-0.18f, -0.06f, -0.06f), 0.42f);
        Flame(model, new(0.18f, -0.06f, -0.06f), 0.46f);
    }

    private static void IceCube(ItemModel model)
    {
        model.Tilt(-24, 32);
        model.Box(new(model.Colour, 0.05f, 0.1f, 0.3f), default, new(0.68f, 0.68f, 0.68f), 0.07f);
        // The bubbles are set at z -0.33 and reach -0.35, so they break the cube's face at -0.34.
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-0.14f, 0.1f, 0.05f), (0.1f, -0.06f, 0.035f), (-0.04f, -0.18f, 0.03f)])
            model.Ball(new(Colour.White, 0.1f, 0, 0.6f), new(x, y, -0.33f), new Vector3(size, size, 0.02f));
        model.Rod(new(Colour.White, 0.2f, 0, 0.6f), 0.02f, 0.012f, new(0.24f, 0.26f, -0.335f), new(0.24f, 0, -0.335f));
        model.Ball(new(model.Colour, 0.05f, 0.1f, 0.25f), new(0, -0.36f, 0), new Vector3(0.52f, 0.03f, 0.5f));
    }

    /// <summary>A belt of rounds in a wave.</summary>
    private static void AmmoBelt(ItemModel model)
    {
        // Ten rounds 0.15 apart are centred by the 0.675. Height follows a sine and tilt the
        // cosine of the same angle, so each round leans with the slope of the wave. Links are 0.17
        // wide and overlap; the 0.01 shift of every second one keeps their faces out of one plane.
        for (var i = 0; i < 10; i++)
            model.Turned(
                new(i * 0.15f - 0.675f, MathF.Sin(i * 0.7f) * 0.16f, i % 2 * 0.01f),
                new(0, 0, MathF.Cos(i * 0.7f) * 32),
                () =>
                {
                    model.Rod(gold, 0.055f, 0.055f, new(0, -0.24f, 0), new(0, 0.04f, 0));
                    model.Rod(copper, 0.045f, 0.006f, new(0, 0.08f, 0), new(0, 0.24f, 0));
                    model.Box(dark, new(0, -0.1f, 0), new(0.17f, 0.09f, 0.14f), 0.01f);
                }
            );
    }

    private static void Ghost(ItemModel model)
    {
        Surface sheet = new(Colour.Hex(0xE6F0FA), 0.6f, 0, 0.25f);
        model.Lathe(sheet, [(-0.44f, 0.001f), (-0.44f, 0.36f), (-0.1f, 0.31f), (0.16f, 0.3f), (0.36f, 0.22f), (0.46f, 0.1f), (0.48f, 0.001f)], 28);
        // Ten balls around the hem, 36 degrees apart, break up the flat lower edge at y -0.44 and
        // make it look like hanging folds.
        for (var i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            model.Ball(sheet, new(sin * 0.3f, -0.46f, cos * 0.3f), new Vector3(0.1f, 0.12f, 0.1f));
        }
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Ball(dark, new(side * 0.11f, 0.16f, -0.27f), new Vector3(0.05f, 0.08f, 0.05f));
            model.Rod(sheet, 0.11f, 0.06f, new(side * 0.26f, 0, -0.1f), new(side * 0.46f, 0.1f, -0.2f));
        }
        model.Ball(dark, new(0, -0.02f, -0.29f), new Vector3(0.06f, 0.08f, 0.04f));
    }
}

/*
 * Builds necklaces, finger rings and other ring-shaped items by adding simple shapes to an
 * ItemModel, whose Metal, Colour and Symbol vary the look. Most neck pieces first call Chain,
 * which lays links along the curve from OnChain; NeckChain puts its own links on that curve. Rings
 * with a stone or plate first call RingOf, which tilts the model and draws the band, then add
 * their top. Flat decoration is stacked in layers, with smaller z nearer the front. Crease on
 * model.Builder is shared state, so it is changed only after the shapes that must not take it.
 */
namespace GreyBastion.Art;

/// <content>Necklaces and rings.</content>
public static partial class ItemMeshes
{
    /// <summary>A chain or a cord round a neck.</summary>
    private static void Chain(ItemModel model, float thickness)
    {
        const int links = 34;
        for (var i = 0; i < links; i++)
        {
            // The half step keeps the links symmetric about turn 0, from -3.05 to 3.05 radians.
            // They lie 0.185 apart and each covers 0.13, which leaves a gap of 0.055 between
            // neighbours.
            var turn = (i + 0.5f - links / 2f) * MathF.Tau / links;
            model.Rod(model.Metal, thickness, thickness, OnChain(turn - 0.065f), OnChain(turn + 0.065f));
        }
    }

    /// <summary>
    /// Turn 0 is the top of the loop, at (0, 0.56, 0.1), and π its lowest point in front, at about
    /// (0, -0.51, -0.1). Past 1.7 radians the last term pulls the curve down, by 0.23 at π, so the
    /// oval becomes a drop. Pendants are placed by fixed numbers near that lowest point and must be
    /// moved along with the curve.
    /// </summary>
    private static Vector3 OnChain(float turn) =>
        new(MathF.Sin(turn) * 0.4f, 0.14f + MathF.Cos(turn) * 0.42f - MathF.Max(0, MathF.Abs(turn) - 1.7f) * 0.16f, MathF.Cos(turn) * 0.1f);

    /// <summary>A heavy chain without a pendant.</summary>
    private static void NeckChain(ItemModel model)
    {
        for (var i = 0; i < 22; i++)
        {
            var turn = (i - 10.5f) * MathF.Tau / 22;
            var (from, to) = (OnChain(turn - 0.17f), OnChain(turn + 0.17f));
            // A link is drawn along its own x axis, then moved to the middle of its stretch and
            // turned about z to the slope there, converted to degrees. Odd links also roll by 50
            // degrees, so neighbours don't lie in one plane.
            model.Turned(
                (from + to) / 2,
                new(i % 2 * 50, 0, MathF.Atan2(to.Y - from.Y, to.X - from.X) * 180 / MathF.PI),
                () =>
                {
                    // The two bent rods share both end points, which closes them into a link 0.14
                    // long with an open middle.
                    foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                        model.Rod(
                            model.Metal,
                            0.022f,
                            0.022f,
                            new(-0.07f, 0, 0),
                            new(-0.04f, side * 0.045f, 0),
                            new(0.04f, side * 0.045f, 0),
                            new(0.07f, 0, 0)
                        );
                }
            );
        }
    }

    /// <summary>The symbol hangs from a chain, cut out of a plate.</summary>
    private static void Pendant(ItemModel model)
    {
        Chain(model, 0.022f);
        model.Hoop(model.Metal, new(0, -0.3f, -0.11f), 0.04f, 0.02f);
        model.Sign(new(model.Colour, 0.25f, 0.3f, 0.12f), model.Symbol, new(0, -0.54f, -0.12f), 0.48f, 0.09f);
    }

    /// <summary>A cut stone in a setting hangs from a chain.</summary>
    private static void GemPendant(ItemModel model)
    {
        Chain(model, 0.022f);
        // Lathe spins height and radius pairs about the y axis; the quarter turn about x points
        // that axis to the front.
        model.Turned(
            new(0, -0.52f, -0.1f),
            new(90, 0, 0),
            () =>
            {
                model.Lathe(model.Metal, [(-0.05f, 0.001f), (-0.05f, 0.22f), (0.03f, 0.23f), (0.03f, 0.001f)], 24);
                // Raised for the eight-sided stone only: the round setting is already drawn, and
                // the value is lowered again afterwards.
                model.Builder.Crease = 0.99f;
                model.Lathe(Jewel(model.Colour), [(0, 0.19f), (0.06f, 0.19f), (0.14f, 0.1f), (0.14f, 0.001f)], 8);
                // Mirrors the half above: both start at height 0 with radius 0.19, so they meet
                // without a step.
                model.Lathe(Jewel(model.Colour), [(0, 0.19f), (-0.06f, 0.19f), (-0.14f, 0.1f), (-0.14f, 0.001f)], 8);
                model.Builder.Crease = 0.72f;
            }
        );
    }

    /// <summary>A coin with the symbol hangs from a chain.</summary>
    private static void Medallion(ItemModel model)
    {
        Chain(model, 0.022f);
        model.Disc(model.Metal, new(0, -0.52f, -0.1f), 0.24f, 0.07f);
        // Sits nearer the front than the base disc and is 0.04 smaller in radius, so the base
        // shows as a rim.
        model.Disc(new(model.Metal.Albedo * 0.6f, 0.4f, 0.9f), new(0, -0.52f, -0.12f), 0.2f, 0.06f);
        model.Sign(new(model.Colour, 0.25f, 0.4f, 0.2f), model.Symbol, new(0, -0.52f, -0.165f), 0.34f, 0.04f);
    }

    /// <summary>A red heart that bears the tower.</summary>
    private static void TowerHeart(ItemModel model)
    {
        Chain(model, 0.022f);
        // The larger metal heart, 0.68 against 0.58, shows as a border round the coloured one in
        // front of it.
        model.Sign(model.Metal, Symbol.Heart, new(0, -0.52f, -0.08f), 0.68f, 0.1f);
        model.Sign(Jewel(model.Colour), Symbol.Heart, new(0, -0.52f, -0.12f), 0.58f, 0.08f);
        model.Sign(model.Metal, Symbol.Tower, new(0, -0.51f, -0.175f), 0.3f, 0.04f);
    }

    private static void BottleCaps(ItemModel model)
    {
        Chain(model, 0.018f);
        foreach (var (turn, hex) in (ReadOnlySpan<(float, int)>)[(-1, 0x3FA9E0), (-0.5f, 0xFFC545), (0, 0xE5473C), (0.5f, 0x6FCB5A), (1, 0xF08A2F)])
        {
            var at = OnChain(MathF.PI + turn) + new Vector3(0, -0.07f, -0.06f);
            // The first outline of the Sun symbol is the rim of the cap, so an edit to that
            // symbol, or to the order of its outlines, changes the caps too.
            model.Plate(new(Colour.Hex(0xD3DAE2), 0.3f, 0.8f), SymbolOutlines.Of(Symbol.Sun)[0], at, 0.05f, 0.27f);
            model.Disc(new(Colour.Hex(hex), 0.3f, 0.3f), at + new Vector3(0, 0, -0.03f), 0.1f, 0.04f);
        }
    }

    /// <summary>A locket that stands open.</summary>
    private static void Locket(ItemModel model)
    {
        Chain(model, 0.022f);
        model.Sign(model.Metal, Symbol.Heart, new(0, -0.52f, -0.1f), 0.56f, 0.12f);
        // The open look comes from layers on a single heart: a darker, smaller one in front, then
        // a dark rod down the middle.
        model.Sign(new(model.Metal.Albedo * 0.75f, 0.3f, 0.9f), Symbol.Heart, new(0, -0.52f, -0.165f), 0.42f, 0.02f);
        model.Sphere(model.Metal, new(0.24f, -0.46f, -0.14f), 0.035f);
        model.Rod(dark, 0.008f, 0.008f, new(0, -0.42f, -0.18f), new(0, -0.68f, -0.18f));
    }

    /// <summary>A broad collar set with stones.</summary>
    private static void Collar(ItemModel model)
    {
        Chain(model, 0.05f);
        for (var i = -3; i <= 3; i++)
        {
            var at = OnChain(MathF.PI + i * 0.34f) + new Vector3(0, -0.04f, -0.07f);
            // Stones shrink from 0.12 in the middle to 0.078 at the ends, and the metal disc
            // behind stays 0.025 wider than its stone.
            var size = 0.12f - MathF.Abs(i) * 0.014f;
            model.Disc(model.Metal, at, size + 0.025f, 0.06f, 20);
            model.Ball(Jewel(model.Colour), at + new Vector3(0, 0, -0.03f), new(size, size, 0.07f));
        }
        model.Ball(Jewel(model.Colour), OnChain(MathF.PI) + new Vector3(0, -0.26f, -0.09f), new Vector3(0.07f, 0.11f, 0.06f));
    }

    /// <summary>
    /// The shared finish for the stones of GemPendant, TowerHeart, Collar and GemRing; a change
    /// here shows in all four.
    /// </summary>
    private static Surface Jewel(Colour colour) => new(colour, 0.06f, 0.2f, 0.35f);

    /// <summary>A plain band.</summary>
    private static void Band(ItemModel model)
    {
        model.Tilt(-24, 28);
        model.Hoop(model.Metal, default, 0.4f, 0.09f, 0.26f);
    }

    private static void RingOf(ItemModel model, Surface metal)
    {
        // Callers add their setting after this call, on a band whose top lies near y 0.24.
        // Settings that start at y 0.2 are therefore sunk into the metal and leave no gap.
        model.Tilt(-16, 24);
        model.Hoop(metal, new(0, -0.12f, 0), 0.36f, 0.1f, 0.17f);
    }

    /// <summary>A ring with a cut stone.</summary>
    private static void GemRing(ItemModel model)
    {
        RingOf(model, model.Metal);
        model.Lathe(model.Metal, [(0.2f, 0.001f), (0.22f, 0.1f), (0.32f, 0.2f), (0.35f, 0.19f), (0.35f, 0.001f)], 20);
        model.Builder.Crease = 0.99f;
        // The stone starts at 0.28, below the rim of the setting at 0.35, so its pointed underside
        // is hidden.
        model.Lathe(Jewel(model.Colour), [(0.28f, 0.001f), (0.34f, 0.21f), (0.4f, 0.22f), (0.5f, 0.13f), (0.5f, 0.001f)], 8);
    }

    /// <summary>A ring with a smooth round stone, flecked with its second colour.</summary>
    private static void StoneRing(ItemModel model)
    {
        RingOf(model, model.Metal);
        model.Lathe(model.Metal, [(0.2f, 0.001f), (0.22f, 0.14f), (0.32f, 0.25f), (0.35f, 0.24f), (0.35f, 0.001f)], 24);
        // The body of the stone has a fixed colour; only the flecks follow model.Colour.
        model.Ball(new(Colour.Hex(0x1F5A3A), 0.1f, 0.1f, 0.05f), new(0, 0.34f, 0), new(0.22f, 0.16f, 0.19f));
        for (var i = 0; i < 9; i++)
        {
            // Steps of 2.4 radians don't divide a full turn, so the flecks wind outwards without
            // lining up. From first to last the distance grows from 0.05 to 0.186 and the height
            // falls from 0.48 to 0.376, to follow the dome.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var out1 = 0.05f + i * 0.017f;
            model.Ball(new(model.Colour, 0.1f, 0.1f, 0.25f), new(sin * out1, 0.48f - i * 0.013f, cos * out1 - 0.04f), new(0.035f, 0.02f, 0.03f));
        }
    }

    /// <summary>A ring with a broad plate that bears the symbol.</summary>
    private static void SignetRing(ItemModel model)
    {
        RingOf(model, model.Metal);
        model.Turned(
            new(0, 0.28f, -0.04f),
            new(-34, 0, 0),
            () =>
            {
                model.Disc(model.Metal, new(0, 0, 0), 0.29f, 0.12f);
                model.Disc(new(model.Colour, 0.2f, 0.3f), new(0, 0, -0.03f), 0.24f, 0.1f);
                model.Sign(model.Metal, model.Symbol, new(0, 0, -0.1f), 0.38f, 0.04f);
            }
        );
    }

    private static void TwistedRing(ItemModel model)
    {
        model.Tilt(-20, 26);
        foreach (var (phase, metal) in (ReadOnlySpan<(float, Surface)>)[(0, model.Metal), (MathF.PI, new(model.Colour, 0.28f, 0.9f))])
            for (var i = 0; i < 48; i++)
                model.Rod(metal, 0.055f, 0.055f, At(i, phase), At(i + 1, phase));

        static Vector3 At(int i, float phase)
        {
            var turn = i * MathF.Tau / 48;
            // The strand winds round the ring's centre line seven times. That number must stay
            // whole, or At(48) would not meet At(0). A phase of π puts the second strand opposite:
            // at i = 0 the two lie at z 0.07 and -0.07.
            var (twist, deep) = MathF.SinCos(turn * 7 + phase);
            return new(MathF.Cos(turn) * (0.4f + twist * 0.055f), MathF.Sin(turn) * (0.4f + twist * 0.055f), deep * 0.07f);
        }
    }

    /// <summary>A split ring with two keys.</summary>
    private static void KeyRing(ItemModel model)
    {
        model.Hoop(model.Metal, new(0, 0.26f, 0), 0.27f, 0.04f);
        model.Hoop(model.Metal, new(0.01f, 0.25f, 0.04f), 0.27f, 0.04f);
        // Depth follows x, giving z -0.036 and 0.042, so the two keys can cross without lying in
        // the same plane.
        foreach (var (x, turn, metal) in (ReadOnlySpan<(float, float, Surface)>)[(-0.12f, -16, brass), (0.14f, 20, steel)])
            model.Turned(new(x, -0.28f, x * 0.3f), new(0, 0, turn), () => model.Sign(metal, Symbol.Key, default, 0.72f, 0.05f));
    }

    private static void HexNut(ItemModel model)
    {
        model.Tilt(-18, 26);
        for (var i = 0; i < 6; i++)
        {
            // Six four-cornered plates side by side leave the middle open. The first runs from 0
            // to 60 degrees, with outer corners (0.5, 0) and (0.25, 0.433).
            var (from, to) = (MathF.SinCos(i * MathF.Tau / 6), MathF.SinCos((i + 1) * MathF.Tau / 6));
            model.Plate(
                model.Metal,
                [
                    new(from.Cos * 0.5f, from.Sin * 0.5f),
                    new(to.Cos * 0.5f, to.Sin * 0.5f),
                    new(to.Cos * 0.29f, to.Sin * 0.29f),
                    new(from.Cos * 0.29f, from.Sin * 0.29f),
                ],
                default,
                0.3f
            );
        }
        // Four hoops suggest a thread. Their radius of 0.27 lies between the hole's flats, at
        // 0.25, and its corners, at 0.29.
        foreach (var z in (ReadOnlySpan<float>)[-0.1f, -0.03f, 0.04f, 0.11f])
            model.Hoop(new(model.Metal.Albedo * 0.8f, 0.4f, 0.9f), new(0, 0, z), 0.27f, 0.045f);
    }

    /// <summary>The tab of a drinks can.</summary>
    private static void CanTab(ItemModel model)
    {
        model.Tilt(-18, 24, 14);
        model.Hoop(model.Metal, new(0, -0.16f, 0), 0.27f, 0.13f, 0.08f);
        model.Plate(
            model.Metal,
            [new(-0.3f, 0), new(-0.24f, 0.34f), new(-0.12f, 0.46f), new(0.12f, 0.46f), new(0.24f, 0.34f), new(0.3f, 0), new(0.16f, 0.06f), new(-0.16f, 0.06f)],
            default,
            0.07f
        );
        model.Disc(dark, new(0, 0.26f, -0.03f), 0.07f, 0.05f, 20);
    }

    /// <summary>A black disc before the sun.</summary>
    private static void EclipseRing(ItemModel model)
    {
        RingOf(model, model.Metal);
        model.Turned(
            new(0, 0.34f, -0.04f),
            new(-14, 0, 0),
            () =>
            {
                // The sun lies behind the dark ball and is wider, so its rays show round the edge.
                model.Sign(new(Colour.Hex(0xFFB52E), 0.3f, 0, 1.2f), Symbol.Sun, new(0, 0, 0.02f), 0.66f, 0.04f);
                model.Ball(new(Colour.Hex(0x0B0C10), 0.12f, 0.2f), default, new(0.23f, 0.23f, 0.1f));
            }
        );
    }

    /// <summary>A wooden ring with an eye to hang a curtain from.</summary>
    private static void CurtainRing(ItemModel model)
    {
        model.Tilt(-8, 22);
        // The ring is drawn with model.Metal, so it looks wooden only if the model carries a
        // wooden surface there.
        model.Hoop(model.Metal, new(0, 0.08f, 0), 0.36f, 0.13f);
        model.Hoop(brass, new(0, -0.42f, 0), 0.055f, 0.03f);
        model.Rod(brass, 0.025f, 0.025f, new(0, -0.34f, 0), new(0, -0.37f, 0));
    }
}

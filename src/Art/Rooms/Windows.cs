/*
 * Builds a window prop for a theme and keeps it for later requests. The view is a shallow relief
 * just in front of the wall: Sky and Land stack thin layers from z 0.2 towards the room, and Frame
 * sets stone and bars before them. One moonlight colour, derived from the theme, runs through the
 * sky, the land and the light cast into the room. Horizon divides the opening between Sky above
 * and Land below, so both rely on the same constants.
 */
using System.Collections.Concurrent;

namespace GreyBastion.Art;

/// <summary>Openings in the tower's outer walls, with the land far below.</summary>
public static class Windows
{
    private const float Width = 2.6f,
        Sill = 1,
        Lintel = 4.1f,
        Horizon = 2,
        Behind = 0.2f,
        Depth = 0.42f;

    /// <summary>
    /// Callers racing for the same theme may each run the factory, but they all receive the one
    /// prop that was stored. Its moonlight is fixed at that moment.
    /// </summary>
    private static readonly ConcurrentDictionary<Theme, RoomProp> props = new();

    /// <summary>The window of a theme. It hangs where a wall lamp could, and lights the floor before it.</summary>
    public static RoomProp Of(Theme theme) =>
        props.GetOrAdd(
            theme,
            static theme =>
            {
                var moonlight = theme.Mood.Key.Mix(Colour.Hex(0x9FC0FF), 0.5f);
                return new(
                    "window",
                    PropPlacement.Wall,
                    new(Width + 0.8f, Lintel + 0.3f, Depth),
                    builder =>
                    {
                        Sky(builder, moonlight);
                        Land(builder, moonlight);
                        // The stone is the theme's own floor at three quarters of its albedo, so
                        // the frame suits any theme.
                        Frame(builder, theme.Floor with { Albedo = theme.Floor.Albedo * 0.75f });
                    }
                )
                {
                    IsSolid = false,
                    Colliders = [(new(0, Lintel / 2, Depth / 2), new(Width + 0.8f, Lintel, Depth))],
                    Lights = [new(new(0, 2.6f, 1.3f), moonlight, 1.2f, 9)],
                };
            }
        );

    private static void Sky(ModelBuilder builder, Colour moonlight)
    {
        // The colour changes only with height, so one column is enough and the eight rows carry
        // the gradient. Air counts from the horizon up, hence 1 - down.
        builder.Patch(
            1,
            8,
            static (x, down) => new((x - 0.5f) * Width, Lintel - down * (Lintel - Horizon), Behind),
            material: (_, down) => Air(moonlight, 1 - down)
        );
        // The glow reaches 0.6 from this centre, up to y 4.05 and out to x 1.15, just inside the
        // opening at 4.1 and 1.3.
        Moon(builder, new(0.55f, 3.45f, Behind + 0.01f), moonlight);
        builder.Surface = Walls.Light(moonlight, 3);
        builder.Detail(
            1,
            () =>
            {
                for (var star = 0; star < 16; star++)
                    Panel(builder, (Noise.Hash(star) - 0.5f) * Width, 2.7f + 1.3f * Noise.Hash(star + 50), 0.02f, 0.02f, 0.01f);
            }
        );
    }

    /// <summary>The night sky, from the haze at the horizon up.</summary>
    private static Surface Air(Colour moonlight, float height) =>
        new(Colour.Hex(0x0E1830).Mix(moonlight, 0.06f + 0.5f * (1 - height) * (1 - height)), 0.9f, 0, 0.55f);

    // A disc with dark seas in a glow that fades into the sky.
    private static void Moon(ModelBuilder builder, Vector3 centre, Colour moonlight)
    {
        const float Radius = 0.17f,
            Glow = 0.6f;
        builder.Patch(
            24,
            6,
            (turn, out_) => At(turn, Radius + out_ * (Glow - Radius)),
            material: (turn, out_) =>
            {
                // Takes the sky's colour at the point's own height. The added moonlight falls from
                // 0.55 at the moon's rim to 0 at the outer edge, so the ring ends in exactly the
                // sky behind it and shows no border.
                var air = Air(moonlight, (At(turn, Radius + out_ * (Glow - Radius)).Y - Horizon) / (Lintel - Horizon));
                return air with { Albedo = air.Albedo.Mix(moonlight, 0.55f * (1 - out_) * (1 - out_) * (1 - out_)) };
            }
        );
        // The noise is read on circles around (4, 4), so turns 0 and 1 meet at the same value and
        // the disc has no seam.
        builder.Patch(
            24,
            5,
            (turn, out_) => At(turn, Radius * out_) + Vector3.UnitZ * 0.005f,
            material: (turn, out_) =>
                new(
                    moonlight.Mix(Colour.White, 0.5f)
                        * (0.62f + 0.38f * Noise.Value(4 + 2 * out_ * MathF.Cos(turn * MathF.Tau), 4 + 2 * out_ * MathF.Sin(turn * MathF.Tau), 64, 3)),
                    0.9f,
                    0,
                    2.2f
                )
        );

        Vector3 At(float turn, float radius)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            return centre + new Vector3(cos, sin, 0) * radius;
        }
    }

    // Seen from high up: the horizon at the height of the eyes, and lights that crowd together towards it.
    private static void Land(ModelBuilder builder, Colour moonlight)
    {
        builder.Surface = new(Colour.Hex(0x05080F).Mix(moonlight, 0.05f), 0.9f, 0, 0.4f);
        Panel(builder, 0, (Sill + Horizon) / 2, Width, Horizon - Sill, 0);
        for (var i = 0; i < 14; i++)
        {
            // Multiplying two hashes favours small values, so most roofs stay low and few near the
            // full 0.36.
            var (x, height) = ((i - 6.5f) * Width / 14, 0.06f + 0.3f * Noise.Hash(i + 7) * Noise.Hash(i + 31));
            builder.Surface = new(Colour.Hex(0x0A1020).Mix(moonlight, 0.12f), 0.9f, 0, 0.4f);
            // The base sinks 0.02 below the horizon, so no sky shows beneath. Widths run from 0.5
            // to 1.1 of a slot, which lets some blocks touch and leaves gaps between others.
            Panel(builder, x, Horizon + height / 2 - 0.02f, Width / 14 * (0.5f + 0.6f * Noise.Hash(i)), height, 0.015f);
        }
        builder.Surface = Walls.Light(Colour.Hex(0xFFB060), 2.5f);
        builder.Detail(
            1,
            () =>
            {
                for (var i = 0; i < 26; i++)
                {
                    // The product gathers near 0, which is the horizon. Lights further down are
                    // larger, as nearer ones would be, and the lowest lies at 1.12, still above
                    // the sill.
                    var depth = Noise.Hash(i + 90) * Noise.Hash(i + 120);
                    var size = 0.012f + 0.03f * depth;
                    var x = (Noise.Hash(i + 60) - 0.5f) * Width * 0.95f;
                    Panel(builder, x, Horizon - 0.03f - depth * 0.85f, size * 1.6f, size, 0.02f);
                }
            }
        );
    }

    // Shallow, so that the frame covers nobody who stands beside it.
    private static void Frame(ModelBuilder builder, Surface stone)
    {
        builder.Surface = stone;
        // The posts start at x 1.25, so they cover the outer 0.05 of the view and hide its edge.
        for (var side = -1; side <= 1; side += 2)
            builder.Box(new(side * (Width / 2 + 0.12f), (Sill + Lintel) / 2, 0.17f), new(0.34f, Lintel - Sill + 0.3f, 0.34f), 0.05f, Sides.Back);
        builder.Box(new(0, Lintel + 0.12f, 0.19f), new(Width + 0.7f, 0.36f, 0.38f), 0.05f, Sides.Back);
        builder.Box(new(0, Sill - 0.1f, Depth / 2), new(Width + 0.8f, 0.26f, Depth), 0.05f, Sides.Back);
        builder.Surface = new(Colour.Hex(0x14161B), 0.5f, 0.6f);
        // The bars end inside the sill and the lintel, so their top and bottom faces cannot be
        // seen.
        for (var bar = -1; bar <= 1; bar++)
            builder.Box(new(bar * Width / 4, (Sill + Lintel) / 2, 0.28f), new(0.05f, Lintel - Sill, 0.05f), 0.01f, Sides.Top | Sides.Bottom);
    }

    /// <summary>
    /// The last argument orders the layers: land at 0, skyline at 0.015, town lights at 0.02.
    /// Layers that overlap need different values, or their faces would coincide and flicker.
    /// </summary>
    private static void Panel(ModelBuilder builder, float x, float y, float width, float height, float ahead) =>
        builder.Box(new(x, y, Behind + ahead), new(width, height, 0.01f), 0, Sides.All & ~Sides.Front);
}

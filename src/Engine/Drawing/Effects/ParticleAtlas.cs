/*
 * Computes one picture of 5 by 5 cells from formulas and noise, and tells where each cell lies in
 * it. Make goes through the pixels, finds each one's cell and asks Draw for brightness and alpha;
 * Area gives the same cell's rectangle for drawing. Cells 0 to 11 follow the order of
 * ParticleShape, 12 to 17 that of DecalShape, then come the three constants. A new or moved enum
 * value therefore shifts cells and must be matched in Area, Draw and the constants.
 */
using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>The texture atlas of all particle and decal shapes.</summary>
internal static class ParticleAtlas
{
    private const int Columns = 5,
        Rows = 5,
        Cell = 128;

    /// <summary>
    /// The other cells: a soft line, a weapon trail from hilt (left) to tip, and a character's lamp shadow with the feet at the top.
    /// </summary>
    public const int Line = 18,
        WeaponTrail = 19,
        Shadow = 20;

    /// <summary>A particle shape's UV rectangle (left, top, right, bottom), slightly inset.</summary>
    public static Vector4 Area(ParticleShape shape) => Area((int)shape);

    /// <summary>A decal shape's UV rectangle.</summary>
    public static Vector4 Area(DecalShape shape) => Area(12 + (int)shape);

    /// <summary>A cell's UV rectangle.</summary>
    public static Vector4 Area(int cell)
    {
        // One and a half pixels, so that smooth sampling at the edge doesn't pick up the
        // neighbouring cell.
        const float inset = 1.5f / Cell;
        // Cell 7 is column 2, row 1, and its rectangle runs from about (0.402, 0.202) to (0.598,
        // 0.398).
        var (x, y) = (cell % Columns, cell / Columns);
        return new((x + inset) / Columns, (y + inset) / Rows, (x + 1 - inset) / Columns, (y + 1 - inset) / Rows);
    }

    /// <summary>Generates the atlas.</summary>
    public static Picture Make()
    {
        var pixels = new byte[Columns * Cell * Rows * Cell * 4];
        // Rows can be computed in parallel without a lock because each writes only its own bytes.
        // Whatever Draw calls must bear use by several threads at once.
        Parallel.For(
            0,
            Rows * Cell,
            y =>
            {
                for (var x = 0; x < Columns * Cell; x++)
                {
                    var cell = x / Cell + y / Cell * Columns;
                    // Takes the pixel's centre, so a cell runs from -0.992 to 0.992, symmetric
                    // about 0. Y grows downwards: -1 is the top.
                    var (shade, alpha) = Draw(cell, new Vector2(x % Cell + 0.5f, y % Cell + 0.5f) / Cell * 2 - Vector2.One);
                    var offset = (y * Columns * Cell + x) * 4;
                    // The brightness is not multiplied by alpha, and both may exceed 1 until Byte
                    // cuts them.
                    pixels[offset] = pixels[offset + 1] = pixels[offset + 2] = Byte(shade);
                    pixels[offset + 3] = Byte(alpha);
                }
            }
        );
        return new Picture(Columns * Cell, Rows * Cell, pixels);
    }

    /// <summary>A shape's brightness and alpha at coordinates between -1 and 1.</summary>
    private static (float Shade, float Alpha) Draw(int cell, Vector2 at)
    {
        var radius = at.Length();
        var angle = MathF.Atan2(at.Y, at.X);
        // The cell number shifts the noise, so that no two shapes share a pattern. Shapes add it
        // to the radius to fray their edge: smoke at radius 0.6 has alpha 0.41 where the noise is
        // 0.5, but 0.03 where it is 0.8.
        var cloud = Noise.Fractal(at.X * 2 + 7 + cell * 5, at.Y * 2 + 7, 64, 5, cell);
        // Brings frayed shapes to 0 at radius 1, however far the noise pushes them, so that the
        // cell's border doesn't show as a straight cut.
        var inside = Falloff(1, 0.75f, radius);
        // Each arm gives brightness, then alpha. Cells without a shape, 21 to 24, stay
        // transparent.
        return cell switch
        {
            (int)ParticleShape.Dot => (1, MathF.Pow(MathF.Max(0, 1 - radius), 2)),
            (int)ParticleShape.Spark => (
                1,
                MathF.Pow(MathF.Max(0, 1 - MathF.Abs(at.X) * 2.6f), 2) * MathF.Pow(MathF.Max(0, 1 - MathF.Abs(at.Y)), 0.7f)
            ),
            (int)ParticleShape.Smoke => (
                0.62f + cloud * 0.5f - at.Y * 0.14f,
                Falloff(0.95f, 0.15f, radius + (cloud - 0.5f) * 0.9f) * inside
            ),
            (int)ParticleShape.Flame => Flame(at, cloud),
            (int)ParticleShape.Drop => (
                0.8f + Falloff(0.3f, 0, (at - new Vector2(-0.25f, -0.25f)).Length()) * 0.5f,
                Falloff(0.75f, 0.6f, radius + (cloud - 0.5f) * 0.55f)
            ),
            (int)ParticleShape.Shard => (
                0.7f + at.X * 0.3f,
                Falloff(0.55f, 0.5f, MathF.Abs(at.X + at.Y * 0.35f) * 1.3f + MathF.Abs(at.Y - at.X * 0.2f) * 0.65f)
            ),
            (int)ParticleShape.Ring => (
                1,
                MathF.Exp(-MathF.Pow((radius - 0.78f) / 0.09f, 2)) + 0.18f * Falloff(0.8f, 0.2f, 1 - radius) * inside
            ),
            (int)ParticleShape.Star => (
                1,
                Math.Clamp(0.035f / (MathF.Abs(at.X * at.Y) + 0.02f) * 0.4f, 0, 1) * MathF.Pow(MathF.Max(0, 1 - radius), 1.4f)
                    + MathF.Pow(MathF.Max(0, 1 - radius * 2.2f), 2)
            ),
            (int)ParticleShape.Bolt => Bolt(at),
            (int)ParticleShape.Cross => (
                1,
                MathF.Max(
                    Falloff(0.2f, 0.14f, MathF.Abs(at.X)) * Falloff(0.7f, 0.62f, MathF.Abs(at.Y)),
                    Falloff(0.2f, 0.14f, MathF.Abs(at.Y)) * Falloff(0.7f, 0.62f, MathF.Abs(at.X))
                )
                    + 0.25f * MathF.Pow(MathF.Max(0, 1 - radius), 2)
            ),
            (int)ParticleShape.Flake => (
                1,
                Falloff(0.11f, 0.03f, MathF.Abs(MathF.Sin(angle * 3)) * radius) * Falloff(0.85f, 0.7f, radius)
                    + MathF.Pow(MathF.Max(0, 1 - radius * 1.4f), 3)
            ),
            (int)ParticleShape.Streak => (1, MathF.Exp(-at.X * at.X * 26) * MathF.Pow(MathF.Max(0, 1 - at.Y * at.Y), 2)),
            12 + (int)DecalShape.Splash => (0.75f + cloud * 0.4f, Splash(at, radius, angle)),
            12 + (int)DecalShape.Scorch => (
                0.7f + cloud * 0.5f,
                Falloff(0.95f, 0.1f, radius + (cloud - 0.5f) * 0.8f + (Noise.Value(angle * 6 + 40, 3, 512, 9) - 0.5f) * 0.35f) * inside
            ),
            12 + (int)DecalShape.Crack => (
                0.8f,
                MathF.Max(Crack(radius, angle), Falloff(0.35f, 0.05f, radius) * 0.55f) * Falloff(1, 0.5f, radius)
            ),
            12 + (int)DecalShape.Puddle => (0.85f + cloud * 0.25f, Falloff(0.78f, 0.68f, radius + (cloud - 0.5f) * 0.7f)),
            12 + (int)DecalShape.Ring => (
                1,
                MathF.Exp(-MathF.Pow((radius - 0.86f) / 0.035f, 2))
                    + 0.5f * MathF.Exp(-MathF.Pow((radius - 0.7f) / 0.02f, 2))
                    + 0.12f * Falloff(0.86f, 0.84f, radius)
            ),
            12 + (int)DecalShape.Soft => (1, Falloff(1, 0.1f, radius)),
            Line => (1, MathF.Exp(-at.X * at.X * 9) * Falloff(1, 0.8f, MathF.Abs(at.X))),
            WeaponTrail => (1, TrailAlpha(at)),
            Shadow => (
                1,
                Falloff(0.42f + at.Y * 0.25f, 0.18f - at.Y * 0.1f, MathF.Abs(at.X)) * Falloff(1, -0.6f, at.Y) * Falloff(1, 0.86f, -at.Y)
            ),
            _ => (1, 0),
        };
    }

    private static float TrailAlpha(Vector2 at)
    {
        var along = (at.X + 1) / 2;
        // Depends on X alone, so the streaks run straight from the top to the bottom of the cell.
        var lines = 0.55f + 0.45f * Noise.Value(along * 26, 2, 256, 12) + 0.25f * Noise.Value(along * 60, 2, 256, 13);
        // Faint at the hilt and strong at the tip: halfway the power gives only 0.22. The last
        // factor softens the outermost 3% of the width.
        return MathF.Pow(along, 2.2f) * lines * Falloff(1, 0.94f, at.X);
    }

    private static (float, float) Flame(Vector2 at, float cloud)
    {
        // Wide at the bottom, thin and ragged at the top.
        var width = 0.62f - (at.Y < 0 ? -at.Y : at.Y * 0.55f) * 0.6f;
        // The noise sways the tip most and the foot not at all, as 1 - Y falls from 2 to 0. The
        // lower bound of 0.05 keeps the division sound where the width shrinks to 0.02 at the top.
        var aside = MathF.Abs(at.X + (cloud - 0.5f) * 0.7f * (1 - at.Y)) / MathF.Max(0.05f, width);
        var body = Falloff(1, 0.15f, aside) * Falloff(0.95f, 0.45f, MathF.Abs(at.Y));
        return (0.55f + body * 0.45f, body * (0.55f + cloud * 0.7f));
    }

    private static (float, float) Bolt(Vector2 at)
    {
        // One sideways offset for each height, from a coarse wave and a finer one, so the bolt is
        // a single unbroken line.
        var wobble = Noise.Value(at.Y * 3 + 20, 1, 256, 3) + Noise.Value(at.Y * 8 + 60, 2, 256, 4) * 0.4f - 0.7f;
        var aside = MathF.Abs(at.X - wobble * 0.9f);
        // A wide glow plus a thin core that ends 0.04 from the line. On the line they add up to
        // 1.75, which Byte cuts to 1; at 0.1 only about 0.07 of glow is left.
        return (
            1,
            (0.02f / (aside + 0.02f) * 0.75f * MathF.Exp(-aside * 6) + Falloff(0.04f, 0.01f, aside))
                * Falloff(1, 0.6f, MathF.Abs(at.Y))
                * Falloff(1, 0.7f, MathF.Abs(at.X))
        );
    }

    private static float Splash(Vector2 at, float radius, float angle)
    {
        // Atan2 begins at -π; adding 4 keeps the noise coordinate positive.
        var rays = Noise.Value((angle + 4) * 4.2f, 1, 512, 5) * 0.5f + Noise.Value((angle + 4) * 11, 1, 512, 6) * 0.35f;
        // The blob's edge depends on the direction: without rays it fades between 0.25 and 0.3,
        // with rays of 0.85 between 0.59 and 0.66.
        var sum = Falloff(0.3f + rays * 0.42f, 0.25f + rays * 0.4f, radius);
        for (var i = 0; i < 14; i++)
        {
            // Each droplet uses three hash numbers of its own, for direction, distance and size,
            // so the splash is the same at each start.
            var (turn, out_) = (Noise.Hash(i * 3 + 1) * MathF.Tau, 0.5f + Noise.Hash(i * 3 + 2) * 0.38f);
            var size = 0.025f + Noise.Hash(i * 3 + 3) * 0.06f;
            // The maximum, not the sum, so that droplets overlapping the blob don't leave brighter
            // spots.
            sum = MathF.Max(sum, Falloff(size, size * 0.6f, (at - new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * out_).Length()));
        }
        return sum;
    }

    private static float Crack(float radius, float angle)
    {
        var sum = 0f;
        for (var i = 0; i < 9; i++)
        {
            // Nine cracks, 40° apart before the hash turns each one; the noise along the radius
            // bends them.
            var turn = i * MathF.Tau / 9 + Noise.Hash(i) * 0.5f + (Noise.Value(radius * 6 + i * 9, i, 512, 7) - 0.5f) * 0.5f;
            // The remainder takes the shorter way round the circle: angle -0.1 and turn 6.2 differ
            // by 0.017, not 6.3. Times the radius, it is a distance along the arc.
            var aside = MathF.Abs(MathF.IEEERemainder(angle - turn, MathF.Tau)) * radius;
            // Cracks taper outwards, from a half width of 0.033 at the centre to 0.003 at radius
            // 1.
            sum = MathF.Max(sum, Falloff(0.03f * (1.1f - radius), 0.008f, aside));
        }
        return sum;
    }

    /// <summary>1 up to the inner bound, 0 from the outer one, soft between.</summary>
    private static float Falloff(float outer, float inner, float value)
    {
        // The bound of 0.001 prevents a division by zero and gives a hard edge where the outer
        // bound falls below the inner one, as at the thin ends of cracks.
        var fraction = Math.Clamp((outer - value) / MathF.Max(0.001f, outer - inner), 0, 1);
        // Smoothstep, level at both ends, so no rim shows: a fraction of 0.25 becomes 0.16, and
        // 0.5 stays 0.5.
        return fraction * fraction * (3 - 2 * fraction);
    }

    /// <summary>
    /// Clamps first, as a larger value would wrap round in the cast, and rounds to the nearest
    /// step: 0.5 becomes 128.
    /// </summary>
    private static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}

using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>One picture with the shapes of all particles and stains side by side.</summary>
internal static class ParticleSheet
{
    private const int Columns = 5, Rows = 5, Cell = 128;

    /// <summary>Cells that are no particle and no stain: a soft line across, what a blade leaves from its hilt (left) to its tip, and the shadow that somebody throws away from a lamp, his feet at the top.</summary>
    public const int Line = 18, Sweep = 19, Shadow = 20;

    /// <summary>Where a shape lies on the sheet: left, top, right, bottom, a little inside its cell.</summary>
    public static Vector4 Area(ParticleShape shape) => Area((int)shape);

    /// <summary>Where a stain lies on the sheet.</summary>
    public static Vector4 Area(MarkShape shape) => Area(12 + (int)shape);

    /// <summary>Where a cell lies on the sheet.</summary>
    public static Vector4 Area(int cell)
    {
        const float inset = 1.5f / Cell;
        var (x, y) = (cell % Columns, cell / Columns);
        return new((x + inset) / Columns, (y + inset) / Rows, (x + 1 - inset) / Columns, (y + 1 - inset) / Rows);
    }

    /// <summary>Draws the sheet.</summary>
    public static Picture Make()
    {
        var pixels = new byte[Columns * Cell * Rows * Cell * 4];
        Parallel.For(0, Rows * Cell, y =>
        {
            for (var x = 0; x < Columns * Cell; x++)
            {
                var cell = x / Cell + y / Cell * Columns;
                var (shade, alpha) = Draw(cell, new Vector2(x % Cell + 0.5f, y % Cell + 0.5f) / Cell * 2 - Vector2.One);
                var place = (y * Columns * Cell + x) * 4;
                pixels[place] = pixels[place + 1] = pixels[place + 2] = Byte(shade);
                pixels[place + 3] = Byte(alpha);
            }
        });
        return new Picture(Columns * Cell, Rows * Cell, pixels);
    }

    /// <summary>How bright and how solid a shape is at a place between -1 and 1.</summary>
    private static (float Shade, float Alpha) Draw(int cell, Vector2 at)
    {
        var far = at.Length();
        var angle = MathF.Atan2(at.Y, at.X);
        var cloud = Noise.Clouds(at.X * 2 + 7 + cell * 5, at.Y * 2 + 7, 64, 5, cell);
        var inside = Soft(1, 0.75f, far);
        return cell switch
        {
            (int)ParticleShape.Dot => (1, MathF.Pow(MathF.Max(0, 1 - far), 2)),
            (int)ParticleShape.Spark => (1, MathF.Pow(MathF.Max(0, 1 - MathF.Abs(at.X) * 2.6f), 2) * MathF.Pow(MathF.Max(0, 1 - MathF.Abs(at.Y)), 0.7f)),
            (int)ParticleShape.Smoke => (0.62f + cloud * 0.5f - at.Y * 0.14f, Soft(0.95f, 0.15f, far + (cloud - 0.5f) * 0.9f) * inside),
            (int)ParticleShape.Flame => Flame(at, cloud),
            (int)ParticleShape.Drop => (0.8f + Soft(0.3f, 0, (at - new Vector2(-0.25f, -0.25f)).Length()) * 0.5f, Soft(0.75f, 0.6f, far + (cloud - 0.5f) * 0.55f)),
            (int)ParticleShape.Shard => (0.7f + at.X * 0.3f, Soft(0.55f, 0.5f, MathF.Abs(at.X + at.Y * 0.35f) * 1.3f + MathF.Abs(at.Y - at.X * 0.2f) * 0.65f)),
            (int)ParticleShape.Ring => (1, MathF.Exp(-MathF.Pow((far - 0.78f) / 0.09f, 2)) + 0.18f * Soft(0.8f, 0.2f, 1 - far) * inside),
            (int)ParticleShape.Star => (1, Math.Clamp(0.035f / (MathF.Abs(at.X * at.Y) + 0.02f) * 0.4f, 0, 1) * MathF.Pow(MathF.Max(0, 1 - far), 1.4f) + MathF.Pow(MathF.Max(0, 1 - far * 2.2f), 2)),
            (int)ParticleShape.Bolt => Bolt(at),
            (int)ParticleShape.Cross => (1, MathF.Max(Soft(0.2f, 0.14f, MathF.Abs(at.X)) * Soft(0.7f, 0.62f, MathF.Abs(at.Y)), Soft(0.2f, 0.14f, MathF.Abs(at.Y)) * Soft(0.7f, 0.62f, MathF.Abs(at.X)))
                + 0.25f * MathF.Pow(MathF.Max(0, 1 - far), 2)),
            (int)ParticleShape.Flake => (1, Soft(0.11f, 0.03f, MathF.Abs(MathF.Sin(angle * 3)) * far) * Soft(0.85f, 0.7f, far) + MathF.Pow(MathF.Max(0, 1 - far * 1.4f), 3)),
            (int)ParticleShape.Streak => (1, MathF.Exp(-at.X * at.X * 26) * MathF.Pow(MathF.Max(0, 1 - at.Y * at.Y), 2)),
            12 + (int)MarkShape.Splash => (0.75f + cloud * 0.4f, Splash(at, far, angle)),
            12 + (int)MarkShape.Scorch => (0.7f + cloud * 0.5f, Soft(0.95f, 0.1f, far + (cloud - 0.5f) * 0.8f + (Noise.Hills(angle * 6 + 40, 3, 512, 9) - 0.5f) * 0.35f) * inside),
            12 + (int)MarkShape.Crack => (0.8f, MathF.Max(Crack(far, angle), Soft(0.35f, 0.05f, far) * 0.55f) * Soft(1, 0.5f, far)),
            12 + (int)MarkShape.Puddle => (0.85f + cloud * 0.25f, Soft(0.78f, 0.68f, far + (cloud - 0.5f) * 0.7f)),
            12 + (int)MarkShape.Ring => (1, MathF.Exp(-MathF.Pow((far - 0.86f) / 0.035f, 2)) + 0.5f * MathF.Exp(-MathF.Pow((far - 0.7f) / 0.02f, 2)) + 0.12f * Soft(0.86f, 0.84f, far)),
            12 + (int)MarkShape.Soft => (1, Soft(1, 0.1f, far)),
            Line => (1, MathF.Exp(-at.X * at.X * 9) * Soft(1, 0.8f, MathF.Abs(at.X))),
            Sweep => (1, Swept(at)),
            Shadow => (1, Soft(0.42f + at.Y * 0.25f, 0.18f - at.Y * 0.1f, MathF.Abs(at.X)) * Soft(1, -0.6f, at.Y) * Soft(1, 0.86f, -at.Y)),
            _ => (1, 0),
        };
    }

    private static float Swept(Vector2 at)
    {
        var along = (at.X + 1) / 2;
        var lines = 0.55f + 0.45f * Noise.Hills(along * 26, 2, 256, 12) + 0.25f * Noise.Hills(along * 60, 2, 256, 13);
        return MathF.Pow(along, 2.2f) * lines * Soft(1, 0.94f, at.X);
    }

    private static (float, float) Flame(Vector2 at, float cloud)
    {
        // A tongue: wide below, thin and torn above.
        var width = 0.62f - (at.Y < 0 ? -at.Y : at.Y * 0.55f) * 0.6f;
        var aside = MathF.Abs(at.X + (cloud - 0.5f) * 0.7f * (1 - at.Y)) / MathF.Max(0.05f, width);
        var body = Soft(1, 0.15f, aside) * Soft(0.95f, 0.45f, MathF.Abs(at.Y));
        return (0.55f + body * 0.45f, body * (0.55f + cloud * 0.7f));
    }

    private static (float, float) Bolt(Vector2 at)
    {
        var way = Noise.Hills(at.Y * 3 + 20, 1, 256, 3) + Noise.Hills(at.Y * 8 + 60, 2, 256, 4) * 0.4f - 0.7f;
        var aside = MathF.Abs(at.X - way * 0.9f);
        return (1, (0.02f / (aside + 0.02f) * 0.75f * MathF.Exp(-aside * 6) + Soft(0.04f, 0.01f, aside)) * Soft(1, 0.6f, MathF.Abs(at.Y)) * Soft(1, 0.7f, MathF.Abs(at.X)));
    }

    private static float Splash(Vector2 at, float far, float angle)
    {
        var rays = Noise.Hills((angle + 4) * 4.2f, 1, 512, 5) * 0.5f + Noise.Hills((angle + 4) * 11, 1, 512, 6) * 0.35f;
        var sum = Soft(0.3f + rays * 0.42f, 0.25f + rays * 0.4f, far);
        for (var i = 0; i < 14; i++)
        {
            var (turn, out_) = (Noise.Of(i * 3 + 1) * MathF.Tau, 0.5f + Noise.Of(i * 3 + 2) * 0.38f);
            var size = 0.025f + Noise.Of(i * 3 + 3) * 0.06f;
            sum = MathF.Max(sum, Soft(size, size * 0.6f, (at - new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * out_).Length()));
        }
        return sum;
    }

    private static float Crack(float far, float angle)
    {
        var sum = 0f;
        for (var i = 0; i < 9; i++)
        {
            var turn = i * MathF.Tau / 9 + Noise.Of(i) * 0.5f + (Noise.Hills(far * 6 + i * 9, i, 512, 7) - 0.5f) * 0.5f;
            var aside = MathF.Abs(MathF.IEEERemainder(angle - turn, MathF.Tau)) * far;
            sum = MathF.Max(sum, Soft(0.03f * (1.1f - far), 0.008f, aside));
        }
        return sum;
    }

    /// <summary>1 up to the inner bound, 0 from the outer one, soft between.</summary>
    private static float Soft(float outer, float inner, float value)
    {
        var part = Math.Clamp((outer - value) / MathF.Max(0.001f, outer - inner), 0, 1);
        return part * part * (3 - 2 * part);
    }

    private static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}

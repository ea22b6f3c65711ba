namespace GreyBastion.Art;

/// <summary>How far a living nose stands out of the surface of its face.</summary>
internal sealed class NoseShape
{
    private const float Widest = 32;

    // Heights in millimetres from the head joint, and how far ahead the ridge is there: from the brows to the upper lip.
    private static readonly Vector2[] man = [new(122, 85.5f), new(107, 82.5f), new(94, 89), new(80, 96.5f), new(71, 101.5f), new(64.5f, 99), new(59.5f, 87.5f)],
        woman = [new(122, 82.5f), new(107, 79), new(95, 83), new(84, 88.5f), new(75.5f, 94.5f), new(69.5f, 93), new(64.5f, 85)];

    private readonly Vector2[] ridge;
    private readonly (float Round, float Steep, float Soft) back;
    private readonly float wide,
        big,
        wingY,
        wingZ;

    public NoseShape(HeadFrame head)
    {
        var female = head.Female;
        big = (female ? 0.86f : 1) * (1 + head.By(BodyShape.NoseSize, 0.12f));
        wide = MathF.Min(1.35f, big * (1 + head.By(BodyShape.NoseWidth, 0.2f)));
        var (up, forward, hump, flat, tip) = (
            head.By(BodyShape.NosePosition, 4.5f) - head.By(BodyShape.NoseSize, 1.6f),
            head.By(BodyShape.NosePronounced, 6) + head.By(BodyShape.NoseSize, 1.6f),
            head.By(BodyShape.NoseCurve, 3.4f),
            head.By(BodyShape.NoseFlatten, 3.4f),
            head.By(BodyShape.NoseInclination, 3)
        );
        ridge = [.. female ? woman : man];
        back = female ? (5.2f, 1.5f, 20) : (5.5f, 1.35f, 20);
        (float Up, float Ahead)[] by =
        [
            (0, 0),
            (0, -flat * 0.7f + forward * 0.1f),
            (up * 0.3f, -flat + hump + forward * 0.4f),
            (up * 0.8f + tip * 0.4f, -flat * 0.6f + hump * 0.3f + forward * 0.8f - tip * 0.2f),
            (up + tip, forward - flat * 0.2f),
            (up + tip * 0.8f, forward * 0.9f),
            (up + tip * 0.2f, forward * 0.25f),
        ];
        for (var i = 0; i < ridge.Length; i++)
            ridge[i] += new Vector2(by[i].Up, by[i].Ahead);
        (wingY, wingZ) = (ridge[5].X + (female ? 0.6f : 0.3f), ridge[6].Y - (female ? 1.5f : 1) + forward * 0.35f);
    }

    /// <summary>Where the right nostril is, in metres.</summary>
    public Vector3 Below => new Vector3(5.8f * wide, float.Lerp(ridge[5].X, ridge[6].X, 0.6f), float.Lerp(ridge[5].Y, ridge[6].Y, 0.6f)) / 1000;

    /// <summary>How far ahead the surface is at a point of the face, in metres.</summary>
    public float Ahead(Vector3 at)
    {
        var (x, y, z) = (MathF.Abs(at.X) * 1000, at.Y * 1000, at.Z * 1000);
        if (y > ridge[0].X || y < ridge[^1].X - 8 || x > Widest)
            return at.Z;
        // Its back is round, its sides are steeper at the tip.
        var low = Ramp((ridge[2].X - y) / (ridge[2].X - ridge[4].X));
        var (round, steep) = (float.Lerp(back.Round, 6, low) * wide, float.Lerp(back.Steep, 1.55f, low) / wide);
        var ahead = Ridge(y) - steep * (MathF.Sqrt(x * x + round * round) - round);
        // Beside a broad nose it runs out, or there would be a crease.
        var part = Ramp((ridge[0].X - y) / 14) * Ramp((Widest - x) / 12);
        z = float.Lerp(z, Join(z, ahead, float.Lerp(back.Soft, back.Soft - 6, low)), part);
        var (across, up) = ((x - 10.4f * wide) / (6 * wide), (y - wingY) / (6.6f * big));
        var inside = 1 - across * across - up * up;
        if (inside > 0)
            z = Join(z, wingZ - 5.5f + 8.5f * big * MathF.Sqrt(inside), 3.2f);
        return z / 1000;
    }

    // A smooth curve through the ridge's points.
    private float Ridge(float y)
    {
        if (y <= ridge[^1].X)
            return ridge[^1].Y - (ridge[^1].X - y) * 2;
        var i = 0;
        while (i < ridge.Length - 2 && y < ridge[i + 1].X)
            i++;
        var (a, b) = (ridge[i], ridge[i + 1]);
        var t = (y - a.X) / (b.X - a.X);
        var (from, to) = (Slope(i) * (b.X - a.X), Slope(i + 1) * (b.X - a.X));
        var (tt, ttt) = (t * t, t * t * t);
        return (2 * ttt - 3 * tt + 1) * a.Y + (ttt - 2 * tt + t) * from + (3 * tt - 2 * ttt) * b.Y + (ttt - tt) * to;

        float Slope(int at)
        {
            var (before, after) = (ridge[Math.Max(0, at - 1)], ridge[Math.Min(ridge.Length - 1, at + 1)]);
            return (after.Y - before.Y) / (after.X - before.X);
        }
    }

    // The larger of both, with a rounded corner.
    private static float Join(float a, float b, float round)
    {
        var h = MathF.Max(0, round - MathF.Abs(a - b)) / round;
        return MathF.Max(a, b) + h * h * round / 4;
    }

    private static float Ramp(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }
}

namespace GreyBastion.Art;

/// <summary>The surface of a living face, from measured points.</summary>
internal static class FaceSurface
{
    private const int Columns = 7,
        Steps = 8;

    // The right half of an average man's face in millimetres from the head joint: rows from above to below, from the middle to the ear.
    private static readonly Vector3[][] measured =
    [
        // Inside the skull.
        [new(0, 198, 40), new(10, 198, 39.5f), new(23, 197, 36), new(34, 195, 29), new(43, 192, 19), new(48, 189, 7), new(49, 186, -5)],
        // The hairline.
        [new(0, 180, 70), new(12, 180, 69), new(29, 179, 63), new(43, 177, 52), new(54, 174, 36), new(61, 171, 17), new(62, 168, -3)],
        // The forehead.
        [new(0, 158, 81), new(13, 158, 80), new(30, 157, 74.5f), new(45, 155, 62), new(55, 152, 42), new(62, 150, 20), new(66, 148, -2)],
        // Above the brows.
        [new(0, 138, 84.5f), new(13, 138, 83.5f), new(31, 138, 78.5f), new(46, 136, 65), new(56, 133, 44), new(63, 131, 22), new(67, 130, -1)],
        // The brow ridge.
        [new(0, 120, 85), new(13, 120, 85.2f), new(30, 123, 82.5f), new(46, 121, 69), new(56, 117, 47), new(63, 113, 24), new(68, 112, 0)],
        // The upper edge of the socket.
        [new(0, 110, 82), new(12, 110, 74), new(30, 111, 74), new(46, 109.5f, 68), new(57, 107, 48.5f), new(65, 104, 24), new(69, 103, 0)],
        // The eyes; the nose comes on top.
        [new(0, 100, 78), new(12, 100, 66.5f), new(30, 100, 68), new(46, 99, 68), new(58.5f, 97, 51), new(67, 95, 23), new(69.5f, 94, 0)],
        // The lower edge of the socket.
        [new(0, 88, 78), new(13, 88, 70), new(30, 88, 72.5f), new(46, 88, 68), new(59.5f, 88.5f, 50), new(67, 88, 23), new(69, 86, 0)],
        // The cheekbones.
        [new(0, 74, 80), new(14, 74, 76), new(30, 75, 75), new(46, 76, 66.5f), new(60, 78, 46), new(65.5f, 78, 22), new(65, 77, -1)],
        // The base of the nose, and the hollow below the cheekbone.
        [new(0, 57, 87), new(14, 57, 82), new(29.5f, 58, 74), new(45, 60, 58.5f), new(57, 63, 40), new(64, 65, 19), new(63.5f, 66, -3)],
        // The teeth under the lips.
        [new(0, 36, 85.5f), new(13, 36, 82.5f), new(27, 36, 74), new(41, 39, 57.5f), new(53, 43, 37.5f), new(61, 48, 15), new(60, 51, -7)],
        // The dip below the lower lip.
        [new(0, 21, 77.5f), new(12, 21, 75), new(24.5f, 21, 67), new(38, 25, 53), new(51, 32, 34), new(60, 38, 12), new(56, 44, -9)],
        // The chin, and the jaw above its edge.
        [new(0, 4, 86), new(12, 4, 82.5f), new(21.5f, 4, 71.5f), new(34, 10, 52.5f), new(46.5f, 18, 32.5f), new(57, 27, 11), new(52, 36, -11)],
        // The jaw's edge, which rises to its corner.
        [new(0, -8, 80), new(11, -8, 76.5f), new(19.5f, -5.5f, 67), new(32, 1.5f, 50), new(44, 10, 30), new(53.5f, 20, 9), new(45, 31, -12)],
        // Under the jaw.
        [new(0, -13, 52), new(9, -13, 50), new(17, -11, 43), new(29, -4, 33.5f), new(38, 5, 20.5f), new(44, 15, 3), new(34, 25, -14)],
        // Inside the neck.
        [new(0, 6, 16), new(7, 6, 15), new(14, 7, 12), new(20, 9, 6), new(26, 13, -1), new(27, 18, -9), new(24, 24, -18)],
    ];

    private static readonly Vector3 middle = new(0, 0.065f, 0.01f);

    /// <summary>Adds it to the current layer.</summary>
    public static void Sculpt(Sculpture sculpture, HeadFrame head, Brush flesh)
    {
        var points = measured.SelectMany(static row => row, static (_, point) => point / 1000).ToArray();
        Shape(points, head);
        var (smooth, columns) = Smooth(points);
        for (var i = 0; i < smooth.Length; i++)
            smooth[i] -= middle;
        var relief = new Relief(head.At(middle.X, middle.Y, middle.Z), new Vector3(head.Width, 1, 1) * head.Size, smooth, columns)
        {
            Lower = (Humanoid.Jaw, head.At(0, 0.0355f, 0).Y, 0.024f * head.Size),
        };
        sculpture.Relief(
            flesh with
            {
                Blend = 0.019f,
                Detail = 3,
            },
            relief,
            head.At(0, 0.15f, 0.016f),
            head.At(0, 0.035f, 0.018f),
            0.076f * head.Size * MathF.Max(1, head.Width)
        );
    }

    // Moves the points by sex, sliders and face preset.
    private static void Shape(Vector3[] points, HeadFrame head)
    {
        var (female, face) = (head.Female, head.Face);
        var brow = face.Brow * 0.0018f - (female ? 0.0034f : -0.0006f);
        var cheekY = head.By(BodyShape.CheekPosition, 0.009f);
        var lowY = head.By(BodyShape.LowCheekPosition, 0.009f);
        var heavy =
            MathF.Min(0.009f, head.By(BodyShape.LowCheekPronounced, 0.006f) + head.Recipe.Shape.By(BodyShape.UpperWeight, 0.006f))
            + (female ? 0.0026f : -0.0014f);
        var cheek = head.By(BodyShape.CheekSize, 0.0035f) + (female ? 0.0036f : 0.0044f);
        var jaw = MathF.Max(-0.2f, head.By(BodyShape.JawsSize, 0.08f) - (female ? 0.07f : 0));
        var chin = MathF.Max(jaw - 0.1f, head.By(BodyShape.ChinSize, 0.18f) - (female ? 0.16f : 0));
        var mandible = head.By(BodyShape.MandibleSize, 0.007f) - (female ? 0.0155f : 0.0095f);
        foreach (ref var at in points.AsSpan())
        {
            var from = at;
            // The forehead, rounder on women.
            at.X *= 1 - 0.045f * Ramp((from.Y - 0.115f) / 0.04f);
            at.Z += Near(from, new(0, 0.15f, 0.08f), new(0.06f, 0.036f, 0.06f)) * ((female ? 0.002f : 0) + head.By(BodyShape.ForeheadPosition, 0.0055f));
            at *= Vector3.One + Near(from, new(0, 0.16f, 0.06f), new(0.1f, 0.045f, 0.1f)) * head.By(BodyShape.ForeheadSize, 0.055f) * new Vector3(1, 0, 0.5f);
            at.Z += Near(from, new(0.014f, 0.121f, 0.086f), new(0.035f, 0.011f, 0.04f)) * brow;
            at += Near(from, new(0.052f, 0.079f, 0.058f), new(0.022f, 0.013f, 0.03f)) * new Vector3(0.8f * cheek, cheekY, 0.6f * cheek);
            at += Near(from, new(0.043f, 0.05f, 0.05f), new(0.024f, 0.022f, 0.035f)) * new Vector3(0.75f * heavy, lowY, 0.66f * heavy);
            // The jaw below the cheekbones, with the chin apart.
            var low = Ramp((0.088f - from.Y) / 0.065f);
            var side = Ramp((from.X - 0.014f) / 0.024f);
            at.X *= 1 + low * (side * jaw + (1 - side) * Ramp((0.042f - from.Y) / 0.038f) * chin);
            // Women's jaws run to the chin more steeply.
            at.X *= 1 - (female ? 0.07f * side + 0.045f : 0.03f) * Ramp((0.05f - from.Y) / 0.05f);
            at.Y += low * side * head.By(BodyShape.JawsPosition, 0.008f);
            // The corner below the ear.
            at.X += Near(from, new(0.05f, 0.022f, 0.012f), new(0.014f, 0.012f, 0.02f)) * (female ? 0.0012f : 0.0035f);
            at.Y -= Ramp((0.05f - from.Y) / 0.048f) * mandible * (female ? 1 - 0.45f * side : 1);
            var point = Near(from, new(0, 0, 0.08f), new(0.03f, 0.016f, 0.04f));
            at.Z += point * (head.By(BodyShape.ChinPronounced, 0.008f) + (female ? 0.003f : 0.006f));
            at.Y += point * head.By(BodyShape.ChinPosition, 0.006f);
            // Women's mouths lie less far ahead.
            at.Z -= (female ? 0.0018f : 0) * Ramp((0.058f - from.Y) / 0.02f);
            at.X = from.X == 0 ? 0 : at.X;
        }

        static float Near(Vector3 from, Vector3 middle, Vector3 reach) => MathF.Exp(-((from - middle) / reach).LengthSquared());

        static float Ramp(float t)
        {
            t = Math.Clamp(t, 0, 1);
            return t * t * (3 - 2 * t);
        }
    }

    // A smooth surface through the points, and how many points its rows have.
    private static (Vector3[] Points, int Columns) Smooth(Vector3[] points)
    {
        var rows = points.Length / Columns;
        // A column beyond the last one lies inside the head.
        var cage = new Vector3[rows * (Columns + 1)];
        for (var row = 0; row < rows; row++)
        {
            points.AsSpan(row * Columns, Columns).CopyTo(cage.AsSpan(row * (Columns + 1)));
            cage[row * (Columns + 1) + Columns] = points[row * Columns + Columns - 1] * new Vector3(0.5f, 1, 1) - new Vector3(0, 0, 0.028f);
        }
        var (down, fine) = Curve(cage, rows, Columns + 1, Columns + 1, 1, false);
        var (across, wide) = Curve(down, Columns + 1, fine, 1, Columns + 1, true);
        // The second pass leaves its result column by column.
        var made = new Vector3[across.Length];
        for (var row = 0; row < fine; row++)
        for (var column = 0; column < wide; column++)
            made[row * wide + column] = across[column * fine + row];
        return (made, wide);
    }

    // Bends curves through all lines of points; the result has one row for each step.
    private static (Vector3[] Points, int Count) Curve(Vector3[] points, int count, int lines, int next, int line, bool mirrored)
    {
        var fine = (count - 1) * Steps + 1;
        var made = new Vector3[fine * lines];
        var bent = new Vector3[count];
        for (var l = 0; l < lines; l++)
        {
            for (var i = 0; i < count; i++)
                bent[i] = At(i) - (At(i - 1) - 2 * At(i) + At(i + 1)) / 6;
            for (var i = 0; i < fine; i++)
            {
                var (place, t) = (Math.Min(i / Steps, count - 2), 0f);
                t = (float)i / Steps - place;
                var s = 1 - t;
                made[i * lines + l] =
                    (
                        Bent(place - 1) * (s * s * s)
                        + Bent(place) * (4 - 6 * t * t + 3 * t * t * t)
                        + Bent(place + 1) * (4 - 6 * s * s + 3 * s * s * s)
                        + Bent(place + 2) * (t * t * t)
                    ) / 6;
            }

            Vector3 At(int i) =>
                i < 0
                    ? mirrored
                        ? points[next + l * line] * new Vector3(-1, 1, 1)
                        : 2 * points[l * line] - points[next + l * line]
                    : i >= count
                        ? 2 * points[(count - 1) * next + l * line] - points[(count - 2) * next + l * line]
                        : points[i * next + l * line];
        }
        return (made, fine);

        Vector3 Bent(int i) =>
            i < 0
                ? mirrored
                    ? bent[1] * new Vector3(-1, 1, 1)
                    : 2 * bent[0] - bent[1]
                : i >= count
                    ? 2 * bent[count - 1] - bent[count - 2]
                    : bent[i];
    }
}

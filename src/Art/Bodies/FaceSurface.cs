namespace GreyBastion.Art;

/// <summary>The surface of a living face, from measured points.</summary>
internal static class FaceSurface
{
    private const int Columns = 7,
        Steps = 8;

    // The right half of a man's face in millimetres from the head joint: rows from above to below, from the middle to the ear.
    private static readonly Vector3[][] man =
    [
        // Inside the skull.
        [new(0, 198, 40), new(9.6f, 198, 39.5f), new(22, 197, 36), new(32.5f, 195, 29), new(41.1f, 192, 19), new(45.8f, 189, 7), new(46.8f, 186, -5)],
        // The hairline.
        [new(0, 180, 70), new(11.5f, 180, 69), new(27.7f, 179, 63), new(41.1f, 177, 52), new(51.6f, 174, 36), new(58.3f, 171, 17), new(59.2f, 168, -3)],
        // The forehead.
        [
            new(0, 158, 81),
            new(12.4f, 158, 80),
            new(28.7f, 157, 74.6f),
            new(43, 155, 62.3f),
            new(52.7f, 152, 42.4f),
            new(59.4f, 150, 20.2f),
            new(63.3f, 148, -2),
        ],
        // Above the brows.
        [
            new(0, 138, 84.5f),
            new(12.6f, 138, 83.6f),
            new(30.2f, 138, 78.8f),
            new(45.1f, 136, 66.1f),
            new(55.3f, 133, 45.7f),
            new(62.2f, 131, 22.8f),
            new(66.1f, 130, -0.9f),
        ],
        // The brow ridge.
        [
            new(0, 120, 85.3f),
            new(13, 120, 85.9f),
            new(29.9f, 123, 83.4f),
            new(46.2f, 121, 69.9f),
            new(57, 117, 50),
            new(64.1f, 113, 24.6f),
            new(68, 112, -0.1f),
        ],
        // The upper edge of the socket.
        [
            new(0, 110, 81.2f),
            new(12.1f, 110, 75.8f),
            new(30.5f, 111, 75.1f),
            new(46.8f, 109.5f, 71),
            new(58.3f, 107, 52.3f),
            new(65.1f, 104, 25),
            new(68.5f, 103, 0.2f),
        ],
        // The eyes; the nose comes on top.
        [new(0, 100, 76.3f), new(12, 100, 69.6f), new(30.4f, 100, 69.4f), new(47.2f, 99, 71.6f), new(59.6f, 97, 53.4f), new(66, 95, 24.7f), new(68, 94, 0.1f)],
        // The lower edge of the socket.
        [
            new(0, 88, 77.2f),
            new(13.1f, 88, 71.9f),
            new(30.5f, 88, 74.5f),
            new(48, 88, 71.7f),
            new(60.5f, 88.5f, 52.5f),
            new(66.2f, 88, 24),
            new(67, 86.3f, -0.3f),
        ],
        // The cheekbones.
        [
            new(0, 76, 79.9f),
            new(14.2f, 76, 76.6f),
            new(31.6f, 76.9f, 77.5f),
            new(48.5f, 77.7f, 69.5f),
            new(60.3f, 79.4f, 49.5f),
            new(65.7f, 79.4f, 22.4f),
            new(65.5f, 78.6f, -1.4f),
        ],
        // The base of the nose, and the hollow below the cheekbone.
        [
            new(0, 64, 87),
            new(14.2f, 64, 82.2f),
            new(30.7f, 64.7f, 75.5f),
            new(46.5f, 66.1f, 63.8f),
            new(58, 68.2f, 44.8f),
            new(64.2f, 69.6f, 19.9f),
            new(63.3f, 70.4f, -3.2f),
        ],
        // The teeth under the lips.
        [
            new(0, 42.5f, 85.2f),
            new(12.8f, 42.5f, 82.3f),
            new(26.1f, 42.5f, 73.9f),
            new(39.3f, 45.1f, 56.7f),
            new(52, 48.8f, 37.2f),
            new(60.4f, 53.9f, 15),
            new(58.8f, 57.2f, -6.9f),
        ],
        // The dip below the lower lip.
        [
            new(0, 31.7f, 76.3f),
            new(11.9f, 31.7f, 74.4f),
            new(23.6f, 31.7f, 67.1f),
            new(35.5f, 34.5f, 53),
            new(48.9f, 39.5f, 33.9f),
            new(57.6f, 44.2f, 12),
            new(55.6f, 49.8f, -9),
        ],
        // The chin, and the jaw above its edge.
        [
            new(0, 18.4f, 84.2f),
            new(13.6f, 18.4f, 81.8f),
            new(22.9f, 18.4f, 72.6f),
            new(34, 23.6f, 53.2f),
            new(44.8f, 29.6f, 32.5f),
            new(53.6f, 36, 11),
            new(50.1f, 42.5f, -11),
        ],
        // The jaw's edge, which rises to its corner.
        [
            new(0, 7, 79),
            new(10.9f, 7, 76.3f),
            new(19.2f, 9.4f, 68.3f),
            new(33.5f, 16.1f, 51),
            new(44.1f, 23.6f, 30.1f),
            new(50.3f, 31, 9),
            new(43.3f, 38.8f, -12),
        ],
        // Under the jaw.
        [
            new(0, 1.8f, 53.4f),
            new(10.3f, 1.8f, 51.3f),
            new(19.4f, 3.9f, 44.1f),
            new(28.7f, 10.8f, 34.1f),
            new(39.9f, 19.3f, 20.6f),
            new(43.1f, 27.4f, 3),
            new(32.1f, 34.5f, -14),
        ],
        // Inside the neck.
        [
            new(0, 20.2f, 16.4f),
            new(7.1f, 20.2f, 15.4f),
            new(14.2f, 21.1f, 12.2f),
            new(20.1f, 22.8f, 6.1f),
            new(25.7f, 25.9f, -1),
            new(26.3f, 29.6f, -9),
            new(23.1f, 33.8f, -18),
        ],
    ];

    // The same of a woman's face.
    private static readonly Vector3[][] woman =
    [
        // Inside the skull.
        [
            new(0, 198, 40.2f),
            new(9.6f, 198, 39.7f),
            new(22, 197, 36.2f),
            new(32.5f, 195, 29.1f),
            new(41.1f, 192, 19.1f),
            new(45.8f, 189, 7.1f),
            new(46.8f, 186, -4.9f),
        ],
        // The hairline.
        [
            new(0, 180, 71),
            new(11.5f, 180, 69.9f),
            new(27.7f, 179, 63.8f),
            new(41.1f, 177, 52.6f),
            new(51.6f, 174, 36.4f),
            new(58.3f, 171, 17.2f),
            new(59.2f, 168, -2.9f),
        ],
        // The forehead.
        [
            new(0, 158, 82.9f),
            new(12.4f, 158, 81.8f),
            new(28.7f, 157, 76),
            new(43, 155, 63.3f),
            new(52.7f, 152, 43.1f),
            new(59.4f, 150, 20.5f),
            new(63.3f, 148, -1.9f),
        ],
        // Above the brows.
        [
            new(0, 138, 86),
            new(12.6f, 138, 84.9f),
            new(30.2f, 138, 79.9f),
            new(45.1f, 136, 66.9f),
            new(55.3f, 133, 46.2f),
            new(62.2f, 131, 23.1f),
            new(66.1f, 130, -0.8f),
        ],
        // The brow ridge.
        [new(0, 120, 82.8f), new(13, 120, 83), new(30, 123, 81.2f), new(46, 121, 69.9f), new(56.7f, 117, 50.5f), new(63.7f, 113, 24.9f), new(67.3f, 112, 0)],
        // The upper edge of the socket.
        [
            new(0, 110, 80),
            new(12, 110, 75.1f),
            new(30.1f, 111, 74.4f),
            new(46.3f, 109.5f, 71.1f),
            new(57.6f, 107, 52.7f),
            new(64.4f, 104, 25.3f),
            new(67.5f, 103, 0.2f),
        ],
        // The eyes; the nose comes on top.
        [
            new(0, 100, 75.5f),
            new(12, 100, 69.7f),
            new(30.1f, 100, 69.8f),
            new(46.5f, 99, 71.9f),
            new(58.6f, 97, 53.9f),
            new(64.9f, 95, 24.9f),
            new(66.8f, 94, 0.2f),
        ],
        // The lower edge of the socket.
        [new(0, 88, 76.8f), new(13, 88, 72), new(30, 88, 74.9f), new(47, 88, 72.3f), new(59.3f, 88.5f, 53), new(64.8f, 88, 24.2f), new(65.5f, 86.4f, -0.3f)],
        // The cheekbones.
        [
            new(0, 76.5f, 79.9f),
            new(14.3f, 76.5f, 76.9f),
            new(31.2f, 77.3f, 78.3f),
            new(47.6f, 78.1f, 70.6f),
            new(59, 79.8f, 50.1f),
            new(64, 79.8f, 22.6f),
            new(63.6f, 79, -1.4f),
        ],
        // The base of the nose, and the hollow below the cheekbone.
        [
            new(0, 65.5f, 87),
            new(14.5f, 65.5f, 82.6f),
            new(31.6f, 66.1f, 77.4f),
            new(45.7f, 67.4f, 65.7f),
            new(56.6f, 69.4f, 45.5f),
            new(61.9f, 70.7f, 19.9f),
            new(61.1f, 71.3f, -3.4f),
        ],
        // The teeth under the lips.
        [
            new(0, 46.2f, 83.7f),
            new(12.7f, 46.2f, 81),
            new(25.4f, 45.3f, 73.4f),
            new(37.4f, 47.2f, 57.2f),
            new(49.5f, 50.9f, 37.3f),
            new(56.8f, 55.8f, 14.4f),
            new(55.8f, 59, -7.6f),
        ],
        // The dip below the lower lip.
        [
            new(0, 37.6f, 76),
            new(10.6f, 37.6f, 74.3f),
            new(21.1f, 35.7f, 67.7f),
            new(31.4f, 36, 52),
            new(45.1f, 41.4f, 33.2f),
            new(53, 46.4f, 10.6f),
            new(52.2f, 51.8f, -10.3f),
        ],
        // The chin, and the jaw above its edge.
        [
            new(0, 25.5f, 85),
            new(9.5f, 25.5f, 82),
            new(17.2f, 24, 73.1f),
            new(25.9f, 24.4f, 51.4f),
            new(36.3f, 30.5f, 31),
            new(46.5f, 37.5f, 9.4f),
            new(46.1f, 44.7f, -12.7f),
        ],
        // The jaw's edge, which rises to its corner.
        [
            new(0, 15.5f, 74.9f),
            new(7.6f, 15.4f, 72),
            new(13.8f, 16.5f, 65),
            new(21.7f, 17.9f, 48.6f),
            new(33.4f, 24, 28.3f),
            new(41.7f, 32.1f, 7.3f),
            new(39.4f, 40.6f, -13.8f),
        ],
        // Under the jaw.
        [
            new(0, 9.6f, 50.5f),
            new(9, 9.6f, 48.6f),
            new(17.6f, 11.2f, 41.6f),
            new(20, 13.7f, 32),
            new(27.3f, 19.9f, 18.8f),
            new(33.8f, 28.1f, 1.2f),
            new(27.8f, 36.3f, -15.8f),
        ],
        // Inside the neck.
        [
            new(0, 27.3f, 14.4f),
            new(5.5f, 27.3f, 13.4f),
            new(11, 28.2f, 10.3f),
            new(15.8f, 28.7f, 4.3f),
            new(20.7f, 29.6f, -2.8f),
            new(21.8f, 32.9f, -10.8f),
            new(20.5f, 37.8f, -19.8f),
        ],
    ];

    private static readonly Vector3 middle = new(0, 0.065f, 0.01f);

    /// <summary>Adds it to the current layer.</summary>
    public static void Sculpt(Sculpture sculpture, HeadFrame head, Brush flesh)
    {
        var points = (head.Female ? woman : man).SelectMany(static row => row, static (_, point) => point / 1000).ToArray();
        Shape(points, head);
        var (smooth, columns) = Smooth(points);
        for (var i = 0; i < smooth.Length; i++)
            smooth[i] -= middle;
        var relief = new Relief(head.At(middle.X, middle.Y, middle.Z), new Vector3(head.Width, 1, 1) * head.Size, smooth, columns)
        {
            Lower = (Humanoid.Jaw, head.At(0, head.Mouth - 0.0035f, 0).Y, 0.024f * head.Size),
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

    // Moves the points by sliders and face preset.
    private static void Shape(Vector3[] points, HeadFrame head)
    {
        var cheekY = head.By(BodyShape.CheekPosition, 0.009f);
        var lowY = head.By(BodyShape.LowCheekPosition, 0.009f);
        var heavy = MathF.Min(0.008f, head.By(BodyShape.LowCheekPronounced, 0.006f) + head.Recipe.Shape.By(BodyShape.UpperWeight, 0.006f));
        var cheek = head.By(BodyShape.CheekSize, 0.0035f);
        var jaw = MathF.Max(-0.2f, head.By(BodyShape.JawsSize, 0.08f));
        var chin = MathF.Max(jaw - 0.1f, head.By(BodyShape.ChinSize, 0.18f));
        var mandible = head.By(BodyShape.MandibleSize, 0.007f);
        foreach (ref var at in points.AsSpan())
        {
            var from = at;
            at.Z += Near(from, new(0, 0.15f, 0.08f), new(0.06f, 0.036f, 0.06f)) * head.By(BodyShape.ForeheadPosition, 0.0055f);
            at *= Vector3.One + Near(from, new(0, 0.16f, 0.06f), new(0.1f, 0.045f, 0.1f)) * head.By(BodyShape.ForeheadSize, 0.055f) * new Vector3(1, 0, 0.5f);
            at.Z += Near(from, new(0.014f, 0.121f, 0.086f), new(0.035f, 0.011f, 0.04f)) * head.Face.Brow * 0.0018f;
            at += Near(from, new(0.052f, 0.081f, 0.058f), new(0.022f, 0.013f, 0.03f)) * new Vector3(0.8f * cheek, cheekY, 0.6f * cheek);
            at += Near(from, new(0.041f, 0.054f, 0.05f), new(0.024f, 0.022f, 0.035f)) * new Vector3(0.75f * heavy, lowY, 0.66f * heavy);
            // The jaw below the cheekbones, with the chin apart.
            var low = Ramp((0.088f - from.Y) / 0.06f);
            var side = Ramp((from.X - 0.014f) / 0.024f);
            at.X *= 1 + low * (side * jaw + (1 - side) * Ramp((0.048f - from.Y) / 0.034f) * chin);
            at.Y += low * side * head.By(BodyShape.JawsPosition, 0.008f);
            at.Y -= Ramp((0.054f - from.Y) / 0.044f) * mandible;
            var point = Near(from, new(0, head.Female ? 0.018f : 0.01f, 0.08f), new(0.03f, 0.016f, 0.04f));
            at.Z += point * head.By(BodyShape.ChinPronounced, 0.008f);
            at.Y += point * head.By(BodyShape.ChinPosition, 0.006f);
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

namespace GreyBastion.Art;

/// <summary>The surface of a living face, from measured points.</summary>
internal static class FaceSurface
{
    private const int Columns = 7,
        MaxSteps = 12;

    // The right half of a man's face in millimetres from the head joint: rows from above to below, from the middle to the ear.
    private static readonly Vector3[][] man =
    [
        // Inside the skull.
        [new(0, 198, 40), new(10, 198, 39.5f), new(22, 197, 36), new(32, 195, 29), new(41, 192, 19), new(46, 189, 7), new(47, 186, -5)],
        // The hairline.
        [new(0, 180, 70), new(11, 180, 69), new(28, 179, 63), new(41, 177, 52), new(52, 174, 36), new(58.5f, 171, 17), new(59, 168, -3)],
        // The forehead.
        [new(0, 158, 81), new(12, 158, 80), new(29, 157, 74.5f), new(43, 155, 62.5f), new(53, 152, 42.5f), new(59.5f, 150, 20), new(63.5f, 148, -2)],
        // Above the brows.
        [new(0, 138, 84.5f), new(13, 138, 83.5f), new(30, 138, 79), new(45, 136, 66), new(55, 133, 45.5f), new(62, 131, 23), new(66, 130, -1)],
        // The brow ridge.
        [new(0, 120, 85.5f), new(13, 120, 86), new(30, 123, 83.5f), new(46, 121, 70), new(57, 117, 50), new(64, 113, 25), new(68, 112, 0)],
        // The upper edge of the socket.
        [new(0, 110, 81), new(12, 110, 76), new(31, 111, 75), new(47, 110, 71), new(58, 107, 52.5f), new(65, 104, 25), new(68.5f, 103, 0)],
        // The eyes; the nose comes on top.
        [new(0, 100, 76.5f), new(12, 100, 69.5f), new(30, 100, 69.5f), new(47, 99, 71.5f), new(60, 97, 53.5f), new(66, 95, 25), new(68, 94, 0)],
        // The lower edge of the socket.
        [new(0, 88, 77), new(13, 88, 72), new(31, 88, 74.5f), new(48, 88, 71.5f), new(61, 88, 52.5f), new(66, 88, 24), new(67, 86, 0)],
        // The cheekbones.
        [new(0, 76, 80), new(14, 76, 76.5f), new(32, 77, 77.5f), new(49, 78, 69.5f), new(60, 79, 49.5f), new(65.5f, 79, 22), new(65.5f, 79, -1)],
        // The base of the nose, and the hollow below the cheekbone.
        [new(0, 64, 85), new(14, 64, 81), new(31, 65, 75), new(46, 66, 63), new(57.5f, 68, 44.5f), new(64, 70, 20), new(63.5f, 70, -3)],
        // The teeth under the lips.
        [new(0, 42, 84), new(13, 42, 81.5f), new(26, 42, 74), new(38.5f, 45, 57), new(51, 49, 37.5f), new(60.5f, 54, 14), new(59.5f, 57, -7)],
        // The dip below the lower lip.
        [new(0, 32, 79), new(12, 32, 77.8f), new(24, 32, 72.2f), new(36, 35, 55.8f), new(48, 40, 35), new(56.5f, 45, 11), new(55, 50, -9)],
        // The chin, and the jaw above its edge.
        [new(0, 18, 83.5f), new(13, 18, 80.8f), new(23, 18.5f, 72), new(33.5f, 23, 55), new(42.5f, 30, 32), new(51, 37, 10), new(49, 43, -11)],
        // The jaw's edge, which rises to its corner.
        [new(0, 8, 78.5f), new(11, 8, 76), new(19, 9.5f, 68), new(31.5f, 14, 51.5f), new(40.5f, 22, 30), new(47, 31.5f, 8.5f), new(42, 40, -12)],
        // Under the jaw.
        [new(0, -1, 56), new(10, -1, 54), new(19, 2, 46), new(26, 9, 34.5f), new(34.5f, 18, 20.5f), new(36.5f, 29, 3), new(30, 37, -14)],
        // Inside the neck.
        [new(0, 8, 16.5f), new(7, 8, 15.5f), new(14, 10, 12), new(20, 16, 6), new(26, 26, -1), new(26.5f, 30, -9), new(23, 34, -18)],
    ];

    // The same of a woman's face.
    private static readonly Vector3[][] woman =
    [
        // Inside the skull.
        [new(0, 198, 40), new(10, 198, 39.5f), new(22, 197, 36), new(32, 195, 29), new(41, 192, 19), new(46, 189, 7), new(47, 186, -5)],
        // The hairline.
        [new(0, 180, 71), new(11, 180, 70), new(28, 179, 64), new(41, 177, 52.5f), new(52, 174, 36.5f), new(58.5f, 171, 17), new(59, 168, -3)],
        // The forehead.
        [new(0, 158, 83), new(12, 158, 82), new(29, 157, 76), new(43, 155, 63.5f), new(53, 152, 43), new(59.5f, 150, 21), new(63.5f, 148, -2)],
        // Above the brows.
        [new(0, 138, 86), new(13, 138, 85), new(30, 138, 80), new(45, 136, 67), new(55, 133, 46), new(62, 131, 23), new(66, 130, -1)],
        // The brow ridge.
        [new(0, 120, 83), new(13, 120, 83), new(30, 123, 81), new(46, 121, 70), new(57, 117, 50.5f), new(63.5f, 113, 25), new(67.5f, 112, 0)],
        // The upper edge of the socket.
        [new(0, 110, 80), new(12, 110, 75), new(30, 111, 74.5f), new(46, 110, 71), new(58, 107, 52.5f), new(64.5f, 104, 25), new(67.5f, 103, 0)],
        // The eyes; the nose comes on top.
        [new(0, 100, 75.5f), new(12, 100, 69.5f), new(30, 100, 70), new(46, 99, 72), new(59, 97, 54), new(65, 95, 25), new(67, 94, 0)],
        // The lower edge of the socket.
        [new(0, 88, 77), new(13, 88, 72), new(30, 88, 75), new(47, 88, 72.5f), new(59, 88, 53), new(65, 88, 24), new(65.5f, 86, 0)],
        // The cheekbones.
        [new(0, 76, 80), new(14, 76, 77), new(31, 77, 78.5f), new(48, 78, 70.5f), new(59, 80, 50), new(64, 80, 23), new(63.5f, 79, -1)],
        // The base of the nose, and the hollow below the cheekbone.
        [new(0, 66, 83.5f), new(14, 66, 80.5f), new(32, 66, 77), new(46, 67, 65.5f), new(56, 69, 44.5f), new(60.5f, 71, 20), new(61, 71, -3)],
        // The teeth under the lips.
        [new(0, 46, 82), new(13, 46, 79.5f), new(25, 45, 74), new(38.5f, 47, 59.5f), new(48.5f, 51, 39), new(54.5f, 56, 14), new(56, 59, -8)],
        // The dip below the lower lip.
        [new(0, 37, 77.5f), new(11, 37, 76.2f), new(21, 37, 71), new(33.5f, 37, 57), new(43.5f, 41.5f, 35), new(50, 46.3f, 11), new(52, 52, -10)],
        // The chin, and the jaw above its edge.
        [new(0, 27.5f, 80.5f), new(10, 27.5f, 78.8f), new(19, 26.5f, 72), new(29, 27, 57.5f), new(35.5f, 31.8f, 33), new(44, 37.4f, 9), new(46, 45, -13)],
        // The jaw's edge, which rises to its corner.
        [
            new(0, 17.5f, 75),
            new(9.5f, 17.5f, 73),
            new(18, 18.5f, 65.5f),
            new(26, 20.5f, 50.5f),
            new(33, 25.2f, 29.5f),
            new(39.5f, 32.5f, 7),
            new(39.5f, 41, -14),
        ],
        // Under the jaw.
        [new(0, 8.5f, 57), new(9, 8.5f, 55), new(17, 10.5f, 46.5f), new(21, 14, 33), new(27, 20.8f, 19), new(34, 28.4f, 1), new(28, 36, -16)],
        // Inside the neck.
        [new(0, 14, 14.5f), new(6, 14, 13.5f), new(11, 16, 10.5f), new(16, 22, 4.5f), new(21, 30, -3), new(22, 33, -11), new(20.5f, 38, -20)],
    ];

    private static readonly Vector3 middle = new(0, 0.065f, 0.01f);

    /// <summary>Adds it to the current layer.</summary>
    public static void Sculpt(Sculpture sculpture, HeadFrame head, Brush flesh)
    {
        var points = (head.Female ? woman : man).SelectMany(static row => row, static (_, point) => point / 1000).ToArray();
        Shape(points, head);
        // Enemies are seen from metres away.
        var steps =
            sculpture.IsCloseUp ? MaxSteps
            : sculpture.MinStrokeSize == 0 ? MaxSteps / 2
            : MaxSteps / 3;
        var (smooth, columns) = Smooth(points, steps);
        var (nose, mouth, isMasked) = (new NoseShape(head), new MouthShape(head), Headgear.HidesJaw(head.Recipe.Helmet));
        foreach (ref var at in smooth.AsSpan())
        {
            // Lips would show through a mask.
            if (!isMasked)
                at.Z = mouth.Ahead(at);
            at.Z = nose.Ahead(at);
            at -= middle;
        }
        var relief = new Relief(head.At(middle.X, middle.Y, middle.Z), new Vector3(head.Width, 1, 1) * head.Size, smooth, columns, (float)steps / MaxSteps)
        {
            Lower = (Humanoid.Jaw, head.At(0, head.Mouth - 0.001f, 0).Y, 0.024f * head.Size),
        };
        sculpture.Relief(
            flesh with
            {
                Blend = 0.012f,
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
    private static (Vector3[] Points, int Columns) Smooth(Vector3[] points, int steps)
    {
        var rows = points.Length / Columns;
        // A column beyond the last one lies inside the head.
        var cage = new Vector3[rows * (Columns + 1)];
        for (var row = 0; row < rows; row++)
        {
            points.AsSpan(row * Columns, Columns).CopyTo(cage.AsSpan(row * (Columns + 1)));
            cage[row * (Columns + 1) + Columns] = points[row * Columns + Columns - 1] * new Vector3(0.5f, 1, 1) - new Vector3(0, 0, 0.028f);
        }
        var (down, fine) = Curve(cage, rows, Columns + 1, Columns + 1, 1, false, steps);
        var (across, wide) = Curve(down, Columns + 1, fine, 1, Columns + 1, true, steps);
        // The second pass leaves its result column by column.
        var made = new Vector3[across.Length];
        for (var row = 0; row < fine; row++)
        for (var column = 0; column < wide; column++)
            made[row * wide + column] = across[column * fine + row];
        return (made, wide);
    }

    // Bends curves through all lines of points; the result has one row for each step.
    private static (Vector3[] Points, int Count) Curve(Vector3[] points, int count, int lines, int next, int line, bool mirrored, int steps)
    {
        var fine = (count - 1) * steps + 1;
        var made = new Vector3[fine * lines];
        var bent = new Vector3[count];
        for (var l = 0; l < lines; l++)
        {
            for (var i = 0; i < count; i++)
                bent[i] = At(i) - (At(i - 1) - 2 * At(i) + At(i + 1)) / 6;
            for (var i = 0; i < fine; i++)
            {
                var (place, t) = (Math.Min(i / steps, count - 2), 0f);
                t = (float)i / steps - place;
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

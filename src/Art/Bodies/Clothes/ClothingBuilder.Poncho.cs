namespace GreyBastion.Art;

/// <summary>Ponchos: one cloth that lies over everything else on the trunk.</summary>
internal sealed partial class ClothingBuilder
{
    /// <summary>A cloth with a hole for the head. It falls over the upper arms, and between them down to a height in front and behind.</summary>
    /// <param name="cloth">What it is made of.</param>
    /// <param name="neck">How wide the neck is open.</param>
    /// <param name="ends">How high it ends in front and behind.</param>
    /// <param name="ragged">How uneven its end is.</param>
    public void Poncho(Surface cloth, float neck, (float Front, float Back) ends, float ragged)
    {
        var (around, down, below) = IsRough ? (24, 5, 4) : (72, 8, 8);
        var lines = ShoulderLines(around, down, neck);
        var panel = new Vector3[around * below];
        HangPanels(lines, panel, around, down, below, ends, ragged);

        Vector3[][] outer = [.. lines.Select((line, a) => (Vector3[])[.. line, .. panel[(a * below)..((a + 1) * below)]])];
        var (rows, last) = (new Vector3[around + 1][], outer[0].Length - 1);
        for (var a = 0; a < around; a++)
        {
            var (line, end, outward) = (outer[a], outer[a][last], Outward(a, last));
            // The hem is as wide everywhere, whichever way the edge runs.
            var fall = Vector3.Normalize(Vector3.Cross(outer[(a + 1) % around][last] - outer[(a + around - 1) % around][last], outward)) * scale;
            fall *= fall.Y > 0 ? -1 : 1;
            rows[a] =
            [
                .. line,
                end + outward * 0.003f + fall * 0.006f,
                end + outward * 0.003f + fall * 0.016f,
                end - outward * 0.002f + fall * 0.019f,
                end - outward * 0.007f + fall * 0.016f,
                .. Enumerable.Range(0, below + 3).Select(i => line[last - i] - Outward(a, last - i) * 0.006f),
            ];
        }
        rows[around] = rows[0];
        Fit.Fold(Humanoid.Spine1, cloth with { IsSheet = true }, rows, From(Humanoid.Spine1, 0, 0, 0), SkinningMode.Cape);

        Vector3 Outward(int a, int i)
        {
            var along = outer[(a + 1) % around][i] - outer[(a + around - 1) % around][i];
            // Where there is no panel, its points lie on each other.
            var above = i - 1;
            while (outer[a][above] == outer[a][i])
                above--;
            return Vector3.Normalize(Vector3.Cross(along, outer[a][above] - outer[a][i])) * scale;
        }
    }

    // Lines from the neck over chest, back and arms, in a circle from the front to the right.
    private Vector3[][] ShoulderLines(int around, int down, float neck)
    {
        const float Lift = 0.011f;
        var opening = Smooth(NeckLine(neck * NeckWidth, 0, around), IsRough ? 2 : 16);
        var angles = Enumerable.Range(0, around).Select(a => Degrees(a, around)).ToArray();
        var (inside, normals, distances) = (new Vector3[around * down], new Vector3[around * down], new float[around * down]);
        for (var i = 0; i < inside.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(angles[i / down] * MathF.PI / 180);
            var (aside, part) = (MathF.Abs(sin), (i % down + 1f) / down);
            var side = sin > 0 ? 1 : -1;
            // To the sides it follows the arms, in front and behind the trunk.
            var arm = Vector3.Lerp(From(Humanoid.Neck, 0.05f * side, -0.06f, -0.01f), Arm(side, 0.2f), part);
            var trunk = From(Humanoid.Neck, 0, -0.04f - 0.23f * part, 0);
            var slope = Vector3.Normalize(new Vector3(float.Lerp(0.1f, 0.9f, part) * side, 1, 0));
            var high = MathF.Pow(aside, 2.8f);
            inside[i] = Vector3.Lerp(trunk, arm, high) with { X = arm.X * aside };
            normals[i] = Vector3.Normalize(
                slope * new Vector3(aside, float.Lerp(aside, high, part), 0)
                    + new Vector3(0, 0.7f * (1 - part) * (1 - part), 1) * new Vector3(1, MathF.Abs(cos), cos)
            );
        }
        Sculpture.MeasureOutward(inside, normals, 0.2f * scale, distances);
        // It falls straight from chest and shoulder blades, and spans hollows.
        for (var i = 0; i < distances.Length; i++)
            if (i % down > 0)
                distances[i] = MathF.Max(distances[i], distances[i - 1] * Math.Clamp(MathF.Abs(normals[i].Z) * 6 - 4.6f, 0, 1));
        for (var round = 0; round < 24; round++)
        for (var i = 0; i < distances.Length; i++)
        {
            var (before, after) = ((i + distances.Length - down) % distances.Length, (i + down) % distances.Length);
            distances[i] = MathF.Max(distances[i], (distances[before] + distances[after]) / 2);
        }
        var lines = new Vector3[around][];
        var axis = new BodyAxis(NeckOpening.Low, NeckOpening.High, Humanoid.Spine1, 1, 0);
        for (var a = 0; a < around; a++)
        {
            // A soft collar, which stands up around the neck.
            var place = angles[a] / 360 * around;
            var start = Vector3.Lerp(opening[(int)place % around], opening[((int)place + 1) % around], place - (int)place);
            var outward = axis.Outward(angles[a]) * scale;
            var up = Vector3.UnitY * scale;
            var line = new List<Vector3>
            {
                start - outward * 0.002f,
                start - outward * 0.004f + up * 0.028f,
                start + outward * 0.001f + up * 0.036f,
                start + outward * 0.009f + up * 0.033f,
                start + outward * 0.024f + up * 0.027f,
            };
            for (var d = 0; d < down; d++)
            {
                // It spans the armpits, where sleeves fold.
                var armpit = MathF.Pow(MathF.Sin(angles[a] * MathF.PI / 90), 2) * (d + 1f) / down;
                line.Add(
                    inside[a * down + d]
                        + normals[a * down + d]
                            * (distances[a * down + d] + (Lift + 0.02f * armpit + Fold(a, around) * MathF.Min(1, (d + 1f) / down * 1.5f)) * scale + Fit.Bulk)
                );
            }
            lines[a] = [.. line];
        }
        return lines;
    }

    // The direction of a line. They lie closer where the edges of both panels run.
    private static float Degrees(int line, int around)
    {
        var quarter = line * 4f / around;
        return 90 * (quarter + 0.07f * MathF.Sin(quarter * MathF.Tau));
    }

    // Folds begin at the neck, fall from the shoulders and get deeper downwards.
    private float Fold(int line, int around) =>
        IsRough ? 0 : (0.5f + 0.5f * MathF.Sin(line * MathF.Tau / around * 13 - 1.5f * MathF.Sin(line * MathF.Tau / around * 2))) * 0.015f;

    // Both panels go on where the cloth leaves chest and shoulder blades; elsewhere it ends there.
    private void HangPanels(Vector3[][] lines, Vector3[] panel, int around, int down, int below, (float Front, float Back) ends, float ragged)
    {
        var (from, directions, distances) = (new Vector3[panel.Length], new Vector3[panel.Length], new float[panel.Length]);
        for (var a = 0; a < around; a++)
        {
            var degrees = Degrees(a, around);
            var isBehind = degrees is > 90 and < 270;
            var aside = isBehind ? MathF.Abs(degrees - 180) : MathF.Min(degrees, 360 - degrees);
            // It is longest in the middle, and ends on the arms.
            var length = SmoothStep.Down(aside, 25, 45);
            var start = lines[a][^1];
            var end = float.Lerp(start.Y, isBehind ? ends.Back : ends.Front, length);
            end += (0.5f + 0.5f * MathF.Sin(a * 0.9f + 2 * MathF.Sin(a * 0.37f))) * ragged * length * scale;
            for (var i = 0; i < below; i++)
            {
                var y = float.Lerp(start.Y, end, (i + 1f) / below);
                // It gets a little narrower downwards.
                var x = start.X * (1 - 0.08f * (i + 1) / below);
                (from[a * below + i], directions[a * below + i]) = (new(x, y, 0), new(0, 0, isBehind ? -1 : 1));
            }
        }
        Sculpture.MeasureOutward(from, directions, 0.3f * scale, distances);
        // It spans what is worn below.
        for (var round = 0; round < 12; round++)
        for (var i = below; i < distances.Length - below; i++)
        {
            var (beside, along) = ((distances[i - below] + distances[i + below]) / 2, (distances[i - 1] + distances[i + 1]) / 2);
            distances[i] = MathF.Max(distances[i], MathF.Max(beside, i % below > 0 && i % below < below - 1 ? along : 0));
        }
        for (var a = 0; a < around; a++)
        {
            var (start, ahead) = (lines[a][^1], directions[a * below].Z);
            var far = start.Z * ahead - Fold(a, around) * scale;
            for (var i = 0; i < below; i++)
            {
                var part = (start.Y - from[a * below + i].Y) / scale;
                // It falls from the breast, and leans on the belly.
                far = MathF.Max(far - 0.016f * scale, distances[a * below + i] + (ahead < 0 ? 0.032f : 0.022f) * scale + Fit.Bulk);
                var fold = Fold(a, around) * (1 + MathF.Min(0.3f, part));
                panel[a * below + i] = part > 0.001f ? from[a * below + i] with { Z = ahead * (far + (fold + part * 0.012f) * scale) } : start;
            }
        }
    }
}

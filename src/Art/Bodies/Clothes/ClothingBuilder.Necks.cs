namespace GreyBastion.Art;

/// <summary>Soft collars and neck bands.</summary>
internal sealed partial class ClothingBuilder
{
    /// <summary>A seam around the neck opening of the top that was put on last.</summary>
    public void Collar(Surface surface, float neck, float radius)
    {
        var line = Smooth(
            NeckLine(
                neck,
                radius * 0.2f,
                Sculpture.IsCloseUp ? 40
                    : IsRough ? 14
                    : 20
            ),
            Sculpture.IsCloseUp ? 5 : 1
        );
        Fit.Cord(Humanoid.Spine1, surface, line, radius);
    }

    // The ribbed band that is sewn around the neck of a shirt.
    private void NeckBand(Surface surface, float neck, float width = 0.0145f)
    {
        var (steps, ribs) = Sculpture.IsCloseUp ? (36, 4) : (16, 1);
        var (low, high) = NeckOpening;
        var axis = new BodyAxis(low, high, Humanoid.Spine1, 1, 0);
        var opening = Smooth(NeckLine(neck, 0, steps), Sculpture.IsCloseUp ? 6 : 1);
        // Where the garment presses against it, as the body leans, it has its colour.
        var below = neck + 0.01f;
        if (!IsRough)
            Sculpture.Cone(new(surface, 0, 0.0005f, Sculpture.IsCloseUp ? 1 : 0, StrokeMode.Paint), low, high, below * scale, (below + 0.03f) * scale);
        // The garment's own edge is uneven, so the band is measured beside it and covers it.
        var (from, normals, distances) = (new Vector3[steps * 2], new Vector3[steps * 2], new float[steps * 2]);
        for (var i = 0; i < from.Length; i++)
        {
            var outward = axis.Outward(i / 2 * 360f / steps);
            // Shoulders are flat, chest and back are steep.
            var (away, down) = MathF.SinCos(float.Lerp(1.05f, 0.5f, outward.Z * outward.Z));
            normals[i] = outward * down + Vector3.UnitY * away;
            from[i] = opening[i / 2] + (outward * away - Vector3.UnitY * down) * ((i % 2 == 0 ? 0.009f : width) * scale) - normals[i] * (0.04f * scale);
        }
        Sculpture.MeasureOutward(from, normals, 0.1f * scale, distances);
        // Where the garment's edge hangs lower, the skin was measured.
        var (measured, aside) = (distances.ToArray(), steps / 9 * 2);
        for (var i = 0; i < from.Length; i++)
            distances[i] = MathF.Max(measured[i], (measured[(i + aside) % from.Length] + measured[(i + from.Length - aside) % from.Length]) / 2);
        var (edges, middles) = (new Vector3[steps], new Vector3[steps]);
        for (var i = 0; i < steps; i++)
            (middles[i], edges[i]) = (from[i * 2] + normals[i * 2] * distances[i * 2], from[i * 2 + 1] + normals[i * 2] * distances[i * 2 + 1]);
        (middles, edges) = (Smooth(middles, 1), Smooth(edges, 1));
        var rows = new Vector3[steps * ribs][];
        for (var i = 0; i < rows.Length; i++)
        {
            var (at, next, part) = (i / ribs, (i / ribs + 1) % steps, i % ribs / (float)ribs);
            var (middle, outer) = (Vector3.Lerp(middles[at], middles[next], part), Vector3.Lerp(edges[at], edges[next], part));
            var normal = Vector3.Normalize(Vector3.Lerp(normals[at * 2], normals[next * 2], part)) * scale;
            var inward = Vector3.Normalize(middle - outer) * scale;
            var rib = ribs > 1 && i % 2 == 0 ? 0.0006f : 0;
            rows[i] =
            [
                middle + inward * 0.009f - normal * 0.008f,
                middle + inward * 0.0098f + normal * 0.0012f,
                middle + inward * 0.0075f + normal * 0.0044f,
                middle + normal * (0.0046f + rib),
                // It runs out aslant: a thin edge that faces down would be a row of dark dots.
                outer + inward * 0.002f + normal * 0.0024f,
                outer - inward * 0.002f - normal * 0.0012f,
            ];
        }
        Fit.Fold(Humanoid.Spine1, surface, [.. rows, rows[0]], low);
    }

    private static Vector3[] Smooth(Vector3[] ring, int rounds)
    {
        for (; rounds > 0; rounds--)
            ring = [.. ring.Select((point, i) => point / 2 + (ring[(i + 1) % ring.Length] + ring[(i + ring.Length - 1) % ring.Length]) / 4)];
        return ring;
    }

    /// <summary>A collar that stands up behind the neck and falls over the shoulders, with two points in front.</summary>
    /// <param name="cloth">What it is made of.</param>
    /// <param name="neck">How wide the neck is open, as for the top below it.</param>
    /// <param name="gap">Degrees that stay open to each side of the middle.</param>
    /// <param name="stand">How high it stands behind.</param>
    /// <param name="fall">How far it falls behind; in front it is longer.</param>
    /// <param name="edge">How thick the front edge is that its points lie on.</param>
    /// <param name="front">Where that edge begins, from the middle; 0 if the garment is closed.</param>
    public void FoldedCollar(Surface cloth, float neck, float gap = 24, float stand = 0.034f, float fall = 0.03f, float edge = 0, float front = 0)
    {
        var (steps, around, down) =
            IsRough ? (13, 18, 1)
            : Sculpture.IsCloseUp ? (41, 36, 4)
            : (27, 24, 3);
        // Chain mail is thicker than folded cloth.
        var isMail = cloth.Metal >= 0.5f;
        // Masks and closed helmets come down to it.
        if (Headgear.HidesJaw(recipe.Helmet))
            stand *= 0.4f;
        var (low, high) = NeckOpening;
        var axis = new BodyAxis(low, high, Humanoid.Spine1, 1, 0);
        var opening = Smooth(NeckLine(neck * NeckWidth, 0, around), 2);
        // On an open garment it begins where the neck opening meets the front edge.
        while (front > 0 && gap < 70 && OnOpening(gap) is var corner && corner.X < (front + Apart(corner.Y) - 0.002f) * scale)
            gap++;
        var (starts, crests, normals) = (new Vector3[steps], new Vector3[steps], new Vector3[steps]);
        // Below each of its lines, the garment is measured from the opening to where it ends.
        var measured = down + 1;
        var (inside, directions, distances) = (new Vector3[steps * measured], new Vector3[steps * measured], new float[steps * measured]);
        for (var i = 0; i < steps; i++)
        {
            var degrees = float.Lerp(gap, 360 - gap, i / (steps - 1f));
            starts[i] = OnOpening(degrees);
            var outward = axis.Outward(degrees);
            // It leans on the neck, and is highest behind; an open one rolls out of the front edge.
            var along = MathF.Abs(i * 2f / (steps - 1) - 1);
            var height = front > 0 ? float.Lerp(1, 0.2f, SmoothStep.Up(along, 0.1f, 1)) : 0.8f - 0.2f * outward.Z;
            var up = Vector3.Dot(starts[i] - low, axis.Direction) + stand * height * scale;
            // Closed ones lie close to the neck beside the throat.
            var close = front > 0 ? 0 : SmoothStep.Up(outward.Z, -0.7f, 0);
            var near = (starts[i] - low - axis.Direction * (up - stand * scale)).Length() * (front > 0 ? 0.82f : 0.92f - 0.18f * close);
            crests[i] = low + axis.Direction * up + outward * MathF.Max((0.071f - 0.007f * close) * NeckWidth * scale, near);
            // Shoulders are flat, chest and back are steep.
            var (away, fallen) = MathF.SinCos(float.Lerp(1.05f, 0.5f, outward.Z * outward.Z));
            normals[i] = outward * fallen + Vector3.UnitY * away;
            if (front > 0)
                crests[i] = Vector3.Lerp(
                    crests[i],
                    starts[i] + (axis.Direction * (stand * height) + normals[i] * 0.004f) * scale,
                    SmoothStep.Up(along, 0.6f, 1)
                );
            var pointed = MathF.Pow(along, 4);
            for (var d = 0; d < measured; d++)
            {
                var far = MathF.Max(0.007f, (fall + 0.03f * pointed) * d / down) * scale;
                inside[i * measured + d] = starts[i] + (outward * away - Vector3.UnitY * fallen) * far - normals[i] * (0.045f * scale);
                directions[i * measured + d] = normals[i];
            }
        }
        Sculpture.MeasureOutward(inside, directions, 0.1f * scale, distances);
        // It clears the shoulders when they lift, and what its points lie on.
        var (lifts, edges) = (new float[steps], new Vector3[steps]);
        for (var i = 0; i < steps; i++)
        {
            // Open points are pressed flat.
            lifts[i] =
                ((isMail ? 0.0055f : 0.004f) + (edge - (front > 0 ? 0.0002f : 0)) * SmoothStep.Up(MathF.Abs(i * 2f / (steps - 1) - 1), 0.6f, 0.8f)) * scale;
            edges[i] = Above(i, down, 1);
        }
        for (var round = IsRough ? 1 : 6; round > 0; round--)
        {
            var before = edges.ToArray();
            for (var i = 1; i < steps - 1; i++)
                edges[i] = before[i] / 2 + (before[i - 1] + before[i + 1]) / 4;
        }
        // Its fold clears the garment's own edge, in one smooth line.
        var raised = new float[steps];
        for (var i = 0; i < steps; i++)
            raised[i] = MathF.Max(0, Vector3.Dot(Above(i, 0, 1) - crests[i] - Fall(i) * 0.0075f, normals[i]));
        for (var round = IsRough ? 1 : 5; round > 0; round--)
        {
            var before = raised.ToArray();
            for (var i = 1; i < steps - 1; i++)
                raised[i] = round > 3 ? MathF.Max(before[i], MathF.Max(before[i - 1], before[i + 1])) : before[i] / 2 + (before[i - 1] + before[i + 1]) / 4;
        }
        for (var i = 0; i < steps; i++)
            crests[i] += normals[i] * raised[i];
        var rows = new Vector3[steps + 2][];
        for (var i = 0; i < steps; i++)
        {
            var outward = Fall(i);
            var flat = front > 0 ? SmoothStep.Up(MathF.Abs(i * 2f / (steps - 1) - 1), 0.65f, 1) : 0;
            // Behind, it clears the garment's edge.
            var thick = isMail ? 1 : float.Lerp(0.95f, 0.25f, SmoothStep.Up(MathF.Abs(i * 2f / (steps - 1) - 1), 0.15f, 0.55f));
            var row = new List<Vector3>
            {
                starts[i] - Vector3.UnitY * (0.004f * scale),
                crests[i] - Vector3.UnitY * (0.003f * scale),
                crests[i] + outward * 0.003f,
                crests[i] + outward * (isMail ? 0.0075f : 0.0055f) - Vector3.UnitY * (0.002f * scale),
            };
            for (var d = 1; d <= down; d++)
            {
                // It hangs down to its edge, and never below what it lies on; open points lie flat.
                var (part, hang) = (d / (float)down, d < down ? MathF.Max(flat, (front > 0 ? 0.4f : 0) * d / down) : 0);
                var at = Vector3.Lerp(Vector3.Lerp(row[3], edges[i], part), Above(i, d, 1), hang);
                row.Add(
                    at
                        + normals[i]
                            * MathF.Max(
                                d == down ? 0 : (front > 0 ? 0.002f : 0.0085f * thick * MathF.Sin(part * MathF.PI)) * (1 - flat) * scale,
                                Vector3.Dot(Above(i, d, 0.9f) - at, normals[i]) + 0.0077f * thick * (1 - part) * (1 - flat) * scale
                            )
                );
            }
            // Its edge slopes, as one that faces down would be black.
            var fallen = Vector3.Normalize(row[^1] - row[3]);
            row.Add(row[^1] + (fallen * 0.8f - normals[i] * 0.9f) * lifts[i]);
            row.Add(row[^1] - normals[i] * (lifts[i] * 0.7f));
            rows[i + 1] = [.. row];
        }
        // Both ends are closed.
        foreach (var (end, next) in (ReadOnlySpan<(int, int)>)[(0, 1), (steps + 1, steps)])
        {
            var beyond = Vector3.Normalize(rows[next][4] - rows[end == 0 ? next + 1 : next - 1][4]) * ((front > 0 ? 0.003f : 0.007f) * scale);
            rows[end] =
            [
                .. rows[next].Select((point, i) => i < 3 ? point : point + beyond * MathF.Min(1, (i - 2) / 4f) - normals[next - 1] * (0.011f * scale)),
            ];
        }
        // Chain mail has no stitches.
        if (!IsRough && !isMail)
        {
            var along = new float[rows.Length];
            for (var i = 1; i <= rows.Length / 2; i++)
                along[i] = along[^(i + 1)] = along[i - 1] + (i == 1 ? 0.001f : Vector3.Distance(rows[i][^3], rows[i - 1][^3]) / scale);
            Fit.CutOut(PatternPiece.Collar, rows, along);
        }
        Fit.Fold(Humanoid.Spine1, cloth, rows, low);

        Vector3 Fall(int line) => Vector3.Normalize(edges[line] - crests[line] with { Y = edges[line].Y }) * scale;

        Vector3 Above(int line, int part, float lift) =>
            inside[line * measured + part] + normals[line] * (distances[line * measured + part] + lifts[line] * lift);

        Vector3 OnOpening(float degrees)
        {
            var place = degrees / 360 * around;
            return Vector3.Lerp(opening[(int)place % around], opening[((int)place + 1) % around], place - (int)place);
        }
    }

    /// <summary>Points around the neck opening of the top that was put on last.</summary>
    public Vector3[] NeckLine(float neck, float lift, int round)
    {
        const int steps = 9;
        var (low, high) = NeckOpening;
        var axis = new BodyAxis(low, high, Humanoid.Spine1, 1, 0);
        var (from, directions, distances) = (new Vector3[round * steps], new Vector3[round * steps], new float[round * steps]);
        for (var i = 0; i < from.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((i % steps * 14 - 56) * MathF.PI / 180);
            (from[i], directions[i]) = (low, axis.Outward(i / steps * 360f / round) * cos + axis.Direction * sin);
        }
        Sculpture.MeasureOutward(from, directions, 0.2f * scale, distances);
        var line = new Vector3[round];
        for (var i = 0; i < round; i++)
        {
            // Walking up from the chest, find the first point inside the opening and the one before it.
            var (before, at) = (new Vector3(), new Vector3());
            var (outside, inside) = (0f, 0f);
            for (var step = 0; step < steps; step++)
            {
                (before, at) = (at, low + directions[i * steps + step] * distances[i * steps + step]);
                var up = Vector3.Dot(at - low, axis.Direction);
                var beside = up > 0 ? (at - low - axis.Direction * up).Length() - up * 0.2f : Vector3.Distance(at, low);
                (outside, inside) = (inside, MathF.Min(beside - neck * scale, Shoulders - at.Y));
                if (inside < 0)
                    break;
            }
            line[i] = outside > inside ? Vector3.Lerp(before, at, outside / (outside - inside)) : at;
            // It stands out, or it would meet the cloth in a ragged line.
            line[i] += Vector3.Normalize(line[i] - low) * (lift * scale);
        }
        return line;
    }

    // The hole for the neck is a cone around this line.
    private (Vector3 Low, Vector3 High) NeckOpening => (From(Humanoid.Neck, 0, 0.012f, 0.014f), From(Humanoid.Neck, 0, 0.16f, 0.05f));
}

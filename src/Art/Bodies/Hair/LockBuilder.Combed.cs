namespace GreyBastion.Art;

internal sealed partial class LockBuilder
{
    // How high and how bright a lock is from the groove beside it to its middle and on to the next groove.
    private static readonly (float Height, float Tone)[] ridge = [(1, 1.03f), (0.75f, 1), (0, 0.85f), (0.75f, 0.97f)];

    /// <summary>Adds neighbouring locks as one surface, in which each is a ridge, to every level of detail.</summary>
    /// <param name="count">The number of locks.</param>
    /// <param name="each">Each of them, beside the next.</param>
    /// <param name="isRing">Whether the last one lies beside the first.</param>
    public void AddCombed(int count, Func<int, Lock> each, bool isRing = false)
    {
        Lock[] locks = [.. Enumerable.Range(0, count).Select(each)];
        // The hair of the dead hangs in single strings.
        if (IsMatted)
            foreach (var @lock in locks)
                Add(@lock);
        else
            Comb(i => Follow(locks[i]), locks, isRing);
    }

    /// <summary>Adds neighbouring locks that follow lines of their own as one surface.</summary>
    /// <param name="line">Where each is and which way it faces, from 0 at its root to 1.</param>
    /// <inheritdoc cref="AddCombed(int, Func{int, Lock}, bool)"/>
    public void AddCombed(Func<int, float, (Vector3 At, Vector3 Away)> line, int count, Func<int, Lock> each, bool isRing = false) =>
        Comb(i => Follow(t => line(i, t)), [.. Enumerable.Range(0, count).Select(each)], isRing);

    private void Comb(Action<int> follow, Lock[] locks, bool isRing)
    {
        random = new(++count);
        var lines = new (Vector3 At, Vector3 Away)[locks.Length * Samples];
        for (var i = 0; i < locks.Length; i++)
        {
            follow(i);
            for (var sample = 0; sample < Samples; sample++)
                lines[i * Samples + sample] = (line[sample], away[sample]);
        }
        var grown = new (float Relief, float Groove, float Reach)[locks.Length];
        for (var i = 0; i < grown.Length; i++)
            grown[i] = (1 + Jitter(0.5f), (float)random.NextDouble(), 1 - (float)random.NextDouble() * 0.12f * locks[i].Taper);
        for (var level = IsRough ? 1 : 0; level < 3; level++)
            Surface(level, locks, lines, grown, isRing, isLong: locks[0].Fall > 0);
    }

    private void Surface(
        int level,
        Lock[] locks,
        (Vector3 At, Vector3 Away)[] lines,
        (float Relief, float Groove, float Reach)[] grown,
        bool isRing,
        bool isLong
    )
    {
        var (each, rows) = level switch
        {
            0 => (
                4,
                (isLong ? 18 : 14)
                    + (
                        !sculpture.IsCloseUp ? 0
                        : isLong ? 14
                        : 8
                    )
            ),
            1 => (2, isLong ? 8 : 7),
            _ => (1, 5),
        };
        var columns = isRing ? locks.Length * each + 1 : (locks.Length - 1) * each + 1;
        var points = new StrandPoint[rows * columns];
        // Less below a strap.
        var highest = (cover is HairCover.Strap or HairCover.Band ? 0.002f : 0.0045f) * scalp.Size;
        // Close hair stands off farther where it has fewer points.
        var above = level * 0.0035f * scalp.Size;
        var (hangs, across) = (rows, 0f);
        for (var column = 0; column < columns; column++)
        {
            var (own, part) = (column / each, column % each / (float)each);
            var (height, shade) = each == 1 ? (0.6f, 0.95f) : ridge[column % each * (4 / each)];
            var nearest = Wrap(part > 0.5f ? own + 1 : own);
            var (relief, _, reach) = grown[nearest];
            var @lock = locks[nearest];
            var begins = (float)random.NextDouble() * 0.006f;
            // Some grooves are shallow, so that two locks look like a wide one.
            var shallow = grown[Wrap(own)].Groove * (part == 0 ? 0 : 0.8f);
            (height, shade) = (float.Lerp(height, 0.9f, shallow), float.Lerp(shade, 1, shallow));
            // Little light reaches deep grooves.
            var deep = (1 - height) * MathF.Max(0, @lock.Arch - 0.6f);
            shade *= 1 - 0.7f * deep;
            // Grooves end before the locks, whose ends are pointed.
            reach *= 1 - (1 - height) * 0.28f * @lock.Taper * (1 - @lock.Settle);
            var edge = isRing ? 1 : Math.Clamp(MathF.Min(column, columns - 1 - column) / (float)each * (isLong ? 3.2f : 1.4f) + 0.05f, 0, 1);
            var (next, before) = (across, default(Vector3));
            for (var row = 0; row < rows; row++)
            {
                var t = MathF.Pow(row / (rows - 1f), isLong ? 1.3f : 1);
                var place = t * float.Lerp(1, reach, t * t) * (Samples - 1);
                var (at, up, width) = Between(own, part, place);
                if (row == rows / 2)
                    next = across + width / each;
                var root = Math.Clamp(t / 0.25f, 0, 1);
                at = Press(at + up * ((MathF.Min(highest, width * 0.22f) * height * relief * @lock.Arch + above) * MathF.Min(1, t * 6 + 0.1f)));
                var cover =
                    level > 0
                        ? 1
                        : MathF.Min(MathF.Min(edge, Cover(t, 0, @lock)), isLong && !@lock.IsSoft ? 1 : Math.Clamp((t * 0.2f - begins) / 0.024f, 0, 1));
                var surface = Mirroring(isLong ? Dimmed(row == 0 ? default : Vector3.Normalize(at - before)) : hair, @lock, up, t);
                before = at;
                points[row * columns + column] = new(
                    at,
                    up,
                    surface.Tone(@lock.Tone * shade * float.Lerp(@lock.Root, 1, root) * (1 + 0.2f * t * t * (1 - @lock.Settle))),
                    float.Lerp(@lock.Root, 1, root) * (float.Lerp(0.82f, 1, height) - 0.6f * deep) * (isLong ? 1 - 0.25f * t : 1),
                    new(Across(across), 0.05f + t * 0.3f),
                    cover
                );
                if (hangs > row && at.Y < scalp.At(0, 0.14f, 0).Y)
                    hangs = Math.Max(0, row - 1);
            }
            across = next;
        }
        TurnNormals(points, columns, isRing);
        sculpture.Strands.Add(level, points, columns, Skinning(isLong), isLong && !isRing ? hangs : int.MaxValue, Joint);

        // Strands are finer than the grain is by itself; it turns back where it ends.
        static float Across(float at) => 0.05f + 0.9f * (1 - MathF.Abs(1 - at * 1.8f % 2));

        int Wrap(int i) => isRing ? (i + locks.Length) % locks.Length : Math.Clamp(i, 0, locks.Length - 1);

        // A smooth curve through the middles of the locks.
        (Vector3 At, Vector3 Away, float Width) Between(int i, float part, float place)
        {
            var sample = Math.Min((int)place, Samples - 2);
            var (i0, i1, i2, i3) = (Wrap(i - 1), Wrap(i), Wrap(i + 1), Wrap(i + 2));
            var f = place - sample;
            Vector3 On(int guide)
            {
                var first = guide * Samples;
                return Bend(
                    lines[first + Math.Max(0, sample - 1)].At,
                    lines[first + sample].At,
                    lines[first + sample + 1].At,
                    lines[first + Math.Min(sample + 2, Samples - 1)].At,
                    f
                );
            }
            var (a, b, c, d) = (On(i0), On(i1), On(i2), On(i3));
            var curve = b + (c - a + (a * 2 - b * 5 + c * 4 - d + ((b - c) * 3 + d - a) * part) * part) * (0.5f * part);
            var away = Vector3.Lerp(lines[i1 * Samples + sample].Away, lines[i2 * Samples + sample].Away, part);
            return (curve, Vector3.Normalize(away), Vector3.Distance(b, c));
        }
    }

    // Lights each point as the surface around it lies.
    private static void TurnNormals(Span<StrandPoint> points, int columns, bool isRing)
    {
        var rows = points.Length / columns;
        Span<Vector3> normals = new Vector3[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var (row, column) = (i / columns, i % columns);
            var (left, right) = isRing
                ? ((column + columns - 2) % (columns - 1), (column + 1) % (columns - 1))
                : (Math.Max(0, column - 1), Math.Min(columns - 1, column + 1));
            var (over, below) = (Math.Max(0, row - 1), Math.Min(rows - 1, row + 1));
            var normal = Vector3.Cross(
                points[row * columns + right].Position - points[row * columns + left].Position,
                points[below * columns + column].Position - points[over * columns + column].Position
            );
            var away = points[i].Normal;
            normal = normal.LengthSquared() < 1e-14f ? away : Vector3.Normalize(normal);
            normal = Vector3.Dot(normal, away) < 0 ? -normal : normal;
            normal = Vector3.Normalize(normal + away * 0.6f);
            // What faces down would be black.
            normals[i] = normal.Y < 0 ? Vector3.Normalize(normal with { Y = normal.Y * 0.35f }) : normal;
        }
        for (var i = 0; i < points.Length; i++)
            points[i] = points[i] with { Normal = normals[i] };
    }
}

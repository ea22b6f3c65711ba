namespace GreyBastion.Art;

/// <summary>Builds locks of hair as arched sheets with streaks, soft edges and ragged ends.</summary>
internal sealed partial class LockBuilder(Sculpture sculpture, Scalp scalp, Surface hair, HairCover cover)
{
    private const int Samples = 32;

    private readonly Vector3[] line = new Vector3[Samples],
        away = new Vector3[Samples];

    /// <summary>Whether it hangs in thin, dirty strings, as on the dead.</summary>
    public bool IsMatted { get; init; }

    /// <summary>How thick the close hair is that it lies on.</summary>
    public float Below { get; set; }

    /// <summary>The joint that carries it.</summary>
    public int Joint { get; init; } = Humanoid.Head;

    /// <summary>Learns where hair covers the skin.</summary>
    public HairShade? Shade { get; init; }

    // Whether the body is only seen from farther away.
    private bool IsRough => sculpture.MinStrokeSize > 0;

    private ushort[]? shoulders;
    private Random random = new(0);
    private int count;

    // How far hair stands off the head where a hat presses it down.
    private readonly float pressed = cover switch
    {
        HairCover.None => 1,
        HairCover.Strap => 0.006f,
        HairCover.Band => 0.004f,
        _ => 0.002f,
    };

    /// <summary>Adds a lock that grows from the scalp to every level of detail.</summary>
    /// <param name="lock">The lock.</param>
    public void Add(Lock @lock)
    {
        // Each has its own, so that they are alike on all levels of detail.
        random = new(++count);
        if (IsMatted)
        {
            if (random.Next(4) == 0)
                return;
            @lock = @lock with
            {
                To = Vector3.Normalize(@lock.To + new Vector3(Jitter(0.25f), Jitter(0.25f), 0.1f + Jitter(0.25f))),
                Fall = @lock.Fall * (0.9f + Jitter(0.35f)),
                Wide = @lock.Wide * (0.75f + Jitter(0.2f)),
                Taper = 0.95f,
                Tone = @lock.Tone * (0.9f + Jitter(0.3f)),
            };
        }
        // Nothing is seen of it under a hat.
        if (cover == HairCover.Crown && @lock.Fall == 0 && Scalp.AboveHatLine(@lock.To) > 8)
            return;
        // Seen from far away there are half as many, of twice the width.
        var isFar = !@lock.IsOver && count % 2 == 0;
        if (isFar || !IsRough)
            Sheets(@lock, Follow(@lock), isFree: false, isFar);
    }

    /// <summary>Adds a lock that follows a line of its own to every level of detail.</summary>
    /// <param name="line">Where it is and which way it faces, from 0 at its root to 1.</param>
    /// <param name="lock">Its width, end and tone.</param>
    /// <param name="isFar">Whether it also shows from far away.</param>
    /// <param name="isFree">Whether it is also seen from behind.</param>
    public void Add(Func<float, (Vector3 At, Vector3 Away)> line, Lock @lock, bool isFar = true, bool isFree = false)
    {
        random = new(++count);
        if (!isFar && IsRough)
            return;
        Follow(line);
        Sheets(@lock, isLong: @lock.Fall > 0, isFree, isFar);
    }

    /// <summary>Adds a tuft of fur; only some of them show from afar.</summary>
    public void AddTuft(Func<float, (Vector3 At, Vector3 Away)> line, Lock @lock)
    {
        random = new(++count);
        Follow(line);
        if (!IsRough)
            Sheet(0, @lock, 4, 3, isFree: true);
        if (count % 3 == 0)
            Sheet(1, @lock with { Wide = @lock.Wide * 1.8f }, 3, 3, isFree: false);
    }

    private void Follow(Func<float, (Vector3 At, Vector3 Away)> line)
    {
        for (var i = 0; i < Samples; i++)
            (this.line[i], away[i]) = line(i / (Samples - 1f));
    }

    private void Sheets(Lock @lock, bool isLong, bool isFree, bool isFar)
    {
        if (!IsRough)
            Sheet(0, @lock, (isLong ? 12 : 9) + (sculpture.IsCloseUp ? 6 : 0), 5, isFree);
        Sheet(1, @lock with { Wide = @lock.Wide * (IsRough ? 1.6f : 1.15f) }, isLong ? 7 : 5, 3, isFree);
        if (isFar)
            Sheet(2, @lock with { Wide = @lock.Wide * 1.9f }, isLong ? 5 : 4, 3, isFree);
    }

    private float Jitter(float by) => ((float)random.NextDouble() * 2 - 1) * by;

    // Lays the middle line: over the head, then falling. Returns whether it reaches the neck.
    private bool Follow(Lock @lock)
    {
        var (onHead, before) = (0f, scalp.On(@lock.From));
        for (var i = 1; i <= 6; i++)
        {
            var at = scalp.On(Way(i / 6f));
            onHead += Vector3.Distance(before, at);
            before = at;
        }
        var fall = @lock.Fall * scalp.Size;
        var lying = fall <= 0 ? Samples : Math.Clamp((int)(Samples * onHead / (onHead + fall)), 8, Samples - 8);
        for (var i = 0; i < lying; i++)
        {
            var t = i / (lying - 1f);
            var n = Way(t);
            var part = fall <= 0 ? t : t * 0.78f;
            part = part < @lock.Peak ? part * 0.5f / @lock.Peak : 1 - (1 - part) * 0.5f / (1 - @lock.Peak);
            // It comes out of the skin, or lies on the close hair.
            var lift = MathF.Max(
                (MathF.Min(1, 0.1f + t * 7) * @lock.Lift + @lock.Volume * MathF.Sin(MathF.Min(1, part * 1.05f) * MathF.PI)) * (1 - @lock.Settle * t * t * t)
                    + @lock.Flick * t * t * t,
                Below * scalp.Grown(n) + 0.0008f + @lock.Lift * 0.2f
            );
            var at = scalp.On(n, MathF.Min(lift, Room(n)));
            (line[i], away[i]) = (@lock.Fall > 0.08f ? scalp.ClearOfFace(at) : at, n);
            // Its ends and single strands throw none.
            if ((t < 0.94f || fall > 0) && @lock.Thin < 0.4f)
                Shade?.Cover(at);
        }
        if (lying == Samples)
            return false;

        var step = fall / (Samples - lying);
        var direction = Vector3.Normalize(line[lying - 1] - line[lying - 2]);
        var outward = Vector3.Normalize(away[lying - 1] with { Y = 0 });
        // Layers come closer to each other as they fall.
        var above = Vector3.Distance(line[lying - 1], scalp.On(away[lying - 1])) - (@lock.IsOver ? 0.004f : 0);
        var closer = outward * (above * (0.7f - 0.4f * @lock.Curl) / (Samples - lying));
        var apart = line[lying - 1];
        for (var i = lying; i < Samples; i++)
        {
            var t = (i - lying + 1f) / (Samples - lying);
            var down = new Vector3(0, -1, 0) - outward * (@lock.Curl * 1.6f * t * t * t);
            direction = Vector3.Normalize(Vector3.Lerp(direction, Vector3.Normalize(down), MathF.Min(1, step / (0.03f * scalp.Size))));
            var at = apart + direction * step;
            // Neighbours wave together.
            at +=
                (outward + Vector3.Cross(outward, Vector3.UnitY) * Math.Clamp(outward.X * -2, -0.6f, 0.6f))
                * (@lock.Wave * MathF.Min(1, t * 2) * MathF.Cos(t * @lock.Waves + outward.Z - MathF.Abs(outward.X) * 2) * step / 0.03f);
            direction = Vector3.Normalize(at - apart);
            apart = at;
            var drawn = closer * (i - lying + 1);
            at -= drawn;
            var up = new Vector3(0, 0.12f, 0);
            // It lies on the shoulders, as flat as they are.
            if (at.Y < scalp.At(0, 0, 0).Y)
            {
                // It stays outside an open collar.
                var (free, neck) = (at, scalp.At(0, 0, 0) with { Y = at.Y });
                at = neck + (at - neck) * MathF.Max(1, 0.074f * scalp.Size / Vector3.Distance(at, neck));
                at = sculpture.PushOut(at, 0.013f, shoulders ??= sculpture.StrokesNear(scalp.At(0, -0.12f, 0), 0.26f));
                up += (at - free) / 0.008f;
                direction = Vector3.Normalize(at - line[i - 1]);
                apart = at + drawn;
            }
            else if (@lock.Fall > 0.08f)
                at = scalp.ClearOfFace(at);
            (line[i], away[i]) = (at, Vector3.Normalize(outward + up));
        }
        // It swings over the ears in a wide bow.
        for (var round = 0; round < 10; round++)
        for (var i = lying / 2; i < Samples - 1; i++)
            line[i] = Vector3.Lerp(line[i], (line[i - 1] + line[i + 1]) / 2, 0.6f * MathF.Min(1, (i * 2f / lying - 1) * 0.8f));
        ClearCollar(outward);
        return true;

        Vector3 Way(float t) => Vector3.Normalize(@lock.From * ((1 - t) * (1 - t)) + @lock.Over * (2 * t * (1 - t)) + @lock.To * (t * t));
    }

    // Hair falls over a collar, not through it.
    private void ClearCollar(Vector3 outward)
    {
        var (collar, radius) = sculpture.Collar;
        if (collar.Length == 0)
            return;
        radius += 0.013f;
        for (var i = 0; i < Samples; i++)
        {
            var near = collar.MinBy(point => Vector3.DistanceSquared(point, line[i]));
            var apart = line[i] - near;
            var (aside, high) = (Vector3.Dot(apart, outward), apart.Y);
            if (MathF.Abs(high) < radius)
                line[i] += outward * MathF.Max(0, MathF.Sqrt(radius * radius - high * high) - aside);
        }
    }

    // How far hair may stand off the head in a direction. Beside a hat's rim it comes out again.
    private float Room(Vector3 direction)
    {
        if (cover is HairCover.None or HairCover.Strap)
            return pressed;
        var above = Scalp.AboveHatLine(direction);
        var beside = MathF.Max(0, cover == HairCover.Band ? MathF.Abs(above - 20) - 8 : -1 - above) / 25;
        return beside < 1 ? pressed + 0.025f * beside / (1 - beside) : 1;
    }

    // Keeps hair below a hat, also where it hangs over the ears.
    private Vector3 Press(Vector3 point)
    {
        if (cover is HairCover.None or HairCover.Strap)
            return point;
        var away = point - scalp.Middle;
        var direction = Vector3.Normalize(away);
        var highest = scalp.On(direction, Room(direction));
        return away.LengthSquared() > Vector3.DistanceSquared(highest, scalp.Middle) ? highest : point;
    }

    private void Sheet(int level, Lock @lock, int rows, int columns, bool isFree)
    {
        var seed = new Vector2((float)random.NextDouble() * 0.9f, (float)random.NextDouble() * 0.5f);
        Span<StrandPoint> points = stackalloc StrandPoint[rows * columns];
        Span<float> streaks = stackalloc float[columns],
            reach = stackalloc float[columns];
        for (var column = 0; column < columns; column++)
        {
            var isEdge = column % (columns - 1) == 0;
            streaks[column] = @lock.Tone * (isEdge ? 0.94f : 1 + Jitter(columns > 3 ? 0.09f : 0.04f));
            reach[column] = 1 - (isEdge ? 0.1f : 0) - (float)random.NextDouble() * 0.1f;
        }
        var hangs = rows;
        for (var row = 0; row < rows; row++)
        {
            // Close together on the head, where it bends.
            var t = MathF.Pow(row / (rows - 1f), @lock.Fall > 0.1f ? 1.4f : 1);
            for (var column = 0; column < columns; column++)
            {
                var c = column * 2f / (columns - 1) - 1;
                var (at, up, side) = Frame(t * float.Lerp(1, reach[column], t * t));
                var w = @lock.Wide * scalp.Size * Width(t, @lock);
                var arch = ((1 - c * c) * 0.4f - 0.22f) * @lock.Arch;
                // A beard is lit as one, or single tufts would flash.
                var normal = Vector3.Normalize((Joint == Humanoid.Jaw ? away[(int)(t * (Samples - 1))] : up) + side * (c * 0.55f * @lock.Arch));
                // What faces down would be black.
                if (normal.Y < 0)
                    normal = Vector3.Normalize(normal with { Y = normal.Y * 0.35f });
                var root = Math.Clamp(t / 0.22f, 0, 1);
                var tone = streaks[column] * float.Lerp(@lock.Root, 1, root) * (1 + 0.2f * t * t * (1 - @lock.Settle));
                points[row * columns + column] = new(
                    Press(at + side * (c * w) + up * (arch * w + c * 0.0012f * scalp.Size)),
                    normal,
                    Mirroring(@lock.Fall > 0.1f ? Dimmed(Vector3.Cross(side, up)) : hair, @lock, up, t).Tone(tone),
                    float.Lerp(@lock.Root, 1, root) * (1 - 0.12f * c * c) * (@lock.Fall > 0.1f ? 1 - 0.3f * t : 1),
                    // Strands come together at its end.
                    seed + new Vector2((c + 1) * float.Lerp(w, @lock.Wide, 0.5f) * 1.6f, t * 0.3f),
                    level == 0 ? Cover(t, c, @lock) : 1
                );
            }
            if (hangs == rows && !@lock.IsOver && line[(int)(t * (Samples - 1))].Y < scalp.At(0, 0.14f, 0).Y)
                hangs = Math.Max(0, row - 1);
        }
        sculpture.Strands.Add(level, points, columns, Skinning(@lock.Fall > 0.05f), isFree ? 0 : hangs, Joint);
    }

    // Where locks lie level, light would run along their whole length and end at a corner.
    private Surface Dimmed(Vector3 direction) => hair with { Roughness = MathF.Min(1, hair.Roughness + 0.2f * (1 - MathF.Abs(direction.Y))) };

    // Even black hair shines where it turns down at the sides of the crown.
    private static Surface Mirroring(Surface surface, Lock @lock, Vector3 up, float t)
    {
        var band = @lock.Sheen * MathF.Min(1, t * 6) * MathF.Exp(-MathF.Pow((Scalp.Up(up) - 46 - @lock.Tone * 8) / 12, 2));
        return band < 0.01f ? surface : surface with { Albedo = surface.Albedo.Mix(surface.Albedo.Mix(Colour.White, 0.4f), band) };
    }

    private SkinningMode Skinning(bool isLong) =>
        Joint != Humanoid.Head ? SkinningMode.Bending
        : isLong ? SkinningMode.Hair
        : SkinningMode.Rigid;

    // It thins out towards its root, its sides and its end. Roots of long locks meet on the crown, where nothing else is behind them.
    private static float Cover(float t, float c, Lock @lock) =>
        MathF.Min(
            MathF.Min(
                @lock.IsOver ? t * 3.5f
                    : @lock.Fall > 0.1f && !@lock.IsSoft ? 0.5f + t * 20
                    : 0.1f + t * 8,
                (@lock.IsCut ? 0.6f : 0) + (1 - t) * (@lock.IsOver ? 3 : 9 - 7 * @lock.Settle)
            ),
            1
        )
        * (1 - 0.55f * MathF.Pow(MathF.Abs(c), 3))
        * (1 - @lock.Thin);

    private static float Width(float t, Lock @lock)
    {
        var end = MathF.Max(0, t - 0.45f) / 0.55f;
        // What lies over other hair comes out of it in a point.
        var root = @lock.IsOver ? 0.15f + 0.85f * MathF.Sqrt(MathF.Min(1, t * 2.6f)) : 0.6f + 0.4f * MathF.Min(1, t * 5);
        return root * (1 - @lock.Taper * end * end);
    }

    private (Vector3 At, Vector3 Up, Vector3 Side) Frame(float t)
    {
        var place = Math.Clamp(t, 0, 1) * (Samples - 1);
        var i = Math.Min((int)place, Samples - 2);
        var direction = Vector3.Normalize(line[Math.Min(i + 2, Samples - 1)] - line[Math.Max(i - 1, 0)]);
        var outward = Vector3.Lerp(away[i], away[i + 1], place - i);
        var side = Vector3.Normalize(Vector3.Cross(outward, direction));
        return (Bend(line[Math.Max(0, i - 1)], line[i], line[i + 1], line[Math.Min(i + 2, Samples - 1)], place - i), Vector3.Cross(direction, side), side);
    }

    // A point between b and c, on a curve that also bends towards their neighbours: the outline of a head has no corners.
    private static Vector3 Bend(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) => Vector3.Lerp(b, c, t) - (a - b - c + d) * (t * (1 - t) * 0.25f);
}

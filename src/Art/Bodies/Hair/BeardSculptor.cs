namespace GreyBastion.Art;

/// <summary>Sculpts beards: a close coat that fades into the cheeks, a moustache, and on full beards locks that follow the jaw.</summary>
internal sealed class BeardSculptor
{
    private const int Widest = 107;

    // Where it begins below the lip, the cheek and the ear, and where it ends below the jaw: degrees up by degrees from the chin.
    private static readonly (float Around, float Top, float End)[] outline =
    [
        (0, -18, -70),
        (13, -19.5f, -70),
        (22, -14, -69),
        (34, -7, -66),
        (50, 0, -62),
        (66, 10, -56),
        (78, 22, -48),
        (85, 40, -42),
        (91, 56, -37),
        (97, 56, -32),
        (101, 16, -27),
        (Widest, 0, -20),
    ];

    private readonly Sculpture sculpture;
    private readonly HeadFrame head;
    private readonly LockBuilder locks;
    private readonly Surface hair;
    private readonly int across,
        down;
    private readonly Vector3[] skin;
    private readonly Random random = new(3);

    public BeardSculptor(Sculpture sculpture, HeadFrame head, LockBuilder locks, Surface hair)
    {
        (this.sculpture, this.head, this.locks, this.hair) = (sculpture, head, locks, hair);
        (across, down) = sculpture.MinStrokeSize > 0 ? (15, 5) : (43, 17);
        skin = new Vector3[across * down];
        var (from, directions, found) = (new Vector3[skin.Length], new Vector3[skin.Length], new float[skin.Length]);
        for (var i = 0; i < skin.Length; i++)
        {
            var around = (i / down * 2f / (across - 1) - 1) * Widest;
            var (top, end) = Edges(around);
            (from[i], directions[i]) = (Middle, Scalp.Direction(around, float.Lerp(top, end, i % down / (down - 1f))));
        }
        sculpture.MeasureOutward(from, directions, 0.11f * head.Size, found);
        for (var i = 0; i < skin.Length; i++)
        {
            // The ears are no cheeks.
            var aside = MathF.Abs(directions[i].X) * found[i] / (0.075f * head.Size * head.Width);
            skin[i] = Middle + directions[i] * (found[i] / MathF.Max(1, aside));
        }
    }

    // How dark a shaved chin is: fair hair hardly shows.
    private float Shadow => (head.Face.Beard == Beard.Stubble ? 0.8f : 0.62f) * MathF.Max(0.2f, 1 - 2 * hair.Albedo.G);

    private Vector3 Middle => head.At(0, head.Mouth + 0.011f, 0.018f);

    /// <summary>Adds it to every level of detail.</summary>
    /// <param name="style">Its cut.</param>
    /// <param name="hasSideburns">Whether it goes on into the hair; else it thins out before the ears.</param>
    public void Sculpt(Beard style, bool hasSideburns)
    {
        var cut = style switch
        {
            Beard.Full => new Cut(Widest, 0.0035f, 0.96f, 0.85f),
            Beard.Goatee => new Cut(36, 0.0022f, 0.88f, 0.6f),
            Beard.Short => new Cut(Widest, 0.002f, 0.72f, 0.55f),
            // Shaved in the morning.
            _ => new Cut(Widest, 0.001f, 0.6f, 0),
        };
        for (var level = sculpture.MinStrokeSize > 0 ? 1 : 0; level < (cut.IsShaved ? 1 : 3); level++)
        {
            Coat(level, cut, hasSideburns && !cut.IsShaved ? 0.14f : 0.098f);
            if (!cut.IsShaved)
                Moustache(level, cut);
        }
        if (style is Beard.Full or Beard.Goatee)
            Locks(cut.Width / Widest);
    }

    private static (float Top, float End) Edges(float around)
    {
        var i = 1;
        while (outline[i].Around < MathF.Abs(around) && i < outline.Length - 1)
            i++;
        var (a, b) = (outline[i - 1], outline[i]);
        var t = (MathF.Abs(around) - a.Around) / (b.Around - a.Around);
        return (float.Lerp(a.Top, b.Top, t), float.Lerp(a.End, b.End, t));
    }

    // Dark hair on fair skin looks dense long before it is.
    private static float Soft(float cover) => MathF.Pow(Math.Clamp(cover, 0, 1), 1.7f);

    // From afar, thin hair is a colour between skin and hair.
    private Surface Grown(int level, float cover, Cut cut) =>
        cut.IsShaved ? hair with { Grain = Grain.Skin, Albedo = head.Recipe.Skin.Mix((hair.Albedo * 0.4f).Mix(Colour.Hex(0x2B2E34), 0.25f), Shadow) }
        : level == 0 ? hair with { Albedo = hair.Albedo.Mix(head.Recipe.Skin, 0.09f) } // Skin shines through everywhere.
        : hair with { Albedo = head.Recipe.Skin.Mix(hair.Albedo, cover) };

    // The skin below the beard, by degrees from the chin and from 0 at its upper edge to 1 below the jaw.
    private Vector3 Skin(float around, float part)
    {
        var column = Math.Clamp((around / Widest + 1) / 2, 0, 0.9999f) * (across - 1);
        var row = Math.Clamp(part, 0, 0.9999f) * (down - 1);
        var (c, r) = ((int)column, (int)row);
        return Vector3.Lerp(
            Vector3.Lerp(skin[c * down + r], skin[c * down + r + 1], row - r),
            Vector3.Lerp(skin[(c + 1) * down + r], skin[(c + 1) * down + r + 1], row - r),
            column - c
        );
    }

    private Vector3 Facing(float around, float part) =>
        Vector3.Normalize(Vector3.Cross(Skin(around, part + 0.06f) - Skin(around, part - 0.06f), Skin(around + 4, part) - Skin(around - 4, part)));

    private void Coat(int level, Cut cut, float highest)
    {
        var (width, thick, dense, _) = cut;
        var (columns, rows) = level switch
        {
            0 => (width < Widest ? 17 : 43, 13),
            1 => (width < Widest ? 7 : 15, 5),
            _ => (width < Widest ? 5 : 9, 4),
        };
        // Under the chin, but not down the neck.
        var lowest = -0.004f - head.By(BodyShape.MandibleSize, 0.007f);
        var points = new StrandPoint[columns * rows];
        for (var i = 0; i < points.Length; i++)
        {
            var (u, down) = (i / rows * 2f / (columns - 1) - 1, i % rows / (rows - 1f));
            // The edges are close to the first and last points.
            down = level == 0 ? 0.5f - 0.5f * MathF.Sin((0.5f - down) * MathF.PI) : down;
            var at = Skin(u * width, down);
            // It closes with the moustache beside the mouth, and goes on into the sideburns.
            var upper =
                down * (2.4f + 3 * MathF.Exp(-MathF.Pow(u * width / 9, 2)) + 3 * MathF.Exp(-MathF.Pow((MathF.Abs(u) * width - 32) / 8, 2)))
                + (cut.IsShaved ? 0 : Math.Clamp((MathF.Abs(u) * width - 84) / 6, 0, 1) - 0.25f * MathF.Abs(MathF.Sin(u * 37) * MathF.Sin(u * 23 + 1)));
            var edge = MathF.Min(MathF.Min(upper, (width < Widest ? 1 - 0.65f * u * u - down : 1 - down) * 2.3f), (1 - MathF.Abs(u)) * width / 16);
            // It ends before the ear, and below it at the corner of the jaw.
            var place = (at - head.Origin) / head.Size;
            edge = MathF.Min(edge, (place.Z - float.Lerp(-0.022f, 0, Math.Clamp((place.Y - 0.055f) / 0.025f, 0, 1))) / 0.012f);
            edge = MathF.Min(edge, MathF.Min((highest - place.Y) / 0.06f, (place.Y - lowest) / 0.012f));
            edge *= cut.IsShaved ? 0.5f : 1;
            var cover = level == 0 ? Soft(edge) : Math.Clamp(edge, 0.45f, 1);
            var away = Vector3.Normalize(at - Middle);
            points[i] = new(
                at + away * (thick * (cut.IsShaved ? 1 : Math.Clamp(edge, 0, 1)) * head.Size),
                // What faces down would be black; on shaved skin it should.
                cut.IsShaved
                    ? Facing(u * width, down)
                    : Vector3.Normalize((at - head.At(0, 0.06f, 0)) * new Vector3(1, 0.35f, 1)),
                Grown(level, cover, cut),
                1 - 0.3f * down,
                new(0.5f + u * width * 0.0045f, 0.1f + down * 0.6f),
                level == 0 ? cover * dense : 1
            );
        }
        sculpture.Strands.Add(level, points, rows, cut.IsShaved ? SkinningMode.Painted : SkinningMode.Bending, joint: Humanoid.Jaw);
    }

    // From below the nose to the sides, around the corners of the mouth.
    private void Moustache(int level, Cut cut)
    {
        var (columns, rows) = level switch
        {
            0 => (21, 7),
            1 => (9, 3),
            _ => (5, 3),
        };
        var (from, directions, found) = (new Vector3[columns * rows], new Vector3[columns * rows], new float[columns * rows]);
        for (var i = 0; i < from.Length; i++)
        {
            var (u, v) = (i / rows * 2f / (columns - 1) - 1, i % rows / (rows - 1f));
            var bow = MathF.Pow(MathF.Abs(u), 2.4f);
            var (top, end) = (head.Mouth + 0.0195f - 0.0165f * bow, head.Mouth + 0.0066f - 0.0026f * cut.Lip - 0.0185f * bow * bow * bow);
            from[i] = head.At(u * 0.0315f, float.Lerp(top, end, v), 0.045f);
            directions[i] = Vector3.Normalize(new(u * 0.25f, 0, 1));
        }
        sculpture.MeasureOutward(from, directions, 0.07f * head.Size, found);
        // The nose is no lip.
        for (var i = from.Length - 2; i >= 0; i--)
            if (i % rows < rows - 1)
                found[i] = MathF.Min(found[i], found[i + 1] + 0.0006f * head.Size);
        var points = new StrandPoint[from.Length];
        for (var i = 0; i < from.Length; i++)
        {
            var (u, v) = (i / rows * 2f / (columns - 1) - 1, i % rows / (rows - 1f));
            var full = MathF.Min(
                1,
                MathF.Min(MathF.Min(v * 1.5f, (1 - v) * 2 + 0.2f - 0.4f * MathF.Abs(MathF.Sin(u * 37) * MathF.Sin(u * 23 + 1))), (1 - MathF.Abs(u)) * 2)
            );
            // It is thinner in the middle, but skin doesn't show there.
            var edge = full * (1 - 0.35f * MathF.Exp(-u * u * 90));
            var cover = level == 0 ? Soft(full * 1.1f) : Math.Clamp(edge * 1.2f, 0.5f, 1);
            points[i] = new(
                from[i] + directions[i] * (found[i] + (0.003f * edge + 0.0014f * MathF.Min(1, edge * 4)) * (0.25f + 0.75f * cut.Lip) * head.Size),
                // It lies in the shade of the nose, or the light from above would turn it grey.
                Vector3.Normalize(new(u * 0.5f, -0.15f, 1)),
                Grown(level, cover, cut),
                0.6f - 0.15f * v,
                new(0.6f + MathF.Abs(u) * 0.03f - v * 0.006f, 0.1f + v * 0.012f),
                level == 0 ? cover * cut.Dense : 1
            );
        }
        sculpture.Strands.Add(level, points, rows, SkinningMode.Rigid);
        if (level > 0 || cut.Lip < 0.8f)
            return;
        // Locks from below the nose to the corners of the mouth.
        foreach (var side in HeadFrame.Sides)
            for (var i = 0; i < 7; i++)
            {
                var (start, high) = (0.03f + 0.115f * i + Jitter(0.04f), 0.3f + 0.03f * i + Jitter(0.07f));
                locks.Add(
                    s =>
                    {
                        var u = side * MathF.Min(0.97f, start + s * 0.5f);
                        var place = (u + 1) / 2 * (columns - 1);
                        var column = Math.Min((int)place, columns - 2);
                        var row = Math.Min((int)((high + s * 0.5f) * (rows - 1)), rows - 2);
                        var down = (high + s * 0.5f) * (rows - 1) - row;
                        Vector3 On(int c) => Vector3.Lerp(points[c * rows + row].Position, points[c * rows + row + 1].Position, down);
                        return (
                            Vector3.Lerp(On(column), On(column + 1), place - column)
                                + new Vector3(0, 0, (0.0004f + 0.0016f * MathF.Sin(s * MathF.PI)) * head.Size),
                            Vector3.Normalize(new(u * 0.5f, -0.15f, 1))
                        );
                    },
                    new Lock
                    {
                        Wide = 0.0022f + Jitter(0.0005f),
                        Taper = 1,
                        Settle = 1,
                        Root = 0.95f,
                        Tone = 0.97f + Jitter(0.05f),
                        IsOver = true,
                    },
                    isFar: false
                );
            }
    }

    // Two rows that run down along the jaw and come together below the chin.
    private void Locks(float wide)
    {
        // A goatee is narrower at its tip.
        var taper = 0.34f - 0.22f * wide;
        foreach (var (row, most) in (ReadOnlySpan<(int, int)>)[(1, 15), (0, 19)])
        {
            var count = (int)(most * MathF.Sqrt(wide));
            var grown = new (float Around, float Hang, float Start)[count];
            for (var i = 0; i < count; i++)
            {
                var around = (i * 2f / (count - 1) - 1) * (row == 0 ? 90 : 68) * wide + Jitter(2.5f);
                var front = MathF.Cos(around * MathF.PI / 180);
                var hang = (row == 0 ? 0.001f : 0.002f + 0.008f * front * front) * (1 + Jitter(0.2f)) * head.Size;
                grown[i] = (around, hang, row == 0 ? 0.16f + Jitter(0.03f) : 0.35f);
            }
            var (end, thick) = row == 0 ? (0.75f, 0.005f * head.Size) : (0.78f, 0.005f * head.Size);
            locks.AddCombed(
                (i, s) =>
                {
                    var (around, hang, start) = grown[i];
                    var at = Skin(around * (1 - taper * s), float.Lerp(start, end, MathF.Min(1, s * 1.25f)));
                    var away = Vector3.Normalize(at - Middle + new Vector3(0, 0.02f, 0.01f));
                    var free = MathF.Max(0, s - 0.45f) / 0.55f;
                    return (
                        at + away * (thick * MathF.Min(1, 0.15f + 2 * s)) + new Vector3((Middle.X - at.X) * 0.4f, -hang, 0.004f * head.Size) * (free * free),
                        away
                    );
                },
                count,
                _ => new Lock
                {
                    Taper = 0.8f,
                    Root = 0.95f,
                    Thin = 0.25f,
                    Tone = 1 + Jitter(0.04f),
                }
            );
        }
    }

    // How far around the face it grows, how far it stands off the skin, how well it covers that, and how full the moustache is.
    private readonly record struct Cut(float Width, float Thick, float Dense, float Lip)
    {
        public bool IsShaved => Lip == 0;
    }

    private float Jitter(float by) => ((float)random.NextDouble() * 2 - 1) * by;
}

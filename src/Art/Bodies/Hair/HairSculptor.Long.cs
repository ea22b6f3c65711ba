namespace GreyBastion.Art;

/// <content>Hair that is tied up or hangs, and curls.</content>
internal sealed partial class HairSculptor
{
    // Pulled from the whole hairline, or one side of it, to a knot.
    private void TiedUp(Vector3 knot, float tight, int side = 0)
    {
        if (side >= 0)
        {
            Close(0.003f);
            ShortHairs();
        }
        // On its way to a low knot it doesn't cross the face.
        var over = new Vector3(0, cover == HairCover.Crown ? 0.8f : 0, 0);
        // A woman's falls to both sides of a parting on its way back.
        var parted = side == 0 && recipe.Female && isFree ? 0.75f : 0;
        var count = side == 0 ? 34 : 19;
        Comb(
            count,
            side == 0 ? 10 : 6,
            t =>
            {
                var around = (side == 0 ? 180 + t * 360 : side * (t * 194 - 7)) + Jitter(3);
                var from = D(around, scalp.Hairline(around) + 1 + Jitter(3));
                var front = MathF.IEEERemainder(around, 360);
                var aside = parted * Math.Clamp((front + 13) / 12, -1, 1) * MathF.Exp(-MathF.Pow(front / 55, 2));
                return new(from, Vector3.Normalize(from + knot + over + new Vector3(aside, 0, MathF.Abs(aside) * 0.3f)), knot)
                {
                    Lift = 0.003f - 0.0015f * Aside(around),
                    Volume = (0.006f + Jitter(0.0006f)) * tight * (1 - 0.7f * Aside(around)),
                    Peak = 0.6f,
                    Root = 0.85f,
                    Tone = Tone(0.05f),
                    Taper = 0,
                    Settle = 0.6f,
                };
            },
            isRing: side == 0,
            // Behind the ears they would stand off.
            from: side == 0 ? 0.23f : 0,
            to: side == 0 ? 0.77f : 0.5f,
            arch: 0.12f,
            wide: 0.006f
        );
    }

    // Single short hairs that cross the hairline, around the face or at the nape. They are combed back like the rest, or hang down.
    private void ShortHairs(bool isNape = false, bool hangs = false)
    {
        if (!isFree || !sculpture.IsCloseUp)
            return;
        const int Rows = 4;
        var (count, wide, grown) = isNape ? (170, 62, 9) : (280, 76, hangs ? 8 : 5);
        Span<StrandPoint> points = stackalloc StrandPoint[Rows * 2];
        for (var i = 0; i < count; i++)
        {
            var aside = (i + 0.5f) * 2 / count - 1;
            var around = aside * wide + Jitter(2) + (isNape ? 180 : 0);
            var outside = (float)random.NextDouble();
            var root = D(around, scalp.Hairline(around) + grown - 9 * outside * outside);
            // Towards the temples they lie back.
            var way = hangs
                ? new Vector3(Jitter(0.3f), -1, 0)
                : new Vector3(aside * 0.5f + Jitter(0.35f), 1.1f - aside * aside * 0.8f, -0.15f - MathF.Abs(aside));
            way = Vector3.Normalize(way - root * Vector3.Dot(way, root));
            var (length, side) = ((isNape ? 0.4f : 1) * (0.085f + Jitter(0.045f)), Vector3.Cross(root, way) * (0.00036f * scalp.Size));
            var dense = 0.9f + Jitter(0.1f);
            for (var row = 0; row < Rows; row++)
            {
                var t = row / (Rows - 1f);
                var n = Vector3.Normalize(root + way * (length * t));
                // It comes out of the close hair; beyond that, skin shines through it.
                var inside = scalp.Grown(n);
                var at = scalp.On(n, locks.Below * inside + 0.0008f + 0.0022f * t * t * (1 - inside));
                var own = hair with { Albedo = recipe.Skin.Mix(hair.Albedo * 0.85f, float.Lerp(dense, 1, MathF.Min(1, inside * 3))) };
                var cover = (0.12f + 0.33f * MathF.Sin(t * MathF.PI)) * (1 - 0.7f * outside) * (1 - inside);
                // What faces down would be black.
                var facing = n.Y < 0 ? Vector3.Normalize(n with { Y = n.Y * 0.35f }) : n;
                for (var column = 0; column < 2; column++)
                    points[row * 2 + column] = new(at + side * ((column * 2 - 1) * (1 - 0.6f * t)), facing, own, 0.8f, new(0.1f + i * 0.002f, 0.1f), cover);
            }
            sculpture.Strands.Add(0, points, 2, SkinningMode.Rigid);
        }
    }

    // Wisps that have come loose at the temples, and curl beside the cheeks.
    private void FrameFace()
    {
        if (cover == HairCover.Crown)
            return;
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
            for (var i = 0; i < 5; i++)
            {
                var around = 36 + 5 * i + Jitter(2);
                // They fall together before the ears.
                locks.Add(
                    new(D(side * around, scalp.Hairline(around) + 9), D(side * (around * 0.5f + 34), 11), D(side * (57 + 2 * i), -10))
                    {
                        Fall = 0.03f + 0.05f * ((i * 0.618f + 0.3f + side * 0.1f) % 1),
                        Wide = 0.0032f,
                        Lift = 0.004f,
                        Volume = 0.004f + Jitter(0.002f),
                        Wave = 0.004f,
                        Curl = 0.4f + Jitter(0.3f),
                        Taper = 1,
                        Thin = 0.25f,
                        Root = 0.9f,
                        Tone = Tone(0.08f),
                        IsOver = true,
                    }
                );
            }
    }

    // Locks that are wound around each other.
    private void Knot(Vector3 direction, float radius)
    {
        const int Count = 9;
        var middle = scalp.On(direction, radius * 0.5f);
        var aside = Vector3.Normalize(Vector3.Cross(direction, Vector3.UnitX + Vector3.UnitZ * 0.2f));
        var other = Vector3.Cross(direction, aside);
        (Vector3 At, Vector3 Away) Wound(float start, float s, float wide)
        {
            var (sin, cos) = MathF.SinCos(start + s * 2.9f);
            var (high, flat) = MathF.SinCos(float.Lerp(-1.15f, 1.5f, s));
            var n = (aside * cos + other * sin) * flat + direction * high * 0.85f;
            return (middle + n * (radius * wide * scalp.Size), n);
        }
        locks.AddCombed(
            (i, s) => Wound(i * MathF.Tau / Count, s, 1 + 0.05f * (i % 3)),
            Count,
            _ => new Lock
            {
                Taper = 0,
                Settle = 1,
                // Its ends meet in the middle, with nothing behind them.
                IsCut = true,
                Root = 0.9f,
                Tone = Tone(0.09f),
            },
            isRing: true
        );
    }

    // A tail that rises from its tie, falls in an arc and lies before a shoulder; it is thickest in the middle.
    private void Tail(Vector3 tie)
    {
        const int Count = 9;
        var root = scalp.On(tie, 0.004f);
        // From below a hat it falls at once.
        var falls = cover == HairCover.Crown;
        Vector3[] way =
        [
            root,
            root + (falls ? new Vector3(0.006f, -0.006f, -0.022f) : new(0, 0.03f, -0.024f)) * scalp.Size,
            root + (falls ? new Vector3(0.02f, -0.03f, -0.032f) : new(0.02f, -0.01f, -0.055f)) * scalp.Size,
            falls ? scalp.At(0.046f, 0.012f, -0.1f) : scalp.At(0.056f, 0.06f, -0.11f),
            scalp.At(0.076f, -0.02f, -0.04f),
            scalp.At(0.076f, -0.1f, 0.05f),
            scalp.At(0.07f, -0.18f, 0.1f),
        ];
        var shoulders = sculpture.StrokesNear(scalp.At(0, -0.12f, 0), 0.26f);
        foreach (ref var point in way.AsSpan(4))
            point = sculpture.PushOut(point, 0.02f, shoulders);
        (Vector3 At, Vector3 Away) Around(float turn, float s, float wide)
        {
            var along = Vector3.Normalize(Along(way, s + 0.02f) - Along(way, s - 0.02f));
            var aside = Vector3.Normalize(Vector3.Cross(along, new Vector3(-0.5f, 0, 1)));
            var (sin, cos) = MathF.SinCos(turn);
            var away = aside * cos + Vector3.Cross(along, aside) * sin;
            var thick = 0.009f * MathF.Min(1, s * 20) * (1 - 0.6f * s * s) + 0.015f * MathF.Sin(MathF.PI * MathF.Min(1, s * 0.95f));
            return (Along(way, s) + away * (thick * wide * scalp.Size), away);
        }
        var hanging = new Lock
        {
            Fall = 0.3f,
            Taper = 0.7f,
            Arch = 1,
            Root = 0.95f,
        };
        locks.AddCombed((i, s) => Around(i * MathF.Tau / Count, s, 1), Count, _ => hanging with { Tone = Tone(0.12f) }, isRing: true);
        // Some locks wind around the others.
        for (var i = 0; i < 8 && isFree; i++)
        {
            var (start, turn, wound) = (0.06f + 0.05f * i, i * 2.4f, 0.7f + Jitter(0.5f));
            locks.Add(
                s => Around(turn + wound * s, float.Lerp(start, 1, s), 1.02f + 0.12f * s),
                hanging with
                {
                    Wide = 0.0065f + Jitter(0.002f),
                    Taper = 0.95f,
                    Arch = 1.4f,
                    Tone = Tone(0.1f),
                    IsOver = true,
                },
                isFar: false
            );
        }
    }

    // A point on a smooth curve through others, from 0 at the first to 1 at the last.
    private static Vector3 Along(Vector3[] points, float part)
    {
        var place = Math.Clamp(part, 0, 0.9999f) * (points.Length - 1);
        var (i, t) = ((int)place, place % 1);
        var (a, b, c, d) = (points[Math.Max(0, i - 1)], points[i], points[i + 1], points[Math.Min(i + 2, points.Length - 1)]);
        return b + (c - a + (a * 2 - b * 5 + c * 4 - d + ((b - c) * 3 + d - a) * t) * t) * (0.5f * t);
    }

    // How far around hair falls from a side parting. Under a hat nothing lies over the gap between both sides, so they overlap.
    private float Behind => cover == HairCover.Crown ? 187 : 181;

    // How far roots are from a parting: the skin shows above the brow; on the crown both sides overlap, or one could look through between them.
    private static float Parting(float t) => float.Lerp(0.012f, -0.05f, Math.Clamp(t * 3, 0, 1));

    // Down to the chin from a side parting, with ends that turn in.
    private void Bob()
    {
        // Only its ends show below a hat: they are uneven, and curve towards the jaw.
        var isBelowHat = cover == HairCover.Crown && recipe.Decay == null;
        var (front, back) = (D(-26, 15), D(-168, 62));
        Close(0.004f, parting: (front, back));
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            Lock Hanging(float t)
            {
                var part = Vector3.Normalize(Vector3.Lerp(front, back, t) + new Vector3(Parting(t) * side, t * (1 - t) * 2.2f, 0));
                var around = side * float.Lerp(34, Behind, MathF.Pow(t, 1.15f)) + Jitter(2 * t);
                var behind = MathF.Min(1, t * 3.5f);
                var to = D(around, float.Lerp(-12, 2, behind));
                return new Lock(part, D(around * float.Lerp(0.4f, 1, behind), float.Lerp(side > 0 ? 9 : 12, 46, behind)), to)
                {
                    Fall = DownTo(to, float.Lerp(0.012f, 0.026f, t)) + (isBelowHat ? 0.013f + Jitter(0.006f) : Jitter(0.001f)),
                    Curl = isBelowHat ? 1.4f : 0.7f,
                    Wave = -0.002f,
                    Lift = 0.006f,
                    Volume = (isBelowHat ? 0.003f : 0.011f) * MathF.Min(1, 0.5f + t * 4),
                    Peak = 0.5f,
                    Taper = isBelowHat ? 0.65f - 0.25f * t : 0,
                    IsCut = !isBelowHat,
                    Root = 0.8f,
                    Tone = Tone(0.06f),
                };
            }
            Curtain(12, 9, Hanging, hangsFromHat: isBelowHat);
        }
    }

    // How far a lock that leaves the head somewhere hangs down to a height above the head's joint.
    private float DownTo(Vector3 from, float height) => (scalp.On(from).Y - scalp.At(0, height, 0).Y) / scalp.Size;

    // Long hair: locks of different width side by side, some that lie on them, and single strands.
    private void Curtain(int count, int over, Func<float, Lock> each, float sheen = 0.42f, bool hangsFromHat = false)
    {
        var isLoose = isFree || hangsFromHat;
        locks.AddCombed(
            count,
            i => each(Math.Clamp((i + (i % (count - 1) == 0 ? 0 : Jitter(0.28f))) / (count - 1f), 0, 1)) with { Arch = 0.9f, Sheen = sheen }
        );
        for (var i = 0; i < over && isLoose; i++)
        {
            var @lock = each((i + 0.5f + Jitter(0.3f)) / over);
            locks.Add(
                @lock with
                {
                    Wide = 0.012f * (1 + Jitter(0.35f)),
                    // Its sides lie in the others.
                    Lift = @lock.Lift + 0.003f,
                    Arch = 1.5f,
                    Fall = @lock.Fall * (0.97f + Jitter(0.04f)),
                    Taper = 0.6f,
                    Tone = Tone(0.06f),
                    Sheen = sheen,
                    IsOver = true,
                }
            );
        }
        for (var i = 0; i < over && isLoose && sculpture.IsCloseUp; i++)
        {
            var @lock = each((i + 0.5f + Jitter(0.5f)) / over);
            locks.Add(
                @lock with
                {
                    Wide = 0.004f * (1 + Jitter(0.4f)),
                    Lift = @lock.Lift + 0.001f,
                    Arch = 0.4f,
                    Fall = @lock.Fall * (0.95f + Jitter(0.05f)),
                    Curl = @lock.Curl + Jitter(0.4f),
                    Taper = 1,
                    Root = 0.95f,
                    Thin = 0.2f,
                    Tone = Tone(0.1f),
                    IsCut = false,
                    IsOver = true,
                }
            );
        }
    }

    // Long and loose, parted at the side. It leaves the temples free, and falls on the chest and behind the shoulders.
    private void Long()
    {
        var (front, back) = (D(13, 18), D(165, 62));
        Close(0.004f, parting: (front, back));
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
            Curtain(
                16,
                12,
                t =>
                {
                    var apart = float.Lerp(0.024f, -0.05f, Math.Clamp(t * 3, 0, 1));
                    var part = Vector3.Normalize(Vector3.Lerp(front, back, t) + new Vector3(apart * side, t * (1 - t) * 2.4f, 0));
                    var around = side * float.Lerp(52, Behind, MathF.Pow(t, 1.4f)) + Jitter(2 * t);
                    var behind = MathF.Min(1, t * 4);
                    // Beside the arms it ends on the shoulders.
                    var shoulder = MathF.Exp(-MathF.Pow((MathF.Abs(around) - 100) / 26, 2));
                    return new(part, D(around * float.Lerp(0.6f, 1, behind), float.Lerp(side > 0 ? 17 : 20, 48, behind)), D(around, float.Lerp(-14, 0, behind)))
                    {
                        Fall = 0.25f - 0.08f * shoulder + Jitter(0.012f),
                        Wave = -0.02f,
                        Waves = 13,
                        Curl = 0.15f,
                        Lift = 0.005f,
                        Volume = 0.006f * MathF.Min(1, 0.5f + t * 4),
                        Peak = 0.35f,
                        Taper = 0.4f,
                        Root = 0.85f,
                        Tone = Tone(0.08f),
                        IsSoft = t < 0.2f,
                    };
                },
                sheen: 0.8f
            );
        // A crown or a strap would hold them.
        if (cover == HairCover.None)
            FrameFace();
    }

    // Long on one side, shaved on the other.
    private void OneSided()
    {
        locks.Below = Pressed(0.0025f);
        CloseHair.Add(sculpture, scalp, hair, recipe.Skin, locks.Below, static n => Math.Clamp(5.2f + n.X * 8, 0.6f, 1), isBelowHat: cover == HairCover.Crown);
        Curtain(
            17,
            11,
            t =>
            {
                var part = Vector3.Normalize(Vector3.Lerp(D(-40, 16), D(-158, 28), t) + new Vector3(-0.05f, t * (1 - t), 0));
                var (around, back) = (float.Lerp(42, 184, MathF.Pow(t, 1.2f)) + Jitter(2), MathF.Min(1, t * 4));
                var to = D(around, float.Lerp(-10, 2, back));
                return new(part, D(around * float.Lerp(0.25f, 0.85f, back), float.Lerp(15, 62, back)), to)
                {
                    Fall = DownTo(to, float.Lerp(-0.06f, 0, t)) + Jitter(0.008f),
                    Lift = 0.006f,
                    Volume = 0.011f * MathF.Min(1, 0.6f + t * 3),
                    Peak = 0.5f,
                    Wave = 0.008f,
                    IsSoft = true,
                    Curl = 0.3f,
                    Taper = 0.4f,
                    Root = 0.8f,
                    Tone = Tone(0.06f),
                };
            }
        );
    }

    // Short curls all over the head, closer at the sides.
    private void Curls()
    {
        // From afar they are one round shape: few of them would look like warts.
        var isFar = sculpture.MinStrokeSize > 0;
        Close(isFar ? 0.013f : 0.007f);
        ShortHairs();
        if (!isFree || isFar)
            return;
        // Evenly over the head, along a spiral from the crown.
        var count = sculpture.IsCloseUp ? 300 : 90;
        for (var i = 0; i < count; i++)
        {
            var (around, up) = (i * 137.508f, 90 - MathF.Acos(1 - 1.5f * (i + 0.5f) / count) * 180 / MathF.PI);
            if (up > scalp.Hairline(around) + 2)
                Curl(D(around + Jitter(4), up + Jitter(3)));
        }
        // They are closer to each other above the forehead.
        for (var i = 0; i < 26 && sculpture.IsCloseUp; i++)
        {
            var around = (i - 12.5f) * 4.4f;
            Curl(D(around, scalp.Hairline(around) + 6 + i % 3 * 5 + Jitter(1.5f)));
        }

        void Curl(Vector3 n)
        {
            var (grown, top) = (scalp.Grown(n), Math.Clamp(n.Y * 1.3f + 0.2f, 0, 1));
            var aside = Vector3.Normalize(Vector3.Cross(n, new Vector3(Jitter(1), Jitter(1), Jitter(1))));
            var other = Vector3.Cross(n, aside);
            var middle = scalp.On(n, 0.005f + grown * (0.002f + 0.008f * top));
            var (radius, high, turns) = (0.0095f + Jitter(0.002f), grown * (0.004f + 0.006f * top) + Jitter(0.002f), 5.6f + Jitter(1));
            locks.Add(
                s =>
                {
                    var (sin, cos) = MathF.SinCos(s * turns);
                    var ring = aside * cos + other * sin;
                    return (middle + (ring * (radius * (1 - 0.5f * s)) + n * (high * s)) * scalp.Size, Vector3.Normalize(n + ring * 0.7f));
                },
                new Lock
                {
                    Wide = 0.0055f,
                    Taper = 0.6f,
                    Arch = 1,
                    Settle = 1,
                    Root = 0.7f,
                    Tone = Tone(0.14f),
                    Sheen = 0.25f,
                    IsOver = true,
                },
                isFar: false
            );
        }
    }
}

namespace GreyBastion.Art;

/// <content>Short hair: swept up, cropped, combed back or parted.</content>
internal sealed partial class HairSculptor
{
    // Short hair that is swept up from the brow and to a side; the sides are cropped, and fade towards the ears.
    private void SweptUp()
    {
        Fade();
        ShortHairs();
        // Both bend to the side as they go back.
        Lock Swept(float u, float start, float length) =>
            new(
                start == 0 ? D(u * 48, scalp.Hairline(u * 48) - 1 + Jitter(1.5f)) : Top(u * 45 + start * 0.3f, 76 - start - u * u * 22),
                Top(u * 46 + 11 + start * 0.3f, 74 - start - length * 0.45f - u * u * 22),
                Top(u * 38 + 36 + start * 0.1f + Jitter(5), 74 - start - length - u * u * 10)
            )
            {
                Lift = 0.0015f + 0.003f * (1 - u * u),
                Volume = (0.007f + Jitter(0.0025f)) * (1 - u * u) * (1 - 0.35f * u) * (1 - start / 110) + 0.002f,
                Peak = 0.36f,
                Tone = Tone(0.05f),
                Root = 0.85f,
            };
        const int Count = 11;
        locks.AddCombed(Count, i => Swept(i * 2f / (Count - 1) - 1, 0, 128) with { Settle = 1, Arch = 0.4f });
        // Single locks begin anywhere, and run to the back.
        var single = sculpture.IsCloseUp ? 24 : 12;
        for (var i = 0; i < single && isFree; i++)
        {
            var u = (i * 0.618f + 0.3f) % 1 * 1.7f - 0.85f;
            var start = i % 3 == 0 ? 0 : 52f * i / single + Jitter(6);
            var @lock = Swept(u, start, 112 - start + Jitter(16));
            locks.Add(
                @lock with
                {
                    Wide = 0.007f + Jitter(0.004f),
                    Lift = @lock.Lift + 0.0025f,
                    Flick = (0.004f + Jitter(0.004f)) * (1 - u * u),
                    Taper = 1,
                    Arch = 0.6f,
                    Root = 0.95f,
                    Thin = 0.25f,
                    Tone = Tone(0.07f),
                    IsOver = true,
                }
            );
        }
    }

    // Cropped sides that fade towards the ears.
    private void Fade()
    {
        var thickness = Pressed(0.004f);
        locks.Below = thickness + 0.003f;
        ShortHairs(isNape: true, hangs: true);
        CloseHair.Add(
            sculpture,
            scalp,
            hair.Tone(1.08f),
            recipe.Skin,
            thickness,
            static n => Math.Clamp((Scalp.Up(n) + 60 + 80 * MathF.Max(0, n.Z - 0.4f)) / 90, 0.45f, 1),
            open: 0.95f,
            isBelowHat: cover == HairCover.Crown
        );
    }

    // Short, combed forward from the whorl, and brushed up at the brow.
    private void Cropped()
    {
        Fade();
        ShortHairs();
        var whorl = Top(4, -38);
        Lock Forward(float t)
        {
            var around = 180 + t * 360 + Jitter(4);
            var front = Math.Clamp(1.6f - MathF.Abs(MathF.IEEERemainder(around, 360)) / 40, 0, 1);
            // It is longer in the middle.
            var middle = MathF.Exp(-MathF.Pow(MathF.IEEERemainder(around - 8, 360) / 26, 2));
            var to = D(around + front * 14, float.Lerp(18, scalp.Hairline(around) + 8 - 3 * middle, front) + Jitter(2 + 2 * front));
            return new(Beyond(whorl, to), Vector3.Normalize(whorl + to + new Vector3(0, 0.3f, 0)), to)
            {
                Lift = 0.004f,
                Volume = 0.004f + 0.003f * front,
                Peak = 0.5f + 0.2f * front,
                Settle = 0.85f - 0.3f * front,
                Taper = 1,
                Root = 0.85f,
                Tone = Tone(0.06f),
            };
        }
        Comb(22, 10, Forward, isRing: true, wide: 0.008f);
        // Short tufts in layers, which no comb has reached.
        foreach (var (start, count) in (ReadOnlySpan<(float, int)>)(isFree && sculpture.IsCloseUp ? [(0.56f, 15), (0.36f, 12), (0.14f, 9)] : []))
            for (var i = 0; i < count; i++)
            {
                var way = Forward((i + 0.5f + Jitter(0.35f)) / count);
                var from = start + Jitter(0.07f);
                locks.Add(
                    way with
                    {
                        From = Vector3.Normalize(Vector3.Lerp(whorl, way.To, from)),
                        Over = Vector3.Normalize(Vector3.Lerp(whorl, way.To, from + 0.2f) + new Vector3(Jitter(0.08f), 0, 0)),
                        To = Vector3.Normalize(Vector3.Lerp(whorl, way.To, from + 0.4f) + new Vector3(Jitter(0.14f), 0, 0)),
                        Wide = 0.006f + Jitter(0.002f),
                        Lift = 0.0045f,
                        Flick = 0.0015f + Jitter(0.0015f),
                        Settle = 0.3f,
                        Arch = 0.5f,
                        Tone = Tone(0.06f),
                        IsOver = true,
                    }
                );
            }
    }

    // A strip of longer hair from the brow to the back of the head, ruffled; the sides fade from it to shaved skin.
    private void Crest()
    {
        locks.Below = 0.0045f;
        CloseHair.Add(
            sculpture,
            scalp,
            hair,
            recipe.Skin,
            0.0015f,
            static n => Math.Clamp((Scalp.Up(n) + 45 + 35 * MathF.Exp(-9 * n.X * n.X)) / 90, 0.42f, 1),
            open: 0.9f,
            isBelowHat: cover == HairCover.Crown
        );
        ShortHairs();
        Lock Back(float u, float start, float length) =>
            new(
                start == 0 ? D(u * 33, scalp.Hairline(u * 33) + 1 + Jitter(2)) : Top(u * 36, 70 - start - u * u * 14),
                Top(u * 38, 72 - start - length * 0.45f - u * u * 14),
                Top(u * 33 + Jitter(4), 70 - start - length - u * u * 4)
            )
            {
                Lift = 0.004f,
                Volume = 0.006f * (1 - 0.6f * u * u) * (1 - start / 160) + 0.002f,
                Peak = 0.4f,
                Root = 0.85f,
                Tone = Tone(0.06f),
            };
        const int Count = 9;
        locks.AddCombed(Count, i => Back(i * 2f / (Count - 1) - 1, 0, 150) with { Settle = 1, Arch = 0.5f });
        // Tufts that stand up, from behind to the brow.
        var tufts = sculpture.IsCloseUp ? 64 : 18;
        for (var i = 0; i < tufts && isFree; i++)
        {
            var (u, start) = ((i * 0.618f + 0.3f) % 1 * 2 - 1, 105f * (1 - (i + 0.5f) / tufts));
            var way = Back(u * 0.95f, start + 0.1f, 44 + Jitter(12));
            locks.Add(
                way with
                {
                    To = Vector3.Normalize(way.To + new Vector3(Jitter(0.16f), 0, Jitter(0.08f))),
                    Wide = (sculpture.IsCloseUp ? 0.0065f : 0.012f) * (1 + Jitter(0.35f)),
                    Lift = way.Lift + 0.002f,
                    Flick = 0.0075f + Jitter(0.005f),
                    Taper = 1,
                    Arch = 0.6f,
                    Root = 0.95f,
                    Thin = 0.2f,
                    Tone = Tone(0.08f),
                    IsOver = true,
                }
            );
        }
    }

    // Combed straight back from the hairline; the sides are short.
    private void CombedBack()
    {
        Fade();
        ShortHairs();
        Comb(
            15,
            18,
            t =>
            {
                var u = t * 2 - 1;
                return new(
                    D(u * 50, scalp.Hairline(u * 50) - 1 + Jitter(1.5f)),
                    Top(u * 62, 30 - 20 * MathF.Abs(u)),
                    D(180 - u * 68 + Jitter(4), -4 + 14 * MathF.Abs(u) + Jitter(4))
                )
                {
                    Lift = 0.003f,
                    Volume = 0.002f + 0.007f * (1 - u * u),
                    Peak = 0.3f,
                    Settle = 0.95f,
                    Taper = 1,
                    Root = 0.85f,
                    Tone = Tone(0.07f),
                };
            },
            wide: 0.006f
        );
    }

    // Short at the sides; on top it is a little longer, and brushed from a side parting up and over to the other side.
    private void SideParted()
    {
        Fade();
        ShortHairs();
        var back = Top(-24, -42);
        // From the right temple along the hairline to the parting, and along that to the whorl.
        Lock Brushed(float t)
        {
            var (front, behind) = (MathF.Min(1, t / 0.55f), MathF.Max(0, t - 0.55f) / 0.45f);
            var around = float.Lerp(41, -33, front);
            var from = Vector3.Normalize(
                Vector3.Lerp(D(around, scalp.Hairline(around) - 1 + Jitter(1.5f)), back, behind) + new Vector3(0, behind * (1 - behind) * 1.1f, 0)
            );
            var to = D(float.Lerp(70, 176, t) + Jitter(4), float.Lerp(11, 18, MathF.Min(1, t * 2)) - 14 * MathF.Max(0, t - 0.6f) + Jitter(3));
            var rise = new Vector3(-0.12f * front * (1 - behind), 0.35f + 0.35f * front, 0.1f * (1 - behind));
            var over = Vector3.Normalize(from + to + rise);
            var high = MathF.Sin(MathF.Min(1, 0.25f + t) * MathF.PI * 0.5f) * (1 - 0.5f * behind);
            return new(from, over, to)
            {
                Lift = 0.004f,
                Volume = 0.003f + 0.006f * high,
                Peak = 0.3f,
                Settle = 0.9f,
                Taper = 1,
                Root = 0.85f,
                Tone = Tone(0.06f),
            };
        }
        Comb(17, 0, t => Brushed(t));
        Comb(
            9,
            0,
            t =>
            {
                var part = Vector3.Normalize(Vector3.Lerp(D(-35, scalp.Hairline(-35)), back, t) + new Vector3(-0.02f, t * (1 - t) * 1.1f, 0));
                var to = D(-float.Lerp(56, 176, t) + Jitter(4), 16 - 20 * MathF.Max(0, t - 0.6f) + Jitter(3));
                return new(part, Vector3.Normalize(part + to + new Vector3(0, 0.15f, 0)), to)
                {
                    Lift = 0.004f,
                    Volume = 0.004f,
                    Settle = 0.95f,
                    Taper = 1,
                    Root = 0.8f,
                    Tone = Tone(0.06f),
                };
            }
        );
        if (!isFree)
            return;
        // Single locks begin anywhere on the same way.
        var count = sculpture.IsCloseUp ? 38 : 12;
        for (var i = 0; i < count; i++)
        {
            var way = Brushed(0.16f + 0.84f * ((i * 0.618f + 0.1f) % 1));
            var (from, to) = (0.5f * i / count + Jitter(0.04f), 1 + Jitter(0.1f));
            Loose(way, MathF.Max(0, from), to, 0.0045f + Jitter(0.002f), i % 4 == 0 ? 0.004f : 0);
        }
        // One has fallen on the forehead, and splits towards its end.
        for (var i = 0; i < 3; i++)
            locks.Add(
                new(D(-27 + 2 * i, scalp.Hairline(-20) + 4), D(-17 + 3 * i, 25 - i), D(1 + 4.5f * i, 1 + 2.5f * i))
                {
                    Wide = 0.0034f,
                    Thin = 0.4f,
                    Lift = 0.002f,
                    Volume = 0.003f,
                    Taper = 1,
                    Root = 0.95f,
                    Tone = 1.04f - 0.04f * i,
                    IsOver = true,
                }
            );
    }

    // A thin lock on the way of another, from one part of it to another, that stands off a little at its end.
    private void Loose(Lock way, float from, float to, float wide, float flick)
    {
        Vector3 On(float t) => Vector3.Normalize(way.From * ((1 - t) * (1 - t)) + way.Over * (2 * t * (1 - t)) + way.To * (t * t));
        var aside = new Vector3(Jitter(0.05f), Jitter(0.05f), Jitter(0.05f));
        locks.Add(
            way with
            {
                From = On(from),
                Over = On((from + to) / 2) * 2 - (On(from) + On(to)) / 2 + aside * 0.5f,
                To = Vector3.Normalize(On(to) + aside),
                Wide = wide,
                Lift = way.Lift + 0.0015f,
                Volume = way.Volume * (1 - 0.5f * from),
                Peak = MathF.Max(0.08f, way.Peak * (1 - from)),
                Flick = flick,
                Taper = 1,
                Arch = 0.5f,
                Root = 1,
                Thin = 0.25f,
                Tone = Tone(0.05f),
                IsOver = true,
            }
        );
    }

    // How near a place on the hairline is to the ears, where hair lies close, or one would look through below it.
    private static float Aside(float around) => Math.Clamp(1.6f - MathF.Abs(MathF.Abs(MathF.IEEERemainder(around, 360)) - 78) / 22, 0, 1);

    // A root a little beyond the whorl, so that the others hide it.
    private static Vector3 Beyond(Vector3 whorl, Vector3 to) => Vector3.Normalize(Vector3.Lerp(whorl, to, -0.1f));
}

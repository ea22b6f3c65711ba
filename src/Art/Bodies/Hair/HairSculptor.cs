namespace GreyBastion.Art;

/// <summary>Sculpts a hair style: close hair on the scalp, and some dozen locks that are combed over it.</summary>
internal sealed class HairSculptor
{
    private readonly Sculpture sculpture;
    private readonly BodyRecipe recipe;
    private readonly HeadFrame head;
    private readonly Scalp scalp;
    private readonly LockBuilder locks;
    private readonly Surface hair;
    private readonly Random random;
    private readonly HairCover cover;

    public HairSculptor(Sculpture sculpture, Skeleton skeleton, BodyRecipe recipe)
    {
        (this.sculpture, this.recipe, head) = (sculpture, recipe, new(skeleton, recipe));
        hair = new(recipe.HairColour * (recipe.Decay == null ? 0.9f : 0.6f), recipe.Decay == null ? 0.62f : 0.97f, 0, 0, Grain.Hair);
        random = new(recipe.Hair * 7 + (recipe.Female ? 1 : 0));
        scalp = new(sculpture, skeleton, recipe);
        cover = Headgear.CoverOf(recipe.Helmet);
        locks = new(sculpture, scalp, hair, cover) { IsMatted = recipe.Decay != null };
    }

    public void Sculpt()
    {
        if (!recipe.Female && recipe.Decay == null && head.Face.Beard is not (Beard.None or Beard.Stubble) && !Headgear.HidesJaw(recipe.Helmet))
        {
            var beard = hair with { Albedo = recipe.Beard ?? (recipe.HairColour * 0.8f).Mix(recipe.Skin, 0.08f), Roughness = 0.8f };
            new BeardSculptor(sculpture, head, new(sculpture, scalp, beard, HairCover.None) { Joint = Humanoid.Jaw }, beard).Sculpt(
                head.Face.Beard,
                hasSideburns: recipe.Hair is not (0 or 103)
            );
        }
        if (recipe.Hair == 0)
            return;
        var style = Math.Clamp(recipe.Hair - 101, 0, 5);
        Shade(style == (recipe.Female ? 4 : 2) ? 0.3f : 0.7f);
        if (cover == HairCover.All)
            Close();
        else if (recipe.Female)
            Women(style);
        else
            Men(style);
    }

    private void Men(int style)
    {
        switch (style)
        {
            case 0:
                SweptUp();
                break;
            case 1:
                Close(0.0035f);
                break;
            case 2:
                Crest();
                break;
            case 3:
                CombedBack();
                break;
            case 4:
                Unruly();
                break;
            default:
                TiedUp(Below(180, 48), 0.9f);
                Knot(Below(180, 48), 0.025f);
                break;
        }
    }

    private void Women(int style)
    {
        switch (style)
        {
            case 0:
                Bob();
                break;
            case 1:
                TiedUp(Below(180, 40), 1);
                Tail(Below(180, 40), 0.3f);
                FrameFace();
                break;
            case 2:
                Long();
                break;
            case 3:
                Light();
                break;
            case 4:
                OneSided();
                break;
            default:
                foreach (var side in (ReadOnlySpan<int>)[1, -1])
                {
                    TiedUp(Below(122 * side, 58), 1, side);
                    Knot(Below(122 * side, 58), 0.022f);
                }
                FrameFace();
                break;
        }
    }

    private static Vector3 D(float around, float up) => Scalp.Direction(around, up);

    // Where hair is tied up: under a hat it is tied low at the back.
    private Vector3 Below(float around, float up) =>
        cover == HairCover.Crown ? D(around + (180 - MathF.Abs(around)) * MathF.Sign(around) * 0.5f, -20) : D(around, up);

    private float Jitter(float by) => ((float)random.NextDouble() * 2 - 1) * by;

    private float Tone(float by = 0.1f) => 1 + Jitter(by);

    // With a parting, the skin shows along the line between two directions.
    private void Close(float thickness = 0.0025f, (Vector3 From, Vector3 To)? parting = null)
    {
        thickness = cover == HairCover.None ? thickness : MathF.Min(thickness, 0.0025f);
        locks.Below = thickness + 0.0015f;
        var across = parting is var (from, to) ? Vector3.Normalize(Vector3.Cross(from, to)) : default;
        CloseHair.Add(
            sculpture,
            scalp,
            hair,
            recipe.Skin,
            thickness,
            n =>
                recipe.Decay != null ? 0.65f + Jitter(0.25f)
                : parting == null ? 1
                : Math.Clamp(MathF.Abs(Vector3.Dot(n, across)) * 14 + MathF.Max(0, -n.Z - 0.3f) * 5, 0.25f, 1),
            isPatchy: recipe.Decay != null
        );
    }

    // Combed up and back from the brow, short at the sides.
    private void SweptUp()
    {
        Close(0.003f);
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(2, 7), (1, 9), (0, 13)])
            for (var i = 0; i < count; i++)
            {
                var u = (i + 0.5f) / count * 2 - 1;
                var up = scalp.Hairline(u * 52) + 3 + row * 15 + Jitter(2);
                locks.Add(
                    new(D(u * (52 + row * 10), up - (row == 0 ? 3 : 0)), D(u * 75 + Jitter(8), 78), D(180 - u * 75, 12 - row * 8 + Jitter(10)))
                    {
                        // The front ones hide the roots of the others.
                        Wide = row == 0 ? 0.019f : 0.015f,
                        Root = 1,
                        Arch = 0.4f,
                        Lift = 0.006f - 0.001f * row,
                        Volume = 0.024f - row * 0.008f - 0.01f * u * u,
                        Settle = 1,
                        Tone = Tone(0.03f),
                    }
                );
            }
    }

    // A comb of tufts from the brow to the nape, between shaved sides.
    private void Crest()
    {
        CloseHair.Add(sculpture, scalp, hair, recipe.Skin, 0.0012f, static n => 0.32f + 0.68f * Math.Clamp(2.2f - MathF.Abs(n.X) * 9, 0, 1));
        if (cover == HairCover.Crown)
            return;
        // What is seen of it from behind lies in a mane between the tufts.
        for (var i = 0; i < 14; i++)
        {
            var (aside, up) = ((i % 2 * 2 - 1) * 5 + Jitter(4), 96 + i * 7.5f);
            locks.Add(
                new(D(aside, up), D(aside * 1.2f, up + 14), D(aside * 0.6f, up + 32))
                {
                    Wide = 0.012f,
                    Lift = 0.003f,
                    Flick = 0.02f + Jitter(0.006f),
                    Tone = Tone(0.1f),
                }
            );
        }
        var count = sculpture.IsCloseUp ? 24 : 16;
        for (var i = 0; i < count; i++)
        {
            var t = i / (count - 1f);
            var up = float.Lerp(34, 206, t);
            var (root, back) = (D(0, up), D(0, up + 90));
            var height = (0.03f + 0.034f * MathF.Sin(MathF.Min(1, t * 1.15f + 0.12f) * MathF.PI)) * scalp.Size;
            // Two face the sides, and three of every other row ahead.
            for (var tuft = -2; tuft <= 2; tuft++)
            {
                var isAhead = tuft % 2 == 0;
                if (isAhead && i % 2 == 1)
                    continue;
                var side = MathF.Sign(tuft);
                var (own, lean) = (height * (1 + Jitter(0.26f)), 0.2f + 1.5f * t * t + Jitter(0.15f));
                var (aside, spread) = (tuft * 0.005f + Jitter(0.002f), Jitter(0.009f) - tuft * 0.0015f);
                var foot = scalp.On(root + back * Jitter(0.06f), -0.002f) + new Vector3(aside * scalp.Size, 0, 0);
                locks.Add(
                    s =>
                        (
                            foot + (root * s + back * (s * s * lean)) * own + new Vector3(spread * s * s * scalp.Size, 0, 0),
                            isAhead ? root * (2 * lean * s) - back : new Vector3(side, 0, 0) + root * 0.4f * s
                        ),
                    new()
                    {
                        Wide = isAhead ? 0.0115f : 0.013f,
                        Taper = 0.92f,
                        Root = 0.5f,
                        Tone = Tone(0.1f),
                    },
                    isFar: (i + tuft) % 2 == 0,
                    isFree: isAhead
                );
            }
        }
    }

    // Combed back from the hairline, down to the neck.
    private void CombedBack()
    {
        Close(0.009f);
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(1, 11), (0, 14)])
            for (var i = 0; i < count; i++)
            {
                var u = (i + 0.5f) / count * 2 - 1;
                var from = u * 74;
                locks.Add(
                    new(D(from, scalp.Hairline(from) + 5 + row * 14), D(u * 112, 66 - 44 * MathF.Abs(u)), D(180 - u * 62, -24 + Jitter(4)))
                    {
                        Fall = 0.055f + Jitter(0.015f),
                        Wide = 0.0165f,
                        Lift = 0.004f + row * 0.003f,
                        Volume = 0.008f,
                        Tone = Tone(),
                    }
                );
            }
    }

    // Short locks from the whorl in all directions.
    private void Unruly()
    {
        Close(0.009f);
        var whorl = D(175, 66);
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(0, 17), (1, 15), (2, 11)])
            for (var i = 0; i < count; i++)
            {
                var around = (i + row * 0.5f) * 360f / count + Jitter(6);
                var isFront = MathF.Abs(MathF.IEEERemainder(around, 360)) < 58;
                var to = D(around + Jitter(16), scalp.Hairline(around) + (isFront ? -15 : -3) + row * (isFront ? 9 : 17) + Jitter(7));
                locks.Add(
                    new(Across(whorl, to), Vector3.Normalize(whorl + to + new Vector3(0, 0.5f, 0)), to)
                    {
                        Wide = 0.0165f,
                        Lift = 0.005f + row * 0.004f,
                        Volume = 0.009f,
                        Flick = 0.002f + row * 0.002f + Jitter(0.004f),
                        Tone = Tone(0.1f),
                    }
                );
            }
    }

    // A root a little beyond the whorl, so that the others hide it.
    private static Vector3 Across(Vector3 whorl, Vector3 to) => Vector3.Normalize(Vector3.Lerp(whorl, to, -0.1f));

    // Pulled from the whole hairline, or one side of it, to a knot.
    private void TiedUp(Vector3 knot, float tight, int side = 0)
    {
        if (side >= 0)
            Close(0.003f);
        var count = side == 0 ? 26 : 15;
        for (var i = 0; i < count; i++)
        {
            var around = side == 0 ? (i + 0.5f) * 360 / count : side * (4 + (i + 0.5f) * 172 / count);
            var from = D(around, scalp.Hairline(around) - 3);
            locks.Add(
                new(from, Vector3.Normalize(from + knot), knot)
                {
                    Wide = 0.0145f,
                    Lift = 0.003f,
                    Volume = 0.006f * tight,
                    Arch = 0.5f,
                    Tone = Tone(0.06f),
                    Taper = 0.7f,
                }
            );
        }
    }

    // Thin locks that have come loose at the temples.
    private void FrameFace()
    {
        if (cover == HairCover.Crown)
            return;
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
            for (var i = 0; i < 2; i++)
            {
                var around = side * (31 + i * 11 + Jitter(3));
                locks.Add(
                    new(D(around, scalp.Hairline(around) + 4), D(around + side * 14, 12), D(around + side * (19 - i * 2), -6))
                    {
                        Fall = 0.085f - i * 0.02f + Jitter(0.006f),
                        Wide = 0.0056f - i * 0.0012f,
                        Lift = 0.006f,
                        Volume = 0.007f,
                        Wave = 0.003f,
                        Curl = 0.6f,
                        Taper = 0.9f,
                        Tone = Tone(0.08f),
                    }
                );
            }
    }

    // Eight locks that are wound around each other.
    private void Knot(Vector3 direction, float radius)
    {
        const int Count = 8;
        var middle = scalp.On(direction, radius * 0.75f);
        var aside = Vector3.Normalize(Vector3.Cross(direction, Vector3.UnitX + Vector3.UnitZ * 0.2f));
        var other = Vector3.Cross(direction, aside);
        for (var i = 0; i < Count; i++)
        {
            var start = i * MathF.Tau / Count;
            locks.Add(
                s =>
                {
                    var (sin, cos) = MathF.SinCos(start + s * 2.4f);
                    var (high, flat) = MathF.SinCos(float.Lerp(-1.15f, 1.4f, s));
                    var n = (aside * cos + other * sin) * flat + direction * high * 0.85f;
                    return (middle + n * (radius * scalp.Size), n);
                },
                new()
                {
                    Wide = radius * 0.52f,
                    Taper = 0.75f,
                    Tone = Tone(0.1f),
                }
            );
        }
    }

    // A tail that rises from its tie and falls in an arc, thickest in the middle.
    private void Tail(Vector3 tie, float length)
    {
        const int Count = 11;
        var (root, outward) = (scalp.On(tie, 0.004f), tie with { X = 0 });
        for (var i = 0; i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Count);
            var own = length * (1 + Jitter(0.09f)) * scalp.Size;
            locks.Add(
                s =>
                {
                    var thick = (0.007f + 0.014f * MathF.Sin(MathF.PI * MathF.Min(1, s * 0.9f))) * scalp.Size;
                    var away = new Vector3(sin, 0.1f, cos);
                    var arc = MathF.Min(1, s * 2.6f);
                    var at =
                        root
                        + outward * (0.062f * MathF.Sin(arc * MathF.PI / 2) * scalp.Size)
                        + new Vector3(0.055f * s * s, 0.016f * MathF.Sin(arc * MathF.PI) * scalp.Size - own * MathF.Pow(s, 1.5f), 0.02f * s * s);
                    return (at + away * thick, away);
                },
                new()
                {
                    Fall = length,
                    Wide = 0.0105f,
                    Taper = 0.85f,
                    Tone = Tone(0.12f),
                }
            );
        }
    }

    // How far roots are from a parting: on the crown both sides overlap, or one could look through between them.
    private static float Parting(float t) => float.Lerp(0.035f, -0.06f, Math.Clamp(t * 4 - 0.3f, 0, 1));

    // Down to the jaw from a side parting, and swept over the brow.
    private void Bob()
    {
        var (front, back) = (D(-24, 24), D(-168, 62));
        Close(0.01f, parting: (front, back));
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(0, 14), (1, 13)])
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
            for (var i = 0; i < count; i++)
            {
                var t = (i + 0.5f * row) / count;
                var part = Vector3.Normalize(Vector3.Lerp(front, back, t) + new Vector3(Parting(t) * side, t * (1 - t) * 2.2f, 0));
                var around = side * float.Lerp(side > 0 ? 58 : 62, 179, t);
                locks.Add(
                    new(part, D(around * float.Lerp(0.85f, 1, t), 46), D(around, 2))
                    {
                        // Longest beside the chin.
                        Fall = 0.142f - 0.03f * t + Jitter(0.008f),
                        Curl = 0.5f,
                        Wave = 0.003f,
                        Wide = 0.018f - row * 0.003f + Jitter(0.002f),
                        Lift = 0.004f + row * 0.0055f + i % 2 * 0.0025f,
                        Volume = 0.014f,
                        Taper = 0.6f,
                        Root = 0.95f,
                        Arch = 0.4f,
                        Tone = Tone(0.05f),
                    }
                );
            }
        // The front is swept aside and ends beside the cheekbone.
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(0, 6), (1, 5)])
            for (var i = 0; i < count; i++)
            {
                var t = (i + 0.5f) / count;
                var from = Vector3.Normalize(Vector3.Lerp(front, back, t * 0.35f) + new Vector3(0.03f, 0, 0));
                locks.Add(
                    new(from, D(float.Lerp(8, 30, t), float.Lerp(21, 44, t)), D(float.Lerp(50, 64, t), float.Lerp(2, 3, t)))
                    {
                        Fall = float.Lerp(0.05f, 0.11f, t),
                        Wide = 0.0135f,
                        Lift = 0.012f + row * 0.004f,
                        Volume = 0.01f,
                        Curl = -0.1f,
                        Taper = 0.85f,
                        Root = 0.95f,
                        Arch = 0.4f,
                        Tone = Tone(0.08f),
                    }
                );
            }
    }

    // Long and loose, parted at the side.
    private void Long()
    {
        var (front, back) = (D(13, 22), D(165, 62));
        Close(0.012f, parting: (front, back));
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(0, 15), (1, 14)])
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
            for (var i = 0; i < count; i++)
            {
                var t = (i + 0.5f * row) / count;
                var part = Vector3.Normalize(Vector3.Lerp(front, back, t) + new Vector3(Parting(t) * side, t * (1 - t) * 2.4f, 0));
                var around = side * float.Lerp(50, 179, t);
                locks.Add(
                    new(part, D(around * float.Lerp(0.88f, 1, t), float.Lerp(28, 48, MathF.Min(1, t * 4))), D(around, 0))
                    {
                        Fall = 0.27f + Jitter(0.02f),
                        Wave = 0.005f,
                        Wide = 0.018f - row * 0.003f + Jitter(0.002f),
                        // Neighbours lie on each other, not through each other.
                        Lift = 0.004f + row * 0.004f + i % 2 * 0.002f,
                        Volume = 0.005f,
                        Taper = 0.65f,
                        Tone = Tone(0.05f),
                    }
                );
            }
    }

    // Short and light, combed from a side parting over the brow.
    private void Light()
    {
        Close(0.009f);
        var whorl = D(195, 64);
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(0, 15), (1, 12)])
            for (var i = 0; i < count; i++)
            {
                var around = 62 + (i + row * 0.5f + 0.25f) * 236 / count + Jitter(5);
                var to = D(around, scalp.Hairline(around) + 1 + row * 16 + Jitter(5));
                locks.Add(
                    new(Across(whorl, to), Vector3.Normalize(whorl + to + new Vector3(0, 0.3f, 0)), to)
                    {
                        Wide = 0.0165f,
                        Lift = 0.004f + row * 0.004f,
                        Volume = 0.005f,
                        Flick = Jitter(0.003f),
                        Tone = Tone(0.08f),
                    }
                );
            }
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(0, 11), (1, 9), (2, 6)])
            for (var i = 0; i < count; i++)
            {
                var t = (i + 0.5f) / count;
                // From the parting to the other temple, the front ones lowest.
                var from = Vector3.Normalize(Vector3.Lerp(D(-34, 36), D(-150, 72), t));
                var to = D(float.Lerp(28, 84, t) + Jitter(4), float.Lerp(6, 14, t) + row * 7 + Jitter(3));
                locks.Add(
                    new(from, Vector3.Normalize(from + to + new Vector3(0, 0.55f, 0.15f * (1 - t))), to)
                    {
                        Wide = 0.015f,
                        Lift = 0.005f + row * 0.003f,
                        Volume = 0.014f,
                        Tone = Tone(0.08f),
                    }
                );
            }
    }

    // Long on one side, shaved on the other.
    private void OneSided()
    {
        locks.Below = cover == HairCover.None ? 0.009f : 0.0025f;
        CloseHair.Add(sculpture, scalp, hair, recipe.Skin, locks.Below, static n => Math.Clamp(5.2f + n.X * 8, 0.34f, 1));
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(0, 15), (1, 14)])
            for (var i = 0; i < count; i++)
            {
                var t = (i + 0.5f * row) / count;
                var part = Vector3.Normalize(Vector3.Lerp(D(-42, 33), D(-158, 28), t) + new Vector3(-0.05f, t * (1 - t), 0));
                var around = float.Lerp(58, 182, t);
                locks.Add(
                    new(part, D(around * 0.85f, 62), D(around, 2 - row * 3))
                    {
                        Fall = 0.16f + 0.03f * (1 - t) + Jitter(0.012f),
                        Wide = 0.0175f,
                        Lift = 0.004f + row * 0.005f + i % 2 * 0.0025f,
                        Volume = 0.012f,
                        Wave = 0.003f,
                        Curl = 0.2f,
                        Taper = 0.7f,
                        Tone = Tone(0.07f),
                    }
                );
            }
    }

    // Tints the scalp with the hair colour, fading towards the face.
    private void Shade(float dense)
    {
        var colour = recipe.Skin.Mix(recipe.HairColour * 0.6f, dense);
        void Tint(Vector3 from, Vector3 to, float radius, float hard) => sculpture.Tint(colour, from, to, radius * scalp.Size, 1, 1, hard, 0, Grain.Skin);
        Tint(scalp.At(0, 0.165f, -0.06f), scalp.At(0, 0.172f, -0.012f), 0.08f, 4);
        Tint(scalp.At(-0.046f, 0.135f, -0.036f), scalp.At(0.046f, 0.135f, -0.036f), 0.056f, 4);
        Tint(scalp.At(-0.02f, 0.09f, -0.07f), scalp.At(0.02f, 0.09f, -0.07f), 0.045f, 3);
    }
}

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
            var beard = hair with { Albedo = recipe.Beard ?? recipe.HairColour * 0.75f, Roughness = 0.8f };
            new BeardSculptor(sculpture, head, new(sculpture, scalp, beard, HairCover.None) { Joint = Humanoid.Jaw }, beard).Sculpt(head.Face.Beard);
        }
        if (recipe.Hair == 0)
            return;
        var style = Math.Clamp(recipe.Hair - 101, 0, 5);
        Shade(!recipe.Female && style == 2 ? 0.3f : 0.7f);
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
                : Math.Clamp(MathF.Abs(Vector3.Dot(n, across)) * 14 + MathF.Max(0, -n.Z - 0.3f) * 5, 0.25f, 1)
        );
    }

    // Combed up and back from the brow, short at the sides.
    private void SweptUp()
    {
        Close(0.003f);
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(2, 6), (1, 8), (0, 9)])
            for (var i = 0; i < count; i++)
            {
                var u = (i + 0.5f) / count * 2 - 1;
                var up = scalp.Hairline(u * 58) + 3 + row * 15 + Jitter(2);
                locks.Add(
                    new(D(u * (58 + row * 10), up), D(u * 75 + Jitter(8), 78), D(180 - u * 75, 26 - row * 10 + Jitter(7)))
                    {
                        Wide = 0.015f,
                        Lift = 0.004f + 0.002f * row,
                        Volume = 0.024f - row * 0.007f - 0.01f * u * u,
                        Settle = 0.8f,
                        Tone = Tone(),
                    }
                );
            }
    }

    private void Crest()
    {
        CloseHair.Add(sculpture, scalp, hair, recipe.Skin, 0.0012f, static n => 0.3f);
        if (cover == HairCover.Crown)
            return;
        // Tufts side by side, each with a face to both sides and one behind.
        const int Count = 27;
        for (var i = 0; i < Count; i++)
        {
            var t = i / (Count - 1f);
            var height = (0.05f + 0.014f * MathF.Sin(t * 2.6f + 0.4f) - 0.012f * t * t + Jitter(0.008f)) * scalp.Size;
            var (root, back) = (D(0, float.Lerp(38, 205, t)), D(0, float.Lerp(38, 205, t) + 90));
            var (foot, lean, aside) = (scalp.On(root, -0.002f), 0.3f + 1.1f * t * t + Jitter(0.12f), (i % 3 - 1) * 0.011f + Jitter(0.005f));
            var tone = Tone(0.1f);
            foreach (var side in (ReadOnlySpan<int>)[1, -1, 0])
                locks.Add(
                    s =>
                        (
                            foot + (root * s + back * (s * s * lean)) * height + new Vector3((side * 0.013f * (1 - s * 0.85f) + aside * s) * scalp.Size, 0, 0),
                            side == 0 ? back : new Vector3(side, 0, 0) + root * 0.3f * s
                        ),
                    new()
                    {
                        Wide = side == 0 ? 0.014f : 0.0085f,
                        Taper = 0.72f,
                        Tone = tone * Tone(0.05f),
                    },
                    isFar: i % 2 == 0,
                    isFree: side == 0
                );
        }
    }

    // Combed back from the hairline, down to the neck.
    private void CombedBack()
    {
        Close();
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
        Close(0.004f);
        var whorl = D(175, 66);
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(0, 15), (1, 13), (2, 9)])
            for (var i = 0; i < count; i++)
            {
                var around = (i + row * 0.5f) * 360f / count + Jitter(6);
                var end = scalp.Hairline(around) + (MathF.Abs(MathF.IEEERemainder(around, 360)) < 58 ? -17 : -3) + row * 17 + Jitter(7);
                var to = D(around + Jitter(16), end);
                locks.Add(
                    new(Vector3.Normalize(Vector3.Lerp(whorl, to, 0.15f + row * 0.08f)), Vector3.Normalize(whorl + to + new Vector3(0, 0.5f, 0)), to)
                    {
                        Wide = 0.0165f,
                        Lift = 0.005f + row * 0.004f,
                        Volume = 0.009f,
                        Flick = 0.003f + row * 0.003f + Jitter(0.005f),
                        Tone = Tone(0.14f),
                    }
                );
            }
    }

    // Pulled from the whole hairline, or one side of it, to a knot.
    private void TiedUp(Vector3 knot, float tight, int side = 0)
    {
        if (side >= 0)
            Close(0.003f);
        var count = side == 0 ? 26 : 15;
        for (var i = 0; i < count; i++)
        {
            var around = side == 0 ? (i + 0.5f) * 360 / count : side * (4 + (i + 0.5f) * 172 / count);
            var from = D(around, scalp.Hairline(around) + 2);
            locks.Add(
                new(from, Vector3.Normalize(from + knot), knot)
                {
                    Wide = 0.0125f,
                    Lift = 0.003f,
                    Volume = 0.006f * tight,
                    Tone = Tone(0.08f),
                    Taper = 0.7f,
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
                        + new Vector3(0, 0.016f * MathF.Sin(arc * MathF.PI) * scalp.Size - own * MathF.Pow(s, 1.5f), 0.02f * s * s);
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

    // Down to the jaw, with a fringe.
    private void Bob()
    {
        Close();
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(0, 13), (1, 12)])
            for (var i = 0; i < count; i++)
            {
                var around = 46 + (i + row * 0.5f + 0.25f) * 268 / count + Jitter(4);
                locks.Add(
                    new(D(around, 78 - row * 8), D(around, 45), D(around, 4 - row * 2))
                    {
                        Fall = 0.1f + Jitter(0.006f),
                        Wide = 0.022f - row * 0.005f + Jitter(0.004f),
                        Lift = 0.005f + row * 0.005f,
                        Volume = 0.012f,
                        Curl = 0.45f,
                        Taper = 0.5f,
                        Tone = Tone(0.08f),
                    }
                );
            }
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(0, 8), (1, 7)])
            for (var i = 0; i < count; i++)
            {
                var u = (i + 0.5f) / count * 2 - 1;
                locks.Add(
                    new(D(u * 60, 74), D(u * 54, 48), D(u * 50, 7 + Jitter(3) - 5 * u * u))
                    {
                        Wide = 0.0125f,
                        Lift = 0.006f + row * 0.003f,
                        Volume = 0.009f,
                        Taper = 0.7f,
                        Tone = Tone(0.1f),
                    }
                );
            }
    }

    // Long and loose, parted at the side.
    private void Long()
    {
        Close(parting: (D(14, 38), D(165, 62)));
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(0, 13), (1, 12)])
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
            for (var i = 0; i < count; i++)
            {
                var t = (i + 0.5f * row) / count;
                var part = Vector3.Normalize(Vector3.Lerp(D(14, 38), D(165, 62), t) + new Vector3(0.035f * side, t * (1 - t) * 2.4f, 0));
                var around = side * float.Lerp(50, 179, t);
                locks.Add(
                    new(part, D(around * float.Lerp(0.88f, 1, t), 48), D(around, 0 - row * 3))
                    {
                        Fall = 0.27f + Jitter(0.025f),
                        Wave = 0.005f,
                        Wide = 0.0175f - row * 0.004f + Jitter(0.004f),
                        Lift = 0.005f + row * 0.005f,
                        Volume = 0.011f,
                        Taper = 0.8f,
                        Tone = Tone(0.1f),
                    }
                );
            }
    }

    // Short and light, combed to one side.
    private void Light()
    {
        Close(0.004f);
        var part = D(-24, 62);
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(0, 17), (1, 14), (2, 9)])
            for (var i = 0; i < count; i++)
            {
                var around = (i + row * 0.5f) * 360f / count + Jitter(5);
                var isFront = MathF.Abs(MathF.IEEERemainder(around - 10, 360)) < 62;
                var to = D(around + (isFront ? 16 : 0), scalp.Hairline(around) + (isFront ? -10 : 2) + row * 16 + Jitter(5));
                locks.Add(
                    new(
                        Vector3.Normalize(Vector3.Lerp(Vector3.Normalize(part + D(180, 70) * 0.8f), to, 0.1f + row * 0.08f)),
                        Vector3.Normalize(part + to + new Vector3(0, 0.7f, 0)),
                        to
                    )
                    {
                        Wide = 0.0155f,
                        Lift = 0.004f + row * 0.004f,
                        Volume = 0.012f,
                        Flick = 0.003f + Jitter(0.004f),
                        Tone = Tone(0.1f),
                    }
                );
            }
    }

    // Long on one side, shaved on the other.
    private void OneSided()
    {
        CloseHair.Add(sculpture, scalp, hair, recipe.Skin, 0.0015f, static n => Math.Clamp(1.4f + n.X * 4, 0.44f, 1));
        foreach (var (row, count) in (ReadOnlySpan<(int, int)>)[(0, 14), (1, 13)])
            for (var i = 0; i < count; i++)
            {
                var t = (i + 0.5f * row) / count;
                var part = Vector3.Normalize(Vector3.Lerp(D(-38, 36), D(-160, 40), t) + new Vector3(-0.1f, t * (1 - t) * 2.2f, 0));
                var around = float.Lerp(50, 186, t);
                locks.Add(
                    new(part, D(around * 0.85f, 62), D(around, 2 - row * 3))
                    {
                        Fall = 0.16f + 0.03f * (1 - t) + Jitter(0.012f),
                        Wide = 0.0175f,
                        Lift = 0.005f + row * 0.005f,
                        Volume = 0.014f,
                        Wave = 0.003f,
                        Curl = 0.2f,
                        Taper = 0.7f,
                        Tone = Tone(0.1f),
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

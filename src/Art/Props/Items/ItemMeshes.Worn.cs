namespace GreyBastion.Art;

/// <content>Accessories: gloves, shoes, glasses and jewellery.</content>
public static partial class ItemMeshes
{
    private static void Glove(HardSurfaceBuilder builder, Surface metal, Colour colour, int variant) =>
        WithTransform(
            builder,
            Transform(-6, 18, -14),
            () =>
            {
                var cloth = new Surface(colour, 0.8f);
                builder.Surface = cloth;
                builder.Box(new(0, -0.06f, 0), new(0.46f, 0.44f, 0.2f), 0.08f);
                var hasFingers = variant % 2 == 0;
                for (var i = 0; i < 4; i++)
                {
                    var (x, length) = (
                        i * 0.118f - 0.177f,
                        i is 1 or 2 ? 0.34f
                        : i == 0 ? 0.29f
                        : 0.24f
                    );
                    builder.Surface = cloth;
                    builder.Bar(new(x, 0.12f, 0), new(x * 1.16f, 0.14f + length * (hasFingers ? 1 : 0.4f), -0.02f), 0.062f, 0.052f, 10);
                    builder.Surface = hasFingers ? metal : new(Colour.Hex(0xE2B08C), 0.6f);
                    if (hasFingers)
                        builder.Box(new(x, 0.13f, -0.08f), new(0.09f, 0.1f, 0.05f), 0.02f);
                    else
                        builder.Bar(new(x * 1.08f, 0.2f, 0), new(x * 1.16f, 0.14f + length, -0.02f), 0.048f, 0.04f, 10);
                }
                builder.Surface = cloth;
                builder.Bar(new(0.2f, -0.14f, -0.02f), new(0.4f, 0.1f, -0.08f), 0.08f, 0.058f, 10);
                builder.Surface = new(colour * 0.6f, 0.7f);
                builder.Lathe([(-0.52f, 0.001f), (-0.52f, 0.25f), (-0.26f, 0.2f), (-0.24f, 0.001f)], 20, 0.56f);
                builder.Surface = metal;
                builder.Lathe([(-0.36f, 0.232f), (-0.35f, 0.25f), (-0.3f, 0.24f), (-0.29f, 0.218f)], 20, 0.6f);
            }
        );

    private static void Shoes(HardSurfaceBuilder builder, Surface metal, Colour colour, int variant)
    {
        foreach (var side in (ReadOnlySpan<float>)[1, -1])
            WithTransform(
                builder,
                Transform(-14, 62 + side * 7, 0, new(side * 0.2f + 0.06f, side * 0.1f - 0.06f, side * 0.22f)),
                () =>
                {
                    builder.Surface = dark;
                    builder.Box(new(0, -0.34f, -0.06f), new(0.26f, 0.08f, 0.82f), 0.03f);
                    if (variant == 0)
                    {
                        builder.Surface = new(colour, 0.6f);
                        builder.Box(new(0, -0.29f, -0.06f), new(0.25f, 0.04f, 0.8f), 0.015f);
                        foreach (var x in (ReadOnlySpan<float>)[-0.11f, 0.11f])
                            builder.Bar(new(x, -0.27f, 0.06f), new(0, -0.16f, -0.26f), 0.03f, 0.026f, 8);
                        return;
                    }
                    builder.Surface = new(colour, 0.7f);
                    var high = variant is 1 or 3 or 8 ? 0 : 0.3f;
                    Vector3[] Hoop(float y, float wide, float front, float back) =>
                        [
                            .. Enumerable
                                .Range(0, 14)
                                .Select(i => MathF.SinCos(i * MathF.Tau / 14))
                                .Select(turn => new Vector3(turn.Sin * wide, y, turn.Cos * (front + back) / 2 + (back - front) / 2)),
                        ];
                    builder.Loft([
                        Hoop(-0.31f, 0.12f, 0.46f, 0.34f),
                        Hoop(-0.22f, 0.13f, 0.46f, 0.34f),
                        Hoop(-0.12f, 0.115f, 0.32f, 0.34f),
                        Hoop(-0.02f, 0.1f, 0.06f, 0.33f),
                        Hoop(0.04f + high, 0.115f, 0.03f, 0.34f),
                        Hoop(0.05f + high, 0.07f, 0, 0.3f),
                    ]);
                    builder.Surface = metal;
                    for (var i = 0; i < 3; i++)
                        builder.Bar(new(-0.09f, -0.13f + i * 0.055f, -0.26f + i * 0.09f), new(0.09f, -0.13f + i * 0.055f, -0.26f + i * 0.09f), 0.02f, 0.02f, 6);
                    if (high > 0)
                        builder.Box(new(0, high - 0.06f, 0.15f), new(0.25f, 0.05f, 0.4f), 0.02f);
                }
            );
    }

    private static void Glasses(HardSurfaceBuilder builder, Surface metal, Colour colour, int variant) =>
        WithTransform(
            builder,
            Transform(-10, 22, 4),
            () =>
            {
                var glass = new Surface(colour, 0.08f, 0.3f, 0.25f);
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                {
                    var at = new Vector3(side * 0.26f, 0, -0.2f);
                    builder.Surface = metal;
                    if (variant % 3 != 1)
                        builder.Bar(new(side * 0.48f, 0.06f, -0.18f), new(side * 0.45f, 0.02f, 0.5f), 0.025f, 0.02f, 8);
                    switch (variant % 3)
                    {
                        case 0:
                            Disc(builder, at, 0.23f, 0.06f, 36);
                            builder.Surface = glass;
                            Disc(builder, at with { Z = -0.215f }, 0.19f, 0.06f, 36);
                            break;
                        case 1:
                            Disc(builder, at, 0.26f, 0.2f, 36);
                            builder.Surface = glass;
                            Disc(builder, at with { Z = -0.28f }, 0.2f, 0.07f, 36);
                            builder.Surface = leather;
                            builder.Box(new(side * 0.53f, 0, 0.02f), new(0.06f, 0.16f, 0.4f), 0.02f);
                            break;
                        default:
                            builder.Box(at, new(0.46f, 0.32f, 0.06f), 0.05f);
                            builder.Surface = glass;
                            builder.Box(at with { Z = -0.22f }, new(0.39f, 0.25f, 0.05f), 0.04f);
                            break;
                    }
                }
                builder.Surface = metal;
                builder.Bar(new(-0.07f, 0.05f, -0.2f), new(0.07f, 0.05f, -0.2f), 0.03f, 0.03f, 8);
            }
        );

    private static void Ring(HardSurfaceBuilder builder, Surface metal, Colour colour, int variant)
    {
        builder.Surface = metal;
        WithTransform(
            builder,
            Transform(-24, 28, 0, new(0, -0.1f, 0)),
            () =>
            {
                builder.Loft([.. Enumerable.Range(0, 49).Select(Cut)]);
                if (variant % 3 == 2)
                    return;
                builder.Lathe([(0.36f, 0.001f), (0.38f, 0.1f), (0.46f, 0.16f), (0.48f, 0.14f), (0.48f, 0.001f)], 20);
                builder.Surface = new(colour, 0.08f, 0.2f, 0.5f);
                builder.Crease = 0.99f;
                builder.Lathe([(0.44f, 0.001f), (0.46f, 0.14f), (0.52f, 0.15f), (0.6f, 0.08f), (0.6f, 0.001f)], variant % 3 == 0 ? 8 : 4);
            }
        );

        static Vector3[] Cut(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 48);
            return
            [
                .. Enumerable
                    .Range(0, 10)
                    .Select(static corner => MathF.SinCos(corner * MathF.Tau / 10))
                    .Select(turn => new Vector3(sin * (0.36f + turn.Cos * 0.045f), cos * (0.36f + turn.Cos * 0.045f), turn.Sin * 0.09f)),
            ];
        }
    }

    private static void Necklace(HardSurfaceBuilder builder, Surface metal, Colour colour, int variant)
    {
        builder.Surface = metal;
        Vector3 At(float turn) =>
            new(MathF.Sin(turn) * 0.4f, 0.1f + MathF.Cos(turn) * 0.42f - MathF.Max(0, MathF.Abs(turn) - 1.7f) * 0.16f, -MathF.Cos(turn) * -0.1f);
        const int links = 30;
        for (var i = 0; i < links; i++)
        {
            var turn = (i + 0.5f - links / 2f) * MathF.Tau / links;
            builder.Bar(At(turn - 0.07f), At(turn + 0.07f), 0.026f, 0.026f, 8);
        }
        Disc(builder, new(0, -0.42f, -0.12f), 0.17f, 0.06f, variant % 2 == 0 ? 28 : 6);
        AddSymbol(builder, Glowing(colour, 0.6f), variant, new(0, -0.42f, -0.17f), 0.24f, 0.06f);
    }
}

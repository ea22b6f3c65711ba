namespace GreyBastion.Art;

/// <content>Food and keepsakes.</content>
public static partial class ItemMeshes
{
    private static void Bread(HardSurfaceBuilder builder, Colour colour) =>
        WithTransform(
            builder,
            Transform(-24, 24, 90),
            () =>
            {
                builder.Surface = new(colour, 0.85f);
                builder.Lathe([(-0.48f, 0.001f), (-0.42f, 0.16f), (-0.2f, 0.26f), (0.2f, 0.26f), (0.42f, 0.16f), (0.48f, 0.001f)], 18, 0.8f);
                builder.Surface = new(colour.Mix(Colour.White, 0.45f), 0.9f);
                for (var i = -1; i <= 1; i++)
                    builder.Bar(new(0.17f, i * 0.2f - 0.06f, -0.12f), new(0.17f, i * 0.2f + 0.05f, 0.12f), 0.05f, 0.05f, 6);
            }
        );

    private static void Tin(HardSurfaceBuilder builder, Colour colour) =>
        WithTransform(
            builder,
            Transform(-20, 0, 0),
            () =>
            {
                builder.Surface = new(Colour.Hex(0xC3CAD4), 0.28f, 1);
                builder.Lathe(
                    [
                        (-0.42f, 0.001f),
                        (-0.42f, 0.34f),
                        (-0.38f, 0.36f),
                        (-0.36f, 0.34f),
                        (0.34f, 0.34f),
                        (0.36f, 0.36f),
                        (0.4f, 0.36f),
                        (0.4f, 0.32f),
                        (0.37f, 0.3f),
                        (0.37f, 0.001f),
                    ],
                    28
                );
                builder.Surface = new(colour, 0.6f);
                builder.Lathe([(-0.3f, 0.341f), (-0.29f, 0.35f), (0.27f, 0.35f), (0.28f, 0.341f)], 28);
                AddSymbol(builder, paper, 3, new(0, 0, -0.36f), 0.3f, 0.03f);
            }
        );

    private static void Meat(HardSurfaceBuilder builder, Colour colour) =>
        WithTransform(
            builder,
            Transform(-10, 20, 30),
            () =>
            {
                builder.Surface = new(colour, 0.55f);
                builder.Lathe([(-0.34f, 0.001f), (-0.28f, 0.2f), (-0.06f, 0.32f), (0.14f, 0.26f), (0.3f, 0.11f), (0.36f, 0.06f)], 20, 0.86f);
                builder.Surface = paper;
                builder.Bar(new(0, 0.3f, 0), new(0, 0.56f, 0), 0.05f, 0.045f, 10);
                builder.Bar(new(-0.05f, 0.6f, 0), new(0.05f, 0.6f, 0), 0.055f, 0.055f, 10);
            }
        );

    private static void Roots(HardSurfaceBuilder builder, Colour colour)
    {
        for (var i = 0; i < 3; i++)
            WithTransform(
                builder,
                Transform(0, i * 40, i * 26 - 26, new((i - 1) * 0.18f, -0.1f, i % 2 * -0.1f)),
                () =>
                {
                    builder.Surface = new(colour * (1 - i * 0.08f), 0.7f);
                    builder.Lathe([(-0.42f, 0.001f), (-0.3f, 0.04f), (0.06f, 0.12f), (0.18f, 0.12f), (0.24f, 0.06f), (0.24f, 0.001f)], 12);
                    builder.Surface = new(Colour.Hex(0x5E9A3C), 0.8f);
                    for (var leaf = -1; leaf <= 1; leaf++)
                        builder.Bar(new(0, 0.22f, 0), new(leaf * 0.1f, 0.44f - MathF.Abs(leaf) * 0.04f, 0), 0.03f, 0.02f, 5);
                }
            );
    }

    private static void Cake(HardSurfaceBuilder builder, Colour colour) =>
        WithTransform(
            builder,
            Transform(-26, 0, 0),
            () =>
            {
                builder.Surface = new(Colour.Hex(0xE4E7EC), 0.3f, 0.2f);
                builder.Lathe([(-0.3f, 0.001f), (-0.3f, 0.34f), (-0.24f, 0.5f), (-0.21f, 0.5f), (-0.22f, 0.001f)], 32);
                builder.Surface = new(colour, 0.8f);
                builder.Lathe([(-0.24f, 0.36f), (0.02f, 0.38f), (0.06f, 0.34f), (0.06f, 0.001f)], 26);
                builder.Surface = new(colour.Mix(Colour.White, 0.6f), 0.5f);
                builder.Lathe([(0.04f, 0.36f), (0.1f, 0.34f), (0.13f, 0.24f), (0.13f, 0.001f)], 22);
                builder.Surface = Glowing(Colour.Hex(0xD8353A), 0.2f);
                builder.Lathe([(0.12f, 0.04f), (0.18f, 0.09f), (0.24f, 0.06f), (0.25f, 0.001f)], 12);
            }
        );

    private static void Clock(HardSurfaceBuilder builder, Surface metal)
    {
        builder.Surface = metal;
        Disc(builder, default, 0.42f, 0.18f, 40);
        builder.Bar(new(0, 0.42f, 0), new(0, 0.5f, 0), 0.06f, 0.07f, 10);
        builder.Surface = paper;
        Disc(builder, new(0, 0, -0.05f), 0.35f, 0.12f, 40);
        builder.Surface = dark;
        builder.Bar(new(0, 0, -0.12f), new(0.02f, 0.24f, -0.12f), 0.018f, 0.012f, 6);
        builder.Bar(new(0, 0, -0.12f), new(0.15f, -0.07f, -0.12f), 0.022f, 0.014f, 6);
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            builder.Box(new(sin * 0.3f, cos * 0.3f, -0.11f), new(0.03f, 0.03f, 0.02f), 0.006f);
        }
    }

    private static void Radio(HardSurfaceBuilder builder, Colour colour) =>
        WithTransform(
            builder,
            Transform(-8, 24, 0),
            () =>
            {
                builder.Surface = new(colour, 0.6f, 0.1f);
                builder.Box(new(0, -0.08f, 0), new(0.86f, 0.56f, 0.26f), 0.05f);
                builder.Surface = dark;
                Disc(builder, new(-0.2f, -0.08f, -0.12f), 0.2f, 0.06f, 24);
                builder.Surface = gold;
                Disc(builder, new(-0.2f, -0.08f, -0.15f), 0.06f, 0.04f, 16);
                foreach (var x in (ReadOnlySpan<float>)[0.12f, 0.3f])
                    Disc(builder, new(x, -0.2f, -0.14f), 0.065f, 0.08f, 14);
                builder.Surface = Glowing(Colour.Hex(0xFFD27A), 0.7f);
                builder.Box(new(0.21f, 0.04f, -0.13f), new(0.3f, 0.12f, 0.03f), 0.01f);
                builder.Surface = iron;
                builder.Bar(new(0.34f, 0.2f, 0), new(0.48f, 0.56f, 0), 0.014f, 0.01f, 6);
            }
        );

    private static void Vase(HardSurfaceBuilder builder, Colour colour)
    {
        builder.Surface = new(colour, 0.25f, 0.1f);
        builder.Lathe(
            [
                (-0.5f, 0.001f),
                (-0.5f, 0.17f),
                (-0.44f, 0.16f),
                (-0.3f, 0.28f),
                (-0.06f, 0.33f),
                (0.16f, 0.22f),
                (0.3f, 0.12f),
                (0.42f, 0.13f),
                (0.5f, 0.21f),
                (0.48f, 0.17f),
                (0.3f, 0.06f),
            ],
            28
        );
        builder.Surface = gold;
        builder.Lathe([(-0.12f, 0.333f), (-0.1f, 0.342f), (-0.05f, 0.342f), (-0.03f, 0.332f)], 28);
        builder.Lathe([(0.28f, 0.132f), (0.31f, 0.138f), (0.34f, 0.13f)], 24);
    }

    private static void Toy(HardSurfaceBuilder builder, Colour colour)
    {
        builder.Surface = new(colour, 0.5f, 0.1f);
        builder.Lathe([(-0.5f, 0.001f), (-0.5f, 0.22f), (-0.16f, 0.15f), (0, 0.17f), (0.08f, 0.08f)], 18);
        builder.Surface = new(Colour.Hex(0xF0C9A4), 0.6f);
        builder.Lathe([(0.06f, 0.06f), (0.12f, 0.14f), (0.24f, 0.165f), (0.36f, 0.12f), (0.4f, 0.001f)], 18);
        builder.Surface = dark;
        builder.Lathe([(0.28f, 0.172f), (0.32f, 0.18f), (0.5f, 0.13f), (0.52f, 0.001f)], 18);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            builder.Box(new(side * 0.06f, 0.22f, -0.155f), new(0.03f, 0.04f, 0.02f), 0.008f);
            builder.Surface = new(colour * 0.8f, 0.5f, 0.1f);
            builder.Bar(new(side * 0.15f, -0.02f, 0), new(side * 0.28f, -0.22f, -0.04f), 0.05f, 0.045f, 8);
            builder.Surface = dark;
        }
    }
}

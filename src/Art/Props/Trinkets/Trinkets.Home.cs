namespace GreyBastion.Art;

/// <content>Food, and things that remind of better days.</content>
public static partial class Trinkets
{
    private static void Bread(Forge forge, Colour colour) => Turned(forge, Lean(-24, 24, 90), () =>
    {
        forge.Surface = new(colour, 0.85f);
        forge.Turn([(-0.48f, 0.001f), (-0.42f, 0.16f), (-0.2f, 0.26f), (0.2f, 0.26f), (0.42f, 0.16f), (0.48f, 0.001f)], 18, 0.8f);
        forge.Surface = new(colour.Mix(Colour.White, 0.45f), 0.9f);
        for (var i = -1; i <= 1; i++)
            forge.Bar(new(0.17f, i * 0.2f - 0.06f, -0.12f), new(0.17f, i * 0.2f + 0.05f, 0.12f), 0.05f, 0.05f, 6);
    });

    private static void Tin(Forge forge, Colour colour) => Turned(forge, Lean(-20, 0, 0), () =>
    {
        forge.Surface = new(Colour.Hex(0xC3CAD4), 0.28f, 1);
        forge.Turn([(-0.42f, 0.001f), (-0.42f, 0.34f), (-0.38f, 0.36f), (-0.36f, 0.34f), (0.34f, 0.34f), (0.36f, 0.36f), (0.4f, 0.36f), (0.4f, 0.32f), (0.37f, 0.3f), (0.37f, 0.001f)], 28);
        forge.Surface = new(colour, 0.6f);
        forge.Turn([(-0.3f, 0.341f), (-0.29f, 0.35f), (0.27f, 0.35f), (0.28f, 0.341f)], 28);
        Sign(forge, paper, 3, new(0, 0, -0.36f), 0.3f, 0.03f);
    });

    private static void Meat(Forge forge, Colour colour) => Turned(forge, Lean(-10, 20, 30), () =>
    {
        forge.Surface = new(colour, 0.55f);
        forge.Turn([(-0.34f, 0.001f), (-0.28f, 0.2f), (-0.06f, 0.32f), (0.14f, 0.26f), (0.3f, 0.11f), (0.36f, 0.06f)], 20, 0.86f);
        forge.Surface = paper;
        forge.Bar(new(0, 0.3f, 0), new(0, 0.56f, 0), 0.05f, 0.045f, 10);
        forge.Bar(new(-0.05f, 0.6f, 0), new(0.05f, 0.6f, 0), 0.055f, 0.055f, 10);
    });

    private static void Roots(Forge forge, Colour colour)
    {
        for (var i = 0; i < 3; i++)
            Turned(forge, Lean(0, i * 40, i * 26 - 26, new((i - 1) * 0.18f, -0.1f, i % 2 * -0.1f)), () =>
            {
                forge.Surface = new(colour * (1 - i * 0.08f), 0.7f);
                forge.Turn([(-0.42f, 0.001f), (-0.3f, 0.04f), (0.06f, 0.12f), (0.18f, 0.12f), (0.24f, 0.06f), (0.24f, 0.001f)], 12);
                forge.Surface = new(Colour.Hex(0x5E9A3C), 0.8f);
                for (var leaf = -1; leaf <= 1; leaf++)
                    forge.Bar(new(0, 0.22f, 0), new(leaf * 0.1f, 0.44f - MathF.Abs(leaf) * 0.04f, 0), 0.03f, 0.02f, 5);
            });
    }

    private static void Cake(Forge forge, Colour colour) => Turned(forge, Lean(-26, 0, 0), () =>
    {
        forge.Surface = new(Colour.Hex(0xE4E7EC), 0.3f, 0.2f);
        forge.Turn([(-0.3f, 0.001f), (-0.3f, 0.34f), (-0.24f, 0.5f), (-0.21f, 0.5f), (-0.22f, 0.001f)], 32);
        forge.Surface = new(colour, 0.8f);
        forge.Turn([(-0.24f, 0.36f), (0.02f, 0.38f), (0.06f, 0.34f), (0.06f, 0.001f)], 26);
        forge.Surface = new(colour.Mix(Colour.White, 0.6f), 0.5f);
        forge.Turn([(0.04f, 0.36f), (0.1f, 0.34f), (0.13f, 0.24f), (0.13f, 0.001f)], 22);
        forge.Surface = Lit(Colour.Hex(0xD8353A), 0.2f);
        forge.Turn([(0.12f, 0.04f), (0.18f, 0.09f), (0.24f, 0.06f), (0.25f, 0.001f)], 12);
    });

    private static void Clock(Forge forge, Surface metal)
    {
        forge.Surface = metal;
        Disc(forge, default, 0.42f, 0.18f, 40);
        forge.Bar(new(0, 0.42f, 0), new(0, 0.5f, 0), 0.06f, 0.07f, 10);
        forge.Surface = paper;
        Disc(forge, new(0, 0, -0.05f), 0.35f, 0.12f, 40);
        forge.Surface = dark;
        forge.Bar(new(0, 0, -0.12f), new(0.02f, 0.24f, -0.12f), 0.018f, 0.012f, 6);
        forge.Bar(new(0, 0, -0.12f), new(0.15f, -0.07f, -0.12f), 0.022f, 0.014f, 6);
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            forge.Box(new(sin * 0.3f, cos * 0.3f, -0.11f), new(0.03f, 0.03f, 0.02f), 0.006f);
        }
    }

    private static void Radio(Forge forge, Colour colour) => Turned(forge, Lean(-8, 24, 0), () =>
    {
        forge.Surface = new(colour, 0.6f, 0.1f);
        forge.Box(new(0, -0.08f, 0), new(0.86f, 0.56f, 0.26f), 0.05f);
        forge.Surface = dark;
        Disc(forge, new(-0.2f, -0.08f, -0.12f), 0.2f, 0.06f, 24);
        forge.Surface = gold;
        Disc(forge, new(-0.2f, -0.08f, -0.15f), 0.06f, 0.04f, 16);
        foreach (var x in (ReadOnlySpan<float>)[0.12f, 0.3f])
            Disc(forge, new(x, -0.2f, -0.14f), 0.065f, 0.08f, 14);
        forge.Surface = Lit(Colour.Hex(0xFFD27A), 0.7f);
        forge.Box(new(0.21f, 0.04f, -0.13f), new(0.3f, 0.12f, 0.03f), 0.01f);
        forge.Surface = iron;
        forge.Bar(new(0.34f, 0.2f, 0), new(0.48f, 0.56f, 0), 0.014f, 0.01f, 6);
    });

    private static void Vase(Forge forge, Colour colour)
    {
        forge.Surface = new(colour, 0.25f, 0.1f);
        forge.Turn([(-0.5f, 0.001f), (-0.5f, 0.17f), (-0.44f, 0.16f), (-0.3f, 0.28f), (-0.06f, 0.33f), (0.16f, 0.22f), (0.3f, 0.12f), (0.42f, 0.13f), (0.5f, 0.21f), (0.48f, 0.17f), (0.3f, 0.06f)], 28);
        forge.Surface = gold;
        forge.Turn([(-0.12f, 0.333f), (-0.1f, 0.342f), (-0.05f, 0.342f), (-0.03f, 0.332f)], 28);
        forge.Turn([(0.28f, 0.132f), (0.31f, 0.138f), (0.34f, 0.13f)], 24);
    }

    private static void Toy(Forge forge, Colour colour)
    {
        forge.Surface = new(colour, 0.5f, 0.1f);
        forge.Turn([(-0.5f, 0.001f), (-0.5f, 0.22f), (-0.16f, 0.15f), (0, 0.17f), (0.08f, 0.08f)], 18);
        forge.Surface = new(Colour.Hex(0xF0C9A4), 0.6f);
        forge.Turn([(0.06f, 0.06f), (0.12f, 0.14f), (0.24f, 0.165f), (0.36f, 0.12f), (0.4f, 0.001f)], 18);
        forge.Surface = dark;
        forge.Turn([(0.28f, 0.172f), (0.32f, 0.18f), (0.5f, 0.13f), (0.52f, 0.001f)], 18);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            forge.Box(new(side * 0.06f, 0.22f, -0.155f), new(0.03f, 0.04f, 0.02f), 0.008f);
            forge.Surface = new(colour * 0.8f, 0.5f, 0.1f);
            forge.Bar(new(side * 0.15f, -0.02f, 0), new(side * 0.28f, -0.22f, -0.04f), 0.05f, 0.045f, 8);
            forge.Surface = dark;
        }
    }
}

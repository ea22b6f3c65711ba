namespace GreyBastion.Art;

/// <content>What is used, read, opened, worn out or thrown.</content>
public static partial class Trinkets
{
    private static void Flask(Forge forge, Colour colour, int form)
    {
        forge.Surface = Lit(colour, 0.7f);
        if (form % 2 == 0)
            forge.Turn([(-0.5f, 0.001f), (-0.5f, 0.16f), (-0.36f, 0.33f), (-0.16f, 0.37f), (0.02f, 0.27f), (0.12f, 0.12f)], 24);
        else
            forge.Turn([(-0.5f, 0.001f), (-0.5f, 0.3f), (-0.4f, 0.34f), (0, 0.2f), (0.12f, 0.12f)], 24);
        forge.Surface = new(Colour.Hex(0xCFE4F2), 0.1f, 0.2f, 0.1f);
        forge.Turn([(0.12f, 0.122f), (0.28f, 0.11f), (0.3f, 0.15f), (0.35f, 0.15f), (0.36f, 0.1f)], 20);
        forge.Surface = cork;
        forge.Turn([(0.34f, 0.09f), (0.46f, 0.105f), (0.5f, 0.08f), (0.5f, 0.001f)], 14);
        forge.Surface = leather;
        forge.Turn([(0.13f, 0.135f), (0.19f, 0.14f), (0.2f, 0.12f)], 16);
        Sign(forge, new(Colour.White, 0.5f, 0, 0.3f), form + 8, new(0, -0.2f, -0.37f), 0.2f, 0.03f);
    }

    private static void Box(Forge forge, Surface metal, Colour colour, int form) => Turned(forge, Lean(-20, 30, 0, new(0, -0.1f, 0)), () =>
    {
        forge.Surface = new(colour * 0.55f, 0.5f, 0.35f);
        forge.Box(new(0, -0.06f, 0), new(0.9f, 0.46f, 0.62f), 0.03f);
        forge.Box(new(0, 0.28f, 0), new(0.94f, 0.2f, 0.66f), 0.05f);
        forge.Surface = metal;
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            forge.Box(new(side * 0.32f, -0.06f, 0), new(0.1f, 0.48f, 0.65f), 0.02f);
            forge.Box(new(side * 0.32f, 0.28f, 0), new(0.1f, 0.23f, 0.69f), 0.03f);
        }
        Disc(forge, new(0, 0.14f, -0.34f), 0.15f, 0.06f, 24);
        Sign(forge, Lit(colour.Mix(Colour.White, 0.2f), 1), form, new(0, 0.14f, -0.38f), 0.19f, 0.03f);
    });

    private static void Pouch(Forge forge, Colour colour)
    {
        forge.Surface = new(colour, 0.85f);
        forge.Turn([(-0.46f, 0.001f), (-0.44f, 0.26f), (-0.26f, 0.44f), (0, 0.42f), (0.2f, 0.2f), (0.26f, 0.16f), (0.44f, 0.28f), (0.46f, 0.2f), (0.3f, 0.06f)], 18, 0.86f);
        forge.Surface = leather;
        forge.Turn([(0.2f, 0.18f), (0.23f, 0.2f), (0.27f, 0.18f)], 16, 0.9f);
        forge.Surface = gold;
        Disc(forge, new(0, -0.1f, -0.43f), 0.12f, 0.05f, 24);
    }

    private static void Book(Forge forge, Surface metal, Colour colour, int form) => Turned(forge, Lean(-8, 26, -8), () =>
    {
        forge.Surface = new(colour * 0.6f, 0.6f);
        forge.Box(new(0, 0, -0.11f), new(0.7f, 0.94f, 0.05f), 0.016f);
        forge.Box(new(0, 0, 0.11f), new(0.7f, 0.94f, 0.05f), 0.016f);
        forge.Box(new(-0.335f, 0, 0), new(0.05f, 0.94f, 0.26f), 0.02f);
        forge.Surface = paper;
        forge.Box(new(0.01f, 0, 0), new(0.62f, 0.88f, 0.17f), 0.006f);
        forge.Surface = metal;
        for (var corner = 0; corner < 4; corner++)
            forge.Box(new((corner & 1) * 0.58f - 0.29f, (corner >> 1) * 0.82f - 0.41f, -0.12f), new(0.13f, 0.13f, 0.05f), 0.014f);
        Sign(forge, metal, form, new(0.02f, 0.06f, -0.145f), 0.36f, 0.03f);
    });

    private static void Cloth(Forge forge, Colour colour)
    {
        for (var i = 0; i < 3; i++)
            Turned(forge, Lean(-22, 24 + i * 5, 0, new(0, -0.26f + i * 0.17f, 0)), () =>
            {
                forge.Surface = new(colour * (1 - i * 0.1f), 0.95f);
                forge.Box(default, new(0.84f - i * 0.04f, 0.15f, 0.58f), 0.06f);
            });
        forge.Surface = leather;
        Turned(forge, Lean(-22, 30, 0, new(0, -0.08f, 0)), () => forge.Box(default, new(0.08f, 0.54f, 0.63f), 0.03f));
    }

    private static void Tools(Forge forge, Surface metal, int form)
    {
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            Turned(forge, Lean(0, 0, side * 24), () =>
            {
                forge.Surface = metal;
                forge.Bar(new(0, -0.06f, side * 0.04f), new(0, 0.46f, side * 0.04f), 0.055f, form % 2 == 0 ? 0.008f : 0.05f, 8);
                forge.Surface = form % 2 == 0 ? dark : wood;
                for (var i = 0; i < 12; i++)
                {
                    var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
                    var (next, over) = MathF.SinCos((i + 1) * MathF.Tau / 12);
                    forge.Bar(new(sin * 0.11f, -0.3f + cos * 0.14f, side * 0.04f), new(next * 0.11f, -0.3f + over * 0.14f, side * 0.04f), 0.032f, 0.032f, 6);
                }
                forge.Bar(new(0, -0.18f, side * 0.04f), new(0, -0.04f, side * 0.04f), 0.04f, 0.05f, 8);
            });
        forge.Surface = gold;
        Disc(forge, new(0, 0, -0.1f), 0.05f, 0.05f, 12);
    }

    private static void Card(Forge forge, Surface metal, Colour colour, int form, float lean) => Turned(forge, Matrix4x4.CreateTranslation(0, 0.6f, 0) * Lean(0, 0, -lean, new(0, -0.6f, -lean * 0.003f)), () =>
    {
        forge.Surface = metal;
        forge.Box(default, new(0.66f, 0.94f, 0.04f), 0.016f);
        forge.Surface = new(colour * 0.34f, 0.4f, 0.2f);
        forge.Box(new(0, 0, -0.015f), new(0.57f, 0.85f, 0.04f), 0.008f);
        forge.Surface = new(colour * 0.6f, 0.35f, 0.2f, 0.2f);
        forge.Box(new(0, 0.08f, -0.022f), new(0.48f, 0.54f, 0.04f), 0.008f);
        Sign(forge, Lit(colour.Mix(Colour.White, 0.35f), 0.8f), form, new(0, 0.08f, -0.05f), 0.38f, 0.03f);
        forge.Surface = metal;
        forge.Box(new(0, -0.3f, -0.03f), new(0.4f, 0.05f, 0.03f), 0.008f);
    });

    private static void Ticket(Forge forge, Colour colour, int form) => Turned(forge, Lean(0, 18, 14), () =>
    {
        forge.Surface = new(colour, 0.6f, 0.1f, 0.1f);
        forge.Box(new(0.08f, 0, 0), new(0.74f, 0.44f, 0.05f), 0.014f);
        forge.Surface = paper;
        forge.Box(new(-0.38f, 0, 0), new(0.16f, 0.44f, 0.05f), 0.014f);
        Sign(forge, new(Colour.White, 0.5f, 0, 0.3f), form, new(0.08f, 0, -0.035f), 0.3f, 0.03f);
    });

    private static void Rounds(Forge forge, int form)
    {
        var (count, wide, high) = form % 2 == 0 ? (5, 0.085f, 0.5f) : (4, 0.09f, 0.8f);
        for (var i = 0; i < count; i++)
            Turned(forge, Matrix4x4.CreateTranslation((i - (count - 1) / 2f) * wide * 2.3f, -high / 2, i % 2 * 0.1f), () => forge.Turn(
                [(0, 0.001f), (0, wide * 1.1f), (0.03f, wide * 1.1f), (0.04f, wide), (high * 0.62f, wide), (high * 0.68f, wide * 0.8f), (high * 0.88f, wide * 0.52f), (high, 0.001f)], 16, 1,
                ring => ring < 5 ? gold : new(Colour.Hex(0xB4653A), 0.35f, 0.9f)));
        forge.Surface = dark;
        forge.Box(new(0, -high / 2 + 0.12f, 0.05f), new(count * wide * 2.4f, 0.09f, 0.3f), 0.02f);
    }

    private static void Bomb(Forge forge, Colour colour, int form)
    {
        forge.Surface = new(colour * 0.5f, 0.35f, 0.5f, 0.15f);
        forge.Turn([(-0.46f, 0.001f), (-0.42f, 0.2f), (-0.24f, 0.37f), (0, 0.4f), (0.18f, 0.32f), (0.28f, 0.16f), (0.3f, 0.001f)], 24);
        forge.Surface = iron;
        forge.Turn([(0.26f, 0.14f), (0.38f, 0.14f), (0.4f, 0.1f), (0.4f, 0.001f)], 14);
        forge.Bar(new(0.08f, 0.4f, 0), new(0.3f, 0.1f, -0.06f), 0.032f, 0.032f, 8);
        forge.Surface = Lit(colour, 1.3f);
        forge.Turn([(-0.08f, 0.402f), (-0.05f, 0.412f), (0.01f, 0.412f), (0.04f, 0.398f)], 28);
        Sign(forge, Lit(colour, 1.3f), form, new(0, -0.24f, -0.37f), 0.2f, 0.05f);
    }

    private static void Bar(Forge forge, Colour colour) => Turned(forge, Lean(0, 20, 28), () =>
    {
        forge.Surface = new(colour, 0.35f, 0.3f, 0.1f);
        forge.Box(new(-0.06f, 0, 0), new(0.72f, 0.32f, 0.16f), 0.05f);
        forge.Surface = new(Colour.Hex(0xDDE3EA), 0.25f, 0.9f);
        forge.Box(new(0.34f, 0, 0), new(0.1f, 0.34f, 0.1f), 0.02f);
        forge.Box(new(-0.46f, 0, 0), new(0.08f, 0.34f, 0.1f), 0.02f);
        Sign(forge, new(Colour.White, 0.4f, 0, 0.4f), 1, new(-0.06f, 0, -0.09f), 0.24f, 0.03f);
    });

    private static void Canister(Forge forge, Colour colour) => Turned(forge, Lean(-6, 28, 0), () =>
    {
        forge.Surface = new(colour, 0.45f, 0.3f);
        forge.Box(new(0, -0.08f, 0), new(0.62f, 0.74f, 0.32f), 0.06f);
        forge.Surface = new(colour * 0.7f, 0.5f, 0.3f);
        forge.Bar(new(-0.24f, -0.36f, -0.17f), new(0.24f, 0.18f, -0.17f), 0.024f, 0.024f, 6);
        forge.Bar(new(0.24f, -0.36f, -0.17f), new(-0.24f, 0.18f, -0.17f), 0.024f, 0.024f, 6);
        forge.Bar(new(-0.2f, 0.4f, 0), new(0.12f, 0.4f, 0), 0.035f, 0.035f, 8);
        forge.Bar(new(-0.2f, 0.28f, 0), new(-0.2f, 0.4f, 0), 0.03f, 0.03f, 8);
        forge.Bar(new(0.12f, 0.28f, 0), new(0.12f, 0.4f, 0), 0.03f, 0.03f, 8);
        forge.Surface = dark;
        forge.Bar(new(0.24f, 0.28f, 0), new(0.28f, 0.42f, 0), 0.07f, 0.06f, 10);
    });
}

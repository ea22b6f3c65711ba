/*
 * Builds potions, boxes, books, cards, ammunition and similar goods straight on a
 * HardSurfaceBuilder. The builder carries state: a shape takes the surface set last, so the order
 * of assignments and shapes matters. WithTransform places a whole group of shapes at once, while
 * AddSymbol is handed its own surface; code that goes on after a symbol sets the surface again. As
 * in the food models, y is height and the viewer is on the negative z side.
 */
namespace GreyBastion.Art;

/// <content>Consumables, containers, tools and throwables.</content>
public static partial class ItemMeshes
{
    /// <summary>
    /// Both bodies end at height 0.12 with radius 0.12, so one neck, band and cork fit either; a
    /// new body shape must end there too.
    /// </summary>
    private static void Flask(HardSurfaceBuilder builder, Colour colour, Symbol symbol, bool isRound)
    {
        builder.Surface = Glowing(colour, 0.7f);
        if (isRound)
            builder.Lathe([(-0.5f, 0.001f), (-0.5f, 0.16f), (-0.36f, 0.33f), (-0.16f, 0.37f), (0.02f, 0.27f), (0.12f, 0.12f)], 24);
        else
            builder.Lathe([(-0.5f, 0.001f), (-0.5f, 0.3f), (-0.4f, 0.34f), (0, 0.2f), (0.12f, 0.12f)], 24);
        builder.Surface = new(Colour.Hex(0xCFE4F2), 0.1f, 0.2f, 0.1f);
        builder.Lathe([(0.12f, 0.122f), (0.28f, 0.11f), (0.3f, 0.15f), (0.35f, 0.15f), (0.36f, 0.1f)], 20);
        builder.Surface = cork;
        // The cork starts at 0.34, inside the glass that ends at 0.36, so no gap shows between
        // them.
        builder.Lathe([(0.34f, 0.09f), (0.46f, 0.105f), (0.5f, 0.08f), (0.5f, 0.001f)], 14);
        builder.Surface = leather;
        builder.Lathe([(0.13f, 0.135f), (0.19f, 0.14f), (0.2f, 0.12f)], 16);
        // At z -0.38 the symbol clears the round belly, whose greatest radius is 0.37.
        AddSymbol(builder, new(Colour.White, 0.5f, 0, 0.3f), symbol, new(0, -0.2f, -0.38f), 0.3f, 0.03f);
    }

    /// <summary>
    /// Draws a chest; the calls to builder.Box inside are the plain block, not this method.
    /// </summary>
    private static void Box(HardSurfaceBuilder builder, Surface metal, Colour colour, Symbol symbol) =>
        WithTransform(
            builder,
            Transform(-20, 30, 0, new(0, -0.1f, 0)),
            () =>
            {
                builder.Surface = new(colour * 0.55f, 0.5f, 0.35f);
                builder.Box(new(0, -0.06f, 0), new(0.9f, 0.46f, 0.62f), 0.03f);
                builder.Box(new(0, 0.28f, 0), new(0.94f, 0.2f, 0.66f), 0.05f);
                builder.Surface = metal;
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                {
                    // The bands are slightly larger than the body and lid they wrap, here 0.65
                    // deep against 0.62, so the metal stands out by 0.015 instead of vanishing
                    // inside.
                    builder.Box(new(side * 0.32f, -0.06f, 0), new(0.1f, 0.48f, 0.65f), 0.02f);
                    builder.Box(new(side * 0.32f, 0.28f, 0), new(0.1f, 0.23f, 0.69f), 0.03f);
                }
                // The plate covers heights -0.13 to 0.33 and so bridges the seam between body and
                // lid near 0.175, like a lock.
                Disc(builder, new(0, 0.1f, -0.34f), 0.23f, 0.06f, 28);
                AddSymbol(builder, Glowing(colour.Mix(Colour.White, 0.75f), 0.8f), symbol, new(0, 0.1f, -0.38f), 0.34f, 0.03f);
            }
        );

    private static void Pouch(HardSurfaceBuilder builder, Colour colour)
    {
        builder.Surface = new(colour, 0.85f);
        // The outline narrows to 0.16 at the neck, flares to 0.28, then turns inwards and down to
        // form the open mouth.
        builder.Lathe(
            [(-0.46f, 0.001f), (-0.44f, 0.26f), (-0.26f, 0.44f), (0, 0.42f), (0.2f, 0.2f), (0.26f, 0.16f), (0.44f, 0.28f), (0.46f, 0.2f), (0.3f, 0.06f)],
            18,
            0.86f
        );
        builder.Surface = leather;
        // The cord's middle ring has radius 0.2 where the neck measures 0.18, so it lies on the
        // outside of the cloth.
        builder.Lathe([(0.2f, 0.18f), (0.23f, 0.2f), (0.27f, 0.18f)], 16, 0.9f);
        builder.Surface = gold;
        Disc(builder, new(0, -0.1f, -0.43f), 0.12f, 0.05f, 24);
    }

    private static void Book(HardSurfaceBuilder builder, Surface metal, Colour colour, Symbol symbol) =>
        WithTransform(
            builder,
            Transform(-8, 26, -8),
            () =>
            {
                builder.Surface = new(colour * 0.6f, 0.6f);
                builder.Box(new(0, 0, -0.11f), new(0.7f, 0.94f, 0.05f), 0.016f);
                builder.Box(new(0, 0, 0.11f), new(0.7f, 0.94f, 0.05f), 0.016f);
                builder.Box(new(-0.335f, 0, 0), new(0.05f, 0.94f, 0.26f), 0.02f);
                builder.Surface = paper;
                // The pages are 0.17 deep, just the space between the covers, whose inner faces
                // are at 0.11 - 0.025 = 0.085. They end 0.03 short of the covers at the top,
                // bottom and open side.
                builder.Box(new(0.01f, 0, 0), new(0.62f, 0.88f, 0.17f), 0.006f);
                builder.Surface = metal;
                // The low bit of corner picks left or right and the next bit bottom or top: 2
                // gives (-0.29, 0.41), the upper left.
                for (var corner = 0; corner < 4; corner++)
                    builder.Box(new((corner & 1) * 0.58f - 0.29f, (corner >> 1) * 0.82f - 0.41f, -0.12f), new(0.13f, 0.13f, 0.05f), 0.014f);
                AddSymbol(builder, metal, symbol, new(0.02f, 0.06f, -0.145f), 0.36f, 0.03f);
            }
        );

    private static void Cloth(HardSurfaceBuilder builder, Colour colour)
    {
        // Each higher fold is turned 5 degrees more, is 0.04 narrower and 10 percent darker, so
        // the layers stay distinct. The inner function reads i, which C# shares between all turns
        // of a for loop, so it has to run before the loop moves on.
        for (var i = 0; i < 3; i++)
            WithTransform(
                builder,
                Transform(-22, 24 + i * 5, 0, new(0, -0.26f + i * 0.17f, 0)),
                () =>
                {
                    builder.Surface = new(colour * (1 - i * 0.1f), 0.95f);
                    builder.Box(default, new(0.84f - i * 0.04f, 0.15f, 0.58f), 0.06f);
                }
            );
        builder.Surface = leather;
        // The strap's turn of 30 lies between the folds' 24 and 34, and its 0.54 by 0.63 exceeds
        // the stack's height and depth, so it encloses all three.
        WithTransform(builder, Transform(-22, 30, 0, new(0, -0.08f, 0)), () => builder.Box(default, new(0.08f, 0.54f, 0.63f), 0.03f));
    }

    /// <summary>
    /// The card is raised by 0.6 before it is turned and lowered again afterwards, so it swings
    /// around a point 0.6 below its centre, like a card held in a hand. The depth also follows the
    /// lean: 16 brings it 0.048 nearer, a little more than the 0.04 of its frame, which keeps
    /// neighbours in a fan apart.
    /// </summary>
    private static void Card(HardSurfaceBuilder builder, Surface metal, Colour colour, Symbol symbol, float lean) =>
        WithTransform(
            builder,
            Matrix4x4.CreateTranslation(0, 0.6f, 0) * Transform(0, 0, -lean, new(0, -0.6f, -lean * 0.003f)),
            () =>
            {
                builder.Surface = metal;
                builder.Box(default, new(0.66f, 0.94f, 0.04f), 0.016f);
                builder.Surface = new(colour * 0.34f, 0.4f, 0.2f);
                builder.Box(new(0, 0, -0.015f), new(0.57f, 0.85f, 0.04f), 0.008f);
                builder.Surface = new(colour * 0.6f, 0.35f, 0.2f, 0.2f);
                builder.Box(new(0, 0.08f, -0.022f), new(0.48f, 0.54f, 0.04f), 0.008f);
                AddSymbol(builder, Glowing(colour.Mix(Colour.White, 0.35f), 0.8f), symbol, new(0, 0.08f, -0.05f), 0.38f, 0.03f);
                builder.Surface = metal;
                builder.Box(new(0, -0.3f, -0.03f), new(0.4f, 0.05f, 0.03f), 0.008f);
            }
        );

    private static void Cards(ItemModel model)
    {
        // The leans are 16, 0 and -16, nearest card first; Card turns them into the fan and its
        // depth.
        for (var i = 2; i >= 0; i--)
            Card(model.Builder, model.Metal, model.Colour, model.Symbol, (i - 1) * 16);
    }

    private static void Ticket(HardSurfaceBuilder builder, Colour colour, Symbol symbol) =>
        WithTransform(
            builder,
            Transform(0, 18, 14),
            () =>
            {
                builder.Surface = new(colour, 0.6f, 0.1f, 0.1f);
                builder.Box(new(0.08f, 0, 0), new(0.74f, 0.44f, 0.05f), 0.014f);
                builder.Surface = paper;
                // The stub ends at x -0.3 and the main part starts at -0.29; the gap of 0.01 reads
                // as the tear line.
                builder.Box(new(-0.38f, 0, 0), new(0.16f, 0.44f, 0.05f), 0.014f);
                AddSymbol(builder, new(Colour.White, 0.5f, 0, 0.3f), symbol, new(0.08f, 0, -0.035f), 0.3f, 0.03f);
            }
        );

    private static void Rounds(HardSurfaceBuilder builder, bool isRifle)
    {
        var (count, wide, high) = isRifle ? (4, 0.09f, 0.8f) : (5, 0.085f, 0.5f);
        // Dividing by 2f keeps the row centred for an even count: four rounds sit at -1.5, -0.5,
        // 0.5 and 1.5 steps, which whole-number division would shift. Rims are 2.2 * wide across
        // and steps 2.3 * wide, so they do not touch. The surface is chosen by ring number counted
        // from the base, so a point added to the case moves the limit of 5.
        for (var i = 0; i < count; i++)
            WithTransform(
                builder,
                Matrix4x4.CreateTranslation((i - (count - 1) / 2f) * wide * 2.3f, -high / 2, i % 2 * 0.1f),
                () =>
                    builder.Lathe(
                        [
                            (0, 0.001f),
                            (0, wide * 1.1f),
                            (0.03f, wide * 1.1f),
                            (0.04f, wide),
                            (high * 0.62f, wide),
                            (high * 0.68f, wide * 0.8f),
                            (high * 0.88f, wide * 0.52f),
                            (high, 0.001f),
                        ],
                        16,
                        1,
                        ring => ring < 5 ? gold : new(Colour.Hex(0xB4653A), 0.35f, 0.9f)
                    )
            );
        builder.Surface = dark;
        // Centred between the two staggered rows at z 0 and 0.1, the clip is deep and wide enough
        // to enclose the rims on every side.
        builder.Box(new(0, -high / 2 + 0.12f, 0.05f), new(count * wide * 2.4f, 0.09f, 0.3f), 0.02f);
    }

    private static void Bomb(HardSurfaceBuilder builder, Colour colour, Symbol symbol)
    {
        builder.Surface = new(colour * 0.5f, 0.35f, 0.5f, 0.15f);
        builder.Lathe([(-0.46f, 0.001f), (-0.42f, 0.2f), (-0.24f, 0.37f), (0, 0.4f), (0.18f, 0.32f), (0.28f, 0.16f), (0.3f, 0.001f)], 24);
        builder.Surface = iron;
        builder.Lathe([(0.26f, 0.14f), (0.38f, 0.14f), (0.4f, 0.1f), (0.4f, 0.001f)], 14);
        builder.Bar(new(0.08f, 0.4f, 0), new(0.3f, 0.1f, -0.06f), 0.032f, 0.032f, 8);
        builder.Surface = Glowing(colour, 1.3f);
        // The glowing belt lies just outside the body, at 0.412 against a greatest radius of 0.4,
        // or the shell would hide it.
        builder.Lathe([(-0.08f, 0.402f), (-0.05f, 0.412f), (0.01f, 0.412f), (0.04f, 0.398f)], 28);
        AddSymbol(builder, Glowing(colour, 1.3f), symbol, new(0, -0.24f, -0.37f), 0.2f, 0.05f);
    }

    /// <summary>
    /// Unlike the goods that receive a symbol, this one has a fixed bolt. The end pieces are taller
    /// than the body but not as deep, like pressed wrapper ends.
    /// </summary>
    private static void Bar(HardSurfaceBuilder builder, Colour colour) =>
        WithTransform(
            builder,
            Transform(0, 20, 28),
            () =>
            {
                builder.Surface = new(colour, 0.35f, 0.3f, 0.1f);
                builder.Box(new(-0.06f, 0, 0), new(0.72f, 0.32f, 0.16f), 0.05f);
                builder.Surface = new(Colour.Hex(0xDDE3EA), 0.25f, 0.9f);
                builder.Box(new(0.34f, 0, 0), new(0.1f, 0.34f, 0.1f), 0.02f);
                builder.Box(new(-0.46f, 0, 0), new(0.08f, 0.34f, 0.1f), 0.02f);
                AddSymbol(builder, new(Colour.White, 0.4f, 0, 0.4f), Symbol.Bolt, new(-0.06f, 0, -0.09f), 0.24f, 0.03f);
            }
        );

    private static void Canister(HardSurfaceBuilder builder, Colour colour) =>
        WithTransform(
            builder,
            Transform(-6, 28, 0),
            () =>
            {
                builder.Surface = new(colour, 0.45f, 0.3f);
                builder.Box(new(0, -0.08f, 0), new(0.62f, 0.74f, 0.32f), 0.06f);
                builder.Surface = new(colour * 0.7f, 0.5f, 0.3f);
                // The crossed ribs lie at z -0.17, just before the body's face at -0.16, so they
                // stand out as relief.
                builder.Bar(new(-0.24f, -0.36f, -0.17f), new(0.24f, 0.18f, -0.17f), 0.024f, 0.024f, 6);
                builder.Bar(new(0.24f, -0.36f, -0.17f), new(-0.24f, 0.18f, -0.17f), 0.024f, 0.024f, 6);
                builder.Bar(new(-0.2f, 0.4f, 0), new(0.12f, 0.4f, 0), 0.035f, 0.035f, 8);
                // The posts start at 0.28, just inside the body's top at 0.29, and meet the grip
                // at 0.4; the grip stops at x 0.12 to leave room for the spout.
                builder.Bar(new(-0.2f, 0.28f, 0), new(-0.2f, 0.4f, 0), 0.03f, 0.03f, 8);
                builder.Bar(new(0.12f, 0.28f, 0), new(0.12f, 0.4f, 0), 0.03f, 0.03f, 8);
                builder.Surface = dark;
                builder.Bar(new(0.24f, 0.28f, 0), new(0.28f, 0.42f, 0), 0.07f, 0.06f, 10);
            }
        );
}

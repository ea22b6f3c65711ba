namespace GreyBastion.Art;

/// <summary>Builds the meshes of items. All are about one unit across and face -z.</summary>
public static partial class ItemMeshes
{
    private static readonly Surface gold = new(Colour.Hex(0xFFC545), 0.26f, 1, 0.1f),
        iron = new(Colour.Hex(0x59616D), 0.5f, 0.8f),
        dark = new(Colour.Hex(0x2A2F38), 0.6f, 0.4f),
        leather = new(Colour.Hex(0x7A5236), 0.75f),
        paper = new(Colour.Hex(0xEFE6D2), 0.8f),
        wood = new(Colour.Hex(0x8A5F38), 0.7f),
        cork = new(Colour.Hex(0xB98A56), 0.85f);

    /// <summary>Turns a plate to face a camera that looks along z.</summary>
    private static readonly Matrix4x4 front = Matrix4x4.CreateRotationY(MathF.PI / 2);

    /// <summary>The mesh of an item.</summary>
    /// <param name="kind">Its shape.</param>
    /// <param name="rarity">From 1 to 6; rarer items are made of finer metal.</param>
    /// <param name="colour">Its accent colour.</param>
    /// <param name="variant">Tells items of the same shape apart.</param>
    public static MeshData Make(ItemShape kind, int rarity, Colour colour, int variant)
    {
        var builder = new HardSurfaceBuilder { Surface = iron };
        var metal = Metal(rarity);
        switch (kind)
        {
            case ItemShape.Coins:
                Coins(builder, colour);
                break;
            case ItemShape.Gem:
                Gem(builder, colour);
                break;
            case ItemShape.Flask:
                Flask(builder, colour, variant);
                break;
            case ItemShape.Box:
                Box(builder, metal, colour, variant);
                break;
            case ItemShape.Pouch:
                Pouch(builder, colour);
                break;
            case ItemShape.Book:
                Book(builder, metal, colour, variant);
                break;
            case ItemShape.Ingots:
                Ingots(builder, metal);
                break;
            case ItemShape.Crystal:
                Crystal(builder, colour, variant);
                break;
            case ItemShape.Ore:
                Ore(builder, metal, variant);
                break;
            case ItemShape.Plates:
                Plates(builder, metal);
                break;
            case ItemShape.Stone:
                Stone(builder, colour, variant);
                break;
            case ItemShape.Cloth:
                Cloth(builder, colour);
                break;
            case ItemShape.Tools:
                Tools(builder, metal, variant);
                break;
            case ItemShape.Charm:
                Charm(builder, metal, colour, variant);
                break;
            case ItemShape.Rune:
                Rune(builder, colour, variant);
                break;
            case ItemShape.Card:
                Card(builder, metal, colour, variant, 0);
                break;
            case ItemShape.Cards:
                for (var i = 2; i >= 0; i--)
                    Card(builder, metal, colour, variant + i, (i - 1) * 16);
                break;
            case ItemShape.Ticket:
                Ticket(builder, colour, variant);
                break;
            case ItemShape.Rounds:
                Rounds(builder, variant);
                break;
            case ItemShape.Bomb:
                Bomb(builder, colour, variant);
                break;
            case ItemShape.Medal:
                Medal(builder, metal, colour, variant);
                break;
            case ItemShape.Bread:
                Bread(builder, colour);
                break;
            case ItemShape.Tin:
                Tin(builder, colour);
                break;
            case ItemShape.Meat:
                Meat(builder, colour);
                break;
            case ItemShape.Roots:
                Roots(builder, colour);
                break;
            case ItemShape.Cake:
                Cake(builder, colour);
                break;
            case ItemShape.Clock:
                Clock(builder, metal);
                break;
            case ItemShape.Radio:
                Radio(builder, colour);
                break;
            case ItemShape.Vase:
                Vase(builder, colour);
                break;
            case ItemShape.Toy:
                Toy(builder, colour);
                break;
            case ItemShape.Bar:
                Bar(builder, colour);
                break;
            case ItemShape.Canister:
                Canister(builder, colour);
                break;
            case ItemShape.Spark:
                Spark(builder, colour);
                break;
            case ItemShape.Glove:
                Glove(builder, metal, colour, variant);
                break;
            case ItemShape.Shoes:
                Shoes(builder, metal, colour, variant);
                break;
            case ItemShape.Glasses:
                Glasses(builder, metal, colour, variant);
                break;
            case ItemShape.Ring:
                Ring(builder, metal, colour, variant);
                break;
            case ItemShape.Necklace:
                Necklace(builder, metal, colour, variant);
                break;
        }
        return builder.Build();
    }

    /// <summary>Iron, bronze, steel, silver, gold, and a red metal that glows.</summary>
    private static Surface Metal(int rarity) =>
        rarity switch
        {
            <= 1 => new(Colour.Hex(0x767C86), 0.55f, 0.7f),
            2 => new(Colour.Hex(0xB07A45), 0.42f, 0.9f),
            3 => new(Colour.Hex(0x8FB4DA), 0.34f, 0.9f),
            4 => new(Colour.Hex(0xDCD3EE), 0.24f, 1),
            5 => gold,
            _ => new(Colour.Hex(0xE8432E), 0.26f, 0.8f, 0.5f),
        };

    /// <summary>Adds a symbol plate at a position.</summary>
    private static void AddSymbol(HardSurfaceBuilder builder, Surface surface, int variant, Vector3 at, float size, float thickness = 0.05f)
    {
        var (old, before) = (builder.Transform, builder.Surface);
        builder.Surface = surface;
        builder.Transform = front * Matrix4x4.CreateTranslation(at) * old;
        builder.Plate([.. Symbol.At(variant).Select(point => point * size)], thickness, 0.012f);
        (builder.Transform, builder.Surface) = (old, before);
    }

    /// <summary>Adds a disc that faces -z.</summary>
    private static void Disc(HardSurfaceBuilder builder, Vector3 at, float radius, float thickness, int sides = 32)
    {
        var old = builder.Transform;
        builder.Transform = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(at) * old;
        var (half, edge) = (thickness / 2, MathF.Min(0.02f, thickness / 3));
        builder.Lathe([(-half, 0.001f), (-half, radius - edge), (-half + edge, radius), (half - edge, radius), (half, radius - edge), (half, 0.001f)], sides);
        builder.Transform = old;
    }

    private static void WithTransform(HardSurfaceBuilder builder, Matrix4x4 transform, Action build)
    {
        var old = builder.Transform;
        builder.Transform = transform * old;
        build();
        builder.Transform = old;
    }

    private static Matrix4x4 Transform(float x, float y, float z, Vector3 offset = default) =>
        Matrix4x4.CreateFromQuaternion(Angles.Rotation(x, y, z)) * Matrix4x4.CreateTranslation(offset);

    private static Surface Glowing(Colour colour, float glow = 0.5f) => new(colour, 0.22f, 0.1f, glow);
}

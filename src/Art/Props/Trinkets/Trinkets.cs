namespace GreyBastion.Art;

/// <summary>Makes small things. All are about as large as a fist and look towards -z.</summary>
public static partial class Trinkets
{
    private static readonly Surface
        gold = new(Colour.Hex(0xFFC545), 0.26f, 1, 0.1f), iron = new(Colour.Hex(0x59616D), 0.5f, 0.8f), dark = new(Colour.Hex(0x2A2F38), 0.6f, 0.4f),
        leather = new(Colour.Hex(0x7A5236), 0.75f), paper = new(Colour.Hex(0xEFE6D2), 0.8f), wood = new(Colour.Hex(0x8A5F38), 0.7f), cork = new(Colour.Hex(0xB98A56), 0.85f);

    /// <summary>Turns what a plate shows to whoever looks along z.</summary>
    private static readonly Matrix4x4 front = Matrix4x4.CreateRotationY(MathF.PI / 2);

    /// <summary>The model of a thing.</summary>
    /// <param name="kind">Its shape.</param>
    /// <param name="rarity">From 1 to 6; better ones are made of better stuff.</param>
    /// <param name="colour">The colour of what is special about it.</param>
    /// <param name="form">Tells things of one kind apart.</param>
    public static MeshData Make(Trinket kind, int rarity, Colour colour, int form)
    {
        var forge = new Forge { Surface = iron };
        var metal = Metal(rarity);
        switch (kind)
        {
            case Trinket.Coins: Coins(forge, colour); break;
            case Trinket.Gem: Gem(forge, colour); break;
            case Trinket.Flask: Flask(forge, colour, form); break;
            case Trinket.Box: Box(forge, metal, colour, form); break;
            case Trinket.Pouch: Pouch(forge, colour); break;
            case Trinket.Book: Book(forge, metal, colour, form); break;
            case Trinket.Ingots: Ingots(forge, metal); break;
            case Trinket.Crystal: Crystal(forge, colour, form); break;
            case Trinket.Ore: Ore(forge, metal, form); break;
            case Trinket.Plates: Plates(forge, metal); break;
            case Trinket.Stone: Stone(forge, colour, form); break;
            case Trinket.Cloth: Cloth(forge, colour); break;
            case Trinket.Tools: Tools(forge, metal, form); break;
            case Trinket.Charm: Charm(forge, metal, colour, form); break;
            case Trinket.Rune: Rune(forge, colour, form); break;
            case Trinket.Card: Card(forge, metal, colour, form, 0); break;
            case Trinket.Cards:
                for (var i = 2; i >= 0; i--)
                    Card(forge, metal, colour, form + i, (i - 1) * 16);
                break;
            case Trinket.Ticket: Ticket(forge, colour, form); break;
            case Trinket.Rounds: Rounds(forge, form); break;
            case Trinket.Bomb: Bomb(forge, colour, form); break;
            case Trinket.Medal: Medal(forge, metal, colour, form); break;
            case Trinket.Bread: Bread(forge, colour); break;
            case Trinket.Tin: Tin(forge, colour); break;
            case Trinket.Meat: Meat(forge, colour); break;
            case Trinket.Roots: Roots(forge, colour); break;
            case Trinket.Cake: Cake(forge, colour); break;
            case Trinket.Clock: Clock(forge, metal); break;
            case Trinket.Radio: Radio(forge, colour); break;
            case Trinket.Vase: Vase(forge, colour); break;
            case Trinket.Toy: Toy(forge, colour); break;
            case Trinket.Bar: Bar(forge, colour); break;
            case Trinket.Canister: Canister(forge, colour); break;
            case Trinket.Spark: Spark(forge, colour); break;
            case Trinket.Glove: Glove(forge, metal, colour, form); break;
            case Trinket.Shoes: Shoes(forge, metal, colour, form); break;
            case Trinket.Glasses: Glasses(forge, metal, colour, form); break;
            case Trinket.Ring: Ring(forge, metal, colour, form); break;
            case Trinket.Necklace: Necklace(forge, metal, colour, form); break;
        }
        return forge.Build();
    }

    /// <summary>Iron, bronze, steel, silver, gold, and a red metal that glows.</summary>
    private static Surface Metal(int rarity) => rarity switch
    {
        <= 1 => new(Colour.Hex(0x767C86), 0.55f, 0.7f),
        2 => new(Colour.Hex(0xB07A45), 0.42f, 0.9f),
        3 => new(Colour.Hex(0x8FB4DA), 0.34f, 0.9f),
        4 => new(Colour.Hex(0xDCD3EE), 0.24f, 1),
        5 => gold,
        _ => new(Colour.Hex(0xE8432E), 0.26f, 0.8f, 0.5f),
    };

    /// <summary>A sign cut out of a plate, at a point, so large.</summary>
    private static void Sign(Forge forge, Surface surface, int form, Vector3 at, float size, float thickness = 0.05f)
    {
        var (old, before) = (forge.Place, forge.Surface);
        forge.Surface = surface;
        forge.Place = front * Matrix4x4.CreateTranslation(at) * old;
        forge.Plate([.. Symbol.At(form).Select(point => point * size)], thickness, 0.012f);
        (forge.Place, forge.Surface) = (old, before);
    }

    /// <summary>A disc that looks towards -z.</summary>
    private static void Disc(Forge forge, Vector3 at, float radius, float thickness, int sides = 32)
    {
        var old = forge.Place;
        forge.Place = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(at) * old;
        var (half, edge) = (thickness / 2, MathF.Min(0.02f, thickness / 3));
        forge.Turn([(-half, 0.001f), (-half, radius - edge), (-half + edge, radius), (half - edge, radius), (half, radius - edge), (half, 0.001f)], sides);
        forge.Place = old;
    }

    private static void Turned(Forge forge, Matrix4x4 by, Action make)
    {
        var old = forge.Place;
        forge.Place = by * old;
        make();
        forge.Place = old;
    }

    private static Matrix4x4 Lean(float x, float y, float z, Vector3 to = default) => Matrix4x4.CreateFromQuaternion(Angles.Turn(x, y, z)) * Matrix4x4.CreateTranslation(to);

    private static Surface Lit(Colour colour, float glow = 0.5f) => new(colour, 0.22f, 0.1f, glow);
}

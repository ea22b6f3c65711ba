namespace GreyBastion.Art;

/// <summary>The pictures of items: renders of their own models.</summary>
public static class ItemPictures
{
    private const int Side = 256, SmallSide = 192;

    /// <summary>How one tells what belongs to whoever wears a thing: a skin that no cloth looks like, what is worn below all others, and eyes.</summary>
    private static readonly Colour bare = Colour.Hex(0xFF00FF), plain = Colour.Hex(0x3A3E46), eyes = Colour.Hex(0xD9D4CC), pupils = Colour.Hex(0x060606);

    internal static void Install() => Resources.Provide("Sprites/Weapon_Icon/", static name => int.TryParse(name, out var id) && Weapons.Exists(id) ? new Picture(Side, Side, new Portrait(() => Lay(Weapons.Make(id)!))) : null, static name => int.TryParse(name, out var id) && Weapons.Exists(id));

    /// <summary>The picture of a piece of clothing; null for what nobody can wear.</summary>
    public static Picture? OfGear(int id) => Wardrobe.Has(id) ? new(Side, Side, new Portrait(() => Show(Gear(id))) { Turn = Angles.Turn(-4, 200, 0) }) : null;

    /// <summary>The picture of somebody from the belt up, by template.</summary>
    public static Picture OfPerson(int template) => new(Side, Side, new Portrait(() => Show(Upper(template, 0.55f, 0.25f))) { Turn = Angles.Turn(-4, 200, 0) });

    /// <summary>The face of somebody, or of a machine, by template.</summary>
    public static Picture OfFace(int template) => new(Side, Side, new Portrait(() => Show(Upper(template, 0.84f, 0.085f))) { Turn = Angles.Turn(-2, 204, 0) });

    private static MeshData Upper(int template, float from, float aside)
    {
        var body = Figures.Enemy(template);
        return Cut(body.Mesh, vertex => vertex.Position.Y > body.Height * from && MathF.Abs(vertex.Position.X) < body.Height * aside);
    }

    /// <summary>The picture of a small thing.</summary>
    /// <inheritdoc cref="Trinkets.Make"/>
    public static Picture Of(Trinket kind, int rarity, Colour colour, int form) =>
        new(SmallSide, SmallSide, new Portrait(() => Show(Trinkets.Make(kind, rarity, colour, form))) { Turn = Angles.Turn(0, -12, 0) });

    private static SceneObject Show(MeshData mesh) => new() { Components = [new MeshRenderer { Mesh = mesh }] };

    /// <summary>Blades lie from the lower left to the upper right, guns point to the right.</summary>
    private static SceneObject Lay(WeaponModel weapon)
    {
        const float degree = MathF.PI / 180;
        var reach = weapon.Mesh.Bounds.High - weapon.Mesh.Bounds.Low;
        var roll = reach.Z > reach.Y ? 18 : -45;
        return new SceneObject { LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, roll * degree) * Angles.Turn(8, 68, 0), Components = [new MeshRenderer { Mesh = weapon.Mesh }] };
    }

    /// <summary>A piece of clothing without whoever wears it: the body is made in a colour that nothing else has, and cut away.</summary>
    private static MeshData Gear(int id)
    {
        var worn = Figures.Fresh(new()
        {
            Hair = 0,
            Skin = bare,
            HairColour = bare,
            Eyes = bare,
            Brows = bare,
            Mouth = bare,
            Beard = bare,
            Helmet = Headgear.Has(id) ? id : 0,
            Chest = Tops.Has(id) ? id : 0,
            Legs = Legwear.Has(id) ? id : 0,
            Cloak = Cloaks.Has(id) ? id : 0,
        }).Mesh;
        var (low, high) = Legwear.Has(id) ? (-1, 1.2f) : Headgear.Has(id) ? (1.3f, 9) : (0.1f, 1.62f);
        return Cut(worn, vertex => vertex.Position.Y > low && vertex.Position.Y < high && !IsBody(vertex));

        static bool IsBody(Vertex vertex) => vertex.Surface.Albedo is var colour && (colour.R > colour.G * 1.5f && colour.B > colour.G * 1.5f || IsNear(colour, plain) || vertex.Surface.Roughness < 0.3f && (IsNear(colour, eyes) || IsNear(colour, pupils)));

        static bool IsNear(Colour a, Colour b) => MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B) < 0.02f;
    }
    /// <summary>The triangles of which at least one corner is wanted.</summary>
    private static MeshData Cut(MeshData mesh, Predicate<Vertex> isWanted)
    {
        var kept = new List<ushort>();
        for (var i = 0; i < mesh.Indices.Length; i += 3)
            if (isWanted(mesh.Vertices[mesh.Indices[i]]) || isWanted(mesh.Vertices[mesh.Indices[i + 1]]) || isWanted(mesh.Vertices[mesh.Indices[i + 2]]))
                kept.AddRange(mesh.Indices.AsSpan(i, 3));
        var used = kept.Distinct().ToArray();
        var places = used.Select(static (old, place) => (old, place)).ToDictionary(static pair => pair.old, static pair => (ushort)pair.place);
        return new() { Vertices = [.. used.Select(old => mesh.Vertices[old])], Indices = [.. kept.Select(old => places[old])] };
    }
}

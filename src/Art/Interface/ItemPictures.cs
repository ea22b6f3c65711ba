namespace GreyBastion.Art;

/// <summary>The pictures of items: renders of their own models.</summary>
public static class ItemPictures
{
    private const int Side = 256,
        SmallSide = 192;
    private const float PeopleLens = 14;

    /// <summary>Key colours that identify the wearer's skin and underwear, so that they can be cut out of a picture.</summary>
    private static readonly Colour skinKey = Colour.Hex(0xFF00FF),
        underwear = Colour.Hex(0x3A3E46);

    internal static void Install() =>
        Resources.Provide(
            "Sprites/Weapon_Icon/",
            static name =>
                int.TryParse(name, out var id) && Weapons.Exists(id) ? new Picture(Side, Side, new Portrait(() => PoseWeapon(Weapons.Make(id)!))) : null,
            static name => int.TryParse(name, out var id) && Weapons.Exists(id)
        );

    /// <summary>The picture of a typical weapon of a kind and rarity.</summary>
    public static Picture OfWeapon(WeaponModelKind kind, int rarity) => new(Side, Side, new Portrait(() => PoseWeapon(Weapons.Sample(kind, rarity))));

    /// <summary>The picture of a piece of clothing; null when the id has no model.</summary>
    public static Picture? OfGear(int id) =>
        Wardrobe.Has(id)
            ? new(
                Side,
                Side,
                // The light in which the wearer is shown, so that its colours are the same.
                new Portrait(() => Show(Gear(id))) { Rotation = Angles.Rotation(-4, Legwear.IsShoes(id) ? 235 : 200, 0), Mood = Portrait.PeopleLight }
            )
            : null;

    /// <summary>A whole figure at ease, with room for what towers above its head.</summary>
    public static Picture OfFigure(Func<Figure> figure) =>
        new(
            Side,
            Side,
            new Portrait(() => AtEase(figure()))
            {
                Rotation = Angles.Rotation(-4, 200, 0),
                Frame = (-0.06f, 2.26f),
                FieldOfView = PeopleLens,
                Mood = Portrait.PeopleLight,
            }
        );

    /// <summary>A character's portrait from the waist up, by template id.</summary>
    public static Picture OfPerson(int template) =>
        new(Side, Side, new Portrait(() => Show(UpperBody(template, 0.55f, 0.25f))) { Rotation = Angles.Rotation(-4, 200, 0) });

    /// <summary>The face of a character or robot, by template id.</summary>
    public static Picture OfFace(int template) =>
        new(Side, Side, new Portrait(() => Show(UpperBody(template, 0.84f, 0.085f))) { Rotation = Angles.Rotation(-2, 204, 0) });

    /// <summary>A boss from head to foot, by template id. Unlike a face, this suits any build.</summary>
    public static Picture OfBoss(int template) =>
        new(2 * Side, 2 * Side, new Portrait(() => Show(Figures.Enemy(template).Shape.FineOnce)) { Rotation = Angles.Rotation(-4, 204, 0) });

    /// <summary>A person at ease, from one height in metres to another.</summary>
    public static Picture OfBody(BodyRecipe recipe, float low, float high, float heading, int width = Side, int height = Side) =>
        new(
            width,
            height,
            new Portrait(() => AtEase(Figures.Of(recipe)))
            {
                // People at ease tilt their heads, which looks crooked up close.
                Rotation = Angles.Rotation(
                    0,
                    heading,
                    high - low >= 1 ? 0
                        : recipe.Female ? -3.5f
                        : 3
                ),
                Frame = (low, high),
                FieldOfView = PeopleLens,
                // A bust shows the head from the same side however the body stands.
                Middle = high - low < 1 ? Humanoid.Head : null,
                Mood = Portrait.PeopleLight,
            }
        );

    /// <summary>A warrior in the middle of an emote, by its number.</summary>
    public static Picture OfEmote(int number) =>
        new(
            Side,
            Side,
            new Portrait(() => Emoting(number))
            {
                Rotation = Angles.Rotation(-4, 200, 0),
                Zoom = 0.96f,
                Mood = Portrait.PeopleLight,
            }
        );

    private static SceneObject AtEase(Figure figure)
    {
        var animator = new Animator(Motions.Machine("Townsfolk")!, figure.Skeleton) { AppliesRootMotion = false };
        animator.Set(Parameters.IsFemale, figure.IsFemale);
        animator.Play(States.IDLE_1);
        return new() { Components = [animator, new SkinnedRenderer { Mesh = figure.Shape.FineOnce }] };
    }

    private static SceneObject Emoting(int number)
    {
        var figure = Figures.Of(new());
        var animator = new Animator(Motions.Machine("Character")!, figure.Skeleton) { AppliesRootMotion = false };
        animator.Set(Parameters.EmojiType, number);
        animator.Play(States.Emoji, part: 0.35f);
        return new() { Components = [animator, new SkinnedRenderer { Mesh = figure.Mesh }] };
    }

    private static MeshData Clamp(MeshData mesh, Vector3 low, Vector3 high) =>
        new()
        {
            Vertices = [.. mesh.Vertices.Select(vertex => vertex with { Position = Vector3.Clamp(vertex.Position, low, high) })],
            Indices = mesh.Indices,
            Skin = mesh.Skin,
            Pattern = mesh.Pattern,
        };

    /// <summary>A body from one part of its height up; what hangs down from there is cut off, or the picture would be framed round it.</summary>
    private static MeshData UpperBody(int template, float from, float halfWidth)
    {
        var body = Figures.Enemy(template);
        var (mesh, low) = (body.Shape.FineOnce, new Vector3(-halfWidth, from, -1) * body.Height);
        var kept = Cut(mesh, i => mesh.Vertices[i].Position is var at && at.Y > low.Y && MathF.Abs(at.X) < -low.X);
        var isMachine = mesh.Pattern == null;
        return isMachine ? kept : Clamp(kept, low, -low with { Y = 2 * body.Height });
    }

    /// <summary>The picture of a small item.</summary>
    public static Picture Of(ItemLook look) =>
        new(SmallSide, SmallSide, new Portrait(() => Show(ItemMeshes.Make(look))) { Rotation = Angles.Rotation(0, -12, 0) });

    // Clothes have folds and seams only on a skinned mesh.
    private static SceneObject Show(MeshData mesh) =>
        new() { Components = [mesh.Pattern == null ? new MeshRenderer { Mesh = mesh } : new SkinnedRenderer { Mesh = mesh }] };

    /// <summary>Blades lie from the lower left to the upper right, guns point to the right.</summary>
    private static SceneObject PoseWeapon(WeaponModel weapon)
    {
        const float degree = MathF.PI / 180;
        var extent = weapon.Mesh.Bounds.High - weapon.Mesh.Bounds.Low;
        var roll = extent.Z > extent.Y ? 18 : -45;
        return new SceneObject
        {
            LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, roll * degree) * Angles.Rotation(8, 68, 0),
            Components = [new MeshRenderer { Mesh = weapon.Kind == WeaponModelKind.Spear ? HeadOf(weapon.Mesh) : weapon.Mesh }],
        };
    }

    /// <summary>The front of a spear; a whole one is a hairline in a small picture.</summary>
    private static MeshData HeadOf(MeshData spear)
    {
        var from = float.Lerp(spear.Bounds.Low.Y, spear.Bounds.High.Y, 0.62f);
        return Clamp(Cut(spear, i => spear.Vertices[i].Position.Y > from), spear.Bounds.Low with { Y = from }, spear.Bounds.High);
    }

    /// <summary>A piece of clothing without its wearer: the body is built in a key colour and then cut away.</summary>
    private static MeshData Gear(int id)
    {
        var worn = Figures
            .Uncached(
                new()
                {
                    Hair = 0,
                    Skin = skinKey,
                    HairColour = skinKey,
                    Eyes = skinKey,
                    Brows = skinKey,
                    Mouth = skinKey,
                    Beard = skinKey,
                    Helmet = Headgear.Has(id) ? id : 0,
                    Chest = Tops.Has(id) ? id : 0,
                    Legs = Legwear.Has(id) ? id : 0,
                    Cloak = Cloaks.Has(id) ? id : 0,
                }
            )
            .Shape.FineOnce;
        var (low, high) =
            Legwear.Has(id) ? (-1, 1.2f)
            : Headgear.Has(id) ? (1.3f, 9)
            : (0.1f, 1.57f);
        return Cut(worn, i => worn.Vertices[i].Position.Y is var y && y > low && y < high && !IsBody(worn.Vertices[i]) && !IsEye(worn.Skin![i].A));

        static bool IsBody(Vertex vertex) =>
            vertex.Surface.Albedo is var colour
            && (
                colour.R > colour.G * 1.5f && colour.B > colour.G * 1.5f
                || IsNear(colour, underwear)
                || IsNear(colour, ClothingBuilder.Bandages.Albedo)
                || vertex.Surface.Roughness < 0.3f && IsNear(colour, Dye.Glint)
            );

        static bool IsEye(int joint) => joint is FaceJoints.RightEye or FaceJoints.LeftEye or FaceJoints.Lids;

        static bool IsNear(Colour a, Colour b) => MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B) < 0.02f;
    }

    /// <summary>Keeps the triangles with at least one wanted vertex.</summary>
    private static MeshData Cut(MeshData mesh, Predicate<int> isWanted)
    {
        var kept = new List<ushort>();
        for (var i = 0; i < mesh.Indices.Length; i += 3)
            if (isWanted(mesh.Indices[i]) || isWanted(mesh.Indices[i + 1]) || isWanted(mesh.Indices[i + 2]))
                kept.AddRange(mesh.Indices.AsSpan(i, 3));
        var used = kept.Distinct().ToArray();
        var newIndices = used.Select(static (old, place) => (old, place)).ToDictionary(static pair => pair.old, static pair => (ushort)pair.place);
        return new()
        {
            Vertices = [.. used.Select(old => mesh.Vertices[old])],
            Indices = [.. kept.Select(old => newIndices[old])],
            Skin = mesh.Skin is { } skin ? [.. used.Select(old => skin[old])] : null,
            Pattern = mesh.Pattern,
        };
    }
}

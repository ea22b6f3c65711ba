/*
 * Turns an ItemLook into a mesh: Make creates a model, finds the builder method for the look's
 * shape in a table and runs it, then has the model's builder produce the result. The shape methods
 * return nothing; they leave their geometry in that builder. The helpers below place parts by
 * changing the builder's current transform, and for plates its surface, and put the old values
 * back, so calls can be nested or follow each other without affecting later parts. The surfaces at
 * the top are shared by the shape methods across the partial class.
 */
namespace GreyBastion.Art;

/// <summary>Builds the meshes of items. All are about one unit across and face -z.</summary>
public static partial class ItemMeshes
{
    /// <summary>
    /// Surfaces that do not depend on the look. Most are looked up by name while the type is being
    /// initialised, so an exception from a lookup would surface as a TypeInitializationException
    /// and block the whole class, not just one item. The three with a colour written here are iron,
    /// dark and cork.
    /// </summary>
    private static readonly Surface gold = ItemMaterials.Of("gold"),
        brass = ItemMaterials.Of("brass"),
        copper = ItemMaterials.Of("copper"),
        steel = ItemMaterials.Of("steel"),
        iron = new(Colour.Hex(0x59616D), 0.5f, 0.8f),
        dark = new(Colour.Hex(0x2A2F38), 0.6f, 0.4f),
        leather = ItemMaterials.Of("leather"),
        paper = ItemMaterials.Of("paper"),
        card = ItemMaterials.Of("card"),
        wood = ItemMaterials.Of("wood"),
        cork = new(Colour.Hex(0xB98A56), 0.85f);

    /// <summary>Turns a plate to face a camera that looks along z.</summary>
    private static readonly Matrix4x4 front = Matrix4x4.CreateRotationY(MathF.PI / 2);

    /// <summary>
    /// One entry per shape. Methods that need the whole model are listed directly, while the
    /// lambdas pick out the builder, metal, colour or symbol for methods with narrower parameters.
    /// Some shapes share a method and differ by an argument, such as Flask and Elixir, or the two
    /// kinds of rounds. The entries are set through the indexer, so a repeated key would silently
    /// replace the earlier one instead of throwing. Only delegates are stored; nothing is built
    /// until Make runs one.
    /// </summary>
    private static readonly Dictionary<ItemShape, Action<ItemModel>> shapes = new()
    {
        [ItemShape.Coins] = static m => Coins(m.Builder, m.Metal.Albedo),
        [ItemShape.Gem] = static m => Gem(m.Builder, m.Colour),
        [ItemShape.Ingots] = static m => Ingots(m.Builder, m.Metal),
        [ItemShape.Crystal] = static m => Crystal(m.Builder, m.Colour),
        [ItemShape.Ore] = static m => Ore(m.Builder, m.Metal, m.Colour),
        [ItemShape.Basalt] = Basalt,
        [ItemShape.Plates] = static m => Plates(m.Builder, m.Metal),
        [ItemShape.Stone] = static m => Stone(m.Builder, m.Colour, m.Symbol),
        [ItemShape.Medal] = static m => Medal(m.Builder, m.Metal, m.Colour, m.Symbol),
        [ItemShape.Charm] = Charm,
        [ItemShape.Rune] = static m => Rune(m.Builder, m.Colour, m.Symbol),
        [ItemShape.Spark] = static m => Spark(m.Builder, m.Colour),
        [ItemShape.Core] = Core,
        [ItemShape.Booster] = Booster,
        [ItemShape.Flask] = static m => Flask(m.Builder, m.Colour, m.Symbol, true),
        [ItemShape.Elixir] = static m => Flask(m.Builder, m.Colour, m.Symbol, false),
        [ItemShape.Box] = static m => Box(m.Builder, m.Metal, m.Colour, m.Symbol),
        [ItemShape.CoinChest] = CoinChest,
        [ItemShape.Pouch] = static m => Pouch(m.Builder, m.Colour),
        [ItemShape.Book] = static m => Book(m.Builder, m.Metal, m.Colour, m.Symbol),
        [ItemShape.Notebook] = Notebook,
        [ItemShape.Scroll] = Scroll,
        [ItemShape.Card] = static m => Card(m.Builder, m.Metal, m.Colour, m.Symbol, 0),
        [ItemShape.Cards] = static m => Cards(m),
        [ItemShape.Ticket] = static m => Ticket(m.Builder, m.Colour, m.Symbol),
        [ItemShape.PistolRounds] = static m => Rounds(m.Builder, false),
        [ItemShape.RifleRounds] = static m => Rounds(m.Builder, true),
        [ItemShape.AmmoPouch] = AmmoPouch,
        [ItemShape.Bar] = static m => Bar(m.Builder, m.Colour),
        [ItemShape.Canister] = static m => Canister(m.Builder, m.Colour),
        [ItemShape.Backpack] = Backpack,
        [ItemShape.PotionBelt] = PotionBelt,
        [ItemShape.Flare] = Flare,
        [ItemShape.Cloth] = static m => Cloth(m.Builder, m.Colour),
        [ItemShape.Hide] = Hide,
        [ItemShape.LeatherRoll] = LeatherRoll,
        [ItemShape.ScrapMetal] = ScrapMetal,
        [ItemShape.SteelScales] = SteelScales,
        [ItemShape.Tiles] = Tiles,
        [ItemShape.CarbonShell] = CarbonShell,
        [ItemShape.LivingMetal] = LivingMetal,
        [ItemShape.Needle] = Needle,
        [ItemShape.SewingKit] = SewingKit,
        [ItemShape.Awl] = Awl,
        [ItemShape.Shears] = Shears,
        [ItemShape.Thimble] = Thimble,
        [ItemShape.Parts] = Parts,
        [ItemShape.VenomGland] = VenomGland,
        [ItemShape.Loaf] = Loaf,
        [ItemShape.StaleBread] = StaleBread,
        [ItemShape.Jerky] = Jerky,
        [ItemShape.BoiledPotato] = BoiledPotato,
        [ItemShape.BakedPotato] = BakedPotato,
        [ItemShape.Carrot] = Carrot,
        [ItemShape.ChiliPepper] = ChiliPepper,
        [ItemShape.Sardines] = Sardines,
        [ItemShape.FortuneCookie] = FortuneCookie,
        [ItemShape.Steak] = Steak,
        [ItemShape.CarrotCake] = CarrotCake,
        [ItemShape.HoneyCake] = HoneyCake,
        [ItemShape.LemonPie] = LemonPie,
        [ItemShape.ChiliConCarne] = ChiliConCarne,
        [ItemShape.ChickenSoup] = ChickenSoup,
        [ItemShape.Salmon] = Salmon,
        [ItemShape.IcedTea] = IcedTea,
        [ItemShape.Peanuts] = Peanuts,
        [ItemShape.IceCream] = IceCream,
        [ItemShape.Mug] = Mug,
        [ItemShape.HotCocoa] = HotCocoa,
        [ItemShape.HerbalTea] = HerbalTea,
        [ItemShape.GinsengTea] = GinsengTea,
        [ItemShape.RoyalFeast] = RoyalFeast,
        [ItemShape.Tin] = Tin,
        [ItemShape.MusicBox] = MusicBox,
        [ItemShape.PocketWatch] = PocketWatch,
        [ItemShape.MantelClock] = MantelClock,
        [ItemShape.Photograph] = Photograph,
        [ItemShape.TinSoldier] = TinSoldier,
        [ItemShape.Chocolate] = Chocolate,
        [ItemShape.Paperback] = Paperback,
        [ItemShape.Harmonica] = Harmonica,
        [ItemShape.Doll] = Doll,
        [ItemShape.Spoon] = Spoon,
        [ItemShape.DeskLamp] = DeskLamp,
        [ItemShape.Typewriter] = Typewriter,
        [ItemShape.Bottle] = Bottle,
        [ItemShape.RecordPlayer] = RecordPlayer,
        [ItemShape.Painting] = Painting,
        [ItemShape.Umbrella] = Umbrella,
        [ItemShape.ChessSet] = ChessSet,
        [ItemShape.Newspaper] = Newspaper,
        [ItemShape.Radio] = Radio,
        [ItemShape.Violin] = Violin,
        [ItemShape.Candle] = Candle,
        [ItemShape.PlayingCards] = PlayingCards,
        [ItemShape.CrystalVase] = CrystalVase,
        [ItemShape.JeweledEgg] = JeweledEgg,
        [ItemShape.CrownJewel] = CrownJewel,
        [ItemShape.RubberDuck] = RubberDuck,
        [ItemShape.SnowGlobe] = SnowGlobe,
        [ItemShape.PostcardAlbum] = PostcardAlbum,
        [ItemShape.WoolGlove] = WoolGlove,
        [ItemShape.RubberGlove] = RubberGlove,
        [ItemShape.LeatherGlove] = LeatherGlove,
        [ItemShape.FingerlessGlove] = FingerlessGlove,
        [ItemShape.TacticalGlove] = TacticalGlove,
        [ItemShape.Gauntlet] = Gauntlet,
        [ItemShape.BoxingWraps] = BoxingWraps,
        [ItemShape.FlipFlops] = FlipFlops,
        [ItemShape.NeckChain] = NeckChain,
        [ItemShape.Pendant] = Pendant,
        [ItemShape.GemPendant] = GemPendant,
        [ItemShape.Medallion] = Medallion,
        [ItemShape.BottleCaps] = BottleCaps,
        [ItemShape.Locket] = Locket,
        [ItemShape.Collar] = Collar,
        [ItemShape.TowerHeart] = TowerHeart,
        [ItemShape.Band] = Band,
        [ItemShape.GemRing] = GemRing,
        [ItemShape.StoneRing] = StoneRing,
        [ItemShape.SignetRing] = SignetRing,
        [ItemShape.TwistedRing] = TwistedRing,
        [ItemShape.KeyRing] = KeyRing,
        [ItemShape.HexNut] = HexNut,
        [ItemShape.CanTab] = CanTab,
        [ItemShape.EclipseRing] = EclipseRing,
        [ItemShape.CurtainRing] = CurtainRing,
        [ItemShape.RoundGlasses] = RoundGlasses,
        [ItemShape.Sunglasses] = Sunglasses,
        [ItemShape.ReadingGlasses] = ReadingGlasses,
        [ItemShape.StarGlasses] = StarGlasses,
        [ItemShape.Aviators] = Aviators,
        [ItemShape.CardboardGlasses] = CardboardGlasses,
        [ItemShape.CrackedGlasses] = CrackedGlasses,
        [ItemShape.OracleLenses] = OracleLenses,
        [ItemShape.Goggles] = Goggles,
        [ItemShape.SwimGoggles] = SwimGoggles,
        [ItemShape.SkiGoggles] = SkiGoggles,
        [ItemShape.SafetyGoggles] = SafetyGoggles,
        [ItemShape.Visor] = Visor,
        [ItemShape.NightGoggles] = NightGoggles,
        [ItemShape.Monocle] = Monocle,
        [ItemShape.Eyepatch] = Eyepatch,
        [ItemShape.Emblem] = Emblem,
        [ItemShape.VampireKiss] = VampireKiss,
        [ItemShape.Heart] = Heart,
        [ItemShape.PiercedHeart] = PiercedHeart,
        [ItemShape.Cannon] = Cannon,
        [ItemShape.BurningWheel] = BurningWheel,
        [ItemShape.Cradle] = Cradle,
        [ItemShape.Eyeball] = Eyeball,
        [ItemShape.Target] = Target,
        [ItemShape.Rook] = Rook,
        [ItemShape.Dice] = Dice,
        [ItemShape.BatteringRam] = BatteringRam,
        [ItemShape.Train] = Train,
        [ItemShape.Comet] = Comet,
        [ItemShape.TowerShield] = TowerShield,
        [ItemShape.FuseBomb] = FuseBomb,
        [ItemShape.Slippers] = Slippers,
        [ItemShape.Keg] = Keg,
        [ItemShape.Dynamite] = Dynamite,
        [ItemShape.OpenTin] = OpenTin,
        [ItemShape.Drill] = Drill,
        [ItemShape.Padlock] = Padlock,
        [ItemShape.Drum] = Drum,
        [ItemShape.Thorns] = Thorns,
        [ItemShape.Rat] = Rat,
        [ItemShape.Snake] = Snake,
        [ItemShape.BallAndChain] = BallAndChain,
        [ItemShape.Syringe] = Syringe,
        [ItemShape.Mist] = Mist,
        [ItemShape.Dumbbell] = Dumbbell,
        [ItemShape.Pills] = Pills,
        [ItemShape.Spring] = Spring,
        [ItemShape.Siren] = Siren,
        [ItemShape.Owl] = Owl,
        [ItemShape.Salamander] = Salamander,
        [ItemShape.Bear] = Bear,
        [ItemShape.Plug] = Plug,
        [ItemShape.Coil] = Coil,
        [ItemShape.SparkGap] = SparkGap,
        [ItemShape.Cage] = Cage,
        [ItemShape.Matchbox] = Matchbox,
        [ItemShape.Campfire] = Campfire,
        [ItemShape.FireBowl] = FireBowl,
        [ItemShape.IceCube] = IceCube,
        [ItemShape.AmmoBelt] = AmmoBelt,
        [ItemShape.Ghost] = Ghost,
    };

    /// <summary>The mesh of an item.</summary>
    public static MeshData Make(ItemLook look)
    {
        // Each call gets a new model, so no tilt, surface or geometry carries over from one item
        // to the next.
        var model = new ItemModel(look);
        // A shape without an entry throws KeyNotFoundException here, so a new ItemShape value
        // needs a line in the table before a look can use it.
        shapes[look.Shape](model);
        // This must come after the shape method has run, since its only output is what it added to
        // the builder.
        return model.Builder.Build();
    }

    /// <summary>Turns what follows, in degrees, and moves it.</summary>
    internal static Matrix4x4 Transform(float x, float y, float z, Vector3 offset = default) =>
        Matrix4x4.CreateFromQuaternion(Angles.Rotation(x, y, z)) * Matrix4x4.CreateTranslation(offset);

    /// <summary>Adds a disc that faces -z.</summary>
    internal static void Disc(HardSurfaceBuilder builder, Vector3 at, float radius, float thickness, int sides = 32)
    {
        // The surface is neither set nor saved here: the disc takes the one the builder currently
        // has, so callers choose it beforehand, unlike with Plate.
        var old = builder.Transform;
        // With these matrices the leftmost factor applies first: turn, then move, then whatever
        // transform was already active. The quarter turn about x sends the lathe's axis from +y to
        // +z, so the profile's negative end becomes the front.
        builder.Transform = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(at) * old;
        // The bevel is at most 0.02 and never more than a third of the thickness, so at least a
        // third of the side stays straight. A disc 0.24 thick gets 0.02, one 0.03 thick gets 0.01.
        // The radius should be larger than the bevel, or the faces have no width left.
        var (half, edge) = (thickness / 2, MathF.Min(0.02f, thickness / 3));
        // Pairs of height and radius, from the middle of the front face over the bevelled side to
        // the middle of the back. The disc is therefore centred on the given position and reaches
        // half its thickness to either side.
        builder.Lathe([(-half, 0.001f), (-half, radius - edge), (-half + edge, radius), (half - edge, radius), (half, radius - edge), (half, 0.001f)], sides);
        builder.Transform = old;
    }

    /// <summary>Adds a plate that faces -z.</summary>
    internal static void Plate(HardSurfaceBuilder builder, Surface surface, ReadOnlySpan<Vector2> outline, Vector3 at, float thickness, float size)
    {
        // The corners are copied because the outline is read-only here and often a shared array,
        // such as a symbol's or a lens's.
        var (old, before, corners) = (builder.Transform, builder.Surface, new Vector2[outline.Length]);
        for (var i = 0; i < corners.Length; i++)
            corners[i] = outline[i] * size;
        builder.Surface = surface;
        // The quarter turn about y sends local +x to -z and local +z to +x and leaves y alone. It
        // has to come before the move, otherwise it would swing the position around the origin
        // too.
        builder.Transform = front * Matrix4x4.CreateTranslation(at) * old;
        // The bevel is capped at a quarter of the thickness, so thin plates keep a straight edge:
        // 0.06 gives 0.012, while 0.03 gives 0.0075. The cap takes effect below a thickness of
        // 0.048.
        builder.Plate(corners, thickness, MathF.Min(0.012f, thickness / 4));
        (builder.Transform, builder.Surface) = (old, before);
    }

    /// <summary>Adds a symbol that faces -z.</summary>
    internal static void AddSymbol(HardSurfaceBuilder builder, Surface surface, Symbol symbol, Vector3 at, float size, float thickness = 0.05f)
    {
        // A symbol can consist of several outlines. They share one position and size, which keeps
        // their places relative to each other, and since Plate restores the transform, the moves
        // do not add up.
        foreach (var part in SymbolOutlines.Of(symbol))
            Plate(builder, surface, part, at, thickness, size);
    }

    /// <summary>
    /// Runs a build step in a local coordinate system. Only the transform is restored, so a surface
    /// set inside the step stays active afterwards.
    /// </summary>
    private static void WithTransform(HardSurfaceBuilder builder, Matrix4x4 transform, Action build)
    {
        var old = builder.Transform;
        // The new transform applies first and the old one after it, so nested calls compose from
        // the inside out.
        builder.Transform = transform * old;
        build();
        // Restoring the saved value, rather than undoing the matrix, also discards changes the
        // step itself made to the transform.
        builder.Transform = old;
    }

    /// <summary>
    /// The last argument is the strength of the glow. Callers go above 1 for the brightest parts,
    /// such as 1.2 for the signs on the oracle's lenses.
    /// </summary>
    private static Surface Glowing(Colour colour, float glow = 0.5f) => new(colour, 0.22f, 0.1f, glow);

    /// <summary>
    /// Takes the colour as a hexadecimal RGB number and sets just the second value, 0.85; the
    /// remaining ones keep the defaults of Surface, so the result differs from Glowing in more than
    /// its colour.
    /// </summary>
    private static Surface Dull(int rgb) => new(Colour.Hex(rgb), 0.85f);
}

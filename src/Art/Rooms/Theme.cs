using System.Collections.Concurrent;

namespace GreyBastion.Art;

/// <summary>
/// The looks of a floor: how its walls, doorways and ceilings are built, what stands around, and how it is lit.
/// Pieces of walls are built with the wall's foot at the origin and the room towards +z.
/// </summary>
public abstract class Theme
{
    /// <summary>How high the middle of the beam over a doorway is.</summary>
    private const float Beam = 4.3f;

    private readonly ConcurrentDictionary<(string Kind, int Width, int Height, int Variant), Kept<Model>> cache = new();

    /// <summary>Lighting and fog.</summary>
    public abstract Mood Mood { get; }

    /// <summary>The colour of the lights that mark the main path.</summary>
    public abstract Colour GuideColour { get; }

    /// <summary>What the floor is made of.</summary>
    public abstract Surface Floor { get; }

    /// <summary>The footstep sound of its floor.</summary>
    public virtual FloorMaterial Ground => FloorMaterial.Stone;

    /// <summary>Its ambient sound, one of <see cref="Ambiences"/>.</summary>
    public virtual string Ambience => "Stone";

    /// <summary>The weathering of floors, and the size of their plates.</summary>
    public virtual Weathering FloorWear => new(0.6f, 0.3f, 0.3f, 2);

    /// <summary>The weathering of walls, and the length of their stones.</summary>
    public virtual Weathering WallWear => new(0.7f, 0.6f, 0, 1.2f);

    /// <summary>The weathering of everything else.</summary>
    public virtual Weathering Wear => new(0.55f, 0.6f, 0);

    /// <summary>Whether there is a ceiling; otherwise the sky is seen.</summary>
    public virtual bool HasCeiling => true;

    /// <summary>Whether its doors hang on hinges; otherwise they slide.</summary>
    public virtual bool HasHinges => false;

    /// <summary>What shuts its entrance chamber.</summary>
    public virtual ShutterKind Shutter => ShutterKind.Slats;

    /// <summary>What comes out of its floor vents.</summary>
    public virtual VentKind Vents => VentKind.None;

    /// <summary>How many different bays its walls have.</summary>
    public virtual int Bays => 3;

    /// <summary>The preferred width of a wall bay, in metres.</summary>
    public virtual float BayWidth => 4;

    /// <summary>The collision radius of its pillars, in metres.</summary>
    public virtual float PillarRadius => 0.25f;

    /// <summary>All props of the theme.</summary>
    public IReadOnlyList<RoomProp> Props => field ??= [.. CreateProps()];

    /// <summary>The lamp of its walls, built at the height where it hangs.</summary>
    public abstract RoomProp WallLamp { get; }

    /// <summary>The lamp over its larger chambers. It hangs from y = 0.</summary>
    public abstract RoomProp HangingLamp { get; }

    /// <summary>The light over doorways on the main path. Its origin is the doorway's threshold.</summary>
    public virtual RoomProp GuideLamp =>
        field ??= new(
            "guide",
            PropPlacement.Ceiling,
            new(1.2f, 0.2f, 0.3f),
            builder =>
            {
                builder.Surface = new(Colour.Hex(0x1C1E22), 0.5f, 0.6f);
                builder.Box(new(0, Beam, 0.42f), new(1.1f, 0.2f, 0.3f), 0.02f, Sides.Back);
                builder.Surface = Walls.Light(GuideColour, 6);
                builder.Box(new(0, Beam, 0.58f), new(0.9f, 0.08f, 0.04f), 0.015f, Sides.Back);
            }
        )
        {
            Lights = [new(new(0, Beam - 0.2f, 0.9f), GuideColour, 0.9f, 6.5f)],
        };

    /// <summary>Arrows on the floor that show the way on.</summary>
    public RoomProp GuideMarks =>
        field ??= new(
            "guide marks",
            PropPlacement.Floor,
            new(1.2f, 0.02f, 2.6f),
            builder =>
            {
                builder.Surface = Walls.Light(GuideColour, 1.6f);
                for (var mark = -1; mark <= 1; mark++)
                for (var side = -1; side <= 1; side += 2)
                    builder.Beam(new(0, 0.025f, mark * 0.85f + 0.25f), new(side * 0.5f, 0.025f, mark * 0.85f - 0.2f), 0.15f, 0.03f, 0);
            }
        );

    /// <summary>The gate or lift at the entrance and the exit. It stands against a wall.</summary>
    public abstract RoomProp Portal { get; }

    /// <summary>A piece of wall between two pillars.</summary>
    public virtual Model Bay(float width, float height, int variant) =>
        Cached("bay", width, height, variant, builder => BuildBay(builder, width, height, variant));

    /// <summary>The pipes along a piece of wall, apart from it, so that the camera can see through them.</summary>
    public virtual Model Pipes(float width, float height, int variant) =>
        Cached(
            "pipes",
            width,
            height,
            variant,
            builder =>
            {
                builder.OccludeByPlane(Vector3.UnitZ);
                BuildPipes(builder, width, height, variant);
            }
        );

    /// <summary>What stands where two bays meet, and in corners.</summary>
    public virtual Model Pillar(float height) => Cached("pillar", 0, height, 0, builder => BuildPillar(builder, height));

    /// <summary>The frame of an opening of the given size in a wall of the given height, with the wall above it.</summary>
    public virtual Model Gate(float width, float opening, float height, bool isOnMainPath) =>
        Cached(isOnMainPath ? "gate" : "door", width * 100 + opening, height, 0, builder => BuildGate(builder, width, opening, height, isOnMainPath));

    /// <summary>What hangs below a ceiling between four pillars: beams, pipes, panels. Its top is at y = 0.</summary>
    public Model CeilingPanel(float width, float depth, int variant) =>
        Cached("vault", width, depth, variant, builder => BuildCeilingPanel(builder, width, depth, variant));

    protected abstract IEnumerable<RoomProp> CreateProps();

    /// <summary>Variant 0 leaves room for a lamp.</summary>
    protected abstract void BuildBay(ModelBuilder builder, float width, float height, int variant);

    protected virtual void BuildPipes(ModelBuilder builder, float width, float height, int variant) { }

    protected abstract void BuildPillar(ModelBuilder builder, float height);

    protected abstract void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnMainPath);

    protected abstract void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant);

    private Model Cached(string kind, float width, float height, int variant, Action<ModelBuilder> build) =>
        cache.GetOrAdd((kind, (int)MathF.Round(width * 100), (int)MathF.Round(height * 100), variant), _ => new(() => Model.Of(build, isBackdrop: true))).Value;
}

using System.Collections.Concurrent;

namespace GreyBastion.Art;

/// <summary>
/// The looks of a floor: how its walls, doorways and ceilings are built, what stands around, and how it is lit.
/// Pieces of walls are built with the wall's foot at the origin and the room towards +z.
/// </summary>
public abstract class Theme
{
    private readonly ConcurrentDictionary<(string Kind, int Width, int Height, int Variant), Lazy<Model>> pieces = new();

    /// <summary>Light and air.</summary>
    public abstract Mood Mood { get; }

    /// <summary>The colour of the lights that show the way on.</summary>
    public abstract Colour Guide { get; }

    /// <summary>What the floor is made of.</summary>
    public abstract Surface Floor { get; }

    /// <summary>What steps sound like on it.</summary>
    public virtual Ground Ground => Ground.Stone;

    /// <summary>What is heard when nothing happens, one of <see cref="Airs"/>.</summary>
    public virtual string Air => "Stone";

    /// <summary>What time did to floors, and the size of their plates.</summary>
    public virtual Weathering FloorWear => new(0.6f, 0.3f, 0.3f, 2);

    /// <summary>What time did to walls, and the length of their stones.</summary>
    public virtual Weathering WallWear => new(0.7f, 0.6f, 0, 1.2f);

    /// <summary>What time did to everything else.</summary>
    public virtual Weathering Wear => new(0.55f, 0.6f, 0);

    /// <summary>Whether there is a ceiling; otherwise the sky is seen.</summary>
    public virtual bool HasCeiling => true;

    /// <summary>Whether its doors hang on hinges; otherwise they slide.</summary>
    public virtual bool HasHinges => false;

    /// <summary>What its gratings breathe out.</summary>
    public virtual Breath Vents => Breath.None;

    /// <summary>How many different bays its walls have.</summary>
    public virtual int Bays => 3;

    /// <summary>How wide a bay of its walls wants to be, in metres.</summary>
    public virtual float BayWidth => 4;

    /// <summary>How far its pillars keep fighters and cameras from their middle, in metres.</summary>
    public virtual float PillarRadius => 0.25f;

    /// <summary>Everything that may stand around.</summary>
    public IReadOnlyList<Fixture> Fixtures => field ??= [.. Furnish()];

    /// <summary>The lamp of its walls, built at the height where it hangs.</summary>
    public abstract Fixture WallLamp { get; }

    /// <summary>The lamp over its larger chambers. It hangs from y = 0.</summary>
    public abstract Fixture HangingLamp { get; }

    /// <summary>The light over doorways on the way. It stands below the doorway's middle.</summary>
    public virtual Fixture GuideLamp => field ??= new("guide", Stand.Ceiling, new(1.2f, 0.2f, 0.3f), mason =>
    {
        mason.Surface = new(Colour.Hex(0x1C1E22), 0.5f, 0.6f);
        mason.Box(new(0, 3.74f, 0.42f), new(1.1f, 0.2f, 0.1f), 0.02f, Sides.Back);
        mason.Surface = Walls.Light(Guide, 6);
        mason.Box(new(0, 3.74f, 0.48f), new(0.9f, 0.08f, 0.04f), 0.015f, Sides.Back);
    })
    { Shines = [new(new(0, 3.55f, 0.9f), Guide, 0.9f, 6.5f)] };

    /// <summary>The gate or lift by which one comes and goes. It stands against a wall.</summary>
    public abstract Fixture Portal { get; }

    /// <summary>A piece of wall between two pillars.</summary>
    public Model Bay(float width, float height, int variant) => Piece("bay", width, height, variant, mason => BuildBay(mason, width, height, variant));

    /// <summary>What stands where two bays meet, and in corners.</summary>
    public Model Pillar(float height) => Piece("pillar", 0, height, 0, mason => BuildPillar(mason, height));

    /// <summary>The frame of an opening of the given size in a wall of the given height, with the wall above it.</summary>
    public Model Gate(float width, float opening, float height, bool isOnWay) =>
        Piece(isOnWay ? "gate" : "door", width * 100 + opening, height, 0, mason => BuildGate(mason, width, opening, height, isOnWay));

    /// <summary>What hangs below a ceiling between four pillars: beams, pipes, panels. Its top is at y = 0.</summary>
    public Model Vault(float width, float depth, int variant) => Piece("vault", width, depth, variant, mason => BuildVault(mason, width, depth, variant));

    protected abstract IEnumerable<Fixture> Furnish();

    /// <summary>Variant 0 leaves room for a lamp.</summary>
    protected abstract void BuildBay(Mason mason, float width, float height, int variant);

    protected abstract void BuildPillar(Mason mason, float height);

    protected abstract void BuildGate(Mason mason, float width, float opening, float height, bool isOnWay);

    protected abstract void BuildVault(Mason mason, float width, float depth, int variant);

    private Model Piece(string kind, float width, float height, int variant, Action<Mason> build) =>
        pieces.GetOrAdd((kind, (int)MathF.Round(width * 100), (int)MathF.Round(height * 100), variant), _ => new(() => Model.Of(build, isBackdrop: true))).Value;
}

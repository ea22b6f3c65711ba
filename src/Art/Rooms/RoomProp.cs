namespace GreyBastion.Art;

/// <summary>A prop that furnishes rooms, with the rules for placing it. Its origin is the centre of its base; its back faces -z.</summary>
public sealed class RoomProp(string name, PropPlacement placement, Vector3 size, Action<ModelBuilder> build)
{
    private readonly Kept<Model> model = new(() => Model.Of(build));

    public string Name => name;

    /// <summary>Where it may be placed.</summary>
    public PropPlacement Placement => placement;

    /// <summary>Its width, height and depth in metres.</summary>
    public Vector3 Size => size;

    /// <summary>How often it is chosen, compared with others.</summary>
    public float Weight { get; init; } = 1;

    /// <summary>Whether it is always aligned with the walls.</summary>
    public bool IsAligned { get; init; } = placement == PropPlacement.Centre;

    /// <summary>How many may stand in a row.</summary>
    public int MaxInRow { get; init; } = 1;

    /// <summary>Whether it stands in the room, and stops fighters and shots. Litter, stains and what hangs high don't.</summary>
    public bool IsSolid { get; init; } = placement is PropPlacement.Wall or PropPlacement.Free or PropPlacement.Centre;

    /// <summary>Whether it is seen only from the side that its wall is seen from, as a lamp or a window on it is.</summary>
    public bool IsPartOfWall
    {
        get => field || placement == PropPlacement.Wall && !IsSolid;
        init;
    }

    /// <summary>Its collision boxes; empty for one box as large as a solid prop.</summary>
    public IReadOnlyList<(Vector3 Middle, Vector3 Size)> Colliders { get; init; } = [];

    /// <summary>The lights on it.</summary>
    public IReadOnlyList<PropLight> Lights { get; init; } = [];

    /// <summary>For each light, the middle of the lamp or fire that it seems to come from; null when there is none.</summary>
    public IReadOnlyList<Vector3?> Halos => field ??= [.. Lights.Select(FindSource)];

    /// <summary>Whether the stains around it are blood, which players can turn off.</summary>
    public bool IsBloody { get; init; }

    /// <summary>The chambers that it suits; null for all.</summary>
    public Func<ChamberRole, bool>? Suits { get; init; }

    /// <summary>The screens that run on it.</summary>
    public IReadOnlyList<PropScreen> Screens { get; init; } = [];

    /// <summary>The parts of it that move.</summary>
    public IReadOnlyList<MovingPart> Moving { get; init; } = [];

    /// <summary>The part of it that the player switches; null for none.</summary>
    public SwitchedPart? Switched { get; init; }

    /// <summary>The model of what stands still, built when it is first needed.</summary>
    public Model Model => model.Value;

    /// <summary>Builds all its models ahead of time.</summary>
    public void Prepare()
    {
        _ = Model;
        foreach (var part in Moving)
            part.Look.Prepare();
        Switched?.OffLook.Prepare();
        Switched?.OnLook.Prepare();
    }

    private Vector3? FindSource(PropLight light)
    {
        const float Reach = 1.2f,
            LeastGlow = 2;
        var shining = (Model.Plain?.Vertices ?? [])
            .Where(static vertex => vertex.Surface.Glow >= LeastGlow)
            .Select(static vertex => vertex.Position)
            .Concat(Model.Fires.Select(static fire => fire.Foot + Vector3.UnitY * (fire.Height * 0.4f)))
            .Where(point => Vector3.Distance(point, light.Position) < Reach)
            .ToArray();
        return shining.Length == 0 ? null : shining.Aggregate(Vector3.Add) / shining.Length;
    }
}

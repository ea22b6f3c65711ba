namespace GreyBastion.Art;

/// <summary>A part of a prop that never stands still. It is built around its own middle.</summary>
/// <param name="Motion">What it does.</param>
/// <param name="Middle">Its place on the prop.</param>
/// <param name="Seconds">How long a turn, or one way up or down, takes.</param>
/// <param name="Build">Builds it.</param>
public sealed record MovingPart(PartMotion Motion, Vector3 Middle, float Seconds, Action<ModelBuilder> Build)
{
    /// <summary>What it turns about.</summary>
    public Vector3 Axis { get; init; } = Vector3.UnitY;

    /// <summary>How far it rises, in metres.</summary>
    public float Height { get; init; }

    /// <summary>The point of the prop from which it hangs by a rope; null for none.</summary>
    public Vector3? HangsFrom { get; init; }

    /// <summary>The lights on it.</summary>
    public IReadOnlyList<PropLight> Lights { get; init; } = [];

    /// <summary>Its model and lights.</summary>
    public RoomProp Look => field ??= new("part", PropPlacement.Floor, default, Build) { Lights = Lights };
}

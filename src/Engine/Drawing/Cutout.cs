using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A hole through whatever stands between a camera and its subject.</summary>
/// <param name="Centre">The subject's centre.</param>
/// <param name="Radius">The hole's radius at the subject, in metres.</param>
/// <param name="Floor">The height of the floor, which is never cut.</param>
/// <param name="PropLayers">The layers that are cut entirely, and also next to the lens. Other static meshes lose only faces turned away from the subject.</param>
/// <param name="Other">A second subject, before which only props are cut.</param>
/// <param name="OtherRadius">The hole's radius at the second subject; 0 without one.</param>
public readonly record struct Cutout(
    Vector3 Centre,
    float Radius,
    float Floor,
    uint PropLayers,
    Vector3 Other = default,
    float OtherRadius = 0
)
{
    /// <summary>The most blocks that can be cut away at once.</summary>
    public const int MaxBlocks = 12;

    /// <summary>How far before a block the cut begins, to take the wall with its door frames and what hangs on it.</summary>
    public const float WallDepth = 0.9f;

    /// <summary>Blocks in which everything is cut away except floors, and how much of it, from 0 to 1.</summary>
    public IReadOnlyList<(Footprint Block, float Strength)> Blocks { get; init; } = [];
}

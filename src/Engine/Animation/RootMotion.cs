using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Root motion: a translation in metres and a turn in degrees.</summary>
public readonly record struct RootMotion(Vector3 Translation, float Turn = 0)
{
    /// <summary>The root motion from one point of a clip to another, in the space of the first.</summary>
    public static RootMotion Between(in RootMotion from, in RootMotion to) =>
        new(
            from.Turn == 0
                ? to.Translation - from.Translation
                : Vector3.Transform(to.Translation - from.Translation, Angles.Rotation(-from.Turn)),
            to.Turn - from.Turn
        );

    /// <summary>Interpolates between two root motions.</summary>
    public static RootMotion Mix(in RootMotion a, in RootMotion b, float towardsB) =>
        new(Vector3.Lerp(a.Translation, b.Translation, towardsB), a.Turn + (b.Turn - a.Turn) * towardsB);
}

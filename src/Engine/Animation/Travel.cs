using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>How far a body goes: a way in metres, and a turn in degrees.</summary>
public readonly record struct Travel(Vector3 Way, float Turn = 0)
{
    /// <summary>The step that leads from one place on a clip's way to another, as seen by somebody who stands at the first.</summary>
    public static Travel Between(in Travel from, in Travel to) =>
        new(from.Turn == 0 ? to.Way - from.Way : Vector3.Transform(to.Way - from.Way, Angles.Turn(-from.Turn)), to.Turn - from.Turn);

    /// <summary>Two steps, each done in part.</summary>
    public static Travel Mix(in Travel a, in Travel b, float towardsB) => new(Vector3.Lerp(a.Way, b.Way, towardsB), a.Turn + (b.Turn - a.Turn) * towardsB);
}

using System.Runtime.CompilerServices;
using Lanes = System.Runtime.Intrinsics.Vector256<float>;

namespace GreyBastion.Art;

/// <summary>Eight sample points in SIMD lanes, with the intermediate results of a <see cref="DistanceField"/> query.</summary>
internal struct SampleBatch
{
    public const int Count = 8;

    public Lanes X,
        Y,
        Z;

    /// <summary>The distance to the current chain, the current layer, its coat's region, and all earlier layers.</summary>
    public Lanes Chain,
        Own,
        Kept,
        All;

    /// <summary>The distance to the current layer without hems, and the same for the requested layer.</summary>
    public Lanes Bare,
        Shown;

    /// <summary>The current chain's distance before its last stroke, and the joint of its nearest stroke.</summary>
    public Lanes ChainBefore,
        ChainJoint;

    /// <summary>The distance, material and joint of the current layer's nearest chain.</summary>
    public Lanes Closest,
        OwnSurface,
        OwnJoint;

    /// <summary>The nearest (or requested) layer, and the material and joint there.</summary>
    public Lanes Layer,
        Surface,
        Joint;

    /// <summary>One lane; the index wraps at eight.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static ref float Lane(ref Lanes lanes, int point) => ref Unsafe.Add(ref Unsafe.As<Lanes, float>(ref lanes), point & Count - 1);
}

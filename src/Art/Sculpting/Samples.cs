using System.Runtime.CompilerServices;
using Lanes = System.Runtime.Intrinsics.Vector256<float>;

namespace GreyBastion.Art;

/// <summary>Eight points side by side, and what a <see cref="Field"/> has found out about them so far.</summary>
internal struct Samples
{
    public const int Count = 8;

    public Lanes X, Y, Z;

    /// <summary>The distance to the open chain, to the open layer, to what keeps its coat, and to all layers before it.</summary>
    public Lanes Chain, Own, Kept, All;

    /// <summary>The distance to the open layer without its hems, and the same of the layer that was asked for.</summary>
    public Lanes Bare, Shown;

    /// <summary>Of the open chain: its distance before its last stroke, and the joint of its nearest one.</summary>
    public Lanes ChainBefore, ChainJoint;

    /// <summary>Of the open layer's nearest chain: distance, material and joint.</summary>
    public Lanes Closest, OwnSurface, OwnJoint;

    /// <summary>The nearest layer or the one that was asked for, and material and joint there.</summary>
    public Lanes Layer, Surface, Joint;

    /// <summary>One of eight values; the ninth point is the first again.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static ref float Lane(ref Lanes lanes, int point) => ref Unsafe.Add(ref Unsafe.As<Lanes, float>(ref lanes), point & Count - 1);
}

using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>JIT options for the hot loops of sculpting.</summary>
internal static class HotPath
{
    /// <summary>Optimised from the first call: the first room's bodies can't wait for tiered compilation.</summary>
    public const MethodImplOptions Loop = MethodImplOptions.AggressiveOptimization;
}

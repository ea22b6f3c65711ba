using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>Marks where sculpting spends its time.</summary>
internal static class Hot
{
    /// <summary>Optimised from its first call: the bodies of the first room can't wait until the runtime has found out what is worth it.</summary>
    public const MethodImplOptions Loop = MethodImplOptions.AggressiveOptimization;
}

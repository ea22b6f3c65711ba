using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>The system's own libraries that a window, and .NET's encryption, need on Linux.</summary>
internal static class SystemLibraries
{
    private static readonly (string[] AnyOf, string Package)[] needed =
    [
        (["libX11.so.6"], "libx11-6"),
        (["libXi.so.6"], "libxi6"),
        (["libGL.so.1"], "libgl1 libgl1-mesa-dri"),
        (["libssl.so.3", "libssl.so.1.1", "libssl.so"], "libssl3"),
    ];

    /// <summary>The Debian packages to install, with spaces between them; empty when nothing is missing.</summary>
    public static string MissingPackages { get; } =
        OperatingSystem.IsLinux()
            ? string.Join(
                ' ',
                needed
                    .Where(static row => !row.AnyOf.Any(static name => NativeLibrary.TryLoad(name, out _)))
                    .Select(static row => row.Package)
            )
            : "";
}

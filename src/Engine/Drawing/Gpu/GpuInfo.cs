using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>Identifies this machine's graphics device.</summary>
internal static unsafe class GpuInfo
{
    private static readonly string[] softwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Software", "Basic Render", "GDI Generic"];

    /// <summary>The renderer's name, or empty when unknown. A window must be open.</summary>
    public static string Name
    {
        get
        {
            const uint renderer = 0x1F01;
            var library =
                OperatingSystem.IsWindows() ? "opengl32"
                : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
                : "libGL.so.1";
            if (!NativeLibrary.TryLoad(library, out var handle) || !NativeLibrary.TryGetExport(handle, "glGetString", out var getString))
                return "";
            return Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)getString)(renderer)) ?? "";
        }
    }

    /// <summary>Whether a name belongs to a software renderer.</summary>
    public static bool IsSoftwareRenderer(string name) => softwareRenderers.Any(name.Contains);
}

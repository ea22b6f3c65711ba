using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>What draws on this machine.</summary>
internal static unsafe class GpuCard
{
    private static readonly string[] processors = ["llvmpipe", "softpipe", "SwiftShader", "Software", "Basic Render", "GDI Generic"];

    /// <summary>Its name; empty when it doesn't tell. A window must be open.</summary>
    public static string Name
    {
        get
        {
            const uint renderer = 0x1F01;
            var library = OperatingSystem.IsWindows() ? "opengl32" : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1";
            if (!NativeLibrary.TryLoad(library, out var handle) || !NativeLibrary.TryGetExport(handle, "glGetString", out var ask))
                return "";
            return Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)ask)(renderer)) ?? "";
        }
    }

    /// <summary>Whether a thing of that name is the processor itself, doing without a graphics card.</summary>
    public static bool IsProcessor(string name) => processors.Any(name.Contains);
}

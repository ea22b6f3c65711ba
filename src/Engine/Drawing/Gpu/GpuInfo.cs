using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>What rlgl doesn't offer: which graphics device this machine has, a start of its work, and a reversed depth test.</summary>
internal static unsafe class GpuInfo
{
    private static readonly string[] softwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Software", "Basic Render", "GDI Generic"];

    private static readonly delegate* unmanaged<uint, nint> getString = (delegate* unmanaged<uint, nint>)Find("glGetString");
    private static readonly delegate* unmanaged<void> flush = (delegate* unmanaged<void>)Find("glFlush");
    private static readonly delegate* unmanaged<uint, void> setDepthFunction = (delegate* unmanaged<uint, void>)Find("glDepthFunc");

    /// <summary>The renderer's name, or empty when unknown. A window must be open.</summary>
    public static string Name
    {
        get
        {
            const uint renderer = 0x1F01;
            return getString == null ? "" : Marshal.PtrToStringUTF8(getString(renderer)) ?? "";
        }
    }

    /// <summary>Starts what was drawn so far without waiting for more.</summary>
    public static void Flush()
    {
        if (flush != null)
            flush();
    }

    /// <summary>Draws only what is behind what was drawn before, or only what isn't, as usual.</summary>
    public static void ReverseDepthTest(bool isReversed)
    {
        const uint lessOrEqual = 0x0203,
            greater = 0x0204;
        if (setDepthFunction != null)
            setDepthFunction(isReversed ? greater : lessOrEqual);
    }

    /// <summary>Whether a name belongs to a software renderer.</summary>
    public static bool IsSoftwareRenderer(string name) => softwareRenderers.Any(name.Contains);

    private static nint Find(string function)
    {
        var library =
            OperatingSystem.IsWindows() ? "opengl32"
            : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
            : "libGL.so.1";
        return NativeLibrary.TryLoad(library, out var handle) && NativeLibrary.TryGetExport(handle, function, out var address)
            ? address
            : 0;
    }
}

using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>The few calls of the X window system that input needs, as a 64-bit program sees them.</summary>
internal static unsafe partial class Xlib
{
    private const string Core = "libX11.so.6",
        Devices = "libXi.so.6",
        Drawing = "libGL.so.1";

    private static nint connection;

    /// <summary>Whether the libraries are available.</summary>
    public static bool IsAvailable { get; } =
        OperatingSystem.IsLinux()
        && Environment.Is64BitProcess
        && Array.TrueForAll([Core, Devices, Drawing], static name => NativeLibrary.TryLoad(name, out _));

    /// <summary>
    /// Whether a window needs an X display and none answers. The connection stays open, because a virtual display resets when its last
    /// client leaves.
    /// </summary>
    public static bool LacksScreen => IsAvailable && (connection != 0 ? connection : connection = XOpenDisplay(0)) == 0;

    [LibraryImport(Drawing)]
    public static partial nint glXGetCurrentDisplay();

    /// <summary>Replaces the decoder for one event type and returns the previous one.</summary>
    [LibraryImport(Core)]
    public static partial delegate* unmanaged<nint, Event*, void*, int> XESetWireToEvent(
        nint display,
        int type,
        delegate* unmanaged<nint, Event*, void*, int> unpack
    );

    [LibraryImport(Core)]
    public static partial nint XOpenDisplay(nint name);

    [LibraryImport(Core)]
    public static partial void XCloseDisplay(nint display);

    [LibraryImport(Core)]
    public static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport(Core)]
    public static partial void XSync(nint display, int discards);

    [LibraryImport(Core)]
    public static partial int XPending(nint display);

    [LibraryImport(Core)]
    public static partial void XNextEvent(nint display, Event* next);

    [LibraryImport(Core)]
    public static partial int XGetEventData(nint display, Event* about);

    [LibraryImport(Core)]
    public static partial void XFreeEventData(nint display, Event* about);

    [LibraryImport(Devices)]
    public static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport(Devices)]
    public static partial int XISelectEvents(nint display, nuint window, in EventMask masks, int count);

    /// <summary>An event of any type; which fields mean something depends on that.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    public struct Event
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(32)]
        public nuint Window;

        [FieldOffset(36)]
        public int DeviceEventType;

        [FieldOffset(40)]
        public nuint Property;

        [FieldOffset(48)]
        public DeviceEvent* Data;

        [FieldOffset(64)]
        public int X;

        [FieldOffset(68)]
        public int Y;

        [FieldOffset(84)]
        public int Button;
    }

    /// <summary>A touch event.</summary>
    [StructLayout(LayoutKind.Explicit)]
    public struct DeviceEvent
    {
        [FieldOffset(56)]
        public int Finger;

        [FieldOffset(104)]
        public double X;

        [FieldOffset(112)]
        public double Y;
    }

    /// <summary>The selected events of a device, one bit each.</summary>
    public readonly record struct EventMask(int Device, int Length, nint Bits);
}

using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>The few calls of the X window system that input needs, as a 64-bit program sees them.</summary>
internal static unsafe partial class Xlib
{
    private const string Core = "libX11.so.6",
        Devices = "libXi.so.6",
        Drawing = "libGL.so.1";

    /// <summary>The X11 number of the key with scan code 0.</summary>
    public const int FirstKeyCode = 8;

    /// <summary>Names the keyboard without knowing its number.</summary>
    public const uint AnyKeyboard = 0x100;

    /// <summary>Where the accents that wait for a letter begin among the symbols of keys, and where all of Unicode does.</summary>
    public const int FirstAccent = 0xfe50,
        FirstUnicode = 0x1000000;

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

    /// <summary>Whether windows have title bars and can be maximised. Only bare X displays lack the program for that.</summary>
    public static bool HasWindowManager => connection == 0 || XGetSelectionOwner(connection, XInternAtom(connection, "WM_S0", 0)) != 0;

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

    /// <summary>Puts an event before all that wait to be read.</summary>
    [LibraryImport(Core)]
    public static partial void XPutBackEvent(nint display, Event* first);

    /// <summary>Writes which keys are held, one bit each.</summary>
    [LibraryImport(Core)]
    public static partial void XQueryKeymap(nint display, byte* keys);

    [LibraryImport(Core)]
    public static partial int XkbGetState(nint display, uint keyboard, out KeyboardState state);

    [LibraryImport(Core)]
    public static partial nuint XkbKeycodeToKeysym(nint display, byte keyCode, int layout, int level);

    [LibraryImport(Core)]
    public static partial int XrmUniqueQuark();

    [LibraryImport(Core)]
    public static partial int XFindContext(nint display, nuint id, int table, out nint data);

    [LibraryImport(Core)]
    public static partial int XSaveContext(nint display, nuint id, int table, nint data);

    [LibraryImport(Core)]
    public static partial int XDisplayWidth(nint display, int screen);

    [LibraryImport(Core)]
    public static partial int XDisplayHeight(nint display, int screen);

    [LibraryImport(Core)]
    public static partial int XGetWindowProperty(
        nint display,
        nuint window,
        nuint property,
        nint from,
        nint length,
        int deletes,
        nuint type,
        out nuint foundType,
        out int bits,
        out nuint count,
        out nuint left,
        out void* values
    );

    [LibraryImport(Core)]
    public static partial int XFree(void* values);

    [LibraryImport(Core)]
    public static partial int XSendEvent(nint display, nuint window, int propagates, nint listeners, in Request request);

    [LibraryImport(Devices)]
    public static partial Device* XIQueryDevice(nint display, int device, out int count);

    [LibraryImport(Devices)]
    public static partial void XIFreeDeviceInfo(Device* devices);

    [LibraryImport(Devices)]
    public static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport(Devices)]
    public static partial int XISelectEvents(nint display, nuint window, in EventMask masks, int count);

    [LibraryImport(Core, StringMarshalling = StringMarshalling.Utf8)]
    public static partial nuint XInternAtom(nint display, string name, int mustExist);

    [LibraryImport(Core)]
    private static partial nuint XGetSelectionOwner(nint display, nuint selection);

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

        [FieldOffset(40)]
        public int FocusMode;

        [FieldOffset(44)]
        public int FocusDetail;

        [FieldOffset(48)]
        public DeviceEvent* Data;

        [FieldOffset(64)]
        public int X;

        [FieldOffset(68)]
        public int Y;

        [FieldOffset(72)]
        public int ScreenX;

        [FieldOffset(76)]
        public int ScreenY;

        [FieldOffset(84)]
        public int Button;

        [FieldOffset(84)]
        public int KeyCode;
    }

    /// <summary>Asks the window manager to change a window's state.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    public struct Request
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(32)]
        public nuint Window;

        [FieldOffset(40)]
        public nuint Message;

        [FieldOffset(48)]
        public int Bits;

        [FieldOffset(56)]
        public nint Action;

        [FieldOffset(64)]
        public nuint State;

        [FieldOffset(80)]
        public nint Source;
    }

    /// <summary>The state of the keyboard, of which the game needs the layout in use.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 32)]
    public struct KeyboardState
    {
        [FieldOffset(0)]
        public byte Layout;
    }

    /// <summary>What one value of a device means.</summary>
    [StructLayout(LayoutKind.Explicit)]
    public struct Axis
    {
        [FieldOffset(0)]
        public int Kind;

        [FieldOffset(8)]
        public int Number;

        [FieldOffset(24)]
        public double Min;

        [FieldOffset(32)]
        public double Max;

        [FieldOffset(52)]
        public int Mode;
    }

    /// <summary>An input device.</summary>
    [StructLayout(LayoutKind.Explicit)]
    public struct Device
    {
        [FieldOffset(0)]
        public int Id;

        [FieldOffset(28)]
        public int ClassCount;

        [FieldOffset(32)]
        public Axis** Classes;
    }

    /// <summary>A touch event, or a raw one.</summary>
    [StructLayout(LayoutKind.Explicit)]
    public struct DeviceEvent
    {
        /// <summary>The mouse, keyboard or touch screen that it came from.</summary>
        [FieldOffset(52)]
        public int Source;

        [FieldOffset(56)]
        public int Finger;

        /// <summary>Which of a raw event's values have changed, one bit each.</summary>
        [FieldOffset(72)]
        public byte* Changed;

        /// <summary>The changed values of a raw event, as the device told them.</summary>
        [FieldOffset(88)]
        public double* Values;

        [FieldOffset(104)]
        public double X;

        [FieldOffset(112)]
        public double Y;
    }

    /// <summary>The selected events of a device, one bit each.</summary>
    public readonly record struct EventMask(int Device, int Length, nint Bits);
}

using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace GreyBastion.Engine;

/// <summary>Corrects what mice report on X11.</summary>
internal static unsafe class X11Mice
{
    private const int GenericEvent = 35,
        ButtonPress = 4,
        ButtonRelease = 5,
        RawMotion = 17;

    /// <summary>The mice that moved so far, and whether one ever reported a negative number, which no position is.</summary>
    private static readonly Dictionary<int, bool> areRelative = [];

    /// <summary>The time of the last press that SDL took from the mouse itself.</summary>
    private static nuint pressedAt;

    /// <summary>The number of the pointer that all mice move.</summary>
    private static int pointer;

    /// <summary>
    /// Whether a mouse reports positions instead of movements, as those of remote desktops and virtual machines do. Any mouse counts as one
    /// until it has moved left or up for the first time.
    /// </summary>
    public static bool IsAbsolute(SDL_MouseID mouse) => areRelative.TryGetValue((int)mouse, out var isRelative) && !isRelative;

    /// <summary>Corrects an event; false if it must not reach SDL.</summary>
    public static bool Correct(nint received)
    {
        var next = (Event*)received;
        if (next->Type != GenericEvent)
            return true;
        var data = next->Data;
        if (next->Kind == RawMotion)
        {
            var isRelative = areRelative.GetValueOrDefault(data->Source);
            foreach (var value in new ReadOnlySpan<double>(data->Values, BitOperations.PopCount(*data->Changed & 3u)))
                isRelative |= value < 0;
            areRelative[data->Source] = isRelative;
            // SDL asks only once what the pointer's numbers mean, but under Xwayland it has an absolute mouse and a relative one.
            data->Device = data->Source;
        }
        else if (next->Kind == ButtonPress && data->Device != data->Source)
        {
            // The pointer repeats every press, but late if the window manager reads it first. A short click would then count twice.
            pointer = data->Device;
            return data->Time > pressedAt;
        }
        else if (next->Kind == ButtonPress && SDL_GetKeyboardFocus() != null && SDL_GetKeyboardFocus() == SDL_GetMouseFocus())
            pressedAt = data->Time;
        else if (next->Kind == ButtonRelease && SDL_GetMouseFocus() == null)
            // Outside the window SDL hears only the pointer. Without this, a click that gave the focus and ends there would never end.
            data->Device = pointer;
        return true;
    }

    /// <summary>An event of an input device, as a 64-bit program sees it.</summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct Event
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(36)]
        public int Kind;

        [FieldOffset(48)]
        public DeviceEvent* Data;
    }

    /// <summary>A press, a release or a movement.</summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct DeviceEvent
    {
        [FieldOffset(40)]
        public nuint Time;

        /// <summary>The mouse, or the pointer that it moves.</summary>
        [FieldOffset(48)]
        public int Device;

        /// <summary>The mouse.</summary>
        [FieldOffset(52)]
        public int Source;

        /// <summary>Which of a movement's values follow, one bit each. The first two are right and down.</summary>
        [FieldOffset(72)]
        public byte* Changed;

        [FieldOffset(88)]
        public double* Values;
    }
}

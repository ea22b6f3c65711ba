using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Follows mice that tell places in place of ways, as in remote desktops and virtual machines. Raylib takes every place for a way, which
/// would spin the view.
/// </summary>
internal sealed unsafe class X11Places(nint display)
{
    private const int AllDevices = 0,
        ValuatorClass = 2,
        AbsoluteMode = 1;

    /// <summary>No way is so long in both directions, except of a mouse that is jerked aside.</summary>
    private const float LongWay = 32;

    /// <summary>The pixels in one step of a mouse that tells places, by device. It is 0 for those that tell ways.</summary>
    private readonly Dictionary<int, Vector2> scales = [];

    private int source;
    private Vector2 told,
        way;

    /// <summary>How far the mouse moved since the last call; null if it tells ways.</summary>
    /// <param name="pointer">Where on the screen it led the pointer.</param>
    public Vector2? TakeWay(Vector2 pointer)
    {
        // Remote desktops place the pointer by a device that could also tell ways.
        if (scales.GetValueOrDefault(source) == default && MathF.Min(told.X, told.Y) > LongWay && told == pointer)
            scales[source] = Vector2.One;
        if (scales.GetValueOrDefault(source) == default)
        {
            told = default;
            return null;
        }
        var taken = way;
        way = default;
        return taken;
    }

    /// <summary>Reads what a mouse tells about itself.</summary>
    public void Note(in Xlib.DeviceEvent motion)
    {
        if (!scales.TryGetValue(motion.Source, out var scale))
            scales[motion.Source] = scale = ScaleOf(motion.Source);
        var before = told;
        var values = motion.Values;
        if ((*motion.Changed & 1) != 0)
            told.X = (float)*values++;
        if ((*motion.Changed & 2) != 0)
            told.Y = (float)*values;
        // No place is negative.
        if (MathF.Min(told.X, told.Y) < 0)
            scales[motion.Source] = default;
        if (source == motion.Source)
            way += (told - before) * scale;
        source = motion.Source;
    }

    /// <summary>A tablet has steps of its own, which cover the whole screen. Virtual machines imitate one.</summary>
    private Vector2 ScaleOf(int device)
    {
        var (scale, screen) = (Vector2.Zero, new Vector2(Xlib.XDisplayWidth(display, 0), Xlib.XDisplayHeight(display, 0)));
        // Asking for one device would end the game if that was unplugged a moment ago.
        var devices = Xlib.XIQueryDevice(display, AllDevices, out var count);
        if (devices == null)
            return scale;
        foreach (var found in new Span<Xlib.Device>(devices, count))
            for (var i = 0; found.Id == device && i < found.ClassCount; i++)
                if (*found.Classes[i] is { Kind: ValuatorClass, Mode: AbsoluteMode, Number: 0 or 1 } axis && axis.Max > axis.Min)
                    scale[axis.Number] = screen[axis.Number] / (float)(axis.Max - axis.Min);
        Xlib.XIFreeDeviceInfo(devices);
        return scale;
    }
}

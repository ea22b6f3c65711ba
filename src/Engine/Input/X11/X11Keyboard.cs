using System.Runtime.InteropServices;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Mends what the desktop's shortcuts and input methods do to the keyboard on X11, where Raylib doesn't.</summary>
internal sealed unsafe class X11Keyboard
{
    private const int KeyPress = 2,
        KeyRelease = 3,
        FocusIn = 9,
        ModeGrab = 1,
        DetailPointer = 5,
        KeyCodes = 256;

    /// <summary>The X11 id by which a window's keys pass its input method. No real id has this bit.</summary>
    private const nuint PastInputMethod = 1u << 31;

    private static X11Keyboard? listening;
    private static delegate* unmanaged<nint, Xlib.Event*, void*, int> unpack;

    private readonly bool[] held = new bool[KeyCodes];
    private readonly nint display;
    private readonly bool hasSecondId;
    private Xlib.Event lastKey;
    private bool isBack = true;

    private X11Keyboard(nint display, nuint window) => (this.display, hasSecondId) = (display, AddSecondId(display, window));

    /// <summary>Whether the player writes text, which needs the input method. Otherwise its box would cover the game, and Shift switch it.</summary>
    public bool IsTyping { private get; set; }

    /// <summary>Begins to listen to the window that was just opened; null on another window system.</summary>
    public static X11Keyboard? Listen(nuint window)
    {
        if (!Xlib.IsAvailable || Xlib.glXGetCurrentDisplay() is var display && display == 0)
            return null;
        listening = new(display, window);
        foreach (var type in (ReadOnlySpan<int>)[KeyPress, KeyRelease, FocusIn])
            unpack = Xlib.XESetWireToEvent(display, type, &Intercept);
        return listening;
    }

    /// <summary>
    /// Whether the keyboard has just come back from another window, or from a shortcut of the desktop such as a volume key. Raylib never
    /// hears which keys were let go during a shortcut, so it is told now.
    /// </summary>
    public bool HasReturned()
    {
        if (!isBack)
            return false;
        isBack = false;
        var down = stackalloc byte[KeyCodes / 8];
        Xlib.XQueryKeymap(display, down);
        for (var code = 0; code < KeyCodes; code++)
            if (held[code] && (down[code / 8] & 1 << code % 8) == 0)
            {
                held[code] = false;
                (lastKey.Type, lastKey.KeyCode) = (KeyRelease, code);
                fixed (Xlib.Event* release = &lastKey)
                    Xlib.XPutBackEvent(display, release);
            }
        return true;
    }

    /// <summary>Whether a key is held.</summary>
    /// <param name="scanCode">The key's place.</param>
    public bool IsHeld(int scanCode) => held[scanCode + Xlib.FirstKeyCode];

    /// <summary>The character that a key types by itself in the current layout; 0 for none.</summary>
    /// <param name="scanCode">The key's place.</param>
    public char CharacterOn(int scanCode)
    {
        Xlib.XkbGetState(display, Xlib.AnyKeyboard, out var state);
        return Xlib.XkbKeycodeToKeysym(display, (byte)(scanCode + Xlib.FirstKeyCode), state.Layout, 0) switch
        {
            < 0x100 and var latin => (char)latin,
            >= Xlib.FirstAccent and < Xlib.FirstAccent + 8 and var accent => "`´^~¯˘˙¨"[(int)accent - Xlib.FirstAccent],
            > Xlib.FirstUnicode and <= Xlib.FirstUnicode + char.MaxValue and var unicode => (char)(unicode - Xlib.FirstUnicode),
            _ => '\0',
        };
    }

    [UnmanagedCallersOnly]
    private static int Intercept(nint display, Xlib.Event* xEvent, void* packed)
    {
        var answer = unpack(display, xEvent, packed);
        listening!.Note(xEvent);
        return answer;
    }

    /// <summary>
    /// Raylib's window library looks windows up by their id, and the input method takes the keys of one id. So keys that come under a second
    /// one reach only the former.
    /// </summary>
    private static bool AddSecondId(nint display, nuint window)
    {
        var (handle, free) = ((nint)Raylib.GetWindowHandle(), Xlib.XrmUniqueQuark());
        // Xlib numbers the tables for such look-ups from -1 down.
        for (var table = -1; table > free; table--)
            if (Xlib.XFindContext(display, window, table, out var found) == 0 && found == handle)
                return Xlib.XSaveContext(display, window | PastInputMethod, table, handle) == 0;
        return false;
    }

    private void Note(Xlib.Event* xEvent)
    {
        if (xEvent->Type == FocusIn)
        {
            // When no window has the keyboard any more, the one below the pointer hears this. Raylib would take it for the focus, and so a game
            // that was just minimised would go on; it passes over shortcuts of the desktop.
            if (xEvent->FocusDetail == DetailPointer)
                xEvent->FocusMode = ModeGrab;
            else
                isBack = true;
            return;
        }
        held[xEvent->KeyCode & KeyCodes - 1] = xEvent->Type == KeyPress;
        if (!IsTyping && hasSecondId)
            xEvent->Window |= PastInputMethod;
        lastKey = *xEvent;
    }
}

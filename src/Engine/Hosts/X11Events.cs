using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace GreyBastion.Engine;

/// <summary>Corrects events of X11 before SDL reads them.</summary>
internal static unsafe class X11Events
{
    /// <summary>Begins to listen.</summary>
    /// <param name="display">The connection to the screens; 0 on another window system.</param>
    public static void Watch(nint display)
    {
        if (display == 0)
            return;
        X11Screens.Watch(display);
        SDL3.SDL_SetX11EventHook(&Correct, 0);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Correct(nint state, nint received)
    {
        X11Screens.Correct(received);
        return X11Mice.Correct(received);
    }
}

using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>The few calls of Windows that the keyboard needs.</summary>
internal static partial class WindowsKeyboard
{
    private const uint KeyOfScanCode = 1,
        CharacterOfKey = 2,
        UsualInputMethod = 0x10;

    /// <summary>The layout in use.</summary>
    public static nint Layout => GetKeyboardLayout(0);

    /// <summary>Whether a key is held.</summary>
    /// <param name="key">Its virtual-key code.</param>
    public static bool IsHeld(int key) => GetAsyncKeyState(key) < 0;

    /// <summary>The character that a key types by itself in the current layout; 0 for none.</summary>
    /// <param name="scanCode">The key's place.</param>
    public static char CharacterOn(int scanCode) =>
        // The highest bit marks accents that wait for a letter.
        (char)(MapVirtualKeyW(MapVirtualKeyW((uint)scanCode, KeyOfScanCode), CharacterOfKey) & 0x7fff);

    /// <summary>
    /// Switches the window's input method on or off. While it is on, players of Chinese, Japanese and Korean write with the keys that should
    /// move the warrior.
    /// </summary>
    public static void UseInputMethod(nint window, bool isOn) => _ = ImmAssociateContextEx(window, 0, isOn ? UsualInputMethod : 0);

    [LibraryImport("user32")]
    private static partial nint GetKeyboardLayout(uint thread);

    [LibraryImport("user32")]
    private static partial short GetAsyncKeyState(int key);

    [LibraryImport("user32")]
    private static partial uint MapVirtualKeyW(uint code, uint kind);

    [LibraryImport("imm32")]
    private static partial int ImmAssociateContextEx(nint window, nint context, uint flags);
}

using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>One event from an input device.</summary>
internal readonly record struct InputEvent(InputEventKind Kind, int Code, Vector2 Value = default);

/// <summary>The type of an input event.</summary>
internal enum InputEventKind : byte
{
    KeyDown,
    KeyUp,
    Character,
    PointerMove,
    PointerPlace,
    ButtonDown,
    ButtonUp,
    Wheel,
    TouchDown,
    TouchMove,
    TouchUp,
    PadConnected,
    PadValue,
}

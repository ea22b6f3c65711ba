using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>One thing that a device told.</summary>
internal readonly record struct InputEvent(InputEventKind Kind, int Code, Vector2 Value = default);

/// <summary>What sort of thing it was.</summary>
internal enum InputEventKind : byte
{
    KeyDown,
    KeyUp,
    Character,
    PointerMove,
    PointerPlace,
    PointerSlide,
    ButtonDown,
    ButtonUp,
    Wheel,
    TouchDown,
    TouchMove,
    TouchUp,
    PadConnected,
    PadValue,
}

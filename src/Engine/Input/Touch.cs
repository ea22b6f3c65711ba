using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A finger on the screen. Its position is in pixels from the top left.</summary>
public readonly record struct Touch(int Id, Vector2 Position);

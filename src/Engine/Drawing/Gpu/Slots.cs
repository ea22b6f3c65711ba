namespace GreyBastion.Engine;

/// <summary>Where shaders find their textures. Raylib itself uses the slots below.</summary>
internal static class Slots
{
    public const int Grain = 9, Sheet = 10, Depth = 11, Shadow = 12, First = 13, Second = 14, Third = 15;
}

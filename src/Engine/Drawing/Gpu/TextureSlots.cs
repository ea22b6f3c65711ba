namespace GreyBastion.Engine;

/// <summary>The texture slots of the shaders. Raylib uses the lower ones.</summary>
internal static class TextureSlots
{
    public const int Pattern = 8,
        Grain = 9,
        Sheet = 10,
        Depth = 11,
        Shadow = 12,
        First = 13,
        Second = 14,
        Third = 15;
}

namespace GreyBastion.Art;

/// <summary>The six sides of a box, so that hidden ones can be left out.</summary>
[Flags]
public enum Sides
{
    None = 0,
    Right = 1,
    Left = 2,
    Top = 4,
    Bottom = 8,
    Front = 16,
    Back = 32,

    /// <summary>The sides that are hidden when a box stands against a wall.</summary>
    Hidden = Bottom | Back,
    All = 63,
}

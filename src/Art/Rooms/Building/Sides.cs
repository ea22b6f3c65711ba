namespace GreyBastion.Art;

/// <summary>The six sides of a block, so that those that nobody can ever see are left out.</summary>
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

    /// <summary>What leans on a wall and stands on the floor hides these.</summary>
    Hidden = Bottom | Back,
    All = 63,
}

namespace GreyBastion.Art;

/// <summary>Where in a chamber a thing belongs.</summary>
public enum Stand
{
    /// <summary>With its back against a wall.</summary>
    Wall,

    /// <summary>In the open, as cover.</summary>
    Free,

    /// <summary>In the middle of a large chamber, which is built around it.</summary>
    Middle,

    /// <summary>On the floor in the way of nobody: litter, stains, papers.</summary>
    Floor,

    /// <summary>Below the ceiling.</summary>
    Ceiling,
}

namespace GreyBastion.Art;

/// <summary>Where in a chamber a prop is placed.</summary>
public enum PropPlacement
{
    /// <summary>With its back against a wall.</summary>
    Wall,

    /// <summary>In the open, as cover.</summary>
    Free,

    /// <summary>In the centre of a large chamber.</summary>
    Centre,

    /// <summary>Flat on the floor, blocking nobody: litter, stains, papers.</summary>
    Floor,

    /// <summary>Below the ceiling.</summary>
    Ceiling,
}

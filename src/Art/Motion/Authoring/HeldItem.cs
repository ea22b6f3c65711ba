namespace GreyBastion.Art;

/// <summary>What a hand holds, which decides what its aim means.</summary>
public enum HeldItem
{
    /// <summary>Nothing: the hand follows the forearm.</summary>
    Nothing,

    /// <summary>A handle: the aim is where the blade points, out of the fist's thumb side.</summary>
    Blade,

    /// <summary>A gun or a punching blade: the aim is where it points, along the knuckles.</summary>
    Barrel,
}

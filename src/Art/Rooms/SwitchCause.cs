namespace GreyBastion.Art;

/// <summary>What switches a part of a prop.</summary>
public enum SwitchCause
{
    /// <summary>The player comes by, once.</summary>
    Passing,

    /// <summary>The player stands before it.</summary>
    Standing,

    /// <summary>A blow or a bullet, once.</summary>
    Blow,
}

namespace GreyBastion.Engine;

/// <summary>Alignment within spare space.</summary>
public enum Align
{
    /// <summary>At the left, or at the top.</summary>
    Start,

    /// <summary>In the middle.</summary>
    Centre,

    /// <summary>At the right, or at the bottom.</summary>
    End,
}

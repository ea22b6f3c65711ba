namespace GreyBastion.Art;

/// <summary>The kinds of footstep sound.</summary>
public enum FootstepKind
{
    Boots,
    Skin,

    /// <summary>One foot is dragged along the floor.</summary>
    Limp,

    /// <summary>Very heavy steps.</summary>
    Giant,
    Steel,
}

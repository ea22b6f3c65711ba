namespace GreyBastion.Art;

/// <summary>How a hard part goes along with a body.</summary>
public enum Drape
{
    /// <summary>It keeps its shape and follows one joint.</summary>
    Stiff,

    /// <summary>It bends with the body, as straps do.</summary>
    Bending,

    /// <summary>It hangs from the trunk, and the legs only push it, as they do with coats and cloaks.</summary>
    Hanging,
}

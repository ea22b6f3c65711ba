namespace GreyBastion.Art;

/// <summary>How a hard-surface part is skinned.</summary>
public enum SkinningMode
{
    /// <summary>Rigidly attached to one joint.</summary>
    Rigid,

    /// <summary>It bends with the body, as straps do.</summary>
    Bending,

    /// <summary>Hangs from the torso and is pushed by the legs, like a coat or cloak.</summary>
    Hanging,
}

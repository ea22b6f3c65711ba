namespace GreyBastion.Art;

/// <summary>How a hard-surface part is skinned.</summary>
public enum SkinningMode
{
    /// <summary>Rigidly attached to one joint.</summary>
    Rigid,

    /// <summary>It bends with the body, as straps do.</summary>
    Bending,

    /// <summary>Hangs from the torso around the legs, open in front.</summary>
    Coat,

    /// <summary>Hangs from the torso around the legs or before them.</summary>
    Skirt,

    /// <summary>Hangs behind the legs.</summary>
    Cloak,

    /// <summary>Falls from the head over the shoulders, and swings behind the back.</summary>
    Hair,

    /// <summary>Painted on the skin, it moves exactly as that does.</summary>
    Painted,

    /// <summary>An upper eyelid: its edge comes down, while its corners and its fold stay.</summary>
    Lid,
}

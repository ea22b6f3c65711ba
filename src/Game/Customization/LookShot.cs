namespace GreyBastion.Game;

/// <summary>What a picture of a look shows.</summary>
internal enum LookShot
{
    /// <summary>Head and shoulders from the front.</summary>
    Face,

    /// <summary>Head and shoulders half from the side.</summary>
    Hair,

    /// <summary>From head to foot. All builds are seen at one scale.</summary>
    Body,

    /// <summary>Only the head, for small portraits.</summary>
    Head,
}

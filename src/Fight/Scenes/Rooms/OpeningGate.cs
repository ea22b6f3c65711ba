namespace GreyBastion.Fight;

/// <summary>What closes the way out of the entrance.</summary>
internal enum OpeningGate
{
    /// <summary>A shutter or grille that rises.</summary>
    Shutter,

    /// <summary>Two wings.</summary>
    Door,
}

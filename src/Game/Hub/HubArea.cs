namespace GreyBastion.Game;

/// <summary>The groups of buttons in the hub.</summary>
internal enum HubArea
{
    /// <summary>The warrior and the stores, along the lower edge.</summary>
    Bottom,

    /// <summary>Events and gifts, at the right edge.</summary>
    Right,
}

namespace GreyBastion.Ui;

/// <summary>The groups of buttons in the hub.</summary>
public enum HubArea
{
    /// <summary>The warrior and the stores, along the lower edge.</summary>
    Bottom,

    /// <summary>Events and gifts, at the right edge.</summary>
    Right,
}

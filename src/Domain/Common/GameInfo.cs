namespace GreyBastion.Domain;

/// <summary>Product information.</summary>
public static class GameInfo
{
    /// <summary>The window title and the name of the save folder.</summary>
    public const string Title = "Grey Bastion";
}

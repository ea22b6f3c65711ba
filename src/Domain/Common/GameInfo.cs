namespace GreyBastion.Domain;

/// <summary>What the game calls itself.</summary>
public static class GameInfo
{
    /// <summary>The name on the window and the folder of the player's files.</summary>
    public const string Title = "Grey Bastion";
}

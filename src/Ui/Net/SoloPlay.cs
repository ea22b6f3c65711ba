namespace GreyBastion.Ui;

/// <summary>Tells whether the game runs without other players.</summary>
public static class SoloPlay
{
    /// <summary>Whether requests go to the built-in server.</summary>
    public static bool IsOn => MessageManager.inst.clientSocket.IsLocal;
}

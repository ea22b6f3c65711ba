namespace GreyBastion.Ui;

/// <summary>A reward that waits to be claimed.</summary>
/// <param name="Id">Tells it apart from the others of its page.</param>
/// <param name="Send">Sends its request, with what to do when that has ended.</param>
public sealed record ReadyClaim(object Id, Action<Action> Send);

namespace GreyBastion.Game;

/// <summary>A keeper's offer of a mission: some lines, of which the last is a yes/no question.</summary>
public static class Invitation
{
    /// <summary>Makes the offer. Either answer ends the talk; away from a keeper, the question holds all the lines.</summary>
    public static void Ask(int[] lines, Action accept)
    {
        if (Conversation.current is not { } talk)
        {
            UIActionMessageManager.ActionMessage(string.Join(' ', lines.Select(static line => (string)(Text)line)), accept);
            return;
        }
        talk.Say(
            lines[..^1],
            () =>
            {
                UISpeechManager.instance?.HideTalkGroup();
                UIActionMessageManager.ActionMessage(lines[^1], talk.End + accept, talk.End);
            }
        );
    }
}

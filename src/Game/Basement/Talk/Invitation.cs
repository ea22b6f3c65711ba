namespace GreyBastion.Game;

/// <summary>A keeper's offer of a mission: some lines, of which the last is a yes/no question.</summary>
public static class Invitation
{
    /// <summary>Makes the offer. Either answer ends the talk; away from a keeper, the question holds all the lines.</summary>
    /// <param name="declined">The keeper's line after a no; 0 for none.</param>
    public static void Ask(int[] lines, Action accept, int declined = 0)
    {
        if (Conversation.current is not { } talk)
        {
            UIActionMessageManager.ActionMessage(string.Join(' ', lines.Select(static line => (string)(Text)line)), PressCost.Nothing, accept);
            return;
        }
        talk.Say(
            lines[..^1],
            () =>
            {
                UISpeechManager.instance?.HideTalkGroup();
                UIActionMessageManager.ActionMessage(
                    lines[^1],
                    PressCost.Nothing,
                    talk.End + accept,
                    declined == 0 ? talk.End : () => talk.Say([declined])
                );
            },
            leadsOn: true
        );
    }
}

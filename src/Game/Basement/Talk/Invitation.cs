namespace GreyBastion.Game;

/// <summary>A keeper's offer of a fight or a lesson: some lines, of which the last is a yes/no question.</summary>
public static class Invitation
{
    /// <summary>Makes the offer. Either answer ends the talk; away from a keeper, the question holds all the lines.</summary>
    /// <param name="lines">What the keeper says.</param>
    /// <param name="accept">Leaves for it.</param>
    /// <param name="declined">The keeper's line after a no; 0 for none.</param>
    /// <param name="isLesson">Whether it is a lesson, which the player came for.</param>
    public static void Ask(int[] lines, Action accept, int declined = 0, bool isLesson = false)
    {
        var cost = isLesson ? PressCost.Nothing : PressCost.Unasked;
        if (Conversation.current is not { } talk)
        {
            UIActionMessageManager.ActionMessage(string.Join(' ', lines.Select(static line => (string)(Text)line)), cost, accept);
            return;
        }
        talk.Say(
            lines[..^1],
            () =>
            {
                UISpeechManager.instance?.HideTalkGroup();
                UIActionMessageManager.ActionMessage(
                    lines[^1],
                    cost,
                    talk.End + accept,
                    declined == 0 ? talk.End : () => talk.Say([declined])
                );
            },
            leadsOn: true
        );
    }
}

namespace GreyBastion.Game;

/// <summary>A numbered button for each open card team.</summary>
public sealed class CardTeamTabs(Action<int> choose) : Row(4)
{
    private readonly List<TextButton> buttons = [];

    /// <summary>Shows the warrior's teams, with one of them lit.</summary>
    public void Show(UserWarrior warrior, int chosen)
    {
        while (buttons.Count < CardSlots.OpenTeams(warrior))
        {
            var team = buttons.Count;
            buttons.Add(
                Add(
                    new TextButton($"{team + 1}")
                    {
                        Width = 34,
                        Height = 34,
                        Padding = 0,
                        Sound = Style.TabSound,
                        Clicked = () => choose(team),
                    }
                )
            );
        }
        foreach (var (team, button) in buttons.Index())
            button.IsOn = team == chosen;
    }
}

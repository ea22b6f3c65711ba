namespace GreyBastion.Game;

/// <summary>Gives the card team its experience for a raid, and shows it.</summary>
public sealed class QP_CardLevelUp : DialogPage
{
    private QP_CardLevelUp(List<QP_CardData> team, int experience)
        : base(CardTexts.TeamExperience, CardGainColumn.DialogWidth(team.Count))
    {
        HasCloseButton = false;
        Content = [new Row(Style.Gap, Align.Centre) { Children = [.. team.Select(card => Column(card, experience))] }];
        Buttons =
        [
            new TextButton(HudTexts.Next)
            {
                IsMain = true,
                Width = 200,
                Clicked = Close,
            },
        ];
    }

    /// <summary>Grants the experience for a mission of an energy cost.</summary>
    /// <returns>Shows it and then runs an action; with an empty team it only runs the action.</returns>
    public static Action<Action?> Grant(int energyCost)
    {
        var (team, experience) = (CardTeam.Of(StaticHelper.GetCurrentWarrior()).ToList(), CardLevels.ExperienceFor(energyCost));
        var before = team.ConvertAll(static card => card.Copy());
        team.ForEach(card => CardLevels.UpgradeCardLevel(card, experience));
        Loadout.RefreshFromChange();
        return then =>
        {
            if (before.Count > 0)
                new QP_CardLevelUp(before, experience) { Closed = then }.Open();
            else
                then?.Invoke();
        };
    }

    [PageSample]
    private static void Sample()
    {
        foreach (var (slot, id) in new[] { (1, 24003), (2, 24087) })
        {
            InventoryDataManager.AddSkillCardToInventory(id, 1, 0);
            CardSlots.Place(StaticHelper.GetCurrentWarrior(), slot, id);
        }
        Grant(7)(null);
    }

    private static CardGainColumn Column(QP_CardData before, int experience) =>
        new(
            before.IsAtMaxLevel ? 0 : experience,
            counted =>
            {
                var card = before.Copy();
                CardLevels.UpgradeCardLevel(card, counted);
                return card;
            },
            new Bar { TrailColour = Colour.Clear }
        );
}

namespace GreyBastion.Game;

/// <summary>Gives the card team its experience for a raid.</summary>
public static class QP_CardLevelUp
{
    /// <summary>Grants the experience for a mission of an energy cost.</summary>
    /// <returns>The cards that gained some, counting it up.</returns>
    public static IReadOnlyList<CardGainColumn> Grant(int energyCost)
    {
        var (team, experience) = (CardTeam.Of(StaticHelper.GetCurrentWarrior()).ToList(), CardLevels.ExperienceFor(energyCost));
        var before = team.FindAll(static card => !card.IsAtMaxLevel).ConvertAll(static card => card.Copy());
        team.ForEach(card => CardLevels.UpgradeCardLevel(card, experience));
        Loadout.RefreshFromChange();
        return before.ConvertAll(card => Column(card, experience));
    }

    private static CardGainColumn Column(QP_CardData before, int experience) =>
        new(
            experience,
            counted =>
            {
                var card = before.Copy();
                CardLevels.UpgradeCardLevel(card, counted);
                return card;
            },
            new Bar(),
            CardGainColumn.SmallWidth
        );
}

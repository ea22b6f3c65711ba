using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The player's stars, rank, raid tickets and energy, beside the floor selector and between missions.</summary>
public sealed class UIUserMissionPanel : Section
{
    private readonly StatRow stars = new(MapTexts.Stars),
        rank = new(MapTexts.Rank),
        tickets = new(MissionRules.RaidTicket);

    /// <summary>An empty panel.</summary>
    public UIUserMissionPanel()
    {
        stars.BarColour = Style.Price;
        var aboutTickets = new Button
        {
            IsAside = true,
            Layout = Layout.Column(),
            Children = [tickets],
            Clicked = static () => UIItemInfoBox.ShowInfo(MissionRules.RaidTicket),
        };
        AddRange([stars, rank, aboutTickets, new EnergyCounter()]);
        if (
            HubButtons.Find(HubSlot.SkillTree) is { } skillTree
            && FeatureLocks.IsOpen(SaveDataManager.GetProfile(), NewFunctionType.SkillTree)
        )
            Add(new TextButton(HubTexts.SkillTree, Icons.Star) { Clicked = skillTree.Open });
    }

    /// <summary>Shows the current values.</summary>
    public void UpdateParam()
    {
        var profile = SaveDataManager.GetProfile();
        stars.Show(
            SkillTreeServerManager.UserTotalStars(profile),
            max: 3 * (StaticMapMissionData.mapMission.Count + DarkZoneArea.All.Count)
        );
        rank.Show(StaticHelper.GetCurrentWarrior().warriorRank);
        tickets.Show(InventoryDataManager.GetNumberOfRequireItem(MissionRules.RaidTicket));
    }
}

namespace GreyBastion.Game;

/// <content>Raids: clearing a three-star mission without a fight.</content>
public sealed partial class UIMissionDetail
{
    private bool isRaiding;

    /// <summary>Adds the raided cards and the team's experience, then shows coins and experience, the loot and the cards in turn.</summary>
    private static void OnRaidResponse(RaidResult raid, int energyCost)
    {
        var cards = raid.Cards.Select(static id => DisplayItems.Of(id)).OfType<GameItem>().ToList();
        foreach (var card in cards)
        {
            card.carryNumber = card.itemRarity switch
            {
                RarityType.Worn => 3,
                RarityType.Uncommon => 2,
                _ => 1,
            };
            InventoryDataManager.AddSkillCardToInventory(card.itemId, 0, card.carryNumber);
        }
        var showCardLevels = QP_CardLevelUp.Grant(energyCost);
        UIItemInfoBox.ShowCoinAndXP(raid.Coin, raid.Xp, ShowLoot, playTitle: true);

        void ShowLoot() =>
            UIItemInfoBox.ShowMultipleLootWithItem(
                [.. LootStacks.Of(raid.Loot), .. cards],
                () => showCardLevels(ShowCardStars),
                fadeOutRaid: true
            );

        void ShowCardStars() =>
            QP_CardStarUp.ShowPage(cards.Select(static card => KeyValuePair.Create(card.itemId, card.carryNumber)), ShowLevelUp);

        void ShowLevelUp()
        {
            if (raid.IsLevelUp)
                UIMessageManager.instance?.UpgradeMessage((Text)MapTexts.LevelUp);
        }
    }

    private Text WhyNoRaid() =>
        Shortage.Of(Cost.Item(MissionRules.RaidTicket, 1)) > 0 ? RequestTexts.RaidNeedsTicket
        : Score < MissionRules.ThreeStars ? MapTexts.NeedsThreeStars
        : 0;

    private void OnClickRaid()
    {
        if (isRaiding || BagSpace.ReportOverfullBag())
            return;
        isRaiding = true;
        var energyCost = MissionRules.EnergyOf(cacheMission).Amount;
        MessageMissionHandler.onRaidReplyHandler = raid => OnRaidResponse(raid, energyCost);
        MessageMissionHandler.SendRaidMission(cacheMission.missionId, WhileOpen<bool>(_ => isRaiding = false));
    }
}

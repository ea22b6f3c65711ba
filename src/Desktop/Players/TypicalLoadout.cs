using static GreyBastion.Domain.SkillTreeType;

namespace GreyBastion.Desktop;

/// <summary>Gives a profile the cards, follower and combat skills of a player who spends no money.</summary>
internal static class TypicalLoadout
{
    private const int MissionsPerDraw = 2,
        MissionsPerFollowerLevel = 3;

    /// <summary>The share of all earned coins that goes into combat skills.</summary>
    private const float SkillBudget = 0.4f;

    /// <summary>The combat skills that the bot knows how to use, from the weakest.</summary>
    internal static readonly SkillTreeType[] UsableSkills = [Skill_Grenade, Skill_RunAndKick, Skill_OnePunchHero];

    /// <summary>The order in which skills are unlocked, each after its prerequisites.</summary>
    internal static readonly SkillTreeType[] SkillOrder =
    [
        Skill_Grenade,
        Skill_Combo4,
        Skill_BackStabRangeUp,
        Skill_RunAndKick,
        Skill_CounterAttack,
        Skill_Poison,
        Skill_Molotov,
        Skill_OilTank,
        Skill_TotalShield,
        Skill_Combo5,
        Skill_ThunderBomb,
        Skill_OnePunchHero,
    ];

    /// <summary>Adds what a player has who won each of some missions so many times.</summary>
    public static void Add(UserProfile profile, MapMission[] won, int wins)
    {
        var warrior = profile.userWarriorMap[1];
        var random = new SeededRandom(1);
        foreach (var (index, mission) in won.Index())
        {
            profile.userMissionData[mission.missionId] = 3;
            if (CardDraws.IsOpen(profile) && index % MissionsPerDraw == 0)
                DrawCard(warrior, random);
            var experience = wins * CardLevels.ExperienceFor(ServerCommon.EnergyCostOfMission(QuestType.Collect, mission.floorId));
            foreach (var card in CardTeam.Of(warrior))
                CardLevels.UpgradeCardLevel(card, experience);
        }
        if (!FeatureLocks.IsOpen(profile, NewFunctionType.CombatSkill))
            return;
        BuySkills(profile, (int)(profile.userCoin * SkillBudget));
        warrior.combatSlot[0] = (int)UsableSkills.Last(skill => QP_CombatTreeRule.LevelOf(profile, skill) > 0);
        FollowerHelper.CheckDefaultFollow(profile);
        profile.userSettingMap[QP_FollowerIntro.KEY_OF_FOLLOWER] = 1;
        profile.followerData[profile.followerUsings[0]].lv = 1 + won.Length / MissionsPerFollowerLevel;
    }

    /// <summary>Draws a card, and fills the open slots with the rarest ones.</summary>
    private static void DrawCard(UserWarrior warrior, IRandom random)
    {
        InventoryDataManager.AddSkillCardToInventory(warrior, CardDraws.Draw(random).cardId, 0, CardDraws.PiecesPerCard);
        var best = warrior.skillCard.Values.OrderByDescending(static card => (int)card.rarity + card.cardStar).Take(CardTeam.Size);
        for (var slot = 1; slot <= CardTeam.Size; slot++)
            CardSlots.Clear(warrior, slot);
        foreach (var (index, card) in best.Index())
            CardSlots.Place(warrior, index + 1, card.cardId);
    }

    /// <summary>Unlocks skills in order, and puts what is left into levels of the best usable one.</summary>
    private static void BuySkills(UserProfile profile, int coins)
    {
        foreach (var skill in SkillOrder)
            if (!TryRaise(skill))
                break;
        var best = UsableSkills.Last(skill => QP_CombatTreeRule.LevelOf(profile, skill) > 0);
        while (TryRaise(best)) { }

        bool TryRaise(SkillTreeType skill)
        {
            var level = QP_CombatTreeRule.LevelOf(profile, skill);
            var price = CombatItemHelper.LevelUpCost(skill, level);
            if (price > coins || QP_CombatTreeRule.CheckNextLevel(profile, skill) != null)
                return false;
            coins -= price;
            profile.userSkillTree[skill] = new() { level = level + 1 };
            return true;
        }
    }
}

/*
 * Plays a campaign up to a mission in numbers only and keeps the profile that results. The
 * constructor starts from a new player, runs Win for the earlier missions, and only then calls
 * Learn and UpgradeGear, which work with the points, coins and gear that the wins have left.
 * Before returns that profile, and ReadyFor adds the loadout to it. The seed is fixed, so the
 * rolls drawn from it repeat from run to run.
 */
namespace GreyBastion.Desktop;

/// <summary>
/// Builds the profile of a typical player who has reached a mission: every earlier mission won twice, with the levels, points, best dropped
/// gear and gear upgrades that this earns.
/// </summary>
public sealed class ProgressedProfile
{
    /// <summary>
    /// Kills is counted per win, but StarsPerMission once per mission, whatever Wins is.
    /// </summary>
    private const int Wins = 2,
        AllLessons = 0b1111,
        Kills = 9,
        HardModeLag = 2,
        StarsPerMission = 2;

    /// <summary>The skills bought with stars, in order.</summary>
    private static readonly (SkillTreeType Skill, int ExtraStars)[] skills =
    [
        (SkillTreeType.HpPotionLimit, 6),
        (SkillTreeType.ExtraHP, 0),
        (SkillTreeType.ExtraATK, 3),
    ];

    private readonly UserProfile profile = UserIntroManager.InitializeNewPlayer(1);
    private readonly SeededRandom random = new(1);
    private UserWarrior Warrior => profile.userWarriorMap[1];

    private ProgressedProfile(MapMission mission)
    {
        (profile.userIntroStep, profile.simpleIntro) = (20, AllLessons);
        profile.userStoryProgressMap[SpyIntroManager.FirstLine] = profile.userStoryProgressMap[SupplyChestIntro.Line] = new();
        Warrior.SetBackStaticContent();
        var won = WonBefore(mission.missionId);
        foreach (var other in won)
            for (var win = 0; win < Wins; win++)
                Win(other);
        Learn(won.Length * StarsPerMission);
        UpgradeGear();
    }

    /// <summary>The profile just before a mission.</summary>
    public static UserProfile Before(int missionId) =>
        SampleProfiles.WithClock(() => new ProgressedProfile(StaticMapMissionData.GetMissionById(missionId)!).profile);

    /// <summary>The same player with the cards, follower and combat skills that one has by then.</summary>
    public static UserProfile ReadyFor(int missionId)
    {
        var profile = Before(missionId);
        TypicalLoadout.Add(profile, WonBefore(missionId), Wins);
        return profile;
    }

    /// <summary>Hard mode opens early, so its floors are played alongside the normal ones, a few floors behind.</summary>
    private static MapMission[] WonBefore(int missionId)
    {
        var floorId = StaticMapMissionData.GetMissionById(missionId)!.floorId;
        // A hard floor whose id is HardFloors + 3 gives 5: normal missions above floor 5 are left
        // out, even if they are listed earlier. For a normal mission the limit is its own floor.
        // The order of mapMission decides what counts as earlier.
        var lastNormal = TowerProgress.IsHard(floorId) ? floorId - TowerProgress.HardFloors + HardModeLag : floorId;
        return
        [
            .. StaticMapMissionData
                .mapMission.Values.TakeWhile(other => other.missionId != missionId)
                .Where(other => TowerProgress.IsHard(other.floorId) || other.floorId <= lastNormal),
        ];
    }

    private void Win(MapMission mission)
    {
        var (coins, experience) = RaidMissionHelper.GetMissionCoinAndXP(mission);
        // Only half of the kills' coins are credited, but all of their experience: a drop of 10
        // adds 45 coins for nine kills.
        profile.userCoin += coins + Kills * FormulaManagerNew.CalculateDropCoinByMissionEnemy(mission) / 2;
        profile.userExp += experience + Kills * FormulaManagerNew.CalculateExperienceByKilledEnemy(mission.missionId, profile);
        // Levels are applied after each win, because the experience for the next one is worked out
        // from the profile.
        GameUpgradeCenter.ApplyLevelUps(profile, Warrior, null);
        var loot = StaticMissionLoot.missionLootMap[mission.missionId];
        // Two drops are fixed by the mission and the third is drawn. Whatever is neither weapon
        // nor equipment is passed over.
        foreach (
            var itemId in (ReadOnlySpan<int>)
                [loot.dropLoot1, loot.dropLoot2, StaticMissionLoot.Draw3on1(0, mission.missionId, random.Range(10000, 99999)).itemId]
        )
            if (StaticWeaponData.instance.CloneItem(itemId) is { itemType: ItemType.Weapon or ItemType.Equipment } item)
            {
                item.setItemMainLevel(MissionLoot.ReturnDropItemLevel(mission.missionId));
                EquipIfBetter(MissionItemGenerator.InitBasicAndAddOn(item, random, isLock: true));
            }
    }

    /// <summary>Equips an item if it is better than the current one.</summary>
    private void EquipIfBetter(GameItem item)
    {
        // Weapons that are not melee are never equipped, so slot 0 holds a melee weapon or what
        // the player started with.
        if (item is GameWeapon weapon && FormulaManager.IsMeleeWeapon(weapon.weaponType))
            Change(Warrior.warriorWeaponSlot, 0);
        else if (item is GameEquip gear)
            Change(Warrior.warriorEquipSlot, gear.equipType);

        void Change<T>(Dictionary<T, int> slots, T slot)
            where T : notnull
        {
            // The slot leads to a bag id, and that to the worn item. With nothing worn the
            // comparison is with null, which is false, so the new item is taken; on equal values
            // the old one stays.
            if (Warrior.warriorGearSlot.GetValueOrDefault(slots.GetValueOrDefault(slot))?.getEquipFinalValue() >= item.getEquipFinalValue())
                return;
            // The item is added before its bagId is read for the slot.
            profile.AddThisGameItem(item);
            slots[slot] = item.bagId;
        }
    }

    private void Learn(int stars)
    {
        // A level costs 3 * level plus the skill's extra. With 30 stars, potion levels 1 and 2
        // cost 9 and 12, and level 3 would need 15 of the 9 left. The count then stays negative,
        // so nothing later is bought, not even ExtraHP for 3.
        for (var (i, level) = (0, 1); i < skills.Length; (i, level) = level < 5 ? (i, level + 1) : (i + 1, 1))
            if ((stars -= 3 * level + skills[i].ExtraStars) >= 0)
                profile.userSkillTree[skills[i].Skill].level = level;
        // Points go round the four attributes in turn: 10 points give 3, 3, 2 and 2.
        for (var point = 0; point < profile.userSoul; point++)
            _ = (point % 4) switch
            {
                0 => Warrior.warriorVigor++,
                1 => Warrior.warriorStrength++,
                2 => Warrior.warriorStamina++,
                _ => Warrior.warriorResistance++,
            };
        CommonUtil.RefreshAllAttributeByAbility(Warrior);
    }

    /// <summary>Spends half of the coins on upgrading the equipped gear, lowest level first.</summary>
    private void UpgradeGear()
    {
        // Slots without an item drop out at OfType, but the weapon slot 0 must exist.
        var worn = Warrior
            .warriorEquipSlot.Values.Append(Warrior.warriorWeaponSlot[0])
            .Select(Warrior.warriorGearSlot.GetValueOrDefault)
            .OfType<GameItem>()
            .ToArray();
        // The lowest piece is looked up again after each upgrade, which keeps the levels close
        // together. It ends when all are at their cap or the next upgrade exceeds the budget, even
        // if another piece would cost less.
        for (
            var coins = profile.userCoin / 2;
            worn.Where(static item => item.itemMainLevel < item.maxLevelCap).MinBy(static item => item.itemMainLevel) is { } item;

        )
        {
            if ((coins -= GearLevels.UpgradeCoinCost(item.itemRarity, item.itemMainLevel)) < 0)
                break;
            item.setItemMainLevel(item.itemMainLevel + 1);
            item.SetBackStaticContent();
        }
    }
}

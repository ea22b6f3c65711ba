/*
 * Simulates how one hunter grows over the tower and returns the figures as comma-separated rows.
 * SimulateGroupAndCurve works inside Sandbox.Run: it sends the missions through Play, then puts
 * the same hunter at fixed levels through Reach. Both change shared state: profile holds
 * experience and points, warrior holds level, abilities and gear, and fighter supplies the health,
 * attack and defence that follow from them. After a change of points or gear, SpendPoints and then
 * fighter.InitPlayerWeaponAndEquipment run before those figures are read.
 */
namespace GreyBastion.Domain;

/// <summary>Plays the tower on paper with a new hunter, to show how level, gear and toughness grow.</summary>
public sealed class Tool_Balancing
{
    /// <summary>
    /// Sandbox.Row joins values by position, so the names must match the 13 values of Play and the
    /// 12 of Reach in number and order. The blank names in LevelColumns stand over the zeros that
    /// Reach writes.
    /// </summary>
    internal const string MissionColumns =
            "mission,level,gear level,xp left,xp gained,drop level,drops,upgrades,health,attack,defence,hits to die,boss figure",
        LevelColumns = "level,pass level,xp left,,,,,health,attack,defence,,";

    private const int Kills = 15,
        BossSession = 5,
        PointsPerLevel = 2,
        WeaponPlace = 1,
        FirstPassLevel = 16,
        LastPassLevel = 75;

    private readonly UserProfile profile;
    private readonly UserWarrior warrior;
    private readonly AbilitiesData fighter;

    private Tool_Balancing(UserProfile profile)
    {
        (this.profile, warrior) = (profile, StaticHelper.GetCurrentWarrior());
        fighter = new() { warrior = warrior, roleType = RoleType.Player };
        SpendPoints();
        // Play averages the levels of the worn items, and Average throws on an empty sequence, so
        // something must be worn from the start. A weapon also has to come from here, because Take
        // fills an empty slot only with gear.
        foreach (var id in (int[])[11051, 14001, 19001])
            Equip(Roll(StaticWeaponData.instance.CloneItem(id)!, 1));
    }

    /// <summary>A row for each of the 75 missions, and one for each level from 16 to 75.</summary>
    public static (List<string> Missions, List<string> Levels) SimulateGroupAndCurve() =>
        Sandbox.Run(static profile =>
        {
            var run = new Tool_Balancing(profile);
            // ToList makes both queries run here, while the sandbox's world exists; left lazy,
            // they would run after it is disposed. The missions come first, since Reach overwrites
            // the level and rolls the gear that Play has built up.
            return (
                Sandbox.Missions.Select(run.Play).ToList(),
                Enumerable.Range(FirstPassLevel, LastPassLevel - FirstPassLevel + 1).Select(run.Reach).ToList()
            );
        });

    /// <summary>The level of a mission's enemies; an id without a mission counts as a dark-zone area.</summary>
    public static int EnemyLevel(int missionId) =>
        StaticMapMissionData.GetMissionById(missionId) is { } mission ? mission.sessionId + 5 * mission.floorId - 5 : 10 * missionId;

    /// <summary>The experience for an ordinary enemy of a mission.</summary>
    public static int ExperiencePerEnemy(int missionId, int attackerLevel) =>
        FormulaManager.CalculateExperienceByKilledEnemy(
            StaticMapMissionData.GetMissionById(missionId),
            RoleType.Enemy_Normal,
            EnemyLevel(missionId),
            attackerLevel,
            ZombieType.None,
            0,
            null,
            0
        );

    /// <summary>The attribute points of all level-ups up to a level.</summary>
    public static int PointsAt(int level) => PointsPerLevel * (level - 1);

    /// <summary>The damage of a fighter's hit on himself.</summary>
    public static int OwnHit(AbilitiesData fighter) => FormulaManager.CalculateRealDamage(fighter, fighter, default).damage;

    private string Play(MapMission mission)
    {
        // A boss mission also pays for 15 ordinary enemies, although its drops come from a single
        // boss kill.
        var gained = Kills * ExperiencePerEnemy(mission.missionId, profile.userLv);
        profile.userExp += gained;
        LevelUpCharacter();

        var isBoss = mission.sessionId == BossSession;
        var dropLevel = MissionItemGenerator.LootLevel(mission);
        var drops = isBoss ? Sandbox.Drops(mission, RoleType.Enemy_Boss, 1) : Sandbox.Drops(mission, RoleType.Enemy_Normal, Kills);
        // Take changes the worn item at once, so each drop competes with the drops before it: with
        // 10 defence worn, drops of 12, 11 and 15 count as two upgrades.
        var upgrades = drops.Count(drop => Take(Roll(drop, dropLevel)));
        fighter.InitPlayerWeaponAndEquipment();

        var (health, defence) = (fighter.MaxHp, fighter.currentDefense);
        var gearLevel = (float)warrior.warriorGearSlot.Values.Average(static item => item.itemMainLevel);
        // Stays 0 outside the fifth session and on a floor for which no boss is found.
        var bossFigure = isBoss && StaticBossData.GetBossById(StaticBossData.IdOnFloor(mission.floorId)) != null ? health / defence : 0;
        return Sandbox.Row(
            mission.missionId,
            warrior.warriorLv,
            gearLevel,
            profile.userExp,
            gained,
            dropLevel,
            drops.Count,
            upgrades,
            health,
            fighter.currentAttack,
            defence,
            health / OwnHit(fighter),
            bossFigure
        );
    }

    /// <summary>
    /// Replaces the level and points that Play left, so level 16 has 2 * 15 = 30 points, but keeps
    /// the worn items and the leftover experience. The rows therefore depend on what the missions
    /// brought.
    /// </summary>
    private string Reach(int level)
    {
        (warrior.warriorLv, profile.userSoul) = (level, PointsAt(level));
        SpendPoints();
        // The returned item can be ignored, because Roll changes the very item that lies in the
        // slot.
        foreach (var item in warrior.warriorGearSlot.Values)
            Roll(item, level);
        fighter.InitPlayerWeaponAndEquipment();
        return Sandbox.Row(level, level, profile.userExp, 0, 0, 0, 0, fighter.MaxHp, fighter.currentAttack, fighter.currentDefense, 0, 0);
    }

    private void LevelUpCharacter()
    {
        // One mission can bring several levels, and an exact match is enough for one. If levels 1
        // and 2 cost 100 and 150, then 260 experience leads to level 3 with 10 left and 4 more
        // points.
        while (profile.userExp >= CommonUtil.CalNextExp(warrior.warriorLv))
        {
            // The increment takes effect after the read, so the cost is that of the level being
            // left.
            profile.userExp -= CommonUtil.CalNextExp(warrior.warriorLv++);
            profile.userSoul += PointsPerLevel;
        }
        SpendPoints();
    }

    /// <summary>The shares add up to 1.2 times the points.</summary>
    private void SpendPoints()
    {
        // userSoul is a running total that spending doesn't lower, so each call hands out all
        // points again. The basic abilities must be assigned first, or the shares of earlier calls
        // would pile up.
        UserCustomizationHelper.AssignWarriorBasicAbility(warrior, warrior.warriorCharacterType);
        warrior.warriorVigor += Share(0.2f);
        warrior.warriorStamina += Share(0.3f);
        warrior.warriorStrength += Share(0.4f);
        warrior.warriorResistance += Share(0.3f);
        CommonUtil.RefreshAllAttributeByAbility(warrior);

        // Each share is rounded up by itself, so small totals give more than the factor suggests:
        // 2 points become 0.4, 0.6, 0.8 and 0.6, which makes 1 each and 4 in all.
        int Share(float share) => (int)MathF.Ceiling(share * (int)profile.userSoul);
    }

    private static GameItem Roll(GameItem item, int level)
    {
        item.itemMainLevel = level;
        // Reach rolls the same item once per level; without this, add-ons of earlier rolls would
        // still be on it.
        item.AddOns.Clear();
        return MissionItemGenerator.InitBasicAndAddOn(item, null, isLock: true);
    }

    /// <summary>
    /// The key of an item in warriorGearSlot. Anything that isn't GameEquip counts as a weapon, and
    /// equipment types not named here share place 11, where one replaces another.
    /// </summary>
    private static int PlaceOf(GameItem item) =>
        (item as GameEquip)?.equipType switch
        {
            null => WeaponPlace,
            EquipmentType.Chest => 12,
            EquipmentType.Legs => 13,
            EquipmentType.Gloves => 14,
            EquipmentType.Shoes => 15,
            EquipmentType.Glasses => 16,
            EquipmentType.Necklace => 17,
            EquipmentType.Ring => 18,
            _ => 11,
        };

    private void Equip(GameItem item)
    {
        // The item itself is stored under its place, while the equipment and weapon slots hold
        // only the place number, so both entries have to be set together.
        warrior.warriorGearSlot[PlaceOf(item)] = item;
        if (item is GameEquip gear)
            warrior.warriorEquipSlot[gear.equipType] = PlaceOf(item);
        else
            warrior.warriorWeaponSlot[0] = WeaponPlace;
    }

    /// <summary>Whether a drop improves on what is worn. Gear for an empty slot is worn as the catalogue has it.</summary>
    private bool Take(GameItem drop)
    {
        var held = warrior.warriorGearSlot.GetValueOrDefault(PlaceOf(drop));
        switch (drop, held)
        {
            // Filling an empty slot isn't counted as an upgrade, and the level rolled for the drop
            // is not carried over to the clone.
            case (GameEquip, null):
                Equip(StaticWeaponData.instance.CloneItem(drop.itemId)!);
                return false;
            // Only a strictly higher value wins. The worn item stays in its slot with its id and
            // add-ons, and takes over the drop's value here and its level, quality and rarity
            // below.
            case (GameEquip found, GameEquip worn) when found.equipDef > worn.equipDef:
                worn.equipDef = found.equipDef;
                break;
            case (GameWeapon found, GameWeapon wielded) when found.weaponAttack > wielded.weaponAttack:
                (wielded.weaponAttack, wielded.weaponType) = (found.weaponAttack, found.weaponType);
                break;
            default:
                return false;
        }
        (held!.itemMainLevel, held.quality, held.itemRarity) = (drop.itemMainLevel, drop.quality, drop.itemRarity);
        return true;
    }
}

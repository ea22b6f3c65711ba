namespace GreyBastion.Domain;

/// <content>What killed enemies drop.</content>
public static partial class MissionItemGenerator
{
    private const int MaxDropsPerMission = 4,
        MaxCardsPerMission = 2,
        CardsAfterMission = 100205;

    private static readonly WorldLocal<List<GameItem>> dropped = new(() => []);

    /// <summary>Clears the previous mission's drops.</summary>
    public static void InitCountMap() => dropped.Value = [];

    /// <summary>Whether enemies drop cards at all: only for players who have beaten the second floor.</summary>
    public static bool DropsCards => SaveDataManager.GetProfile().userMissionData.ContainsKey(CardsAfterMission);

    /// <summary>Whether a killed enemy drops something. Missions that were never won are more generous.</summary>
    /// <param name="mapMission">The mission in progress; none where enemies are met outside of missions.</param>
    /// <param name="bonus">The share by which the player's skills and gear raise the chance in a mission.</param>
    public static bool DetermineHasDropItem(RoleType enemyRole, MapMission? mapMission, IRandom? random = null, float bonus = 0)
    {
        random ??= SeededRandom.Shared;
        if (mapMission == null)
            return random.Range(0, 1000) + (enemyRole == RoleType.Enemy_Zombie ? 500 : 0) >= 701;
        if (dropped.Value.Count(static item => item.itemType != ItemType.Card) >= MaxDropsPerMission)
            return false;
        var roll = random.Range(0, 1000);
        if (!SaveDataManager.GetProfile().userMissionData.ContainsKey(mapMission.missionId))
            roll += 150;
        if (enemyRole == RoleType.Enemy_MiniBoss)
            roll += 50;
        var needed = Math.Min(750, 10 * (mapMission.sessionId + 5 * mapMission.floorId - 5) + 600);
        return roll > needed - (1000 - needed) * bonus;
    }

    /// <summary>The mission's card, if a killed enemy drops it.</summary>
    public static GameItem? GenerateCard(RoleType enemyRole, IRandom? random = null)
    {
        if (!DropsCards || dropped.Value.Count(static item => item.itemType == ItemType.Card) >= MaxCardsPerMission)
            return null;
        var bonus = enemyRole switch
        {
            RoleType.Enemy_MiniBoss or RoleType.Enemy_Boss => 100,
            RoleType.Enemy_Zombie => -115,
            _ => 0,
        };
        if (
            (random ?? SeededRandom.Shared).Range(0, 1000) + bonus <= 850
            || StaticWeaponData.instance.CloneItem(MissionLoot.dropCardLoot) is not { } card
        )
            return null;
        dropped.Value.Add(card);
        return card;
    }

    /// <summary>The item that a killed enemy drops, if any.</summary>
    public static GameItem? GenerateGear(RoleType roleType, int missionId)
    {
        var drop = MissionLoot.GetRandomDropItem(roleType);
        if (drop.itemId < 1 || StaticWeaponData.instance.CloneItem(drop.itemId) is not { } item)
            return null;
        if (item is GameEquip or GameWeapon)
        {
            item.itemMainLevel = drop.level;
            if (roleType == RoleType.Enemy_Boss)
                item.quality = SeededRandom.Shared.Range(1, StarFuse.MaxStars + 1);
            InitBasicAndAddOn(item, random, isLock: true);
            item.setItemMainLevel(MissionLoot.DropLevelFor(SaveDataManager.GetProfile(), missionId));
            InitBasicValueForIntro(item);
        }
        dropped.Value.Add(item);
        return item;
    }
}

namespace GreyBastion.Tests;

/// <summary>A player as he stands before a mission: with the level that those before it have given him, and their gear, improved as far as it goes.</summary>
internal static class Veteran
{
    private static readonly EquipmentType[] worn = [EquipmentType.Helmet, EquipmentType.Chest, EquipmentType.Legs, EquipmentType.Gloves, EquipmentType.Shoes];

    public static UserProfile Before(MapMission mission)
    {
        var profile = UserIntroManager.InitilizeNewPlayer(1);
        profile.userIntroStep = 20;
        profile.playerEnergy = 10;
        var warrior = profile.userWarriorMap[1];
        var won = 5 * (mission.floorId - 1) + mission.sessionId - 1;
        warrior.warriorLv = Math.Max(1, StaticEnemyData.GetEnemyByMissionId(mission.missionId)!.level - 1);
        for (var point = 0; point < 2 * (warrior.warriorLv - 1); point++)
            _ = (point % 4) switch { 0 => warrior.warriorVigor++, 1 => warrior.warriorStrength++, 2 => warrior.warriorStamina++, _ => warrior.warriorResistance++ };
        CommonUtil.RefreshAllAttributeByAbility(warrior);
        warrior.SetBackStaticContent();
        if (won == 0)
            return profile;
        profile.userSkillTree[SkillTreeType.HpPotionLimit] = new SkillTreeData { level = Math.Min(3, 1 + won / 10) };

        var chance = new Chance(mission.missionId);
        var rarity = mission.floorId switch { <= 3 => 2, <= 6 => 3, <= 10 => 4, _ => 5 };
        var catalogue = StaticWeaponData.instance;
        warrior.warriorWeaponSlot[0] = Take(catalogue.meleeWeaponOnlyByRank.Pick(rarity, chance).itemId);
        foreach (var slot in worn)
            warrior.warriorEquipSlot[slot] = Take(catalogue.EquipOf(slot).Pick(rarity, chance).itemId);
        return profile;

        int Take(int itemId)
        {
            var item = catalogue.CloneItem(itemId)!;
            item.setItemMainLevel(Math.Max(1, MissionLoot.ReturnDropItemLevel(mission.missionId) - 1));
            MissionItemGenerator.InitBasicAndAddOn(item, chance, isLock: false);
            item.setItemMainLevel(item.maxLevelCap);
            item.SetBackStaticContent();
            profile.AddThisGameItem(item);
            return item.bagId;
        }
    }
}

namespace GreyBastion.Game;

/// <summary>Checks that the tables agree with one another and that every item has a name and an icon.</summary>
public static class RunTimeAutoTest
{
    /// <summary>Reports each problem and then their number; true if there is none.</summary>
    public static bool RunTestCase(Action<string> report)
    {
        List<string> problems =
        [
            .. TableTools.Check(),
            .. Check_AllFloorLoot(),
            .. Check_AllMapPlan(),
            .. Tool_GameItem.Catalogue.SelectMany(static item => CheckItemId(item.itemId)),
        ];
        problems.ForEach(report);
        report($"Checked {TextForm.All.Count} text forms, the sheets, the loot and the catalogue: {problems.Count} problems.");
        return problems.Count == 0;
    }

    private static IEnumerable<string> Check_AllFloorLoot() =>
        StaticFloorLootDataNew
            .threeStarReward.Values.Concat(StaticMissionLoot.floorRandom3on1Loot.Values.SelectMany(static ids => ids))
            .Concat(StaticMissionLoot.missionLootMap.Values.SelectMany(static row => row.AllPrizes()).Select(static prize => prize.itemId))
            .Distinct()
            .SelectMany(CheckItemId);

    private static IEnumerable<string> Check_AllMapPlan()
    {
        foreach (var (id, mission) in StaticMapMissionData.mapMission)
        {
            if (!StaticMissionLoot.missionLootMap.ContainsKey(id))
                yield return $"Mission {id} has no loot.";
            if (!Resources.Exists<Template>($"Scenes/{mission.roomId}"))
                yield return $"Mission {id} has no room {mission.roomId}.";
        }
    }

    private static IEnumerable<string> CheckItemId(int itemId)
    {
        if (itemId < 1)
            yield break;
        if (StaticWeaponData.instance.GetItemById(itemId) is not { } item)
        {
            yield return $"Item {itemId} is not in the catalogue.";
            yield break;
        }
        if (!GameLanguageManager.HasThisLine(itemId))
            yield return $"Item {itemId} has no name.";
        if (!Sprites.CheckHasSprite(item))
            yield return $"Item {itemId} has no icon.";
    }
}

/*
 * Gathers the contradictions and gaps in the game's tables as lines of text. FindProblems joins
 * the findings on the sheets with those of seven checks, each run through Survive, which turns an
 * exception into one more problem. RunTestCase reports the list and its length. The checks on loot
 * and catalogue share CheckItemId, which looks up one item's entry, name and icon.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Checks that the tables agree with one another and that every item has a name and an icon.</summary>
public static class RunTimeAutoTest
{
    /// <summary>Reports each problem and then their number; true if there is none.</summary>
    public static bool RunTestCase(Action<string> report)
    {
        var problems = FindProblems();
        problems.ForEach(report);
        report($"Checked the sheets, the tables, the loot and the catalogue: {problems.Count} problems.");
        return problems.Count == 0;
    }

    /// <summary>All problems, whatever the tables hold: one that can't be built is a problem too, and doesn't end the check.</summary>
    public static List<string> FindProblems() =>
        [
            .. SheetCheck.Find(Sheet.TextOf).Select(static problem => $"{problem}"),
            .. (
                (Func<IEnumerable<string>>[])
                    [
                        BuildTables,
                        TableTools.Check,
                        TableReferences.Check,
                        Check_AllFloorLoot,
                        Check_AllMapPlan,
                        Check_AllBosses,
                        CheckCatalogue,
                    ]
            )
                .SelectMany(Survive)
                .Distinct(),
        ];

    /// <summary>
    /// Runs one check to its end. If it throws, the problems it had found so far are dropped and a
    /// single line about the failure takes their place.
    /// </summary>
    private static List<string> Survive(Func<IEnumerable<string>> check)
    {
        try
        {
            // Many checks are lazy, so they must be enumerated here: outside the try their
            // exceptions would escape.
            return [.. check()];
        }
        catch (Exception error)
        {
            var table = (error as TypeInitializationException)?.TypeName;
            // Walks down to the root cause and remembers the innermost type whose static set-up
            // failed. If GreyBastion.Game.StaticBossData fails on a missing key, the line begins
            // with "StaticBossData fails:" and ends with the message about the key. Several checks
            // that hit the same broken table give equal lines, which Distinct in FindProblems
            // merges.
            while (error.InnerException is { } cause)
                (table, error) = ((cause as TypeInitializationException)?.TypeName ?? table, cause);
            return [$"{table?.Split('.')[^1] ?? "A check"} fails: {error.Message}"];
        }
    }

    /// <summary>
    /// Finds nothing itself; a table that can't be built throws, and Survive makes the problem of
    /// it.
    /// </summary>
    private static IEnumerable<string> BuildTables()
    {
        GameTables.Build();
        return [];
    }

    /// <summary>
    /// Distinct comes before the check, so an item that lies in many loot rows is looked up once.
    /// </summary>
    private static IEnumerable<string> Check_AllFloorLoot() =>
        StaticFloorLootDataNew
            .threeStarReward.Values.Concat(StaticMissionLoot.floorRandom3on1Loot.Values.SelectMany(static ids => ids))
            .Concat(StaticMissionLoot.missionLootMap.Values.SelectMany(static row => row.AllPrizes()).Select(static prize => prize.itemId))
            .Distinct()
            .SelectMany(CheckItemId);

    private static IEnumerable<string> Check_AllMapPlan()
    {
        // The four tests are independent, so one mission can give up to four problems.
        foreach (var (id, mission) in StaticMapMissionData.mapMission)
        {
            if (!StaticMissionLoot.missionLootMap.ContainsKey(id))
                yield return $"Mission {id} has no loot.";
            if (!Resources.Exists<Template>($"Scenes/{mission.roomId}"))
                yield return $"Mission {id} has no room {mission.roomId}.";
            if (!StaticFloorEnemyGroupData.floorEnemyGroupMap.ContainsKey(mission.floorId))
                yield return $"Mission {id} has no enemies, as floor {mission.floorId} has no group.";
            // Missions without a boss encounter are passed over, and of an encounter only the
            // first boss id is looked up.
            if (BossEncounter.Of(mission) is { } encounter && StaticBossData.GetBossById(encounter.BossIds[0]) == null)
                yield return $"Mission {id} has no boss {encounter.BossIds[0]}.";
        }
    }

    /// <summary>
    /// An alternateModel of 0 or less is not looked up and counts as no problem.
    /// </summary>
    private static IEnumerable<string> Check_AllBosses() =>
        StaticBossData
            .bossMap.Values.Where(static boss =>
                boss.alternateModel > 0 && !Resources.Exists<Figure>($"Prefabs/Enemy/{boss.alternateModel}")
            )
            .Select(static boss => $"Boss {boss.id} has no model {boss.alternateModel}.");

    private static IEnumerable<string> CheckCatalogue() => Tool_GameItem.Catalogue.SelectMany(static item => CheckItemId(item.itemId));

    private static IEnumerable<string> CheckItemId(int itemId)
    {
        // Ids below 1 are no problem, so a loot row may hold a 0.
        if (itemId < 1)
            yield break;
        // An unknown item ends the check with this one problem, since the icon test needs the item
        // itself.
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

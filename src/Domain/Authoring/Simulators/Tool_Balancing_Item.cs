/*
 * Tests the loot of the missions and lists the item ids that enemies drop on a first and on a
 * repeated run. For each mission, DrawAllTest lets CheckBoxes draw the boxes with many seeds, then
 * calls Drops twice, with the mission marked as cleared in between. Box draws are only checked and
 * don't appear in the rows. The first problem ends the whole run.
 */
namespace GreyBastion.Domain;

/// <summary>Opens every box of every mission and collects what enemies drop.</summary>
public static class Tool_Balancing_Item
{
    internal const string Columns = "mission,first clear,drop,drop,drop,drop,repeat,drop,drop,drop,drop";

    private const int Seeds = 100,
        Boxes = 3,
        Kills = 13,
        DropColumns = 4,
        ThreeStars = 3;

    /// <summary>Whether an id can't be given as loot.</summary>
    public static bool CheckIsWeaponOrEquipError(int itemId) =>
        StaticWeaponData.instance.GetItemById(itemId) is null or ((GameEquip or GameWeapon) and { itemMainLevel: < 1 });

    /// <summary>A row of drops for each mission, up to the first unusable box, which is reported.</summary>
    public static List<string> DrawAllTest(Action<string> report)
    {
        // Declared outside the simulation, so the rows of earlier missions are still returned when
        // a problem stops it.
        var rows = new List<string>();
        var problem = Sandbox.Run(profile =>
        {
            // Sandbox.Run copies the player's cleared missions into the new profile; with them,
            // the first run of such a mission would already count as a repeat.
            profile.userMissionData.Clear();
            foreach (var mission in Sandbox.Missions)
            {
                if (CheckBoxes(mission.missionId) is { } found)
                    return found;
                var first = Drops(mission);
                profile.userMissionData[mission.missionId] = ThreeStars;
                var repeat = Drops(mission);
                // Blank cells keep the repeat count in its column: 1 first drop is followed by 3
                // blanks. More than 4 first drops get none and push the later values to the right.
                rows.Add(
                    Sandbox.Row([
                        mission.missionId,
                        first.Count,
                        .. first,
                        .. Enumerable.Repeat("", Math.Max(0, DropColumns - first.Count)),
                        repeat.Count,
                        .. repeat,
                    ])
                );
            }
            return null;
        });
        if (problem != null)
            report(problem);
        return rows;
    }

    private static List<int> Drops(MapMission mission) =>
        Sandbox.Drops(mission, RoleType.Enemy_Normal, Kills).ConvertAll(static item => item.itemId);

    /// <summary>
    /// Makes up to 100 * 3 = 300 draws and returns the first problem as text, or null if there is
    /// none. The two exception types caught count as a problem of the draw; others pass through and
    /// end the simulation.
    /// </summary>
    private static string? CheckBoxes(int mission)
    {
        for (var seed = 0; seed < Seeds; seed++)
        {
            for (var box = 0; box < Boxes; box++)
            {
                try
                {
                    if (CheckIsWeaponOrEquipError(StaticMissionLoot.Draw3on1(box, mission, seed).itemId))
                        return $"Error : No itemId : {mission},{seed}";
                }
                catch (Exception error) when (error is KeyNotFoundException or ArgumentOutOfRangeException)
                {
                    return $"MISSION :{mission}Seed:{seed}Draw:{box}  --  {error.StackTrace}";
                }
            }
        }
        return null;
    }
}

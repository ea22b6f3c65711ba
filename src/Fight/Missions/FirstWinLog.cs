using System.Globalization;

namespace GreyBastion.Fight;

/// <summary>Logs the player's strength and the course of the fight at the first win of each mission, as data for balancing.</summary>
internal static class FirstWinLog
{
    /// <summary>Writes the line into a file of the tools' folder, if the game runs with the tools.</summary>
    public static void WriteDownTestLog(int missionId)
    {
        if (!DeveloperTools.IsOn || BattleManager.instance?.player is not { warrior: { } warrior, Stats: var stats })
            return;
        var counters = BattleQuestCounterManager.instance;
        var worn = GearSlot.Worn(warrior).ToLookup(static item => item is GameWeapon);
        var (weapons, equipment) = (Average(worn[true]), Average(worn[false]));
        float[] values =
        [
            missionId,
            warrior.warriorLv,
            weapons.Level,
            weapons.Rarity,
            equipment.Level,
            equipment.Rarity,
            stats.MaxHp,
            stats.currentAttack,
            stats.currentDefense,
            stats.skillDamage,
            counters.GetResultCounter(QuestCounterType.No_UseHpPotion),
            counters.GetResultCounter(QuestCounterType.No_Dead),
            counters.numberOfHitCount,
            counters.GetResultCounter(QuestCounterType.KillEnemy_1),
            counters.SecondsPlayed,
        ];
        var line = string.Join(',', values.Select(static value => value.ToString(CultureInfo.InvariantCulture)));
        if (!new UserFiles(TableTools.Folder).WriteText($"Mission_{missionId}.txt", line + '\n'))
            Debug.LogError($"The first win of {missionId} can't be written down: {line}");
    }

    /// <summary>The average level and rarity of some gear; 0 for none.</summary>
    private static (float Level, float Rarity) Average(IEnumerable<GameItem> gear) =>
        (
            (float)gear.Select(static item => item.itemMainLevel).DefaultIfEmpty().Average(),
            (float)gear.Select(static item => (int)item.itemRarity).DefaultIfEmpty().Average()
        );
}

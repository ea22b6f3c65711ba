using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>How the maps name and mark missions.</summary>
public static class MissionLabels
{
    /// <summary>The accent of hard mode.</summary>
    public static readonly Colour HardColour = Colour.Hex(0xC77DFF);

    /// <summary>A mission's floor and number, such as "4-2".</summary>
    public static string Number(MapMission mission) => $"{mission.floorId % TowerProgress.HardFloors}-{mission.sessionId}";

    /// <summary>Its number where nothing else tells the mode, such as "Hard 4-2".</summary>
    public static string NumberAndMode(MapMission mission) =>
        TowerProgress.IsHard(mission.floorId) ? $"{(Text)MapTexts.Hard} {Number(mission)}" : Number(mission);

    /// <summary>The name of a mission's type.</summary>
    public static Text TypeName(MapMission mission) => MapTexts.TypeName(BossEncounter.PlayedType(mission));

    /// <summary>The accent of a floor id's mode.</summary>
    public static Colour AccentOf(int floorId) => TowerProgress.IsHard(floorId) ? HardColour : Style.Accent;

    /// <summary>Why the hard floors are locked; empty once they are open.</summary>
    public static Text WhyNoHardMode() =>
        FeatureLocks.IsOpen(SaveDataManager.GetProfile(), NewFunctionType.DarkMode)
            ? default
            : CompleteFloorFirst(FeatureLocks.HardModeFloor, MapTexts.TheTower);

    /// <summary>Asks for a floor of some place.</summary>
    public static Text CompleteFloorFirst(int floor, Text place) =>
        GameLanguageManager.Format(MapTexts.CompletePlaceFirst, ("<VALUE>", floor), ("<PLACE>", place));

    /// <summary>Why a floor is locked.</summary>
    public static Text CompleteFloorBelow(int floor) => GameLanguageManager.Format(MapTexts.CompleteFloorFirst, ("<NUMBER>", floor - 1));

    /// <summary>The picture of the boss that leads a mission's fight; null when it has none.</summary>
    public static Picture? BossPicture(MapMission mission) =>
        BossEncounter.Of(mission) is { } encounter ? Resources.Load<Picture>($"Sprites/BossFigure/{encounter.BossIds[0]}") : null;

    /// <summary>The name of a floor's boss.</summary>
    public static Text BossName(int floorId) => StaticBossData.IdOnFloor(floorId % TowerProgress.HardFloors);

    /// <summary>The emblem of a mission's type.</summary>
    public static Icon IconOf(MapMission mission) =>
        BossEncounter.PlayedType(mission) switch
        {
            QuestType.KillBoss => Icons.Skull,
            QuestType.TreasureBox => Icons.Gift,
            QuestType.TargetEnemy => Icons.Aim,
            QuestType.Wave => Icons.People,
            QuestType.DefendNpc => Icons.Shield,
            QuestType.ProtectNpc => Icons.Person,
            QuestType.DestroyItem or QuestType.DestroyItemByWave => Icons.Hammer,
            QuestType.DeathRun => Icons.Sprint,
            _ => Icons.Sword,
        };
}

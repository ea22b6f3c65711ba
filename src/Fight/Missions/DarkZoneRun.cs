namespace GreyBastion.Fight;

/// <summary>What a run through the dark zone carries from its first map to the boss's.</summary>
public sealed class DarkZoneRun
{
    /// <summary>How many maps an area has.</summary>
    public const int Maps = 2;

    /// <summary>How many zombies the first map holds.</summary>
    public const int Zombies = 18;

    /// <summary>How many zombies stand on the way to the boss.</summary>
    public const int Stragglers = 4;

    private static readonly WorldLocal<DarkZoneRun> run = new(static () => new DarkZoneRun());

    /// <summary>The run that was started last.</summary>
    public static DarkZoneRun current => run.Value;

    /// <summary>Where it takes place.</summary>
    public DarkZoneArea Area { get; private init; } = DarkZoneArea.All[0];

    /// <summary>The seconds of oxygen at its start.</summary>
    public float FullOxygen { get; private init; } = DarkZoneArea.MaxOxygenValue(1);

    /// <summary>The seconds of oxygen that are left.</summary>
    public float Oxygen { get; set; } = DarkZoneArea.MaxOxygenValue(1);

    /// <summary>The oxygen as a clock shows it.</summary>
    public string OxygenText => TimeManager.SecToStringTime((int)MathF.Ceiling(Oxygen));

    /// <summary>The experience of the first map that no new level has used up.</summary>
    public int Experience { get; private set; }

    /// <summary>Begins a run and takes the player to its first map.</summary>
    public static void Start(DarkZoneArea area, float oxygen)
    {
        run.Value = new()
        {
            Area = area,
            FullOxygen = oxygen,
            Oxygen = oxygen,
        };
        var battle = BattleManager.instance!;
        battle.ResetMissionData();
        (battle.missionAreaType, battle.adventuredQTECount) = (MissionAreaType.ZombieMission, 0);
        battle.adventureCurrentFloor = battle.missionFloorNumber = area.Number;
        BattleBase.ClearRewards();
        StaticMissionLoot.PrepareMissionLoot(area.Number);
        MapManager.TeleportFloor(area.RoomId);
    }

    /// <summary>The name of one of the area's maps, such as "Dark zone 3 (1/2)".</summary>
    public string LabelOf(int map) => $"{(Text)BattleTexts.DarkZone} {Area.Number} ({map}/{Maps})";

    /// <summary>Goes on from the checkpoint to the boss.</summary>
    public void GoNextAdventureArea()
    {
        Experience = BattleBase.instance!.CurrentGainedExp;
        MapManager.TeleportFloor(Area.BossRoomId, in_isSkipLiftAnimation: true);
    }
}

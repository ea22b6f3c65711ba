/*
 * Builds the console tab that previews loot: a mission's possible drops, and its three boxes with
 * the draw for a seed. Both buttons fetch prizes and pass them to Show, which fills a row with
 * cards.
 */
namespace GreyBastion.Game;

/// <summary>What a mission can drop, and what its three boxes hold for a seed.</summary>
internal sealed class LootTab : ToolTab
{
    private const int Boxes = 3;

    private readonly TextField mission = Number(MissionIds.First),
        seed = Number(0),
        box = Number(0);
    private readonly Row loot = new(10) { Height = 96 },
        boxes = new(10) { Height = 96 };

    public LootTab(DeveloperConsole console)
        : base(console) =>
        Children = [
            Line(Caption("Mission"), mission, Command("Show its loot", OnGenerateMissionInfo)),
            loot,
            Line(Caption("Seed"), seed, Caption("Box, 0 to 2"), box, Command("Show the boxes and the draw", OnDraw3on1Possible)),
            boxes,
            Line(Command("Have the server check all loot", () => Tool_BasementEditor.CheckAllLoot(console.Report))),
        ];

    /// <summary>
    /// Reads the field anew on each use, and throws for an unknown mission before a row is changed.
    /// </summary>
    private MapMission Mission =>
        StaticMapMissionData.mapMission.GetValueOrDefault(Read(mission)) ?? throw new FormatException("Mission not found");

    private void OnGenerateMissionInfo()
    {
        Show(loot, StaticMissionLoot.GetPossibleLootForView(Mission.missionId));
        var (coins, experience) = RaidMissionHelper.GetMissionCoinAndXP(Mission);
        Console.Report($"A raid gives {coins:n0} coins and {experience:n0} XP");
    }

    /// <summary>
    /// The three boxes come first and the draw follows as a fourth card. A box number above 2
    /// counts as 2.
    /// </summary>
    private void OnDraw3on1Possible() =>
        Show(
            boxes,
            [
                .. StaticMissionLoot.Get3on1ForView(Mission.missionId, Read(seed)),
                StaticMissionLoot.Draw3on1(Math.Min(Read(box), Boxes - 1), Mission.missionId, Read(seed)),
            ]
        );

    /// <summary>
    /// Prizes without a positive item id are left out, so a row may be shorter than its list.
    /// </summary>
    private static void Show(Row row, IEnumerable<LootItem> prizes) =>
        row.SetChildren(prizes.Where(static prize => prize.itemId > 0).Select(Cell));

    private static UICardUpgrade Cell(LootItem prize)
    {
        // Works on a clone, so the level set here stays out of the item table.
        var item = StaticWeaponData.instance.CloneItem(prize.itemId)!;
        item.itemMainLevel = prize.level;
        return new(MissionItemGenerator.InitBasicValueForIntro(item), 92)
        {
            Clicked = () => UIItemInfoBox.ShowInfo(item, null, isAcquireEffect: false),
        };
    }
}

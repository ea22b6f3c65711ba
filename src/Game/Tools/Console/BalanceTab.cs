/*
 * Builds the console tab that works out balancing figures and changes the warrior. The buttons
 * read the text fields only when pressed, so a handler sees what is typed at that moment. The
 * figures come from the balancing helpers and go to the console as report lines, while the gear
 * change writes straight into the current warrior's items. Bad input is signalled with a
 * FormatException, which DeveloperConsole.Run turns into a reported line.
 */
namespace GreyBastion.Game;

/// <summary>Figures of experience and toughness, and changes to the warrior's level and gear.</summary>
internal sealed class BalanceTab : ToolTab
{
    private readonly TextField targetLevel = Number(10),
        mission = Number(MissionIds.First),
        experience = Number(10000),
        level = Number(10),
        extraPoints = Number(0),
        gearLevel = Number(10),
        rarity = Number(3),
        quality = Number(1);

    /// <summary>
    /// Both arguments of the level request are read before it is sent, so a level out of range
    /// throws and nothing is requested.
    /// </summary>
    public BalanceTab(DeveloperConsole console)
        : base(console) =>
        Children = [
            Line(Caption("At level"), targetLevel, Caption("In mission"), mission, Command("Mission figures", OnClickCalEnemyAndEXP)),
            Line(Caption("Experience"), experience, Command("Level reached", OnClickExpAndLv), Command("Hit estimate", OnSimulatePVP)),
            Line(
                Caption("New level"),
                level,
                Caption("Extra points"),
                extraPoints,
                Command("Change level", () => DeveloperRequests.SendChangeLevel(ReadLevel(level), Read(extraPoints), ShowProfile))
            ),
            Line(
                Caption("Gear level"),
                gearLevel,
                Caption("Rarity"),
                rarity,
                Caption("Quality"),
                quality,
                Change("Change gear", OnClickChangeEquip)
            ),
            Line(Command("Simulate all 75 missions", () => TablesTab.Tools(console).Simulate())),
        ];

    /// <summary>
    /// Accepts 1 up to and including the warrior's highest level. The gear level goes through here
    /// too, so gear can't be set above what a warrior can reach.
    /// </summary>
    private static int ReadLevel(TextField field) =>
        Read(field) is >= 1 and <= CommonUtil.MaxLevelWarrior and var number
            ? number
            : throw new FormatException($"The level is 1 to {CommonUtil.MaxLevelWarrior}.");

    private void OnClickCalEnemyAndEXP()
    {
        var (id, attacker) = (Read(mission), Read(targetLevel));
        // The enemy's level depends on the mission alone, while the experience per enemy also
        // depends on the attacker's level.
        var (needed, enemyLevel, each) = (
            CommonUtil.CalNextExp(attacker),
            Tool_Balancing.EnemyLevel(id),
            Tool_Balancing.ExperiencePerEnemy(id, attacker)
        );
        var coins = FormulaUtils.CalculateMaxAmountOfDropCoinByEnemy(RoleType.Enemy_Normal, enemyLevel, 0);
        Console.Report(
            $"Enemy level {enemyLevel}{(StaticMapMissionData.HasMission(id) ? "" : " [DARK ZONE]")}: {each:n0} XP and up to {coins:n0} coins each"
        );
        // The cast keeps the fraction until it is rounded up: 1,000 XP at 300 each is 3.33, so 4
        // kills.
        Console.Report($"The next level takes {needed:n0} XP, or {MathF.Ceiling((float)needed / each):n0} kills");
        // An id without a mission still gets the figures above, marked as dark zone, but has no
        // item level to show.
        if (StaticMapMissionData.GetMissionById(id) is { } known)
            ShowItemLevel(known);
    }

    /// <summary>
    /// Generates the level twice, once without chance for a stable figure and once with it for a
    /// sample, so the second pair may differ from press to press.
    /// </summary>
    private void ShowItemLevel(MapMission known)
    {
        var level = MissionItemGenerator.GenerateLevel(known, out var highest, noRandom: true);
        // The sign is turned because the text says "lowered by": a result of -3 is shown as 3.
        var reduction = -MissionItemGenerator.ReduceLevelForBalancing(known.floorId, 0);
        var rolled = MissionItemGenerator.GenerateLevel(known, out var highestRolled, noRandom: false);
        Console.Report(
            $"Item level {level}, lowered by {reduction} for balancing, and up to {highest}; this draw {rolled}, and up to {highestRolled}"
        );
    }

    private void OnClickExpAndLv()
    {
        var (reached, used) = Tool_Balancing_Econ.ExpAndLv(Read(experience));
        Console.Report($"Level {reached}, using {used:n0} XP");
    }

    /// <summary>
    /// Divides the player's full health, not what is left of it, by the player's own hit, as if
    /// fighting an equal.
    /// </summary>
    private void OnSimulatePVP()
    {
        if (BattleManager.instance?.player is not { } player)
        {
            Console.Report("This needs a room with the player in it");
            return;
        }
        var damage = Tool_Balancing.OwnHit(player.Stats);
        Console.Report($"Health {player.Stats.MaxHp:n0}, own hit {damage:n0}, {player.Stats.MaxHp / damage:n1} hits to die");
    }

    private void OnClickChangeEquip()
    {
        // Everything is read and checked before the first item is touched, so a refused value
        // leaves all gear as it was.
        var (newLevel, newRarity, newQuality) = (ReadLevel(gearLevel), (RarityType)Read(rarity), Read(quality));
        // The cast to RarityType accepts any number, so the range has to be tested here: 7 would
        // otherwise become a rarity that doesn't exist.
        if (newRarity is < RarityType.Worn or > RarityType.Heroic || newQuality > StarFuse.MaxStars)
            throw new FormatException($"The rarity is 1 to 6, and the quality 0 to {StarFuse.MaxStars}.");
        var warrior = StaticHelper.GetCurrentWarrior();
        // Hair and the alternate head are worn in equipment slots too, but keep their level and
        // rarity.
        var worn = warrior
            .warriorEquipSlot.Where(static slot => slot.Key is not (EquipmentType.Hair or EquipmentType.AlternateHead))
            .Select(static slot => slot.Value);
        // The slots hold ids, and the items themselves lie in warriorGearSlot. An id that isn't
        // found there gives null, which OfType drops, so empty slots are passed over.
        foreach (
            var item in warrior
                .warriorWeaponSlot.Values.Concat(worn)
                .Select(id => warrior.warriorGearSlot.GetValueOrDefault(id))
                .OfType<GameItem>()
        )
        {
            // The cap moves with the level, so changed gear always stands at its cap.
            item.itemMainLevel = newLevel;
            item.maxLevelCap = newLevel;
            item.itemRarity = newRarity;
            item.quality = newQuality;
            ((item as GameWeapon)?.addOnEffect ?? (item as GameEquip)?.addOnEffect)?.Clear();
            GameItemStaticData.ChangeRarity(item.itemId, newRarity);
            // Comes last because it is handed the item with its new level, rarity and quality, and
            // with the old add-ons already cleared.
            MissionItemGenerator.InitBasicAndAddOn(item, null, isLock: false);
        }
    }
}

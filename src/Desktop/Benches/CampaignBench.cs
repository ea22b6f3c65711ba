/*
 * Lets a bot play the tower from a new profile, mission by mission, in a single host. Begin brings
 * it through the street and hands back a Campaign, whose WinNext then plays on until the next win.
 * Run adds up the losses and prints a line when the last mission of a floor is won. It ends after
 * the top floor, or at the first mission that can't be won.
 */
namespace GreyBastion.Desktop;

/// <summary>Plays the whole tower with a new profile, every fight included, and prints how each floor went.</summary>
internal static class CampaignBench
{
    private const float StreetSeconds = 1200;

    /// <summary>Prints a line a floor.</summary>
    public static void Run(Options options)
    {
        using var host = new HeadlessHost(static () => GameLauncher.Start(MapManager.Street));
        if (options.Has("seed"))
            SeededRandom.Shared.Seed(options.Number("seed", 1));
        // A name that isn't in the list falls back to the default without an error, whereas an
        // unknown spending style makes Enum.Parse throw.
        var person = Habits.All.FirstOrDefault(person => person.Name == options.Text("person", ""));
        var spending = Enum.Parse<SpendingStyle>(options.Text("spending", nameof(SpendingStyle.Shops)));
        var campaign = Begin(host, new Bot { Habits = person }, playsFights: true, spending);
        Console.WriteLine("floor  days  minutes  level  gear  power  deaths  boss min  hits  coins left  gems  stones");
        // The header doesn't advance the floor, since a pass is one mission and not one floor. The
        // floor goes up where its line is printed.
        for (var (floor, deaths) = (1, 0); floor <= TowerProgress.Floors; )
        {
            if (campaign.WinNext() is not { } record)
            {
                Console.WriteLine($"{Campaign.Next.missionId} can't be won");
                break;
            }
            deaths += record.Losses;
            // Earlier missions of a floor only add their losses; the line waits for the last one.
            if (record.Mission.sessionId < TowerProgress.MissionsPerFloor)
                continue;
            var (profile, warrior) = (SaveDataManager.GetProfile(), StaticHelper.GetCurrentWarrior());
            // Adds up the number carried in each stack of material, so a stack of 20 counts as 20.
            var stones = warrior
                .warriorItemSlot.Values.Where(static item => MissionRules.IsMaterial(item))
                .Sum(static item => item.carryNumber);
            // The minutes run on from the start of the game, while the deaths are those of this
            // floor. Days, boss time and hits come from the record of its last mission alone.
            Console.WriteLine(
                FormattableString.Invariant(
                    $"{floor++, 5}  {record.Day, 4}  {Clock.Now / 60, 7:0}  {warrior.warriorLv, 5}  {GearLevel(warrior), 4:0}  {QP_WarriorHelper.SheetOf(warrior).power, 5:0}  {deaths, 6}  {record.BossSeconds / 60, 8:0.0}  {record.BossHits, 4}  {profile.userCoin, 10:0}  {profile.userGem, 4:0}  {stones, 6}"
                )
            );
            deaths = 0;
        }
    }

    /// <summary>Plays the street with a new profile, and starts a campaign at its end.</summary>
    public static Campaign Begin(HeadlessHost host, Bot bot, bool playsFights, SpendingStyle spending)
    {
        // The bot must be in the world before the host runs, because it is the one who plays the
        // street. It survives scene changes, so the same bot goes on into the basement and the
        // campaign.
        host.World.Add(new SceneObject("Bot") { SurvivesScenes = true, Components = [bot] });
        host.RunUntil(static () => MapManager.Scene == MapManager.Basement && !MapManager.onLoading, StreetSeconds);
        return new(host, bot, playsFights, spending);
    }

    /// <summary>The mean level of what the warrior wears and of his first weapon.</summary>
    private static double GearLevel(UserWarrior warrior) =>
        GearSlot
            .Weapons.Take(1)
            .Concat(GearSlot.Armour)
            .Select(slot => slot.ItemOf(warrior))
            .OfType<GameItem>()
            .Where(static item => !item.IsCosmetic)
            .Average(static item => item.itemMainLevel);
}

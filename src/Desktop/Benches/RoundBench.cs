namespace GreyBastion.Desktop;

/// <summary>Prints what it takes a long-time player to collect all that waits for him: at his first visit after the tower, and on a usual day.</summary>
internal static class RoundBench
{
    private const int Days = 3,
        MissionsPerDay = 12;

    /// <summary>Prints a line a page.</summary>
    public static void Run()
    {
        using var host = new HeadlessHost(static () => GameLauncher.Start(0, ProgressedProfile.Before(MissionIds.First + 1)));
        host.RunUntil(static () => SaveDataManager.HasProfile && MapManager.Scene != 0 && !MapManager.onLoading, 60);
        SeededRandom.Shared.Seed(1);
        var campaign = new Campaign(host, new Bot(), playsFights: false, SpendingStyle.Ignores);
        for (MapMission? last = null; Campaign.Next != last && campaign.WinNext() is { } record; )
            last = record.Mission;
        var round = new DailyRound(host);
        Print("first visit", round);
        for (var day = 1; day <= Days; day++)
        {
            campaign.PlayDay(MissionsPerDay);
            var profile = SaveDataManager.GetProfile();
            foreach (var task in DailyTasks.Offered(isSolo: true))
                DailyTasks.AddDailyMileStone(profile, task.Kind, task.Required);
            Print($"day {day}", round);
        }
    }

    private static void Print(string title, DailyRound round)
    {
        Console.WriteLine($"{title, -14} presses  windows  lost");
        var stops = round.Take();
        stops.Add(round.Raid(Campaign.Next));
        foreach (
            var stop in stops.Append(
                new("Sum")
                {
                    Presses = stops.Sum(static stop => stop.Presses),
                    Windows = stops.Sum(static stop => stop.Windows),
                    Lost = stops.Sum(static stop => stop.Lost),
                }
            )
        )
            Console.WriteLine($"  {stop.Name, -12} {stop.Presses, 7}  {stop.Windows, 7}  {stop.Lost, 4}");
        Console.WriteLine($"  new marks in the bag: {DailyRound.CountMarks()}, after a look into it {round.LookIntoBag()}");
    }
}

using System.Diagnostics;

namespace GreyBastion.Desktop;

/// <summary>Measures saving and loading an end-game profile.</summary>
public static class ProfileBench
{
    private const int Weapons = 999,
        Rounds = 60;

    /// <summary>Prints the measurements.</summary>
    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("profile-bench").FullName;
        try
        {
            using var world = new World(folder);
            SaveDataManager.SetProfile(EndGameProfile.Create(Weapons));
            var (firstWrite, write) = Measure(SaveDataManager.SaveNow);
            var (firstRead, read) = Measure(SaveDataManager.LoadUserProfile_Locally);
            var size = new FileInfo(Path.Combine(folder, "savedGames")).Length;
            Console.WriteLine(
                $"profile, {Weapons} weapons: written in {write:0.0} ms (first {firstWrite:0.0}), read in {read:0.0} ms (first {firstRead:0.0}), {size / 1000} KB"
            );
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static (double First, double Median) Measure(Action work)
    {
        var times = Enumerable
            .Range(0, Rounds)
            .Select(_ =>
            {
                var start = Stopwatch.GetTimestamp();
                work();
                return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            })
            .ToArray();
        return (times[0], times.Order().ElementAt(Rounds / 2));
    }
}

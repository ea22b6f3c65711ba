using System.Diagnostics;
using System.Globalization;
using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>A game that does nothing but save, in a process of its own, is killed at a random moment, again and again.</summary>
public sealed class KilledWhileSaving : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("killed-while-saving").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ThePlayerIsTheLastOneSavedOrTheOneBeingSaved()
    {
        var rounds = int.Parse(Environment.GetEnvironmentVariable("KILL_ROUNDS") ?? "3", CultureInfo.InvariantCulture);
        for (var round = 0; round < rounds; round++)
        {
            var saved = SaveAndKill();
            using var world = new World(folder);
            SaveDataManager.LoadUserProfile_Locally();
            Assert.InRange(SaveDataManager.GetProfile().userGem, saved, saved + 1);
            Assert.Empty(Directory.GetFiles(folder, "*.damaged-*"));
        }
    }

    /// <summary>The child process: adds a gem with each save and prints the count once it is on disk.</summary>
    private static void Main(string[] arguments)
    {
        using var world = new World(arguments[0]);
        SaveDataManager.SetProfile(EndGameProfile.Create(weapons: 100));
        for (var gems = 1; ; gems++)
        {
            SaveDataManager.GetProfile().userGem = gems;
            SaveDataManager.SaveNow();
            Console.WriteLine(gems);
        }
    }

    private int SaveAndKill()
    {
        var start = new ProcessStartInfo("dotnet", [typeof(KilledWhileSaving).Assembly.Location, folder]) { RedirectStandardOutput = true };
        using var game = Process.Start(start)!;
        var saved = int.Parse(game.StandardOutput.ReadLine()!, CultureInfo.InvariantCulture);
        Thread.Sleep(Random.Shared.Next(30));
        game.Kill();
        while (game.StandardOutput.ReadLine() is { } line && int.TryParse(line, out var gems))
            saved = gems;
        game.WaitForExit();
        return saved;
    }
}

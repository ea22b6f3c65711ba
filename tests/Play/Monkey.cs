/*
 * Plays seeded random games in a headless session and checks after each round that the player can
 * still get control back. The nested classes share one theory and differ in the profile they start
 * with and the highest mission they allow. The rounds of a game share one save folder and one
 * Random, so a restart at the title goes on from what earlier rounds left on disk.
 */
using System.Globalization;
using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>Plays at random, to find where features break each other. <c>SEED=7 GAMES=40 ./test Monkey</c> plays other and more games.</summary>
public abstract class Monkey(Func<int, UserProfile> profileBefore, int lastMission) : IDisposable
{
    private const int FirstMission = 100101,
        SecondsPerGame = 80,
        SecondsPerRound = 20;

    /// <summary>
    /// xUnit builds a new instance for each case, so no two games share a save folder.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("monkey").FullName;
    private Session? session;

    public static TheoryData<int> Games =>
        [.. Enumerable.Range(0, int.Parse(Environment.GetEnvironmentVariable("GAMES") ?? "3", CultureInfo.InvariantCulture))];

    public void Dispose()
    {
        // The session works in this folder, so it is closed before the folder is deleted.
        session?.Dispose();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    [Theory]
    [MemberData(nameof(Games))]
    public void Random_input_breaks_nothing_and_a_calm_player_gets_control_back(int game)
    {
        var random = new Random(TestSeed.Of(lastMission + game));
        var missions = StaticMapMissionData.mapMission.Keys.Where(id => id >= FirstMission && id <= lastMission).Order().ToList();
        var mission = missions[random.Next(missions.Count)];
        // Game 4 gives 4 % 3 = 1 and so starts at 0, the home base, though its profile still
        // depends on the drawn mission.
        int[] starts = [MapManager.Hub, 0, mission];
        session = new Session(folder, starts[game % starts.Length], profileBefore(mission));
        // AtTitle passes no profile, so a save must be on disk before the first restart.
        SaveDataManager.SaveNow();
        var left = (float)SecondsPerGame;
        for (var round = 0; left > 0; round++)
        {
            // Every second round begins with a restart: the game is closed wherever it stands, and opened at the title.
            if (round % 2 == 1 || session.Screen.World.IsQuitting)
            {
                session.Dispose();
                session = Session.AtTitle(folder);
            }
            OutsideServices.Current.OpenLink = static _ => { };
            var player = new RandomPlayer(session, random);
            // Four full rounds of 20 use up the 80 seconds. A round cut short by quitting returns
            // less, so more rounds follow. Time spent calming down is not counted.
            left -= player.Play(SecondsPerRound);
            Assert.True(player.CalmDown(), $"The player never got control back. {player.Describe()}");
        }
    }

    public sealed class NewPlayer() : Monkey(static _ => SampleProfiles.New(), FirstMission);

    public sealed class RichPlayer() : Monkey(static _ => SampleProfiles.Rich(), 100801);

    public sealed class ClimbingPlayer() : Monkey(static mission => ProgressedProfile.Before(mission), 101505);
}

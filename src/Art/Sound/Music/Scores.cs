/*
 * Keeps the game's pieces as written-out patterns and strengths, and turns a name into a clip that
 * can play one. Find does not call Play itself: it hands it to a new SoundClip as a delegate,
 * along with 4 when the score has heat and 2 otherwise. Tape tells the same two counts apart,
 * since it puts hot sounds on a second stereo pair only when it has four lanes. Has asks the same
 * table, so whenever it says yes, Find returns a clip and not null. The table is filled once, and
 * both methods only read it.
 */
namespace GreyBastion.Art;

/// <summary>The music of the game by its name below "Sound/". One theme goes through all of it: four notes up, and never quite home.</summary>
internal static class Scores
{
    /// <summary>
    /// Each phrase is 32 characters long, counting the dashes and dots, and none ends on the digit
    /// it began with: Theme goes from 0 to 1, Answer from 0 to 2, Far from 7 to 1. Several pieces
    /// share them, so a change here is heard in all of those. Some pieces also join them into
    /// longer lines: Theme + Answer gives Lord_Fight_Battle a Brass of 64 characters, and a phrase
    /// of another length would shift whatever is joined on behind it.
    /// </summary>
    private const string Theme = "0---2---4-----3-2---1-------....", Answer = "0---2---4-----5-4---3---2-------", Far = "7-----6-4-------3---2---1-------";

    /// <summary>
    /// Case does not matter in a path, so "bgm/knight" finds "BGM/Knight"; a second key that
    /// differs only in case would silently replace the first, because the indexer assigns and does
    /// not throw. Where a piece has a Melody, it has as many entries as Rounds, and empty strings
    /// count: BaseUIBGM has 3 rounds and "", Theme, "". Chords are four digits throughout, a Figure
    /// is 8 characters, Drive, Drums, Rails and Rattle are 16, and Brass is 32 or 64. Keep to these
    /// lengths when adding a piece; what an entry leaves out stays at Score's own default.
    /// </summary>
    private static readonly Dictionary<string, Score> all = new(StringComparer.OrdinalIgnoreCase)
    {
        // At the door, and at home.
        ["BGM/scifidemo"] = new() { Beats = 60, Chords = "0536", Bars = 1, Rounds = 3, Melody = [Theme, Answer, ""], Choir = 0.5f, Strings = 0.6f, Drone = 0.5f, Dread = 0.25f },
        ["BGM/safeshelter"] = new() { Beats = 66, Ground = 52, Chords = "5203", Bars = 1, Rounds = 3, Figure = "0.2.4.2.", Solo = Solo.Pluck, Melody = ["", "4---2---1---2---0-------....----", Answer], Strings = 0.45f, Drone = 0.25f, Level = 0.85f },
        ["BGM/BaseUIBGM"] = new() { Beats = 72, Ground = 52, Chords = "2653", Bars = 1, Rounds = 3, Figure = "0.4.2.4.", Strings = 0.5f, Choir = 0.2f, Drone = 0.3f, Melody = ["", Theme, ""], Level = 0.8f },
        ["BGM/Knight"] = new() { Beats = 76, Chords = "0356", Bars = 1, Rounds = 3, Solo = Solo.Choir, Melody = [Theme, "", Far], Strings = 0.7f, Drums = "X.......x...x...", Brass = "0-------4-------5---4---2-------" },

        // On the floors: quiet until somebody comes.
        ["BGM/prisondemo"] = new() { Beats = 92, Chords = "0050", Rounds = 2, Drone = 0.9f, Strings = 0.35f, Dread = 0.8f, HasHeart = true, Drive = "0.0.0.0.0.0.1.0.", Drums = "X.....x.X..x....", Rails = "....X.......X...", Rattle = "x.x.x.x.x.x.x.x.", Brass = "0-------........1-------........" + "5---------------........4-------", Level = 1.6f },
        ["BGM/MeaningOfWar"] = new() { Beats = 104, Ground = 48, Chords = "0532", Rounds = 2, Melody = [Far, ""], Drone = 0.7f, Strings = 0.55f, Dread = 0.4f, Drive = "0.000.000.000.40", Drums = "X..x..x.X..x.xx.", Rails = "....x.......X...", Rattle = "x.xxx.xxx.xxx.xx", Brass = "0-----2-4-------5-----4-2-------" + "3-----2-3-------4---------------", Level = 1.2f },
        ["BGM/LabTheme"] = new() { Beats = 98, Ground = 51, Chords = "0103", Rounds = 2, Solo = Solo.Piano, Melody = ["7...6...7.......4...3...4.......", "9...8...7......."], Choir = 0.35f, Strings = 0.3f, Dread = 0.7f, Drive = "0.0.7.0.0.6.0.4.", Drums = "X...x.x...X.x...", Rails = "..x...x...x...x.", Rattle = "xxx.xxx.xxx.xxx.", Brass = "........0---1---........0---3---", Level = 1.25f },
        ["BGM/BGM_InDoor_Tower"] = new() { Beats = 88, Ground = 47, Chords = "0365", Rounds = 2, Solo = Solo.Choir, Melody = ["", Theme], Drone = 1, Strings = 0.5f, Dread = 0.5f, HasHeart = true, Drive = "0..0..0.0..0..2.", Drums = "X..X..X.X.x.x.x.", Rails = "........X.......", Rattle = "..x...x...x...x.", Brass = Theme + "........4-------5-------4-------" },
        ["BGM/MissionNow"] = new() { Beats = 116, Chords = "0536", Rounds = 2, Drone = 0.7f, Strings = 0.6f, Dread = 0.3f, Drive = "0.0040.000.05040", Drums = "X.xX.xX.X.xX.xXx", Rails = "....X..x....X..x", Rattle = "x.x.x.x.x.x.x.x.", Brass = "0---4---5-------5---4---2-------" + "3---5---7-------6-------4-------" },

        // When it is over.
        ["BGM/Victory"] = new() { Beats = 72, Ground = 53, Chords = "2650", Bars = 1, Rounds = 2, Solo = Solo.Piano, Melody = ["2---4---6-----5-4---2-------....", Theme], Figure = "0.2.4.2.", Choir = 0.5f, Strings = 0.7f, Drone = 0.3f, Level = 0.9f },
        ["BGM/Death"] = new() { Beats = 52, Ground = 45, Chords = "0101", Bars = 1, Rounds = 2, Solo = Solo.Piano, Melody = ["7-------4-------1---------------", "0-------........"], Choir = 0.4f, Strings = 0.3f, Drone = 1, Dread = 0.5f, HasHeart = true, Level = 0.9f },

        // Against those who own the place.
        ["Boss/bossfight"] = new() { Beats = 126, Ground = 45, Chords = "0015", Rounds = 3, Choir = 0.7f, Drone = 0.8f, Strings = 0.5f, Drive = "0007000600050004", Drums = "X.XxX.x.X.XxX.xx", Rails = "....X.......X.x.", Rattle = "xxxxxxxxxxxxxxxx", Brass = "0-------0---1---0-------........" + "1-------1---2---5-------4-------", Level = 1.1f },
        ["BGM/Lord_Fight_Battle"] = new() { Beats = 132, Ground = 48, Chords = "0365", Rounds = 3, Solo = Solo.Choir, Melody = [Theme, "", Far], Choir = 0.5f, Strings = 0.6f, Drive = "0.00403.0.005040", Drums = "X..X..X.X..XX.XX", Rails = "....X.......X...", Rattle = "x.xxx.xxx.xxx.xx", Brass = Theme + Answer, Level = 1.1f },
        ["BGM/IntenseRisingCinematicPercussionLongMP3"] = new() { Beats = 138, Ground = 50, Chords = "0123", Rounds = 3, Drone = 0.8f, Strings = 0.5f, Dread = 0.4f, Drive = "0.0.0.0.0.0.0.0.", Drums = "XxxXxxXxXxxXxxXx", Rails = "X.......X.......", Rattle = "xxxxxxxxxxxxxxxx", Brass = "0---------------1---------------2---------------3---------------", Level = 1.1f },
    };

    /// <summary>The piece of a name, ready to be played round and round; null when there is none.</summary>
    public static SoundClip? Find(string path, string name) => all.TryGetValue(path, out var score) ? new SoundClip(name, score.Play, score.HasHeat ? 4 : 2) : null;

    /// <summary>Whether there is such a piece.</summary>
    public static bool Has(string path) => all.ContainsKey(path);
}

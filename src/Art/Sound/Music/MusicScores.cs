/*
 * Holds the table of written pieces and turns a path such as "BGM/Knight" into a playable clip.
 * Find and Has both resolve their path through Parse, which cuts off an optional floor number
 * behind "@", looks the piece up and lets ForFloor adapt it when that number counts. Find hands
 * the score's Render to the clip as a delegate, so looking up a piece renders nothing in this
 * class. The clip gets four channels when the score has a combat layer and two otherwise. The
 * table is filled once, when the class is first used, and its scores are shared by all callers.
 */
namespace GreyBastion.Art;

/// <summary>The game's music by name below "Sound/". Most pieces share one rising theme.</summary>
internal static class MusicScores
{
    /// <summary>
    /// Each of these lines is 32 characters long, four bars of eighths, in the digit, "-" and "."
    /// notation explained on Score: "4-----" is one note held for six eighths. Theme and Answer
    /// have their first 14 characters in common and part after them; Theme also ends in four silent
    /// eighths. They serve as whole melody lines and as halves of 64-character brass lines, as in
    /// Theme + Answer, so a change of length shifts whatever is joined behind. An edit to Theme is
    /// heard in six pieces, from the title screen to a boss fight.
    /// </summary>
    private const string Theme = "0---2---4-----3-2---1-------....",
        Answer = "0---2---4-----5-4---3---2-------",
        Far = "7-----6-4-------3---2---1-------";

    /// <summary>
    /// Keys are matched without regard to case and leave out "Sound/". Because the entries use the
    /// indexer form, a second entry with the same key, even in other casing, silently replaces the
    /// first instead of throwing. Form may use only the letters a to e, since MusicSection.Of
    /// throws for others. Each piece here has four chords, an Ostinato is 8 characters long,
    /// BassLine, Drums, Anvil and Shaker are 16, and a Tune is 64, joined from four strings of 16;
    /// keep to these lengths when editing, as a missing character moves all that follows it.
    /// </summary>
    private static readonly Dictionary<string, MusicScore> all = new(StringComparer.OrdinalIgnoreCase)
    {
        // Title screen and home base.
        ["BGM/scifidemo"] = new()
        {
            Tempo = 60,
            Chords = "0536",
            Bars = 1,
            Form = "bcadec",
            Melody = [Theme, Answer],
            Choir = 0.5f,
            Strings = 0.6f,
            Drone = 0.5f,
            BowedMetal = 0.25f,
            Level = 0.45f,
        },
        ["BGM/safeshelter"] = new()
        {
            Tempo = 66,
            RootNote = 52,
            Chords = "5203",
            Bars = 1,
            Form = "bacbdab",
            Ostinato = "0.2.4.2.",
            Solo = SoloInstrument.Pluck,
            Melody = ["4---2---1---2---0-------....----", Answer],
            Strings = 0.45f,
            Drone = 0.25f,
            Level = 0.36f,
        },
        ["BGM/BaseUIBGM"] = new()
        {
            Tempo = 72,
            RootNote = 52,
            Chords = "2653",
            Bars = 1,
            Form = "bacdebc",
            Ostinato = "0.4.2.4.",
            Strings = 0.5f,
            Choir = 0.2f,
            Drone = 0.3f,
            Melody = [Theme, Far],
            Level = 0.5f,
        },
        ["BGM/Knight"] = new()
        {
            Tempo = 76,
            Chords = "0356",
            Bars = 1,
            Form = "bcadecbd",
            Solo = SoloInstrument.Choir,
            Melody = [Theme, Far],
            Strings = 0.7f,
            Drums = "X.......x...x...",
            Brass = "0-------4-------5---4---2-------",
            Level = 0.8f,
        },

        // Floors: quiet until combat starts.
        ["BGM/prisondemo"] = new()
        {
            Tempo = 92,
            Chords = "0050",
            Form = "abcde",
            Bridge = "5364",
            Drone = 0.55f,
            Strings = 0.35f,
            BowedMetal = 0.4f,
            HasHeartbeat = true,
            BassLine = "0.0.0.0.0.0.1.0.",
            Drums = "X.....x.X..x....",
            Anvil = "....X.......X...",
            Shaker = "x.x.x.x.x.x.x.x.",
            Brass = "0-------........1-------........" + "5---------------........4-------",
            Tune = "0.0.2.4.4---3.2." + "1.2.1...0-------" + "5.5.7.5.4---2.0." + "4.3.2.1.0-------",
            Solo = SoloInstrument.Pluck,
            Melody = ["4-------2---1---0-------........" + "5-------4---2---4-------........"],
            Ostinato = "0...0.4.",
            Level = 1,
        },
        ["BGM/MeaningOfWar"] = new()
        {
            Tempo = 104,
            RootNote = 48,
            Chords = "0532",
            Form = "abcdeb",
            Bridge = "3546",
            Melody = [Far],
            Drone = 0.7f,
            Strings = 0.55f,
            BowedMetal = 0.4f,
            BassLine = "0.000.000.000.40",
            Drums = "X..x..x.X..x.xx.",
            Anvil = "....x.......X...",
            Shaker = "x.xxx.xxx.xxx.xx",
            Brass = "0-----2-4-------5-----4-2-------" + "3-----2-3-------4---------------",
            Tune = "0...0.2.4...5.4." + "5...5.7.5...4.2." + "3...3.5.7...5.3." + "2...4.2.1-------",
            Ostinato = "0.4.2...",
            Level = 0.72f,
            LoudFloor = 13,
        },
        ["BGM/LabTheme"] = new()
        {
            Tempo = 98,
            RootNote = 51,
            Chords = "0103",
            Form = "abcde",
            Bridge = "5351",
            Solo = SoloInstrument.Piano,
            Melody = ["7...6...7.......4...3...4.......", "9...8...7......."],
            Choir = 0.35f,
            Strings = 0.3f,
            BowedMetal = 0.7f,
            BassLine = "0.0.7.0.0.6.0.4.",
            Drums = "X...x.x...X.x...",
            Anvil = "..x...x...x...x.",
            Shaker = "xxx.xxx.xxx.xxx.",
            Brass = "........0---1---........0---3---",
            Tune = "7.6.7.4.7.6.4.3." + "8.7.8.5.8.7.5.4." + "7.6.7.4.3.2.1.2." + "3-------4---6---",
            Ostinato = "0.....2.",
            Level = 0.72f,
        },
        ["BGM/BGM_InDoor_Tower"] = new()
        {
            Tempo = 88,
            RootNote = 47,
            Chords = "0365",
            Form = "abcde",
            Bridge = "5346",
            Solo = SoloInstrument.Choir,
            Melody = [Theme],
            Drone = 1,
            Strings = 0.5f,
            BowedMetal = 0.5f,
            HasHeartbeat = true,
            BassLine = "0..0..0.0..0..2.",
            Drums = "X..X..X.X.x.x.x.",
            Anvil = "........X.......",
            Shaker = "..x...x...x...x.",
            Brass = Theme + "........4-------5-------4-------",
            Tune = "0...4...3.2.1..." + "3...7...6.5.4..." + "6...8...7.6.5..." + "5.4.2.4.0-------",
            Ostinato = "0...2...",
            Level = 0.51f,
        },
        ["BGM/MissionNow"] = new()
        {
            Tempo = 116,
            Chords = "0536",
            Form = "abcdbe",
            Bridge = "3564",
            Drone = 0.7f,
            Strings = 0.6f,
            BowedMetal = 0.3f,
            BassLine = "0.0040.000.05040",
            Drums = "X.xX.xX.X.xX.xXx",
            Anvil = "....X..x....X..x",
            Shaker = "x.x.x.x.x.x.x.x.",
            Brass = "0---4---5-------5---4---2-------" + "3---5---7-------6-------4-------",
            Tune = "0.0.4.4.5.4.2.0." + "5.5.7.7.9.7.5.4." + "3.3.5.5.7.5.3.2." + "6.6.4.4.1---0---",
            Ostinato = "0.4.0.4.",
            Level = 0.64f,
        },

        // Victory and defeat.
        ["BGM/Victory"] = new()
        {
            Tempo = 72,
            RootNote = 53,
            Chords = "2650",
            Bars = 1,
            Form = "bacbdeb",
            Solo = SoloInstrument.Piano,
            Melody = ["2---4---6-----5-4---2-------....", Theme],
            Ostinato = "0.2.4.2.",
            Choir = 0.5f,
            Strings = 0.7f,
            Drone = 0.3f,
            Level = 0.6f,
        },
        ["BGM/Death"] = new()
        {
            Tempo = 52,
            RootNote = 45,
            Chords = "0101",
            Bars = 1,
            Form = "abdab",
            Solo = SoloInstrument.Piano,
            Melody = ["7-------4-------1---------------", "0-------........"],
            Choir = 0.4f,
            Strings = 0.3f,
            Drone = 1,
            BowedMetal = 0.5f,
            HasHeartbeat = true,
            Level = 0.52f,
        },

        // Boss fights.
        ["Boss/bossfight"] = new()
        {
            Tempo = 126,
            RootNote = 45,
            Chords = "0015",
            Form = "bcedbce",
            Bridge = "5364",
            Solo = SoloInstrument.Horn,
            Melody = [Far],
            Choir = 0.7f,
            Drone = 0.8f,
            Strings = 0.5f,
            BassLine = "0007000600050004",
            Drums = "X.XxX.x.X.XxX.xx",
            Anvil = "....X.......X.x.",
            Shaker = "xxxxxxxxxxxxxxxx",
            Brass = "0-------0---1---0-------........" + "1-------1---2---5-------4-------",
            Tune = "0.0.1.0.0.0.3.1." + "0.0.1.0.4---3.1." + "1.1.2.1.1.1.5.2." + "5---4---3---1---",
            Level = 0.41f,
        },
        ["BGM/Lord_Fight_Battle"] = new()
        {
            Tempo = 132,
            RootNote = 48,
            Chords = "0365",
            Form = "bcedbce",
            Bridge = "3546",
            Solo = SoloInstrument.Choir,
            Melody = [Theme, Far],
            Choir = 0.5f,
            Strings = 0.6f,
            BassLine = "0.00403.0.005040",
            Drums = "X..X..X.X..XX.XX",
            Anvil = "....X.......X...",
            Shaker = "x.xxx.xxx.xxx.xx",
            Brass = Theme + Answer,
            Tune = "0.2.4---4.3.2.1." + "3.5.7---7.6.5.4." + "6.8.9---8.7.6.5." + "5.4.5.7.4-------",
            Level = 0.43f,
        },
        ["BGM/IntenseRisingCinematicPercussionLongMP3"] = new()
        {
            Tempo = 138,
            RootNote = 50,
            Chords = "0123",
            Form = "bcedbce",
            Bridge = "5431",
            Drone = 0.8f,
            Strings = 0.5f,
            BowedMetal = 0.4f,
            BassLine = "0.0.0.0.0.0.0.0.",
            Drums = "XxxXxxXxXxxXxxXx",
            Anvil = "X.......X.......",
            Shaker = "xxxxxxxxxxxxxxxx",
            Brass = "0---------------1---------------2---------------3---------------",
            Level = 0.41f,
        },
    };

    /// <summary>The looping clip of a piece; null when the path names none. "BGM/LabTheme@11" is the piece as the eleventh floor has it.</summary>
    public static SoundClip? Find(string path, string name) =>
        Parse(path) is { } score ? new SoundClip(name, score.Render, score.HasCombatLayer ? 4 : 2, SoundClip.MusicRate) : null;

    /// <summary>Whether a path names a piece.</summary>
    public static bool Has(string path) => Parse(path) != null;

    private static MusicScore? Parse(string path) =>
        path.Split('@') is [var piece, .. var floor] && all.TryGetValue(piece, out var score)
            ? floor is [var number] && int.TryParse(number, out var level) && level > 0
                ? score.ForFloor(level)
                : score
            : null;
}

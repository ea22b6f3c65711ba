namespace GreyBastion.Game;

/// <summary>The talks around the boss of a dark-zone area.</summary>
/// <param name="Before">The talk before the fight.</param>
/// <param name="After">The talk that ends the run in place of the exit; null for none.</param>
/// <param name="Music">The music of the fight.</param>
internal sealed record DarkZoneStory(DarkZoneStory.Talk? Before, DarkZoneStory.Talk? After, string Music)
{
    private const string Usual = "BGM/Lord_Fight_Battle",
        Drums = "BGM/IntenseRisingCinematicPercussionLongMP3";

    /// <summary>The cut-scene of the boss's fall; null for the usual shot.</summary>
    public string? Defeat { get; private init; }

    /// <summary>The cut-scene after the last talk; null for none.</summary>
    public string? Farewell { get; private init; }

    public static DarkZoneStory Of(int area) =>
        area switch
        {
            3 => new(new(60511, 2), null, Usual),
            5 => new(new(60531, 3, DarkZoneTexts.Diver), new(60601, 3), Drums) { Defeat = "Cutscene_Event_5" },
            6 => new(new(60701, 4, DarkZoneTexts.RedQueen), new(60711, 2, DarkZoneTexts.RedQueen), Drums)
            {
                Farewell = "Cutscene_Ship_Island",
            },
            7 => new(new(60801, 2), new(60771, 2), "Boss/bossfight"),
            _ => new(null, null, Usual),
        };

    /// <summary>Lines of consecutive text ids, and the text id of their speaker's name.</summary>
    internal sealed record Talk(int FirstLine, int Lines, int Speaker = 0)
    {
        public void Play(DetectorHandler boss, Action onEnd) => Cutscene.PlayTalk(boss.Owner, FirstLine, Lines, Speaker, onEnd);

        public void PlayFallen(DetectorHandler boss, Action onEnd) => BossDeadStory.PlayTalk(boss, FirstLine, Lines, Speaker, onEnd);
    }
}

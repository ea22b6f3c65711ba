namespace GreyBastion.Domain;

/// <summary>
/// The story, step by step, and the only place that moves a player up. The step never falls. Wins overtake lessons, so a player who
/// skips every talk is never stuck.
/// </summary>
public static class StoryLadder
{
    private const NPCType Guide = NPCType.IntroNPC,
        Gate = NPCType.ExploreOutside;

    /// <summary>The guide's talks with a player who has climbed the tower, and with one who has done it again in hard mode.</summary>
    private const int Lantern = 15,
        NightClimb = 16;

    /// <summary>All tasks, in order.</summary>
    public static IReadOnlyList<StoryTask> Tasks { get; } =
    [
        new(0, 100101, NPCType.UpgradeShop, HintTexts.TalkToTrainer),
        new(1, 100101) { Speech = new(81001, 2, 81003) },
        new(1, Person: NPCType.WeaponShop, Hint: HintTexts.TalkToSmith) { IsOver = static profile => profile.userWeaponShopTime > 0 },
        new(2, Person: Guide, Hint: HintTexts.TalkToGuide),
        new(3, 100104) { Speech = new(83410, 2, HintTexts.ProtectThePump) },
        new(3, Person: NPCType.ArmourShop, Hint: HintTexts.GetArmour),
        new(4, Person: Guide, Hint: HintTexts.TalkToGuide),
        new(5, 100105) { Speech = new(81004, 2, 81006) },
        new(6, Person: Guide, Hint: HintTexts.TalkToGuide),
        new(7, 100203) { Speech = new(81007, 2, 81009) },
        new(8, Person: NPCType.ChipShop, Hint: HintTexts.GetJewelry),
        new(9, 100205) { Speech = new(81010, 2, 81012) },
        new(9, Person: NPCType.ItemShop, Hint: HintTexts.GetCard) { IsOver = static profile => profile.freeGetCardTime != 0 },
        new(9, 100303) { Speech = new(81013, 2, 81015) },
        new(10, 900003, NPCType.InfoShop, HintTexts.WinContract),
        new(11, 100305) { Speech = new(81016, 2, 81018) },
        new(12, 100403) { Speech = new(81019, 2, 81021) },
        new(13, 1, Gate, HintTexts.ClearArea) { Speech = new(81022, 2, 81024) },
        new(14, 2, Gate, HintTexts.ClearArea),
        new(17, 500001, Guide, HintTexts.TalkToGuide),
        new(18, 3, Gate, HintTexts.ClearArea) { Speech = new(83541, 1, 90021) },
        new(19, 100605) { Speech = new(83555, 1, 83554) },
        new(20, 5, Gate, HintTexts.ClearArea) { Speech = new(60523, 1, 90023) },
        new(21, 100703) { Speech = new(60615, 1, 90024) },
        new(22, 100705) { Speech = new(60623, 2, 90025) },
        new(23, 100803) { Speech = new(60633, 1, 90026) },
        new(24, 100805) { Speech = new(60643, 1, 90027) },
        new(25, 100903) { Speech = new(60655, 1, 90028) },
        new(26, 100905) { Speech = new(60674, 1, 90029) },
        new(27, 101005) { Speech = new(60682, 2, 90030) },
        new(28, 6, Gate, HintTexts.ClearArea) { Speech = new(60693, 2, 90031) },
        new(29, 101103) { Speech = new(60721, 2, 90032) },
        new(30, 101105) { Speech = new(60744, 2, 90033) },
        new(31, 7, Gate, HintTexts.ClearArea) { Speech = new(60752, 2, 90034) },
        new(32, 101203) { Speech = new(60794, 2, 90035) },
        new(33, 101205) { Speech = new(60823, 2, 90035) },
        new(34, 101305) { Speech = new(60833, 1, 90036) },
        new(35, 500002, NPCType.ChipShop, HintTexts.TalkToDealer),
        new(36, 101405) { Speech = new(60891, 3, 90038) },
        new(37, 101505) { Speech = new(60922, 1, 90039) },
        new(37, Person: Guide, Hint: HintTexts.TalkToGuide) { IsOver = static profile => HasHeard(profile, Lantern) },
        new(37, 111505),
        new(37, Person: Guide, Hint: HintTexts.TalkToGuide) { IsOver = static profile => HasHeard(profile, NightClimb) },
    ];

    /// <summary>The wins that end a step, with the step after them.</summary>
    private static readonly (int Won, int Step)[] rungs =
    [
        .. Tasks
            .Zip(Tasks.Skip(1))
            .Where(static pair => pair.First.Won > 0 && pair.Second.Step > pair.First.Step)
            .Select(static pair => (pair.First.Won, pair.Second.Step)),
    ];

    /// <summary>What a player has to do next; null when the story is over.</summary>
    public static StoryTask? TaskOf(UserProfile profile) =>
        Tasks
            .SkipWhile(task => task.Step < (Tasks.LastOrDefault(begun => begun.Step <= profile.userIntroStep)?.Step ?? 0))
            .FirstOrDefault(task => !task.IsDone(profile));

    /// <summary>What is said on the tower map; null for nothing.</summary>
    public static StoryTask? SpokenOf(UserProfile profile) =>
        Tasks.FirstOrDefault(task => task.Speech != null && task.Step == profile.userIntroStep && !task.IsDone(profile));

    /// <summary>Whether the story waits for the answer to a talk, which therefore can't be skipped for good.</summary>
    public static bool IsAwaited(int story) => story is Lantern or NightClimb;

    private static bool HasHeard(UserProfile profile, int story) => profile.userStoryProgressMap.ContainsKey(story);

    /// <summary>Raises the step; a lower one changes nothing.</summary>
    public static void Reach(UserProfile profile, int step) => profile.userIntroStep = Math.Max(profile.userIntroStep, step);

    /// <summary>Raises the step to what the profile's wins have earned, and past one whose tasks are all done.</summary>
    public static void Advance(UserProfile profile)
    {
        foreach (var (won, step) in rungs)
            if (profile.userMissionData.GetValueOrDefault(won) > 0)
                Reach(profile, step);
        Reach(profile, TaskOf(profile)?.Step ?? 0);
    }

    /// <summary>The first mission of the tower whose win reaches a step.</summary>
    public static MapMission MissionFor(int step) =>
        rungs
            .Where(rung => rung.Step >= step)
            .Select(static rung => StaticMapMissionData.mapMission.GetValueOrDefault(rung.Won))
            .OfType<MapMission>()
            .First();
}

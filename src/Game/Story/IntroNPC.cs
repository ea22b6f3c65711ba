namespace GreyBastion.Game;

/// <summary>What the guide has to say at the steps of the story, either when the player talks to her or across the hall.</summary>
public static class IntroNPC
{
    private const int FirstContract = StaticMapMissionData.SIDEQUEST_PREFIX + 1;

    /// <summary>The first lines of the talks that were held in this run. Those that end no step are not repeated.</summary>
    private static readonly PlayerLocal<HashSet<int>> held = new(static () => []);

    /// <summary>Whether she wants to speak without being asked, which she tries only once.</summary>
    public static bool IsCalling => Due is { Calls: true } talk && IsNew(talk.FirstLine);

    private static Talk? Due =>
        (StoryManager.currentTutorStep, SaveDataManager.GetProfile().userIntroStep) switch
        {
            (TutorialStep.MeetGuide, _) => new(StoryTexts.Welcome, 4, 0) { Calls = true },
            (TutorialStep.MeetSmith, _) when IsNew(StoryTexts.SeeSmith) => new(StoryTexts.SeeSmith, 2, 1) { Calls = true },
            (_, 2) => new(StoryTexts.TakeGatehouse, 3, 3),
            (_, 4) => new(StoryTexts.BeatGatekeeper, 3, 5) { Calls = true },
            (_, 6) => new(StoryTexts.OtherClimbers, 5, 7),
            (_, Contracts.LessonStep) when IsNew(StoryTexts.FirstContract) && !Contracts.IsDone(FirstContract) => new(
                StoryTexts.FirstContract,
                3,
                Contracts.LessonStep
            )
            {
                Then = static () => Conversation.current?.Show(new QP_UrgentMission(Contracts.Offers[0])),
            },
            _ => null,
        };

    /// <summary>Says what is due. Nobody has to hear it out: it counts however the talk ends.</summary>
    public static void HandleSpeechTalk()
    {
        if (Due is not { } talk)
            return;
        held.Value.Add(talk.FirstLine);
        Conversation.current?.Ended = Note;
        Conversation.current?.Say(Enumerable.Range(talk.FirstLine, talk.Lines), talk.Then);

        void Note()
        {
            NPCController.Meet(BasementSpot.Guide);
            if (talk.Step > SaveDataManager.GetProfile().userIntroStep)
                MessageIntroHandler.SendUpdateStoryRequest(talk.Step);
        }
    }

    private static bool IsNew(int firstLine) => !held.Value.Contains(firstLine);

    [AtSpot(BasementSpot.Guide)]
    private static SpotLink AtGuide() =>
        new(BasementTexts.Leader, HandleSpeechTalk)
        {
            Interrupts = true,
            IsStory = true,
            IsShown = static () => Due != null,
            Badge = static () => 1,
        };

    /// <summary>Lines of consecutive text ids, and the story step that they lead to.</summary>
    private sealed record Talk(int FirstLine, int Lines, int Step)
    {
        /// <summary>Whether she speaks up by herself.</summary>
        public bool Calls { get; init; }

        /// <summary>What follows the last line; null ends the talk.</summary>
        public Action? Then { get; init; }
    }
}

namespace GreyBastion.Game;

/// <summary>Leads the player through the story in the basement: points at the next person to see, and lets the guide speak up.</summary>
public sealed class BasementIntroManager : Behaviour
{
    private const int TicksBetweenChecks = 15;

    private static readonly Singleton<BasementIntroManager> singleton = new();

    private StoryTask? shownTask;

    /// <summary>The manager of the basement; null elsewhere.</summary>
    public static BasementIntroManager? instance => singleton.Value;

    /// <summary>Whether the guide may speak up by herself.</summary>
    public bool isGuideCalling { get; set; } = true;

    /// <summary>Where the story goes on: at somebody's place, or else at the lift.</summary>
    public static BasementSpot Goal
    {
        get
        {
            // A keeper who is still trapped in the tower can't be visited.
            var person = Task?.Person is { } type && NPCController.Find(type) != null ? Task.Person : null;
            foreach (var (spot, keeper) in Keeper.All)
                if (keeper.Type == person)
                    return spot;
            return BasementSpot.Lift;
        }
    }

    private static StoryTask? Task => StoryLadder.TaskOf(SaveDataManager.GetProfile());

    /// <summary>Points at the person whom the story leads to, or else at the lift.</summary>
    public void ShowObjective()
    {
        shownTask = Task;
        if (shownTask is { Person: { } type } && NPCController.Find(type) is { } person)
            UISpeechManager.instance?.EnterTopInstruction((Text)shownTask.Hint, person);
        else
            Owner.Parent!.GetBelow<BasementLift>()?.ShowObjective();
    }

    /// <summary>Turns the view to the guide, who then says what she has to say.</summary>
    public void TriggerWatchIntroNPC() => NPCController.Find(NPCType.IntroNPC)?.Get<NPCController>()!.Call(IntroNPC.HandleSpeechTalk);

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (
            Clock.Ticks % TicksBetweenChecks != 0
            || MapManager.onLoading
            || InterfaceManager.instance is not { IsInControl: true }
            || BattleBase.instance != null
            || TutorialArrow2DPrefab.IsShown
        )
            return;
        if (isGuideCalling && IntroNPC.IsCalling)
            TriggerWatchIntroNPC();
        else if (shownTask != Task)
            GoOn();
    }

    private void GoOn()
    {
        ShowObjective();
        if (shownTask is not { Person: null })
            return;
        UIMasterMenu.ShowTitleWithName((Text)MapTexts.GoUpstairs);
        SoundHandler.instance?.PlayAcceptMission();
    }
}

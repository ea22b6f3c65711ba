namespace GreyBastion.Game;

/// <summary>Runs the story's scenes in the basement, and tells the player what to do next.</summary>
public sealed class BasementIntroManager : Behaviour
{
    private static readonly Singleton<BasementIntroManager> singleton = new();
    private static readonly WorldLocal<bool[]> suspended = new(static () => new bool[1]);

    /// <summary>The manager of the basement; null elsewhere.</summary>
    public static BasementIntroManager? instance => singleton.Value;

    /// <summary>Whether the keepers offer no talk, because a scene is running.</summary>
    public static bool SuspenNPCController
    {
        get => suspended.Value[0];
        set => suspended.Value[0] = value;
    }

    /// <summary>Whether the first lessons are still running.</summary>
    public static bool isRunningIntro => StoryManager.currentTutorStep != TutorialStep.None;

    /// <summary>The camera of the basement's scenes.</summary>
    public CounterCamera? fpsCamera => CounterCamera.instance;

    /// <summary>Turns the view to the guide, who then speaks.</summary>
    public void TriggerWatchIntroNPC() { }

    /// <inheritdoc/>
    protected override void OnCreate() => (singleton.Value, SuspenNPCController) = (this, false);
}

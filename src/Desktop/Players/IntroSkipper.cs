namespace GreyBastion.Desktop;

/// <summary>Skips mission intros, for tests and tools that want the mission itself.</summary>
public sealed class IntroSkipper : Behaviour
{
    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (MissionIntroManager.IsPending)
            Cutscene.SkipAll();
    }
}

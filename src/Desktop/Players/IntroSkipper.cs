namespace GreyBastion.Desktop;

/// <summary>Skips mission intros and the basement's first lesson, for tests and tools that want the mission itself.</summary>
public sealed class IntroSkipper : Behaviour
{
    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (MissionIntroManager.IsPending)
        {
            Cutscene.SkipAll();
            if (!Cutscene.IsPlaying)
                FirstPistol.Lying?.PickUp();
        }
        BasementIntroManager.instance?.isGuideCalling = false;
        if (SaveDataManager.HasProfile && SaveDataManager.GetProfile() is { userIntroStep: 0 } profile)
            StoryLadder.Reach(profile, 1);
    }
}

namespace GreyBastion.Fight;

/// <summary>The short films of the story: scenes that follow each other as one cut-scene.</summary>
internal static class StoryMovie
{
    /// <summary>What the player finds at the top of the tower.</summary>
    public static CutsceneScript Roof { get; } = InitAndPlay(LanternScene.Prepare, BossCutscenes.Collapse, LanternScene.Play);

    private static CutsceneScript InitAndPlay(params CutsceneScript[] listOfClips)
    {
        return Play;

        IEnumerator<Wait> Play(Cutscene scene)
        {
            foreach (var clip in listOfClips)
                yield return Wait.For(scene.StartRoutine(clip(scene)));
        }
    }
}

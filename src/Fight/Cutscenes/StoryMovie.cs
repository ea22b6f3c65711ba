namespace GreyBastion.Fight;

/// <summary>The short films of the story: scenes that follow each other as one cut-scene.</summary>
internal static class StoryMovie
{
    private const int RoofLines = 4;

    /// <summary>What the player finds at the top of the tower.</summary>
    public static CutsceneScript Roof { get; } = InitAndPlay(BossCutscenes.Collapse, Lantern);

    private static CutsceneScript InitAndPlay(params CutsceneScript[] listOfClips)
    {
        return Play;

        IEnumerator<Wait> Play(Cutscene scene)
        {
            foreach (var clip in listOfClips)
                yield return Wait.For(scene.StartRoutine(clip(scene)));
        }
    }

    private static IEnumerator<Wait> Lantern(Cutscene scene)
    {
        var player = BattleManager.instance!.player!.Owner;
        CameraPose[] shots =
        [
            CameraPose.On(player, 160, 2.9f, 0.7f, 0.8f),
            CameraPose.On(player, -25, 1.3f, 0.9f, 0.8f),
            CameraPose.On(player, 110, 4.5f, 3.4f, 0.4f),
            CameraPose.On(player, 180, 1.6f, 1.1f, 0.7f),
        ];
        yield return Cutscene.FadeOut();
        Cutscene.FadeIn();
        for (var line = 0; line < RoofLines; line++)
        {
            scene.PushIn(shots[line], 9);
            yield return scene.Say(CutsceneTexts.Roof + line);
        }
        scene.EndTalk();
        yield return Cutscene.FadeOut();
    }
}

using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A beaten boss's last words.</summary>
internal static class BossDeadStory
{
    /// <summary>The story ids.</summary>
    public const int Butcher = 1,
        Foreman = 14;

    private static readonly Dictionary<int, int[]> lines = new()
    {
        [Butcher] = [83601, 83602, 83605],
        [Foreman] = [83711, 83712, 83713, 83714],
    };

    /// <summary>The boss sits wounded on the floor and speaks. The Butcher's last line is heard over his body.</summary>
    public static IEnumerator<Wait> RunStory(Cutscene scene, int storyId)
    {
        if (BossCutscenes.DeadBoss is not { Owner: var body } boss)
            yield break;
        yield return scene.PushIn(CameraPose.On(body, 40, 2, 0.6f, 0.35f), 1.2f);
        yield return Cutscene.FadeOut();
        var skin = boss.bodyNode!.skinBody;
        boss.bodyNode.DisableWeapon();
        var actor = scene.AddActor(boss.bodyNode.Figure, "Townsfolk", body.Position, body.Heading);
        actor.Play(States.Defend);
        skin.IsEnabled = false;
        scene.Finally(() => skin.IsEnabled = true);
        yield return Wait.Seconds(0.1f);
        Cutscene.FadeIn();
        var story = lines[storyId];
        scene.Stranger = story[0];
        for (var line = 0; line < story.Length - (storyId == Butcher ? 1 : 0); line++)
        {
            scene.FrameSpeaker(actor.Owner, isClose: line % 2 == 1);
            yield return scene.Say(story[line]);
        }
        scene.EndTalk();
        yield return Cutscene.FadeOut();
        if (storyId != Butcher)
            yield break;
        SoundHandler.Play("Dead/Woman_Die_3");
        actor.Owner.Destroy();
        skin.IsEnabled = true;
        Cutscene.FadeIn();
        scene.Move(CameraPose.On(body, 20, 1.1f, 1.1f, 0), CameraPose.On(body, -30, 1.8f, 1.8f, 0), 6);
        yield return scene.Say(story[^1]);
    }
}

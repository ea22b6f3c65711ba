using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A beaten boss's last words.</summary>
public static class BossDeadStory
{
    /// <summary>The story ids.</summary>
    internal const int Butcher = 1,
        Foreman = 14;

    /// <summary>A value of the animator's "DefendType".</summary>
    private const int Kneeling = 4;

    private static readonly Dictionary<int, int[]> lines = new()
    {
        [Butcher] = [83601, 83602, 83605],
        [Foreman] = [83711, 83712, 83713, 83714],
    };

    /// <summary>Has a beaten boss get up on the knees and say some lines.</summary>
    /// <inheritdoc cref="Cutscene.PlayTalk"/>
    public static void PlayTalk(DetectorHandler boss, int firstText, int lines, int nameText, Action? onEnd)
    {
        Cutscene.Play(Talk, onEnd);

        IEnumerator<Wait> Talk(Cutscene scene)
        {
            yield return Cutscene.FadeOut();
            var actor = Seat(scene, boss);
            actor.Set(Parameters.DefendType, Kneeling);
            yield return Wait.Seconds(0.1f);
            Cutscene.FadeIn();
            for (var line = 0; line < lines; line++)
            {
                scene.FrameSpeaker(actor.Owner, isClose: line % 2 == 1);
                yield return scene.Say(firstText + line, nameText);
            }
            scene.EndTalk();
            yield return Cutscene.FadeOut();
            actor.Owner.Destroy();
            boss.bodyNode!.skinBody.IsEnabled = true;
            Cutscene.FadeIn();
            yield return scene.ReturnToPlayer(0.9f);
        }
    }

    /// <summary>The boss sits wounded on the floor and speaks. The Butcher's last line is heard over his body.</summary>
    internal static IEnumerator<Wait> RunStory(Cutscene scene, int storyId)
    {
        if (BossCutscenes.DeadBoss is not { Owner: var body } boss)
            yield break;
        yield return scene.PushIn(CameraPose.On(body, 40, 2, 0.6f, 0.35f), 1.2f);
        yield return Cutscene.FadeOut();
        var actor = Seat(scene, boss);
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
        boss.bodyNode!.skinBody.IsEnabled = true;
        Cutscene.FadeIn();
        scene.Move(CameraPose.On(body, 20, 1.1f, 1.1f, 0), CameraPose.On(body, -30, 1.8f, 1.8f, 0), 6);
        yield return scene.Say(story[^1]);
    }

    // A fallen boss shows the back of the head or lies in the light, so another sits in its place until the scene ends.
    private static Animator Seat(Cutscene scene, DetectorHandler boss)
    {
        var (node, place) = (boss.bodyNode!, boss.Owner);
        node.HasWeaponsAway = true;
        var actor = scene.AddActor(node.Figure, "Townsfolk", place.Position, place.Heading);
        actor.Play(States.Defend);
        node.skinBody.IsEnabled = false;
        scene.Finally(() => node.skinBody.IsEnabled = true);
        return actor;
    }
}

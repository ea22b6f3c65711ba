using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A talk with the character whom the mission is about.</summary>
/// <param name="FirstText">The first line; the others follow it.</param>
/// <param name="Lines">The number of lines.</param>
/// <param name="CloseUpFrom">The line from which the second camera is used.</param>
internal sealed record TalkIntro(int FirstText, int Lines, int CloseUpFrom)
{
    /// <summary>Whose voice reads the lines.</summary>
    public NPCType Voice { get; init; } = NPCType.Story;

    /// <summary>What the character works at meanwhile, as a value of the animator's "DefendType".</summary>
    public int? DefendType { get; init; }

    /// <summary>The text id of his name; 0 for none.</summary>
    public int NameText { get; init; }

    /// <summary>The talk as a cut-scene.</summary>
    public IEnumerator<Wait> Play(Cutscene scene)
    {
        if (IntroCutscenes.Guarded is not { } speaker)
            yield break;
        if (DefendType is { } type)
            speaker.animatorHandler?.Set(Parameters.DefendType, type);
        else if (speaker.Plays(States.Idle, States.NPC_Idle))
            scene.Animate(speaker, States.NPC_Talk);
        var face = Cutscene.FaceOf(speaker.Owner);
        yield return scene.Move(
            CameraPose.On(speaker.Owner, 70, 3.6f, 1.4f, 0.5f).ShowingFace(face),
            CameraPose.On(speaker.Owner, 40, 2.8f, 1, 0.55f).ShowingFace(face),
            1.2f
        );
        for (var line = 0; line < Lines; line++)
        {
            if (line == 0 || line == CloseUpFrom)
                scene.FrameSpeaker(speaker.Owner, isClose: line > 0);
            yield return scene.Say(FirstText + line, NameText, Voice);
        }
        scene.EndTalk();
        yield return scene.ReturnToPlayer(1.2f);
    }
}

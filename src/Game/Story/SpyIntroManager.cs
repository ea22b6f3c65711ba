namespace GreyBastion.Game;

/// <summary>Somebody whispers to the player out of a vent of the basement, and sees no more than a vent does.</summary>
public static class SpyIntroManager
{
    /// <summary>The first line, under which the profile keeps that the scene was seen.</summary>
    public const int FirstLine = 73111;

    private const int Lines = 5,
        FromStep = 14,
        ToStep = 20;
    private const float VentHeight = 0.25f,
        StandDistance = 2.1f,
        VentFromSafe = 1.7f;

    /// <summary>Starts the scene, once, while the story is about the leader's secrets; false when it isn't due.</summary>
    public static bool TryStart() =>
        SaveDataManager.GetProfile().userIntroStep is >= FromStep and <= ToStep && SceneOnce.TryPlay(FirstLine, HandleSpySpeech);

    /// <summary>Takes the player to the vent and lets it speak.</summary>
    private static IEnumerator<Wait> HandleSpySpeech(Cutscene scene)
    {
        var player = BattleManager.instance!.player!;
        var (safe, heading) = BasementStage.PlaceOf(BasementSpot.SafeBox);
        var vent = safe + Angles.Direction(heading + 90) * VentFromSafe + Vector3.UnitY * VentHeight;
        yield return Cutscene.FadeOut();
        PlayerRoot.Place(player, (vent + Angles.Direction(heading) * StandDistance) with { Y = 0 }, heading + 180);
        player.bodyNode!.HasWeaponsAway = true;
        scene.Finally(() => player.bodyNode.HasWeaponsAway = false);
        player.animatorHandler?.LookAt = vent;
        scene.Finally(() => player.animatorHandler?.LookAt = null);
        var view = new CameraPose(vent, player.Owner.Position + Vector3.UnitY * 1.35f, 62);
        Cutscene.FadeIn();
        scene.Move(view, view.Closer(0.9f), 20);
        scene.Stranger = FirstLine;
        for (var line = 0; line < Lines; line++)
        {
            SoundHandler.Play("MenuEffect/RobotSignal");
            yield return scene.Say(FirstLine + line);
        }
        scene.EndTalk();
        yield return scene.ReturnToPlayer(1);
    }
}

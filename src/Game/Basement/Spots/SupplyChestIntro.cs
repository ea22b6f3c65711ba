namespace GreyBastion.Game;

/// <summary>Shows the chest of free supplies once, when it first opens: the player hears about it and looks inside.</summary>
public static class SupplyChestIntro
{
    /// <summary>What is said, under which the profile keeps that the scene was seen.</summary>
    public const int Line = 7484;

    private const float StandDistance = 1.9f,
        SpeakerAngle = 50;

    /// <summary>Starts the scene; false when it isn't due.</summary>
    public static bool TryStart() =>
        BasementProgress.HasGiftBox(SaveDataManager.GetProfile())
        && SceneOnce.TryPlay(Line, RunSupplyPortalIntro, static () => new QP_SupplyPortal().Open());

    private static IEnumerator<Wait> RunSupplyPortalIntro(Cutscene scene)
    {
        var player = BattleManager.instance!.player!;
        var (chest, heading) = BasementStage.PlaceOf(BasementSpot.GiftBox);
        yield return Cutscene.FadeOut();
        player.StandStill();
        PlayerRoot.PlaceFacing(player, World.Current.WalkMap.Nearest(chest + Angles.Direction(heading) * StandDistance), chest);
        var speaker = World.Current.WalkMap.Nearest(chest + Angles.Direction(heading - SpeakerAngle) * StandDistance);
        scene.AddSpeaker(NPCType.ItemShop, speaker, Angles.Of(player.Owner.Position - speaker));
        var view = new CameraPose(chest + Angles.Direction(heading + 55) * 3.4f + Vector3.UnitY * 1.9f, chest + Vector3.UnitY * 0.8f, 50);
        Cutscene.FadeIn();
        scene.Move(view, view.Closer(0.9f), 12);
        yield return scene.Say(Line, (int)NPCType.ItemShop, NPCType.ItemShop);
        scene.EndTalk();
    }
}

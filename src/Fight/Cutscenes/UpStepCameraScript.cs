using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The story camera: a flight to a view, and the scene in which the player leaves for the floor above.</summary>
public static class UpStepCameraScript
{
    private const float UpstairsTime = 3;

    private static readonly Singleton<Cutscene> flight = new();

    /// <summary>Flies from the player's view to another and stays there until <see cref="FallbackCamera"/> or a skip.</summary>
    public static void StartCameraStory(CameraPose target, float period)
    {
        if (v3rdPersonCamera.instance is { } main)
            Cutscene.Play(scene => Fly(scene, CameraPose.Of(main.myCamera), target, period));
        flight.Value = Cutscene.current;
    }

    /// <summary>Gives the view and the HUD back after a flight; without one it does nothing.</summary>
    public static void FallbackCamera() => flight.Value?.Skip();

    /// <summary>Shows the player at the room's exit, then travels to the first room of the next floor, or home from the top one.</summary>
    public static void StartCameraStory()
    {
        if (MapManager.onLoading || MissionRoom.instance is not { } room || BattleManager.instance?.player is not { } player)
            return;
        Cutscene.Play(scene => Leave(scene, player, room.exitPoint), GoUpstairs);
    }

    private static void GoUpstairs()
    {
        var floor = Math.Max(0, MapManager.currentGameExit!.floorNumber) + 1;
        if (StaticMapMissionData.mapMission.TryGetValue(MissionIds.MakeMissionId(1, floor, 1), out var mission))
            BattleManager.instance!.EnterMission(mission);
        else
            MapManager.ReturnHome();
    }

    private static IEnumerator<Wait> Fly(Cutscene scene, CameraPose from, CameraPose to, float period)
    {
        yield return scene.Move(from, to, period, Ease.InOutQuad);
        yield return Wait.Until(static () => false);
    }

    private static IEnumerator<Wait> Leave(Cutscene scene, DetectorHandler player, SceneObject exit)
    {
        foreach (var enemy in BattleManager.instance!.enemys.ToArray())
            enemy.Alive()?.Owner.IsActive = false;
        PlayerRoot.Place(player, exit.Position, exit.Heading);
        scene.Animate(player, States.Idle_Hold);
        SoundHandler.Play("SoundEffect/upstep_next");
        yield return scene.PushIn(CameraPose.On(player.Owner, 25, 2.4f), UpstairsTime);
    }
}

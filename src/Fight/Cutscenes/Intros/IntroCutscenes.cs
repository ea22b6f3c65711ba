using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The scripts of the mission intros that are not plain talks.</summary>
public static class IntroCutscenes
{
    /// <summary>The text id of the guide's name, which is also her figure's id.</summary>
    public const int Ysolde = 500001;

    /// <summary>What a new player is told until he has opened the red chest.</summary>
    public const int OpenRedChest = 7453;

    private const int Zombie = 30001,
        SayOpenRedChest = 5082001,
        GuardTopic = 1128,
        GuardSentence = 1129;

    /// <summary>The character whom the mission is about.</summary>
    public static DetectorHandler? Guarded =>
        BattleManager.instance?.protectedObjects.Find(static unit => unit is { IsDestroyed: false, bodyNode: not null });

    private static SceneObject Player => BattleManager.instance!.player!.Owner;

    /// <summary>The player enters and sees a pistol on the floor if one lies there, and the camera finds the survivor with zombies closing in.</summary>
    public static IEnumerator<Wait> Ambush(Cutscene scene)
    {
        if (Guarded is not { Owner: var survivor })
            yield break;
        yield return scene.Move(CameraPose.On(Player, 60, 1.6f, 0.3f, 0.4f), CameraPose.On(Player, 20, 1.5f, 0.8f, 0.8f), 1.8f);
        if (FirstPistol.Lying is { Owner: var pistol })
            yield return scene.Move(CameraPose.On(pistol, 150, 1.7f, 0.9f, 0.1f), CameraPose.On(pistol, 200, 1.1f, 0.5f, 0.1f), 2);
        AddZombies(scene, survivor, 0, 5.5f);
        yield return scene.Move(CameraPose.On(survivor, 165, 1.6f, 1, 0.7f), CameraPose.On(survivor, 195, 2.6f, 1.5f, 0.6f), 2.6f);
        scene.Rumble(0.25f, 0.5f);
        yield return Cutscene.FadeOut();
    }

    /// <summary>Wade runs from zombies to where the escort begins.</summary>
    public static IEnumerator<Wait> Escape(Cutscene scene)
    {
        const float RunTime = 1,
            RunDistance = 4.2f;
        if (Guarded is not { Owner: var wade } guarded)
            yield break;
        var start = World.Current.WalkMap.Nearest(wade.Position + wade.Forward * RunDistance);
        var runner = scene.AddActor(guarded.bodyNode!.Figure, "Townsfolk", start, wade.Heading + 180);
        AddZombies(scene, wade, 0, RunDistance + 1);
        var view = CameraPose.On(wade, 170, 1.6f, 0.6f, 0.6f);
        scene.SetActive(wade, false);
        runner.Set(Parameters.Run, true);
        yield return scene.Move(view with { Focus = runner.Owner.Position + Vector3.UnitY }, view, RunTime, Ease.InQuad);
        runner.Set(Parameters.Run, false);
        yield return scene.PushIn(CameraPose.On(runner.Owner, 20, 1.7f), 1.6f);
        yield return Cutscene.FadeOut();
    }

    /// <summary>A sweep round the player in the arena.</summary>
    public static IEnumerator<Wait> Arena(Cutscene scene)
    {
        yield return scene.Move(CameraPose.On(Player, 0, 5, 2, 0.5f), CameraPose.On(Player, 70, 2, 0.6f), 3.5f, Ease.InOutQuad);
        yield return scene.ReturnToPlayer(1.2f);
    }

    /// <summary>Shows a new player the red chest.</summary>
    public static IEnumerator<Wait> RedChestHint(Cutscene scene)
    {
        scene.PushIn(CameraPose.On(TreasureBox_Payable.instance!.treasureBox, 25, 2.2f, 1, 0.1f), 6);
        yield return Wait.Seconds(1);
        yield return scene.Say(SayOpenRedChest);
    }

    /// <summary>The note on guarding, over a view of what is guarded.</summary>
    public static IEnumerator<Wait> GuardNote(Cutscene scene)
    {
        if (Guarded is { Owner: var guarded })
            scene.Move(CameraPose.On(guarded, -40, 3, 1.5f, 0.3f), CameraPose.On(guarded, 20, 3, 1.3f, 0.3f), 8);
        yield return scene.Say(GuardSentence, GuardTopic);
    }

    /// <summary>Adds three zombies that walk towards a character.</summary>
    private static void AddZombies(Cutscene scene, SceneObject prey, float angle, float distance)
    {
        for (var i = 0; i < 3; i++)
        {
            var heading = prey.Heading + angle + (i - 1) * 14;
            var position = World.Current.WalkMap.Nearest(prey.Position + Angles.Direction(heading) * (distance + i % 2));
            var zombie = scene.AddActor(Resources.Load<Figure>($"Prefabs/Enemy/{Zombie + i}")!, "Zombie", position, heading + 180);
            zombie.Set(Parameters.Run, true);
            zombie.Set(Parameters.RunSpeed, 0);
        }
    }
}

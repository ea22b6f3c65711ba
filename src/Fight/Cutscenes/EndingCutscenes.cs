using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The scripts that end a mission about a guarded character.</summary>
internal static class EndingCutscenes
{
    private const int Tank = 31002;
    private const float ThanksDistance = 1.7f;

    /// <summary>A giant finds the survivor whom the player has just defended.</summary>
    public static IEnumerator<Wait> TankAttack(Cutscene scene)
    {
        if (IntroCutscenes.Guarded is not { Owner: var place } guarded)
            yield break;
        var survivor = scene.AddActor(guarded.bodyNode!.Figure, "Townsfolk", place.Position, place.Heading);
        var lair = World.Current.WalkMap.Nearest(CameraPose.On(place, 180, 1.9f).Position);
        var tank = scene.AddActor(Resources.Load<Figure>($"Prefabs/Enemy/{Tank}")!, "Tank", lair, Angles.Of(place.Position - lair));
        place.IsActive = false;
        scene.SetActive(BattleManager.instance!.player!.Owner, false);
        survivor.Play(States.NPC_Talk);
        scene.Rumble(0.12f, 1.6f);
        yield return scene.PushIn(CameraPose.On(survivor.Owner, 15, 1.8f), 1.6f);
        SoundHandler.Play("zombie/Roar_2");
        tank.Set(Parameters.Run, true);
        tank.Set(Parameters.RunSpeed, 1);
        scene.Move(CameraPose.On(survivor.Owner, 70, 2.6f, 0.4f), CameraPose.On(survivor.Owner, 50, 3.2f, 0.5f), 4);
        var timeout = Clock.Now + 3;
        while (Vector3.Distance(tank.Owner.Position, place.Position) > 2.2f && Clock.Now < timeout)
        {
            yield return Wait.Tick;
            // He may come down steps.
            var at = tank.Owner.Position;
            tank.Owner.Position = at with { Y = World.Current.WalkMap.Nearest(at).Y };
        }
        tank.Set(Parameters.Run, false);
        tank.Play(States.Attack);
        yield return Wait.Seconds(0.6f);
        survivor.Set(Parameters.Dead, true);
        World.Current.Stage.Shake(0.5f);
        yield return Wait.Seconds(0.8f);
        yield return Cutscene.FadeOut();
    }

    /// <summary>The escorted character has arrived and thanks the player.</summary>
    public static IEnumerator<Wait> Farewell(Cutscene scene)
    {
        if (IntroCutscenes.Guarded is not { Owner: var place } guarded)
            yield break;
        var player = BattleManager.instance!.player!;
        var heading = Angles.Of(player.Owner.Position - place.Position);
        PlayerRoot.PlaceFacing(
            player,
            World.Current.WalkMap.Nearest(place.Position + Angles.Direction(heading) * ThanksDistance),
            place.Position
        );
        player.bodyNode!.HasWeaponsAway = true;
        scene.Finally(() => player.bodyNode.HasWeaponsAway = false);
        scene.Animate(player, States.Idle);
        var actor = scene.AddActor(guarded.bodyNode!.Figure, "Townsfolk", place.Position, heading);
        scene.SetActive(place, false);
        actor.Play(States.THANK_1);
        yield return scene.PushIn(CameraPose.On(actor.Owner, 30, 2.2f), 2.4f);
        actor.Play(States.THANK_2);
        // This one shows the player, too.
        var both = CameraPose.On(actor.Owner, -90, 3.4f, 1.2f) with
        {
            Subject = player.Owner,
        };
        yield return scene.Move(CameraPose.On(actor.Owner, -75, 2.6f), both, 2.2f);
        yield return Cutscene.FadeOut();
    }
}

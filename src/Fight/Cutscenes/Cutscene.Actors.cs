using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>Characters and objects that a script uses.</content>
public sealed partial class Cutscene
{
    /// <summary>Adds a character that exists only in this cut-scene and has no physics or AI.</summary>
    public Animator AddActor(Figure figure, string machine, Vector3 position, float heading, int weaponId = 0)
    {
        var animator = new Animator(Resources.Load<StateMachine>("Animator/" + machine)!, figure.Skeleton);
        var body = new BodyNode(figure);
        Owner.Add(
            new SceneObject("Actor")
            {
                LocalPosition = position,
                LocalRotation = Angles.Rotation(heading),
                Components = [animator, body],
            }
        );
        body.Prepare(isNext: true);
        if (weaponId > 0)
            body.ChangeWeaponVisual(weaponId);
        return animator;
    }

    /// <summary>Adds somebody of the basement who talks.</summary>
    public SceneObject AddSpeaker(NPCType who, Vector3 position, float heading)
    {
        var speaker = AddActor(Resources.Load<Figure>($"Prefabs/NPC/{(int)who}")!, "Townsfolk", position, heading);
        speaker.Play(who == NPCType.IntroNPC ? States.TALK_Mug : States.NPC_Talk);
        if (who == NPCType.IntroNPC)
            GiveMug(speaker.Owner);
        return speaker.Owner;
    }

    /// <summary>Puts a mug into somebody's right hand: Ysolde drinks her coffee everywhere.</summary>
    public static void GiveMug(SceneObject person) =>
        person.Get<BodyNode>()!.weaponNodeRight!.Attach(new MeshRenderer { Mesh = KeeperTools.Mug });

    /// <summary>Shows or hides an object until the cut-scene ends.</summary>
    public void SetActive(SceneObject thing, bool isActive)
    {
        var before = thing.IsActive;
        thing.IsActive = isActive;
        Finally(() => thing.Alive()?.IsActive = before);
    }

    /// <summary>Plays an animation state on a unit, even while the battle is paused; the unit is idle afterwards.</summary>
    public void Animate(DetectorHandler unit, StateKey state)
    {
        if (unit.animatorHandler is not { } animator || !animator.HasState(state))
            return;
        animator.IsEnabled = true;
        animator.Play(state);
        Finally(() =>
        {
            if (!unit.IsDestroyed && unit.Plays(state))
                animator.Play(States.Idle);
        });
    }

    /// <summary>Shakes the view for a while.</summary>
    public void Rumble(float strength, float seconds) =>
        Owner.Add(
            new SceneObject("Rumble")
            {
                Components =
                [
                    new SelfStartAndShakeCamera
                    {
                        power = strength * 1.5f,
                        fadeIn = seconds * 0.3f,
                        fadeOut = seconds,
                    },
                ],
            }
        );
}

/*
 * Puts a person beside the entrance of certain missions, locks the door there and holds a talk
 * before the player may pass. MissionIntroManager calls PlaceIn before it decides about the title,
 * and leaves the title out while the singleton is set. The trigger notes the player's arrival,
 * OnFrame waits until the mission runs and the player has control, and then the talk plays.
 * OpenWay ends it all: it clears the singleton, opens the door and shows the title that was held
 * back.
 */
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Somebody who waits at the first door of a mission, says what there is to say, and lets the player through.</summary>
public sealed class MissionNPCController : Behaviour
{
    private const int Stranger = 500022,
        Tank = 31002;
    private const float TitleDelay = 1.5f,
        DoorReach = 3,
        TalkDistance = 2;

    private static readonly Singleton<MissionNPCController> singleton = new();

    /// <summary>The people by their missions. After some lines, one of them has something to show.</summary>
    private static readonly Dictionary<int, (int Look, int Name, int FirstLine, int Lines, int ShowsAfter)> people = new()
    {
        [101101] = (Stranger, CutsceneTexts.Unknown, 60731, 6, 3),
        [101301] = (IntroCutscenes.Ysolde, IntroCutscenes.Ysolde, 60861, 5, 0),
    };

    private readonly int missionId;
    /// <summary>
    /// Null when no door stands within DoorReach of the doorway; the talk then plays without
    /// unlocking anything.
    /// </summary>
    private readonly DoorBase? doorToOpen;
    /// <summary>
    /// Once true it stays true, so a player who arrives before the mission runs still gets the talk
    /// later.
    /// </summary>
    private bool isReached;

    private bool HasMug => people[missionId].Look == IntroCutscenes.Ysolde;

    private MissionNPCController(int missionId, DoorBase? door)
    {
        (this.missionId, doorToOpen) = (missionId, door);
        // Only OpenWay takes this lock off again.
        door?.isLocked = true;
    }

    /// <summary>Whether somebody still waits, who will also tell the player where this is.</summary>
    public static bool IsWaiting => singleton.Value != null;

    /// <summary>Puts the mission's person into its room, unless the player has met them and won.</summary>
    public static void PlaceIn(MissionRoom room, int missionId)
    {
        // Nobody is placed, and no door is locked, when the mission has no entry, when the profile
        // already holds it, or when no entrance doorway leads to the exit.
        if (
            !people.TryGetValue(missionId, out var person)
            || SaveDataManager.GetProfile().userMissionData.ContainsKey(missionId)
            || room.Plan.Doorways.FirstOrDefault(static way => way is { Chamber.Role: ChamberRole.Entrance, LeadsToExit: true })
                is not { } way
        )
            return;
        var figure = Figures.Enemy(person.Look);
        var body = new BodyNode(figure);
        body.Prepare();
        // Takes the first door within reach, which need not be the nearest.
        var door = room.Owner.AllBelow<DoorBase>().FirstOrDefault(door => Vector3.Distance(door.Owner.Position, way.Position) < DoorReach);
        var animator = new Animator(Resources.Load<StateMachine>("Animator/Townsfolk")!, figure.Skeleton) { AppliesRootMotion = false };
        // The person stands inside the room and beside the opening, not in it: with a doorway 2
        // wide, 1.3 inward and 1.3 to the side. The trigger is then 6 wide and reaches from 1.5
        // behind the person to 3.5 ahead.
        room.Owner.Add(
            new SceneObject("MissionNpc")
            {
                LocalPosition = way.Position + way.Inward * 1.3f + Angles.Direction(way.Heading + 90) * (way.Width / 2 + 0.3f),
                LocalRotation = Angles.Rotation(way.Heading - 25),
                Components =
                [
                    animator,
                    body,
                    new MissionNPCController(missionId, door),
                    new BoxCollider
                    {
                        Centre = new(0, 1, 1),
                        Size = new(way.Width * 2 + 2, 2, 5),
                        IsTrigger = true,
                    },
                ],
            }
        );
    }

    /// <summary>Something large stands in the dark and breathes.</summary>
    public static IEnumerator<Wait> ShowTank(Cutscene scene)
    {
        var place = MissionRoom.instance!.bossSpawnPoint;
        var tank = scene.AddActor(Figures.Enemy(Tank), "Tank", place.Position, place.Heading);
        // The dark hides the cut from the talk to the tank, and the later one hides its removal.
        yield return Cutscene.FadeOut();
        Cutscene.FadeIn();
        yield return scene.Move(CameraPose.On(tank.Owner, 150, 2.4f, 0.3f, 0.5f), CameraPose.On(tank.Owner, 60, 1.8f, 0.6f, 0.75f), 3);
        scene.Rumble(0.1f, 0.8f);
        SoundHandler.Play("zombie/Roar_2");
        yield return scene.PushIn(CameraPose.On(tank.Owner, 10, 1, 0.78f, 0.68f), 1.4f);
        yield return Cutscene.FadeOut();
        tank.Owner.Destroy();
        Cutscene.FadeIn();
    }

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        if (!HasMug)
            return;
        Cutscene.GiveMug(Owner);
        Get<Animator>()!.Play(States.WAIT_Mug);
    }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other) => isReached |= other.Owner.Tag == "Player";

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (!isReached || BattleBase.instance is not { onMission: true } || InterfaceManager.instance is not { IsInControl: true })
            return;
        // Keeps the next frame from starting the talk a second time.
        IsEnabled = false;
        Cutscene.Play(HandleTalk, OpenWay);
    }

    private IEnumerator<Wait> HandleTalk(Cutscene scene)
    {
        var (look, name, firstLine, lines, showsAfter) = people[missionId];
        var player = BattleManager.instance!.player!;
        // The player is put 2 ahead of the person and turned round to face them.
        PlayerRoot.Place(player, Owner.ToWorld(new(0, 0, TalkDistance)), Owner.Heading + 180);
        player.bodyNode!.HasWeaponsAway = true;
        // Registered right after the change, so that the weapons come back when the scene ends.
        scene.Finally(() => player.bodyNode.HasWeaponsAway = false);
        Get<Animator>()!.Play(HasMug ? States.TALK_Mug : States.NPC_Talk);
        scene.Finally(() => Get<Animator>()!.CrossFade(HasMug ? States.WAIT_Mug : States.InfoShop_Idle, 0.2f));
        for (var line = 0; line < lines; line++)
        {
            if (line > 0 && line == showsAfter)
            {
                scene.EndTalk();
                yield return Wait.For(scene.StartRoutine(ShowTank(scene)));
            }
            // Wide and close views alternate, beginning with the wide one.
            scene.FrameSpeaker(Owner, isClose: line % 2 == 1);
            yield return scene.Say(firstLine + line, name, (NPCType)look);
        }
        scene.EndTalk();
        yield return scene.ReturnToPlayer(1);
    }

    private void OpenWay()
    {
        // From here on IsWaiting is false.
        singleton.Value = null;
        doorToOpen?.isLocked = false;
        doorToOpen?.OpenDoor();
        Tween.Delay(Owner, TitleDelay, MissionIntroManager.ShowTitle);
    }
}

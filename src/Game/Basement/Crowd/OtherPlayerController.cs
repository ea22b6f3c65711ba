using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A warrior who strolls through the basement like another player.</summary>
public sealed class OtherPlayerController : Behaviour
{
    private const float NameRange = 7,
        TurnSpeed = 240,
        LongestWalk = 40;
    private const int BattleChance = 41;

    private static readonly StateKey[] poses = [States.IDLE_1, States.IDLE_2, States.IDLE_3, States.TALK_1, States.WeaponShop_Idle];

    private readonly PathAgent agent = new()
    {
        StopDistance = 0.4f,
        TurnSpeed = TurnSpeed,
        SearchInterval = 1.5f,
    };
    private readonly FloatingText nameplate = new() { KeepsSize = true, Size = Style.Small };
    private Animator animator = null!;
    private SceneObject plate = null!;
    private double waitsUntil;
    private bool isWalking;

    /// <summary>What the unit does next.</summary>
    public AISimulatePath simulatePath { get; private set; }

    /// <summary>Where the unit stands or is going.</summary>
    internal Spot Place { get; private set; }

    /// <summary>Creates a unit at a place.</summary>
    internal static SceneObject Make(UserWarrior warrior, string name, Spot place, AISimulatePath plan)
    {
        var figure = BodyNode.FigureOf(warrior, RoleType.None);
        var unit = new OtherPlayerController
        {
            Place = place,
            simulatePath = plan,
            animator = new(Motions.Machine("Townsfolk")!, figure.Skeleton),
        };
        unit.nameplate.Text = name;
        unit.plate = new("Name") { LocalPosition = new(0, figure.Height + 0.25f, 0), Components = [unit.nameplate] };
        var made = new SceneObject("OtherPlayer")
        {
            LocalPosition = place.Position,
            LocalRotation = Angles.Rotation(place.Heading),
            Components = [unit.animator, new BodyNode(figure), unit.agent, unit],
            Children = [unit.plate],
        };
        if (World.Current.Stage.IsDrawn && GearSlot.Weapons[warrior.warriorCurrentWeapon].ItemOf(warrior) is { } weapon)
            unit.animator.Joint("Spine")!.Add(Slung(weapon.itemId));
        made.SetLayerBelow(Layers.OtherPlayer);
        return made;
    }

    /// <summary>Walks to a place.</summary>
    internal void Move(Spot place)
    {
        (Place, isWalking, waitsUntil) = (place, true, Clock.Now + LongestWalk);
        agent.GoTo(place.Position);
        animator.Set(Parameters.Run, true);
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        animator.Set(Parameters.RunSpeed, 0);
        Rest(15);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        var distance = Vector3.Distance(BattleManager.instance?.player?.Owner.Position ?? default, Owner.Position);
        plate.IsActive = distance < NameRange && InterfaceManager.instance is { uiMainCanvas.IsShown: true, uiBattleCanvas.IsShown: true };
        if (isWalking)
        {
            if (agent.HasArrived || agent.IsCutOff || Clock.Now > waitsUntil)
                StopMove();
            return;
        }
        Owner.Heading = Angles.Towards(Owner.Heading, Place.Heading, TurnSpeed * Clock.Delta);
        if (Clock.Now < waitsUntil)
            return;
        if (simulatePath == AISimulatePath.Other && SeededRandom.Shared.Range(0, 100) < BattleChance)
            simulatePath = AISimulatePath.PrepareBattle;
        Move(simulatePath == AISimulatePath.PrepareBattle ? OtherPlayerManager.AtLift : OtherPlayerManager.instance!.FreePlace());
    }

    private static SceneObject Slung(int weaponId)
    {
        var model = Weapons.Make(weaponId);
        var isGun = model?.LaunchPoint != null;
        return new("Weapon")
        {
            LocalPosition = new(0.14f, isGun ? 0.25f : 0.45f, -0.2f),
            LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, isGun ? 1.2f : 2.75f) * Angles.Rotation(-90),
            Components = [new MeshRenderer { Mesh = model?.Mesh, CastsShadow = false }],
        };
    }

    private void StopMove()
    {
        isWalking = false;
        agent.Stop();
        animator.Set(Parameters.Run, false);
        if (simulatePath == AISimulatePath.PrepareBattle)
            Owner.Destroy();
        else
            Rest(20);
    }

    private void Rest(float longest)
    {
        waitsUntil = Clock.Now + SeededRandom.Shared.Range(5f, longest);
        animator.CrossFade(poses[SeededRandom.Shared.Range(0, poses.Length)], 0.2f);
    }
}

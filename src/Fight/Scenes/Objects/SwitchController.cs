using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A lever that opens its doors, or runs an area's handler.</summary>
public sealed class SwitchController : Interactable
{
    /// <summary>The size of its collider.</summary>
    internal static readonly Vector3 Size = new(0.5f, 1.2f, 0.4f);

    private const float MessageTime = 2,
        Delay = 0.6f;

    private static readonly Colour on = Colour.Hex(0x4AFF7A),
        off = Colour.Hex(0xFF3A2A);

    private readonly MeshRenderer light = new() { Mesh = Levers.Lamp, CastsShadow = false };
    private readonly Lamp glow = new() { Range = 3, Strength = 0.6f };
    private SceneObject? arrow,
        brokenEffect;
    private bool isOpened;

    public IReadOnlyList<SceneObject> correspondingDoors { get; init; } = [];

    /// <summary>How high its doors hang when they are open.</summary>
    public float doorUp_y { get; init; } = 3.3f;

    /// <summary>Whether it works from the start.</summary>
    public bool defaultActivated { get; set; } = true;

    /// <summary>Whether it must be repaired first.</summary>
    public bool isBrokenSwitch { get; private set; }

    /// <summary>Called instead of opening its own doors.</summary>
    public Action? turnOnSwitchHandler { get; set; }

    /// <summary>Whether it is powered and waits to be pulled.</summary>
    public bool isReadyToOpen { get; private set; }

    /// <summary>The door that the camera shows when it is pulled; null for no shot.</summary>
    public SceneObject? CameraTarget { get; init; }

    /// <summary>The length of that shot in seconds.</summary>
    public float cameraAnimationTime { get; init; } = 3;

    /// <inheritdoc/>
    protected override ActionButtonMode Mode => ActionButtonMode.TurnOn;

    /// <inheritdoc/>
    protected override bool CanUse => isReadyToOpen && !isBrokenSwitch;

    /// <summary>An enemy behind the bars must not keep the player from opening them.</summary>
    protected override bool WaitsForPeace => false;

    private Animator switchAnimator => field ??= Get<Animator>()!;

    /// <summary>A lever that stands on the floor.</summary>
    public static SceneObject Make(SwitchController control)
    {
        var made = AnimatedPropFactory.Make(
            Levers.Lever,
            control,
            new BoxCollider { Centre = new(0, Size.Y / 2, 0), Size = Size },
            new SphereCollider
            {
                Centre = new(0, 0.6f, 0.4f),
                Radius = 1.2f,
                IsTrigger = true,
            }
        );
        made.Name = "Switch";
        made.SetLayerBelow(Layers.Prop);
        return made;
    }

    /// <summary>Enables or disables it.</summary>
    public void ActivateTheSwitch(bool isOn)
    {
        (isReadyToOpen, isOpened, defaultActivated) = (isOn, false, isOn);
        light.Tint = glow.Colour = isOn ? on : off;
        arrow?.IsActive = isOn;
    }

    /// <summary>Breaks or repairs it; a broken one sparks and smokes.</summary>
    public void SetBrokenSwitch(bool isBroken)
    {
        isBrokenSwitch = isBroken;
        brokenEffect?.Destroy();
        brokenEffect = isBroken
            ? Owner.Add(
                new SceneObject("Broken")
                {
                    Components =
                    [
                        new ParticleEffect { Data = BattleEffects.Of("Buff_Electrified")! },
                        new ParticleEffect { Data = BattleEffects.Of("Wreck_Smoke")! },
                    ],
                }
            )
            : null;
    }

    /// <summary>Pulls the lever.</summary>
    public void OnClickTurnOn()
    {
        if (!isReadyToOpen || isOpened)
            return;
        (isOpened, isReadyToOpen) = (true, false);
        arrow?.IsActive = false;
        SoundHandler.Play3DSound(Owner, "Environment/Lever", 1);
        switchAnimator.Play(States.Open);
        if (turnOnSwitchHandler is { } handler)
            handler();
        else
            Tween.Delay(Owner, Delay, OpenDoors);
        if (CameraTarget != null)
            GateCutscene.Play(CameraTarget, cameraAnimationTime);
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        Owner.Add(new SceneObject("Light") { LocalPosition = new(0, 1.23f, 0), Components = [light, glow] });
        arrow = Owner.Add(
            new SceneObject("Arrow")
            {
                LocalPosition = new(0, 1.75f, 0),
                Components = [new MeshRenderer { Mesh = Levers.Arrow, CastsShadow = false }],
            }
        );
        Tween.Value(arrow, 0, 0.18f, 0.7f, up => arrow.LocalPosition = new(0, 1.75f + up, 0)).WithEase(Ease.InOutQuad).PingPong();
        ActivateTheSwitch(defaultActivated);
    }

    /// <inheritdoc/>
    protected override void Use(SceneObject player) => OnClickTurnOn();

    /// <inheritdoc/>
    protected override void OnApproach()
    {
        if (isBrokenSwitch)
            UIMessageManager.StartMessage(GameLanguageManager.GetStringById(BattleTexts.SwitchBroken), 2 * MessageTime);
    }

    private void OpenDoors()
    {
        foreach (var door in correspondingDoors)
        {
            Tween.MoveLocal(door, door.LocalPosition with { Y = doorUp_y }, 1);
            SoundHandler.Play3DSound(door, "Gate_Open_1", 1);
        }
        UIMessageManager.StartMessage(GameLanguageManager.GetStringById(BattleTexts.DoorsOpen), MessageTime);
    }
}

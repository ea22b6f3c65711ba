using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A ladder that the player climbs up or down at the press of a button. Its object stands at its foot and faces the climber.</summary>
public sealed class LadderController(float height) : ContextTrigger
{
    private const float Speed = 2,
        Reach = 0.38f,
        Landing = 0.85f,
        StepTime = 0.25f;

    private static readonly Singleton<LadderController> singleton = new();

    /// <summary>The ladder of the basement; null elsewhere.</summary>
    public static LadderController? instance => singleton.Value;

    /// <summary>Where a climber steps off at the top.</summary>
    public Vector3 Top => Owner.ToWorld(new(0, height, -Landing));

    /// <inheritdoc/>
    protected override ActionButtonMode Mode => ActionButtonMode.Ladder;

    /// <inheritdoc/>
    protected override Text Subject => default;

    /// <summary>Creates the trigger, which covers the floor at the foot and the landing behind the top, and rails that nobody films through.</summary>
    public static SceneObject Make(float height) =>
        new("Ladder")
        {
            Components =
            [
                new LadderController(height),
                new BoxCollider
                {
                    Centre = new(0, height / 2 + 1, 0),
                    Size = new(1, height + 2, 2),
                    IsTrigger = true,
                },
            ],
            Children =
            [
                new SceneObject("Rails")
                {
                    Layer = Layers.IgnoreRaycast,
                    Components = [new BoxCollider { Centre = new(0, height / 2, 0), Size = new(0.7f, height, 0.1f) }],
                },
            ],
        };

    /// <summary>Whether a place is up on the landing.</summary>
    public bool IsUpThere(Vector3 place) => place.Y - Owner.Position.Y > height / 2;

    /// <summary>Takes the player to the other end.</summary>
    public void StartClimb(Action? then = null) => StartRoutine(Climb(BattleManager.instance!.player!, then));

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;

    /// <inheritdoc/>
    protected override void Use() => StartClimb();

    private IEnumerator<Wait> Climb(DetectorHandler player, Action? then)
    {
        var (body, animator) = (player.Owner, player.Get<Animator>()!);
        var isUp = !IsUpThere(body.Position);
        var (foot, top) = (Owner.ToWorld(new(0, 0, Reach)), Owner.ToWorld(new(0, height, Reach)));
        InterfaceManager.instance!.isLockedUI = true;
        BackBtnScript.StaticAddExit(OpenMenu);
        PlayerRoot.Suspend(player);
        player.bodyNode!.DisableWeapon();
        (body.Heading, animator.UsesFootIk) = (Owner.Heading + 180, false);
        animator.Play(States.ClimbLadder);
        yield return Glide(body, isUp ? foot : top, StepTime);
        yield return Glide(body, isUp ? top : foot, height / Speed);
        animator.CrossFade(States.Idle, 0.1f);
        if (isUp)
            yield return Glide(body, Top, StepTime);
        player.bodyNode.EnableWeapon();
        animator.UsesFootIk = true;
        PlayerRoot.Resume(player);
        BackBtnScript.StaticRemoveExit(OpenMenu);
        InterfaceManager.instance.isLockedUI = false;
        then?.Invoke();
    }

    /// <summary>The HUD is locked during the climb, so the back key must find the menu here.</summary>
    private void OpenMenu()
    {
        BackBtnScript.StaticAddExit(OpenMenu);
        HubButtons.Find(HubSlot.Settings)?.Open();
    }

    private Wait Glide(SceneObject body, Vector3 to, float seconds)
    {
        var from = body.Position;
        Tween.Value(Owner, 0, 1, seconds, t => body.Position = Vector3.Lerp(from, to, t));
        return Wait.Seconds(seconds + Clock.Delta);
    }
}

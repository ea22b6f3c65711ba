namespace GreyBastion.Fight;

/// <summary>
/// Up to ten melee hits in a row. The hit box closes briefly between them, so that each can hit again. They end with the move, or the next
/// one would hit before its wind-up.
/// </summary>
/// <param name="Seconds">The duration; with a clip, an offset to the clip's length.</param>
/// <param name="Clip">The clip whose length sets the duration.</param>
public sealed record FlurryShot(float Seconds, string? Clip = null) : Shot
{
    private const int Hits = 10;

    /// <summary>Whether the weapons hit, rather than the hit box around the body.</summary>
    public bool IsByWeapon => Clip != null;

    /// <inheritdoc/>
    protected override void Execute(ShotContext context)
    {
        var (hit, unit) = (0, context.Sender);
        var length = Seconds;
        if (Clip != null && unit.animatorHandler is { } animator)
            length = MathF.Min(animator.ClipLength(Clip) + Seconds, (animator.CurrentClip?.Length ?? 0) * (1 - animator.StateTime));
        Tween
            .Value(
                unit.Owner,
                0,
                Hits,
                length,
                value =>
                {
                    if (unit.Controller is EnemyAIController { IsAttacking: false })
                        hit = Hits;
                    if (hit == Hits)
                    {
                        Switch(context, false);
                        return;
                    }
                    var isNext = (int)value > hit;
                    hit = (int)value;
                    Switch(context, !isNext);
                }
            )
            .Then(() => Switch(context, false));
    }

    private void Switch(ShotContext context, bool isOn)
    {
        if (!IsByWeapon)
            context.Launcher.SwitchHitBox(0, isOn);
        else if (!isOn)
            context.Sender.HitBoxes.DisableWeaponDetection();
        else if (!context.Sender.bodyNode!.Weapons.Any(static weapon => weapon.detectorNode?.IsOpen == true))
            context.Sender.HitBoxes.EnableWeaponDetection();
    }
}

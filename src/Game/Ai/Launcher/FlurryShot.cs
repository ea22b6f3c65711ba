namespace GreyBastion.Game;

/// <summary>Up to ten melee hits in a row. The hit box closes briefly between them, so that each can hit again.</summary>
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
        var length = Clip == null ? Seconds : unit.animatorHandler!.ClipLength(Clip) + Seconds;
        Tween
            .Value(
                unit.Owner,
                0,
                Hits,
                length,
                value =>
                {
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

namespace GreyBastion.Game;

/// <summary>Up to ten blows in a row. Between two of them the weapon rests for a moment, so that each may hurt anew.</summary>
/// <param name="Seconds">How long; below 0 as much shorter than the clip.</param>
/// <param name="Clip">The clip that it lasts as long as.</param>
public sealed record Flurry(float Seconds, string? Clip = null) : Shot
{
    private const int Blows = 10;

    /// <summary>Whether the weapons strike, and not the room around the body.</summary>
    public bool IsByWeapon => Clip != null;

    /// <inheritdoc/>
    protected override void Go(Launch launch)
    {
        var (blow, unit) = (0, launch.Sender);
        var length = Clip == null ? Seconds : unit.animatorHandler!.ClipLength(Clip) + Seconds;
        Tween.Value(unit.Owner, 0, Blows, length, value =>
        {
            var isNext = (int)value > blow;
            blow = (int)value;
            Switch(launch, !isNext);
        }).Then(() => Switch(launch, false));
    }

    private void Switch(Launch launch, bool isOn)
    {
        if (!IsByWeapon)
            launch.Launcher.SwitchHitBox(0, isOn);
        else if (!isOn)
            launch.Sender.DisableWeaponDetection();
        else if (!launch.Sender.bodyNode!.Weapons.Any(static weapon => weapon.detectorNode?.IsOpen == true))
            launch.Sender.EnableWeaponDetection();
    }
}

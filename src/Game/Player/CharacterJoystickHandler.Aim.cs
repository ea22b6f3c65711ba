namespace GreyBastion.Game;

/// <summary>Where a blow goes, and how far it carries him.</summary>
public sealed partial class CharacterJoystickHandler
{
    private const float FarthestLeap = 1.9f, MostStretch = 8, Landing = 0.4f, ArmLength = 0.55f, Aside = 100;

    private DetectorHandler? opponent;

    /// <summary>Where the blow under way goes.</summary>
    public float BlowHeading { get; private set; }

    /// <summary>How far away an enemy is best when the weapon lands on him.</summary>
    private float Reach => ArmLength + 0.6f * (fighter.bodyNode?.weaponRight?.Blade.High.Length() ?? 0);

    /// <summary>Sends a blow at the enemy whom the player means, else where the stick points, else ahead.</summary>
    public void AimBlow()
    {
        var way = RotateWithView();
        opponent = EnemyTargetHandler.instance is not { } handler ? null
            : View?.lockCamera == true || way == Vector3.Zero ? handler.target
            : handler.Toward(way) ?? (handler.target is { } near && Angles.Between(way, near.Owner.Position - Owner.Position) < Aside ? near : null);
        if (opponent == null || View?.lockCamera != true && EnemyTargetHandler.instance?.onAimAssist != true)
            opponent = null;
        BlowHeading = opponent != null ? Angles.Of(opponent.Owner.Position - Owner.Position) : way != Vector3.Zero ? Angles.Of(way) : Owner.Heading;
    }

    /// <summary>Until the blow lands, its step grows or shrinks so that the weapon meets the enemy and the bodies don't.</summary>
    public void StepToOpponent()
    {
        var walker = fighter.walker!;
        walker.Stride = 1;
        if (opponent.Alive() is not { } enemy || animator.CurrentClip is not { } clip)
            return;
        var gap = Vector3.Distance(enemy.Owner.Position, Owner.Position) - Reach;
        var left = clip.Frames.TravelAt(Landing).Way.Z - clip.Frames.TravelAt(animator.StateTime).Way.Z;
        if (gap < 0)
            walker.Stride = 0;
        else if (animator.StateTime < Landing && gap < FarthestLeap && left > 0.01f)
            walker.Stride = MathF.Min(gap / left, MostStretch);
        if (animator.StateTime < Landing)
            BlowHeading = Angles.Of(enemy.Owner.Position - Owner.Position);
    }

    /// <summary>His eyes stay on the enemy, and a raised gun points where it will hit.</summary>
    private void Gaze()
    {
        var enemy = EnemyTargetHandler.instance?.target;
        animator.LookAt = enemy != null && fighter.Plays("Idle", "Run") ? enemy.bodyNode?.HeadPoint?.Position : null;
        animator.AimAt = View?.cameraMode != CameraMode.Shooting || !fighter.isShooting && !fighter.Plays("Gun", "Rifle", "Idle") ? null
            : View.lockCamera && enemy != null ? enemy.Owner.Position + Vector3.UnitY : fighter.bodyNode?.shootPt;
    }
}

namespace GreyBastion.Fight;

/// <summary>A camera that circles a protected unit after its death.</summary>
public sealed class BattleNPCDeadCamera : Behaviour
{
    private const float Distance = 3.6f,
        Height = 2.3f,
        LookHeight = 0.5f,
        WallGap = 0.3f,
        Sweep = 70,
        Seconds = 12;

    /// <summary>Cuts to the fallen unit.</summary>
    public void StartDead(SceneObject unit)
    {
        Owner.IsActive = true;
        Tween.Cancel(this);
        Frame(unit, 0);
        Tween.Value(this, 0, Sweep, Seconds, angle => Frame(unit, angle)).WithEase(Ease.OutQuad);
    }

    /// <summary>Cuts back to the player's camera.</summary>
    public void Stop()
    {
        Tween.Cancel(this);
        Owner.IsActive = false;
    }

    /// <inheritdoc/>
    protected override void OnCreate() => Owner.Attach(new Camera { Depth = 5, FieldOfView = 42 });

    private void Frame(SceneObject unit, float angle)
    {
        var centre = unit.Position + Vector3.UnitY * LookHeight;
        var offset = Angles.Direction(unit.Heading + 100 + angle) * Distance + Vector3.UnitY * Height;
        var distance = World.Current.Physics.SphereCast(centre, WallGap, offset, offset.Length(), Layers.Room)?.Distance ?? offset.Length();
        Owner.Position = centre + Vector3.Normalize(offset) * MathF.Max(1.5f, distance);
        Owner.Rotation = Angles.Rotation(float.RadiansToDegrees(MathF.Atan2(Height, Distance)), Angles.Of(-offset), 0);
    }
}

namespace GreyBastion.Fight;

/// <summary>Turns its object about an axis, over and over.</summary>
public sealed class SelfRotateObject : Behaviour
{
    /// <summary>The seconds that one turn takes.</summary>
    public float interval { get; init; } = 0.7f;

    /// <summary>The seconds before the first turn.</summary>
    public float delayTime { get; init; }

    /// <summary>The axis, in the object's own space.</summary>
    public Vector3 Axis { get; init; } = Vector3.UnitY;

    /// <inheritdoc/>
    protected override void OnStart() =>
        Tween
            .Value(Owner, 0, MathF.Tau, interval, angle => Owner.LocalRotation = Quaternion.CreateFromAxisAngle(Axis, angle))
            .After(delayTime)
            .Repeat();
}

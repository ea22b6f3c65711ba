namespace GreyBastion.Fight;

/// <summary>Lets its object sway about its place like a load on a long rope.</summary>
public sealed class Sway : Behaviour
{
    private const float Width = 0.22f;

    private Vector3 middle;
    private float offset;

    /// <summary>The seconds of one way there and back.</summary>
    public float Seconds { get; init; } = 4;

    /// <summary>How far it rises and sinks, in metres.</summary>
    public float Rise { get; init; }

    /// <inheritdoc/>
    protected override void OnStart() => (middle, offset) = (Owner.LocalPosition, Owner.Position.X + Owner.Position.Z);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        var turn = (float)(Clock.Unpaused / Seconds % 1000) * MathF.Tau + offset;
        var (x, z) = (MathF.Sin(turn), MathF.Cos(turn * 0.7f));
        Owner.LocalPosition = middle + new Vector3(x * Width, Rise * 0.5f * MathF.Sin(turn * 0.23f), z * Width * 0.5f);
        Owner.LocalRotation = Angles.Rotation(z * 3, turn * 4, x * 5);
    }
}

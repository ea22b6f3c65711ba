namespace GreyBastion.Fight;

/// <summary>Pulls the particles of its object's effect to a point, a share of what is left of the way in every tick.</summary>
public sealed class ParticleSystemToEndPosition : Behaviour
{
    private ParticleEffect? _ps;
    private float left;
    private double _time;

    /// <summary>What is left of the way after a tick, from 0 to 1.</summary>
    public float speed { get; init; } = 0.5f;

    /// <summary>The seconds before they are pulled.</summary>
    public float waitTime { get; init; } = 1;

    /// <summary>Where they are pulled to; null leaves them alone.</summary>
    public SceneObject? endPoint { get; set; }

    /// <summary>How high above that object's foot the point is.</summary>
    public float Height { get; init; }

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        (_time, left) = (Clock.Now, 1);
        (_ps ??= Get<ParticleEffect>())?.Pull = default;
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (endPoint.Alive() is not { } end || _ps == null || Clock.Now < _time + waitTime)
            return;
        left *= Math.Clamp(speed, 0, 1);
        _ps.Pull = (end.Position + Vector3.UnitY * Height, 1 - left);
    }
}

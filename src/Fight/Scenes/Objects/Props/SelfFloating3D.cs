namespace GreyBastion.Fight;

/// <summary>Lets its object rise and sink, over and over.</summary>
public sealed class SelfFloating3D : Behaviour
{
    /// <summary>How far it rises, in metres.</summary>
    public float floatingY { get; init; } = 0.5f;

    /// <summary>The seconds that it takes to rise.</summary>
    public float period { get; init; } = 0.6f;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        var lowest = Owner.LocalPosition;
        Tween
            .Value(Owner, 0, floatingY, period, height => Owner.LocalPosition = lowest + new Vector3(0, height, 0))
            .WithEase(Ease.InOutQuad)
            .PingPong();
    }
}

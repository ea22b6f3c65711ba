namespace GreyBastion.Fight;

/// <summary>Darkens what the room below its object is made of, so that fighters stand out. Lamps and things that move keep their light.</summary>
public sealed class RefreshMapMaterial : Behaviour
{
    /// <summary>What is left of the colours.</summary>
    public float _brightness { get; init; } = 0.65f;

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        foreach (var renderer in Owner.AllBelow<MeshRenderer>())
            if (renderer.IsStatic)
                renderer.Tint = Colour.White * _brightness;
    }
}

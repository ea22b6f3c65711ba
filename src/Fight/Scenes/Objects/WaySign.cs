namespace GreyBastion.Fight;

/// <summary>Arrows painted on the floor before an exit. They fade while the objective lies elsewhere.</summary>
internal sealed class WaySign(MeshData mesh) : Behaviour
{
    private const float FadeSpeed = 2;

    private readonly MeshRenderer marks = new() { Mesh = mesh, CastsShadow = false };

    /// <inheritdoc/>
    protected override void OnCreate() => Owner.Attach(marks);

    /// <inheritdoc/>
    protected override void OnLate()
    {
        var isRight = UISpeechManager.instance?.arrowHandler.Follows(Owner) != false;
        marks.Opacity = Math.Clamp(marks.Opacity + (isRight ? FadeSpeed : -FadeSpeed) * Clock.Delta, 0, 1);
    }
}

using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Marks a mission's target with a ring on the floor and a pointer overhead, until it dies.</summary>
internal sealed class TargetMarker(DetectorHandler target, SceneObject pointer) : Behaviour
{
    private const float HeightAboveHead = 0.75f,
        Bob = 0.08f,
        SpinSpeed = 120;
    private static readonly Colour red = Colour.Hex(0xFF3B30);

    /// <summary>Creates the marker, to be added below the target's object.</summary>
    public static SceneObject Make(DetectorHandler target)
    {
        var pointer = new SceneObject("Pointer") { Components = [Renderer(MarkerMeshes.Pointer)] };
        var ring = new SceneObject("Ring") { LocalScale = new(1.1f, 1, 1.1f), Components = [Renderer(MarkerMeshes.Ring)] };
        return new("TargetMarker")
        {
            Components =
            [
                new TargetMarker(target, pointer),
                new Lamp
                {
                    Colour = red,
                    Range = 4,
                    Strength = 0.7f,
                    Offset = new(0, 0.4f, 0),
                },
            ],
            Children = [pointer, ring],
        };

        static MeshRenderer Renderer(MeshData mesh) =>
            new()
            {
                Mesh = mesh,
                Tint = red,
                CastsShadow = false,
            };
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        pointer.LocalPosition = new(0, target.bodyNode!.Figure.Height + HeightAboveHead + Bob * Clock.Wave(3), 0);
        Owner.Heading = Clock.Turn(SpinSpeed);
        if (target.IsDead())
            Owner.Destroy();
    }
}

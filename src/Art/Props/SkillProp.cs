namespace GreyBastion.Art;

/// <summary>What a combat skill puts into a hand. Its picture is a render of it.</summary>
/// <param name="Mesh">Makes the mesh when it is first needed.</param>
/// <param name="Turn">How the picture turns it, in degrees: pitch, heading and roll.</param>
public sealed record SkillProp(Func<MeshData> Mesh, Vector3 Turn)
{
    private const int PictureSide = 256;

    /// <summary>Whether it lies in the right hand instead of the left one.</summary>
    public bool IsInRightHand { get; init; }

    /// <summary>What the picture shows instead: the thing that it turns into.</summary>
    public Func<SceneObject>? Unfolded { get; init; }

    /// <summary>Makes it, as it is held and as it flies.</summary>
    public SceneObject Make() => new("Prop") { Components = [new MeshRenderer { Mesh = Mesh() }] };

    /// <summary>Makes its picture.</summary>
    public Picture MakePicture() =>
        new(
            PictureSide,
            PictureSide,
            new Portrait(() =>
                new SceneObject
                {
                    Children = [new SceneObject { LocalRotation = Angles.Rotation(Turn.X, Turn.Y, Turn.Z), Children = [Unfolded?.Invoke() ?? Make()] }],
                }
            )
        );
}

namespace GreyBastion.Art;

/// <summary>Builds the attachment points of a humanoid: weapon grips, health bar and feet.</summary>
public static class AttachNodes
{
    private const float Slant = 12;

    /// <summary>The standard attachment points for a skeleton.</summary>
    /// <param name="skeleton">The body's skeleton.</param>
    /// <param name="height">The body's height, in metres.</param>
    public static AttachNode[] Of(Skeleton skeleton, float height = 1.78f)
    {
        var top = height + 0.2f;
        return
        [
            Grip("WeaponNode_Right", skeleton, Humanoid.RightHand),
            Grip("WeaponNode_Left", skeleton, Humanoid.LeftHand),
            new("HpBarPoint", Humanoid.Hips, new Vector3(0, top, 0) - skeleton.Rest[Humanoid.Hips], Quaternion.Identity),
            new("RightLegAdjust", Humanoid.RightFoot, new(0, -0.04f, 0.06f), Quaternion.Identity),
            new("LeftLegAdjust", Humanoid.LeftFoot, new(0, -0.04f, 0.06f), Quaternion.Identity),
        ];
    }

    // A closed fist holds a handle that runs to the thumb, and points along its knuckles. It lies across the palm at a slant.
    private static AttachNode Grip(string name, Skeleton skeleton, int hand)
    {
        var knuckles = Vector3.Normalize(skeleton.Rest[hand + 1] - skeleton.Rest[hand]);
        var thumb = Vector3.Normalize(Vector3.UnitZ - knuckles * knuckles.Z);
        var side = Vector3.Cross(thumb, knuckles);
        var palm = side * (skeleton.Rest[hand].X > 0 ? -1 : 1);
        var middle = knuckles * (Vector3.Distance(skeleton.Rest[hand], skeleton.Rest[hand + 1]) * 0.85f) + palm * 0.026f;
        var (sin, cos) = MathF.SinCos(Slant * MathF.PI / 180);
        (thumb, knuckles) = (thumb * cos + knuckles * sin, knuckles * cos - thumb * sin);
        var rotation = Quaternion.CreateFromRotationMatrix(
            new(side.X, side.Y, side.Z, 0, thumb.X, thumb.Y, thumb.Z, 0, knuckles.X, knuckles.Y, knuckles.Z, 0, 0, 0, 0, 1)
        );
        return new(name, hand, middle, rotation);
    }
}

namespace GreyBastion.Art;

/// <summary>Hangs the outer parts of fingers, and what they wear, on the <see cref="FingerJoints"/>.</summary>
internal sealed class FingerWeights(Skeleton skeleton)
{
    /// <summary>Gives a vertex of a finger its share of the joint beyond the knuckles.</summary>
    public Skinning Add(Skinning skin, Vector3 place)
    {
        if (skin.A is not (Humanoid.RightFingers or Humanoid.LeftFingers))
            return skin;
        var joint = skin.A == Humanoid.RightFingers ? FingerJoints.Right : FingerJoints.Left;
        var along = skeleton.Rest[skin.A] - skeleton.Rest[skin.A - 1];
        var beyond = Vector3.Dot(place - FingerJoints.RestOf(joint, skeleton), along) / along.LengthSquared();
        return skin.Mix(joint, SmoothStep.Up(beyond, -0.07f, 0.07f));
    }
}

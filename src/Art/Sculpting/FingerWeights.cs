namespace GreyBastion.Art;

/// <summary>Hangs the outer parts of fingers and thumbs, and what they wear, on the <see cref="FingerJoints"/>.</summary>
internal sealed class FingerWeights(Skeleton skeleton)
{
    /// <summary>Gives a vertex of a finger its share of the joints beyond the knuckles.</summary>
    public Skinning Add(Skinning skin, Vector3 place)
    {
        var hand = skin.A is Humanoid.RightFingers or Humanoid.RightThumb ? Humanoid.RightHand : Humanoid.LeftHand;
        var middle = hand == Humanoid.RightHand ? FingerJoints.Right : FingerJoints.Left;
        var along = skeleton.Rest[hand + 1] - skeleton.Rest[hand];
        return skin.A switch
        {
            Humanoid.RightFingers or Humanoid.LeftFingers => skin.Mix(middle, Beyond(middle, along)).Mix(middle + 1, Beyond(middle + 1, along)),
            Humanoid.RightThumb or Humanoid.LeftThumb => skin.Mix(middle + 2, Beyond(middle + 2, along + Vector3.UnitZ * (along.Length() * 0.6f))),
            _ => skin,
        };

        float Beyond(int joint, Vector3 direction) =>
            SmoothStep.Up(Vector3.Dot(place - FingerJoints.RestOf(joint, skeleton), direction) / direction.LengthSquared(), -0.07f, 0.07f);
    }
}

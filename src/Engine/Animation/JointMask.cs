namespace GreyBastion.Engine;

/// <summary>How much each joint of a skeleton takes part in something, from 0 to 1.</summary>
public sealed class JointMask(params float[] weights)
{
    /// <summary>One weight for each joint.</summary>
    public ReadOnlySpan<float> Weights => weights;

    /// <summary>Some joints with everything that hangs on them. A later entry overrules an earlier one.</summary>
    public static JointMask Of(Skeleton skeleton, params (int Joint, float Weight)[] parts)
    {
        var weights = new float[skeleton.Joints.Count];
        foreach (var (joint, weight) in parts)
            for (var i = joint; i < weights.Length; i++)
                for (var above = i; above >= 0; above = skeleton.Joints[above].Parent)
                    if (above == joint)
                        weights[i] = weight;
        return new JointMask(weights);
    }
}

namespace GreyBastion.Engine;

/// <summary>A weight from 0 to 1 for each joint of a skeleton.</summary>
public sealed class JointMask(params float[] weights)
{
    /// <summary>One weight for each joint.</summary>
    public ReadOnlySpan<float> Weights => weights;

    /// <summary>A mask of some joints and their descendants. A later entry overrides an earlier one.</summary>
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

namespace GreyBastion.Art;

/// <summary>An animated prop, such as a chest with its lid.</summary>
/// <param name="Skeleton">Its joints; the first one is the root.</param>
/// <param name="Machine">Its animation states.</param>
/// <param name="Parts">The model attached to each joint, in that joint's space.</param>
public sealed record AnimatedProp(Skeleton Skeleton, StateMachine Machine, Model[] Parts)
{
    private const int Frames = 24;

    /// <summary>An animation of a prop: its state, its length, and the pose at a progress between 0 and 1.</summary>
    public readonly record struct Motion(StateKey State, float Seconds, Action<float, Pose> Evaluate, bool Loops = false, ClipEvent[]? Events = null);

    /// <summary>Creates a prop that starts in its first animation.</summary>
    public static AnimatedProp Of(Joint[] joints, Model[] parts, params Motion[] motions) =>
        new(new(joints), new([new("Thing", [.. motions.Select(move => new AnimationState(move.State, Clip(joints.Length, move)))])]), parts);

    private static Clip Clip(int joints, Motion move) =>
        new(
            move.State.ToString(),
            move.Seconds,
            () =>
                new([
                    .. Enumerable
                        .Range(0, Frames + 1)
                        .Select(frame =>
                        {
                            var pose = new Pose(joints);
                            move.Evaluate(frame / (float)Frames, pose);
                            return pose;
                        }),
                ])
        )
        {
            Loops = move.Loops,
            Events = move.Events ?? [],
        };
}

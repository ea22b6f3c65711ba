namespace GreyBastion.Art;

/// <summary>A thing with moving parts, such as a chest with its lid: what each joint carries, and what it can do.</summary>
/// <param name="Skeleton">Its joints; the first one is its foot.</param>
/// <param name="Machine">Its moves by name.</param>
/// <param name="Parts">What hangs on each joint, built around it.</param>
public sealed record Mechanism(Skeleton Skeleton, StateMachine Machine, Model[] Parts)
{
    private const int Frames = 24;

    /// <summary>A move of a thing: its name and length, and how its joints stand at a part of it between 0 and 1.</summary>
    public readonly record struct Move(string Name, float Seconds, Action<float, Pose> At, bool Loops = false);

    /// <summary>Puts a thing together. It begins in its first move.</summary>
    public static Mechanism Of(Joint[] joints, Model[] parts, params Move[] moves) =>
        new(new(joints), new([new("Thing", [.. moves.Select(move => new AnimationState(move.Name, Clip(joints.Length, move)))])]), parts);

    private static Clip Clip(int joints, Move move) => new(move.Name, move.Seconds, () => new([.. Enumerable.Range(0, Frames + 1).Select(frame =>
    {
        var pose = new Pose(joints);
        move.At(frame / (float)Frames, pose);
        return pose;
    })]))
    { Loops = move.Loops };
}

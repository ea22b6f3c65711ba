using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>All enabled animators, updated together.</summary>
public sealed class AnimatorSystem
{
    private readonly List<Animator> running = [];
    private int next = -1;
    private (Camera? Camera, Matrix4x4 Pose) view;

    internal void Add(Animator animator) => running.Add(animator);

    internal void Remove(Animator animator)
    {
        var index = running.IndexOf(animator);
        if (index < 0)
            return;
        running.RemoveAt(index);
        if (index <= next)
            next--;
    }

    internal void Step()
    {
        for (next = 0; next < running.Count; next++)
            if (running[next].Owner.IsPaused)
                running[next].Hold();
            else
                running[next].Step();
        next = -1;
    }

    /// <summary>Lets bodies follow objects that turned or moved at once, unless that is seen from somewhere else now.</summary>
    internal void FollowObjects()
    {
        var camera = Camera.Main;
        var pose = camera?.Owner.WorldMatrix ?? default;
        var isCut = World.Current.Stage.IsCut = camera != view.Camera || InterpolatedPose.IsJump(view.Pose, pose);
        view = (camera, pose);
        foreach (var animator in running)
            animator.FollowObject(isCut);
    }
}

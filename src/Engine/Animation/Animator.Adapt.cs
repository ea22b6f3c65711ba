using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>What the clips can't know: where the enemy stands, how the floor lies, what was just hit.</summary>
public sealed partial class Animator
{
    private const int MostPushes = 4;
    private const float PushSeconds = 1;

    private readonly (int Joint, Vector3 Axis, float Strength, float Age)[] pushes = new (int, Vector3, float, float)[MostPushes];
    private Vector2 look, aim, lean;
    private Vector3 velocity;
    private (float Right, float Left) ground;

    /// <summary>A point of the world that the head follows, as far as a neck can; null lets it look where the clip does.</summary>
    public Vector3? LookAt { get; set; }

    /// <summary>A point of the world that the upper body aims at, arms and gun included; null for none.</summary>
    public Vector3? AimAt { get; set; }

    /// <summary>What both hands hold. Clips are made for one body; on others this brings the left hand back to the handle whenever it is close.</summary>
    public Handle? Handle { get; set; }

    /// <summary>The far end of what the right hand holds, in that hand's space. However long it is, it drags along the floor and never sinks in.</summary>
    public Vector3? Tip { get; set; }

    /// <summary>Whether the feet feel for the floor, on stairs and rubble. It costs two casts a tick.</summary>
    public bool FeelsGround { get; set; }

    /// <summary>A hit from outside: the joint gives way and is back after a second.</summary>
    /// <param name="joint">The joint's name; the hips move the whole trunk.</param>
    /// <param name="force">Where it is pushed, in the world; a length of 1 is a shove, 4 a hammer.</param>
    public void Push(string joint, Vector3 force)
    {
        var place = Skeleton.Find(joint);
        var local = Vector3.Transform(force, Quaternion.Conjugate(Owner.Rotation));
        var axis = Vector3.Cross(Vector3.UnitY, local);
        if (place < 0 || axis.LengthSquared() < 1e-8f)
            return;
        var oldest = 0;
        for (var i = 1; i < MostPushes; i++)
            if (pushes[i].Strength == 0 || pushes[oldest].Strength != 0 && pushes[i].Age > pushes[oldest].Age)
                oldest = i;
        pushes[oldest] = (place <= Humanoid.LowerBack ? Humanoid.Spine : place, Vector3.Normalize(axis), force.Length(), 0);
    }

    /// <summary>Bends the finished pose to the world around it.</summary>
    private void Adapt()
    {
        if (Skeleton.Joints.Count < Humanoid.Count)
            return;
        if (Balance())
            body.Solve();
        var isChanged = Yield();
        isChanged |= Follow(AimAt, ref aim, new Vector2(60, 50), Humanoid.LowerBack, Humanoid.Spine, Humanoid.Spine1);
        isChanged |= Follow(LookAt, ref look, new Vector2(70, 40), Humanoid.Neck, Humanoid.Head);
        if (isChanged)
            body.Solve();
        if (Tip is { } tip)
            Drag(tip);
        if (Handle is { } handle)
            Hold(handle);
        if (FeelsGround)
            Stand();
    }

    private bool Yield()
    {
        var isChanged = false;
        for (var i = 0; i < MostPushes; i++)
        {
            ref var push = ref pushes[i];
            if (push.Strength == 0)
                continue;
            push.Age += Clock.Delta;
            var left = MathF.Max(0, 1 - push.Age / PushSeconds);
            var bend = MathF.Min(1, push.Age / 0.06f) * left * left * left;
            body.Twist(push.Joint, Quaternion.CreateFromAxisAngle(push.Axis, bend * MathF.Min(0.6f, push.Strength * 0.12f)));
            isChanged = true;
            if (left == 0)
                push = default;
        }
        return isChanged;
    }

    /// <summary>Turns a chain of joints towards a point, each taking an equal part; it eases in and out.</summary>
    private bool Follow(Vector3? point, ref Vector2 turned, Vector2 limits, params ReadOnlySpan<int> chain)
    {
        var wanted = Vector2.Zero;
        if (point is { } target)
        {
            var way = Owner.ToLocal(target) - body.Places[chain[^1]];
            var heading = Angles.Of(way);
            if (MathF.Abs(heading) < limits.X + 45)
                wanted = new Vector2(Math.Clamp(heading, -limits.X, limits.X), Math.Clamp(-MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length()) * 180 / MathF.PI, -limits.Y, limits.Y));
        }
        turned = Vector2.Lerp(turned, wanted, 0.15f);
        if (turned.LengthSquared() < 0.01f)
            return false;
        var step = Angles.Turn(turned.Y / chain.Length, turned.X / chain.Length, 0);
        var sum = Quaternion.Identity;
        foreach (var joint in chain)
        {
            sum = step * sum;
            body.Twist(joint, sum);
        }
        return true;
    }

    private void Stand()
    {
        var (right, left) = (Floor(Humanoid.RightFoot), Floor(Humanoid.LeftFoot));
        ground = (ground.Right + (right - ground.Right) * 0.3f, ground.Left + (left - ground.Left) * 0.3f);
        var lowest = MathF.Min(0, MathF.Min(ground.Right, ground.Left));
        if (MathF.Abs(ground.Right) + MathF.Abs(ground.Left) < 0.004f)
            return;
        var (rightGoal, leftGoal) = (body.Places[Humanoid.RightFoot] + new Vector3(0, ground.Right, 0), body.Places[Humanoid.LeftFoot] + new Vector3(0, ground.Left, 0));
        body.Pose.Shift += new Vector3(0, lowest / body.Size, 0);
        body.Solve();
        body.Reach(Humanoid.RightUpLeg, rightGoal);
        body.Reach(Humanoid.LeftUpLeg, leftGoal);
        body.Solve(Humanoid.RightUpLeg);
    }

    /// <summary>How much higher or lower than the object's own place the floor below a foot is.</summary>
    private float Floor(int foot)
    {
        const float Highest = 0.4f;
        var above = Owner.ToWorld(body.Places[foot] with { Y = Highest });
        return World.Current.Physics.Cast(above, -Vector3.UnitY, Highest * 2, except: Owner) is { Normal.Y: > 0.6f } hit ? Highest - hit.Distance : 0;
    }

    private void Drag(Vector3 tip)
    {
        const float Clearance = 0.02f;
        var way = Vector3.Transform(tip, body.Turns[Humanoid.RightHand]);
        var lowest = MathF.Min(0, Clearance - body.Places[Humanoid.RightHand].Y);
        var flat = way with { Y = 0 };
        if (way.Y >= lowest || flat.LengthSquared() < 1e-6f)
            return;
        body.Twist(Humanoid.RightHand, Angles.Swing(way, Vector3.Normalize(flat) * MathF.Sqrt(way.LengthSquared() - lowest * lowest) + new Vector3(0, lowest, 0)));
        body.Solve(Humanoid.RightHand);
    }

    private void Hold(in Handle handle)
    {
        const float Near = 0.07f, Far = 0.2f;
        var (right, turn) = (body.Places[Humanoid.RightHand], body.Turns[Humanoid.RightHand]);
        var (from, way) = (right + Vector3.Transform(handle.From, turn), Vector3.Transform(handle.To - handle.From, turn));
        var fist = body.Places[Humanoid.LeftHand] + Vector3.Transform(handle.Fist, body.Turns[Humanoid.LeftHand]);
        var missing = from + way * Math.Clamp(Vector3.Dot(fist - from, way) / way.LengthSquared(), 0, 1) - fist;
        var weight = Math.Clamp((Far - missing.Length()) / (Far - Near), 0, 1);
        if (weight <= 0 || missing.LengthSquared() < 1e-6f)
            return;
        body.Reach(Humanoid.LeftArm, body.Places[Humanoid.LeftHand] + missing, weight);
        body.Solve(Humanoid.LeftArm);
    }

    /// <summary>Who runs leans into every change of speed and direction, and so stays on his feet.</summary>
    private bool Balance()
    {
        const float Most = 11, PerForce = 0.55f;
        var was = velocity;
        velocity = Vector3.Transform(TravelThisTick.Way, Owner.Rotation) / Clock.Delta;
        var force = Vector3.Transform((velocity - was) / Clock.Delta, Quaternion.Conjugate(Owner.Rotation)) * PerForce;
        var wanted = CurrentClip is { Loops: true } ? new Vector2(Math.Clamp(force.Z, -Most, Most), Math.Clamp(force.X, -Most, Most)) : default;
        lean = Vector2.Lerp(lean, wanted, 0.09f);
        if (lean.LengthSquared() < 0.04f)
            return false;
        // The whole figure tips about the ground below it, so that the feet stay.
        var tip = Angles.Turn(lean.X, 0, -lean.Y);
        var hips = body.Places[Humanoid.Hips];
        body.Pose.Shift += (Vector3.Transform(hips, tip) - hips) / body.Size;
        body.Twist(Humanoid.Hips, tip);
        return true;
    }
}

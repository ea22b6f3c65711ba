using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Joints for cloth that hangs from a humanoid's hips, counted after the body's own. Before and behind each leg hangs a panel with a bend at
/// the knee, and one more in front spans both legs. Legs push them away from the body; otherwise they hang down and trail behind a run.
/// The last joint is for long hair, which swings from the head behind the back.
/// </summary>
public sealed class HangingJoints
{
    /// <summary>Joint indices. Each panel is followed by the part below its bend.</summary>
    public const int FrontRight = Humanoid.Count,
        FrontLeft = FrontRight + 2,
        BackRight = FrontRight + 4,
        BackLeft = FrontRight + 6,
        FrontMiddle = FrontRight + 8,
        Hair = FrontRight + 10,
        Count = 11;

    private const int Panels = Hair - FrontRight;

    private const float Stiffness = 260,
        Damping = 19,
        Trail = 0.075f,
        MaxTrail = 0.6f,
        MaxKick = 0.85f,
        Flare = 0.18f,
        Room = 0.16f;

    // Angles in radians from straight below the hips: forward, and outward to the panel's side.
    private readonly Vector2[] swings = new Vector2[Panels],
        speeds = new Vector2[Panels];
    private Vector2 hairSwing,
        hairSpeed;
    private Vector3 hairEnd;
    private bool isSettled;

    /// <summary>Where a hanging joint rests: at a leg's joint, or between both legs.</summary>
    public static Vector3 RestOf(int joint, Skeleton skeleton)
    {
        if (joint == Hair)
            return skeleton.Rest[Humanoid.Head];
        var leg = skeleton.Rest[LegOf(joint - Humanoid.Count)];
        return joint < FrontMiddle ? leg : leg with { X = 0 };
    }

    /// <summary>Moves the cloth by one tick.</summary>
    /// <param name="body">The body that wears it.</param>
    /// <param name="skeleton">The body's skeleton.</param>
    /// <param name="velocity">How fast the body moves, in its own space.</param>
    /// <param name="joints">Receives the matrices.</param>
    internal void Step(BodyPose body, Skeleton skeleton, Vector3 velocity, Span<Matrix4x4> joints)
    {
        var hips = body.Rotations[Humanoid.Hips];
        var toHips = Quaternion.Conjugate(hips);
        // Thigh and shin of the right leg, then of the left one.
        Span<Vector3> limbs = stackalloc Vector3[4];
        for (var i = 0; i < limbs.Length; i++)
        {
            var limb = Vector3.Transform(body.Positions[LegOf(i) + 1] - body.Positions[LegOf(i)], toHips);
            limbs[i] = limb / limb.Length();
        }

        var down = Vector3.Transform(-Vector3.UnitY, toHips);
        // Hips that are tilted aside don't tilt the cloth.
        var lean = MathF.Asin(Math.Clamp(down.X, -0.3f, 0.3f));
        var drift = Vector3.Clamp(velocity * -Trail, new(-MaxTrail), new(MaxTrail));
        // On a body that lies or rolls, cloth keeps close to its limbs.
        var upright = Math.Clamp(-down.Y * 3 - 1.2f, 0, 1);
        var closer = new Vector2(Flare, Flare) * (1 - upright);
        for (var i = 0; i < Panels; i++)
        {
            var joint = Humanoid.Count + i;
            var (own, other, isUpper) = (i % 4, (i + 2) % 4, i % 2 == 0);
            var (isFront, side) = (
                joint is < BackRight or >= FrontMiddle,
                joint >= FrontMiddle ? 0
                : own < 2 ? 1
                : -1
            );
            var (rest, below) = (RestOf(joint, skeleton), skeleton.Rest[LegOf(own) + 1]);
            var top =
                !isUpper ? joints[i - 1].Translation + Vector3.TransformNormal(rest - RestOf(joint - 1, skeleton), joints[i - 1])
                : side == 0 ? (body.Positions[Humanoid.RightUpLeg] + body.Positions[Humanoid.LeftUpLeg]) / 2
                : body.Positions[LegOf(own)];

            // Cloth that would reach through the floor lies down on it.
            var lying = MathF.Acos(Math.Clamp(top.Y / (isUpper ? rest.Y - below.Y : rest.Y * 0.8f), 0, 1));
            var hanging = new Vector2(
                Pitch(down) + (isFront ? MathF.Max(lying, drift.Z) : MathF.Min(-lying, drift.Z)),
                lean * side + MathF.Max(0, drift.X * side) + MathF.Max(0, drift.Y)
            );
            var inward = isFront ? -closer : closer * new Vector2(1, -1);
            var free = Vector2.Lerp(isUpper ? inward : swings[i - 1], hanging, upright);
            var before = swings[i];
            speeds[i] += ((free - before) * Stiffness - speeds[i] * Damping) * Clock.Delta;
            var swing = isSettled ? before + speeds[i] * Clock.Delta : free;

            var push =
                !isFront ? Kick(limbs, own, other)
                : side == 0
                    ? float.Lerp(
                        MathF.Min(Forward(limbs[own]), Forward(limbs[other])),
                        MathF.Max(Forward(limbs[own]), Forward(limbs[other])),
                        upright
                    )
                : Pitch(limbs[own]);
            // Cloth stands off a little at rest, but a raised knee needs room in front of it.
            swing.X = isFront ? MathF.Max(swing.X, push * 1.16f - Room / 2 + inward.X) : MathF.Min(swing.X, push + Room / 2 + inward.X);
            swing.Y =
                side == 0 ? lean * upright : MathF.Max(swing.Y, MathF.Asin(Math.Clamp(limbs[own].X * side, -1, 1)) - Room / 8 + inward.Y);
            speeds[i] = isSettled ? (swing - before) / Clock.Delta : default;
            swings[i] = swing;

            joints[i] = Matrix4x4.CreateFromQuaternion(
                hips
                    * Quaternion.CreateFromAxisAngle(Vector3.UnitX, -swing.X)
                    * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, side < 0 ? -swing.Y : swing.Y)
            );
            joints[i].Translation = top;
        }
        joints[Panels] = SwingHair(body, velocity);
        isSettled = true;
    }

    // Hair lies on the back and turns a little with the head; what moves it is how its ends lag behind.
    private Matrix4x4 SwingHair(BodyPose body, Vector3 velocity)
    {
        const float HairStiffness = 90,
            HairDamping = 8,
            HairTrail = 0.085f;
        var rest = Quaternion.Slerp(body.Rotations[Humanoid.Spine1], body.Rotations[Humanoid.Head], 0.3f);
        var end = body.Positions[Humanoid.Head] + Vector3.Transform(new(0, -0.25f, -0.1f), rest);
        var moved = isSettled ? velocity + (end - hairEnd) / Clock.Delta : default;
        hairEnd = end;
        moved = Vector3.Transform(moved, Quaternion.Conjugate(rest));
        var free = new Vector2(
            Math.Clamp((moved.Z - MathF.Min(0, moved.Y) * 0.5f) * HairTrail, -0.04f, 0.7f),
            Math.Clamp(moved.X * -HairTrail, -0.4f, 0.4f)
        );
        hairSpeed += ((free - hairSwing) * HairStiffness - hairSpeed * HairDamping) * Clock.Delta;
        hairSwing += hairSpeed * Clock.Delta;
        // The back is in its way.
        if (hairSwing.X < -0.04f)
            (hairSwing.X, hairSpeed.X) = (-0.04f, 0);
        var joint = Matrix4x4.CreateFromQuaternion(
            rest * Quaternion.CreateFromAxisAngle(Vector3.UnitX, hairSwing.X) * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, hairSwing.Y)
        );
        joint.Translation = body.Positions[Humanoid.Head];
        return joint;
    }

    // The joint of the leg beside a panel.
    private static int LegOf(int part) => (part % 4 < 2 ? Humanoid.RightUpLeg : Humanoid.LeftUpLeg) + part % 2;

    private static float Pitch(Vector3 limb) => MathF.Atan2(limb.Z, -limb.Y);

    // Unlike its pitch, this stays small for a leg that is spread aside and only a little forward.
    private static float Forward(Vector3 limb) =>
        MathF.Atan2(limb.Z, MathF.CopySign(MathF.Sqrt(limb.X * limb.X + limb.Y * limb.Y), -limb.Y));

    // Behind, both legs push the same sheet, and a lifted heel pushes it above the knee too.
    private static float Kick(ReadOnlySpan<Vector3> limbs, int own, int other)
    {
        return MathF.Max(MathF.Min(Push(limbs, own), Push(limbs, other) * 0.6f), -MaxKick);

        static float Push(ReadOnlySpan<Vector3> limbs, int limb) =>
            limb % 2 == 0 ? (Pitch(limbs[limb]) + Pitch(limbs[limb] + limbs[limb + 1])) / 2 : Pitch(limbs[limb]);
    }
}

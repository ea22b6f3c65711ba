using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Joints for the face of the living, counted after the <see cref="FingerJoints"/>. No clip moves them: eyes look at whom the head looks at
/// or wander, lids blink and follow them, and the mood shows in brows and mouth.
/// </summary>
public sealed class FaceJoints
{
    /// <summary>Joint indices. Both lids turn about the line through both eyes; both brows, and both corners of the mouth, move alike.</summary>
    public const int RightEye = FingerJoints.Right + FingerJoints.Count,
        LeftEye = RightEye + 1,
        Lids = RightEye + 2,
        Brows = RightEye + 3,
        MouthCorners = RightEye + 4,
        Count = 5;

    private const float BlinkSeconds = 0.19f,
        LidBulge = 0.0034f,
        MaxGaze = 32,
        LargeEye = 0.68f,
        SecondsUntilAsleep = 0.8f;

    private readonly Vector2[] gazes = new Vector2[2];
    private double time = -1,
        nextBlink,
        nextGlance,
        openUntil,
        smileUntil;
    private float blink = BlinkSeconds,
        lying,
        strain,
        smile;
    private Vector3 glance;
    private int seed;

    /// <summary>Where a face joint rests.</summary>
    public static Vector3 RestOf(int joint, Skeleton skeleton) =>
        skeleton.Rest[Humanoid.Head]
        + joint switch
        {
            RightEye => skeleton.Eye,
            LeftEye => skeleton.Eye * new Vector3(-1, 1, 1),
            Lids => skeleton.Eye with { X = 0 },
            _ => Vector3.Zero,
        };

    /// <summary>Lets no blink begin for some seconds.</summary>
    public void KeepEyesOpen(float seconds) => openUntil = Math.Max(time, 0) + seconds;

    /// <summary>Smiles broadly for some seconds.</summary>
    public void Smile(float seconds) => smileUntil = Math.Max(time, 0) + seconds;

    /// <summary>Moves the face by one tick.</summary>
    /// <param name="body">The body that it belongs to.</param>
    /// <param name="skeleton">The body's skeleton.</param>
    /// <param name="target">What the eyes look at, in the body's space.</param>
    /// <param name="person">A number that sets the person apart from others.</param>
    /// <param name="joints">Receives the matrices.</param>
    internal void Step(BodyPose body, Skeleton skeleton, Vector3? target, int person, Span<Matrix4x4> joints)
    {
        var (head, turn) = (body.Positions[Humanoid.Head], body.Rotations[Humanoid.Head]);
        var toHead = Quaternion.Conjugate(turn);
        // Nobody in a crowd blinks or looks aside together with the next.
        if (time < 0)
        {
            (time, seed) = (0, (int)(skeleton.Eye.X * 1e6f) + person);
            nextBlink = 3 + Noise.Hash(seed) * 3;
        }
        time += Clock.Delta;

        var middle = skeleton.Eye with { X = 0 };
        var at = target is { } point ? Vector3.Transform(point - head, toHead) : default;
        StepGlance();
        // Eyes that rest on a face still move in small steps.
        at =
            target == null || (at - middle).Z < MathF.Abs(at.X) * 0.6f
                ? middle + (glance + Vector3.Transform(Vector3.UnitZ, toHead) * 0.5f) * 2
                : at + glance with { Z = 0 } * ((at - middle).Length() * 0.22f);
        var shift = 0f;
        for (var i = 0; i < 2; i++)
        {
            var way = at - (i == 0 ? skeleton.Eye : skeleton.Eye * new Vector3(-1, 1, 1));
            var wanted = new Vector2(Angles.Of(way), -MathF.Atan2(way.Y, MathF.Sqrt(way.X * way.X + way.Z * way.Z)) * 180 / MathF.PI);
            // Eyes this large would seem to look past somebody at the side.
            wanted *= LargeEye;
            wanted = Vector2.Clamp(wanted, new(-MaxGaze, -MaxGaze / 2), new(MaxGaze, MaxGaze / 2));
            shift = Vector2.Distance(wanted, gazes[i]);
            gazes[i] = Vector2.Lerp(gazes[i], wanted, 0.4f);
            Place(joints, RightEye + i, Angles.Rotation(gazes[i].Y, gazes[i].X, 0));
        }
        var lid = Lid(body, skeleton, shift);
        Place(joints, Lids, Angles.Rotation(lid, 0, 0));
        // Skin between the fold and the edge of a lid takes the short way, which would lead through the eye.
        var bulge = 1 + MathF.Max(0, lid) * LidBulge;
        joints[Lids - RightEye] = Matrix4x4.CreateScale(1, bulge, bulge) * joints[Lids - RightEye];

        // An open mouth is a shout or an effort; a little of it is speech.
        var jaw = body.Pose.Rotations[Humanoid.Jaw].X * 2;
        strain += (Math.Clamp(jaw * 5 - 0.7f, 0, 1) - strain) * 0.15f;
        var friendly = 0.15f + 0.6f * Noise.Smooth(time * 0.2f, seed);
        var mood = time < smileUntil ? 2 : Math.Clamp(friendly, 0, 1);
        smile += (mood * (1 - strain) - strain * 0.6f - smile) * 0.05f;
        var raised = Math.Clamp(jaw * 7, 0, 0.9f) * (1 - strain) + 0.3f * MathF.Max(0, Noise.Smooth(time * 0.7f, seed + 1));
        var size = skeleton.Eye.Y;
        Shift(joints, Brows, 1 - strain * 0.1f, (raised * 0.014f - strain * 0.036f) * size);
        Shift(joints, MouthCorners, 1 + smile * 0.04f, smile * 0.013f * size);

        void Place(Span<Matrix4x4> joints, int joint, Quaternion local)
        {
            joints[joint - RightEye] = Matrix4x4.CreateFromQuaternion(turn * local);
            joints[joint - RightEye].Translation = head + Vector3.Transform(RestOf(joint, skeleton) - skeleton.Rest[Humanoid.Head], turn);
        }

        void Shift(Span<Matrix4x4> joints, int joint, float apart, float up)
        {
            joints[joint - RightEye] = Matrix4x4.CreateScale(apart, 1, 1) * Matrix4x4.CreateFromQuaternion(turn);
            joints[joint - RightEye].Translation = head + Vector3.Transform(new(0, up, 0), turn);
        }
    }

    // Eyes without a target wander a little, and stay ahead when the head turns away.
    private void StepGlance()
    {
        if (time < nextGlance)
            return;
        var number = seed + (int)(time * 10);
        nextGlance = time + 0.7f + Noise.Hash(number) * 2.4f;
        glance = new(Noise.Hash(number + 1) * 0.32f - 0.16f, Noise.Hash(number + 2) * 0.16f - 0.1f, 1);
    }

    // How far the lids are turned down, in degrees.
    private float Lid(BodyPose body, Skeleton skeleton, float shift)
    {
        if (time >= openUntil && (time >= nextBlink || shift > 14 && blink > BlinkSeconds * 12))
            (blink, nextBlink) = (0, time + 1.8f + Noise.Hash(seed + (int)(time * 10)) * 3.6f);
        blink += Clock.Delta;
        var isLying =
            body.Positions[Humanoid.Hips].Y < skeleton.Rest[Humanoid.Hips].Y * 0.4f
            && Vector3.Transform(Vector3.UnitY, body.Rotations[Humanoid.Spine1]).Y < 0.4f;
        lying = isLying ? lying + Clock.Delta : 0;
        var part = blink / BlinkSeconds;
        var closed = MathF.Max(Math.Clamp(lying / SecondsUntilAsleep - 1, 0, 1), Math.Clamp(MathF.Min(part * 3, (1 - part) * 2), 0, 1));
        return float.Lerp(skeleton.Lids + (gazes[0].Y + gazes[1].Y) * 0.25f + strain * 5, skeleton.EyeOpening + 1, closed);
    }
}

using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace GreyBastion.Art;

/// <summary>
/// A body pose as an animator describes it: foot positions, weight shift, hip and chest angles, hand positions and blade directions. Angles are relative to the
/// body's facing: 0 is forward, positive is right. Joints are solved from it. All fields are floats, so any two stances can be blended.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Stance
{
    /// <summary>Upright, feet below the hips, arms hanging.</summary>
    public static readonly Stance Standing = new()
    {
        HipOffset = new(0, -0.01f, 0),
        RightFoot = new(0.11f, 0, 9),
        LeftFoot = new(-0.11f, 0, -9),
        RightHand = new(68, -0.5f, 0.27f),
        LeftHand = new(-68, -0.5f, 0.27f),
        RightBlade = new(10, -15),
        LeftBlade = new(-10, -15),
        Fingers = 0.35f,
    };

    /// <summary>The hips' offset from their rest position: right, up and forward, in metres.</summary>
    public Vector3 HipOffset;

    /// <summary>The rotation of the hips.</summary>
    public BodyAngles Hips;

    /// <summary>The rotation of the chest; the spine bends between hips and chest.</summary>
    public BodyAngles Chest;

    /// <summary>The rotation of the head, independent of the chest.</summary>
    public BodyAngles Head;

    /// <summary>Where each foot is.</summary>
    public Foot RightFoot,
        LeftFoot;

    /// <summary>Where each wrist is.</summary>
    public Hand RightHand,
        LeftHand;

    /// <summary>Where the blade, or the barrel, in each hand points.</summary>
    public AimAngles RightBlade,
        LeftBlade;

    /// <summary>How firmly the left hand grips the right hand's weapon, from 0 to 1.</summary>
    public float Grip;

    /// <summary>How far up from the right hand the left one grips, in metres; below it when negative.</summary>
    public float GripOffset;

    /// <summary>The whole body's rotation about the hips: forward, and to the right.</summary>
    public float Pitch,
        Roll;

    /// <summary>The heading that pitch and roll are relative to; it follows a spin of the whole body.</summary>
    public float Yaw;

    /// <summary>How strongly the body's lowest point is pulled to the ground, from 0 to 1. Below 0 the body may sink into the ground.</summary>
    public float GroundSnap;

    /// <summary>How far arms and legs lie on the ground by their own weight, from 0 to 1.</summary>
    public float Limp;

    /// <summary>How far an empty hand's fingers are closed, from 0 to 1; below 0 they are stretched.</summary>
    public float Fingers;

    /// <summary>How far the mouth is open, from 0 to 1.</summary>
    public float Mouth;

    /// <summary>The root motion so far: right and forward, in metres.</summary>
    public Vector2 Travel;

    /// <summary>The whole body's rotation from pitch and roll.</summary>
    public readonly Quaternion Tilt => Angles.Rotation(Yaw) * Angles.Rotation(Pitch, 0, -Roll) * Angles.Rotation(-Yaw);

    /// <summary>All fields as floats, in order.</summary>
    [UnscopedRef]
    public Span<float> Values => MemoryMarshal.CreateSpan(ref Unsafe.As<Stance, float>(ref this), Unsafe.SizeOf<Stance>() / sizeof(float));

    /// <summary>The same stance moved along the ground.</summary>
    public readonly Stance Moved(float forward, float right = 0) =>
        this with
        {
            HipOffset = HipOffset + new Vector3(right, 0, forward),
            RightFoot = RightFoot with { X = RightFoot.X + right, Z = RightFoot.Z + forward },
            LeftFoot = LeftFoot with { X = LeftFoot.X + right, Z = LeftFoot.Z + forward },
            Travel = Travel + new Vector2(right, forward),
        };

    /// <summary>The same stance rotated to the right about the origin.</summary>
    public readonly Stance Rotated(float degrees)
    {
        var turn = Angles.Rotation(degrees);
        return this with
        {
            HipOffset = Vector3.Transform(HipOffset, turn),
            Yaw = Yaw + degrees,
            Hips = Hips with { Turn = Hips.Turn + degrees },
            Chest = Chest with { Turn = Chest.Turn + degrees },
            Head = Head with { Turn = Head.Turn + degrees },
            RightFoot = RightFoot.Rotated(degrees),
            LeftFoot = LeftFoot.Rotated(degrees),
            RightHand = RightHand with { Yaw = RightHand.Yaw + degrees },
            LeftHand = LeftHand with { Yaw = LeftHand.Yaw + degrees },
            RightBlade = RightBlade with { Yaw = RightBlade.Yaw + degrees },
            LeftBlade = LeftBlade with { Yaw = LeftBlade.Yaw + degrees },
        };
    }

    /// <summary>Left and right exchanged.</summary>
    public readonly Stance Mirrored =>
        this with
        {
            HipOffset = HipOffset with { X = -HipOffset.X },
            Hips = Hips.Mirrored,
            Chest = Chest.Mirrored,
            Head = Head.Mirrored,
            RightFoot = LeftFoot.Mirrored,
            LeftFoot = RightFoot.Mirrored,
            RightHand = LeftHand.Mirrored,
            LeftHand = RightHand.Mirrored,
            RightBlade = LeftBlade.Mirrored,
            LeftBlade = RightBlade.Mirrored,
            Roll = -Roll,
            Yaw = -Yaw,
            Travel = new(-Travel.X, Travel.Y),
        };

    /// <summary>Interpolates linearly between two stances.</summary>
    public static Stance Lerp(Stance a, Stance b, float amount)
    {
        var from = a.Values;
        var to = b.Values;
        for (var i = 0; i < from.Length; i++)
            from[i] += (to[i] - from[i]) * amount;
        return a;
    }
}

/// <summary>The rotation of hips, chest or head in degrees: turned right, leaning forward, leaning right.</summary>
public record struct BodyAngles(float Turn, float Lean = 0, float Side = 0)
{
    /// <summary>Left and right exchanged.</summary>
    public readonly BodyAngles Mirrored => new(-Turn, Lean, -Side);
}

/// <summary>A foot on the ground, or above it.</summary>
/// <param name="X">Metres to the right.</param>
/// <param name="Z">Metres forward.</param>
/// <param name="Turn">Where the toes point.</param>
/// <param name="Up">How high the ball of the foot is above the ground.</param>
/// <param name="Heel">Degrees that the heel is raised over the toes; below 0 the toes are raised over the heel.</param>
/// <param name="Tuck">From 0 (placed on the ground) to 1 (following the tilted hips).</param>
public record struct Foot(float X, float Z, float Turn = 0, float Up = 0, float Heel = 0, float Tuck = 0)
{
    /// <summary>Left and right exchanged.</summary>
    public readonly Foot Mirrored => this with { X = -X, Turn = -Turn };

    /// <summary>The foot rotated about the origin.</summary>
    public readonly Foot Rotated(float degrees)
    {
        var position = Vector3.Transform(new(X, 0, Z), Angles.Rotation(degrees));
        return this with { X = position.X, Z = position.Z, Turn = Turn + degrees };
    }
}

/// <summary>A wrist position relative to the point between the shoulders.</summary>
/// <param name="Yaw">The horizontal direction in degrees.</param>
/// <param name="Up">Metres above the shoulders.</param>
/// <param name="Out">Metres from the body's vertical axis.</param>
/// <param name="Elbow">Degrees that the elbow is lifted outward from where it would hang.</param>
/// <param name="Palm">Degrees that an empty hand is turned palm down from having its thumb up.</param>
public record struct Hand(float Yaw, float Up, float Out, float Elbow = 0, float Palm = 0)
{
    /// <summary>A wrist from its offset to the right, up and forward of the point between the shoulders.</summary>
    public static Hand At(float right, float up, float ahead, float elbow = 0, float palm = 0) =>
        new(MathF.Atan2(right, ahead) * 180 / MathF.PI, up, MathF.Sqrt(right * right + ahead * ahead), elbow, palm);

    /// <summary>Left and right exchanged.</summary>
    public readonly Hand Mirrored => this with { Yaw = -Yaw };
}

/// <summary>A direction in degrees: yaw to the right and elevation; beyond 90 it points back over the head.</summary>
public record struct AimAngles(float Yaw, float Up)
{
    /// <summary>Left and right exchanged.</summary>
    public readonly AimAngles Mirrored => new(-Yaw, Up);
}

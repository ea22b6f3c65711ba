using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace GreyBastion.Art;

/// <summary>
/// How somebody stands at one moment, in the words of somebody who teaches it: where the feet are, how the weight lies, what hips and chest do,
/// where the hands are and where the blades point. All angles are seen from the way the body faces: 0 is ahead, and they grow to the right.
/// Joints are solved from it. It holds nothing but numbers, so any two stances can be mixed.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Stance
{
    /// <summary>Upright, feet below the hips, arms hanging.</summary>
    public static readonly Stance Standing = new()
    {
        Weight = new(0, -0.01f, 0),
        RightFoot = new(0.11f, 0, 9),
        LeftFoot = new(-0.11f, 0, -9),
        RightHand = new(68, -0.5f, 0.27f),
        LeftHand = new(-68, -0.5f, 0.27f),
        RightBlade = new(10, -15),
        LeftBlade = new(-10, -15),
        Fingers = 0.35f,
    };

    /// <summary>How far the hips left their place above the origin: right, up and forward, in metres.</summary>
    public Vector3 Weight;

    /// <summary>How the hips are turned.</summary>
    public Trunk Hips;

    /// <summary>How the chest is turned; the back bends between the two.</summary>
    public Trunk Chest;

    /// <summary>Where the face looks. It stays ahead whatever the chest does.</summary>
    public Trunk Head;

    /// <summary>Where each foot is.</summary>
    public Foot RightFoot, LeftFoot;

    /// <summary>Where each wrist is.</summary>
    public Hand RightHand, LeftHand;

    /// <summary>Where the blade, or the barrel, in each hand points.</summary>
    public Aim RightBlade, LeftBlade;

    /// <summary>How much the left hand holds on to the right one's weapon, from 0 to 1.</summary>
    public float Grip;

    /// <summary>How far up from the right hand the left one grips, in metres; below it when negative.</summary>
    public float GripAt;

    /// <summary>How far the whole figure is tipped over its hips: forward, and to the right.</summary>
    public float Pitch, Roll;

    /// <summary>The direction that is "forward" for tipping over; a whole turn of the figure carries it along.</summary>
    public float Around;

    /// <summary>How much the body lies on the ground with whatever is lowest, from 0 to 1. It never sinks into it, unless this is below 0.</summary>
    public float Rests;

    /// <summary>How far an empty hand's fingers are closed, from 0 to 1.</summary>
    public float Fingers;

    /// <summary>How far the mouth is open, from 0 to 1.</summary>
    public float Mouth;

    /// <summary>How far the body has travelled: right and forward, in metres.</summary>
    public Vector2 Travel;

    /// <summary>The turn by which the whole figure is tipped.</summary>
    public readonly Quaternion Tipped => Angles.Turn(Around) * Angles.Turn(Pitch, 0, -Roll) * Angles.Turn(-Around);

    /// <summary>Its numbers, in order.</summary>
    [UnscopedRef]
    public Span<float> Numbers => MemoryMarshal.CreateSpan(ref Unsafe.As<Stance, float>(ref this), Unsafe.SizeOf<Stance>() / sizeof(float));

    /// <summary>The same stance after so many steps: everything moves on.</summary>
    public readonly Stance Moved(float forward, float right = 0) => this with
    {
        Weight = Weight + new Vector3(right, 0, forward),
        RightFoot = RightFoot with { X = RightFoot.X + right, Z = RightFoot.Z + forward },
        LeftFoot = LeftFoot with { X = LeftFoot.X + right, Z = LeftFoot.Z + forward },
        Travel = Travel + new Vector2(right, forward),
    };

    /// <summary>The whole figure turned to the right about the place where it began.</summary>
    public readonly Stance Spun(float degrees)
    {
        var turn = Angles.Turn(degrees);
        return this with
        {
            Weight = Vector3.Transform(Weight, turn),
            Around = Around + degrees,
            Hips = Hips with { Turn = Hips.Turn + degrees },
            Chest = Chest with { Turn = Chest.Turn + degrees },
            Head = Head with { Turn = Head.Turn + degrees },
            RightFoot = RightFoot.Spun(degrees),
            LeftFoot = LeftFoot.Spun(degrees),
            RightHand = RightHand with { Round = RightHand.Round + degrees },
            LeftHand = LeftHand with { Round = LeftHand.Round + degrees },
            RightBlade = RightBlade with { Round = RightBlade.Round + degrees },
            LeftBlade = LeftBlade with { Round = LeftBlade.Round + degrees },
        };
    }

    /// <summary>Left and right exchanged.</summary>
    public readonly Stance Mirrored => this with
    {
        Weight = Weight with { X = -Weight.X },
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
        Around = -Around,
        Travel = new(-Travel.X, Travel.Y),
    };

    /// <summary>A part of the way from one stance to another.</summary>
    public static Stance Mix(Stance a, Stance b, float towardsB)
    {
        var from = a.Numbers;
        var to = b.Numbers;
        for (var i = 0; i < from.Length; i++)
            from[i] += (to[i] - from[i]) * towardsB;
        return a;
    }
}

/// <summary>A part of the trunk: turned to the right, leaning forward, leaning to the right, in degrees.</summary>
public record struct Trunk(float Turn, float Lean = 0, float Side = 0)
{
    /// <summary>Left and right exchanged.</summary>
    public readonly Trunk Mirrored => new(-Turn, Lean, -Side);
}

/// <summary>A foot on the ground, or above it.</summary>
/// <param name="X">Metres to the right.</param>
/// <param name="Z">Metres forward.</param>
/// <param name="Turn">Where the toes point.</param>
/// <param name="Up">How high the ball of the foot is above the ground.</param>
/// <param name="Heel">Degrees that the heel is raised over the toes; below 0 the toes are raised over the heel.</param>
/// <param name="Tuck">From 0, on the ground, to 1, carried along by the hips however they are tipped.</param>
public record struct Foot(float X, float Z, float Turn = 0, float Up = 0, float Heel = 0, float Tuck = 0)
{
    /// <summary>Left and right exchanged.</summary>
    public readonly Foot Mirrored => this with { X = -X, Turn = -Turn };

    /// <summary>Turned about the origin.</summary>
    public readonly Foot Spun(float degrees)
    {
        var place = Vector3.Transform(new(X, 0, Z), Angles.Turn(degrees));
        return this with { X = place.X, Z = place.Z, Turn = Turn + degrees };
    }
}

/// <summary>A wrist, seen from the middle between the shoulders.</summary>
/// <param name="Round">The direction in which it lies.</param>
/// <param name="Up">Metres above the shoulders.</param>
/// <param name="Out">Metres away from the body's middle line.</param>
/// <param name="Elbow">Degrees that the elbow is lifted outward from where it would hang.</param>
/// <param name="Palm">Degrees that an empty hand is turned palm down from having its thumb up.</param>
public record struct Hand(float Round, float Up, float Out, float Elbow = 0, float Palm = 0)
{
    /// <summary>A wrist by its place to the right, above and ahead of the middle between the shoulders.</summary>
    public static Hand At(float right, float up, float ahead, float elbow = 0, float palm = 0) =>
        new(MathF.Atan2(right, ahead) * 180 / MathF.PI, up, MathF.Sqrt(right * right + ahead * ahead), elbow, palm);

    /// <summary>Left and right exchanged.</summary>
    public readonly Hand Mirrored => this with { Round = -Round };
}

/// <summary>A direction: round to the right, and up from the horizon; beyond 90 it leans back over the head.</summary>
public record struct Aim(float Round, float Up)
{
    /// <summary>Left and right exchanged.</summary>
    public readonly Aim Mirrored => new(-Round, Up);
}

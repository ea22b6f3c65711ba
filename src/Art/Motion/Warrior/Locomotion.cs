/*
 * Makes the movement clips by combining a gait, which drives the legs, with a carry pose or a
 * guard, which changes the stance through the gait's Modifier. Run nests its trees: run type
 * first, then shooting mode, then either speed or direction. Forward and Sideways search the
 * finished tree by clip name, so the name patterns here and in those lookups must change together;
 * a name that isn't found makes First throw. Guarded stands apart and builds a new tree at each
 * call.
 */
namespace GreyBastion.Art;

/// <summary>Walk, run, sprint and strafe clips for every kind of weapon.</summary>
internal static class Locomotion
{
    /// <summary>The walk cycle.</summary>
    public static readonly Gait Walk = new()
    {
        Speed = 1.7f,
        CycleTime = 0.98f,
        ContactFraction = 0.57f,
        Lift = 0.045f,
        Kick = 45,
        Crouch = 0.025f,
        Bob = 0.016f,
        Sway = 0.024f,
        Lean = 4,
        Twist = 6,
        Arms = 0.75f,
        Hang = 1,
    };

    /// <summary>
    /// Strafe also starts from this gait and overrides part of it, so a change to CycleTime here
    /// reaches the strafe clips too. Speed times CycleTime gives about 2.8 per cycle, between the
    /// walk's 1.7 and the sprint's 3.7. It must stay above Run, whose initializer reads it.
    /// </summary>
    private static readonly Gait run = new()
    {
        Speed = 4.4f,
        CycleTime = 0.64f,
        Lean = 28,
        Twist = 16,
        Lift = 0.16f,
    };

    /// <summary>The sprint cycle.</summary>
    public static readonly Gait Sprint = new()
    {
        Speed = 6.6f,
        CycleTime = 0.56f,
        ContactFraction = 0.25f,
        Lift = 0.2f,
        Kick = 95,
        Crouch = 0.08f,
        Bob = 0.045f,
        Lean = 42,
        Twist = 21,
        Arms = 1.3f,
    };

    /// <summary>Everything that the state "Run" plays: by weapon, by speed, and in a shooting stance in all directions.</summary>
    public static Motion Run { get; } =
        new BlendTree(
            Parameters.RunType,
            [
                .. CarryPose.ByRunType.Select(
                    static (carry, type) => new BlendTree(Parameters.OnShootingMode, BySpeed(carry, type), Strafe(carry, type)) { IsChoice = true }
                ),
            ]
        )
        {
            // The type in each clip name is the pose's position in CarryPose.ByRunType, so
            // reordering that list renames the clips and changes what Forward and Sideways find.
            IsChoice = true,
        };

    /// <summary>Walking slowly in the guard stance, for circling an enemy.</summary>
    public static Motion Guarded(int way, float direction) =>
        new BlendTree(
            Parameters.WeaponType,
            [
                .. FightingStyles.All.Select(style =>
                    (
                        Walk with
                        {
                            Direction = direction,
                            Crouch = 0.09f,
                            ContactFraction = 0.62f,
                            Speed = 1.3f,
                            Width = 0.11f,
                            Right = style.Right,
                            Left = style.Left,
                            Modifier = (part, stance) =>
                                IdleClips.AddBreathing(
                                    stance with
                                    {
                                        Chest = style.Guard.Chest,
                                        RightHand = style.Guard.RightHand,
                                        LeftHand = style.Guard.LeftHand,
                                        RightBlade = style.Guard.RightBlade,
                                        LeftBlade = style.Guard.LeftBlade,
                                        Grip = style.Guard.Grip,
                                        GripOffset = style.Guard.GripOffset,
                                        Fingers = style.Guard.Fingers,
                                    },
                                    part,
                                    0.6f
                                ),
                        }
                    ).Clip($"Guarded_{way}_{(int)style.Kind}")
                ),
            ]
        )
        {
            // One child per fighting style. The way goes only into the clip names, so callers need
            // a different one for each direction to keep the names apart.
            IsChoice = true,
        };

    /// <summary>The forward run clip for one carry pose.</summary>
    public static Clip Forward(int type, string name = "") => Run.Clips.First(clip => clip.Name == (name.Length > 0 ? name : $"Run_{type}"));

    /// <summary>The strafe clip for one carry pose and direction.</summary>
    public static Clip Sideways(int type, float direction) =>
        Run.Clips.First(clip => clip.Name == $"Strafe_{(int)MathF.Round((direction + 360) % 360 / 45)}_{type}");

    /// <summary>
    /// The outer tree leads to the sprint through OnSprint, the inner one reaches it through
    /// RunSpeed. Sprint clips are therefore built twice under one name but with the same content,
    /// and a lookup by name gets the same motion from either. Unlike the trees around them, these
    /// two are not marked as a choice.
    /// </summary>
    private static BlendTree BySpeed(CarryPose carry, int type) =>
        new(
            Parameters.OnSprint,
            new BlendTree(Parameters.RunSpeed, Clip($"Walk_{type}", Walk, carry), Clip($"Run_{type}", run, carry), Clip($"Sprint_{type}", Sprint, carry)),
            Clip($"Sprint_{type}", Sprint, carry)
        );

    /// <summary>
    /// Clip i faces i times 45 degrees, and Sideways reverses this: a direction of -90 becomes 270
    /// / 45 = 6, hence Strafe_6. Straight ahead is the fastest at 4.2, its two neighbours run at
    /// 3.9, and the sideways and backward clips at 3.3.
    /// </summary>
    private static DirectionalBlend Strafe(CarryPose carry, int type) =>
        new(
            Parameters.Axis_Horizontal,
            Parameters.Axis_Vertical,
            null,
            [
                .. Enumerable
                    .Range(0, 8)
                    .Select(i =>
                        Clip(
                            $"Strafe_{i}_{type}",
                            run with
                            {
                                Direction = Angles.Wrap(i * 45),
                                Speed =
                                    i is 0 ? 4.2f
                                    : i is 1 or 7 ? 3.9f
                                    : 3.3f,
                                Width = 0.1f,
                                Lean = 12,
                                Twist = 12,
                                Kick = 60,
                                Lift = 0.1f,
                            },
                            carry
                        )
                    ),
            ]
        );

    /// <summary>
    /// The copy made by "with" leaves the shared gaits untouched. Only the right hand's item comes
    /// from the carry pose; the left keeps the gait's value. The last call is the gait's own Clip
    /// method, not this one.
    /// </summary>
    private static Clip Clip(string name, Gait gait, CarryPose carry) => (gait with { Modifier = carry.Modifier, Right = carry.Right }).Clip(name);
}

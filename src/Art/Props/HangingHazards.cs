/*
 * Builds a swinging blade and a falling stone, each as a looping AnimatedProp with a separate
 * still model for the floor marks, which must not move with it. The models are built on first read
 * and kept. The blade's motion turns its one joint; the stone's shifts the whole model by
 * StoneOffset, which takes its phases from the same constants as the sound events. Stripes draws
 * the warning frame for both.
 */
namespace GreyBastion.Art;

/// <summary>Models of the traps that hang from the ceiling: a swinging blade and a stone on a chain. "Opened" runs them.</summary>
public static class HangingHazards
{
    /// <summary>How far to each side the blade is low enough to hit, in metres.</summary>
    public const float BladeReach = 2.4f;

    /// <summary>From the blade's pivot to the middle of its edge, in metres.</summary>
    public const float BladeArm = 4;

    /// <summary>The width of the stone, in metres.</summary>
    public const float StoneSide = 1.5f;

    /// <summary>
    /// The point BladeArm below the pivot passes 0.85 m above the floor. At the full angle of 0.72
    /// rad, about 41°, it is 4 * sin 0.72 = 2.64 m to the side and 1.84 m up, beyond BladeReach.
    /// The swing follows a cosine, so it is lowest at a quarter and three quarters of the loop; the
    /// whooshes come about a quarter of a second before.
    /// </summary>
    private const float PivotHeight = 4.85f,
        SwingAngle = 0.72f,
        StoneHeight = 3.3f;

    // The stone's cycle: it hangs, trembles, falls, lies and is wound up.
    private const float TremblesAt = 6 / 24f,
        FallsAt = 11 / 24f,
        LandsAt = 13 / 24f,
        RisesAt = 15 / 24f;

    private static readonly Surface iron = new(Colour.Hex(0x3A3D44), 0.45f, 0.8f),
        bright = new(Colour.Hex(0xD8E0EC), 0.3f, 0.6f, 0.35f),
        red = new(Colour.Hex(0xA81A14), 0.4f, 0.2f),
        dark = new(Colour.Hex(0x17181B), 0.6f, 0.4f),
        yellow = new(Colour.Hex(0xD8A018), 0.55f);

    /// <summary>The blade, which swings along z.</summary>
    public static AnimatedProp Blade =>
        field ??= AnimatedProp.Of(
            [new("Pivot", -1, new(0, PivotHeight, 0))],
            [Model.Of(BuildBlade)],
            new AnimatedProp.Motion(
                States.Opened,
                3.4f,
                static (progress, pose) => pose.Rotations[0] = Quaternion.CreateFromAxisAngle(Vector3.UnitX, SwingAngle * MathF.Cos(progress * MathF.Tau)),
                Loops: true,
                Events: [new(0.18f, AnimationEvent.Whoosh), new(0.68f, AnimationEvent.Whoosh)]
            )
        );

    /// <summary>The blade's bracket, and the stripes that mark its path on the floor.</summary>
    public static Model BladeMount =>
        field ??= Model.Of(static builder =>
        {
            builder.Occludes = false;
            builder.Surface = iron;
            // Two cheeks on either side of the pivot; the blade's axle, 0.6 m long, passes through
            // both.
            for (var side = -1; side <= 1; side += 2)
                builder.Box(new(side * 0.2f, PivotHeight + 0.35f, 0), new(0.1f, 1, 0.4f));
            Stripes(builder, new(0.9f, 2 * BladeReach));
        });

    /// <summary>The stone, with its underside at the joint.</summary>
    public static AnimatedProp Stone =>
        field ??= AnimatedProp.Of(
            [new("Stone", -1, Vector3.Zero)],
            [Model.Of(BuildStone)],
            new AnimatedProp.Motion(
                States.Opened,
                4.4f,
                static (progress, pose) => pose.RootOffset = StoneOffset(progress),
                Loops: true,
                Events: [new(TremblesAt, AnimationEvent.Creak), new(LandsAt, AnimationEvent.Impact)]
            )
        );

    /// <summary>The stripes and rubble that mark where the stone lands.</summary>
    public static Model StoneMark =>
        field ??= Model.Of(static builder =>
        {
            builder.Occludes = false;
            // The frame leaves 25 cm free around the stone on each side.
            Stripes(builder, new(StoneSide + 0.5f));
            builder.Surface = new(Colour.Hex(0x5C5650), 0.9f);
            // Steps of 83° spread nine rocks round the circle without repeating a direction or
            // forming a visible pattern.
            for (var i = 0; i < 9; i++)
                builder.Rock(Angles.Direction(i * 83) * (0.2f + Noise.Hash(i) * 1.1f), new Vector3(0.1f + Noise.Hash(i + 9) * 0.14f), i);
        });

    /// <summary>
    /// Turns progress, from 0 to 1, into the stone's place. In a loop of 4.4 s it hangs for 1.1 s,
    /// trembles for 0.9, falls and lies for 0.37 each and rises for 1.65. During the tremble the
    /// cosine changes sign with each 24th, so the stone goes from one side to the other in 0.18 s.
    /// The arms are tested in order, so the constants must ascend. The height ends at StoneHeight,
    /// where the next loop begins.
    /// </summary>
    private static Vector3 StoneOffset(float progress) =>
        progress switch
        {
            < TremblesAt => new(0, StoneHeight, 0),
            < FallsAt => new(0.06f * MathF.Cos(progress * 24 * MathF.PI), StoneHeight, 0),
            < LandsAt => new(0, StoneHeight * (1 - Ease.InQuad((progress - FallsAt) / (LandsAt - FallsAt))), 0),
            < RisesAt => Vector3.Zero,
            _ => new(0, StoneHeight * Ease.OutQuad((progress - RisesAt) / (1 - RisesAt)), 0),
        };

    /// <summary>
    /// The origin is the pivot, so all hangs at negative y and the joint's rotation swings it as
    /// one piece.
    /// </summary>
    private static void BuildBlade(ModelBuilder builder)
    {
        const int segments = 8;
        builder.Occludes = false;
        builder.Surface = iron;
        builder.Box(Vector3.Zero, new(0.6f, 0.22f, 0.22f));
        builder.Cylinder(new(0, -BladeArm, 0), 0.06f, BladeArm, 8);
        builder.Surface = red;
        // The block covers the rod's lower end and the top of the blade, which begins at 0.25 -
        // BladeArm.
        builder.Box(new(0, 0.3f - BladeArm, 0), new(0.2f, 0.55f, 0.3f));
        builder.At(
            new(0, 0.25f - BladeArm, 0),
            90,
            () =>
            {
                // The quarter turn lays the crescent's width along z, the direction of the swing.
                // The iron plate is smaller but three times as thick, so the bright one shows
                // around it as a cutting edge, 15 cm wide at the ends and 24 cm below.
                builder.Surface = bright;
                builder.Plate(Crescent(1.05f, 0.8f, 0), 0.015f, -0.015f, hasBack: true);
                builder.Surface = iron;
                builder.Plate(Crescent(0.9f, 0.58f, 0.02f), 0.045f, -0.045f, hasBack: true);
            }
        );

        // Half an ellipse as nine points: i = 0 gives (-halfWidth, top), i = 4 the lowest point
        // (0, top - depth), i = 8 (halfWidth, top). The straight line back to the first point
        // forms the upper edge.
        static Vector2[] Crescent(float halfWidth, float depth, float top) =>
            [
                .. Enumerable
                    .Range(0, segments + 1)
                    .Select(i => MathF.SinCos(MathF.PI * i / segments))
                    .Select(at => new Vector2(-at.Cos * halfWidth, top - at.Sin * depth)),
            ];
    }

    private static void BuildStone(ModelBuilder builder)
    {
        builder.Occludes = false;
        builder.Surface = new(Colour.Hex(0x7A746C), 0.9f);
        // The underside is at y = 0, so an offset of zero means that the stone rests on the floor.
        builder.Box(new(0, 0.5f, 0), new(StoneSide, 1, StoneSide), 0.14f);
        builder.Rock(new(0, 0.95f, 0), new(1.3f, 0.5f, 1.3f), 3);
        builder.Surface = red;
        builder.Box(new(0, 0.55f, 0), new(StoneSide + 0.05f, 0.14f, StoneSide + 0.05f));
        builder.Surface = iron;
        // The straps stand out 1.5 cm further than the red band and so cross over it.
        builder.Box(new(0, 0.55f, 0), new(0.16f, 1.14f, StoneSide + 0.08f));
        builder.Box(new(0, 0.55f, 0), new(StoneSide + 0.08f, 1.14f, 0.16f));
        // Links are 0.28 m high but 0.23 m apart, so they overlap, and every second one is turned
        // a quarter. The chain is part of the moving mesh: it needs its 5.7 m to stay long enough
        // when the stone lies on the floor.
        for (var link = 0; link < 20; link++)
            builder.Box(new(0, 1.2f + link * 0.23f, 0), link % 2 == 0 ? new(0.16f, 0.28f, 0.05f) : new(0.05f, 0.28f, 0.16f), 0.02f);
    }

    /// <summary>A striped frame on the floor.</summary>
    private static void Stripes(ModelBuilder builder, Vector2 size)
    {
        for (var side = 0; side < 4; side++)
        {
            // Even sides run along x at half the depth from the middle, odd ones along z at half
            // the width.
            var (length, distance) = side % 2 == 0 ? (size.X, size.Y / 2) : (size.Y, size.X / 2);
            // Setting the lowest bit makes the count odd, so a side starts and ends in yellow, and
            // at least 1 for a very short one. A length of 4.8 m gives 17 stripes of 0.28 m.
            var count = (int)(length / 0.28f) | 1;
            builder.At(
                Vector3.Zero,
                side * 90,
                () =>
                {
                    for (var i = 0; i < count; i++)
                    {
                        builder.Surface = i % 2 == 0 ? yellow : dark;
                        // The stripes lie outside the given size, from distance to distance +
                        // 0.12, so size is the free area within the frame. The corners stay empty.
                        builder.Box(
                            new((i + 0.5f) * length / count - length / 2, 0.012f, distance + 0.06f),
                            new(length / count, 0.024f, 0.12f),
                            0,
                            Sides.All & ~Sides.Top
                        );
                    }
                }
            );
        }
    }
}

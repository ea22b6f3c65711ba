/*
 * Samples animation clips directly, without a running world, and holds what it measures against
 * limits: foot slide, hip height, attack reach, hit window order, joint jumps, corpse height and
 * wrist bend. Tests that need joint positions go through At, which overwrites the BodyPose it is
 * given, so a result must be read before the next call with the same body. Tests of rotations
 * alone sample into Pose buffers of their own. Clip times run from 0 to 1 as a part of the length,
 * and root motion is kept apart from the pose, so a test that needs travel over the ground adds
 * it.
 */
using System.Collections.Concurrent;

namespace GreyBastion.Tests;

/// <summary>Measures visible faults in the animation clips.</summary>
public class ClipTests
{
    private static readonly AttachNode grip = AttachNodes.Of(Humanoid.Standard).First(static node => node.Name == "WeaponNode_Right");

    /// <summary>
    /// Keeps, for each kind, the blade whose High end lies nearest the grip, as that is the hardest
    /// one to reach a target with. Guns and rifles are left out, so looking up their kinds yields
    /// the default value, which the attack test treats as a bare hand.
    /// </summary>
    private static readonly Lazy<Dictionary<WeaponModelKind, (Vector3 Low, Vector3 High)>> blades = new(static () =>
        Weapons
            .Ids.Select(static id => Weapons.Make(id)!)
            .Where(static weapon => weapon.Kind is not (WeaponModelKind.Gun or WeaponModelKind.Rifle))
            .GroupBy(static weapon => weapon.Kind)
            .ToDictionary(
                static kind => kind.Key,
                static kind => kind.Select(static weapon => weapon.Blade).MinBy(static blade => blade.High.Length())
            )
    );

    /// <summary>
    /// What follows the last underscore of these names must be a whole number, because the attack
    /// test parses it as the weapon kind.
    /// </summary>
    public static TheoryData<string> Attacks =>
        [
            .. Motions
                .Machine("Character")!
                .Clips.Select(static clip => clip.Name)
                .Where(static name =>
                    name.StartsWith("Attack_", StringComparison.Ordinal) || name.StartsWith("HeavyAttack_", StringComparison.Ordinal)
                ),
        ];

    [Theory]
    [InlineData("Walk_0")]
    [InlineData("Run_0")]
    [InlineData("Run_5")]
    [InlineData("Sprint_1")]
    [InlineData("Strafe_2_6")]
    [InlineData("Strafe_5_7")]
    [InlineData("Zombie_Walk_0", true)]
    [InlineData("Zombie_Walk_1", true)]
    [InlineData("Zombie_Run_2")]
    public void Planted_feet_do_not_slide(string name, bool dragsLeft = false)
    {
        var clip = Motions.Clip(name)!;
        var body = new BodyPose(Humanoid.Standard);
        var (steps, slide) = (0, 0f);
        // A clip that drags its left foot is measured on the right toe twice, so the limits for
        // the step count hold for it too: one real step counts as 2.
        foreach (var toe in (ReadOnlySpan<int>)[Humanoid.RightToe, dragsLeft ? Humanoid.RightToe : Humanoid.LeftToe])
        {
            Vector3? stood = null;
            for (var i = 0; i <= 120; i++)
            {
                // In the pose alone a planted foot moves backwards under the body; only with the
                // root motion added does it stand still on the ground.
                var place = At(clip, i / 120f, body).Positions[toe] + clip.Frames.RootMotionAt(i / 120f).Translation;
                var isDown = place.Y < 0.0268f;
                // Measures from where the step began and not from the sample before, so that a
                // slow creep adds up instead of hiding in small differences.
                if (isDown && stood is { } before)
                    slide = MathF.Max(slide, Vector3.Distance(before, place));
                // Must come before stood is updated, since a step is counted when the toe is down
                // and no spot is remembered yet. A foot that is down at both ends of a loop counts
                // twice, so two feet can give up to 4.
                steps += isDown && stood == null ? 1 : 0;
                stood = isDown ? stood ?? place : null;
            }
        }

        // The lower limit matters: feet that never touch the ground would otherwise pass with a
        // slide of 0.
        Assert.InRange(steps, 2, 4);
        Assert.InRange(slide, 0, 0.02f);
    }

    [Theory]
    [InlineData("Walk_1")]
    [InlineData("Run_1")]
    [InlineData("Sprint_1")]
    [InlineData("Strafe_2_6")]
    [InlineData("Strafe_4_6")]
    [InlineData("Guarded_0_3")]
    [InlineData("Zombie_Run_2")]
    public void Hips_never_jolt_and_legs_pass_each_other(string name)
    {
        var clip = Motions.Clip(name)!;
        var body = new BodyPose(Humanoid.Standard);
        var height = At(clip, 0, body).Positions[Humanoid.Hips].Y;
        // Advances by one game tick, turned into a part of the clip, so that the height difference
        // below is what a player would see from one tick to the next.
        for (var part = 0f; part < 1; part += Clock.Delta / clip.Length)
        {
            var places = At(clip, part, body).Positions;
            Assert.Equal(height, places[Humanoid.Hips].Y, 0.02f);
            // The lower limit fails legs that pass through each other.
            Assert.InRange(Vector3.Distance(places[Humanoid.RightLeg], places[Humanoid.LeftLeg]), 0.08f, 1);
            height = places[Humanoid.Hips].Y;
        }
    }

    /// <summary>
    /// The shortest weapon of each type (half of its shaft included), a fist or a foot passes through a target one step and an arm's length
    /// away.
    /// </summary>
    [Theory]
    [MemberData(nameof(Attacks))]
    public void Every_attack_reaches_its_target_during_its_hit_window(string name)
    {
        var clip = Motions.Clip(name)!;
        var (from, to) = (clip.Events.First(static e => e.OpensHitWindow()).At, clip.Events.First(static e => e.ClosesHitWindow()).At);
        // A name that ends in _3 takes the blade of kind 3. A kind without an entry gives a blade
        // of zeros.
        var blade = blades.Value.GetValueOrDefault((WeaponModelKind)int.Parse(name[(name.LastIndexOf('_') + 1)..]));
        var body = new BodyPose(Humanoid.Standard);
        var isHit = false;
        for (var part = from; part <= to; part += 0.005f)
        {
            At(clip, part, body);
            var travel = clip.Frames.RootMotionAt(part).Translation;
            // Carries the grip from the space of its joint into that of the body.
            var hand = body.Positions[grip.Joint] + Vector3.Transform(grip.Position, body.Rotations[grip.Joint]);
            // Tests points along the weapon, from half of Low towards High. With a blade of zeros
            // they all fall on the hand itself, which is how a right fist is tested.
            for (var reach = 0f; reach <= 1; reach += 0.1f)
                isHit |= IsInTarget(
                    hand
                        + Vector3.Transform(Vector3.Lerp(blade.Low * 0.5f, blade.High, reach), body.Rotations[grip.Joint] * grip.Rotation)
                        + travel
                );
            // Without a blade, the left fist or the right foot may land the blow instead.
            isHit |=
                blade.High == default
                && (IsInTarget(body.Positions[Humanoid.LeftFingers] + travel) || IsInTarget(body.Positions[Humanoid.RightToe] + travel));
        }

        Assert.True(isHit);

        static bool IsInTarget(Vector3 place) => MathF.Abs(place.X) < 0.3f && place.Y is > 0.75f and < 1.6f && place.Z is > 0.7f and < 1.3f;
    }

    [Fact]
    public void Every_hit_window_closes_before_its_clip_ends()
    {
        foreach (var clip in Motions.Names.SelectMany(static name => Motions.Machine(name)!.Clips))
        {
            // Writes the windows as letters in event order. "EDED" passes, as does a clip without
            // windows, while "EED" or a trailing "E" fails.
            var windows = clip
                .Events.Where(static e => e.OpensHitWindow() || e.ClosesHitWindow())
                .Select(static e => e.OpensHitWindow() ? 'E' : 'D');
            Assert.Matches("^(ED)*$", string.Concat(windows));
        }
    }

    [Fact]
    public void No_joint_jumps_between_two_frames()
    {
        var faults = new List<string>();
        Parallel.ForEach(
            Motions.Names.SelectMany(static name => Motions.Machine(name)!.Clips),
            clip =>
            {
                var frames = clip.Frames;
                // Two buffers per clip, swapped after each frame so that nothing is allocated in
                // the loop. They are made inside the lambda because clips run in parallel.
                var (before, now) = (new Pose(Humanoid.Count), new Pose(Humanoid.Count));
                var steps = (int)MathF.Round(clip.Length * 60);
                frames.Sample(0, before);
                for (var i = 1; i <= steps; i++)
                {
                    frames.Sample(i / (float)steps, now);
                    for (var joint = 0; joint < Humanoid.Count; joint++)
                    {
                        // The angle between two rotations is twice the arc cosine of their dot
                        // product: 0.906 gives 50 degrees. The absolute value is needed because a
                        // quaternion and its negative are the same rotation, and the clamp keeps
                        // rounding from leaving the range of Acos.
                        var turn =
                            2
                            * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(before.Rotations[joint], now.Rotations[joint])), 0, 1))
                            * 180
                            / MathF.PI;
                        // Written as a negation so that a turn that is not a number counts as a
                        // fault too.
                        if (!(turn < 50))
                            lock (faults)
                                faults.Add($"{clip.Name} at {i / (float)steps:0.00}: {Humanoid.Standard.Joints[joint].Name} by {turn:0}");
                    }
                    (before, now) = (now, before);
                }
            }
        );

        Assert.Empty(faults);
    }

    [Fact]
    public void Every_corpse_lies_flat()
    {
        var body = new BodyPose(Humanoid.Standard);
        // The query shares one body among the clips, which works because Max reads the joints of a
        // clip before the next one is sampled.
        var raised = Motions
            .Names.Select(static name => Motions.Machine(name)!)
            .SelectMany(static machine => machine.Layers[0].States.First(static state => state.Key == States.Dead).Motion!.Clips)
            .Where(clip => At(clip, 1, body).Positions.Max(static joint => joint.Y) > 0.22f)
            .Select(static clip => clip.Name);

        Assert.Equal([], raised);
    }

    [Fact]
    public void Wrists_bend_no_farther_than_a_hand_can()
    {
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(
            Motions.Names.SelectMany(static name => Motions.Machine(name)!.Clips),
            clip =>
            {
                var pose = new Pose(Humanoid.Count);
                for (var part = 0f; part <= 1; part += 0.02f)
                {
                    clip.Frames.Sample(part, pose);
                    foreach (var hand in (ReadOnlySpan<int>)[Humanoid.RightHand, Humanoid.LeftHand])
                    {
                        // The dot product below is the cosine of the bend, so 0.3 allows about 72
                        // degrees. A twist about the bone itself leaves it at 1 and is not
                        // counted.
                        var along = Vector3.Normalize(Humanoid.Standard.Joints[hand].Offset);
                        if (Vector3.Dot(along, Vector3.Transform(along, pose.Rotations[hand])) < 0.3f)
                            faults.Add($"{clip.Name} at {part:0.00}");
                    }
                }
            }
        );

        Assert.Empty(faults);
    }

    private static BodyPose At(Clip clip, float part, BodyPose body)
    {
        clip.Frames.Sample(part, body.Pose);
        body.Solve();
        return body;
    }
}

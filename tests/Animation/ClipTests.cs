namespace GreyBastion.Tests;

/// <summary>What an eye would see in the clips, measured.</summary>
public class ClipTests
{
    private static readonly AttachNode grip = AttachNodes.Of(Humanoid.Standard).First(static node => node.Name == "WeaponNode_Right");

    private static readonly Lazy<Dictionary<Art.WeaponKind, (Vector3 Low, Vector3 High)>> blades = new(static () => Weapons.Ids.Select(static id => Weapons.Make(id)!)
        .Where(static weapon => weapon.Kind is not (Art.WeaponKind.Gun or Art.WeaponKind.Rifle)).GroupBy(static weapon => weapon.Kind).ToDictionary(static kind => kind.Key, static kind => kind.Select(static weapon => weapon.Blade).MinBy(static blade => blade.High.Length())));

    public static TheoryData<string> Blows => [.. Motions.Machine("Character")!.Clips.Select(static clip => clip.Name).Where(static name => name.StartsWith("Attack_", StringComparison.Ordinal) || name.StartsWith("HeavyAttack_", StringComparison.Ordinal))];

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
    public void Feet_on_the_ground_stay_where_they_are(string name, bool dragsLeft = false)
    {
        var clip = Motions.Clip(name)!;
        var body = new BodyPose(Humanoid.Standard);
        var (steps, slide) = (0, 0f);
        foreach (var toe in (ReadOnlySpan<int>)[Humanoid.RightToe, dragsLeft ? Humanoid.RightToe : Humanoid.LeftToe])
        {
            Vector3? stood = null;
            for (var i = 0; i <= 120; i++)
            {
                var place = At(clip, i / 120f, body).Places[toe] + clip.Frames.TravelAt(i / 120f).Way;
                var isDown = place.Y < 0.0268f;
                if (isDown && stood is { } before)
                    slide = MathF.Max(slide, Vector3.Distance(before, place));
                steps += isDown && stood == null ? 1 : 0;
                stood = isDown ? stood ?? place : null;
            }
        }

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
        var height = At(clip, 0, body).Places[Humanoid.Hips].Y;
        for (var part = 0f; part < 1; part += Clock.Delta / clip.Length)
        {
            var places = At(clip, part, body).Places;
            Assert.Equal(height, places[Humanoid.Hips].Y, 0.02f);
            Assert.InRange(Vector3.Distance(places[Humanoid.RightLeg], places[Humanoid.LeftLeg]), 0.08f, 1);
            height = places[Humanoid.Hips].Y;
        }
    }

    /// <summary>The shortest weapon of its kind, half of its shaft included, a fist or a boot passes through somebody who stands an arm and a step away.</summary>
    [Theory]
    [MemberData(nameof(Blows))]
    public void Every_blow_lands_while_it_can_hurt(string name)
    {
        var clip = Motions.Clip(name)!;
        var (from, to) = (clip.Events.First(static e => e.Method.StartsWith("Enable", StringComparison.Ordinal)).At, clip.Events.First(static e => e.Method.StartsWith("Disable", StringComparison.Ordinal)).At);
        var blade = blades.Value.GetValueOrDefault((Art.WeaponKind)int.Parse(name[(name.LastIndexOf('_') + 1)..]));
        var body = new BodyPose(Humanoid.Standard);
        var isHit = false;
        for (var part = from; part <= to; part += 0.005f)
        {
            At(clip, part, body);
            var travel = clip.Frames.TravelAt(part).Way;
            var hand = body.Places[grip.Joint] + Vector3.Transform(grip.Position, body.Turns[grip.Joint]);
            for (var reach = 0f; reach <= 1; reach += 0.1f)
                isHit |= IsInTarget(hand + Vector3.Transform(Vector3.Lerp(blade.Low * 0.5f, blade.High, reach), body.Turns[grip.Joint] * grip.Turn) + travel);
            isHit |= blade.High == default && (IsInTarget(body.Places[Humanoid.LeftFingers] + travel) || IsInTarget(body.Places[Humanoid.RightToe] + travel));
        }

        Assert.True(isHit);

        static bool IsInTarget(Vector3 place) => MathF.Abs(place.X) < 0.3f && place.Y is > 0.75f and < 1.6f && place.Z is > 0.7f and < 1.3f;
    }

    [Fact]
    public void Whatever_a_clip_lets_hurt_stops_hurting_before_it_ends()
    {
        foreach (var clip in Motions.Names.SelectMany(static name => Motions.Machine(name)!.Clips))
        {
            var windows = clip.Events.Where(static e => e.Method.Contains("Detect", StringComparison.Ordinal) && !e.Method.StartsWith('_')).Select(static e => e.Method[0]);
            Assert.Matches("^(ED)*$", string.Concat(windows));
        }
    }

    [Fact]
    public void No_joint_jumps_between_two_frames()
    {
        var faults = new List<string>();
        Parallel.ForEach(Motions.Names.SelectMany(static name => Motions.Machine(name)!.Clips), clip =>
        {
            var frames = clip.Frames;
            var (before, now) = (new Pose(Humanoid.Count), new Pose(Humanoid.Count));
            var steps = (int)MathF.Round(clip.Length * 60);
            frames.Read(0, before);
            for (var i = 1; i <= steps; i++)
            {
                frames.Read(i / (float)steps, now);
                for (var joint = 0; joint < Humanoid.Count; joint++)
                {
                    var turn = 2 * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(before.Turns[joint], now.Turns[joint])), 0, 1)) * 180 / MathF.PI;
                    if (!(turn < 50))
                        lock (faults)
                            faults.Add($"{clip.Name} at {i / (float)steps:0.00}: {Humanoid.Standard.Joints[joint].Name} by {turn:0}");
                }
                (before, now) = (now, before);
            }
        });

        Assert.Empty(faults);
    }

    private static BodyPose At(Clip clip, float part, BodyPose body)
    {
        clip.Frames.Read(part, body.Pose);
        body.Solve();
        return body;
    }
}

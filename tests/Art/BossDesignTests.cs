namespace GreyBastion.Tests;

public class BossDesignTests
{
    public static TheoryData<int> Bosses => [.. BossDesigns.Ids];

    [Theory]
    [MemberData(nameof(Bosses))]
    public void Every_melee_attack_gives_warning_and_reaches_a_player_in_front(int id)
    {
        var (figure, weapon) = (Figures.Enemy(id), Weapons.Make(id)!);
        var body = new BodyPose(figure.Skeleton);
        var faults = new List<string>();
        foreach (
            var clip in Motions
                .Machine($"Boss_{id}")!
                .Clips.Where(static clip => clip.Name.Contains("_Attack_") || clip.Name.Contains("_Jump_"))
        )
        {
            var windows = clip.Events.Where(static call => call.OpensHitWindow() || call.ClosesHitWindow()).Chunk(2).ToArray();
            Assert.True(windows[0][0].At * clip.Length > 0.6f, clip.Name);
            faults.AddRange(
                windows.Where(window => !Hits(clip, window[0], window[1])).Select(window => $"{clip.Name} at {window[0].At:0.00}")
            );
        }

        Assert.Empty(faults);

        bool Hits(Clip clip, ClipEvent opens, ClipEvent closes) =>
            Enumerable
                .Range(0, 30)
                .Any(step =>
                {
                    clip.Frames.Sample(float.Lerp(opens.At, closes.At, step / 29f), body.Pose);
                    body.Solve();
                    var node = figure.Node(
                        opens.Key is AnimationEvent.EnableRightLegDetector ? "RightLegAdjust"
                        : opens.Key is AnimationEvent.EnableLeftWeaponDetection ? "WeaponNode_Left"
                        : "WeaponNode_Right"
                    );
                    var tip =
                        opens.Key is AnimationEvent.EnableRightLegDetector ? default : Vector3.Transform(weapon.Blade.High, node.Rotation);
                    return Enumerable
                        .Range(0, 11)
                        .Select(i =>
                            body.Positions[node.Joint] + Vector3.Transform(node.Position + tip * i / 10, body.Rotations[node.Joint])
                        )
                        .Any(point => MathF.Abs(point.X) < 0.4f && point.Y is > 0.2f and < 1.75f && point.Z > figure.Radius + 0.2f);
                });
    }

    [Theory]
    [MemberData(nameof(Bosses))]
    public void A_hard_mode_twin_has_the_same_body_in_other_colours(int id)
    {
        var (normal, twin) = (Figures.Enemy(id), Figures.Enemy(id + 1000000));

        Assert.Equal(normal.Skeleton.Rest, twin.Skeleton.Rest);
        Assert.NotEqual(normal.Shape.Rough.Vertices, twin.Shape.Rough.Vertices);
    }
}

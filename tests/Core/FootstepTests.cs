namespace GreyBastion.Tests;

public class FootstepTests
{
    private const int Ticks = 140;

    [Theory]
    [InlineData(WeaponType.Punch, false, "_run_")]
    [InlineData(WeaponType.SingleHandWeapon, false, "_run_")]
    [InlineData(WeaponType.SingleHandWeapon, true, "_sprint_")]
    [InlineData(WeaponType.TwoHandRifle, false, "_run_")]
    public void Each_foot_of_the_player_is_heard_once_as_it_lands(WeaponType weapon, bool isSprinting, string kind)
    {
        using var arena = new PlayerArena(weapon);
        arena.World.Add(SoundHandler.Make());
        arena.Run(0.5f);
        Assert.Empty(Heard(arena.Player, ""));
        arena.Input.Press(Key.W);
        if (isSprinting)
            arena.Tap(Key.LeftShift);
        arena.Run(0.4f);
        Compare(arena.Player, kind, arena.Tick);
    }

    [Theory]
    [InlineData(10001, "_run_")]
    [InlineData(30001, "bare_")]
    [InlineData(20015, "thud_")]
    [InlineData(20001, "stomp_")]
    public void Enemy_footsteps_match_their_type(int template, string kind)
    {
        using var arena = new EnemyArena();
        World.Current.Add(SoundHandler.Make());
        var hunter = arena.Spawn<EnemyAIController>(template, new(0, 0, 35));
        // He would circle the player first, or taunt him.
        hunter.AI_OtherACTION_RATE = 0;
        arena.Run(2.5f);
        Compare(hunter.detectorHandler, kind, World.Current.Tick);
    }

    /// <summary>Records when feet land and when footsteps play, and compares the two.</summary>
    private static void Compare(DetectorHandler walker, string kind, Action tick)
    {
        var feet = new[] { walker.bodyNode!.Joint("RightFoot")!, walker.bodyNode.Joint("LeftFoot")! };
        var (heights, sounds, before) = (new List<float>[] { [], [] }, new List<int>(), Heard(walker, kind));
        for (var i = 0; i < Ticks; i++)
        {
            tick();
            var now = Heard(walker, kind);
            sounds.AddRange(now.Except(before).Select(_ => i));
            before = now;
            for (var foot = 0; foot < 2; foot++)
                heights[foot].Add(feet[foot].Position.Y);
        }
        var landings = heights
            .SelectMany(static heights =>
            {
                var ground = heights.Min() + 0.02f;
                return Enumerable.Range(1, Ticks - 1).Where(i => heights[i] <= ground && heights[i - 1] > ground);
            })
            .Order()
            .ToArray();
        Assert.True(landings.Length >= 5, $"{landings.Length} steps");
        Assert.All(landings[1..^1], landing => Assert.Single(sounds, sound => Math.Abs(sound - landing) <= 4));
        Assert.InRange(sounds.Count, landings.Length - 1, landings.Length + 1);
    }

    private static HashSet<(SoundSource, int)> Heard(DetectorHandler walker, string kind) =>
        [
            .. walker
                .Owner.Children.Select(static child => child.Get<SoundSource>())
                .OfType<SoundSource>()
                .Where(speaker => speaker is { IsPlaying: true, Clip: { } clip } && clip.Name.Contains(kind))
                .Select(static speaker => (speaker, speaker.PlayCount)),
        ];
}

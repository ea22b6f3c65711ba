using GreyBastion.Art;

namespace GreyBastion.Tests;

public sealed class PauseTests
{
    private static readonly Dictionary<string, Action<PlayerArena, DetectorHandler>> moves = new()
    {
        ["a blow"] = static (arena, _) => arena.Tap(Key.J),
        ["a rage attack"] = static (arena, _) =>
        {
            arena.Player.Stats.currentSp = arena.Player.Stats.MaxSp;
            arena.Tick();
            arena.Tap(Key.Q);
        },
        ["a roll"] = static (arena, _) => arena.Tap(Key.Space),
        ["a potion"] = static (arena, _) =>
        {
            arena.Player.Stats.currentHp /= 2;
            arena.Tap(Key.C);
        },
        ["a fall"] = static (arena, _) => arena.Player.animatorHandler!.Play(States.Knock_Down),
        ["exhaustion"] = static (arena, _) => arena.Player.Stats.currentFP = -20,
        ["a burn"] = static (arena, _) => arena.Player.buffDetector.AddBuffByRealValue(BuffType.Burning, 1, 3, 100, 50),
        ["a meal"] = static (arena, _) => arena.Player.buffDetector.AddBuff(BuffType.Powerup_Attack, 20, 1, 2, 100, null),
    };

    public static TheoryData<string> Moves => [.. moves.Keys];

    [Theory]
    [MemberData(nameof(Moves))]
    public void A_pause_changes_nothing(string move)
    {
        var played = Play(move, isPaused: false);
        Assert.True(played.Distinct().Count() > 1);
        Assert.Equal(played, Play(move, isPaused: true));
    }

    private static List<string> Play(string move, bool isPaused)
    {
        using var arena = new PlayerArena();
        var enemy = arena.Dummy(new(0, 0, 1.2f));
        arena.Run(0.5f);
        moves[move](arena, enemy);
        var course = new List<string>();
        for (var tick = 0; tick < 300; tick++)
        {
            if (isPaused && tick % 40 == 13)
            {
                BattleManager.instance!.PauseBattle(withTweens: true);
                arena.Run(4);
                BattleManager.instance.ResumeBattle();
            }
            arena.Tick();
            var player = arena.Player;
            course.Add(
                $"{arena.State} {player.Owner.Position} {player.Stats.currentHp} {player.Stats.currentFP} "
                    + $"{player.Stats.currentAttack} {arena.Controls.PotionCooldown:f3} {enemy.Stats.currentHp} {enemy.animatorHandler!.State}"
            );
        }
        return course;
    }
}

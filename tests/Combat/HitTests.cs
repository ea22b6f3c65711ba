using static GreyBastion.Tests.HitTests.Stance;

namespace GreyBastion.Tests;

public sealed class HitTests : IDisposable
{
    private readonly PlayerArena arena = new();

    public HitTests() => FormulaManagerNew.MethodRandom = new AlwaysHighest();

    public enum Stance
    {
        Open,
        Rising,
        Rolling,
        Countering,
        Shielded,
        Outflanked,
        Dead,
    }

    public void Dispose() => arena.Dispose();

    /// <summary>A hit of 200, which defence reduces to 183.</summary>
    [Theory]
    [InlineData(Open, DamageType.Normal, 183, "Idle", "Idle")]
    [InlineData(Rising, DamageType.Normal, 92, "Knock_StandUp", "Idle")]
    [InlineData(Rising, DamageType.ThrowItem, 183, "GetHit", "Idle")]
    [InlineData(Rolling, DamageType.Normal, 0, "Roll", "Idle")]
    [InlineData(Countering, DamageType.Normal, 0, "CounterAttack", "CounterAttack_Dying")]
    [InlineData(Shielded, DamageType.Normal, 0, "Idle", "Idle", true)]
    [InlineData(Outflanked, DamageType.Normal, 183, "Idle", "Idle")]
    [InlineData(Dead, DamageType.Normal, 0, "Dead", "Idle")]
    public void The_players_stance_decides_the_result_of_a_hit(
        Stance stance,
        DamageType type,
        int lost,
        string state,
        string attackerState,
        bool costsStamina = false
    )
    {
        var player = arena.Player;
        var enemy = arena.Dummy(new(0, 0, stance == Outflanked ? -1.5f : 1.5f));
        player.Stats.MaxHp = player.Stats.currentHp = 1000;
        Take(stance);
        var (health, stamina) = (player.Stats.currentHp, player.Stats.currentFP);
        player.GetHit(enemy, player.Owner.Position + Vector3.UnitY, new DamageInfo(200, type));
        Assert.Equal((lost, costsStamina), ((int)(health - player.Stats.currentHp), player.Stats.currentFP < stamina));
        arena.Tick();
        Assert.Equal((state, attackerState), (arena.State, $"{enemy.animatorHandler!.State}"));
    }

    /// <summary>A surrounded player gets to act between two staggers.</summary>
    [Fact]
    public void Constant_blows_stagger_the_player_only_with_pauses()
    {
        const int BlowInterval = 12;
        var (player, enemy) = (arena.Player, arena.Dummy(new(0, 0, 1.5f)));
        player.Stats.MaxHp = player.Stats.currentHp = 1_000_000;
        var (staggers, stretch, longest) = (0, 0, 0);
        for (var tick = 0; tick < 360; tick++)
        {
            if (tick % BlowInterval == 0)
                player.GetHit(enemy, player.Owner.Position + Vector3.UnitY, new DamageInfo(50, DamageType.Normal));
            arena.Tick();
            stretch = arena.State == "GetHit" ? stretch + 1 : 0;
            (staggers, longest) = (staggers + (stretch == 1 ? 1 : 0), Math.Max(longest, stretch));
        }
        Assert.InRange(staggers, 3, 5);
        Assert.InRange(longest, 1, 66);
    }

    /// <summary>Only the player's own weapon can be parried: a riposte would reach him from across the room.</summary>
    [Fact]
    public void An_enemy_parries_no_follower_and_no_barrel()
    {
        var enemy = arena.Dummy(new(0, 0, 5));
        enemy.Action.isCounterAttack = true;
        var blow = new DetectData(enemy.Owner, enemy.Owner.Position);
        arena.Player.Strike(blow);
        Assert.Equal(enemy.Stats.MaxHp, enemy.Stats.currentHp);

        arena.Player.Strike(blow with { damageInfo = new DamageInfo(100, DamageType.Follower), isFollower = true });
        var health = enemy.Stats.currentHp;
        Assert.True(health < enemy.Stats.MaxHp);

        var barrel = TrapBreakableItemController.Make();
        barrel.LocalPosition = enemy.Owner.Position + Vector3.UnitX;
        arena.World.Add(barrel);
        barrel.Get<TrapBreakableItemController>()!.LightFuse(arena.Player, 0.1f);
        arena.Run(0.5f);
        Assert.True(enemy.Stats.currentHp < health);
    }

    [Fact]
    public void A_grenade_does_not_floor_a_player_who_has_just_been_revived()
    {
        var enemy = arena.Dummy(new(0, 0, 8));
        arena.Player.buffDetector.AddBuffByPercentageValue(BuffType.Invincible, 1, 5, 100, 0);
        arena.Run(0.1f);
        ThrowableItems.Throw(SkillTreeType.Skill_Grenade, enemy, new(0, 1.2f, 2), -Vector3.UnitZ * 50);
        Assert.False(arena.RunUntil(() => arena.State != "Idle", seconds: 4), arena.State);
    }

    [Theory]
    [InlineData(SkillTreeType.None, false, "sword_hit")]
    [InlineData(SkillTreeType.None, true, "hit")]
    [InlineData(SkillTreeType.Skill_Grenade, false, "hit")]
    public void A_hit_sounds_like_what_struck_and_not_like_the_blade_in_hand(SkillTreeType skill, bool isFromAfar, string sound)
    {
        arena.World.Add(SoundHandler.Make());
        var enemy = arena.Dummy(new(0, 0, 1.5f));
        enemy.GetHit(
            arena.Player,
            enemy.Owner.Position,
            new DamageInfo(10, DamageType.Normal) { skillType = skill, isFromAfar = isFromAfar }
        );
        Assert.Contains(
            sound,
            enemy.Owner.AllBelow<SoundSource>().Select(static source => source.Clip!.Name.TrimEnd("12345".ToCharArray()))
        );
    }

    private void Take(Stance stance)
    {
        var player = arena.Player;
        if (stance == Rising)
            player.animatorHandler!.Play(States.Knock_StandUp);
        else if (stance is Shielded or Outflanked)
            player.animatorHandler!.Set(Parameters.IsTotalShield, true);
        else if (stance == Dead)
            player.GetHit(null, Vector3.Zero, new DamageInfo(5000, DamageType.Normal), mustGetHit: true);
        else if (stance == Rolling)
            arena.Controls.RollButton();
        arena.Run(0.1f);
        player.Action.isCounterAttack = stance == Countering;
    }

    private sealed class AlwaysHighest : IRandom
    {
        public int Range(int low, int high) => high - 1;

        public float Range(float low, float high) => high;
    }
}

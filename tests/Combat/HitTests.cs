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

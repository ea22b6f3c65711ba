using static GreyBastion.Tests.HitTests.Stance;

namespace GreyBastion.Tests;

public sealed class HitTests : IDisposable
{
    private readonly Arena arena = new();

    public HitTests() => FormulaManagerNew.MethodRandom = new Luckless();

    public enum Stance { Open, Rising, Rolling, Turning, Shielded, Outflanked, Dead }

    public void Dispose() => arena.Dispose();

    /// <summary>A blow of 200 that defence leaves 183 of.</summary>
    [Theory]
    [InlineData(Open, DamageType.Normal, 183, "Idle", "Idle")]
    [InlineData(Rising, DamageType.Normal, 92, "Knock_StandUp", "Idle")]
    [InlineData(Rising, DamageType.ThrowItem, 183, "GetHit", "Idle")]
    [InlineData(Rolling, DamageType.Normal, 0, "Roll", "Idle")]
    [InlineData(Turning, DamageType.Normal, 0, "CounterAttack", "CounterAttack_Dying")]
    [InlineData(Shielded, DamageType.Normal, 0, "Idle", "Idle", true)]
    [InlineData(Outflanked, DamageType.Normal, 183, "Idle", "Idle")]
    [InlineData(Dead, DamageType.Normal, 0, "Dead", "Idle")]
    public void What_he_does_decides_over_a_blow(Stance stance, DamageType type, int lost, string state, string attackerState, bool costsBreath = false)
    {
        var player = arena.Player;
        var enemy = arena.Dummy(new(0, 0, stance == Outflanked ? -1.5f : 1.5f));
        player.MaxHp = player.currentHp = 1000;
        Take(stance);
        var (health, breath) = (player.currentHp, player.currentFP);
        player.GetHit(enemy, player.Owner.Position + Vector3.UnitY, new DamageInfo(200, type));
        Assert.Equal((lost, costsBreath), ((int)(health - player.currentHp), player.currentFP < breath));
        arena.Tick();
        Assert.Equal((state, attackerState), (arena.State, enemy.animatorHandler!.StateName));
    }

    private void Take(Stance stance)
    {
        var player = arena.Player;
        if (stance == Rising)
            player.animatorHandler!.Play("Knock_StandUp");
        else if (stance is Shielded or Outflanked)
            player.animatorHandler!.Set("IsTotalShield", true);
        else if (stance == Dead)
            player.GetHit(null, Vector3.Zero, new DamageInfo(5000, DamageType.Normal), mustGetHit: true);
        else if (stance == Rolling)
            arena.Hand.RollButton();
        arena.Run(0.1f);
        player.isCounterAttack = stance == Turning;
    }

    private sealed class Luckless : IChance
    {
        public int Range(int low, int high) => high - 1;

        public float Range(float low, float high) => high;
    }
}

namespace GreyBastion.Domain;

public sealed partial class UserProfile
{
    /// <summary>Adds to the daily and lifetime counters; purchases only have a lifetime counter.</summary>
    public void AddCounter(CounterType type, int amount)
    {
        switch (type)
        {
            case CounterType.CoinUsedTotal or CounterType.GemUsedTotal:
            case >= CounterType.BossKilledTotal and <= CounterType.UpgradeGearTotal:
                DailyCounterAdd(type, amount);
                OverallCounterAdd(type, amount);
                break;
            case >= CounterType.Purchased_Gems and <= CounterType.Purchased_RealMoney:
                OverallCounterAdd(type, amount);
                break;
            default:
                Debug.LogError($"{type} is not counted this way");
                break;
        }
    }

    public void DailyCounterAdd(CounterType type, int amount) => Add(dailyCounter, type, amount);

    /// <summary>Adds to a lifetime counter.</summary>
    public void OverallCounterAdd(CounterType type, int amount) => Add(overallCounter, type, amount);

    /// <summary>Adds to what the next battle tally shows.</summary>
    public void AddResultProgress(BattleResult type, int count)
    {
        var total = userBattleResult.GetValueOrDefault(type);
        userBattleResult[type] = type == BattleResult.HighestDamage ? Math.Max(total, count) : total + count;
    }

    /// <summary>Today's count.</summary>
    public uint GetDailyCounter(CounterType type) => dailyCounter.GetValueOrDefault(type);

    /// <summary>The lifetime count.</summary>
    public uint GetOverallCounter(CounterType type) => overallCounter.GetValueOrDefault(type);

    /// <summary>Counters only grow, and saturate instead of overflowing.</summary>
    private static void Add(Dictionary<CounterType, uint> counters, CounterType type, int amount) =>
        counters[type] = (uint)Math.Min(uint.MaxValue, counters.GetValueOrDefault(type) + (long)Math.Max(0, amount));
}

namespace GreyBastion.Domain;

public sealed partial class UserProfile
{
    /// <summary>Counts something for today and for life; purchases count for life only.</summary>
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

    /// <summary>Counts something for today.</summary>
    public void DailyCounterAdd(CounterType type, int amount) => Add(dailyCounter, type, amount);

    /// <summary>Counts something for life.</summary>
    public void OverallCounterAdd(CounterType type, int amount) => Add(overallCounter, type, amount);

    /// <summary>Today's count.</summary>
    public uint GetDailyCounter(CounterType type) => dailyCounter.GetValueOrDefault(type);

    /// <summary>The count of the whole life.</summary>
    public uint GetOverallCounter(CounterType type) => overallCounter.GetValueOrDefault(type);

    /// <summary>Counters only grow, and stop at the highest number they can hold.</summary>
    private static void Add(Dictionary<CounterType, uint> counters, CounterType type, int amount) =>
        counters[type] = (uint)Math.Min(uint.MaxValue, counters.GetValueOrDefault(type) + (long)Math.Max(0, amount));
}

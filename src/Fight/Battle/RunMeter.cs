namespace GreyBastion.Fight;

/// <summary>Counts the metres that the player runs in a mission, for the battle tally.</summary>
public sealed class RunMeter : Behaviour
{
    /// <summary>A longer way in one tick is a change of place, not a step.</summary>
    private const float LongestStep = 1;

    private Vector3? last;
    private float metres;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        var place = BattleManager.instance?.player?.Owner.Position;
        if (place is { } now && last is { } before && Vector3.Distance(before, now) is < LongestStep and var step)
            metres += step;
        last = place;
        if (metres < 1)
            return;
        SaveDataManager.GetProfile().AddResultProgress(BattleResult.TotalRunKm, (int)metres);
        metres %= 1;
    }
}

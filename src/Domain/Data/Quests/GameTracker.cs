namespace GreyBastion.Domain;

/// <summary>The mission in progress, so that a run can be settled after a restart.</summary>
public sealed class GameTracker : AbstractContent
{
    public int lastMissionId;
    public int lastSeed;
    public int missionStatus;

    /// <summary>Boxes opened in the draw of this run.</summary>
    public int lastDrawCount;

    public List<int> drawItem = [];
    public int expGain;
    public int coinGain;
    public int totalKillZombie;
    public int totalKillBoss;
    public int totalOpenTreasure;
    public int preDrawItem;

    public int totalDie;

    /// <summary>
    /// The item withheld until the player watches a rewarded ad. A loaded save turns null into an empty item, so check for an id above 0.
    /// </summary>
    public GameItem? holdItem = new();
}

namespace GreyBastion.Domain;

/// <summary>What was won last, until it is paid. If the game ends before that, the next start pays it.</summary>
public sealed class UnpaidWin : AbstractContent
{
    /// <summary>The mission of the tower; 0 for none.</summary>
    public int missionId;
    public int score;
    public int coins;
    public float coinBonus;
    public int experience;
    public int allExperience;
    public List<int> loot = [];

    /// <summary>The stars of the items that have any, by id.</summary>
    public Dictionary<int, int> stars = [];

    /// <summary>The index of the item withheld for a rewarded ad; -1 for none.</summary>
    public int heldItem = -1;
    public int kills;
    public int bosses;
    public int boxes;

    /// <summary>The stores that a beaten invasion left standing; 0 for no invasion.</summary>
    public int survivors;

    /// <summary>The report of a contract or a dark-zone run; without an action for none.</summary>
    public GameActionMultData request = new();

    /// <summary>Writes a report down.</summary>
    public static UnpaidWin Of(MissionReport report) =>
        new()
        {
            missionId = report.MissionId,
            score = report.Score,
            coins = report.Coins,
            coinBonus = report.CoinBonus,
            experience = report.Experience,
            allExperience = report.AllExperience,
            loot = [.. report.Loot],
            stars = new(report.Stars),
            heldItem = report.HeldItem,
            kills = report.Kills,
            bosses = report.Bosses,
            boxes = report.Boxes,
        };

    /// <summary>The report as it was written down.</summary>
    public MissionReport ToReport() =>
        new(missionId)
        {
            Score = score,
            Coins = coins,
            CoinBonus = coinBonus,
            Experience = experience,
            AllExperience = allExperience,
            Loot = loot,
            Stars = stars,
            HeldItem = heldItem,
            Kills = kills,
            Bosses = bosses,
            Boxes = boxes,
        };
}

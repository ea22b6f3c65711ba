using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>
/// One new player's whole way from the title screen to the top of the tower, with only what the game's own rules give. The street is
/// played; the tower's fights are settled.
/// </summary>
internal sealed class CampaignRun
{
    private static readonly Lazy<CampaignRun> shared = new(static () => new CampaignRun());
    private readonly Dictionary<int, UserProfile> before = [];

    private CampaignRun()
    {
        using var run = new FirstRun();
        run.ReachBasement();
        var campaign = new Campaign(run.Host, run.Bot, playsFights: false);
        do
        {
            if (campaign.WinNext() is not { } record)
                break;
            Records.Add(record);
            campaign.Prepare();
            before[Campaign.Next.missionId] = Clone.DeepClone(SaveDataManager.GetProfile());
        } while (Records[^1].Mission != Campaign.Next);
        End = before[Campaign.Next.missionId];
    }

    /// <summary>The run, which all tests share.</summary>
    public static CampaignRun Shared => shared.Value;

    /// <summary>The missions won, in order.</summary>
    public List<MissionRecord> Records { get; } = [];

    /// <summary>The player at the end.</summary>
    public UserProfile End { get; }

    /// <summary>The player as he is about to start a mission, rested.</summary>
    public UserProfile Before(int missionId)
    {
        var profile = Clone.DeepClone(before[missionId]);
        profile.playerEnergy = profile.getPlayerEnergyMax();
        return profile;
    }
}

using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>One new player's whole way up the tower, with settled fights and only what the game's own rules give.</summary>
internal sealed class CampaignRun
{
    private const int Player = 26;

    private static readonly Lazy<CampaignRun> shared = new(static () => new CampaignRun());
    private readonly Dictionary<int, UserProfile> before = [];

    private CampaignRun()
    {
        using var campaign = new Campaign(UserIntroManager.InitilizeNewPlayer(Player), playsFights: false);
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

    /// <summary>The player as he is about to start a mission.</summary>
    public UserProfile Before(int missionId) => Clone.DeepClone(before[missionId]);
}

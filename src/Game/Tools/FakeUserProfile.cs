namespace GreyBastion.Game;

/// <summary>Fixed totals, for trying shops from a known start.</summary>
internal static class FakeUserProfile
{
    private const int totalDiamonds = 1000,
        totalGold = 20000,
        totalExp = 0,
        totalPVPPoints = 1000;

    public static void Apply()
    {
        var profile = SaveDataManager.GetProfile();
        (profile.userGem, profile.userCoin, profile.userExp) = (totalDiamonds, totalGold, totalExp);
        profile.setPvpCash(totalPVPPoints);
    }
}

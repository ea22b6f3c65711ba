/*
 * Sells a way out of an unfinished mission, back to the basement. ReturnToBasementButton sets the
 * price and pauses the HUD while it asks; Pay runs only once the player agrees.
 */
namespace GreyBastion.Game;

/// <summary>The paid shortcut from a mission of the tower straight to the basement.</summary>
public static class PaidReturn
{
    private const int CoinsPerFloor = 100;

    internal static bool IsOffered => MapManager.IsNormalScene && BattleBase.instance is { isFinishedMission: false };

    /// <summary>Asks for the floor's price in coins, or in gems when coins are short.</summary>
    public static void ReturnToBasementButton()
    {
        if (!IsOffered)
            return;
        // A floor below zero counts as 0, and prices start over after HardFloors floors. Where the
        // remainder is 7, the price is 700 coins, or one gem when coins are short.
        var coins = Cost.Coins(Math.Max(0, MapManager.currentGameExit!.floorNumber) % TowerProgress.HardFloors * CoinsPerFloor);
        var (price, question) =
            Shortage.Of(coins) == 0
                ? (coins, HomeBaseTexts.ReturnForCoins)
                : (Cost.Gems(Rounding.Up(coins.Amount / 1000f)), HomeBaseTexts.ReturnForGems);
        var resume = InterfaceManager.instance!.PauseForPage();
        UIActionMessageManager.ActionMessage(
            GameLanguageManager.Format(question, ("<VALUE>", $"{price.Amount:n0}")),
            resume + (() => Pay(price)),
            cancel: resume
        );
    }

    private static void Pay(Cost price)
    {
        // The question may have stood open for a while, so the offer is checked again. Payment
        // comes last because it takes the money; null means it worked.
        if (!IsOffered || MapManager.onLoading || Shortage.Report(price) || Payment.Take(SaveDataManager.GetProfile(), price) != null)
            return;
        SaveDataManager.SaveUserProfile_Locally();
        BattleBase.instance!.ClearXP();
        BattleManager.instance!.RefreshPlayer();
        MapManager.TeleportFloor(MapManager.Basement);
    }
}

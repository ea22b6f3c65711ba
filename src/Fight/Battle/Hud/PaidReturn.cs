namespace GreyBastion.Fight;

/// <summary>The paid way home from a mission of the tower. It keeps what was found, which is lost when a mission is abandoned.</summary>
public static class PaidReturn
{
    private const int CoinsPerFloor = 100;

    public static bool IsOffered => MapManager.IsNormalScene && BattleBase.instance is { isFinishedMission: false, HasFinds: true };

    /// <summary>The floor's price in coins, or in gems when coins are short. The coins found on the way can pay for it too.</summary>
    public static Cost Price
    {
        get
        {
            var floor = Math.Max(0, MapManager.currentGameExit!.floorNumber) % TowerProgress.HardFloors;
            var coins = Cost.Coins(floor * CoinsPerFloor);
            return Shortage.Of(coins) <= BattleBase.rewardGold ? coins : Cost.Gems(Rounding.Up(coins.Amount / 1000f));
        }
    }

    /// <summary>Asks whether to pay and leave.</summary>
    /// <param name="leave">Runs when the player has paid and leaves.</param>
    public static void ReturnToBasementButton(Action? leave = null)
    {
        if (!IsOffered)
            return;
        var price = Price;
        var question = price.Currency == Currency.Coins ? HomeBaseTexts.ReturnForCoins : HomeBaseTexts.ReturnForGems;
        UIActionMessageManager.ActionMessage(
            GameLanguageManager.Format(question, ("<VALUE>", $"{price.Amount:n0}")),
            // Coins that were only just found can pay as well, so the question can't check them.
            price.Currency == Currency.Gems
                ? price
                : PressCost.Nothing,
            () => Pay(price, leave)
        );
    }

    private static void Pay(Cost price, Action? leave)
    {
        if (!IsOffered || MapManager.onLoading || price.Currency == Currency.Gems && Shortage.Report(price))
            return;
        var mission = BattleBase.instance!;
        BattleBase.CollectFinds();
        FloorProgressManager.Count(
            SaveDataManager.GetProfile(),
            BattleManager.instance!.Mission!.floorId,
            BattleBase.killedEnemyInThisMission + BattleBase.killedBossInThisMission,
            BattleBase.rewardItems
        );
        GameMissionManager.KeepFinds(
            BattleManager.instance.missionId,
            BattleBase.rewardItems,
            BattleBase.rewardItemStars,
            BattleBase.rewardGold,
            mission.CurrentGainedExp
        );
        Payment.Take(SaveDataManager.GetProfile(), price);
        SaveDataManager.SaveInBackground();
        BattleBase.ClearRewards();
        mission.ClearXP();
        leave?.Invoke();
        BattleManager.instance.ResumeBattle();
        BattleManager.instance.RefreshPlayer();
        MapManager.TeleportFloor(MapManager.Basement);
    }
}

namespace GreyBastion.Fight;

/// <summary>Shows what a mission's red chest holds, and unlocks it for gems. A new player's first one is free.</summary>
public sealed class QP_PayChest : DialogPage
{
    private const float CellSize = 112,
        CoinDelay = 0.7f;

    private readonly TreasureBoxHandler cacheChest;
    private readonly bool tutorRedBox = GameMissionManager.HasFreeChest();
    private readonly int coin;

    /// <summary>The page for the red chest of the running mission.</summary>
    public QP_PayChest(TreasureBoxHandler chest)
        : base(ChestTexts.RedChest, 700)
    {
        (cacheChest, PausesBattle) = (chest, true);
        (OpenSound, CloseSound) = ("MenuEffect/QuickShowNotice", "SoundEffect/CloseMenu");
        var items = GameMissionManager.SpecialChestItems(tutorRedBox);
        coin = GameMissionManager.SpecialChestCoins;
        Content =
        [
            new Note(tutorRedBox ? ChestTexts.FirstIsFree : ChestTexts.HoldsAllThis, Style.Body) { Align = Align.Centre },
            new Row(10, Align.Centre, Align.Centre) { Children = [new Note(ChestTexts.YouHave, Style.Body), new Purse(Currency.Gems)] },
            new Row(12, Align.Centre)
            {
                Padding = new(0, 8),
                Children =
                [
                    .. items.Select(GearCell),
                    Named(new QP_LiteIcon(DisplayItems.Of(StaticWeaponData.COIN_ITEMID, coin)!, CellSize)),
                ],
            },
        ];
        Buttons =
        [
            new TextButton(ChestTexts.LeaveIt) { Width = 220, Clicked = Close },
            new PriceButton(ChestTexts.Unlock, Cost.Gems(tutorRedBox ? 0 : ServerCommon.CostOfUnlockChest(items)))
            {
                Width = 260,
                IsMain = true,
                Clicked = Click_Accept,
            },
        ];
    }

    [PageSample]
    private static void Sample()
    {
        var tracker = SaveDataManager.GetProfile().gameTracker;
        (tracker.lastMissionId, tracker.preDrawItem) = (100303, 3);
        new QP_PayChest(World.Current.Add(TreasureBoxHandler.Red()).Get<TreasureBoxHandler>()!).Open();
    }

    private static Column GearCell(GameItem item) =>
        Named(new QP_LiteIcon(item, CellSize) { Clicked = () => PlayEvents.Current.RaiseItemInspected(item) });

    private static Column Named(QP_LiteIcon cell) =>
        new(8, across: Align.Centre)
        {
            Children = [cell, new Heading(ItemLabels.Name(cell.cacheItem!), Style.Body) { Align = Align.Centre, Width = 148 }],
        };

    private void Click_Accept()
    {
        if (GameMissionManager.UnlockChests() is not { } items)
            return;
        Close();
        SoundHandler.Play("MenuEffect/changeRunes_sound");
        UIPowerEffect.instance.PlayProgressEffect(GameLanguageManager.GetStringById(ChestTexts.Unlocked));
        cacheChest.PlayOpen_PayChest(items, coin);
        Tween.Delay(cacheChest, CoinDelay, () => InterfaceManager.instance?.GetCoinEffect(coin));
        if (!tutorRedBox)
            return;
        EquipHint.ShowInNextBag();
        BattleBase.instance?.RefreshInstruction();
        EquipHint.Remind();
    }
}

using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Trades the tokens that missions drop during an event.</summary>
public sealed class UI_EventChangeShop : FullPage
{
    private const int Columns = 4;

    private readonly TabBar tabs = new(
        ShopTexts.ExchangeWeapons,
        ShopTexts.ExchangeFollowers,
        ShopTexts.ExchangeMaterials,
        ShopTexts.ExchangeSupplies,
        ShopTexts.ExchangeSpecials
    )
    {
        Grow = 1,
    };
    private readonly Shelf shelf = new();
    private readonly EmptyText empty = new(ShopTexts.NothingOnOffer, Icons.Swap) { Grow = 1 };

    /// <summary>The exchange at its first tab.</summary>
    public UI_EventChangeShop()
        : base(BasementTexts.Exchange)
    {
        (Currencies, Help, tabs.Changed) = ([EventExchange.Token], ShopTexts.ExchangeHelp, _ => Refresh());
        var countdown = new LiveLabel(static () => ShopNotices.EndsIn(TimeLeft), Style.Body) { Wraps = false, Colour = Style.Price };
        Content =
        [
            new Column(8)
            {
                Grow = 1,
                Children = [new Row(across: Align.Centre) { Padding = new(7, 0), Children = [tabs, countdown] }, shelf, empty],
            },
        ];
    }

    private static TimeSpan TimeLeft => StaticSpecialDrawData.TimeLeft(DrawRateUpEndDate.EventDrop);

    /// <inheritdoc/>
    public override void Refresh()
    {
        List<OfferCard> cards =
        [
            .. from slot in StaticEventChangeShopData.shopItem[tabs.Selected].Index()
            where slot.Item.itemId > 0 && !(SoloPlay.IsOn && Goods.IsMatchTicket(slot.Item.itemId))
            select new OfferCard(OfferOf(tabs.Selected, slot.Index, slot.Item)),
        ];
        shelf.Show(cards, Columns);
        (shelf.IsActive, empty.IsActive) = (cards.Count > 0, cards.Count == 0);
    }

    /// <summary>Tokens that are left over can still be spent after the event.</summary>
    [HubButton(HubSlot.Exchange)]
    private static HubLink InHud() =>
        new(static () => new UI_EventChangeShop().Open())
        {
            IsShown = static () => TimeLeft > TimeSpan.Zero || EventExchange.Token.BalanceOf(SaveDataManager.GetProfile()) > 0,
        };

    private static Offer OfferOf(int tab, int position, EventItemData row) =>
        new(row.itemId, [Goods.Of(row.itemId, row.itemValue)], () => OnBuyItem(tab, position, row))
        {
            Cost = new(EventExchange.Token, row.itemCost),
            AsksFirst = true,
            Tag = row.itemLv > 0 ? $"{(Text)CommonTexts.LevelPrefix}{row.itemLv}" : $"×{row.itemValue:n0}",
            Detail = Describe(row) is { IsEmpty: false } detail ? () => detail : null,
            Blocked = () =>
                EventExchange.WhyNot(SaveDataManager.GetProfile(), row)?.TextId switch
                {
                    ShopTexts.LevelTooLow => (Text)GameLanguageManager.Format(ShopTexts.RequiresLevel, ("<LEVEL>", row.itemRequireLv)),
                    var reason => reason ?? 0,
                },
        };

    private static Text Describe(EventItemData row)
    {
        if (EventExchange.IsForFollowers(row.itemId))
            return ShopTexts.ForFollower;
        if (StaticWeaponData.instance.CloneItem(row.itemId) is not GameWeapon weapon)
            return default;
        weapon.setItemMainLevel(row.itemLv);
        MissionItemGenerator.InitBasicValueForIntro(weapon);
        return ItemStats.Attack(weapon);
    }

    private static void OnBuyItem(int tab, int position, EventItemData row)
    {
        var cost = new Cost(EventExchange.Token, row.itemCost);
        if (!Shortage.Report(cost))
            UIActionMessageManager.ActionMessage(
                GameLanguageManager.Format(ShopTexts.ExchangeQuestion, ("<ITEM>", (Text)row.itemId), ("<VALUE>", row.itemValue)),
                cost,
                () => MessageManager.GetData(ActionType.BuyEventChangeShopItem, new IntD123 { int1 = tab, int2 = position })
            );
    }

    [ReplyHandler(ActionType.BuyEventChangeShopItem)]
    private static void SuccessfulChangeItem(SendPVPShopClass reply)
    {
        var profile = SaveDataManager.GetProfile();
        InventoryDataManager.ConsumeItem(EventExchange.Token.ItemId, reply.num5);
        if (StaticFollowerData.followersDataMap.ContainsKey(reply.num1))
        {
            if (!profile.followerData.ContainsKey(reply.num1))
                FollowerHelper.CreateNewFollowerSaveData(profile, reply.num1);
        }
        else if (StaticFollowerStyleData.styleData.ContainsKey(reply.num1) && !profile.followerStyles.Contains(reply.num1))
            profile.followerStyles.Add(reply.num1);
        if (reply.gameItem is not { } item)
        {
            UIMessageManager.StartMessage(ShopTexts.Purchased);
            return;
        }
        item.carryNumber = reply.num3;
        ShopReplies.Receive([item]);
    }
}

using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The pages that the basement's HUD and menu lead to.</summary>
internal static class HomePages
{
    private static readonly (HubSlot Slot, Icon Icon, int Name, Colour Tint)[] all =
    [
        Look(HubSlot.Bag),
        Look(HubSlot.Upgrade),
        Look(HubSlot.Skills),
        Look(HubSlot.SkillTree),
        Look(HubSlot.Cards),
        Look(HubSlot.Follower),
        (HubSlot.Quests, Icons.Map, HubTexts.Quests, Style.Gain),
        (HubSlot.DailyTasks, Icons.Tick, HubTexts.DailyTasks, Style.Gain),
        (HubSlot.NewbieGoals, Icons.Aim, BasementTexts.NewbieGoals, Style.Gain),
        Look(HubSlot.Achievements),
        (HubSlot.Mail, Icons.Mail, HubTexts.Mail, Style.Gain),
        Look(HubSlot.Shop),
        (HubSlot.SupplyPortal, Icons.Gift, BasementTexts.ClaimSupplies, Style.Price),
        (HubSlot.FirstPack, Icons.Gem, ShopTexts.FirstPacks, Style.Price),
        (HubSlot.SpecialOffer, Icons.Ticket, BasementTexts.SpecialOffer, Style.Price),
        (HubSlot.Exchange, Icons.Swap, BasementTexts.Exchange, Style.Price),
        (HubSlot.Invasion, Icons.Skull, BasementTexts.Invasion, Style.Error),
    ];

    /// <summary>The slots whose pages can be opened now.</summary>
    public static IEnumerable<HubSlot> Open => all.Select(static page => page.Slot).Where(IsOpen);

    /// <summary>Whether a slot's page can be opened now. The first follower introduces herself at the lift before hers is there.</summary>
    public static bool IsOpen(HubSlot slot) =>
        HubButtons.IsShown(slot)
        && slot switch
        {
            HubSlot.Bag => FeatureLocks.IsOpen(SaveDataManager.GetProfile(), NewFunctionType.Bag),
            HubSlot.Follower => !QP_FollowerIntro.CheckIfNeedFollowerIntro(),
            _ => NewFeature.IsOpen(slot),
        };

    /// <summary>How many things wait on a page.</summary>
    public static int Waiting(HubSlot slot) => HubButtons.Find(slot)?.Badge?.Invoke() ?? 0;

    /// <summary>A named button that opens a page, with the number of things that wait there and the time that an offer lasts.</summary>
    public static HubTile Tile(HubSlot slot, float width, float height)
    {
        var (_, icon, name, tint) = Array.Find(all, page => page.Slot == slot);
        var tile = new HubTile(icon, name, tint, width, height) { Name = $"{slot}", Clicked = () => HubButtons.Find(slot)?.Open() };
        if (HubButtons.Find(slot)?.TimeLeft is { } left)
            tile.Add(
                new LiveLabel(() => SaveDataManager.HasProfile ? Brief(left()) : "", 11)
                {
                    Left = 7,
                    Top = 4,
                    Wraps = false,
                    Outline = 1.5f,
                    Colour = Style.Price,
                }
            );
        tile.Add(new Badge(() => MapManager.Scene == MapManager.Basement ? Waiting(slot) : 0));
        return tile;
    }

    private static (HubSlot Slot, Icon Icon, int Name, Colour Tint) Look(HubSlot slot)
    {
        var (_, _, icon, name, tint) = HubButtons.Tiles.First(tile => tile.Slot == slot);
        return (slot, icon, name, tint);
    }

    private static string Brief(TimeSpan left)
    {
        left = TimeSpan.FromMinutes(Math.Ceiling(left.TotalMinutes));
        return left <= TimeSpan.Zero ? (Text)ShopTexts.Ended
            : left.TotalHours >= 25 ? $"{left.Days}{(Text)CommonTexts.DaysUnit}"
            : $"{(int)left.TotalHours}:{left.Minutes:00}";
    }
}

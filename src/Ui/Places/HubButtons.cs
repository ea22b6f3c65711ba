using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>The look and place of the hub's buttons, and the links that features declare for them.</summary>
public static class HubButtons
{
    private static readonly Colour violet = Colour.Hex(0xB88CFF);

    private static readonly Dictionary<HubSlot, HubLink> links = AttributedMethods
        .With<HubButtonAttribute>()
        .ToDictionary(static button => button.Attribute.Slot, static button => (HubLink)button.Method.Invoke(null, null)!);

    public static IReadOnlyList<(HubSlot Slot, HubArea Area, Icon Icon, int Name, Colour Tint)> Tiles { get; } =
    [
        (HubSlot.Bag, HubArea.Bottom, Icons.Bag, HubTexts.Bag, Style.Accent),
        (HubSlot.Upgrade, HubArea.Bottom, Icons.Increase, HubTexts.Attributes, Style.Accent),
        (HubSlot.Skills, HubArea.Bottom, Icons.Rage, HubTexts.Skills, Style.Accent),
        (HubSlot.SkillTree, HubArea.Bottom, Icons.Star, HubTexts.SkillTree, Style.Accent),
        (HubSlot.Cards, HubArea.Bottom, Icons.Book, HubTexts.Cards, Style.Accent),
        (HubSlot.Follower, HubArea.Bottom, Icons.People, HubTexts.Follower, Style.Accent),
        (HubSlot.Supplies, HubArea.Bottom, Icons.Sword, HubTexts.Weapons, Style.Price),
        (HubSlot.Shop, HubArea.Bottom, Icons.Cart, HubTexts.Shop, Style.Price),
        (HubSlot.Achievements, HubArea.Right, Icons.Trophy, HubTexts.Achievements, Style.Price),
        (HubSlot.OfflineReward, HubArea.Right, Icons.Clock, HubTexts.OfflineReward, Style.Gain),
        (HubSlot.WeeklyEvent, HubArea.Right, Icons.Skull, HubTexts.WeeklyEvent, Palette.Fire),
        (HubSlot.LuckyWalk, HubArea.Right, Icons.Shoe, HubTexts.LuckyWalk, violet),
        (HubSlot.BattlePass, HubArea.Right, Icons.Ticket, HubTexts.BattlePass, Style.Price),
        (HubSlot.Events, HubArea.Right, Icons.Star, HubTexts.Events, Palette.Fire),
        (HubSlot.RandomGift, HubArea.Right, Icons.Gift, HubTexts.RandomGift, violet),
        (HubSlot.StarterPack, HubArea.Right, Icons.Gem, HubTexts.StarterPack, Style.Accent),
    ];

    /// <summary>A slot's link; null when no feature serves it.</summary>
    public static HubLink? Find(HubSlot slot) => links.GetValueOrDefault(slot);

    /// <summary>Whether a slot has a link that wants to be shown.</summary>
    public static bool IsShown(HubSlot slot) => Find(slot) is { } link && link.IsShown?.Invoke() != false;
}

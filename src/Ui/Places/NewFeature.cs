using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>How a newly unlocked feature is presented.</summary>
/// <param name="Type">The feature.</param>
/// <param name="Icon">Its icon.</param>
/// <param name="Name">The text id of its name.</param>
/// <param name="About">The text id of the sentence about it.</param>
/// <param name="Slot">The button that leads to it.</param>
public sealed record NewFeature(NewFunctionType Type, Icon Icon, int Name, int About, HubSlot Slot)
{
    /// <summary>The features that are announced, in the order in which players reach them.</summary>
    public static IReadOnlyList<NewFeature> All { get; } =
    [
        new(NewFunctionType.CombatSkill, Icons.Rage, CombatSkillTexts.Title, LessonTexts.AboutCombatSkills, HubSlot.Skills),
        new(NewFunctionType.LeftPanel_Training, Icons.Aim, BasementTexts.NewbieGoals, LessonTexts.AboutGoals, HubSlot.NewbieGoals),
        new(NewFunctionType.SkillTree, Icons.Star, HubTexts.SkillTree, LessonTexts.AboutSkillTree, HubSlot.SkillTree),
        new(NewFunctionType.Archievement, Icons.Trophy, HubTexts.Achievements, LessonTexts.AboutAchievements, HubSlot.Achievements),
        new(NewFunctionType.LeftPanel_MainMission, Icons.Map, QuestTexts.MainQuest, LessonTexts.AboutMainQuest, HubSlot.Quests),
        new(NewFunctionType.LeftPanel_DailyMission, Icons.Tick, HubTexts.DailyTasks, LessonTexts.AboutDailyTasks, HubSlot.DailyTasks),
        new(NewFunctionType.CardBag, Icons.Book, HubTexts.Cards, LessonTexts.AboutCards, HubSlot.Cards),
        new(NewFunctionType.SupplyPortal, Icons.Gift, LessonTexts.SupplyChest, LessonTexts.AboutSupplies, HubSlot.SupplyPortal),
        new(NewFunctionType.DailyReward, Icons.Gem, QuestTexts.GiftCalendar, LessonTexts.AboutDailyReward, HubSlot.Shop),
        new(NewFunctionType.Invasion, Icons.Skull, BasementTexts.Invasion, LessonTexts.AboutInvasion, HubSlot.Invasion),
        new(NewFunctionType.RuneTutor, Icons.Gem, BagTexts.Runes, LessonTexts.AboutRunes, HubSlot.Bag),
    ];

    /// <summary>Whether the hub shows a button: everything that is announced waits for its time.</summary>
    public static bool IsOpen(HubSlot slot) =>
        slot is HubSlot.Bag or HubSlot.Shop
        || All.FirstOrDefault(feature => feature.Slot == slot) is not { } feature
        || FeatureLocks.IsOpen(SaveDataManager.GetProfile(), feature.Type);
}

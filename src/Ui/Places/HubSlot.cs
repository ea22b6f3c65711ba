namespace GreyBastion.Ui;

/// <summary>What can be opened from the hub. Buttons appear in this order; <see cref="HubButtons"/> gives each its look and place.</summary>
public enum HubSlot
{
    Play,
    Basement,
    Bag,
    Upgrade,
    Skills,
    SkillTree,
    Cards,
    Follower,
    Supplies,
    Shop,
    Quests,
    DailyTasks,
    Achievements,
    OfflineReward,
    WeeklyEvent,
    LuckyWalk,
    BattlePass,
    Events,
    RandomGift,

    /// <summary>Also opens by itself, once, after the first mission.</summary>
    StarterPack,

    Mail,

    /// <summary>The plus button beside the energy.</summary>
    AddEnergy,

    /// <summary>Has no button; opens by itself once a day.</summary>
    DailySupply,

    /// <summary>Opens by itself once a day, and from the events page.</summary>
    MonthlyCalendar,

    /// <summary>Has no button; opens by itself until the player was asked.</summary>
    ReviewPrompt,

    // These have a button only on the basement's HUD.
    FirstPack,
    SpecialOffer,
    NewbieGoals,
    SupplyPortal,
    Invasion,
    Exchange,

    /// <summary>The pause menu, which holds the settings.</summary>
    Settings,
}

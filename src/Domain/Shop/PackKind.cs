namespace GreyBastion.Domain;

/// <summary>What buying a real-money pack does besides handing over its goods.</summary>
public enum PackKind
{
    /// <summary>Nothing more.</summary>
    Plain,

    /// <summary>Can be bought again only after a day.</summary>
    Training,

    /// <summary>Mails a gift on each of 30 days.</summary>
    DailyCard,

    /// <summary>Starts a <see cref="ShopMonthCardList"/>, whose gems are claimed in the shop.</summary>
    GemCard,

    /// <summary>Raises the energy cap for 31 days.</summary>
    VipCard,

    /// <summary>Pays ad rewards without the ad.</summary>
    AdCard,

    /// <summary>Removes the ads between missions.</summary>
    AdPass,

    /// <summary>Opens a <see cref="LevelPack"/>.</summary>
    Level,

    /// <summary>Can be bought five times.</summary>
    Limited,

    /// <summary>Holds bag places and a weapon, whose count is its level.</summary>
    First,

    /// <summary>The hub's starter pack.</summary>
    Starter,

    /// <summary>One of the eight timed sets of gear.</summary>
    Special,
}

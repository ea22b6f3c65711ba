namespace GreyBastion.Domain;

/// <summary>A combat skill: its place in the tree, its price and what it does. A row of <c>CombatSkillLook</c> says how it looks.</summary>
public sealed record CombatItemDetail
{
    public required SkillTreeEffectType Kind { get; init; }

    /// <summary>The skills that must be unlocked first.</summary>
    public required SkillTreeType[] Needs { get; init; }

    /// <summary>The highest level that the player can buy.</summary>
    public required int Cap { get; init; }

    /// <summary>The level that followers, and enemies of level 90, use it with.</summary>
    public required int MaxLevel { get; init; }

    /// <summary>The price of level 1.</summary>
    public required Cost UnlockCost { get; init; }

    /// <summary>The price of every further level in coins, times the level before.</summary>
    public required int CostPerLevel { get; init; }

    /// <summary>How strong it is: for an attack its damage, for a passive skill its bonus.</summary>
    public required LevelValue Strength { get; init; }

    /// <summary>Seconds until it can be used again.</summary>
    public required LevelValue Cooldown { get; init; }

    /// <summary>Uses per battle; <see cref="CombatItemHelper.Unlimited"/> when only the cooldown limits them.</summary>
    public required int Uses { get; init; }

    /// <summary>What its hits do; null when it hurts nobody.</summary>
    public required SkillHit? Hit { get; init; }

    /// <summary>The challenge that its kills count for; none when no mission asks for them.</summary>
    public required QuestCounterType Challenge { get; init; }

    /// <summary>The item that it throws.</summary>
    public ThrownItem? Thrown { get; init; }

    /// <summary>Whether its user keeps facing an opponent.</summary>
    public bool IsAimed { get; init; }

    /// <summary>Whether its user also steps up to that opponent.</summary>
    public bool ClosesIn { get; init; }

    /// <summary>Whether no hit interrupts its user.</summary>
    public bool IsUnstoppable { get; init; }
}

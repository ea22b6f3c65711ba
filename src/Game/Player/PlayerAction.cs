namespace GreyBastion.Game;

/// <summary>The player's actions, independent of the input device.</summary>
public enum PlayerAction
{
    Attack,

    /// <summary>A heavy attack, or a sprint attack while running.</summary>
    Strong,

    Roll,
    Sprint,
    Counter,
    Potion,
    Skill,
    Reload,

    /// <summary>Uses a nearby object or NPC.</summary>
    Use,

    NextWeapon,
    Lock,
    NextTarget,

    /// <summary>Uses the active combat skill.</summary>
    CombatSkill,

    NextSkill,
    FirstSkill,
    SecondSkill,
    ThirdSkill,
    Emote,
    FirstWeapon,
    SecondWeapon,
    ThirdWeapon,
}

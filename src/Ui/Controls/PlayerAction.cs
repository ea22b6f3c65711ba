namespace GreyBastion.Ui;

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

    Forward,
    Backward,
    StepLeft,
    StepRight,

    /// <summary>Opens the bag.</summary>
    Bag,

    /// <summary>Opens the list of all pages at home.</summary>
    Pages,

    /// <summary>Walks to where the basement's hint points, or else to the objective.</summary>
    FollowHint,

    /// <summary>Frees the mouse pointer in the basement, or captures it again.</summary>
    FreePointer,

    /// <summary>Opens the menu, skips a cut-scene and goes back. Its key is fixed.</summary>
    Menu,

    /// <summary>Goes on where nothing else is asked, such as out of a won mission. Its key is fixed.</summary>
    Continue,
}

namespace GreyBastion.Game;

/// <summary>What a player can press, whatever he holds in his hands.</summary>
public enum PlayerAction
{
    Attack,

    /// <summary>A heavy blow; out of the run a charged one.</summary>
    Strong,

    Roll,
    Sprint,
    Counter,
    Potion,
    Skill,
    Reload,

    /// <summary>Uses what stands near and offers itself.</summary>
    Use,

    Lock,
    NextTarget,
    FirstWeapon,
    SecondWeapon,
    ThirdWeapon,
}

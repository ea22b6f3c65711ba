namespace GreyBastion.Art;

/// <summary>The states of all state machines. A unit ignores a state that its own machine lacks.</summary>
public static class States
{
    private const int ComboSteps = 5;

    // Of every fighter.
    public static readonly StateKey Idle = new(),
        Run = new(),
        MoveAround = new(),
        Attack = new(),
        Shooting = new(),
        Skill = new(),
        OtherAction = new(),
        GetHit = new(),
        BigGetHit = new(),
        Knock_Down = new(),
        Knock_StandUp = new(),
        Backstab_Dying = new(),
        Backstab_StandUp = new(),
        CounterAttack_Dying = new(),
        CounterAttack_StandUp = new(),
        Dead = new();

    // Of the warrior and armed humans.
    public static readonly StateKey Roll = new(),
        Gun = new(),
        Rifle = new(),
        Reloading = new(),
        SubAction = new(),
        NoEnergy = new(),
        Stab_Kill = new(),
        CounterAttack = new(),
        Falling = new();

    // Of the warrior.
    public static readonly StateKey Roll_Back = new(),
        HeavyAttack = new(),
        SprintAttack = new(),
        SprintAttack_1 = new(),
        SprintAttack_2 = new(),
        CombatSkill = new(),
        Counter_Stance = new(),
        Counter_BossBreak = new(),
        Pvp_Skill = new(),
        Backstab_Kill = new(),
        Player_BiteAttack_QTE = new(),
        Player_Biting_GetHit = new(),
        Player_Bite_Backward = new(),
        Player_Pushout = new(),
        FastThrowItem = new(),
        FastOnePunch = new(),
        FastShotgun_fast = new(),
        FastBoss_RunAndKick = new(),
        FastMegaLauncher = new(),
        Emoji = new(),
        Pickup = new(),
        OpenTreasureBox = new(),
        PowerUp = new(),
        NewVictory = new(),
        Idle_Hold = new(),
        Idle_Pause = new(),
        ClimbLadder = new(),
        ClimbOverBus = new(),
        ReachOut = new();

    // Of armed humans.
    public static readonly StateKey CounterAttack_Stance = new();

    // Of zombies.
    public static readonly StateKey Hide = new(),
        HideToStand = new(),
        ClimbFromWater = new(),
        Zombie_BiteAttack = new(),
        Zombie_BiteAttack_QTE = new(),
        Zombie_Biting = new(),
        Zombie_Pushout = new();

    // Of giants and bosses.
    public static readonly StateKey Appear = new(),
        Action = new(),
        Anger = new(),
        JumpAttack = new(),
        Transformer = new();

    // Of followers.
    public static readonly StateKey Special = new(),
        SpecialEnd = new(),
        Reaction = new();

    // Of people in the basement and of those whom the player protects.
    public static readonly StateKey NPC_Idle = new(),
        NPC_Relax = new(),
        NPC_Thinking = new(),
        NPC_Talk = new(),
        NPC_Talk_Friend = new(),
        NPC_SayHi_Sir = new(),
        IDLE_1 = new(),
        IDLE_2 = new(),
        IDLE_3 = new(),
        TALK_1 = new(),
        TALK_2 = new(),
        TALK_3 = new(),
        TALK_Tool = new(),
        WAIT_Tool = new(),
        TALK_Proud = new(),
        WAIT_Proud = new(),
        TALK_Machine = new(),
        WAIT_Machine = new(),
        TALK_Bottle = new(),
        WAIT_Bottle = new(),
        TALK_Mug = new(),
        WAIT_Mug = new(),
        TALK_Gem = new(),
        WAIT_Gem = new(),
        WAIT_Counter = new(),
        THANK_1 = new(),
        THANK_2 = new(),
        WORK_1 = new(),
        WORK_2 = new(),
        Typing = new(),
        WeaponShop_Idle = new(),
        InfoShop_Idle = new(),
        Upgrade = new(),
        DrawCard = new(),
        Defend = new();

    // Of the layers above the body.
    public static readonly StateKey Empty = new(),
        Aim = new(),
        Carry = new(),
        Shield = new(),
        Injured_Hurt = new();

    // Of doors, chests, levers, traps and crates.
    public static readonly StateKey Open = new(),
        Close = new(),
        Opened = new(),
        death01 = new(),
        death02 = new();

    private static readonly StateKey[] enemyCombo = [.. Enumerable.Range(0, ComboSteps).Select(static step => new StateKey($"Attack_{step}"))];

    private static readonly StateKey[][] combos =
    [
        .. Enum.GetValues<WeaponModelKind>()
            .Select(static weapon => Enumerable.Range(0, ComboSteps).Select(step => new StateKey($"Attack_{step}_{(int)weapon}")).ToArray()),
    ];

    /// <summary>A step of the warrior's combo with a weapon; the first is 0.</summary>
    public static StateKey Combo(int step, int weapon) => combos[weapon][step];

    /// <summary>A step of an armed human's combo with any weapon; the first is 0.</summary>
    public static StateKey Combo(int step) => enemyCombo[step];
}

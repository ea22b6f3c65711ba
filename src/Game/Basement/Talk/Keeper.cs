using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A person of the basement, and what he or she says.</summary>
/// <param name="Type">The person's look, name and voice.</param>
/// <param name="Trade">The text id of the trade.</param>
/// <param name="Work">The animation state while nobody talks to them.</param>
/// <param name="Greetings">One of these lines opens each talk.</param>
public sealed record Keeper(NPCType Type, int Trade, StateKey Work, int[] Greetings)
{
    /// <summary>The keepers by their spots.</summary>
    public static IReadOnlyDictionary<BasementSpot, Keeper> All { get; } =
        new Dictionary<BasementSpot, Keeper>
        {
            [BasementSpot.Guide] = new(NPCType.IntroNPC, BasementTexts.Leader, States.WAIT_Mug, [5019101, 5019102])
            {
                Farewell = 5019106,
                Manner = (States.WAIT_Mug, States.TALK_Mug),
                Tool = KeeperTools.Mug,
            },
            [BasementSpot.Upgrade] = new(NPCType.UpgradeShop, BasementTexts.Training, States.WAIT_Bottle, [71010, 71011])
            {
                Introduction = [71001, 71002, 71003, 71004, 71005, 71006],
                Farewell = 71030,
                Manner = (States.WAIT_Bottle, States.TALK_Bottle),
                Tool = KeeperTools.Medicine,
                Glass = KeeperTools.Flask,
                IsLeftHanded = true,
            },
            [BasementSpot.Weapons] = new(NPCType.WeaponShop, BasementTexts.Weapons, States.WORK_1, [70010, 70011])
            {
                Introduction = [70001, 70002, 70003, 70004, 70005],
                Farewell = 70041,
                Manner = (States.WAIT_Tool, States.TALK_Tool),
                Tool = KeeperTools.Hammer,
            },
            [BasementSpot.Armour] = new(NPCType.ArmourShop, BasementTexts.Armour, States.WORK_2, [70304, 70305, 70306, 70307, 70308, 70309])
            {
                Introduction = [60111, 60112, 60113, 60114, 60115],
                Farewell = 70310,
                FarewellWithoutSale = 70312,
                Manner = (States.WAIT_Proud, States.TALK_Proud),
            },
            [BasementSpot.Dealer] = new(NPCType.ChipShop, BasementTexts.Jewelry, States.WAIT_Gem, [5019111, 5019112])
            {
                Introduction = [83471],
                Farewell = 5019113,
                HeadAside = 12,
                Manner = (States.WAIT_Gem, States.TALK_Gem),
                Tool = KeeperTools.FloatingGem,
            },
            [BasementSpot.Info] = new(NPCType.InfoShop, BasementTexts.Information, States.Typing, [73031, 73032]) { Farewell = 73021 },
            [BasementSpot.Items] = new(NPCType.ItemShop, BasementTexts.Supplies, States.WORK_2, [89010, 73132])
            {
                Introduction = [73131, 89001],
                Farewell = 89021,
            },
            [BasementSpot.Outside] = new(NPCType.ExploreOutside, BasementTexts.DarkZone, States.WAIT_Machine, [73095, 73101])
            {
                Introduction = [73091, 73092, 73093, 73094],
                Farewell = 73116,
                Manner = (States.WAIT_Machine, States.TALK_Machine),
                Name = BasementTexts.UnitNine,
                Look = 20004,
            },
            [BasementSpot.SecretShop] = new(NPCType.SecretShop, BattleTexts.SecretShop, States.NPC_Thinking, [5019131, 5019132])
            {
                Farewell = 5019133,
            },
        };

    /// <summary>The text id of the name.</summary>
    public int Name { get; init; } = (int)Type;

    /// <summary>The template id of the body.</summary>
    public int Look { get; init; } = (int)Type;

    /// <summary>The lines of the first meeting.</summary>
    public int[] Introduction { get; init; } = [];

    /// <summary>The line called after the player; 0 for none.</summary>
    public int Farewell { get; init; }

    /// <summary>The farewell after a visit in which no money changed hands; 0 for the usual one.</summary>
    public int FarewellWithoutSale { get; init; }

    /// <summary>The animation state while a customer is near: work rests, and the face is up.</summary>
    public StateKey Attention =>
        Manner is { } own ? own.Wait
        : Work == States.WORK_2 || Work == States.Typing ? States.WAIT_Counter
        : Work;

    /// <summary>The person's own way to stand before the player, silent and talking; null for the usual gestures.</summary>
    public (StateKey Wait, StateKey Talk)? Manner { get; init; }

    /// <summary>How far the head is turned aside while the eyes are on the customer, in degrees.</summary>
    public float HeadAside { get; init; }

    /// <summary>What the keeper holds; null for nothing.</summary>
    public MeshData? Tool { get; init; }

    /// <summary>Whether the left hand holds it.</summary>
    public bool IsLeftHanded { get; init; }

    /// <summary>The clear glass around the tool; null for none.</summary>
    public MeshData? Glass { get; init; }
}

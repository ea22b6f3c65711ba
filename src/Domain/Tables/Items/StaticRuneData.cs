namespace GreyBastion.Domain;

/// <summary>The runes that fit into the sockets of gear.</summary>
public static class StaticRuneData
{
    /// <summary>The rarest rune there is; there are no heroic ones.</summary>
    private const int Rarities = 5;

    private static readonly WorldLocal<IChance> generator = new(() => new Chance(Chance.Shared.Range(100, 30000)));

    private static readonly Dictionary<int, GameStone> stones = [];
    private static readonly RarityLists<GameStone> byRarity = new();

    static StaticRuneData()
    {
        foreach (var kind in Sheet.Read(RuneRows.Sheet))
        {
            for (var rarity = 1; rarity <= Rarities; rarity++)
            {
                var stone = new GameStone
                {
                    itemId = kind.Key + rarity - 1,
                    itemType = ItemType.EquipRune,
                    itemRarity = (RarityType)rarity,
                    stoneType = kind.Named<StoneType>("fits"),
                    effectType = kind.Named<EffectType>("acts"),
                    itemEffect = Growth.Read(kind.Text("step")).From * rarity,
                };
                stones.Add(stone.itemId, stone);
                Names.Add(stone.itemId, $"{kind.Text("name")} Lv.{rarity}");
                byRarity.Add(stone);
            }
        }
    }

    /// <summary>What the runes are called, in English.</summary>
    internal static Dictionary<int, string> Names { get; } = [];

    /// <summary>The source of the store's rune draws.</summary>
    public static IChance random { get => generator.Value; set => generator.Value = value; }

    public static IReadOnlyDictionary<int, GameStone> stoneMap => stones;

    /// <summary>A rune's template, which nobody may change; none, with a line in the log, for an unknown id.</summary>
    public static GameStone? GetStone(int sid)
    {
        if (stones.TryGetValue(sid, out var stone))
            return stone;
        Debug.LogError($"NO stone for id: {sid}");
        return null;
    }

    /// <summary>A new rune.</summary>
    public static GameStone? CloneItem(int sid)
    {
        if (GetStone(sid) is not { } template)
            return null;
        var stone = new GameStone();
        stone.copyFrom(template);
        return stone;
    }

    /// <summary>Any rune of a rarity; none for heroic ones.</summary>
    public static GameStone? RandomStoneByRank(RarityType rarity)
    {
        if (byRarity[(int)rarity].Count > 0)
            return byRarity.Pick((int)rarity, Chance.Shared);
        Debug.LogError($"No Rarity: {rarity}");
        return null;
    }

    /// <summary>The weapon store's rune draw. Its roll is taken even when the guarantee makes it idle.</summary>
    public static GameStone DrawStone(bool isGem, bool isSRank)
    {
        var rarity = (isGem ? DrawOdds.GemRune : DrawOdds.CoinRune).Rarity(random.Range(0, 1000));
        return byRarity.Pick(isSRank ? (int)RarityType.Legendary : rarity, random);
    }

    /// <summary>What a killed zombie drops in the dark zone: mostly nothing.</summary>
    public static GameItem? DrawZombieItem(ZombieType zombieType, IChance? chance = null)
    {
        var bonus = zombieType switch
        {
            ZombieType.Boomer => 200,
            ZombieType.Tank => 350,
            _ => 0,
        };
        if ((chance ?? Chance.Shared).Range(0, 1000) + bonus < DrawOdds.ZombieDropsFrom)
            return null;
        return MissionLoot.GetDarkZoneDropItem() is { itemId: > 0 } drop ? StaticWeaponData.instance.GetItemById(drop.itemId) : null;
    }
}

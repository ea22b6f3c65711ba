namespace GreyBastion.Domain;

/// <summary>The runes that fit into the sockets of gear.</summary>
public static class StaticRuneData
{
    /// <summary>The highest rune rarity; there are no heroic runes.</summary>
    private const int Rarities = 5;

    private static readonly WorldLocal<IRandom> generator = new(() => new SeededRandom(SeededRandom.Shared.Range(100, 30000)));

    private static readonly Dictionary<int, GameStone> stones = [];
    private static readonly RarityLists<GameStone> byRarity = new();

    static StaticRuneData()
    {
        foreach (var kind in Sheet.Load("Runes"))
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
                    itemEffect = SkillRange.Read(kind.Text("step")).From * rarity,
                };
                stones.Add(stone.itemId, stone);
                Names.Add(stone.itemId, $"{kind.Text("name")} Lv.{rarity}");
                byRarity.Add(stone);
            }
        }
    }

    /// <summary>The runes' English names.</summary>
    internal static Dictionary<int, string> Names { get; } = [];

    /// <summary>The random source of the store's rune draws.</summary>
    public static IRandom random
    {
        get => generator.Value;
        set => generator.Value = value;
    }

    public static IReadOnlyDictionary<int, GameStone> stoneMap => stones;

    /// <summary>A rune's shared template, which must not be changed; null, with a logged error, for an unknown id.</summary>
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

    /// <summary>A random rune of a rarity; null for heroic.</summary>
    public static GameStone? RandomStoneByRank(RarityType rarity)
    {
        if (byRarity[(int)rarity].Count > 0)
            return byRarity.Pick((int)rarity, SeededRandom.Shared);
        Debug.LogError($"No Rarity: {rarity}");
        return null;
    }

    /// <summary>The weapon store's rune draw. It rolls even when the guarantee overrides the result.</summary>
    public static GameStone DrawStone(bool isGem, bool isSRank)
    {
        var rarity = DrawOdds.Rune(isGem).Rarity(random.Range(0, 1000));
        return byRarity.Pick(isSRank ? (int)RarityType.Legendary : rarity, random);
    }

    /// <summary>What a killed zombie drops in the dark zone: mostly nothing.</summary>
    public static GameItem? DrawZombieItem(ZombieType zombieType, IRandom? source = null)
    {
        var bonus = zombieType switch
        {
            ZombieType.Boomer => 200,
            ZombieType.Tank => 350,
            _ => 0,
        };
        if ((source ?? SeededRandom.Shared).Range(0, 1000) + bonus < DrawOdds.ZombieDropsFrom)
            return null;
        return MissionLoot.GetDarkZoneDropItem() is { itemId: > 0 } drop ? StaticWeaponData.instance.GetItemById(drop.itemId) : null;
    }
}

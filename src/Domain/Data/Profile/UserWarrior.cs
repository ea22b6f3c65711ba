namespace GreyBastion.Domain;

/// <summary>A fighter's level, attributes, appearance, gear, bags and cards. Used for the player, enemies and other players.</summary>
public sealed class UserWarrior : AbstractContent
{
    public int warriorId;
    public int warriorRank;
    public string warriorName = "";
    public int warriorLv;
    public int warriorPower;

    /// <summary>Coins picked up in the running mission, not yet banked.</summary>
    public double warriorCarryCoin;

    public double warriorCarryExp;
    public double warriorCarrySoul;
    public float warriorMaxHp = 1;
    public float warriorMaxFp;
    public float warriorCurrentHp;
    public int warriorVigor = 5;
    public int warriorStrength = 5;
    public int warriorStamina = 5;
    public int warriorResistance = 5;
    public int warriorAccuracy = 5;
    public int warriorIntelligence = 5;
    public float warriorSpeed;
    public float warriorAtk;
    public float warriorDef;
    public float warriorCriticalChance;
    public float warriorCriticalDamage;
    public float warriorHeightInCm;
    public float warriorWeightInKg;
    public float warriorBMI;
    public CharacterType warriorCharacterType;
    public int warriorBodyId;
    public int warriorMaxChipSlot;
    public Dictionary<int, int> warriorAccessorySlot = [];

    /// <summary>The weapon slot in hand: 0, 1 or 2.</summary>
    public int warriorCurrentWeapon;

    /// <summary>Weapon slots 0 to 2, each naming a bag id in <see cref="warriorGearSlot"/>; 0 is empty.</summary>
    public Dictionary<int, int> warriorWeaponSlot = [];

    /// <summary>Worn gear by slot, naming bag ids in <see cref="warriorGearSlot"/>; hair and head hold look ids.</summary>
    public Dictionary<EquipmentType, int> warriorEquipSlot = [];

    public int warriorMaxItemSlot;

    /// <summary>Stacks, by item id.</summary>
    public Dictionary<int, GameItem> warriorItemSlot = [];

    /// <summary>Accessories, by bag id.</summary>
    public Dictionary<int, GameItem> warriorAccessoryBag = [];

    /// <summary>Puzzle pieces, by item id.</summary>
    public Dictionary<int, GameItem> warriorPuzzleBag = [];

    public Dictionary<CharacterDNAType, float> warriorMorph = [];
    public int warriorLastPosition;
    public long warriorInjuryTime;
    public int warriorSpecialDNAAbiltiy;
    public float warriorSpecialDNAAbilityValue;
    public Dictionary<EffectType, int> warriorEggs = [];

    /// <summary>The last bag id handed out.</summary>
    public int lastMaxItemSlotId;

    /// <summary>Weapons and gear, by bag id.</summary>
    public Dictionary<int, GameItem> warriorGearSlot = [];

    /// <summary>A <see cref="GenderType"/>.</summary>
    public int gender;

    /// <summary>Attribute points already spent.</summary>
    public int allocatedLevelPoint;

    public ProfileGuildData warriorGuild = new();

    /// <summary>Level of the health potion.</summary>
    public int combatItemlevel = 1;

    public int pvpShopSeed;
    public int pvpShopSeedLv;
    public int pvpShopItemIsSold;
    public int iapShopSeed;

    /// <summary>One bit for each limited bonus box already bought.</summary>
    public int iapShopPurchasedBit;

    /// <summary>The card collection, by card id.</summary>
    public Dictionary<int, QP_CardData> skillCard = [];

    /// <summary>Card slots to card ids (0 is empty), and the special keys of <see cref="CardSlotType"/>.</summary>
    public Dictionary<int, int> skillCardSlot = [];

    /// <summary>Skill buttons 0 to 2 to the skill on each.</summary>
    public Dictionary<int, int> combatSlot = [];

    /// <summary>Bag ids of items still marked as new.</summary>
    public List<int> holdIsNewItem = [];

    /// <summary>Reloads the table values of every item in the bags and of their runes. No stack is empty; old saves have some that are.</summary>
    public void SetBackStaticContent()
    {
        foreach (var stack in warriorItemSlot.Values)
            stack.carryNumber = Math.Max(1, stack.carryNumber);
        if (warriorCurrentWeapon is < 0 or > 2)
            warriorCurrentWeapon = 0;
        // The starting gear of older saves has no level cap.
        foreach (var gear in warriorGearSlot.Values)
            MissionItemGenerator.GiveLevelCap(gear);
        foreach (var bag in new[] { warriorGearSlot, warriorAccessoryBag, warriorItemSlot, warriorPuzzleBag })
        {
            foreach (var item in bag.Values)
            {
                item.SetBackStaticContent();
                var runes = (item as GameWeapon)?.stone ?? (item as GameEquip)?.stone ?? [];
                foreach (var rune in runes.Values)
                    rune.SetBackStaticContent();
            }
        }
    }

    /// <summary>A stand-in for trying out gear or attributes. It has its own gear bag and slots, and shares everything else, the items too.</summary>
    public UserWarrior CopyForTrial()
    {
        var copy = (UserWarrior)MemberwiseClone();
        (copy.warriorGearSlot, copy.warriorWeaponSlot, copy.warriorEquipSlot) = (
            warriorWeaponSlot
                .Values.Concat(warriorEquipSlot.Values)
                .Distinct()
                .Where(warriorGearSlot.ContainsKey)
                .ToDictionary(static bagId => bagId, bagId => warriorGearSlot[bagId]),
            new(warriorWeaponSlot),
            new(warriorEquipSlot)
        );
        return copy;
    }
}

/*
 * Builds the profile that a new player starts with, and later changes the active one as the player
 * picks his looks and finishes the intro. A negative userIntroStep means that the intro is still
 * running; it starts at -2, and both later methods test it. InitializeNewPlayer only returns its
 * profile, while HandleUserIntro and HandleUserCustomization work on the one from SaveDataManager
 * and save it locally. The bag ids 1 to 3 tie the starting items to the slots that
 * EquipStartingGear fills, so the item list and those constants have to change together.
 */
namespace GreyBastion.Domain;

/// <summary>Creates a new player and advances the intro.</summary>
public static class UserIntroManager
{
    /// <summary>Bag ids of the three starting items.</summary>
    private const int Weapon = 1,
        Chest = 2,
        Legs = 3;

    /// <summary>The torn shirt and jeans that every warrior begins in.</summary>
    public const int FirstShirt = 14001,
        FirstJeans = 19001;

    /// <summary>The starting items, in bag id order: a piece of rebar, and the clothes.</summary>
    private static readonly int[] startingItems = [11101, FirstShirt, FirstJeans];

    /// <summary>Creates a new profile with one warrior. The caller makes it the active profile.</summary>
    /// <param name="id">The player's unique id.</param>
    public static UserProfile InitializeNewPlayer(long id)
    {
        // Read once, so that the account's creation, its last login and the offline timer start at
        // the same tick.
        var now = VL_TimeUtils.Now.Ticks;
        // Members set with { [key] = value } write into the collection that the new profile
        // already holds, while those built with ToDictionary replace it. The achievement, battle
        // result and skill maps get an entry per enum value, skills only for values below 100, so
        // a new enum value gets its entry here without a change. The key 1 in userWarriorMap has
        // to agree with userCurrentWarrior.
        var profile = new UserProfile
        {
            userGameID = id,
            userCreateAccountTime = now,
            userLastLoginTime = now,
            worldChatLimit = 10,
            userCountDown = { [(int)VL_CountItem.Campaign_StartDay] = 0, [(int)VL_CountItem.Offline_LastTakeTime] = now },
            userGem = 50,
            userCoinMax = 99_999_999,
            userSoul = 2,
            userWarriorMaxSlot = 5,
            userChipMaxInventory = 20,
            playerEnergy = 10,
            userOpenedFloor = { [400001] = 1 },
            userSettingMap =
            {
                [6001] = 1,
                [7700] = 7701,
                [7701] = 1,
            },
            userPVPEmoji = { [EmojiType.Victory] = 1 },
            userFacilityLevel =
            {
                [FacilityType.ForgeWeapon] = 1,
                [FacilityType.ForgeArmour] = 1,
                [FacilityType.DrinkCap] = 1,
                [FacilityType.DrinkLevel] = 1,
                [FacilityType.AmmoCap] = 1,
                [FacilityType.RifleAmmoCap] = 1,
                [FacilityType.ExploreRank] = 1,
            },
            userReachFloor = 1,
            userShopIntro =
            {
                [NPCType.WeaponShop] = 1,
                [NPCType.ChipShop] = 1,
                [NPCType.UpgradeShop] = 1,
                [NPCType.InfoShop] = 0,
                [NPCType.EnergyDrink] = 1,
                [NPCType.ItemShop] = 0,
            },
            userAchievementMap = Enum.GetValues<AchievementType>()
                .ToDictionary(type => type, _ => new UserAchievement { achievementLevel = 1 }),
            userBattleResult = Enum.GetValues<BattleResult>().ToDictionary(type => type, _ => 0),
            userSkillTree = Enum.GetValues<SkillTreeType>()
                .Where(type => (int)type < 100)
                .ToDictionary(type => type, _ => new SkillTreeData()),
            userIntroStep = -2,
            userCombatItemMap =
            {
                [SubActionButtonMode.HpPotion] = new GameItem { itemId = (int)SubActionButtonMode.HpPotion, itemMainLevel = 1 },
            },
            userWarriorMap = { [1] = NewWarrior(id) },
            userCurrentWarrior = 1,
        };
        profile.setPlayerEnergyMax(10);
        // NewWarrior has already put bag ids 1 to 3 into the warrior's slots, so the items must go
        // in by this order: rebar as 1, shirt as 2, jeans as 3. Another order would leave him
        // holding a piece of clothing.
        foreach (var item in startingItems.Select(static id => StaticWeaponData.instance.CloneItem(id)!))
        {
            MissionItemGenerator.GiveLevelCap(item);
            profile.AddThisGameItem(item);
        }
        FollowerHelper.CheckDefaultFollow(profile);
        return profile;
    }

    /// <summary>Ends the intro: starts the story and equips the starting weapon and armour.</summary>
    /// <returns>False when the intro had already ended.</returns>
    public static bool HandleUserIntro()
    {
        var profile = SaveDataManager.GetProfile();
        // A repeated call stops here, before it can put the starting gear back on a player who has
        // since changed his weapon or clothes.
        if (profile.userIntroStep >= 0)
            return false;
        StoryLadder.Reach(profile, 0);
        EquipStartingGear(StaticHelper.GetCurrentWarrior());
        // Saved last, so that the story step and the gear reach the disk together.
        SaveDataManager.SaveUserProfile_Locally();
        return true;
    }

    /// <summary>
    /// Applies the chosen appearance to the player's warrior. A new class sets a level 1 warrior's starting attributes.
    /// </summary>
    public static void HandleUserCustomization(
        Dictionary<CharacterDNAType, float> warriorMorph,
        int gender,
        int bodyId,
        CharacterType characterType,
        int hairId,
        int headId
    )
    {
        // The old class is needed for the comparison below, so isNewClass must be worked out
        // before warriorCharacterType is overwritten.
        var warrior = StaticHelper.GetCurrentWarrior();
        // A warrior who has ranked up is at level 1 again, and must keep the points that he has spent.
        var isNewClass = SaveDataManager.GetProfile().userIntroStep < 0 || characterType != warrior.warriorCharacterType;
        warrior.warriorMorph = warriorMorph;
        warrior.gender = gender;
        warrior.warriorBodyId = bodyId;
        warrior.warriorCharacterType = characterType;
        (warrior.warriorEquipSlot[EquipmentType.Hair], warrior.warriorEquipSlot[EquipmentType.AlternateHead]) = (hairId, headId);
        // During the intro a level 1 warrior gets his attributes even if he keeps his class. After
        // it, he gets them only with a different class, and from level 2 on a new class changes
        // the looks and the class but leaves the attributes alone.
        if (isNewClass && warrior.warriorLv <= 1)
        {
            UserCustomizationHelper.AssignWarriorBasicAbility(warrior, characterType);
            CommonUtil.RefreshAllAttributeByAbility(warrior);
        }
        SaveDataManager.SaveUserProfile_Locally();
    }

    private static UserWarrior NewWarrior(long id)
    {
        // Slots hold bag ids, and 0 is none of those that the starting items take. Each slot is
        // entered up front, so that its key is there to read before anything has been put in it.
        // The name is made from the id: 42 gives player42.
        var warrior = new UserWarrior
        {
            warriorLv = 1,
            warriorRank = 1,
            warriorName = $"player{id}",
            warriorMaxItemSlot = 9999,
            warriorMaxHp = 100,
            warriorMaxFp = 100,
            warriorCurrentHp = 100,
            skillCardSlot = Enumerable.Range(0, 26).ToDictionary(slot => slot, _ => 0),
            warriorMorph = MorphDataLibrary.BodyDNA((int)GenderType.Male),
            warriorWeaponSlot =
            {
                [0] = 0,
                [1] = 0,
                [2] = 0,
            },
            warriorAccessorySlot = Enumerable.Range(0, 8).ToDictionary(slot => slot, _ => 0),
            warriorEquipSlot =
            {
                [EquipmentType.Helmet] = 0,
                [EquipmentType.Chest] = 0,
                [EquipmentType.Legs] = 0,
                [EquipmentType.Cloak] = 0,
                [EquipmentType.Gloves] = 0,
                [EquipmentType.Necklace] = 0,
                [EquipmentType.Ring] = 0,
                [EquipmentType.Shoes] = 0,
                [EquipmentType.Glasses] = 0,
                [EquipmentType.Skin] = 0,
                [EquipmentType.CombatItem] = 1,
                [EquipmentType.Hair] = 0,
                [EquipmentType.AlternateHead] = 0,
            },
        };
        // These three values share the dictionary with the card slots 0 to 25. They are written
        // after the initializer, which replaces the whole dictionary, and by index, which works
        // whether or not the key is there already.
        warrior.skillCardSlot[(int)CardSlotType.UnlockedCardSlot] = 0;
        warrior.skillCardSlot[(int)CardSlotType.UnlockedCardPage] = 3;
        warrior.skillCardSlot[(int)CardSlotType.CurrentCardTeam] = 0;
        // The slots are filled before the items exist; InitializeNewPlayer puts them in the bag
        // afterwards.
        EquipStartingGear(warrior);
        return warrior;
    }

    /// <summary>Puts the starting weapon and armour on.</summary>
    internal static void EquipStartingGear(UserWarrior warrior)
    {
        // Overwrites just the first hand, chest and legs, and leaves the other slots as they are.
        // IntroLoan.TakeBack also calls this, after it has removed the lent items that those slots
        // pointed to.
        warrior.warriorWeaponSlot[0] = Weapon;
        warrior.warriorEquipSlot[EquipmentType.Chest] = Chest;
        warrior.warriorEquipSlot[EquipmentType.Legs] = Legs;
    }
}

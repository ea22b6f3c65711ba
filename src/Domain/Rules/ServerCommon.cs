namespace GreyBastion.Domain;

/// <summary>Shared rules for a profile's currencies and settings, and for energy and chest prices.</summary>
public static partial class ServerCommon
{
    /// <summary>Adds or removes gems, clamping at 0. A purchase must check the balance first.</summary>
    public static void AddGem(int amount)
    {
        var profile = SaveDataManager.GetProfile();
        profile.userGem = Math.Max(0, profile.userGem + amount);
    }

    /// <summary>Adds coins, or takes them away.</summary>
    /// <inheritdoc cref="AddGem"/>
    public static void AddCoin(int amount)
    {
        var profile = SaveDataManager.GetProfile();
        profile.userCoin = Math.Max(0, profile.userCoin + amount);
    }

    /// <summary>A setting of a profile; 0 when it was never set.</summary>
    public static int GetUserSetting(UserProfile profile, int key) => profile.userSettingMap.GetValueOrDefault(key);

    /// <summary>Changes a setting of a profile.</summary>
    public static void SetUserSetting(UserProfile profile, int key, int value) => profile.userSettingMap[key] = value;

    /// <summary>The energy that a mission costs. Floors of the dark tower, above 100, cost as much as those of the tower.</summary>
    public static int EnergyCostOfMission(QuestType type, int floor)
    {
        floor = floor > 100 ? floor - 100 : floor % 90;
        var energy = floor switch
        {
            < 3 => 1,
            < 5 => 2,
            < 8 => 3,
            < 11 => 4,
            _ => 5,
        };
        return type switch
        {
            QuestType.Adventure => Math.Clamp(floor + 2, 3, 5),
            QuestType.KillBoss => energy + (energy + 1) / 2,
            _ => energy,
        };
    }

    /// <summary>Gems for a mission's locked chests.</summary>
    public static int CostOfUnlockChest(IEnumerable<GameItem> chests)
    {
        var gems = 0;
        foreach (var chest in chests)
        {
            var level = Math.Max(1, chest.itemMainLevel);
            var steps = (int)(level / 1.5f);
            gems +=
                level < 21
                    ? chest.itemRarity switch
                    {
                        RarityType.Worn => 3,
                        RarityType.Uncommon => steps / 2 + 6,
                        RarityType.Rare => steps + 10,
                        RarityType.Superior => 2 * steps + 30,
                        RarityType.Legendary => 3 * steps + 160,
                        RarityType.Heroic => 20 * steps + 600,
                        _ => steps + 30,
                    }
                    : chest.itemRarity switch
                    {
                        RarityType.Worn => steps / 2 + 5,
                        RarityType.Uncommon => steps + 10,
                        RarityType.Rare => 2 * steps,
                        RarityType.Superior => 3 * steps + 20,
                        RarityType.Legendary => 6 * steps + 180,
                        RarityType.Heroic => 20 * steps + 600,
                        _ => steps + 30,
                    };
        }
        return gems;
    }
}

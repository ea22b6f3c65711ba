namespace GreyBastion.Domain;

/// <summary>One stage of the hunter's tasks: two goals, one reward.</summary>
public sealed record BasementReward(
    int rewardId,
    BasementHunterTaskType taskType1,
    int task1Value,
    BasementHunterTaskType taskType2,
    int task2Value,
    ItemType rewardType,
    int rewardValue
);

/// <summary>The kinds of hunter task.</summary>
public enum BasementHunterTaskType
{
    HunterLv = 1,
    WeaponLv = 2,
    EquipLv = 3,
    InstallFirstAccessory = 4,
    InstallSecondAccessory = 5,
    InstallRuneStone = 6,
    DrawWeapon = 7,
    DrawEquip = 8,
    DrawRune = 9,
}

namespace GreyBastion.Domain;

/// <summary>The hunter's tasks. After the last stage there is none.</summary>
public static class StaticBasementRewardData
{
    /// <summary>The stages by number, from 1.</summary>
    public static IReadOnlyDictionary<int, BasementReward> basementDict { get; } =
        Enumerable
            .Range(1, 4)
            .ToOrdered(
                stage => stage,
                stage => new BasementReward(
                    stage,
                    BasementHunterTaskType.HunterLv,
                    10 * stage,
                    BasementHunterTaskType.WeaponLv,
                    10 * stage,
                    ItemType.GameGem,
                    30
                )
            );
}

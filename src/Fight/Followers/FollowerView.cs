using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A live picture of the follower in a slot, with its weapon.</summary>
public sealed class FollowerView(int slot) : WarriorView("Follower", slot)
{
    private int attackType;

    /// <summary>Shows a follower of the player.</summary>
    public void Show(int followerId)
    {
        attackType = StaticFollowerData.followersDataMap[followerId].AttackType;
        Show(FollowerHandler.FigureOf(followerId), FollowerHelper.WeaponOf(SaveDataManager.GetProfile(), followerId));
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        Body.Get<Animator>()!.Set(Parameters.AttackType, attackType);
        return base.Step();
    }
}

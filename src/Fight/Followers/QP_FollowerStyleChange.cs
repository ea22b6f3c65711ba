using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The weapons that a follower can carry: those that the player owns, and locked ones that he can buy.</summary>
public sealed class QP_FollowerStyleChange(Action<int> wear) : Grid(124, 124, 10)
{
    /// <summary>Lists the styles of a follower, the owned ones first.</summary>
    public void FillStyleData(int followerId)
    {
        var profile = SaveDataManager.GetProfile();
        var worn = FollowerHelper.WeaponOf(profile, followerId);
        SetChildren(
            from style in StaticFollowerStyleData.styleData
            where style.Value.canUseFollower.Contains(followerId)
            let isOwned = profile.followerStyles.Contains(style.Key)
            where isOwned || EventExchange.Sells(style.Key)
            orderby isOwned descending
            select new ItemFrame
            {
                Picture = Resources.Load<Picture>($"Sprites/Weapon_Icon/{style.Key}"),
                Rarity = (int)(StaticWeaponData.weaponMap.GetValueOrDefault(style.Key)?.itemRarity ?? RarityType.Legendary),
                IsSelected = style.Key == worn,
                Mark =
                    style.Key == worn ? Icons.Tick
                    : isOwned ? null
                    : Icons.Lock,
                DisabledReason = () => isOwned ? default(Text) : FollowerTexts.InExchange,
                Clicked = () => wear(style.Key),
            }
        );
    }
}

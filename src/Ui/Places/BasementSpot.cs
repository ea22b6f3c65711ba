namespace GreyBastion.Ui;

/// <summary>The keepers and objects of the basement that lead to a feature.</summary>
public enum BasementSpot
{
    Guide,
    Upgrade,
    Weapons,
    Armour,
    Dealer,
    Info,
    Items,
    Outside,
    SecretShop,
    Lift,
    MissionBoard,
    GiftBox,
    Mirror,
    HunterBoard,
    SafeBox,
    Teleporter,
}

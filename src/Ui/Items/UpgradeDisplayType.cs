namespace GreyBastion.Ui;

/// <summary>What the cell of a weapon or a piece of armour puts first.</summary>
public enum UpgradeDisplayType
{
    MainEffect = 0,
    LevelEffect = 1,
}

namespace GreyBastion.Ui;

/// <summary>Whether the bag shows what can be equipped or the lists of all items.</summary>
public enum BagStatus
{
    Equip = 0,
    Inventory = 1,
}

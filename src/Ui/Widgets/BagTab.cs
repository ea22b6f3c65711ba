namespace GreyBastion.Ui;

/// <summary>The tabs of the bag. The three item tabs open the list of all items on one of its inner tabs.</summary>
public enum BagTab
{
    Gear = 0,
    Runes = 3,
    Items = 4,
    Settings = 5,
    ItemTab5 = 6,
    ItemTab4 = 7,
    ItemTab2 = 8,
    Skins = 9,
}

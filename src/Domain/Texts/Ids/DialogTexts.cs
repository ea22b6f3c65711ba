namespace GreyBastion.Domain;

/// <summary>Text ids of Dialogs.txt: shared dialogs and the shops' currency display.</summary>
public static class DialogTexts
{
    public const int NotEnoughPvpPoints = 5013411;
    public const int StoreUnavailable = 5013412;
    public const int Purchased = 5013416;
    public const int PurchasedPuzzles = 5013417;
}

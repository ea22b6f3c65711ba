namespace GreyBastion.Domain;

/// <summary>The texts of the red chest.</summary>
public static class ChestTexts
{
    public const int Unlocked = 7401;
    public const int EquipNewGear = 7516;
    public const int RedChest = 5017701;
    public const int HoldsAllThis = 5017702;
    public const int FirstIsFree = 5017703;
    public const int YouHave = 5017704;
    public const int LeaveIt = 5017705;
    public const int Unlock = 5017706;
    public const int OpenBagWith = 5017707;
    public const int HoldForBag = 5083003;
}

namespace GreyBastion.Domain;

/// <summary>Text ids of Places.txt: the map, characters and bosses.</summary>
public static class PlaceTexts
{
    public const int NotEnoughEnergy = 7957;
    public const int Ysolde = 500001;
    public const int Brennick = 500103;
    public const int Skyhacker = 500104;
    public const int Darkwalker = 500105;
    public const int RedQueen = 500111;
    public const int UnitNine = 500113;
    public const int Wade = 500114;
    public const int Foreman = 2401401;
}

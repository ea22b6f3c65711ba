namespace GreyBastion.Domain;

/// <summary>Text ids of Save.txt: problems with the save folder.</summary>
public static class SaveTexts
{
    public const int AlreadyRunning = 5012101;
    public const int Unreadable = 5012102;
    public const int PlayWithoutSaving = 5012103;
    public const int WriteFailed = 5012104;
    public const int WriteRecovered = 5012105;
    public const int Incomplete = 5043001;
    public const int RoomBroken = 5043002;
    public const int HubBroken = 5043003;
    public const int Lost = 5043004;
    public const int NewGame = 5043005;
}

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
    public const int NotSaved = 5043006;
    public const int DiskFull = 5043007;
    public const int FolderLocked = 5043008;
    public const int OtherProblem = 5043009;
    public const int KeepPlaying = 5043010;
    public const int QuitUnsaved = 5043011;
    public const int TryAgain = 5043012;
    public const int FileRejected = 5043013;
    public const int FileInUse = 5043014;
}

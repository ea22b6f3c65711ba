namespace GreyBastion.Domain;

/// <summary>Text ids of the maps, the mission pages and the energy popup.</summary>
public static class MapTexts
{
    public const int Chapter = 201407;
    public const int Floor = 7124;
    public const int Normal = 7501;
    public const int Hard = 7502;
    public const int TheTower = 7503;
    public const int Boss = 7916;
    public const int Mission = 27049;
    public const int NextPointIn = 7426;
    public const int UseBar = 7018;
    public const int EnergyNeeded = 201319;
    public const int CompleteFloorFirst = 1334;
    public const int AttemptsLeft = 201130;
    public const int ResetQuestion = 201588;
    public const int AttemptsReset = 201599;
    public const int Start = 5018001;
    public const int PreviousChapter = 5018002;
    public const int NextChapter = 5018003;
    public const int BeatBossToReplay = 5018004;
    public const int WinPreviousFirst = 5018005;
    public const int Refill = 5018006;
    public const int EnergyFull = 5018007;
    public const int NoBars = 5018008;
    public const int Tower = 5018009;
    public const int Stars = 5018010;

    /// <summary>The id of a mission type's name.</summary>
    public static int TypeName(QuestType type) => 10000100 + (int)type;
}

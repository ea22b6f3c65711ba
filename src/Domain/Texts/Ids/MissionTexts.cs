namespace GreyBastion.Domain;

/// <summary>Text ids of Missions.txt: floors, contracts, challenges and quests.</summary>
public static class MissionTexts
{
    public const int ClearFirstArea = 83219;
    public const int ClearSecondArea = 83220;

    /// <summary>The id of a floor's name.</summary>
    public static int FloorName(int floor) => 400000 + floor;

    /// <summary>The id of a challenge's description.</summary>
    public static int Challenge(QuestCounterType challenge) => 300000 + (int)challenge;
}

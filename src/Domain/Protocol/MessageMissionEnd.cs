namespace GreyBastion.Domain;

/// <summary>The result of a mission, raid, draw or item use. Each request uses only the fields it needs.</summary>
public sealed class MessageMissionEnd : AbstractContent
{
    public int missionId;

    /// <summary>"OK", with values behind it where a request says so; anything else is a refusal.</summary>
    public string status = "";

    public int score;
    public int addCoin;
    public int addExp;
    public int addGem;
    public List<GameItem> loot = [];

    /// <summary>
    /// Of a mission, the reward for the first three stars: below 0 so many gems, else an item; then "#" and the rage points. Of a raid, when
    /// energy was last recharged. Of a rune draw, the new count of draws, "#" and what was spent.
    /// </summary>
    public string threeStarReward = "";

    public int reachFloor;
    public int latestIntroStep;
    public int requireBackToBase;
    public int battleTimes;
    public List<int> cardLong = [];
    public int warriorLv;
    public int warriorExp;
    public int userSoul;
    public int userSetting;
}

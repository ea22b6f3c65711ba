namespace GreyBastion.Domain;

/// <summary>A story that somebody in the basement tells.</summary>
public sealed class GameStory
{
    public int gameStoryId;
    public string gameStoryTitle = "";

    /// <summary>The mission whose win it is about; 0 for a story that can always be told.</summary>
    public int gameQuestId;

    /// <summary>The character who tells it.</summary>
    public NPCType gameStoryNPCNAme = NPCType.Story;

    /// <summary>The dialogues by their numbers: 1 is the story, and N + 1 the reply to answer N.</summary>
    public Dictionary<int, List<GameStoryLine>> gameStorySpeech = [];
}

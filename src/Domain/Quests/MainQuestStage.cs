namespace GreyBastion.Domain;

/// <summary>A stage of the main quest, numbered from 1, with its tasks and rewards.</summary>
public sealed record MainQuestStage(int Number, IReadOnlyList<QP_Data_Quest> Tasks, int Gems, int Gift, EmojiType Emote)
{
    /// <summary>Whether it is ahead or unfinished, claimable, or claimed.</summary>
    public RewardState State(UserProfile profile) =>
        Rewards.StateOf(
            Number < MainQuest.Progress(profile),
            Number == MainQuest.Progress(profile) && Tasks.All(task => task.IsComplete(profile))
        );
}

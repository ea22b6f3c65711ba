using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A preview of what the time away has earned. It pays nothing, and only the developer console opens it.</summary>
[Template("Prefabs/UIShare/VL_TimedReward")]
public sealed class VL_TimedReward : DialogPage
{
    /// <summary>The popup; <see cref="Page.Closed"/> reports its closing.</summary>
    public VL_TimedReward()
        : base(QuestTexts.TimedReward, 600)
    {
        var rewards = OfflineReward.GetOfflineReward();
        Content =
        [
            new Label($"{(Text)QuestTexts.WhileAway}: <b>{GetTextUtils.ToTimeLeft(OfflineReward.Away)}</b>", 18) { Align = Align.Centre },
            new Row(Style.Space, Align.Centre)
            {
                IsActive = OfflineReward.IsReady,
                Children = [.. rewards.Select(static reward => new VL_SimpleItemIcon(reward, 88))],
            },
            new TimeLeftLabel(QuestTexts.NextRewardIn, static () => VL_TimeUtils.Now + OfflineReward.Wait)
            {
                Align = Align.Centre,
                IsActive = !OfflineReward.IsReady,
            },
            new Note(QuestTexts.PreviewOnly) { Align = Align.Centre },
        ];
        Buttons =
        [
            new TextButton(QuestTexts.Claim) { DisabledReason = static () => QuestTexts.PreviewOnly },
            new TextButton(QuestTexts.ClaimTwice, Icons.Play) { DisabledReason = static () => QuestTexts.PreviewOnly },
        ];
    }
}

using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Offers what the time away has earned, or tells when there will be something.</summary>
public sealed class VL_PopupOfflineReward : DialogPage
{
    private bool isShownReady;

    public VL_PopupOfflineReward()
        : base(HubTexts.OfflineReward, 600) { }

    /// <inheritdoc/>
    public override void Refresh()
    {
        isShownReady = OfflineReward.IsReady;
        Body.SetChildren([
            new PrizeShowcase(StaticWeaponData.COIN_ITEMID, isShownReady ? Style.Price : Style.Faint, 150),
            isShownReady
                ? new Label($"{(Text)QuestTexts.WhileAway}: <b>{GetTextUtils.ToTimeLeft(OfflineReward.Away)}</b>", 18)
                {
                    Align = Align.Centre,
                }
                : new TimeLeftLabel(QuestTexts.NextRewardIn, static () => VL_TimeUtils.Now + OfflineReward.Wait, 18)
                {
                    Align = Align.Centre,
                },
            new Bar { Fill = (float)OfflineReward.Away.TotalMinutes / OfflineReward.MaxMinutes, Colour = Style.Price },
            new Note(QuestTexts.OfflineHint) { Align = Align.Centre },
            new RewardRow(OfflineReward.GetOfflineReward(), 88, Align.Centre) { IsActive = isShownReady },
        ]);
        ButtonRow.SetChildren(
            isShownReady
                ?
                [
                    new TextButton(QuestTexts.Claim) { Grow = 1, Clicked = () => getReward(twice: false) },
                    new AdButton(QuestTexts.ClaimTwice)
                    {
                        Grow = 1,
                        IsMain = true,
                        Clicked = () => OneAdsManager.PlayAds(() => getReward(twice: true)),
                    },
                ]
                : [new TextButton(CommonTexts.Ok) { Grow = 1, Clicked = Close }]
        );
    }

    /// <inheritdoc/>
    protected override void OnTick()
    {
        if (isShownReady != OfflineReward.IsReady)
            Refresh();
    }

    [HubButton(HubSlot.OfflineReward)]
    private static HubLink InHub() =>
        new(static () => new VL_PopupOfflineReward().Open()) { Badge = static () => OfflineReward.IsReady ? 1 : 0 };

    private void getReward(bool twice)
    {
        RewardDisplay.Announce(OfflineReward.Claim(twice));
        Close();
    }
}

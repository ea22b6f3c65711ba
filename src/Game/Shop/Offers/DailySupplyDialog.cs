namespace GreyBastion.Game;

/// <summary>Lists today's free supply and claims it.</summary>
public sealed class DailySupplyDialog : DialogPage
{
    /// <summary>The supply at the base's current reputation.</summary>
    public DailySupplyDialog()
        : base(ShopTexts.DailySupply, 520)
    {
        var reputation = SaveDataManager.GetProfile().basementReputation;
        Content =
        [
            new RewardRow(FreeOffers.DailySupply(reputation, SoloPlay.IsOn), 88, Align.Centre),
            new Note(GameLanguageManager.Format(ShopTexts.AboutReputation, ("<VALUE>", $"{reputation:n0}")), Style.Body)
            {
                Align = Align.Centre,
            },
        ];
        Buttons =
        [
            new TextButton(ShopTexts.Claim)
            {
                IsMain = true,
                Height = 48,
                Clicked = ClaimDailySupply,
            },
        ];
    }

    private void ClaimDailySupply()
    {
        Close();
        MessageManager.GetData(ActionType.GetFreeDailySupply);
    }
}

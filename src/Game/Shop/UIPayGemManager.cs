namespace GreyBastion.Game;

/// <summary>Asks to pay gems. The action takes them itself; without enough gems the box stays open and offers the store.</summary>
public sealed class UIPayGemManager : PromptDialog
{
    private UIPayGemManager(int gems, Text title, Text content, Action? yes)
        : base(title, content)
    {
        Content = [new CostDisplay(Cost.Gems(gems))];
        Buttons =
        [
            CancelButton(CommonTexts.Cancel),
            AsMain(new(CommonTexts.Confirm) { Clicked = () => OnClickYes(gems, yes) }, Cost.Gems(gems)),
        ];
    }

    /// <summary>Shows the box.</summary>
    public static void AskToPayGem(int gems, Text title, Text content, Action? yes) =>
        new UIPayGemManager(gems, title, content, yes).Open();

    [PageSample]
    private static void Sample() => AskToPayGem(50, CommonTexts.Buy, AccountTexts.AreYouSure, null);

    private void OnClickYes(int gems, Action? yes)
    {
        if (Shortage.Of(Cost.Gems(gems)) > 0)
            UIActionMessageManager.ActionMessage(
                ShopTexts.NeedsGems,
                PressCost.Money,
                GemShop.GoShopBuyGemPage,
                ShopTexts.GoToStore,
                ShopTexts.NotNow
            );
        else
            Answer(yes);
    }
}

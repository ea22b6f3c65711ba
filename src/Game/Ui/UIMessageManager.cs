namespace GreyBastion.Game;

/// <summary>
/// The messages that every scene can show: the toast, the boss name, the upgrade message, the yes/no dialog, and the dialog for missing
/// currency.
/// </summary>
public sealed class UIMessageManager : Behaviour
{
    private const float FadeIn = 0.3f,
        FadePanel = 0.4f,
        BossNameTime = 4,
        UpgradeTime = 2;

    private static readonly Singleton<UIMessageManager> singleton = new();

    public required Label messageText,
        bossNameLabel,
        upgradeText,
        missing_GemValue,
        missing_PvpCashValue,
        buyCoins_CoinsValue,
        buyCoins_GemValue;
    public required Element messageGroup,
        bossNameGroup,
        upgradeGroup,
        MissingGroup,
        gem_Group,
        pvpCash_Group,
        buyCoins_Group,
        YesNo_Group;

    /// <summary>Content, yes button, no button and title.</summary>
    public required Label[] YesNo_Text;

    /// <summary>What the yes and the no button run.</summary>
    public Action? YesNo_YesAc,
        YesNo_NoAc;

    private int buyCoin;
    private Action? _yesAction;

    /// <summary>The current instance; null in scenes without one.</summary>
    public static UIMessageManager? instance
    {
        get => singleton.Value;
        private set => singleton.Value = value;
    }

    /// <summary>The page that opened the dialog; it is hidden while the gem shop is open.</summary>
    public SceneObject? previousResumeObject
    {
        get => field.Alive();
        private set;
    }

    /// <summary>Opens the store that sells gems; it returns to the page that it is given.</summary>
    public Action<SceneObject?>? OpenGemShop { get; set; }

    /// <summary>Shows one line for some seconds. A new one takes the place of the old.</summary>
    public void StartMessage(string message, float seconds)
    {
        messageGroup.IsActive = false;
        TextInputHelper.InputText(messageText, message);
        CommonUtil.FadeInAndShow(messageGroup, FadeIn);
        Tween.Delay(messageGroup, seconds, () => messageGroup.IsActive = false);
    }

    /// <summary>Announces a boss.</summary>
    public void ShowBossName(string name)
    {
        bossNameGroup.IsActive = false;
        TextInputHelper.InputText(bossNameLabel, name);
        CommonUtil.FadeInAndShow(bossNameGroup, FadeIn);
        Tween.Delay(bossNameGroup, BossNameTime, () => CommonUtil.FadeOutAndDisable(bossNameGroup, FadeIn));
    }

    /// <summary>Shows an upgrade message.</summary>
    public void UpgradeMessage(string text)
    {
        upgradeGroup.IsActive = false;
        TextInputHelper.InputText(upgradeText, text);
        CommonUtil.FadeInFromLarge(upgradeGroup, FadeIn, 0, 1.3f, 1);
        upgradeGroup.IsActive = true;
        Tween.Delay(upgradeGroup, UpgradeTime, () => upgradeGroup.IsActive = false);
    }

    /// <summary>Tells how many gems are missing.</summary>
    /// <param name="missing">The amount.</param>
    /// <param name="then">Runs on the way to the gem shop.</param>
    /// <param name="resume">The page that asks.</param>
    public void MissingGemPage(int missing, Action? then, SceneObject? resume)
    {
        TextInputHelper.InputText(missing_GemValue, missing.ToString());
        OpenMissing(gem_Group, then, resume);
    }

    /// <summary>Tells how many points of the arena are missing.</summary>
    /// <inheritdoc cref="MissingGemPage"/>
    public void MissingPvpCashPage(int missing, Action? then, SceneObject? resume)
    {
        TextInputHelper.InputText(missing_PvpCashValue, missing.ToString());
        OpenMissing(pvpCash_Group, then, resume);
    }

    /// <summary>Offers missing coins for gems; <paramref name="then"/> runs once they are bought.</summary>
    public void BuyCoinsWithGem(int coins, Action? then)
    {
        buyCoin = coins;
        var price = CommonUtil.CalculateGemForCoin(coins);
        buyCoins_GemValue.Colour = SaveDataManager.GetProfile().userGem < price ? Style.Error : Style.TextColour;
        TextInputHelper.InputText(buyCoins_CoinsValue, $"{coins:n0}");
        TextInputHelper.InputText(buyCoins_GemValue, $"{price:n0}");
        OpenMissing(buyCoins_Group, then, previousResumeObject);
    }

    /// <summary>Buys the offered coins; with too few gems the offer stays open.</summary>
    public void BuyButton()
    {
        if (SaveDataManager.GetProfile().userGem < CommonUtil.CalculateGemForCoin(buyCoin))
            StartMessage(GameLanguageManager.GetStringById(ShopTexts.NotEnoughGems), 2);
        else
            CommonStoreManager.HandleBuyCoinsWithGem(new() { int1 = buyCoin });
    }

    /// <summary>Applies a coin purchase and resumes the action that needed the coins.</summary>
    public void SuccessfulBuyCoinWithGem(IntD123 totals, int coins)
    {
        var profile = SaveDataManager.GetProfile();
        (profile.userCoin, profile.userGem) = (totals.int1, totals.int2);
        StartMessage(
            GameLanguageManager
                .GetStringById(GearTexts.Received)
                .Replace("<ITEM>", GameLanguageManager.GetStringById(CommonTexts.Coins))
                .Replace("<NUMBER>", coins.ToString()),
            2
        );
        WaitBuyCoinActionAndDoOtherAction();
        SoundHandler.instance?.PlaySuccessGain();
    }

    /// <summary>Closes the dialog and runs the action that was waiting for the currency.</summary>
    public void WaitBuyCoinActionAndDoOtherAction()
    {
        var then = _yesAction;
        ExitOnly();
        previousResumeObject = null;
        then?.Invoke();
    }

    /// <summary>Leaves the panel for the gem shop.</summary>
    public void GoToGemShop()
    {
        var then = _yesAction;
        ExitOnly();
        OpenGemShop?.Invoke(previousResumeObject);
        then?.Invoke();
        if (OpenGemShop != null && previousResumeObject is { } page)
            page.IsActive = false;
    }

    /// <summary>Closes the dialog and forgets the calling page.</summary>
    public void CancelButton()
    {
        ExitOnly();
        previousResumeObject = null;
    }

    /// <summary>Closes the panel.</summary>
    public void ExitOnly()
    {
        BackBtnScript.StaticRemoveExit(CancelButton);
        CommonUtil.FadeOutAndDisable(MissingGroup, FadePanel);
        _yesAction = null;
    }

    /// <summary>Asks a question under the usual title.</summary>
    public void MakeYesNoBox(string content, Action? yes) =>
        MakeYesNoBox(content, GameLanguageManager.GetStringById(AccountTexts.AreYouSure), yes);

    /// <summary>Asks a question with the usual answers.</summary>
    public void MakeYesNoBox(string content, string title, Action? yes) =>
        MakeYesNoBox(
            content,
            title,
            GameLanguageManager.GetStringById(CommonTexts.Yes),
            GameLanguageManager.GetStringById(CommonTexts.No),
            yes,
            null
        );

    /// <summary>Asks a question. There is one box: a new question takes the place of the old. Going back says no.</summary>
    public void MakeYesNoBox(string content, string title, string yesText, string noText, Action? yes, Action? no)
    {
        foreach (var (label, text) in YesNo_Text.Zip([content, yesText, noText, title]))
            TextInputHelper.InputText(label, text);
        YesNo_Text[3].IsActive = title.Length > 0;
        (YesNo_YesAc, YesNo_NoAc) = (yes, no);
        BackBtnScript.StaticRemoveExit(YesNo_PressNo);
        BackBtnScript.StaticAddExit(YesNo_PressNo);
        CommonUtil.FadeInAndShow(YesNo_Group, FadeIn);
    }

    /// <summary>Answers yes.</summary>
    public void YesNo_PressYes() => Answer(YesNo_YesAc);

    /// <summary>Answers no.</summary>
    public void YesNo_PressNo() => Answer(YesNo_NoAc);

    /// <inheritdoc/>
    protected override void OnCreate() => instance = this;

    /// <summary>The dialog closes first, so that it can't be answered twice and the answer may open the next question.</summary>
    private void Answer(Action? answer)
    {
        if (!YesNo_Group.IsActive || !YesNo_Group.BlocksTouches)
            return;
        BackBtnScript.StaticRemoveExit(YesNo_PressNo);
        CommonUtil.FadeOutAndDisable(YesNo_Group, FadeIn);
        answer?.Invoke();
    }

    private void OpenMissing(Element page, Action? then, SceneObject? resume)
    {
        foreach (var group in (ReadOnlySpan<Element>)[gem_Group, pvpCash_Group, buyCoins_Group])
            group.IsActive = ReferenceEquals(group, page);
        (_yesAction, previousResumeObject) = (then, resume);
        BackBtnScript.StaticAddExit(CancelButton);
        CommonUtil.FadeInAndShow(MissingGroup, FadePanel);
    }
}

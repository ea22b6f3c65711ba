namespace GreyBastion.Ui;

/// <summary>The messages of every scene: the toast, the boss name, the upgrade caption and the yes/no box.</summary>
public sealed partial class UIMessageManager : Behaviour
{
    private const float FadeTime = 0.3f;
    private const float BossNameTime = 4;
    private const float UpgradeTime = 2;

    private static readonly Singleton<UIMessageManager> singleton = new();

    private Headline? boss;

    /// <summary>The current instance; null in scenes without one.</summary>
    public static UIMessageManager? instance => singleton.Value;

    /// <summary>Shows one line for some seconds. A new one takes the place of the old.</summary>
    public void StartMessage(string message, float seconds)
    {
        TextInputHelper.InputText(messageText, message);
        messagePanel.Top = ScreenPlaces.Toast;
        Fades.FadeInAndShow(messageGroup, FadeTime);
        Tween.Delay(messageGroup, seconds, () => messageGroup.IsActive = false);
    }

    /// <summary>Announces a boss.</summary>
    public void ShowBossName(string name)
    {
        Headlines.Say(
            boss = new(Show, () => Fades.FadeOutAndDisable(bossNameGroup, Headlines.Pause), BossNameTime)
            {
                Rank = HeadlineRank.Now,
                Patience = BossNameTime,
            }
        );

        void Show()
        {
            TextInputHelper.InputText(bossNameLabel, name);
            bossNameColumn.Top = ScreenPlaces.Headline;
            Fades.FadeInAndShow(bossNameGroup, FadeTime);
        }
    }

    /// <summary>Leaves the name to the boss's health bar.</summary>
    public void HideBossName() => Headlines.Drop(boss);

    /// <summary>Shows a short caption after an upgrade.</summary>
    public void UpgradeMessage(string text)
    {
        Headlines.Say(
            new(Show, () => Fades.FadeOutAndDisable(upgradeGroup, Headlines.Pause), UpgradeTime)
            {
                Rank = HeadlineRank.Now,
                IsOverPages = true,
            }
        );

        void Show()
        {
            TextInputHelper.InputText(upgradeText, text);
            Fades.FadeInFromLarge(upgradeGroup, FadeTime, 0, 1.3f, 1);
            upgradeGroup.IsActive = true;
        }
    }

    /// <summary>Asks a question under the default title.</summary>
    public void MakeYesNoBox(Text content, Action? yes) => MakeYesNoBox(content, AccountTexts.AreYouSure, yes);

    /// <summary>Asks a question with the default answers.</summary>
    public void MakeYesNoBox(Text content, Text title, Action? yes) =>
        MakeYesNoBox(content, title, CommonTexts.Yes, CommonTexts.No, yes, null);

    /// <summary>Asks a question. There is one box: a new question replaces the old one.</summary>
    public void MakeYesNoBox(Text content, Text title, Text yesText, Text noText, Action? yes, Action? no) =>
        new YesNoDialog(content, title, yesText, noText, yes, no).Open();

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;
}

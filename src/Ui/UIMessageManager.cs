namespace GreyBastion.Ui;

/// <summary>The messages of every scene: the toast, the boss name, the upgrade caption and the yes/no box.</summary>
public sealed partial class UIMessageManager : Behaviour
{
    private const float FadeTime = 0.3f,
        MessageTime = 2,
        BossNameTime = 4,
        UpgradeTime = 2;

    private const int TicksBetweenLooks = 6;

    private static readonly Singleton<UIMessageManager> singleton = new();

    private Headline? bossName;
    private bool isFromFight;

    /// <summary>The boss that is announced right now, whose health bar needn't repeat the name.</summary>
    public static string? AnnouncedBoss => singleton.Value is { bossNameGroup.IsActive: true } layer ? layer.bossNameLabel.Shown : null;

    /// <summary>The layer of these messages, created on first use, so that none is lost.</summary>
    private static UIMessageManager Layer => singleton.Value ?? World.Current.Add(Make()).Get<UIMessageManager>()!;

    /// <summary>Shows one line for some seconds, or for as long as it takes to read. A new one takes the place of the old.</summary>
    public static void StartMessage(Text message, float seconds = MessageTime)
    {
        var (group, label) = (Layer.messageGroup, Layer.messageText);
        Layer.isFromFight = PageStack.Top == null && PageStack.Fight is { IsRunning: true, IsTelling: false };
        TextInputHelper.InputText(label, message.ToString());
        Layer.PlaceMessage();
        Fades.FadeInAndShow(group, FadeTime);
        Tween.Delay(group, ReadingTime.Of(label.Shown, seconds), () => group.IsActive = false);
    }

    /// <summary>Announces a boss.</summary>
    public static void ShowBossName(string name)
    {
        var layer = Layer;
        layer.bossName = new(Show, Hide, BossNameTime)
        {
            Rank = HeadlineRank.Now,
            Patience = BossNameTime,
            // It stands where the player does once the fight goes on.
            When = static () => Headlines.IsFightHeld,
        };
        Headlines.Say(layer.bossName);

        void Show()
        {
            TextInputHelper.InputText(layer.bossNameLabel, name);
            Fades.FadeInAndShow(layer.bossNameGroup, FadeTime);
        }

        void Hide() => Fades.FadeOutAndDisable(layer.bossNameGroup, Headlines.Pause);
    }

    /// <summary>Takes a boss's name away, before the player stands under it.</summary>
    /// <param name="atOnce">Whether there is no time to fade it out, as the player stands there already.</param>
    public static void HideBossName(bool atOnce = false)
    {
        if (singleton.Value is not { } layer)
            return;
        Headlines.Drop(layer.bossName);
        if (!atOnce)
            return;
        Tween.Cancel(layer.bossNameGroup);
        layer.bossNameGroup.IsActive = false;
    }

    /// <summary>Shows a short caption after an upgrade.</summary>
    public static void UpgradeMessage(string text)
    {
        var layer = Layer;
        Headlines.Say(
            new(Show, () => Fades.FadeOutAndDisable(layer.upgradeGroup, Headlines.Pause), UpgradeTime)
            {
                Rank = HeadlineRank.Now,
                // Levels that go on while the key is held leave it standing.
                Subject = text,
                IsLatest = true,
                StaysOn = true,
                IsOverPages = true,
            }
        );

        void Show()
        {
            TextInputHelper.InputText(layer.upgradeText, text);
            layer.PlaceUpgrade();
            Fades.FadeInFromLarge(layer.upgradeGroup, FadeTime, 0, 1.3f, 1);
            layer.upgradeGroup.IsActive = true;
        }
    }

    /// <summary>Asks a question under the default title.</summary>
    public static void MakeYesNoBox(Text content, PressCost cost, Action? yes) => MakeYesNoBox(content, AccountTexts.AreYouSure, cost, yes);

    /// <summary>Asks a question with the default answers.</summary>
    public static void MakeYesNoBox(Text content, Text title, PressCost cost, Action? yes, Action? no = null) =>
        new YesNoDialog(content, title, CommonTexts.Yes, CommonTexts.No, cost, yes, no).Open();

    /// <summary>
    /// What was said in a fight would cover the page or scene that ends or interrupts it. Anything else makes way for the page or the room that comes after it.
    /// </summary>
    protected override void OnFrame()
    {
        if (isFromFight && messageGroup.IsActive && (PageStack.Top is not (null or DialogPage) || PageStack.Fight is { IsTelling: true }))
            messageGroup.IsActive = false;
        else if (messageGroup.IsActive && Clock.Ticks % TicksBetweenLooks == 0)
            PlaceMessage();
        if (upgradeGroup.IsActive && Clock.Ticks % TicksBetweenLooks == 0)
            PlaceUpgrade();
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        singleton.Value = this;
        World.Current.Stage.KeepClear(messagePanel);
    }

    /// <summary>Whoever upgrades again at once reads the next price below it.</summary>
    private void PlaceUpgrade()
    {
        (upgradePanel.Top, var aside) = PageStack.Top is DialogPage dialog
            ? ScreenPlaces.OnPage(dialog, upgradePanel.Size)
            : (ScreenPlaces.Headline, 0);
        upgradePanel.Offset = new(aside, 0);
    }

    private void PlaceMessage()
    {
        (messagePanel.Top, var aside) = ScreenPlaces.Toast(messagePanel.Size.X);
        messagePanel.Offset = new(aside, 0);
    }
}

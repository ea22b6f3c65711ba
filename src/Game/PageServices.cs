namespace GreyBastion.Game;

/// <summary>Registers all templates, and connects the interface and the features to the game.</summary>
public static class PageServices
{
    /// <summary>Registers the templates and connects every world that is created from now on. Call it once per process.</summary>
    public static void Install()
    {
        TemplateAttribute.ProvideAll();
        EnemyUnit.Provide();
        CutsceneCatalogue.Provide();
        Projectiles.Provide();
        ThrowableItems.Provide();
        ItemSprites.Provide();
        World.Created += Connect;
    }

    private static void Connect(World world)
    {
        var pages = world.Interface;
        pages.TextOf = GameLanguageManager.GetStringById;
        pages.PlaySound = static name => SoundHandler.Play(name);
        pages.ShowMessage = static text => UIMessageManager.StartMessage(text);
        (pages.HoldHint, pages.PressesTwice) = (PressHints.HoldHint, static () => PressHints.PressesTwice);
        pages.WriteOnScreen = static field => new ScreenKeyboard(field).Open();
        PageStack.Fight = new FightBelowPages();
        world.AskToClose = NewSettingUI.AskToClose;
        ConnectFeatures(PlayEvents.Current);
        ProfileEvents.Current.AchievementFilled += UIAchievementNoticeManager.Announce;
        ProfileEvents.Current.SentToMail += static () => VL_TopNoticeManager.instance.AddNotice((Text)BagTexts.SentToMail);
        ProfileEvents.Current.EquipmentChanged += static fromMenu =>
            BattleManager.instance?.player?.Stats.RefreshWeaponAndEquipmentAbilities(fromMenu);
    }

    private static void ConnectFeatures(PlayEvents play)
    {
        play.HubEntered += static () => new NewMainUI().Open();
        play.BasementBuilt += static basement => basement.Attach(new FeatureNews());
        play.HubEntered += HomeGains.Show;
        play.BasementBuilt += static _ => HomeGains.Show();
        play.HudBuilt += static hud => hud.Add(QP_DailyPanel.InBasement());
        play.HubFailed += StartFlow.LeaveBrokenHub;
        play.Stepped += static () => IntroManager.instance?.IncreaseStepByOne();
        play.ActionUsed += static action => IntroManager.instance?.Prompt.Used(action);
        play.QuestStepTaken += MasterQuestHelper.Report;
        play.ChoicesOpened += HomeLessons.CheckWeaponShopTutorial;
        play.MissionStarted += LiftOffers.CountMissionStart;
        play.PaidUnseen += HomeGains.Add;
        play.MissionWon += MasterQuestHelper.ReportKills;
        play.FindAdvice = LossAdvice.Find;
        play.Raided += static () => QP_DailyPanel.ALLOW_FRESH_DAILYMISSION = true;
        play.ItemInspected += QP_PopUpDetail.ShowLite;
    }
}

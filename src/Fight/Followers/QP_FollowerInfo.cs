namespace GreyBastion.Fight;

/// <summary>The follower page: the two slots, and for the selected one training, the choice of follower and its weapon.</summary>
[Template("Prefabs/UIShare/QP_FollowerInfo")]
public sealed class QP_FollowerInfo : FullPage
{
    private const int TrainingTab = 0,
        ChooserTab = 1,
        StyleTab = 2;

    private readonly FollowerVisit visit = new();
    private readonly TabBar tabs = new(FollowerTexts.Training, FollowerTexts.Change, FollowerTexts.Styles);
    private readonly FollowerSlotPanel[] slots;
    private readonly FollowerTrainingPanel training;
    private readonly QP_FollowerChange chooser;
    private readonly QP_FollowerStyleChange styles;
    private readonly Section panel;
    private int currentFollowerPage;

    public QP_FollowerInfo()
        : base(FollowerTexts.Title)
    {
        Help = FollowerTexts.Help;
        slots = [new(0, () => CreateDisplayFollower(0)), new(1, () => CreateDisplayFollower(1))];
        (training, chooser, styles) = (new(visit, Refresh) { Grow = 1 }, new(visit, Choose) { Grow = 1 }, new(Wear));
        tabs.Changed = _ => Refresh();
        Attach(visit);
        tabs[TrainingTab].DisabledReason = tabs[StyleTab].DisabledReason = () => idFollow == 0 ? FollowerTexts.ChooseFirst : default(Text);
        panel = new()
        {
            Grow = 1,
            Padding = new(20, 10, 20, 20),
            Children = [tabs, training, chooser, styles],
        };
        Content = [.. slots, panel];
    }

    private int idFollow => SaveDataManager.GetProfile().followerUsings[currentFollowerPage];

    /// <summary>Opens the page; the first follower introduces herself if she hasn't yet.</summary>
    public static void StartPanel()
    {
        if (QP_FollowerIntro.CheckIfNeedFollowerIntro())
            QP_FollowerIntro.TellIntro(StartPanel);
        else
            new QP_FollowerInfo().Open();
    }

    /// <inheritdoc/>
    public override void Refresh()
    {
        foreach (var (index, slot) in slots.Index())
            slot.Show(visit, index == currentFollowerPage);
        (training.IsActive, chooser.IsActive, styles.IsActive) = (
            tabs.Selected == TrainingTab,
            tabs.Selected == ChooserTab,
            tabs.Selected == StyleTab
        );
        if (training.IsActive)
            training.Show(idFollow);
        else if (chooser.IsActive)
            chooser.FillFollowerData();
        else
            styles.FillStyleData(idFollow);
        // Without manuals and gifts, only another follower is left to choose.
        FirstFocus = training is { IsActive: true, HasGifts: false } ? tabs[ChooserTab] : null;
    }

    /// <inheritdoc/>
    protected override void OnOpen() => FollowerHelper.CheckDefaultFollow(SaveDataManager.GetProfile());

    /// <inheritdoc/>
    protected override void OnClose() => visit.Send();

    [HubButton(HubSlot.Follower)]
    private static HubLink InHub() => new(StartPanel) { Badge = static () => QP_FollowerIntro.CheckIfNeedFollowerIntro() ? 1 : 0 };

    /// <summary>Selects a slot. From an empty one, and from the selected one, keys and gamepad go on to what can be done with it.</summary>
    private void CreateDisplayFollower(int slot)
    {
        var leadsOn = slot == currentFollowerPage;
        currentFollowerPage = slot;
        if (idFollow == 0)
            (tabs.Selected, leadsOn) = (ChooserTab, true);
        Refresh();
        if (leadsOn && World.Current.Input.UsesKeys)
            World.Current.Interface.FocusFirst(panel);
    }

    private void Choose(int followerId)
    {
        visit.Choose(currentFollowerPage, followerId);
        SoundHandler.instance?.PlayChangeSlot();
        Refresh();
    }

    private void Wear(int styleId)
    {
        visit.ConfirmChangeStyle(idFollow, styleId);
        Refresh();
    }
}

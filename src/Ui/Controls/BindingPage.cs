namespace GreyBastion.Ui;

/// <summary>A page that rebinds the actions of one device. It edits a copy, which only Save puts into use.</summary>
public abstract class BindingPage<TAction> : FullPage
    where TAction : struct, Enum
{
    private readonly List<Action> refreshers = [];

    protected BindingPage(int title, int hint)
        : base(title) => (Subtitle, Currencies) = (hint, []);

    /// <summary>Whether the copy differs from what is in use.</summary>
    protected abstract bool HasChanges { get; }

    /// <summary>An input that several actions share, and those actions; no actions when there is none.</summary>
    protected abstract (string Input, IReadOnlyList<TAction> Actions) Shared { get; }

    /// <summary>The names of the actions on this page.</summary>
    protected Dictionary<TAction, Text> Names { get; } = [];

    /// <summary>Says which actions share an input.</summary>
    protected Note Conflict { get; } = new() { Colour = Style.Error.Mix(Style.TextColour, 0.35f) };

    /// <inheritdoc/>
    public override void Refresh()
    {
        refreshers.ForEach(static refresh => refresh());
        var (input, actions) = Shared;
        Conflict.IsActive = actions.Count > 0;
        Conflict.Text = GameLanguageManager.Format(
            KeyTexts.UsedTwice,
            ("<KEY>", input),
            ("<ACTIONS>", string.Join(", ", actions.Select(action => $"\"{Names[action]}\"")))
        );
    }

    /// <summary>Puts the copy into use and stores it.</summary>
    protected abstract void Save();

    /// <inheritdoc/>
    protected override void OnBack()
    {
        if (HasChanges)
            UIMessageManager.MakeYesNoBox(KeyTexts.LeaveUnsaved, "", PressCost.Loss, Close);
        else
            Close();
    }

    /// <summary>Runs an action whenever the page refreshes.</summary>
    protected void OnRefresh(Action refresh) => refreshers.Add(refresh);

    /// <summary>A list of actions.</summary>
    protected static Section Group(params IReadOnlyList<Element> rows) =>
        new()
        {
            Grow = 1,
            Layout = Layout.Column(0),
            Children = rows,
        };

    /// <summary>The name of one of several alike.</summary>
    protected static string Numbered(int text, int number) => $"{(Text)text} {number}";

    /// <summary>The button that saves.</summary>
    /// <param name="grow">Its share of what its row has left.</param>
    /// <param name="whyNot">Why the copy can't be saved, if it can't.</param>
    protected TextButton SaveButton(float grow = 0, Func<Text>? whyNot = null) =>
        new(SettingTexts.Save)
        {
            Grow = grow,
            IsMain = true,
            Height = 56,
            Sound = null,
            DisabledReason = whyNot,
            Clicked = PressSave,
        };

    private void PressSave()
    {
        Save();
        UIMessageManager.StartMessage((Text)SettingTexts.ControlsSaved);
        SoundHandler.instance?.PlayChangeSlot();
    }
}

namespace GreyBastion.Game;

/// <summary>The developer page, toggled with F8. While it exists, the built-in server answers the developers' requests.</summary>
public sealed class DeveloperConsole : Behaviour
{
    private const Key ToggleKey = Key.F8;
    private const int LinesShown = 5;

    private readonly Lazy<ToolTab>[] tabs;
    private readonly List<string> lines = [];
    private readonly Column body = new(0) { Height = 420 };
    private readonly Label status = new()
    {
        Height = 110,
        TextSize = 15,
        Colour = Style.Gain,
    };
    private readonly Backdrop page;
    private Action? resume;
    private PageTrial? trial;

    /// <summary>A console that can also open the given pages.</summary>
    public DeveloperConsole(params IEnumerable<(string Name, Action Open)> pages)
    {
        tabs =
        [
            new(() => new CheatsTab(this)),
            new(() => new BalanceTab(this)),
            new(() => new LootTab(this)),
            new(() => new TablesTab(this)),
            new(() => new PagesTab(this, pages)),
            new(() => new WardrobeTab(this)),
            new(() => new SceneTab(this)),
            new(() => new FigureTab(this)),
            new(() => new TestsTab(this)),
            new(() => new StoryTab(this)),
            new(() => new LogTab(this)),
            new(() => new GainsTab(this)),
            new(() => new RecordsTab(this)),
        ];
        page = new Backdrop
        {
            Name = "Developer",
            Tier = Tier.Dialog,
            Order = 20,
            IsActive = false,
            Children =
            [
                new Panel
                {
                    Width = 1100,
                    Padding = 24,
                    Layout = Layout.Column(14),
                    Shadow = 30,
                    Line = Style.Price.Fade(0.5f),
                    Children =
                    [
                        new TabBar(
                            "Cheats",
                            "Balance",
                            "Loot",
                            "Tables",
                            "Pages",
                            "Wardrobe",
                            "Scene",
                            "Figure",
                            "Tests",
                            "Story",
                            "Log",
                            "Gains",
                            "Records"
                        )
                        {
                            Changed = SwitchTap,
                        },
                        body,
                        status,
                    ],
                },
            ],
        };
    }

    /// <summary>Shows a line below the tabs, and logs it.</summary>
    public void Report(string line)
    {
        Debug.Log(line);
        lines.Add(line);
        status.Text = string.Join('\n', lines.TakeLast(LinesShown));
    }

    /// <summary>Runs a command, with the lines of the last one cleared. A mistyped number or a locked file is reported.</summary>
    internal void Run(Action command)
    {
        lines.Clear();
        status.Text = "";
        try
        {
            command();
        }
        catch (Exception error) when (error is FormatException or OverflowException or SheetException)
        {
            Report(error.Message);
        }
    }

    /// <summary>Closes the page first, for commands whose result is seen in the game.</summary>
    internal void CloseAnd(Action command)
    {
        Close();
        command();
    }

    /// <summary>Closes the page and opens a sample on a copy of the profile. A server's profile can't be copied, so it is refused there.</summary>
    internal void TryOut(Action open)
    {
        if (TheNetworkManager.inst != null)
        {
            Report("Samples open only in the solo game.");
            return;
        }
        Close();
        trial = PageTrial.Begin();
        open();
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        DeveloperTools.IsOn = true;
        Owner.Add(page);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (!World.Current.Input.WasPressed(ToggleKey))
            return;
        if (page.IsActive)
            Close();
        else if (trial.Alive() is { } running && !MapManager.onLoading)
            running.End();
        else if (StaticHelper.HasWarrior && !MapManager.onLoading)
            Open();
    }

    private void SwitchTap(int index)
    {
        var chosen = tabs[index].Value;
        if (chosen.Parent == null)
            body.Add(chosen);
        foreach (var tab in body.Children)
            tab.IsActive = tab == chosen;
    }

    private void Open()
    {
        DeveloperTools.BackUpSave();
        // If another page has already paused the game, that page resumes it.
        resume = InterfaceManager.instance is { IsInControl: true } hud ? hud.PauseForPage() : null;
        page.IsActive = true;
        if (body.Children.Count == 0)
            SwitchTap(0);
        BackBtnScript.StaticAddExit(Close);
    }

    private void Close()
    {
        BackBtnScript.StaticRemoveExit(Close);
        page.IsActive = false;
        resume?.Invoke();
        resume = null;
    }
}

using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The title screen. It waits for a server only when the player has chosen a remote one.</summary>
public sealed class UILoginPage : ScenePage
{
    private const float Inset = 110;

    private readonly Column logoGroup;
    private readonly Column menu;
    private readonly TextButton startButton;
    private readonly Column loadingPart;
    private readonly Bar processBar = new() { Height = 6 };
    private readonly Label loginStatus = new() { IsBold = true, Wraps = false };
    private readonly Note loadingStep = new(size: Style.Body) { Grow = 1 };
    private readonly AccountBar accountBar = new();
    private readonly Row accountRow;

    internal UILoginPage() =>
        Add(
            new SafeArea
            {
                Children =
                [
                    logoGroup = new Column(0, across: Align.Start)
                    {
                        Left = Inset,
                        Top = 110,
                        Children =
                        [
                            new Label(TitleTexts.NameAbove, 62)
                            {
                                Colour = Style.Dim,
                                Wraps = false,
                                LineSpacing = 0.85f,
                            },
                            new Label(TitleTexts.NameBelow, 118)
                            {
                                IsBold = true,
                                Wraps = false,
                                LineSpacing = 0.9f,
                            },
                            new Panel
                            {
                                Width = 96,
                                Height = 4,
                                Corner = 2,
                                Colour = Palette.Fire,
                                Line = Colour.Clear,
                            },
                            new Label(TitleTexts.Tagline, 20)
                            {
                                Height = 60,
                                Colour = Style.Dim,
                                Wraps = false,
                            },
                        ],
                    },
                    menu = new Column(12)
                    {
                        Left = Inset,
                        Bottom = 110,
                        Width = 300,
                        Children =
                        [
                            startButton = new TextButton(TitleTexts.Start, Icons.Play)
                            {
                                IsMain = true,
                                Height = 64,
                                TextSize = Style.Heading,
                                Sound = "MenuEffect/OpenMenu",
                                Clicked = OnClickLogin,
                            },
                            new TextButton(HubTexts.Settings, Icons.Gear)
                            {
                                Height = 46,
                                Clicked = static () => HubButtons.Find(HubSlot.Settings)?.Open(),
                            },
                            new TextButton(HudTexts.QuitGame, Icons.Cross) { Height = 46, Clicked = GameEnd.Quit },
                        ],
                    },
                    loadingPart = new Column(10)
                    {
                        Left = Inset,
                        Bottom = 130,
                        Width = 520,
                        IsActive = false,
                        Children = [new Row { Children = [loadingStep, loginStatus] }, processBar],
                    },
                    accountRow = new Row(10)
                    {
                        Right = Style.Margin,
                        Bottom = Style.Margin,
                        Children = [accountBar, new LanguageList()],
                    },
                ],
            }
        );

    /// <summary>Whether it is signing in or loading.</summary>
    public bool IsBusy => loadingPart.IsActive;

    /// <summary>Starts the game. Every way of signing in ends here, and only the first call counts.</summary>
    public void OnClickLogin()
    {
        if (loadingPart.IsActive)
            return;
        if (ServerChoice.Current != null && !MessageManager.inst.IsLogin)
        {
            SignInFlow.CheckLastLogin();
            return;
        }
        ShowBusy(true, LoadingTexts.Loading);
        ShowProgress(0);
        GameStartUpManager.instance!.StartRoutine(StartFlow.EnterGame(ShowProgress));
    }

    /// <inheritdoc/>
    public override void Refresh() => accountBar.Refresh();

    /// <summary>Replaces the menu with a notice while a sign-in waits for the server.</summary>
    internal void ShowSigningIn(bool isWaiting) => ShowBusy(isWaiting, LinkTexts.SigningIn);

    /// <inheritdoc/>
    protected override void OnOpen()
    {
        GameStartUpManager.StartOnce();
        ServerChoice.RefreshServerDefault();
        SoundHandler.PlayBackgroundMusic("BGM/scifidemo", 1);
    }

    /// <inheritdoc/>
    protected override void OnTick()
    {
        logoGroup.Opacity = Ease.OutQuad(Math.Clamp(Age / 1.5f, 0, 1));
        if (PageStack.Top != this)
            return;
        // The very first press of Enter or A already starts the game.
        if (World.Current.Interface.Focused == null && !World.Current.Input.UsesKeys)
            World.Current.Interface.Focus(startButton);
        if (World.Current.Input.Pad.WasPressed(Gamepad.Start))
            OnClickLogin();
    }

    /// <inheritdoc/>
    protected override void OnBack()
    {
        if (!loadingPart.IsActive)
            BackBtnScript.AskToQuit();
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter) =>
        painter.FillAcross(new(0, 0, Size.X * 0.6f, Size.Y), Colour.Hex(0x04070C, 0.8f), Colour.Hex(0x04070C, 0));

    [Template("Scenes/" + StartFlow.LoginScene)]
    private static SceneObject MakeScene()
    {
        GameResourceStartManager.LoadPrefab(GameResourceStartManager.Messages);
        return new("Title") { Children = [TitleStage.Make(), new UILoginPage()] };
    }

    private void ShowBusy(bool isBusy, Text step)
    {
        menu.IsActive = !isBusy;
        accountRow.IsActive = !isBusy;
        loadingPart.IsActive = isBusy;
        loadingStep.Text = step;
    }

    private void ShowProgress(float progress) => (processBar.Fill, loginStatus.Text) = (0.1f + 0.9f * progress, $"{10 + 90 * progress:0}%");
}

using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>The widget tree.</content>
public sealed partial class UISpeechManager
{
    private const float TimeToAnswer = 15;

    private static readonly (Icon Sign, Colour Colour)[] noticeSigns =
    [
        (Icons.Info, Style.Accent),
        (Icons.Tick, Style.Gain),
        (Icons.Warning, Style.Error),
    ];

    private readonly Element instructionCanvas,
        instructionGroup,
        distanceGroup,
        talkGroup,
        smallTalkGroup,
        buttonGroup,
        characterNameGroup,
        exitMissionButton,
        backHint;
    private readonly Label topLabel,
        distanceLabel,
        talkLabel,
        smallTalkLabel,
        characterNameLabel,
        mainQuestionLabel,
        sharpText;
    private readonly Button touchTalkScreen;
    private readonly TextButton button_1,
        button_2;
    private readonly Row nervousGroup;
    private readonly Bar nervousBar;
    private readonly Label countDownLabel;
    private readonly Panel sharpGroup,
        topPlate;
    private readonly Image sharpIcon,
        directionImage;
    private readonly Label backAction = new(default, Style.Small) { Outline = 1.5f, Wraps = false };
    private readonly KeyCap exitSign = new(),
        backKey = new(),
        walkKey = new() { IsActive = false };
    private readonly TextButton walkButton = new(BasementTexts.GoThere)
    {
        Height = 32,
        TextSize = Style.Small,
        IsFocusable = false,
        IsActive = false,
        Clicked = static () => ObjectiveGuide.current?.GoToObjective(),
    };

    private readonly SceneObject root;

    public UISpeechManager()
    {
        root = new SceneObject("Speech")
        {
            Components = [this],
            Children =
            [
                new SceneObject("Arrow") { Components = [arrowHandler] },
                instructionCanvas = new SafeArea
                {
                    Tier = Tier.Hud,
                    Order = 1,
                    Children =
                    [
                        instructionGroup = new Column(2, across: Align.Centre)
                        {
                            Name = "Instruction",
                            Top = ScreenPlaces.Task,
                            IsActive = false,
                            Children =
                            [
                                new Row(14, across: Align.Centre)
                                {
                                    Children =
                                    [
                                        topPlate = new Panel
                                        {
                                            Padding = new(14, 3),
                                            Colour = Colour.Clear,
                                            Line = Colour.Clear,
                                            IsSolid = false,
                                            BlocksTouches = false,
                                            Layout = Layout.Row(0),
                                            Children =
                                            [
                                                topLabel = new Label
                                                {
                                                    TextSize = Style.Heading,
                                                    IsBold = true,
                                                    Outline = 2,
                                                    Wraps = false,
                                                },
                                            ],
                                        },
                                        exitMissionButton = new TextButton(HudTexts.LeaveNow, Icons.Right)
                                        {
                                            Name = "LeaveNow",
                                            Height = 36,
                                            IsMain = true,
                                            IsActive = false,
                                            Key = Key.Enter,
                                            Clicked = ExitMissionButton,
                                            Children = [exitSign],
                                        },
                                    ],
                                },
                                distanceGroup = new Row(7, across: Align.Centre)
                                {
                                    IsActive = false,
                                    Children =
                                    [
                                        directionImage = new Image(Icons.Waypoint, Style.Accent, 18),
                                        distanceLabel = new Label
                                        {
                                            TextSize = Style.Body,
                                            IsBold = true,
                                            Colour = Style.Accent,
                                            Outline = 2,
                                            Wraps = false,
                                        },
                                        walkKey,
                                        walkButton,
                                    ],
                                },
                            ],
                        },
                        sharpGroup = new Panel
                        {
                            Name = "SharpNotice",
                            Padding = new(26, 12),
                            Layout = Layout.Row(14, across: Align.Centre),
                            Shadow = 22,
                            IsActive = false,
                            IsSolid = false,
                            Children =
                            [
                                sharpIcon = new Image(Icons.Info, size: 26),
                                sharpText = new Label
                                {
                                    TextSize = 20,
                                    IsBold = true,
                                    Wraps = false,
                                },
                            ],
                        },
                    ],
                },
                new SafeArea
                {
                    Tier = Tier.Box,
                    Children =
                    [
                        smallTalkGroup = new Button
                        {
                            Name = "SmallTalk",
                            Top = 84,
                            Width = 640,
                            Height = 64,
                            IsActive = false,
                            Bounces = false,
                            Sound = null,
                            Clicked = OnClickDialogue,
                            Children =
                            [
                                new Panel { IsSolid = false },
                                smallTalkLabel = new Label
                                {
                                    Left = 24,
                                    Right = 24,
                                    Align = Align.Centre,
                                },
                            ],
                        },
                        talkGroup = touchTalkScreen =
                            new Button
                            {
                                Name = "Talk",
                                IsActive = false,
                                Bounces = false,
                                Sound = null,
                                Clicked = OnClickDialogue,
                                TakesQuickPresses = true,
                                IsMain = true,
                                ShowsFocus = false,
                                Children =
                                [
                                    new Panel
                                    {
                                        Bottom = 24,
                                        Width = 860,
                                        Height = 136,
                                        Shadow = 30,
                                        IsSolid = false,
                                        Children =
                                        [
                                            talkLabel = new Label
                                            {
                                                Left = 34,
                                                Right = 34,
                                                Top = 20,
                                                Bottom = 18,
                                                TextSize = 20,
                                                LineSpacing = 1.2f,
                                                VerticalAlign = Align.Start,
                                            },
                                            new Image(Icons.Decrease, Style.Accent, 14) { Right = 20, Bottom = 16 },
                                        ],
                                    },
                                    characterNameGroup = new Panel
                                    {
                                        Area = new(0.5f, 0, 0, 1),
                                        Left = -412,
                                        Bottom = 144,
                                        Padding = new(18, 6),
                                        Layout = Layout.Row(),
                                        Colour = Style.Raised,
                                        Line = Style.Accent.Fade(0.6f),
                                        Corner = Style.SmallCorner,
                                        IsSolid = false,
                                        Children = [characterNameLabel = new Label { IsBold = true, Wraps = false }],
                                    },
                                    backHint = new Row(8, across: Align.Centre)
                                    {
                                        Area = new(0, 0, 0.5f, 1),
                                        Right = -412,
                                        Bottom = 168,
                                        Children = [backKey, backAction],
                                    },
                                ],
                            },
                        buttonGroup = new Panel
                        {
                            Bottom = 184,
                            Width = 520,
                            Padding = 24,
                            Layout = Layout.Column(18),
                            Shadow = 30,
                            IsActive = false,
                            Children =
                            [
                                mainQuestionLabel = new Label { TextSize = 18, Align = Align.Centre },
                                nervousGroup = new Row(12, across: Align.Centre)
                                {
                                    Children =
                                    [
                                        nervousBar = new Bar
                                        {
                                            Grow = 1,
                                            Height = 4,
                                            Colour = Style.Price,
                                        },
                                        countDownLabel = new Label
                                        {
                                            Width = 44,
                                            TextSize = 18,
                                            Align = Align.End,
                                            Colour = Style.Price,
                                            Wraps = false,
                                        },
                                    ],
                                },
                                new Row(12)
                                {
                                    Children =
                                    [
                                        button_1 = new TextButton
                                        {
                                            Grow = 1,
                                            IsMain = true,
                                            Clicked = () => OnAnswerButton(1),
                                            Sound = null,
                                        },
                                        button_2 = new TextButton
                                        {
                                            Grow = 1,
                                            Clicked = () => OnAnswerButton(2),
                                            Sound = null,
                                        },
                                    ],
                                },
                            ],
                        },
                    ],
                },
            ],
        };
    }

    public static SceneObject Make() => new UISpeechManager().root;
}

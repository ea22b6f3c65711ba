using GreyBastion.Art;

namespace GreyBastion.Game;

/// <content>What it looks like.</content>
public sealed partial class InterfaceManager
{
    private const int MenuOnPad = 9;

    private readonly TouchControls touch = new();
    private readonly AimMark aim = new();
    private readonly ActionPrompt prompt = new() { Area = new(0.5f, 1, 0, 0), Bottom = 150 };
    private readonly VitalsPanel vitals = new();
    private readonly ActionBar actions = new();
    private readonly KeyHints hints = new() { Left = Style.Margin, Bottom = 150 };
    private readonly GainNote expGain = new() { Left = Style.Margin + 76, Bottom = 96, Colour = Style.Accent }, coinGain = new() { Right = 112, Top = 80, Colour = Style.Price };
    private readonly Image coinIcon, lootIcon;
    private readonly Image uiAlarmImage;
    private readonly KeySign menuSign;
    private readonly TextButton addPointNotice;

    /// <summary>The whole of it; a hidden one goes on working.</summary>
    public Element uiBattleCanvas { get; }

    /// <summary>All that can fade away for a while and leaves the player in control.</summary>
    public Element uiMainCanvas { get; }

    /// <summary>What he can do, the weapons at his belt, and how he is.</summary>
    public Element uiBaseGroup => actions;

    /// <inheritdoc cref="uiBaseGroup"/>
    public Element uiWeaponGroup { get; }

    /// <inheritdoc cref="uiBaseGroup"/>
    public Element hpFpBarGroup => vitals;

    /// <summary>Money, what was found, and ways to other pages.</summary>
    public Element uiUpperRight { get; }

    /// <summary>What the mission asks for.</summary>
    public UIMissionObjectiveInGame taskGroup { get; } = new() { Left = Style.Margin, Top = 24 };

    /// <summary>What was found in this mission.</summary>
    public Element lootGroup { get; }

    /// <summary>Ways that are only open at home.</summary>
    public Element uiBasementButtonGroup { get; }

    /// <summary>The way to the menu. There is a keyboard below most of these screens, and whoever is at home may want to stop playing.</summary>
    public Element uiBattleButtonGroup { get; }

    /// <summary>The way to the bag.</summary>
    public PageButton bagButton { get; }

    /// <summary>The money that he has, with what he found in this mission.</summary>
    public CountingLabel carryCoinLabel { get; }

    /// <summary>The weapons at his belt.</summary>
    public WeaponSlot[] weaponButtons { get; } = [new(0), new(1), new(2)];

    public InterfaceManager()
    {
        uiBattleCanvas = new Group
        {
            Name = "Hud",
            Tier = Tier.Hud,
            Components = [this],
            Children =
            [
                touch,
                uiAlarmImage = new Image { IsPlain = true, Tint = Style.Refusal, Opacity = 0, IsActive = false, BlocksTouches = false },
                aim,
                uiMainCanvas = new SafeArea
                {
                    Children =
                    [
                        greatBars,
                        actions,
                        hints,
                        prompt,
                        WithPlace(vitals, left: Style.Margin, bottom: 26),
                        expGain,
                        hintsCanBackflip = new Row(8, across: Align.Centre) { Area = new(0.5f, 1, 0, 0), Top = -140, IsActive = false, BlocksTouches = false, Children = [backflipKey, new Label(HudWords.RollToFeet, Style.Small) { Outline = 1.5f, Wraps = false }] },
                        addPointNotice = new TextButton(HudWords.FreePoints, Icons.Rise) { Left = Style.Margin, Bottom = 104, Height = 30, TextSize = Style.Small, IsMain = true, IsActive = false, Clicked = OnClickAddPoint },
                        uiWeaponGroup = new Row(22, across: Align.End) { Right = Style.Margin + 8, Bottom = 46, Children = [.. weaponButtons] },
                        taskGroup,
                        coinGain,
                        uiUpperRight = new Row(10, Align.End, Align.Centre)
                        {
                            Right = Style.Margin, Top = 22, Height = 40,
                            Children =
                            [
                                lootGroup = Counter(lootIcon = new Image(Icons.Bag, Style.Ink, 20), lootNumber = new Label()),
                                energyGroup = Counter(new Image(Icons.Energy, Style.Price, 20), energyNumber = new Label()),
                                Counter(coinIcon = new Image(Icons.Coin, Style.Price, 20), carryCoinLabel = new CountingLabel()),
                                uiBasementButtonGroup = new Row { Children = [.. PageButton.AtHome()] },
                                bagButton = new PageButton(Icons.Bag, "Prefabs/UIShare/QP_BagGear"),
                                uiBattleButtonGroup = new Row
                                {
                                    Children =
                                    [
                                        new Button
                                        {
                                            Width = 40, Height = 40, CanBeChosen = false, Clicked = OnClickSetting,
                                            Children = [new Panel { Colour = Colour.Hex(0x0B1119, 0.74f), Corner = 20, IsSolid = false }, new Image(Icons.Menu, Style.Ink, 20), menuSign = new KeySign { Area = new(0.5f, 1, 0, 0), Top = -7 }],
                                        },
                                    ],
                                },
                            ],
                        },
                    ],
                },
            ],
        };
        layout = LayoutTable();
    }

    private readonly Label lootNumber, energyNumber;
    private readonly Element energyGroup;

    [Template("DontDestroy/InterfaceManager")]
    public static SceneObject Make() => new("Interface") { Children = [new InterfaceManager().uiBattleCanvas, UISpeechManager.Make()] };

    private static T WithPlace<T>(T element, float left, float bottom) where T : Element
    {
        (element.Left, element.Bottom) = (left, bottom);
        return element;
    }

    private static Row Counter(Image icon, Label number)
    {
        (number.TextSize, number.IsBold, number.Outline, number.Wraps) = (18, true, 1.5f, false);
        return new(7, across: Align.Centre) { Padding = new(8, 0), Children = [icon, number] };
    }
}

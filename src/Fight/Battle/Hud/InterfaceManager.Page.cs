using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>The HUD's element tree.</content>
public sealed partial class InterfaceManager
{
    private readonly TouchControls touch = new();
    private readonly Crosshair aim = new();
    private readonly ActionPrompt prompt = new() { Area = new(0.5f, 1, 0, 0), Bottom = 150 };
    private readonly VitalsPanel vitals = new();
    private readonly ActionBar actions = new();
    private readonly KeyHints hints = new() { Left = Style.Margin, Bottom = 150 };
    private readonly GainPopup expGain =
            new()
            {
                Left = Style.Margin + 250,
                Bottom = 96,
                Colour = Style.Accent,
            },
        coinGain =
            new()
            {
                Right = 112,
                Top = 80,
                Colour = Style.Price,
            };
    private readonly Label lootNumber,
        energyNumber;
    private readonly Element energyGroup,
        battlePages;
    private readonly Image coinIcon;
    private readonly Image uiAlarmImage;
    private readonly PageButton menuButton;
    private readonly TextButton addPointNotice;

    /// <summary>Names what the player can do where he stands.</summary>
    public Element ContextPrompt => prompt;

    /// <summary>The HUD's root; it keeps updating while hidden.</summary>
    public Element uiBattleCanvas { get; }

    /// <summary>The part of the HUD that can fade out while the player stays in control.</summary>
    public Element uiMainCanvas { get; }

    /// <summary>The action buttons, the weapon slots and the status bars.</summary>
    public Element uiBaseGroup => actions;

    /// <inheritdoc cref="uiBaseGroup"/>
    public Element uiWeaponGroup { get; }

    /// <inheritdoc cref="uiBaseGroup"/>
    public Element hpFpBarGroup => vitals;

    /// <summary>The coin and loot counters and the page buttons.</summary>
    public Element uiUpperRight { get; }

    /// <summary>The mission objectives.</summary>
    public UIMissionObjectiveInGame taskGroup { get; } = new() { Left = Style.Margin, Top = 24 };

    /// <summary>The counter of items found in this mission.</summary>
    public Element lootGroup { get; }

    /// <summary>The page buttons that are only shown in the basement.</summary>
    public HomeButtons uiBasementButtonGroup { get; }

    /// <summary>The menu button, which is shown in the basement too so that the player can quit.</summary>
    public Element uiBattleButtonGroup { get; }

    /// <summary>The buttons that are hidden until their feature is unlocked.</summary>
    public ControlUnlockButtonManager FeatureButtons { get; } = new();

    /// <summary>The bag button.</summary>
    public PageButton bagButton { get; }

    /// <summary>The player's coins, including those found in this mission.</summary>
    public CountingLabel carryCoinLabel { get; }

    /// <summary>The weapon slots.</summary>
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
                new HudScrim(),
                touch,
                uiAlarmImage = new Image
                {
                    IsPlain = true,
                    Tint = Style.Error,
                    Opacity = 0,
                    IsActive = false,
                    BlocksTouches = false,
                },
                aim,
                uiMainCanvas = new SafeArea
                {
                    Children =
                    [
                        topBars,
                        actions,
                        hints,
                        prompt,
                        Anchored(vitals, left: Style.Margin, bottom: 26),
                        expGain,
                        hintsCanBackflip = new Row(8, across: Align.Centre)
                        {
                            Name = "QuickRecovery",
                            Area = new(0.5f, 1, 0, 0),
                            Top = -140,
                            IsActive = false,
                            BlocksTouches = false,
                            Children = [backflipKey, new Label(HudTexts.QuickRecovery, Style.Small) { Outline = 1.5f, Wraps = false }],
                        },
                        addPointNotice = new TextButton(GrowthTexts.PointsToSpend, Icons.Increase)
                        {
                            Name = "PointsToSpend",
                            Left = Style.Margin,
                            Bottom = 124,
                            Height = 30,
                            TextSize = Style.Small,
                            IsMain = true,
                            IsActive = false,
                            Clicked = OnClickAddPoint,
                        },
                        uiBasementButtonGroup = new HomeButtons { Bottom = 26 },
                        uiWeaponGroup = WeaponSlot.InRow(weaponButtons),
                        taskGroup,
                        coinGain,
                        uiUpperRight = new Row(10, Align.End, Align.Centre)
                        {
                            Name = "Counters",
                            Right = Style.Margin,
                            Top = 22,
                            Height = 40,
                            Children =
                            [
                                FeatureButtons.Subscribed,
                                lootGroup = Counter(new Image(Icons.Gift, Style.TextColour, 20), lootNumber = new Label()),
                                energyGroup = Counter(new Image(Icons.Energy, Style.Price, 20), energyNumber = new Label()),
                                Counter(coinIcon = new Image(Icons.Coin, Style.Price, 20), carryCoinLabel = new CountingLabel()),
                                battlePages = new Row
                                {
                                    Children =
                                    [
                                        bagButton = FeatureButtons.Lock(
                                            NewFunctionType.Bag,
                                            new PageButton(Icons.Bag, PageTexts.Bag, PlayerAction.Bag, UIMasterMenu.ShowMasterMenu)
                                            {
                                                Name = $"{HubSlot.Bag}",
                                            }
                                        ),
                                    ],
                                },
                                uiBattleButtonGroup = menuButton =
                                    new PageButton(Icons.Menu, HudTexts.Menu, PlayerAction.Menu, OnClickSetting),
                            ],
                        },
                    ],
                },
            ],
        };
        uiBattleCanvas.Attach(new TouchLayoutApplier(actions, uiWeaponGroup));
        layout = LayoutTable();
    }

    [Template("DontDestroy/InterfaceManager")]
    public static SceneObject Make() => new("Interface") { Children = [new InterfaceManager().uiBattleCanvas, UISpeechManager.Make()] };

    private static T Anchored<T>(T element, float left, float bottom)
        where T : Element
    {
        (element.Left, element.Bottom) = (left, bottom);
        return element;
    }

    private static Row Counter(Image icon, Label number)
    {
        number.TextSize = 18;
        number.IsBold = true;
        number.Outline = 1.5f;
        number.Wraps = false;
        return new(7, across: Align.Centre)
        {
            IsSolid = true,
            Padding = new(8, 0),
            Children = [icon, number],
        };
    }
}

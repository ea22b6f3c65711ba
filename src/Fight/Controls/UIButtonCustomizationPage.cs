namespace GreyBastion.Fight;

/// <summary>The editor of the touch buttons: copies of them can be dragged, and their opacity set.</summary>
[Template("Prefabs/UI_Main_Customization")]
public sealed class UIButtonCustomizationPage : Page
{
    /// <summary>What has to show of a button for a finger to find it.</summary>
    private const float SmallestEdge = 12;

    private readonly ActionBar buttonGroup = new();
    private readonly Row weaponGroup = WeaponSlot.InRow([new(0), new(1), new(2)]);
    private Dictionary<int, Vector2> shownOffsets = [];
    private float shownOpacity;
    private readonly Slider slider = new() { Min = TouchLayout.MinOpacity, Increment = 0.05f };

    /// <summary>The editor, on the stored arrangement.</summary>
    public UIButtonCustomizationPage()
    {
        (HidesLowerPages, PausesBattle) = (true, true);
        buttonGroup.ShowForEditing();
        weaponGroup.Right += ActionBar.TouchWidth;
        foreach (var (_, button) in TouchLayout.ButtonsOf(buttonGroup, weaponGroup))
        {
            button.Pressed = null;
            button.Released = null;
            button.Clicked = null;
            button.Dropped = null;
            button.Dragged = by => TouchLayout.Move(button, by);
        }
        slider.Changed = opacity => buttonGroup.Opacity = weaponGroup.Opacity = opacity;
        Add(
            new SafeArea
            {
                Children =
                [
                    buttonGroup,
                    weaponGroup,
                    new Section(SettingTexts.TouchButtons)
                    {
                        Top = Style.Margin,
                        Width = 520,
                        Children =
                        [
                            new Note(SettingTexts.DragHint),
                            new Label(SettingTexts.Opacity),
                            slider,
                            new Row(12)
                            {
                                Children =
                                [
                                    new TextButton(CommonTexts.Cancel) { Grow = 1, Clicked = OnBack },
                                    new TextButton(SettingTexts.Reset)
                                    {
                                        Grow = 1,
                                        DisabledReason = () => IsDefault ? SettingTexts.NothingToReset : default(Text),
                                        Clicked = () => Show(TouchLayout.Default),
                                    },
                                    new TextButton(SettingTexts.Save)
                                    {
                                        Grow = 1,
                                        IsMain = true,
                                        DisabledReason = () => IsOneCovered ? SettingTexts.ButtonsOverlap : default(Text),
                                        Clicked = ClickSave,
                                    },
                                ],
                            },
                        ],
                    },
                ],
            }
        );
    }

    private bool IsDefault =>
        slider.Value == 1 && TouchLayout.ButtonsOf(buttonGroup, weaponGroup).All(static entry => entry.Button.Offset == default);

    /// <summary>Whether a button lies under another one, as after two were dragged into the same corner, and can't be pressed.</summary>
    private bool IsOneCovered
    {
        get
        {
            var boxes = TouchLayout.ButtonsOf(buttonGroup, weaponGroup).Select(static entry => entry.Button.Bounds).ToArray();
            return boxes.Index().Any(below => boxes.Skip(below.Index + 1).Any(above => IsWithin(below.Item, above)));
        }
    }

    private static bool IsWithin(Box below, Box above) =>
        below.Intersect(above) is var shared && shared.Width > below.Width - SmallestEdge && shared.Height > below.Height - SmallestEdge;

    private Dictionary<int, Vector2> Offsets =>
        TouchLayout.ButtonsOf(buttonGroup, weaponGroup).ToDictionary(static entry => entry.Id, static entry => entry.Button.Offset);

    /// <inheritdoc/>
    protected override void OnOpen()
    {
        Show(TouchLayout.Current);
        (shownOffsets, shownOpacity) = (Offsets, slider.Value);
    }

    /// <inheritdoc/>
    protected override void OnBack()
    {
        if (slider.Value != shownOpacity || Offsets.Any(entry => entry.Value != shownOffsets[entry.Key]))
            UIMessageManager.MakeYesNoBox(KeyTexts.LeaveUnsaved, "", PressCost.Loss, Close);
        else
            Close();
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter) => painter.Fill(new(0, 0, Size.X, Size.Y), Colour.Hex(0x1A2536, 0.6f));

    private void Show(TouchLayout layout)
    {
        slider.Value = layout.Opacity;
        layout.Apply(buttonGroup, weaponGroup);
    }

    private void ClickSave()
    {
        new TouchLayout(Offsets, slider.Value).Save();
        Close();
    }
}

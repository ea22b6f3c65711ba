using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The hub: the menu around the warrior, from which everything is reached.</summary>
public sealed class NewMainUI : ScenePage
{
    private const int TicksBetweenEnergyChecks = 15;
    private const float DegreesPerPixel = 0.6f;

    private readonly HubPlayerCard playerCard = new();
    private readonly HubBanner topBanner = new();
    private readonly QP_DailyPanel questPanel = new(static () => true);
    private readonly List<(HubSlot Slot, Button Button, Badge Badge)> buttons = [];
    private readonly Label nextMission,
        storyTask,
        lostLoot;
    private readonly Image playNowPointer,
        basementPointer;
    private bool hasReturned,
        hasShownPopup;

    internal NewMainUI()
    {
        Add(
            new Button
            {
                Area = new(0.35f, 0.15f, 0.3f, 0.65f),
                IsFocusable = false,
                Bounces = false,
                Sound = null,
                Dragged = static by => BattleManager.instance?.player?.Owner.Heading -= by.X * DegreesPerPixel,
            }
        );
        var play = Wire(
            HubSlot.Play,
            new TextButton(HubTexts.Play, Icons.Play)
            {
                IsMain = true,
                Height = 88,
                TextSize = Style.Title,
                Corner = Style.Corner,
            }
        );
        var basement = Wire(
            HubSlot.Basement,
            new TextButton(HubTexts.Basement, Icons.Home)
            {
                Height = 48,
                TextSize = 18,
                Corner = Style.Corner,
            },
            static () => MapManager.TeleportFloor(MapManager.Basement)
        );
        playNowPointer = play.Add(Pointer());
        basementPointer = basement.Add(Pointer());
        FirstFocus = play;
        Add(
            new SafeArea
            {
                Children =
                [
                    new Column(14, across: Align.Start)
                    {
                        Left = Style.Margin,
                        Top = 24,
                        Children = [playerCard, questPanel],
                    },
                    new Row(10, across: Align.Centre)
                    {
                        Right = Style.Margin,
                        Top = 24,
                        Children =
                        [
                            topBanner,
                            Wire(HubSlot.Mail, RoundButton(Icons.Mail, HubTexts.Mail, null)),
                            RoundButton(Icons.Gear, HubTexts.Settings, OnClickSetting),
                        ],
                    },
                    new Grid(2, 9)
                    {
                        Right = Style.Margin,
                        Top = 104,
                        Width = 217,
                        Children = [.. Tiles(HubArea.Right, 104, 72)],
                    },
                    new Row(10)
                    {
                        Left = Style.Margin,
                        Bottom = 28,
                        Children = [.. Tiles(HubArea.Bottom, 104, 88)],
                    },
                    new Column(10)
                    {
                        Right = Style.Margin,
                        Bottom = 28,
                        Width = 280,
                        Children =
                        [
                            lostLoot = Hint(MapTexts.LootWaits),
                            storyTask = Hint(),
                            basement,
                            nextMission = new Label
                            {
                                TextSize = Style.Small,
                                Align = Align.Centre,
                                Outline = 1.5f,
                                Wraps = false,
                            },
                            play,
                        ],
                    },
                ],
            }
        );
    }

    /// <inheritdoc/>
    public override void Refresh()
    {
        var profile = SaveDataManager.GetProfile();
        DayStamp.ResetAdViews(profile);
        // A reward may have brought enough experience for a level.
        InterfaceManager.instance?.RefreshExpBar(needUpgrade: true);
        playerCard.Show(profile, StaticHelper.GetCurrentWarrior());
        topBanner.RefreshEnergy();
        questPanel.RefreshProgress();
        foreach (var (slot, button, badge) in buttons)
        {
            button.IsActive = slot is HubSlot.Play or HubSlot.Basement || HubButtons.IsShown(slot) && NewFeature.IsOpen(slot);
            badge.IsActive = button.IsActive && NewItemChecker.IsMarked(slot);
        }
        var next = TowerProgress.NextClimb(profile);
        nextMission.Text =
            $"{MissionLabels.NumberAndMode(next)}  ·  {GameLanguageManager.GetAreaNameByFloorNumber(next.floorId, next.sessionId)}";
        playNowPointer.IsActive = !profile.userMissionData.ContainsKey(MissionIds.First);
        var task = StoryLadder.TaskOf(profile);
        storyTask.IsActive = task is { Person: not null };
        storyTask.Text = task?.Hint ?? 0;
        lostLoot.IsActive = UISafeDepositBoxHandler.HasLoot;
        basementPointer.IsActive = storyTask.IsActive && !playNowPointer.IsActive;
        hasReturned = true;
    }

    /// <inheritdoc/>
    protected override void OnTick()
    {
        if (Clock.Ticks % TicksBetweenEnergyChecks == 0)
            topBanner.RefreshEnergy();
        if (PageStack.Top != this || PageStack.HasJustClosed || MapManager.onLoading)
            return;
        if (World.Current.Input.Pad.WasPressed(Gamepad.Start))
            OnClickSetting();
        if (!hasReturned)
            return;
        hasReturned = false;
        PlayMusic();
        // One popup is enough for a visit; the others wait for the next one.
        hasShownPopup = hasShownPopup || HubPopups.OpenDue();
    }

    /// <inheritdoc/>
    protected override void OnOpen() => PlayMusic();

    /// <inheritdoc/>
    protected override void OnBack() => OnClickSetting();

    /// <summary>Darkens the upper and lower edge, so that the buttons stand out from the scene.</summary>
    protected override void Draw(Painter painter)
    {
        var shade = Colour.Hex(0x04070C);
        painter.Fill(new(0, 0, Size.X, 150), shade.Fade(0.6f), shade.Fade(0));
        painter.Fill(new(0, Size.Y - 190, Size.X, 190), shade.Fade(0), shade.Fade(0.8f));
    }

    private static void PlayMusic() => SoundHandler.PlayBackgroundMusic("BGM/BaseUIBGM", 0.7f);

    private static void OnClickSetting() => HubButtons.Find(HubSlot.Settings)?.Open();

    private static Image Pointer() => new(Icons.Right, Style.Price, 40) { Left = -46, Components = [LoopEffect.Bob(-12, 0)] };

    /// <summary>What waits in the basement, above its button.</summary>
    private static Label Hint(Text text = default) =>
        new(text, Style.Body)
        {
            Colour = Style.Price,
            Align = Align.Centre,
            Outline = 1.5f,
        };

    private static Button RoundButton(Icon icon, Text name, Action? clicked) =>
        new()
        {
            Width = 44,
            Height = 44,
            Tooltip = name,
            Clicked = clicked,
            Children = [new Panel { Corner = 22, IsSolid = false }, new Image(icon, Style.TextColour, 22)],
        };

    private IEnumerable<Button> Tiles(HubArea area, float width, float height) =>
        from tile in HubButtons.Tiles
        where tile.Area == area
        select Wire(tile.Slot, new HubTile(tile.Icon, tile.Name, tile.Tint, width, height));

    /// <summary>Makes a button open its slot's feature, or do the fallback when no feature serves the slot.</summary>
    private Button Wire(HubSlot slot, Button button, Action? fallback = null)
    {
        button.Name = $"{slot}";
        button.Clicked = () =>
        {
            NewItemChecker.Visit(slot);
            (HubButtons.Find(slot)?.Open ?? fallback)?.Invoke();
        };
        buttons.Add((slot, button, button.Add(new Badge(static () => true) { Width = 14, Height = 14 })));
        return button;
    }
}

using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>A tutorial step: points at an element, shows a sentence and waits for the player.</summary>
public sealed class TutorialArrow2DPrefab : Behaviour
{
    private const float PanelWidth = 320,
        ArrowGap = 58,
        HolePadding = 8;

    private static readonly Singleton<TutorialArrow2DPrefab> singleton = new();

    private readonly Element target;
    private readonly TutorialArrow arrow;
    private readonly Button hole = new() { Sound = null, ShowsFocus = false };
    private readonly Panel panel;
    private readonly Image pointer;
    private readonly KeyCap pressKey = new() { IsActive = false };
    private readonly Button? asked;
    private readonly Action? closed;
    private readonly LessonKey? ownKey;
    private bool wasCaptured;

    private TutorialArrow2DPrefab(
        TutorialArrow arrow,
        Element target,
        string text,
        Action? action,
        TutorialButton click,
        Action? closed,
        LessonKey? ownKey
    )
    {
        (this.arrow, this.target, this.closed, this.ownKey) = (arrow, target, closed, ownKey);
        // Players press the lit spot even when the button below the text is meant.
        hole.TakesInput = click is TutorialButton.Hole or TutorialButton.Mid;
        hole.Clicked = Do;
        hole.IsCostly = target is Button { MustHold: true };
        panel = new Panel
        {
            Width = PanelWidth,
            Padding = 18,
            Layout = Layout.Column(12),
            Shadow = 24,
            Line = Style.Accent.Fade(0.6f),
            Children = [new Label(text) { Align = Align.Centre }, new Row(0, Align.Centre) { Children = [pressKey] }],
        };
        if (click == TutorialButton.Hole)
            (hole.Key, asked) = (Key.Enter, hole);
        if (click == TutorialButton.Mid)
            asked = panel.Add(
                new TextButton(CommonTexts.Ok)
                {
                    IsMain = true,
                    Key = Key.Enter,
                    Clicked = Do,
                }
            );
        pointer = new Image(
            arrow switch
            {
                TutorialArrow.Up => Icons.Up,
                TutorialArrow.Down => Icons.Down,
                TutorialArrow.Left => Icons.Left,
                _ => Icons.Right,
            },
            Style.Accent,
            40
        );
        Page = new Cutout(hole)
        {
            Name = "Lesson",
            Tier = Tier.Tutorial,
            Clicked = click == TutorialButton.Black ? Do : null,
            Components = [this],
            Children = [hole, panel, pointer],
        };

        void Do()
        {
            ClosePage();
            action?.Invoke();
        }
    }

    /// <summary>Whether a tutorial step is open.</summary>
    public static bool IsShown => singleton.Value != null;

    private Cutout Page { get; }

    /// <summary>Opens a tutorial step, closing the previous one.</summary>
    /// <param name="arrow">Where the arrow points.</param>
    /// <param name="target">What it points at.</param>
    /// <param name="text">What it says.</param>
    /// <param name="action">Runs when the player does what is asked.</param>
    /// <param name="click">What the player has to press.</param>
    /// <param name="closed">Runs once when the step ends, for whatever reason.</param>
    /// <param name="ownKey">The key that the element has in the game, which presses it here too.</param>
    public static void CreateTutorialArrow(
        TutorialArrow arrow,
        Element target,
        string text,
        Action? action,
        TutorialButton click,
        Action? closed = null,
        LessonKey? ownKey = null
    )
    {
        ClosePage();
        World.Current.Add(new TutorialArrow2DPrefab(arrow, target, text, action, click, closed, ownKey).Page);
    }

    /// <summary>Does what the open tutorial step asks for, if it asks to press this element.</summary>
    public static void PressByShortcut(Element element)
    {
        if (singleton.Value is { hole.TakesInput: true } step && step.target == element)
            step.hole.Click();
    }

    /// <summary>Closes the open tutorial step.</summary>
    public static void ClosePage() => singleton.Value?.Page.Destroy();

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        singleton.Value = this;
        var input = World.Current.Input;
        (wasCaptured, input.IsPointerCaptured) = (input.IsPointerCaptured, false);
        BackBtnScript.StaticAddExit(GoBack);
        Tween.Value(Page, 0, 1, Style.OpenTime, opacity => Page.Opacity = opacity);
        FollowTarget();
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (ownKey?.WasPressed() == true)
            hole.ClickByShortcut();
        // The key that led through the talk before goes on here, as on every page.
        else if (ownKey == null && asked != null && KeyBindings.Current.WasPressed(PlayerAction.Use))
            World.Current.Interface.Press(asked, static () => KeyBindings.Current.IsDown(PlayerAction.Use));
    }

    /// <inheritdoc/>
    protected override void OnLate()
    {
        FollowTarget();
        var input = World.Current.Input;
        var key = ownKey?.Name() ?? (hole.MustHold ? PressHints.HoldHint(hole, isPressed: false) : PressHints.KeyName);
        // The mouse and fingers need no more than the arrow, unless the key is the lesson.
        pressKey.IsActive = asked == hole && key.Length > 0 && (input.UsesKeys || ownKey != null);
        (pressKey.KeyName, pressKey.IsOnPad) = (key, input.UsesPad);
        if (asked != null && input.UsesKeys)
            World.Current.Interface.Focus(asked);
    }

    /// <inheritdoc/>
    protected override void OnDestroy()
    {
        World.Current.Input.IsPointerCaptured = wasCaptured;
        BackBtnScript.StaticRemoveExit(GoBack);
        closed?.Invoke();
    }

    /// <summary>The step's own back-key entry: the last step takes its entry off only after the next one has opened.</summary>
    private void GoBack() => Page.Destroy();

    /// <summary>Follows the target, which may move.</summary>
    private void FollowTarget()
    {
        if (target.IsDestroyed)
            return;
        var (at, canvas) = (target.Bounds, World.Current.Interface.Size);
        (hole.Left, hole.Top) = (at.Left - HolePadding, at.Top - HolePadding);
        (hole.Width, hole.Height) = (at.Width + 2 * HolePadding, at.Height + 2 * HolePadding);
        var (middle, size) = (at.Centre, panel.Size);
        var away = arrow switch
        {
            TutorialArrow.Up => new Vector2(0, 1),
            TutorialArrow.Down => new(0, -1),
            TutorialArrow.Left => new(1, 0),
            _ => new(-1, 0),
        };
        var edge = middle + away * (new Vector2(at.Width, at.Height) / 2 + new Vector2(HolePadding));
        var position = edge + away * (new Vector2(ArrowGap) + size / 2) - size / 2;
        (panel.Left, panel.Top) = (
            Math.Clamp(position.X, Style.Gap, canvas.X - size.X - Style.Gap),
            Math.Clamp(position.Y, Style.Gap, canvas.Y - size.Y - Style.Gap)
        );
        var tip = edge + away * (ArrowGap / 2 + 6 * Clock.Wave(6)) - new Vector2(20);
        (pointer.Left, pointer.Top) = (tip.X, tip.Y);
    }

    /// <summary>Darkens all but the hole, since nothing else can be pressed.</summary>
    private sealed class Cutout(Element hole) : Backdrop
    {
        protected override void Draw(Painter painter)
        {
            var (at, width, height) = (hole.Bounds, Size.X, Size.Y);
            painter.Fill(new(0, 0, width, at.Top), Colour);
            painter.Fill(new(0, at.Bottom, width, height - at.Bottom), Colour);
            painter.Fill(new(0, at.Top, at.Left, at.Height), Colour);
            painter.Fill(new(at.Right, at.Top, width - at.Right, at.Height), Colour);
            painter.Border(at, Style.Accent.Fade(0.6f + 0.4f * Clock.Wave(6)), Style.SmallCorner, 2);
        }
    }
}

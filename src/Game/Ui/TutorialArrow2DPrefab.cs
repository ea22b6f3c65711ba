/*
 * Opens one lesson at a time: a veil with a hole around the target, a panel of words and a bobbing
 * pointer. CreateTutorialArrow closes the old lesson and adds the veil, which carries this
 * behaviour as its component, so destroying the veil ends the lesson. OnCreate takes over the
 * pointer and the back key, OnDestroy gives both back, and between them OnLate keeps the parts
 * beside a target that moves.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Points at one thing on the screen, says a sentence about it, and waits until the player has done something.</summary>
public sealed class TutorialArrow2DPrefab : Behaviour
{
    private const int GoOn = 4217;
    /// <summary>
    /// Around is the margin of the hole about the target and Apart the gap from the hole to the
    /// words, with the pointer halfway across it.
    /// </summary>
    private const float Wide = 320, Apart = 58, Around = 8;

    private static readonly Sole<TutorialArrow2DPrefab> sole = new();

    private readonly Element target;
    private readonly TutorialArrow arrow;
    private readonly Button hole = new() { Sound = null, ShowsFocus = false };
    private readonly Panel words;
    private readonly Image pointer;
    /// <summary>
    /// Runs from OnDestroy, so also when another lesson takes over or the player goes back; the
    /// action runs only through Do.
    /// </summary>
    private readonly Action? closed;
    private bool wasCaptured;

    private TutorialArrow2DPrefab(TutorialArrow arrow, Element target, string text, Action? action, TutorialButton click, bool isBlack, Action? closed)
    {
        (this.arrow, this.target, this.closed) = (arrow, target, closed);
        hole.TakesInput = click == TutorialButton.Hole;
        hole.Clicked = Do;
        words = new Panel { Width = Wide, Padding = 18, Layout = Layout.Column(12), Shadow = 24, Line = Style.Accent.Fade(0.6f), Children = [new Label(text) { Align = Align.Centre }] };
        if (click == TutorialButton.Mid)
            words.Add(new TextButton(GoOn) { IsMain = true, Clicked = Do });
        pointer = new Image(arrow switch { TutorialArrow.Up => Icons.Up, TutorialArrow.Down => Icons.Down, TutorialArrow.Left => Icons.Left, _ => Icons.Right }, Style.Accent, 40);
        // Do hangs on the hole, the veil or the middle button, depending on the click; with None
        // it hangs on nothing that can be pressed.
        Page = new Veil(hole) { Name = "Lesson", Tier = Tier.Tutorial, Colour = isBlack ? Style.Shade : Colour.Clear, Clicked = click == TutorialButton.Black ? Do : null, Components = [this], Children = [hole, words, pointer] };

        void Do()
        {
            // Closing comes first because the action may open the next lesson, which ClosePage
            // would otherwise close.
            ClosePage();
            action?.Invoke();
        }
    }

    private Veil Page { get; }

    /// <summary>Opens a lesson; the one before is closed.</summary>
    /// <param name="arrow">Where the arrow points.</param>
    /// <param name="target">What it points at.</param>
    /// <param name="text">What it says.</param>
    /// <param name="action">Runs when the player does what is asked.</param>
    /// <param name="click">What he has to press.</param>
    /// <param name="isBlack">Whether everything else is darkened.</param>
    /// <param name="closed">Runs once when the lesson is over, however it ends.</param>
    public static void CreateTutorialArrow(TutorialArrow arrow, Element target, string text, Action? action, TutorialButton click, bool isBlack, Action? closed = null)
    {
        // Must come before the new lesson is created, since OnCreate overwrites the only reference
        // through which the old one can be closed.
        ClosePage();
        World.Current.Add(new TutorialArrow2DPrefab(arrow, target, text, action, click, isBlack, closed).Page);
    }

    /// <summary>Closes the lesson that is open.</summary>
    public static void ClosePage() => sole.Value?.Page.Destroy();

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        sole.Value = this;
        var input = World.Current.Input;
        (wasCaptured, input.IsPointerCaptured) = (input.IsPointerCaptured, false);
        BackBtnScript.StaticAddExit(ClosePage);
        Tween.Value(Page, 0, 1, Style.Open, opacity => Page.Opacity = opacity);
        Place();
    }

    /// <inheritdoc/>
    protected override void OnLate() => Place();

    /// <inheritdoc/>
    protected override void OnDestroy()
    {
        World.Current.Input.IsPointerCaptured = wasCaptured;
        BackBtnScript.StaticRemoveExit(ClosePage);
        closed?.Invoke();
    }

    /// <summary>Follows the thing, which may move.</summary>
    private void Place()
    {
        // With the target gone, everything stays where it was last; the lesson doesn't close by
        // itself.
        if (target.IsDestroyed)
            return;
        var (at, canvas) = (target.Bounds, World.Current.Interface.Size);
        (hole.Left, hole.Top, hole.Width, hole.Height) = (at.Left - Around, at.Top - Around, at.Width + 2 * Around, at.Height + 2 * Around);
        var (middle, size) = (at.Centre, words.Size);
        var away = arrow switch { TutorialArrow.Up => new Vector2(0, 1), TutorialArrow.Down => new(0, -1), TutorialArrow.Left => new(1, 0), _ => new(-1, 0) };
        var edge = middle + away * (new Vector2(at.Width, at.Height) / 2 + new Vector2(Around));
        // For Up, a 100 by 40 target centred at (250, 120) has its edge at y 148, so words of 320
        // by 100 start at (90, 206), 58 below it, before the clamp keeps them on the canvas.
        var place = edge + away * (new Vector2(Apart) + size / 2) - size / 2;
        (words.Left, words.Top) = (Math.Clamp(place.X, Style.Gap, canvas.X - size.X - Style.Gap), Math.Clamp(place.Y, Style.Gap, canvas.Y - size.Y - Style.Gap));
        // Swings 6 either way about the middle of the gap; 20 is half the pointer's size and
        // centres it.
        var tip = edge + away * (Apart / 2 + 6 * MathF.Sin((float)Clock.Now * 6)) - new Vector2(20);
        (pointer.Left, pointer.Top) = (tip.X, tip.Y);
    }

    /// <summary>Covers all but the hole.</summary>
    private sealed class Veil(Element hole) : Shade
    {
        protected override void Draw(Painter painter)
        {
            // Four bands that meet without overlapping, so a translucent colour is nowhere laid on
            // twice.
            var (at, wide, high) = (hole.Bounds, Size.X, Size.Y);
            painter.Fill(new(0, 0, wide, at.Top), Colour);
            painter.Fill(new(0, at.Bottom, wide, high - at.Bottom), Colour);
            painter.Fill(new(0, at.Top, at.Left, at.Height), Colour);
            painter.Fill(new(at.Right, at.Top, wide - at.Right, at.Height), Colour);
            painter.Border(at, Style.Accent.Fade(0.6f + 0.4f * MathF.Sin((float)Clock.Now * 6)), Style.SmallCorner, 2);
        }
    }
}

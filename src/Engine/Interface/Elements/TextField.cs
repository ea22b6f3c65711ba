using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A single-line text input.</summary>
public class TextField : Element
{
    private readonly TextBlock block = new();
    private string laid = "";
    private float scrollOffset;
    private int anchor,
        caret;
    private bool isHovered;
    private double movedAt,
        lastPress;

    /// <summary>An empty field.</summary>
    public TextField() => (IsSolid, Height) = (true, Style.ButtonHeight);

    /// <summary>The current text.</summary>
    public string Text
    {
        get;
        set
        {
            value = Limit(value ?? "");
            if (field == value)
                return;
            field = value;
            caret = Math.Min(caret, value.Length);
            anchor = Math.Min(anchor, value.Length);
            Changed?.Invoke(value);
        }
    } = "";

    /// <summary>The placeholder that is shown while the field is empty.</summary>
    public Text Hint { get; set; } = "";

    /// <summary>Whether only dots are shown.</summary>
    public bool IsPassword { get; set; }

    /// <summary>The maximum number of characters; 0 for no limit.</summary>
    public int MaxLength { get; set; }

    /// <summary>Which characters may be written; null for all.</summary>
    public Func<char, bool>? Accepts { get; set; }

    /// <summary>The font size.</summary>
    public float TextSize { get; init; } = Style.Body;

    /// <summary>Raised with each new text.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Raised when the field gets the focus.</summary>
    public Action? EditStarted { get; set; }

    /// <summary>Raised with the text when the player presses Enter.</summary>
    public Action<string>? Entered { get; set; }

    /// <summary>The selected text.</summary>
    public string Selection => Text[Math.Min(anchor, caret)..Math.Max(anchor, caret)];

    /// <inheritdoc/>
    protected internal override bool TakesPointer => true;

    /// <inheritdoc/>
    protected internal override bool KeepsDrags => true;

    /// <inheritdoc/>
    protected internal override bool TakesFocus => true;

    /// <inheritdoc/>
    protected override float DrawOpacity => TakesInput ? Opacity : Opacity * Style.DisabledOpacity;

    private static bool IsShiftDown => World.Current.Input is var input && (input.IsDown(Key.LeftShift) || input.IsDown(Key.RightShift));

    private static bool IsControlDown =>
        World.Current.Input is var input
        && (input.IsDown(Key.LeftControl) || input.IsDown(Key.RightControl) || input.IsDown(Key.LeftSuper) || input.IsDown(Key.RightSuper));

    /// <summary>Selects all text.</summary>
    public void SelectAll() => (anchor, caret) = (0, Text.Length);

    /// <inheritdoc/>
    protected internal override void PointerDown(Vector2 at)
    {
        if (Clock.Now - lastPress < 0.35)
            SelectAll();
        else
            MoveTo(IndexAt(at), IsShiftDown);
        lastPress = Clock.Now;
    }

    /// <inheritdoc/>
    protected internal override void PointerMoved(Vector2 at, Vector2 by) => MoveTo(IndexAt(at), true);

    /// <inheritdoc/>
    protected internal override void PointerUp(Vector2 at, bool isInside)
    {
        if (isInside && World.Current.Input is { UsesTouch: true } or { UsesPad: true })
            World.Current.Interface.WriteOnScreen?.Invoke(this);
    }

    /// <inheritdoc/>
    protected internal override void Hover(bool isOver) => isHovered = isOver;

    /// <inheritdoc/>
    protected internal override void FocusChanged(bool hasFocus)
    {
        movedAt = Clock.Now;
        if (!hasFocus)
            anchor = caret;
        else
        {
            SelectAll();
            EditStarted?.Invoke();
        }
    }

    /// <inheritdoc/>
    protected internal override void Typed(ReadOnlySpan<char> text) => Replace(text.ToString());

    /// <inheritdoc/>
    protected internal override bool KeyPressed(Key key)
    {
        // Shortcuts go by what is written on the key, not by its place.
        if (IsControlDown && World.Current.Input.Letters.TryGetValue(key, out var letter))
            key = (Key)letter[0];
        switch (key)
        {
            case Key.Tab or Key.Up or Key.Down:
                return false;
            case Key.Escape:
                World.Current.Interface.Focus(null);
                break;
            case Key.Enter or Key.KeypadEnter:
                Entered?.Invoke(Text);
                break;
            case Key.Left when anchor != caret && !IsShiftDown:
                MoveTo(Math.Min(anchor, caret), false);
                break;
            case Key.Right when anchor != caret && !IsShiftDown:
                MoveTo(Math.Max(anchor, caret), false);
                break;
            case Key.Left or Key.Right:
                MoveTo(NextCaretIndex(key == Key.Left ? -1 : 1), IsShiftDown);
                break;
            case Key.Home or Key.End:
                MoveTo(key == Key.Home ? 0 : Text.Length, IsShiftDown);
                break;
            case Key.Backspace or Key.Delete:
                if (anchor == caret)
                    anchor = NextCaretIndex(key == Key.Backspace ? -1 : 1);
                Replace("");
                break;
            case Key.A when IsControlDown:
                SelectAll();
                break;
            case Key.C or Key.X when IsControlDown && !IsPassword && anchor != caret:
                World.Current.Input.Clipboard = Selection;
                if (key == Key.X)
                    Replace("");
                break;
            case Key.V when IsControlDown:
                Replace(World.Current.Input.Clipboard);
                break;
        }
        return true;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var isWriting = ReferenceEquals(World.Current.Interface.Focused, this);
        var box = new Box(0, 0, Size.X, Size.Y);
        painter.Fill(box, Style.Sunk, null, Style.SmallCorner);
        painter.Border(box, isWriting ? Style.Accent : Style.Line.Fade(isHovered ? 2 : 1.2f), Style.SmallCorner, isWriting ? 1.5f : 1);
        LayOutText();
        var caretAt = XOf(caret);
        var available = Size.X - 24;
        scrollOffset = Math.Clamp(scrollOffset, caretAt - available, caretAt);
        scrollOffset = Math.Clamp(scrollOffset, 0, MathF.Max(0, block.Size.X - available + 2));
        var clip = painter.Clip;
        painter.ClipTo(new(11, 0, available + 2, Size.Y));
        var top = (Size.Y - TextSize * TextBlock.LineHeight) / 2;
        if (isWriting && anchor != caret)
        {
            var (from, to) = (XOf(Math.Min(anchor, caret)), XOf(Math.Max(anchor, caret)));
            painter.Fill(new(12 + from - scrollOffset, top - 1, to - from, TextSize * TextBlock.LineHeight + 2), Style.Accent.Fade(0.32f));
        }
        if (Text.Length == 0)
            painter.Write(Hint, new(12, top), TextSize, Style.Dim);
        else
            painter.Write(block, new(12 - scrollOffset, top, block.Size.X, block.Size.Y), Style.TextColour);
        if (isWriting && (Clock.Now - movedAt) % 1.06 < 0.53)
            painter.Fill(new(12 + caretAt - scrollOffset, top, 1.5f, TextSize * TextBlock.LineHeight), Style.Accent);
        painter.Clip = clip;
    }

    private void Replace(string with)
    {
        var (from, to) = (Math.Min(anchor, caret), Math.Max(anchor, caret));
        var fits = new string([.. with.Where(letter => !char.IsControl(letter) && Accepts?.Invoke(letter) != false)]);
        if (MaxLength > 0 && Text.Length - (to - from) + fits.Length > MaxLength)
            fits = Limit(fits, Math.Max(0, MaxLength - Text.Length + to - from));
        var text = Text[..from] + fits + Text[to..];
        anchor = caret = from + fits.Length;
        movedAt = Clock.Now;
        Text = text;
    }

    private string Limit(string text) => MaxLength > 0 ? Limit(text, MaxLength) : text;

    /// <summary>Truncates a text without splitting a surrogate pair.</summary>
    private static string Limit(string text, int most) =>
        text.Length <= most ? text : text[..(most > 0 && char.IsHighSurrogate(text[most - 1]) ? most - 1 : most)];

    private void MoveTo(int index, bool extendsSelection)
    {
        (caret, movedAt) = (index, Clock.Now);
        if (!extendsSelection)
            anchor = index;
    }

    /// <summary>The caret index one character further, or one word with Control.</summary>
    private int NextCaretIndex(int direction)
    {
        var index = caret;
        do index += direction;
        while (
            index > 0
            && index < Text.Length
            && (
                char.IsLowSurrogate(Text[index]) || IsControlDown && (char.IsWhiteSpace(Text[index]) || !char.IsWhiteSpace(Text[index - 1]))
            )
        );
        return Math.Clamp(index, 0, Text.Length);
    }

    private int IndexAt(Vector2 canvas)
    {
        LayOutText();
        var x = FromCanvas(canvas).X - 12 + scrollOffset;
        foreach (var letter in block.Letters)
            if (x < letter.X + letter.Advance / 2)
                return letter.Index;
        return Text.Length;
    }

    private float XOf(int index)
    {
        foreach (var letter in block.Letters)
            if (letter.Index >= index)
                return letter.X;
        return block.Letters.Count == 0 ? 0 : block.Letters[^1].X + block.Letters[^1].Advance;
    }

    private void LayOutText()
    {
        if (ReferenceEquals(laid, Text))
            return;
        laid = Text;
        block.LayOut(IsPassword ? new string('•', Text.Length) : Text, TextSize, false, float.PositiveInfinity, hasTags: false);
    }
}

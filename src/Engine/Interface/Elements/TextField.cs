using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A line that the player writes.</summary>
public class TextField : Element
{
    private readonly TextBlock block = new();
    private string laid = "";
    private float slid;
    private int anchor, caret;
    private bool isHovered;
    private double movedAt, lastPress;

    /// <summary>An empty line.</summary>
    public TextField() => (IsSolid, Height) = (true, Style.ButtonHeight);

    /// <summary>What is written.</summary>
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

    /// <summary>What stands there as long as nothing is written.</summary>
    public Text Hint { get; set; } = "";

    /// <summary>Whether only dots are shown.</summary>
    public bool IsPassword { get; set; }

    /// <summary>The greatest number of characters; 0 for any.</summary>
    public int Most { get; set; }

    /// <summary>Which characters may be written; null for all.</summary>
    public Func<char, bool>? Accepts { get; set; }

    /// <summary>The size of its letters.</summary>
    public float TextSize { get; init; } = Style.Body;

    /// <summary>Told each new text.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Told when the player begins to write.</summary>
    public Action? Begun { get; set; }

    /// <summary>Told the text when the player presses Enter.</summary>
    public Action<string>? Entered { get; set; }

    /// <summary>The part of the text that is marked.</summary>
    public string Marked => Text[Math.Min(anchor, caret)..Math.Max(anchor, caret)];

    /// <inheritdoc/>
    protected internal override bool TakesPointer => true;

    /// <inheritdoc/>
    protected internal override bool KeepsDrags => true;

    /// <inheritdoc/>
    protected internal override bool TakesFocus => true;

    /// <inheritdoc/>
    protected override float Solidity => TakesInput ? Opacity : Opacity * 0.4f;

    private static bool IsShiftDown => World.Current.Input is var input && (input.IsDown(Key.LeftShift) || input.IsDown(Key.RightShift));

    private static bool IsControlDown => World.Current.Input is var input
        && (input.IsDown(Key.LeftControl) || input.IsDown(Key.RightControl) || input.IsDown(Key.LeftSuper) || input.IsDown(Key.RightSuper));

    /// <summary>Marks everything, so that the next letter replaces it.</summary>
    public void MarkAll() => (anchor, caret) = (0, Text.Length);

    /// <inheritdoc/>
    protected internal override void PointerDown(Vector2 at)
    {
        if (Clock.Now - lastPress < 0.35)
            MarkAll();
        else
            MoveTo(PlaceAt(at), IsShiftDown);
        lastPress = Clock.Now;
    }

    /// <inheritdoc/>
    protected internal override void PointerMoved(Vector2 at, Vector2 by) => MoveTo(PlaceAt(at), true);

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
            MarkAll();
            Begun?.Invoke();
        }
    }

    /// <inheritdoc/>
    protected internal override void Typed(ReadOnlySpan<char> text) => Replace(text.ToString());

    /// <inheritdoc/>
    protected internal override bool KeyPressed(Key key)
    {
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
                MoveTo(Beside(key == Key.Left ? -1 : 1), IsShiftDown);
                break;
            case Key.Home or Key.End:
                MoveTo(key == Key.Home ? 0 : Text.Length, IsShiftDown);
                break;
            case Key.Backspace or Key.Delete:
                if (anchor == caret)
                    anchor = Beside(key == Key.Backspace ? -1 : 1);
                Replace("");
                break;
            case Key.A when IsControlDown:
                MarkAll();
                break;
            case Key.C or Key.X when IsControlDown && !IsPassword && anchor != caret:
                World.Current.Input.Clipboard = Marked;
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
        Lay();
        var caretAt = XOf(caret);
        var room = Size.X - 24;
        slid = Math.Clamp(slid, caretAt - room, caretAt);
        slid = Math.Clamp(slid, 0, MathF.Max(0, block.Size.X - room + 2));
        var clip = painter.Clip;
        painter.ClipTo(new(11, 0, room + 2, Size.Y));
        var top = (Size.Y - TextSize * TextBlock.LineHeight) / 2;
        if (isWriting && anchor != caret)
        {
            var (from, to) = (XOf(Math.Min(anchor, caret)), XOf(Math.Max(anchor, caret)));
            painter.Fill(new(12 + from - slid, top - 1, to - from, TextSize * TextBlock.LineHeight + 2), Style.Accent.Fade(0.32f));
        }
        if (Text.Length == 0)
            painter.Write(Hint, new(12, top), TextSize, Style.Faint);
        else
            painter.Write(block, new(12 - slid, top, block.Size.X, block.Size.Y), Style.Ink);
        if (isWriting && (Clock.Now - movedAt) % 1.06 < 0.53)
            painter.Fill(new(12 + caretAt - slid, top, 1.5f, TextSize * TextBlock.LineHeight), Style.Accent);
        painter.Clip = clip;
    }

    private void Replace(string with)
    {
        var (from, to) = (Math.Min(anchor, caret), Math.Max(anchor, caret));
        var fits = new string([.. with.Where(letter => !char.IsControl(letter) && Accepts?.Invoke(letter) != false)]);
        if (Most > 0 && Text.Length - (to - from) + fits.Length > Most)
            fits = Limit(fits, Math.Max(0, Most - Text.Length + to - from));
        var text = Text[..from] + fits + Text[to..];
        anchor = caret = from + fits.Length;
        movedAt = Clock.Now;
        Text = text;
    }

    private string Limit(string text) => Most > 0 ? Limit(text, Most) : text;

    /// <summary>Cuts a text, but never through a character that takes two places.</summary>
    private static string Limit(string text, int most) =>
        text.Length <= most ? text : text[..(most > 0 && char.IsHighSurrogate(text[most - 1]) ? most - 1 : most)];

    private void MoveTo(int place, bool marks)
    {
        (caret, movedAt) = (place, Clock.Now);
        if (!marks)
            anchor = place;
    }

    /// <summary>The place one character on, or one word with Control.</summary>
    private int Beside(int way)
    {
        var place = caret;
        do
            place += way;
        while (place > 0 && place < Text.Length && (char.IsLowSurrogate(Text[place]) || IsControlDown && (char.IsWhiteSpace(Text[place]) || !char.IsWhiteSpace(Text[place - 1]))));
        return Math.Clamp(place, 0, Text.Length);
    }

    private int PlaceAt(Vector2 canvas)
    {
        Lay();
        var x = FromCanvas(canvas).X - 12 + slid;
        foreach (var letter in block.Letters)
            if (x < letter.X + letter.Advance / 2)
                return letter.Index;
        return Text.Length;
    }

    private float XOf(int place)
    {
        foreach (var letter in block.Letters)
            if (letter.Index >= place)
                return letter.X;
        return block.Letters.Count == 0 ? 0 : block.Letters[^1].X + block.Letters[^1].Advance;
    }

    private void Lay()
    {
        if (ReferenceEquals(laid, Text))
            return;
        laid = Text;
        block.Lay(IsPassword ? new string('•', Text.Length) : Text, TextSize, false, float.PositiveInfinity, hasTags: false);
    }
}

using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>A keyboard on the screen that writes into a text field, for fingers and gamepads.</summary>
public sealed class ScreenKeyboard : DialogPage
{
    private const float KeySize = 62,
        Spacing = 6;

    private static readonly string[] letters = ["1234567890", "qwertyuiop", "asdfghjkl'", "zxcvbnm-_."],
        capitals = ["1234567890", "QWERTYUIOP", "ASDFGHJKL'", "ZXCVBNM-_."],
        signs = ["1234567890", "!@#$%^&*()", "+=[]{}<>/\\", "|~`\"?:;,-."];

    private readonly TextField field;
    private readonly Label text = new()
    {
        TextSize = Style.Heading,
        IsBold = true,
        Wraps = false,
    };
    private readonly List<TextButton> keys = [];
    private readonly (int Button, TextButton Key)[] shortcuts;
    private string[] layer = letters;

    public ScreenKeyboard(TextField field)
        : base(width: 10 * (KeySize + Spacing) + 50)
    {
        (this.field, HasCloseButton, Tier) = (field, false, Tier.Dialog);
        var (space, erase) = (Wide(KeyTexts.Space, () => Write(' ')), Wide("", Erase, Icons.Back));
        erase.Repeats = true;
        var done = new TextButton(KeyTexts.Done)
        {
            IsMain = true,
            Height = KeySize,
            Clicked = Close,
        };
        shortcuts = [(Gamepad.Upper, space), (Gamepad.LeftShoulder, erase), (Gamepad.Start, done)];
        foreach (var (button, key) in shortcuts)
            key.Add(new KeyCap { KeyName = PadInput.Buttons[button].Label, IsOnPad = true });
        Content = [text, .. letters.Select((row, index) => Line([.. row.Select((_, column) => Letter(index, column))]))];
        Buttons =
        [
            Wide("ABC", () => layer = layer == capitals ? letters : capitals),
            Wide("#+=", () => layer = layer == signs ? letters : signs),
            space,
            erase,
            done,
        ];
        FirstFocus = keys[keys.Count / 2];
    }

    /// <inheritdoc/>
    public override void Refresh()
    {
        text.Text = (field.IsPassword ? new string('•', field.Text.Length) : field.Text) + "_";
        for (var i = 0; i < keys.Count; i++)
            keys[i].Text = $"{layer[i / 10][i % 10]}";
    }

    /// <inheritdoc/>
    protected override void OnTick()
    {
        var input = World.Current.Input;
        foreach (var (button, key) in shortcuts)
        {
            key.Children.OfType<KeyCap>().Single().IsActive = input.UsesPad;
            if (input.Pad.WasPressed(button) && IsInteractable)
                World.Current.Interface.Press(key, () => input.Pad.IsDown(button));
        }
    }

    [PageSample]
    private static void Sample() => new ScreenKeyboard(new TextField { Text = "Marrow" }).Open();

    private static Row Line(IReadOnlyList<Element> line) => new(Spacing, Align.Centre) { Children = line };

    private TextButton Letter(int row, int column)
    {
        var key = Wide(default, () => Write(layer[row][column]));
        (key.Width, key.TextSize, key.Padding) = (KeySize, Style.Heading, default);
        keys.Add(key);
        return key;
    }

    private TextButton Wide(Text name, Action pressed, Icon? icon = null) =>
        new(name, icon)
        {
            Height = KeySize,
            TakesQuickPresses = true,
            Sound = Style.TabSound,
            Clicked = WhileOpen(pressed),
        };

    private void Write(char letter)
    {
        if (field.Accepts?.Invoke(letter) != false)
            field.Text += letter;
    }

    private void Erase() => field.Text = field.Text.Length == 0 ? "" : field.Text[..^1];
}

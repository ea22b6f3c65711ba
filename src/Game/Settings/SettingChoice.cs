namespace GreyBastion.Game;

/// <summary>A row of buttons for a device setting, which stores the index of the chosen one.</summary>
internal sealed class SettingChoice : Row
{
    private readonly LocalSaveKey key;
    private readonly TextButton[] buttons;

    public SettingChoice(LocalSaveKey key, float buttonWidth, params IReadOnlyList<Text> options)
        : base(6)
    {
        this.key = key;
        buttons =
        [
            .. options.Select(
                (text, index) =>
                    new TextButton(text)
                    {
                        Width = buttonWidth,
                        TextSize = Style.Small,
                        Clicked = () => Choose(index),
                    }
            ),
        ];
        AddRange(buttons);
        Refresh();
    }

    /// <summary>The names of the graphics levels.</summary>
    public static IReadOnlyList<Text> Levels { get; } =
    [SettingTexts.Lowest, SettingTexts.Low, SettingTexts.Medium, SettingTexts.High, SettingTexts.Highest];

    public Action? Changed { get; init; }

    public void Refresh()
    {
        var chosen = Math.Clamp(LocalSaveManager.GetInt(key), 0, buttons.Length - 1);
        for (var i = 0; i < buttons.Length; i++)
            buttons[i].IsOn = i == chosen;
    }

    private void Choose(int index)
    {
        StaticGameSettingHandler.Change(key, index);
        Refresh();
        Changed?.Invoke();
    }
}
